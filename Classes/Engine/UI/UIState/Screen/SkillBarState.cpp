#include "SkillBarState.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "MainState.h"

void CSkillBarState::registerAllCallFunc() { Bind({{"Button_ChangeSkill", UI_CLICK, &CSkillBarState::OnChangeSkill}}); }

void CSkillBarState::OnChangeSkill()
{
    constexpr int kRest = 2'000;
    const int64_t now = GetMSTime();
    if (now - m_nLastSwitchTime < kRest) return void(ShowClientNotice(NOTICE_TooSoon));
    m_nLastSwitchTime = now;
    CMainState::OnChangeSkill();
}
