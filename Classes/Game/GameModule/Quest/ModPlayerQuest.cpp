// Quests and the guide as the player knows them.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Quest/AutoCommit.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"

namespace {

using Target = CQuestObj::_Target;

// Nothing is left to do here. The main quest leads him on by itself.
void Complete(CObject_PlayerMySelf& hero, const CQuestObj& quest)
{
    constexpr int onceOnly[] = {39, 341, 350}; // he isn't sent again a second later
    const bool free = !hero.IsInDungeon();
    if (free) {
        SetAttackState(0);
        hero.m_nHuntedMonster = -1;
        hero.SetAutoAttack(false);
    }
    SendSysTemMsg("任务：" + quest.m_Name + "已完成");
    if (!free || quest.m_nType != CQuestObj::Main || !IsAutoCommitQuest()) return;
    hero.LeadToQuest(quest.m_nID);
    if (!std::ranges::count(onceOnly, quest.m_nID) && !hero.Does(DEED::Talk)) hero.GoToQuestLater(quest.m_nID);
}

void Handle_UpdataQuestTarget(CObject_PlayerMySelf& hero, int id, int target, int count, Skip)
{
    constexpr int fights[] = {Target::Hunt, Target::HuntLevel, Target::Gather};
    CQuestObj* quest = CQuestObj::GetQuest(id);
    if (!quest) return;
    if (target == quest->m_Target.id) {
        quest->m_Target.count = count;
        if (quest->CanFinish())
            Complete(hero, *quest);
        else if (std::ranges::count(fights, quest->m_Target.kind) && !hero.IsOccupied())
            SetAttackState(1);
    }
    CQuestObj::Changed();
}

void Handle_NewManFlag(Skip, int64_t finished) { NGuideMgr()->m_FinishMask |= finished; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_UpdataQuestTarget, 93, On<Handle_UpdataQuestTarget>, "%d", "%d%d%d%d"},
    {CMD_NewManFlag, 113, On<Handle_NewManFlag>, "%l", "%l%l", SENT::Surely},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_NewManFlag(int64_t finished) { return Send<CMD_NewManFlag>(finished); }
