#include "SecretaryTargets.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Secretary.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"

static constexpr Numbered kRows{"Active", 1};

void CSecretaryTargets::registerAllCallFunc()
{
    Bind({
        {CMD_AchieveData, &CSecretaryTargets::Draw},
        {CMD_AchieveAwards, &CSecretaryTargets::Draw},
        {"Target_Info", UI_CLICK, &CSecretaryTargets::OnClickListTarget},
        {"AwordItem_List", UI_CLICK, &CSecretaryTargets::OnClickListAward},
        {"Button_Get", UI_CLICK, &CSecretaryTargets::OnClickGet},
    });
}

void CSecretaryTargets::Draw()
{
    constexpr int kTitle = 49002;
    const CAchieveSystem& achieved = *GetAchieveSystem();
    m_Window.Ctrl("Pic_Title", "Pic_Title_Text").Pic(kTitle);
    m_Targets = achieved.GetTargets();
    const CtrlRef list = Ctrl("Target_Info");
    for (auto [row, target] : list.Fill(m_Targets, kRows)) {
        const CtrlRef body = row["Target_Button"];
        const int id = int(target->id);
        body["Name"].Caption(target->name);
        body["Pic_Finish"].Visible(achieved.IsAchieveFinished(id));
        body["Get"].Text(achieved.IsAchieveGiveAwards(id) ? Coloured(2, "【已领取】") : Coloured(1, "【未领取】"));
        body["Target_Button"].Selected(false);
    }
    list.ToTop();
    ChooseTarget(0);
}

void CSecretaryTargets::ChooseTarget(int index)
{
    const auto select = [this](int n, bool selected) {
        Ctrl("Target_Info", kRows[n + 1], "Target_Button", "Target_Button").Selected(selected);
    };
    select(m_nChosen, false);
    select(m_nChosen = index, true);
    const auto* target = At(m_Targets, index);
    const int id = target ? int((*target)->id) : -1;
    Ctrl("Static_Red", "Infor").Text(target ? std::string((*target)->description) : "");
    Ctrl("Static_Red").ToTop();
    Ctrl("Button_Get").Enabled(GetAchieveSystem()->CanGetAward(id));

    std::vector<const _DBC_TARGET_AWARD*> awards;
    for (const auto& award : Rows<_DBC_TARGET_AWARD>())
        if (award.achievement == id) awards.push_back(&award);
    for (auto [row, award] : Ctrl("AwordItem_List").Fill(awards, kRows))
        ShowItem(row["Item_Button"], LookOf(int(award->item), int(award->count)));
}

void CSecretaryTargets::OnClickGet()
{
    constexpr NOTICE kIsTaken{109}, kIsOpen{110};
    const auto* target = At(m_Targets, m_nChosen);
    if (!target) return;
    const int id = int((*target)->id);
    if (!GetAchieveSystem()->IsAchieveFinished(id)) return Notice(kIsOpen);
    if (GetAchieveSystem()->IsAchieveGiveAwards(id)) return Notice(kIsTaken);
    ModPlayer()->Request_AchieveAwards(id);
}
