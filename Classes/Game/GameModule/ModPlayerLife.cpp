// The own player's fights as the server sees them: skills, deaths and reviving.
#include "ClientNet/Source/Format.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/DeathNews.h"
#include "Game/Object/HpBar.h"
#include "Game/Object/NGuideMgr.h"
#include "Game/Object/PlayerMySelf.h"

void CModPlayer::RequestUseSkill(const SSkillCast& cast)
{
    if (cast.skill == 0)
        EventManager()->SetGameEvent(REQUEST_UseSkillNearAttack, cast.target);
    else
        EventManager()->SetGameEvent(REQUEST_UseSkill, cast.caster, cast.skill, cast.target, cast.tile.x, cast.tile.y);
}

void CModPlayer::Handle_SysBloodPool(int left, int gained)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    hero->m_nBloodPool = left;
    if (CBloodProcess* bar = hero->GetBloodProcess(); bar && gained > 0) bar->BloodChanged(gained);
}

void CModPlayer::Handle_Obj_Dead(CObject_PlayerNPC& who, Skip, int sound)
{
    who.SetHp(0);
    who.PlaySound(sound);
}

void CModPlayer::Handle_DieMsg(Skip, const std::string& killer, Skip, Skip, int seconds, Skip, int value)
{
    auto& news = RoleData<DeathNews>();
    news.text = "你被" + Coloured(2, killer) + "消灭！";
    news.countdown.Start(seconds);
    news.value = value;
    NGuideMgr()->StopAllNoobGuide();
    if (!UIManager()) return;
    UIManager()->ShowState(WND_FuHuoState);
    UIManager()->SetEventTo(WND_FuHuoState, UIEvent::HeroDied);
}
