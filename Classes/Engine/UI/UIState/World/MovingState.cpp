#include "MovingState.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

CQuestObj::SWay& Way() { return RoleData<CQuestObj::SWay>(); }

// A quest for which one flies without paying.
const CQuestObj* FreeQuest()
{
    const CQuestObj* quest = CQuestObj::Find(Way().quest);
    return quest && quest->IsFreeUseFlyTo() ? quest : nullptr;
}

} // namespace

void CMovingState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMovingState::OnShow},
        {UI_HIDDEN, &CMovingState::OnHide},
        {UIEvent::GoesToQuest, &CMovingState::OnShow},
        {Every(100), &CMovingState::Draw},
        {"Button_Fly", UI_DOWN, &CMovingState::OnFlyTo},
    });
}

bool CMovingState::IsShowFly()
{
    constexpr int kWalksOnly = 332; // a quest
    const CQuestObj::SWay& way = Way();
    if (!GetHero() || !CanUseFlyTo(false) || RoleData<LimitedActivity>().IsEscort()) return false;
    if (way.scene <= 0 || !way.mayFly || way.quest == kWalksOnly) return false;
    const auto* scene = GetSceneCity(way.scene);
    return !scene || scene->mayFly > 0;
}

// Newcomers are pointed to it.
void CMovingState::OnShow()
{
    constexpr int kLastLevel = 50;
    const SMySelf hero = MySelf();
    Ctrl("Quest_Fly").Play(FreeQuest() && hero.circle <= 0 && hero.level <= kLastLevel);
    Draw();
}

void CMovingState::Draw()
{
    const bool mayFly = IsShowFly();
    Ctrl("Button_Fly").Visible(mayFly);
    if (!mayFly) Ctrl("Quest_Fly").Play(false);
}

// He has arrived: the next way may serve no quest.
void CMovingState::OnHide()
{
    const CObject_PlayerMySelf* hero = GetHero();
    const auto isThere = [&](tagPOINT here) { return here.x == Way().tile.x && here.y == Way().tile.y; };
    if (!hero || (hero->m_nMapID == Way().scene && isThere(hero->GetTile()))) Way().quest = -1;
}

void CMovingState::OnFlyTo()
{
    constexpr int kPaid = 0;
    Ctrl("Quest_Fly").Play(false);
    if (const CQuestObj* quest = FreeQuest()) return CQuestObj::Quest_FlyTo(quest->NextWay());
    if (Way().scene > 0) CQuestObj::Quest_FlyTo(CQuestObj::SWay(Way()), kPaid);
}
