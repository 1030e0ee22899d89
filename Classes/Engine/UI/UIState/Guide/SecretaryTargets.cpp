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
        {CMD_AchieveData, &CSecretaryTargets::OnNews},
        {CMD_AchieveAwards, &CSecretaryTargets::OnNews},
        {"Target_Info", UI_CLICK, &CSecretaryTargets::OnClickListTarget},
        {"AwordItem_List", UI_CLICK, &CSecretaryTargets::OnClickListAward},
        {"Button_Get", UI_CLICK, &CSecretaryTargets::OnClickGet},
    });
}

void CSecretaryTargets::Draw()
{
    constexpr int kTitle = 49002;
    m_Window.Ctrl("Pic_Title", "Pic_Title_Text").Pic(kTitle);
    DrawList();
    Ctrl("Target_Info").ToTop();
    TurnTo(0);
}

// With the award of the one that he has chosen he goes on to the next. Else he reads on, wherever it stands now.
void CSecretaryTargets::OnNews()
{
    const auto* const* chosen = m_nChosen > 0 ? At(m_Targets, m_nChosen) : nullptr;
    const auto* target = chosen ? *chosen : nullptr;
    if (!target || (m_bWaits && GetAchieveSystem()->IsAchieveGiveAwards(int(target->id)))) return Draw();
    DrawList();
    ChooseTarget(int(std::ranges::find(m_Targets, target) - m_Targets.begin()));
}

void CSecretaryTargets::DrawList()
{
    const CAchieveSystem& achieved = *GetAchieveSystem();
    m_Targets = achieved.GetTargets();
    for (auto [row, target] : Ctrl("Target_Info").Fill(m_Targets, kRows)) {
        const CtrlRef body = row["Target_Button"];
        const int id = int(target->id);
        body["Name"].Caption(target->name);
        body["Pic_Finish"].Visible(achieved.IsAchieveFinished(id));
        body["Get"].Text(achieved.IsAchieveGiveAwards(id) ? Coloured(2, "【已领取】") : Coloured(1, "【未领取】"));
        body["Target_Button"].Selected(false);
    }
}

void CSecretaryTargets::TurnTo(int index)
{
    ChooseTarget(index);
    Ctrl("Static_Red").ToTop();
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
    m_bWaits = GetAchieveSystem()->CanGetAward(id);
    Ctrl("Button_Get").Enabled(m_bWaits);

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
