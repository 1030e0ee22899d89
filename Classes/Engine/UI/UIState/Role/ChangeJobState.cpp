#include "ChangeJobState.h"

#include "Engine/Base/Job.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Role/MySelf.h"

constexpr struct {
    int job;
    const char* of[2]; // man, woman
} kButtons[] = {
    {JOB_Warrior, {"Button_ZhanXiu_Nan", "Button_ZhanXiu_Nv"}},
    {JOB_Mage, {"Button_FaXiu_Nan", "Button_FaXiu_Nv"}},
    {JOB_Taoist, {"Button_YiSheng_Nan", "Button_YiSheng_Nv"}},
};

void CChangeJobState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChangeJobState::OnShow},
        {"Button_ChangeJob", UI_CLICK, &CChangeJobState::OnChange},
    });
    for (const auto& [job, buttons] : kButtons)
        for (const char* button : buttons) Bind({{button, UI_CLICK, &CChangeJobState::OnSelect, job}});
}

void CChangeJobState::OnShow()
{
    static constexpr CFigure figure{{.body = "Pic_Body", .weapon = "Pic_Weapon"}};
    const int sex = MySelf().sex;
    const bool known = sex == 0 || sex == 1;
    for (const auto& [job, buttons] : kButtons) {
        for (const char* button : buttons) Ctrl(button).Visible(false);
        if (!known) continue;
        const CtrlRef button = Ctrl(buttons[sex]);
        button.Visible(true);
        button["Text_Job"].Caption(GetStringJob(job));
        figure.Show(button, LookOf(SelectRoleInfo{.m_nSex = sex, .m_nJob = job}), {.scale = 1.2f});
    }
    OnSelect(known ? JOB_Warrior : 0);
}

void CChangeJobState::OnSelect(int chosen)
{
    m_nSelectJob = chosen;
    for (const auto& [job, buttons] : kButtons)
        for (const char* button : buttons) Ctrl(button, "SelectFrame").Visible(job == chosen);
    Ctrl("Button_ChangeJob").Enabled(chosen > 0);
}

void CChangeJobState::OnChange()
{
    if (m_nSelectJob > 0) ModPlayer()->Request_ChangeJob(m_nSelectJob);
}
