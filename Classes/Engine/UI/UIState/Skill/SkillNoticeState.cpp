#include "SkillNoticeState.h"

#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "SkillBoxBarState.h"

void CSkillNoticeState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSkillNoticeState::OnShow},
        {"Button_Close", UI_CLICK, &CSkillNoticeState::OnClose},
        {"Button_Look", UI_CLICK, &CSkillNoticeState::OnLook},
    });
}

void CSkillNoticeState::OnShow()
{
    constexpr int colour = 2;
    const CObject_Skill* skill = GetHero() ? GetHero()->GetSkillManager().GetSkillByID(m_nSkillID) : nullptr;
    if (!skill || IsPassive(*skill) || SkillPicture(*skill).empty()) return OnClose();
    Ctrl("Text_Name").Text("恭喜您学会了" + Coloured(colour, GetSkillName(m_nSkillID)));
    Ctrl("Pic_Skill", "Pic_Skill").Pic(SkillPicture(*skill));
}

void CSkillNoticeState::OnClose()
{
    NGuideMgr()->OnEvent(WND_SkillNoticeState);
    HideForm();
}

// From there he puts it on the wheel, which the notice would darken.
void CSkillNoticeState::OnLook()
{
    OnClose();
    UIManager()->ShowState(WND_SkillState);
    CMainState::SetMode(HUD_Fight);
}
