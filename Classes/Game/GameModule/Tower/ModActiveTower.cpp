// Both towers, and what dungeons give. Most of the first one comes in two forms, as records and as commands.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

CSaoDangData& Sweep() { return RoleData<CSaoDangData>(); }

void Finish() { Sweep().End(RoleData<CPataData>()); }

void HandlePataInitData(const strPataInitData& data)
{
    auto& tower = RoleData<CPataData>();
    tower = {.rank = data.nMyRank,
             .points = data.nMyPoint,
             .usedTimes = data.useTimes,
             .allTimes = data.allTimes,
             .buys = tower.buys}; // their answer is another one
    stage::Log::line("Init PataData ---useTimes:%d , allTimes :%d", data.useTimes, data.allTimes);
    TellAwardsChanged();
    for (const strPataFbInfo& floor : data.arrfbInfo) tower.masters[floor.fubenId] = floor.masterName;
    std::copy_n(data.arrPataRank.begin(), std::min(data.arrPataRank.size(), tower.ranking.size()),
                tower.ranking.begin());
}

void HandlePaTaOptToClient(const strPaTaOptToClient& news)
{
    enum { Started = 2, Over, TimesChanged };
    switch (news.nCmd) {
    case Started:
        stage::Log::line(" Notice StartPata Times lefttime:%d", news.nParam1);
        Sweep().Begin(news.nParam1);
        break;
    case Over:
        stage::Log::line(" Notice EndPata");
        if (Sweep().state == CSaoDangData::Sweeping) Finish(); // else he is choosing another one already
        break;
    case TimesChanged:
        stage::Log::line(" Notice Change Times uesTimes:%d allTimes:%d", news.nParam1, news.nParam2);
        RoleData<CPataData>().usedTimes = news.nParam1;
        RoleData<CPataData>().allTimes = news.nParam2;
        RoleData<CPataData>().buys.End();
        break;
    }
}

// Each run of a sweep has its award. As a command they come in one list.
struct FlatAward {
    int run = 0;
    strPataFbAwardItem item;
};
std::vector<strPataPassFbAward> ByRun(const std::vector<FlatAward>& items)
{
    std::vector<strPataPassFbAward> runs;
    for (const auto& [run, item] : items) {
        if (runs.empty() || runs.back().nIndex != run) runs.push_back({run, {}});
        runs.back().arrAwardItem.push_back(item);
    }
    return runs;
}

void Add(const std::vector<strPataPassFbAward>& runs)
{
    for (const strPataPassFbAward& run : runs) Sweep().awards.push_back(run.arrAwardItem);
}

// After a lost line he hears again of the one that he has begun, or of the last one while he is choosing the next.
void HandlePataSetState(const strPataSetState& state)
{
    CSaoDangData& sweep = Sweep();
    const bool runs = state.diffSecs > 0, isNews = sweep.state != CSaoDangData::Sweeping;
    const std::pair chosen{sweep.nextFloor, sweep.nextTimes};
    sweep = {.floor = state.nFbID, .times = state.selectTimes};
    Finish();
    if (!runs && isNews && chosen.first > 0) std::tie(sweep.nextFloor, sweep.nextTimes) = chosen;
    if (runs) sweep.state = CSaoDangData::Sweeping;
    sweep.left.Start(state.diffSecs);
    Add(state.arrPassTimes);
    if (runs && isNews) Open(WND_SaoDangState);
}
void Handle_PataSetState(int floor, int times, int seconds, const std::vector<FlatAward>& items)
{
    HandlePataSetState({floor, times, seconds, ByRun(items)});
}

void HandlePataOneAward(const strPataOneAward& award) { Sweep().awards.push_back(award.arrAwardItem); }

// The rest of the sweep was bought at once.
void HandleSendImmediatelyAward(const strSendImmediatelyAward& awards)
{
    CSaoDangData& sweep = Sweep();
    Finish();
    sweep.shownAwards = int(sweep.awards.size());
    sweep.times = awards.nTimes;
    stage::Log::line(" Pass Award  passTimes:%d", awards.nTimes);
    Add(awards.arrPassFbAwardItem);
}
void Handle_SendImmediatelyAward(int times, const std::vector<FlatAward>& items)
{
    HandleSendImmediatelyAward({times, ByRun(items)});
}

void Handle_FuBenPassReward(int dungeon, const CPassFbAward& items, int drawn)
{
    ReceivePassAward({dungeon, drawn, items});
}

void HandlePata2BaseInfo(const strPata2BaseInfo& info)
{
    auto& tower = RoleData<CPata2Data>();
    tower.points = info.nPata2jf;
    tower.pointsLevel = info.nPata2jflevel;
    tower.leftTimes = info.nPata2leftimes;
    tower.mostTimes = info.nPata2maxtimes;
    tower.leftRefreshes = info.nLeftPata2RefreshTimes;
    tower.nextRefresh = info.nNextLeftRefreshTimes;
    tower.nextLayer = info.nPata2StandLayer;
    tower.passedLayer = info.nPata2PassLayer;
    tower.sweeping = info.nIsPractice == 1;
    tower.partners = info.arrayPartner;
}

// He begins anew from below.
void HandlePata2StandLayer(const strPata2StandLayer& layer)
{
    auto& tower = RoleData<CPata2Data>();
    tower.nextLayer = layer.nStandLayerID;
    tower.leftRefreshes = layer.nLeftRefreshTimes;
    tower.nextRefresh = layer.nNextRefreshYuanBao;
    tower.sweeping = false;
    tower.sweepLog.clear();
}

// A layer was cleared without him.
void HandlePata2PracticeResult(const strPata2Prctice& result)
{
    constexpr int over = 1; // while 1 in strPata2BaseInfo says that a sweep goes on
    auto& tower = RoleData<CPata2Data>();
    tower.nextLayer = result.nStandLayer;
    tower.sweeping = result.nIsPractice != over;
    const auto* cleared = Row<_DBC_PATA2>(std::max(result.nStandLayer, 1) - 1);
    if (!cleared) return;
    tower.sweepLog += "扫荡{002" + cleared->name + "}完成\\n{005获得道具：\\n}";
    for (const strRewardItem& drop : result.m_arrDrops) {
        const std::string name =
            drop.itemType == 0 ? CObject_Item::GetItemName(drop.itemID) : GetQuestAwardName(drop.itemType);
        tower.sweepLog += name + " X " + std::to_string(drop.itemCount) + "\\n";
    }
}

void HandlePata2AwardInfo(const strPata2AwardInfo& award) { RoleData<CPata2Data>().cards = award.m_arrPata2Award; }

// Before it goes on the server asks him, who may have said that he doesn't want to be asked.
void HandlePata2ClientOpRes(const strPata2ClientOpRes& question)
{
    constexpr BOX sweep{20084};
    switch (question.nOpResID) {
    case PATA2_Sweep:
        if (!IsNoShowAgain(sweep)) return Ask(sweep);
        ModActive()->Request_Pata2(PATA2_Sweep, 1);
        break;
    case PATA2_Challenge:
        if (!IsNoShowAgain(BOX_NextFloor)) return Ask(BOX_NextFloor, {question.nParam1}, {question.nParam1});
        ModActive()->Request_Pata2(PATA2_Challenge, 0, 0, 1);
        break;
    }
}

void HandlePata2ChallengeResult(const strPata2ChallengeResult& fight)
{
    auto& tower = RoleData<CPata2Data>();
    tower.passedLayer = fight.nPassLayer;
    tower.nextLayer = fight.nStandLayer;
    RoleData<strPata2ChallengeResult>() = fight;
    IsDealing() ? Notice(Told(fight)) : Open(WND_Pata2PKState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_FastPKOver, 50, Ignored, "", ""},
    {CMD_FuBenPassReward, 96, On<Handle_FuBenPassReward>, "", "%d%[%d%d%d]%d"},
    {CMD_PaTaOptToClient, 100, On<HandlePaTaOptToClient>, "", "%d%d%d"},
    {CMD_PataSetState, 101, On<Handle_PataSetState>, "", "%d%d%d%[%d%d%d%d]"},
    {CMD_PataOneAward, 102, On<HandlePataOneAward>, "", "%d%[%d%d%d]"},
    {CMD_PataInitData, 103, On<HandlePataInitData>, "", "%d%d%d%d%[%d%s]%[%d%d%s%d]"},
    {CMD_PataFbAwardItem, 104, Ignored, "", "%[%d%d%d]"},
    {CMD_SendImmediatelyAward, 105, On<Handle_SendImmediatelyAward>, "", "%d%[%d%d%d%d]"},
    {CMD_OpenPataSystem, 111, Ignored, "%d%d%d%d", "", SENT::Once},
    {CMD_GetFbPassAward, 112, Ignored, "%d%d%d", "", SENT::Surely},
    {Record<strPataInitData>, On<HandlePataInitData>},
    {Record<strPataFbAward>, Ignored},
    {Record<strSendImmediatelyAward>, On<HandleSendImmediatelyAward>},
    {Record<strPaTaOptToClient>, On<HandlePaTaOptToClient>},
    {Record<strPataSetState>, On<HandlePataSetState>},
    {Record<strPataOneAward>, On<HandlePataOneAward>},
    {Record<strPata2ChallengeResult>, On<HandlePata2ChallengeResult>},
    {Record<strPata2StandLayer>, On<HandlePata2StandLayer>},
    {Record<strPata2Prctice>, On<HandlePata2PracticeResult>},
    {Record<strPata2BaseInfo>, On<HandlePata2BaseInfo>},
    {Record<strPata2AwardInfo>, On<HandlePata2AwardInfo>},
    {Record<strPata2ClientOpRes>, On<HandlePata2ClientOpRes>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_OpenPataSystem()
{
    constexpr int open = 1;
    return Send<CMD_OpenPataSystem>.As(SENT::Freely, open, 0, 0, 0);
}

int CModActive::Request_Pata(PATA order, int value, int times)
{
    constexpr int act = 3;
    Waiting& buys = RoleData<CPataData>().buys; // once, until he has them
    if (order == PATA_BuyTimes && buys) return 0;
    const int sent = Send<CMD_OpenPataSystem>(act, order, value, times);
    if (order == PATA_BuyTimes) buys.Begin();
    return sent;
}

int CModActive::Request_GetFbPassAward(int dungeon)
{
    constexpr int pass = 62;
    return Send<CMD_GetFbPassAward>(pass, dungeon, 0);
}

// Before a sweep or a challenge costs him something the server asks. Only his yes is paid for: if the first request
// counted, too, it would be too soon.
int CModActive::Request_Pata2(PATA2 order, int first, int second, int third)
{
    const bool isPaid = order == PATA2_Refresh || (order == PATA2_Sweep ? first : third) != 0;
    return Net()->SendJsonMsg(strClientRequestPata2Op{order, first, second, third}, isPaid ? SENT::Once : SENT::Freely);
}

int CModActive::Request_Pata2Card(PATA2_CARD kind, int card)
{
    return Net()->SendJsonMsg(strPata2GetAward{kind, card}, SENT::Once);
}

int CModActive::Request_FastPKOver() { return Send<CMD_FastPKOver>(); }
