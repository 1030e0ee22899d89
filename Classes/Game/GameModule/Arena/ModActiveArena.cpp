// The arena of combat power. Most of it comes in two forms, as records and as commands.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/CharacterLook.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

CCombatData& Arena() { return RoleData<CCombatData>(); }

void HandleChallageMemInfo(const strSendChallageMemInfoList& list) { Arena().rivals = list.CombatChallageMemArray; }

struct Rival {
    int id = 0, rank = 0, level = 0;
    std::string name;
    int icon = 0, sex = 0, body = 0, weapon = 0;
};
void Handle_ChallageMemInfoList(const std::vector<Rival>& rivals)
{
    Arena().rivals.clear();
    for (const Rival& one : rivals)
        Arena().rivals.push_back({one.id, one.rank, one.weapon, one.level, one.name, one.icon, one.sex, one.body});
}

void HandleCombatBaseInfo(const strSendCombatBaseInfo& info)
{
    constexpr int lastRank = 1'000;
    CCombatData& arena = Arena();
    arena.restsUntold = info.nRank > lastRank;
    if (arena.restsUntold) return;
    arena.rank = info.nRank;
    arena.wins = info.nChallageWinTimes;
    arena.timesLeft = info.nCurTimes;
    arena.mostTimes = info.nMaxChallageTimes;
    arena.rest.Start(info.nNextChanllageTime);
    TellAwardsChanged();
}

// What he is still asked about it would have him pay again.
void EndPaying(std::initializer_list<int> questions)
{
    Arena().paid.End();
    for (const int question : questions) Unask(BOX(question));
}

void HandleAddChallageTimes(const strSendAddChallageTimes& times)
{
    Arena().timesLeft = times.nLeftTimes;
    EndPaying({kArenaTimes});
    TellAwardsChanged();
}

void HandleClearCombatCD(const strResponseClearCombatCD&)
{
    Arena().rest = {};
    Arena().hasRested = true;
    EndPaying({kArenaRest});
    TellAwardsChanged();
}

void Handle_SendRefreshCombatPower(Skip, int tier, int bonus)
{
    Arena().tier = tier;
    Arena().bonus = bonus;
    EndPaying({kArenaBonus + 1, kArenaBonus + 2, kArenaBonus + 3});
}
void HandleRefreshCombatPower(const strSendRefreshCombatPower& power)
{
    Handle_SendRefreshCombatPower({}, power.randCnt, power.addPower);
}

void HandleActiveSendRankAward(const strActiveSendRankAward& award)
{
    Arena().nextAward.Start(award.nLeftTime);
    Arena().award = award.CombatAwardArray;
}

void HandleCombatAwardInfoList(const strSendCombatAwardInfoList& list)
{
    Arena().previousRank = list.CombatAwardInfoArray;
}

struct Winner {
    int place = 0;
    std::string name;
};
struct WinnersAward {
    int place = 0;
    strAwardInfo award;
};
void Handle_GetRankingInfoAndAward(const std::vector<Winner>& winners, const std::vector<WinnersAward>& awards)
{
    std::map<int, strSendCombatAwardInfo> places;
    for (const auto& [place, name] : winners)
        if (place >= 1 && place <= 3) places[place] = {place, name, {}};
    for (const auto& [place, award] : awards)
        if (const auto winner = places.find(place); winner != places.end()) winner->second.AwardList.push_back(award);
    const auto byPlace = std::views::values(places);
    Arena().previousRank = {byPlace.begin(), byPlace.end()};
}

void HandleCombatRankList(const strSendCombatTankingList& list)
{
    auto& players = RoleData<CombatRanking>().players;
    players.clear();
    for (const auto& player : list.CombatTankingArray)
        players.push_back({player.nRank, player.szName, player.SubData2, player.nPoint});
}

void HandleSendChallageRecordList(const strSendChallageRecordList& list) { Arena().records = list.RecordArray; }

// He is shown as he looks now, whatever the server has sent.
strTeamInfo AsHeLooks(strTeamInfo own)
{
    const auto* hero = GetHero();
    own.nModelId = hero ? hero->GetCommonActorID() : int16_t(own.nModelId);
    if (own.nModelId <= 0) own.nModelId = GetDefaultModel(hero && hero->GetSex() != 0);
    own.nWeaper = GetMySelfWeapon(own.nModelId);
    return own;
}

void Handle_CombatPKStartAndResult(const strCombatPKResult& fight, const std::string& notice)
{
    auto teams = fight.TeamArray;
    teams.resize(2);
    strTeamInfo& rival = teams[1];
    rival.nModelId = int16_t(rival.nModelId);
    rival.nWeaper = GetWeapon(rival.nModelId, rival.nWeaper);
    RoleData<CCombatPKResult>() = {fight.nIndex,      AsHeLooks(teams[0]), rival,
                                   fight.attackArray, fight.AwardArray,    notice};
    Arena().hasRested = false;
    IsDealing() ? Notice(RoleData<CCombatPKResult>().Told()) : Open(WND_CombatPKState);
}
void HandleCombatPKResult(const strCombatPKResult& fight) { Handle_CombatPKStartAndResult(fight, ""); }

constexpr int kArenaAward = 20; // a kind of tip
void Handle_ShowAwardBotton(int place)
{
    constexpr NOTICE takeIt{236};
    if (place > 0) AddTipsMsg({.kind = kArenaAward, .text = GetClientNotice(takeIt, {place})});
}
void HandleSendShowAwardBotton(const strSendShowAwardBotton& award)
{
    AddTipsMsg(
        {.kind = kArenaAward, .text = "领取战力竞技排行榜第" + Coloured(2, tostring(award.nRanking)) + "的奖励"});
}

void Handle_CombatPowerDecrease(int power) { AddNotice({PENDING_LessPower, {power}}); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendAddChallageTimes, 89, On<HandleAddChallageTimes>, "", "%d", SENT::Once},
    {CMD_OnClearCD, 90, On<HandleClearCombatCD>, "", "", SENT::Once},
    {CMD_SendRefreshCombatPower, 91, On<Handle_SendRefreshCombatPower>, "%d", "%d%d%d", SENT::Once},
    {CMD_MyCombatAward, 92, Ignored, "", "", SENT::Surely},
    {CMD_SendActiveSendRankAward, 93, On<HandleActiveSendRankAward>, "", "%d%[%d%d]"},
    {CMD_GetRankingInfoAndAward, 94, On<Handle_GetRankingInfoAndAward>, "", "%[%d%s]%[%d%d%d]"},
    {CMD_CombatPKStartAndResult, 95, On<Handle_CombatPKStartAndResult>, "%d", "%d%[%d%d%d%d%d%s]%[%d%d%d%d%d]%[%d%d]%s",
     SENT::Once},
    {CMD_CombatCurRank, 97, Ignored, "", "%d%d"},
    {CMD_ChallageRecord, 106, On<HandleSendChallageRecordList>, "", "%[%d%d%d%d%s%d%d%d]"},
    {CMD_GetCombatRanking, 107, On<HandleCombatRankList>, "%d%d", "%d%d%[%d%s%d%d%d]"},
    {CMD_ShowAwardBotton, 108, On<Handle_ShowAwardBotton>, "", "%d"},
    {CMD_ChallageMemInfoList, 109, On<Handle_ChallageMemInfoList>, "", "%[%d%d%d%s%d%d%d%d]"},
    {CMD_SendCombatBaseInfo, 110, On<HandleCombatBaseInfo>, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_CombatPowerDecrease, 143, On<Handle_CombatPowerDecrease>, "", "%d"},
    {Record<strCombatPKResult>, On<HandleCombatPKResult>},
    {Record<strSendChallageMemInfoList>, On<HandleChallageMemInfo>},
    {Record<strSendCombatBaseInfo>, On<HandleCombatBaseInfo>},
    {Record<strSendRefreshCombatPower>, On<HandleRefreshCombatPower>},
    {Record<strResponseClearCombatCD>, On<HandleClearCombatCD>},
    {Record<strSendCombatAwardInfoList>, On<HandleCombatAwardInfoList>},
    {Record<strSendMyCombatAward>, Ignored},
    {Record<strSendShowAwardBotton>, On<HandleSendShowAwardBotton>},
    {Record<strSendCombatTankingList>, On<HandleCombatRankList>},
    {Record<strSendAddChallageTimes>, On<HandleAddChallageTimes>},
    {Record<strSendChallageRecordList>, On<HandleSendChallageRecordList>},
    {Record<strCombatPowerInfo>, Ignored},
    {Record<strSendCombatAwardOnTime>, Ignored},
    {Record<strActiveSendRankAward>, On<HandleActiveSendRankAward>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_ChallageMemInfoList() { return Send<CMD_ChallageMemInfoList>(); }

int CModActive::Request_CombatPKStart(int rival)
{
    if (rival > 0) return Send<CMD_CombatPKStartAndResult>(rival);
    stage::Log::line("Request combat pk start actorid %d", rival);
    return 1;
}

// What he gets decides on whether he pays again: until then nothing more is sent.
template <CMD Id> static int Pay(auto... values)
{
    if (Arena().paid) return 0;
    const int sent = Send<Id>(values...);
    Arena().paid.Begin();
    return sent;
}

int CModActive::Request_SendAddChallageTimes() { return Pay<CMD_SendAddChallageTimes>(); }

int CModActive::Request_OnClearCD() { return Pay<CMD_OnClearCD>(); }

int CModActive::Request_SendRefreshCombatPower(int kind) { return Pay<CMD_SendRefreshCombatPower>(kind); }

int CModActive::Request_MyCombatAward() { return Send<CMD_MyCombatAward>(); }

int CModActive::Request_ChallageRecord() { return Send<CMD_ChallageRecord>(); }

int CModActive::Request_GetCombatRanking(int first, int last) { return Send<CMD_GetCombatRanking>(first, last); }
