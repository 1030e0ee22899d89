#include "ModQuest.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

using Quests = CQuestObj::SLists;
using Target = CQuestObj::_Target;
using Rewards = std::vector<CQuestObj::_Reward>;

// Where he has been told to go. After a lost line he hears it all again, and stays where he is.
struct ToldGoals {
    std::map<int, std::pair<int, tagPOINT>> places; // by quest
};

void Remove(std::list<CQuestObj>& quests, int id)
{
    std::erase_if(quests, [id](const CQuestObj& quest) { return quest.m_nID == id; });
}

void End(int id)
{
    Remove(RoleData<Quests>().held, id);
    RoleData<ToldGoals>().places.erase(id);
}

struct SAccepted {
    int id = 0, type = 0;
    std::string name;
    int count = 0, needed = 0, kind = 0, target = 0;
    std::string content;
    int unread = 0;
    int freeFly = 0, fastOver = 0, rate = 0;
};

void Take(const SAccepted& accepted)
{
    CQuestObj& quest = RoleData<Quests>().held.emplace_back();
    quest.m_nID = accepted.id;
    quest.m_nType = accepted.type;
    quest.m_Name = accepted.name;
    quest.m_Target.count = accepted.count;
    quest.m_Target.needed = accepted.needed;
    quest.m_Target.kind = accepted.kind;
    quest.m_Target.id = accepted.target;
    quest.m_bFreeFly = accepted.freeFly == 1;
    quest.m_nFastOver = accepted.fastOver;
    quest.m_nRate = accepted.rate;
    const bool linked = accepted.content.find("/M") != std::string::npos;
    quest.m_Content = linked ? CQuestObj::ProcessContentStr(accepted.content, quest.m_Link)
                             : CQuestObj::ProcessContentStr(accepted.content);
}

void Handle_AcceptQuest(const SAccepted& accepted)
{
    ShowWaiting(false);
    if (!CQuestObj::GetQuest(accepted.id)) Take(accepted);
    Remove(RoleData<Quests>().acceptable, accepted.id);
    const CQuestObj& quest = *CQuestObj::GetQuest(accepted.id);
    if (quest.CanFinish()) SendSysTemMsg("任务：" + quest.m_Name + "可提交");
    CQuestObj::Changed();
}

void Handle_GiveupQuest(int id, int result)
{
    if (result != 0) return;
    End(id);
    CQuestObj::Changed();
}

void Handle_CompleteQuestList(const std::vector<int>& quests)
{
    for (const int id : quests) CObject_Quest::AddCommitQuest(id);
}

void Handle_QuestArard(int id, const Rewards& rewards)
{
    CQuestObj* quest = CQuestObj::GetQuest(id);
    if (!quest) return;
    quest->m_Rewards = rewards;
    CQuestObj::Changed();
}

void Handle_FinishQuest(int id)
{
    constexpr int farewell = 39;
    constexpr BOX leaves{20113};
    End(id);
    NGuideMgr()->CreateGuide(TRIGGER_QuestDone, id);
    CQuestObj::Changed();
    if (id == farewell) Ask(leaves);
}

// Those that he may accept

struct SNameFirst {
    int id = 0;
    std::string name;
    int type = 0;
};
struct STypeFirst {
    int id = 0, type = 0;
    std::string name;
};

CQuestObj& AddAcceptable(int id, int type, const std::string& name)
{
    if (CQuestObj* known = CQuestObj::GetCanAcceptQuest(id)) return *known;
    CQuestObj& quest = RoleData<Quests>().acceptable.emplace_back();
    quest.m_nID = id;
    quest.m_nType = type;
    quest.m_Name = name;
    return quest;
}

template <class Row> void Handle_CanAcceptQuest(const std::vector<Row>& rows)
{
    RoleData<Quests>().acceptable.clear();
    for (const Row& row : rows) AddAcceptable(row.id, row.type, row.name);
    CQuestObj::Changed();
}

struct SDetails {
    int id = 0, type = 0;
    std::string name, content;
    int kind = 0, target = 0, needed = 0;
    std::string text, targetName;
    Rewards rewards;
};

void Handle_GetCanAcceptQuestInfo(const SDetails& details)
{
    CQuestObj& quest = AddAcceptable(details.id, details.type, details.name);
    quest.m_Content = CQuestObj::ProcessContentStr(details.content);
    quest.m_Target.kind = details.kind;
    quest.m_Target.id = details.target;
    quest.m_Target.needed = details.needed;
    if (quest.m_Target.text.empty()) quest.m_Target.text = details.text;
    if (quest.m_Target.name.empty()) quest.m_Target.name = details.targetName;
    quest.m_Rewards = details.rewards;
}

// What he has to do, and where

struct SOffer {
    int id = 0, hasRate = 0;
    std::array<int, 4> unread{};
    int kind = 0, target = 0, needed = 0;
    std::string content, targetName;
    Rewards rewards;
};

void Handle_CurrentQuestInfo(const SOffer& offer)
{
    ShowWaiting(false);
    auto& [quest, hasRate] = RoleData<QuestTarget_Reward>();
    quest = {};
    quest.m_nID = offer.id;
    quest.m_Content = CQuestObj::ProcessContentStr(offer.content);
    quest.m_Target.kind = offer.kind;
    quest.m_Target.id = offer.target;
    quest.m_Target.needed = offer.needed;
    quest.m_Target.text = quest.m_Target.name = offer.targetName;
    quest.m_Rewards = offer.rewards;
    hasRate = offer.hasRate > 0;
    if (offer.id > 0 && hasRate) ModQuest()->Request_GetQuestRate(offer.id);
}

struct SPlace {
    int scene = 0;
    tagPOINT tile;
    int unread = 0;
    std::string name, text;
};

// A place that the server doesn't name may stand in the text.
void SetPlace(Target& target, const SPlace& place)
{
    target.scene = place.scene;
    target.tile = place.tile;
    if (place.name.size() > 1) target.name = place.name;
    if (place.text.size() <= 1) return;
    if (place.scene >= 1 && place.tile.x >= 1 && place.tile.y >= 1) {
        target.text = CQuestObj::ProcessContentStr(place.text);
        return;
    }
    CQuestObj::SLink link;
    target.text = CQuestObj::ProcessContentStr(place.text, link);
    const auto* scene = First<_DBC_SCENE_CITY>(&_DBC_SCENE_CITY::name, link.scene);
    if (place.scene >= 1 || !scene || link.tile.x < 1 || link.tile.y < 1) return;
    target.scene = int(scene->id);
    target.tile = link.tile;
}

// The main quest leads him on by itself, unless somebody shows him something first. Who fights by himself goes on with
// that.
bool SetsOut(const CQuestObj& quest)
{
    constexpr int perJob = 177;
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero || !IsCanGoTo(quest.m_nID)) return false;
    if (quest.m_nID == perJob && NGuideMgr()->CreateGuide(TRIGGER_QuestGoal, perJob, hero->GetJob())) return false;
    return !NGuideMgr()->CreateGuide(TRIGGER_QuestGoal, quest.m_nID) && !CQuestObj::IsOperationUI(quest.m_nID, true) &&
           quest.m_nType == CQuestObj::Main && !hero->IsInDungeon() && !RoleData<HudData>().fightsByHimself;
}

void Handle_AddTargetDescription(int id, const SPlace& place)
{
    constexpr int firstGuided = 40;
    CQuestObj* quest = CQuestObj::GetQuest(id);
    if (!quest) return;
    SetPlace(quest->m_Target, place);
    const std::pair goal{quest->m_Target.scene, quest->m_Target.tile};
    const auto [told, isFirst] = RoleData<ToldGoals>().places.try_emplace(id, goal);
    const bool isNews = isFirst || std::exchange(told->second, goal) != goal;
    if (isNews && SetsOut(*quest)) GetHero()->LeadToQuest(id);
    if (id == firstGuided) NGuideMgr()->SetFlag(0);
    CQuestObj::Changed();
}

void Handle_RefleshNPCQuestState(CObject_PlayerNPC& npc, int state) { npc.SetHeadTip(state); }

void Handle_GetQuest_NPCInfo(int id, const CQuestObj::SNpc& giver, const CQuestObj::SNpc& finisher)
{
    CQuestObj* quest = CQuestObj::Find(id);
    if (!quest) return;
    quest->m_Giver = giver;
    quest->m_Finisher = finisher;
    CQuestObj::Changed();
}

// He was flown to its goal, and begins at once.
void Handle_GoTOFinish(CObject_PlayerMySelf& hero, Skip, Skip, Skip, const std::string& name, int id)
{
    ShowWaiting(false);
    const CQuestObj* quest = CQuestObj::GetQuest(id);
    if (!quest) return;
    if (quest->m_Target.kind == Target::Collect)
        for (const auto& monster : Rows<_DBC_MONSTER_TEMPLATE>())
            if (monster.name == name) hero.m_nHuntedMonster = int(monster.id);
    SetAttackState(0);
    hero.SetAutoAttack(true);
}

// Bags, prices and qualities

void Handle_QuestBagFull()
{
    constexpr BOX bagIsFull{20116};
    Ask(bagIsFull);
}

// It may be done by the time its price comes.
void Handle_FastOverQuest(const FastOverQuest& offer)
{
    const CQuestObj* quest = CQuestObj::GetQuest(offer.quest);
    if ((quest && quest->CanFinish()) || IsDealing()) return;
    RoleData<FastOverQuest>() = offer;
    Open(WND_CompleteImmediatelyState);
}

void Handle_RefreshQuestRateByType(int quest, int type, int rate)
{
    ModQuest()->Request_RefreshQuestRateByType(quest, type, rate);
}

void Handle_QuestRate(const QuestRate& answer)
{
    if (answer.quest < 0 || answer.rate < 0)
        stage::Log::line("Server Response error QuestID:%d,Rate:%d", answer.quest, answer.rate);
    else
        RoleData<QuestRate>() = answer;
}

void Handle_QuestDoubleReward(int id, int ingots, int boundIngots)
{
    CQuestObj* quest = CQuestObj::GetQuest(id);
    if (!quest) return;
    quest->m_nDoubleIngots = ingots;
    quest->m_nDoubleBoundIngots = boundIngots;
    CQuestObj::Changed();
}

void Handle_RefreshQuestResult(const std::string& text, const std::string& answer)
{
    constexpr BOX refreshed{20142};
    Ask(refreshed, {text}, {answer});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_AcceptQuest, 1, On<Handle_AcceptQuest>, "", "%d%d%s%d%d%d%d%s%d%d%d%d"},
    {CMD_CompleteQuest, 2, Ignored, "%d%d", "%d%d"},
    {CMD_GiveupQuest, 3, On<Handle_GiveupQuest>, "%d", "%d%d"},
    {CMD_CanReceiveQuest, 4, Ignored, "", "%[%d]"},
    {CMD_UpdateQuest, 5, Ignored, "", "%[%d%d%d]"},
    {CMD_CompleteQuestList, 6, On<Handle_CompleteQuestList>, "", "%[%d]"},
    {CMD_QuestArard, 7, On<Handle_QuestArard>, "", "%d%[%d%d%d%d%d]"},
    {CMD_FinishQuest, 8, On<Handle_FinishQuest>, "", "%d"},
    {CMD_CanAcceptQuest, 9, On<Handle_CanAcceptQuest<SNameFirst>>, "", "%[%d%s%d]"},
    {CMD_GetCanAcceptQuestInfo, 10, On<Handle_GetCanAcceptQuestInfo>, "%d", "%d%d%s%s%d%d%d%s%s%[%d%d%d%d%d]"},
    {CMD_CurrentQuestInfo, 11, On<Handle_CurrentQuestInfo>, "", "%d%d%d%d%d%d%d%d%d%s%s%[%d%d%d%d%d]"},
    {CMD_AddTargetDescription, 12, On<Handle_AddTargetDescription>, "", "%d%d%d%d%d%s%s"},
    {CMD_AddCanAcceptQuest, 13, On<Handle_CanAcceptQuest<STypeFirst>>, "", "%[%d%d%s]"},
    {CMD_RefleshNPCQuestState, 14, On<Handle_RefleshNPCQuestState>, "", "%l%d"},
    {CMD_GetQuest_NPCInfo, 15, On<Handle_GetQuest_NPCInfo>, "", "%d%d%d%d%d%s%s%d%d%d%d%s%s"},
    {CMD_QuestBagFull, 20, On<Handle_QuestBagFull>, "", ""},
    {CMD_FastOverQuest, 24, On<Handle_FastOverQuest>, "%d%d", "%d%d%d%d", SENT::Once},
    {CMD_AddSpecialQuestTarget, 25, Ignored, "%d%d%d%d", ""},
    {CMD_PackageGetAwards, 26, Ignored, "%d", ""},
    {CMD_GoTOFinish, 27, On<Handle_GoTOFinish>, "%d%d%d%s%d%d", "%d%d%d%s%d", SENT::OnceSeen},
    {CMD_SpecialQuest, 28, Ignored, "%d", ""},
    {CMD_QuestCustomRequire, 29, Ignored, "%d%d", ""},
    {CMD_RefreshQuestRate, 30, Ignored, "%d%d", "", SENT::Once},
    {CMD_RefreshQuestRateByType, 31, On<Handle_RefreshQuestRateByType>, "%d%d%d", "%d%d%d", SENT::Once},
    {CMD_QuestRate, 32, On<Handle_QuestRate>, "%d", "%d%d"},
    {CMD_QuestDoubleReward, 33, On<Handle_QuestDoubleReward>, "", "%d%d%d"},
    {CMD_RefreshQuestResult, 34, On<Handle_RefreshQuestResult>, "%s", "%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModQuest, kCmds);

int CModQuest::Request_GetCanAcceptQuestInfo(int id)
{
    const CQuestObj* quest = CQuestObj::GetCanAcceptQuest(id);
    if (!quest) return -1;
    if (quest->m_Content.empty()) Send<CMD_GetCanAcceptQuestInfo>(id);
    return 0;
}

int CModQuest::Request_QuestFastFly(const CQuestObj::SWay& way, int kind)
{
    if (!CanUseFlyTo(true)) return -1;
    CObject_PlayerMySelf* hero = GetHero();
    if (hero) hero->OnMoveStop(); // the server hears where he stood, and then that he flies
    const int sent =
        way.scene < 0 ? -1 : Send<CMD_GoTOFinish>(way.scene, way.tile.x, way.tile.y, way.name, way.quest, kind);
    if (!hero || sent == 0) return sent; // a second tap: what he does there has begun
    hero->Begin(DEED::None);
    hero->m_nHuntedMonster = -1;
    return sent;
}

int CModQuest::Response_CompleteQuest(int quest, int reward) { return Send<CMD_CompleteQuest>(quest, reward); }
int CModQuest::Response_GiveUpQuest(int quest) { return Send<CMD_GiveupQuest>(quest); }
int CModQuest::Response_CanRevQuest() { return Send<CMD_CanReceiveQuest>(); }
int CModQuest::RequestFastOverQuest(int quest, FASTOVER award) { return Send<CMD_FastOverQuest>(quest, int(award)); }
int CModQuest::Request_PackageGetAwards(int package) { return Send<CMD_PackageGetAwards>(package); }
int CModQuest::Request_RefreshQuestRate(int quest, int rate) { return Send<CMD_RefreshQuestRate>(quest, rate); }
int CModQuest::Request_GetQuestRate(int quest) { return Send<CMD_QuestRate>(quest); }
int CModQuest::Request_RefreshQuestResult(const std::string& answer) { return Send<CMD_RefreshQuestResult>(answer); }
int CModQuest::Request_SpecialQuest(int quest) { return Send<CMD_SpecialQuest>(quest); }
int CModQuest::QuestCustomRequire(int a, int b) { return Send<CMD_QuestCustomRequire>(a, b); }

int CModQuest::Request_RefreshQuestRateByType(int quest, int type, int rate)
{
    return Send<CMD_RefreshQuestRateByType>(quest, type, rate);
}

int CModQuest::Request_AddSpecialQuestTarget(int a, int b, int c, int d)
{
    return Send<CMD_AddSpecialQuestTarget>(a, b, c, d);
}
