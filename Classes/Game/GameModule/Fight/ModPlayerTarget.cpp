// Whom the own player fights, and the buffs of characters.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Found.h"
#include "Game/Object/Screen/HudData.h"

namespace {

void Handle_AllBuff(CObject_PlayerNPC& who, const std::vector<int>& buffs)
{
    while (!who.Buffs().empty()) who.RemoveBuff(who.Buffs().back());
    for (const int buff : buffs) who.AddBuff(buff);
}

// He goes to an NPC and talks, or hunts all that are like the other.
void Handle_SetTarget(CObject_PlayerMySelf& hero, CObject_PlayerNPC& who)
{
    const bool talks = who.GetNpcType() == NPC_Talking;
    const int target = talks ? who.GetID() : -1;
    hero.SetTargetID(target);
    if (talks) return void(hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = target}));
    SetAttackState(1);
    hero.m_nHuntedMonster = who.GetTemplateID();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ChangePK, 62, Ignored, "%d", "%d"},
    {CMD_PlayerAddBuff, 80, Ignored, "", "%d%d"},
    {CMD_PlayerRemoveBuff, 81, Ignored, "%d", "%d%d"},
    {CMD_AllBuff, 82, On<Handle_AllBuff>, "", "%d%[%d]"},
    {CMD_SetTarget, 114, On<Handle_SetTarget>, "", "%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_ChangePK(int type) { return Send<CMD_ChangePK>(type); }

int CModPlayer::Request_RemoveBuff(int buff) { return Send<CMD_PlayerRemoveBuff>(buff); }
