#include "Engine/UI/UIState/Notice/ShieldState.h"

#include "Engine/UI/UIAction.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

constexpr Numbered kCharacters{"Pic_Font", 1, 8};

CShieldState::CShieldState() : CUIState("Dialog_Shield")
{
    OnEvent({{UIEvent::HeroState, &CShieldState::OnHeroState}});
}

void CShieldState::registerAllCallFunc() { Bind({{UI_SHOWN, &CShieldState::ShowPoem}}); }

void CShieldState::OnHeroState()
{
    constexpr int kQuest = 332;
    if (IsFormShow() || !GetHero()) return;
    if (GetHero()->HasState(STATE_CantAct) && CQuestObj::GetQuest(kQuest)) ShowForm();
}

// With a layout of its own: in the last one something may still move.
void CShieldState::ShowForm()
{
    if (!IsFormShow()) RemoveForm();
    CUIState::ShowForm();
}

void CShieldState::ShowPoem()
{
    m_nNext = kCharacters.first;
    for (int n = kCharacters.first; n <= kCharacters.last; ++n) Ctrl("Pic_Poem", kCharacters[n]).Visible(false);
    NextAction();
}

// One stands there at once, the other appears and calls for the next two.
void CShieldState::NextAction()
{
    while (m_nNext <= kCharacters.last) {
        const int n = m_nNext++;
        const CtrlRef character = Ctrl("Pic_Poem", kCharacters[n]);
        character.Visible(true);
        if (n % 2 != 0) continue;
        const auto motion = GetUIAction()->GetFadeInActionForPoem(n);
        if (motion) return character.Set<ATTR_ACTION>(motion.get());
    }
    HidePoem();
}
