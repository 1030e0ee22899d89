// The own player's fights as the server sees them: skills, deaths and reviving.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Fight/DeathNews.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

void Handle_SysBloodPool(int left, int gained)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    hero->m_nBloodPool = left;
    if (CBloodProcess* bar = hero->GetBloodProcess(); bar && gained > 0) bar->BloodChanged(gained);
}

void Handle_Obj_Dead(CObject_PlayerNPC& who, Skip, int sound)
{
    who.SetHp(0);
    who.PlaySound(sound);
}

void Handle_DieMsg(Skip, const std::string& killer, Skip, Skip, int seconds, Skip, int value)
{
    auto& news = RoleData<DeathNews>();
    news.text = "你被" + Coloured(2, PlainText(killer)) + "消灭！";
    news.countdown.Start(seconds);
    news.value = value;
    NGuideMgr()->StopAllNoobGuide();
    Open(WND_FuHuoState);
    Announce(WND_FuHuoState, UIEvent::HeroDied);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Kill_NPC, 53, Ignored, "%d%d%d", "%d%d%[%d%d]"},
    {CMD_Attack_Npc, 54, Ignored, "%d%d%d", ""},
    {CMD_Attack_Tile, 55, Ignored, "%d%d%d%d", "%d%d%d%d%d%[%d%d%d%d]"},
    {CMD_Attack_Player, 56, Ignored, "%d%d%d", "%d%d%d%d%[%d%d%d%d]"},
    {CMD_Attack_PlayerBySkill, 57, Ignored, "%l%d%l%d%d%d", "%d%d%d%d%d"},
    {CMD_SysBloodPool, 59, On<Handle_SysBloodPool>, "", "%d%d"},
    {CMD_SysMagicPool, 60, Ignored, "", "%d%d"},
    {CMD_FuHuo, 67, Ignored, "%d", "", SENT::Once},
    {CMD_Obj_Dead, 95, On<Handle_Obj_Dead>, "", "%l%l%d"},
    {CMD_DieMsg, 100, On<Handle_DieMsg>, "%d%s%d%d%d%d", "%d%s%d%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

void CModPlayer::RequestUseSkill(const SSkillCast& cast)
{
    if (cast.skill == 0)
        EventManager()->SetGameEvent(REQUEST_UseSkillNearAttack, cast.target);
    else
        EventManager()->SetGameEvent(REQUEST_UseSkill, cast.caster, cast.skill, cast.target, cast.tile.x, cast.tile.y);
}

int CModPlayer::RequestAttackPlayer(int a, int b, int c) { return Send<CMD_Attack_Player>(a, b, c); }

int CModPlayer::RequestAttackNpc(int a, int b, int c) { return Send<CMD_Attack_Npc>(a, b, c); }

int CModPlayer::RequestAttackTile(int a, int b, int c, int d) { return Send<CMD_Attack_Tile>(a, b, c, d); }

int CModPlayer::Request_Kill_NPC(int npc, int x, int y) { return Send<CMD_Kill_NPC>(npc, x, y); }

int CModPlayer::Request_FuHuo(int mode) { return Send<CMD_FuHuo>(mode); }

int CModPlayer::Requset_UpDateBloodPool() { return Send<CMD_SysBloodPool>(); }

int CModPlayer::Request_UpDateMagicPool() { return Send<CMD_SysMagicPool>(); }
