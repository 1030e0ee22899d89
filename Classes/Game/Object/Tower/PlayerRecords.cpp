#include "PlayerRecords.h"

#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kItem = 0, kExperience = 2;

struct Sum {
    int nType = 0, nId = 0;
    int64_t nCount = 0; // of all runs
};

std::string TextOf(const auto& award)
{
    std::string text;
    for (const auto& item : award) {
        const std::string count = std::to_string(item.nCount) + "\\n";
        if (item.nType == kExperience) text += "经验：" + count;
        if (item.nType == kItem) text += "物品：" + CObject_Item::GetItemName(item.nId) + "X" + count;
    }
    return text;
}

} // namespace

void CSaoDangData::Init(int floorID, const CPataData& tower)
{
    constexpr int64_t kMostTimes = 5;
    nextFloor = floorID;
    nextTimes = int(std::clamp<int64_t>(int64_t(tower.allTimes) - tower.usedTimes, 0, kMostTimes));
}

void CSaoDangData::Ask()
{
    askedFloor = nextFloor;
    askedTimes = nextTimes;
    ModActive()->Request_Pata(PATA_Sweep, askedFloor, askedTimes);
}

void CSaoDangData::Begin(int seconds)
{
    state = Sweeping;
    floor = askedFloor > 0 ? askedFloor : nextFloor;
    times = askedFloor > 0 ? askedTimes : nextTimes;
    askedFloor = 0;
    awards.clear();
    shownAwards = 0;
    left.Start(seconds);
}

void CSaoDangData::End(const CPataData& tower)
{
    state = Finished;
    Init(floor, tower);
}

std::string CSaoDangData::getOneLogInfo(int index, bool sweeping) const
{
    const auto* row = First<_DBC_PATA>(&_DBC_PATA::floor, floor);
    const std::string name = row ? row->name : std::string();
    const std::string heading = "挑战{002【" + name + "】}{004第" + std::to_string(index + 1) + "次\\n}";
    if (index >= 0 && index < int(awards.size()))
        return heading + "副本奖励\\n" + TextOf(awards[index]) +
               "\\n{001-------------------------------------------}\\n";
    return sweeping ? heading + "扫荡中..." : std::string();
}

std::string CSaoDangData::getLogInfo(bool sweeping) const
{
    std::string text;
    for (int index = 0; index <= int(awards.size()); ++index) text += getOneLogInfo(index, sweeping);
    return text;
}

std::string CSaoDangData::getAllAward() const
{
    std::vector<Sum> sum;
    for (const CPassFbAward& award : awards)
        for (const strPataFbAwardItem& item : award) {
            const auto same = std::ranges::find_if(
                sum, [&item](const auto& known) { return known.nType == item.nType && known.nId == item.nId; });
            if (same == sum.end()) {
                sum.push_back({item.nType, item.nId, item.nCount});
            } else {
                same->nCount += item.nCount;
            }
        }
    return TextOf(sum);
}

void ReceivePassAward(PassAward award)
{
    constexpr int lotteryKnown = 11; // a lesson
    ClaimPassAward();                // of the dungeon before, whose wheel may still wait for its turn
    RoleData<PassAward>() = std::move(award);
    RoleData<PassAward>().waits = true;
    CNGuideMgr& guides = *NGuideMgr();
    const bool isNew = !guides.IsFinished(lotteryKnown) && CObject_PlayerMySelf::IsNewMan();
    if (!isNew || !guides.CreateGuide(TRIGGER_Lottery, WND_CoronaState))
        guides.CreateOtherGuide(GUIDE_DungeonLottery, WND_CoronaState);
}

void ClaimPassAward()
{
    PassAward& award = RoleData<PassAward>();
    if (std::exchange(award.waits, false)) ModActive()->Request_GetFbPassAward(award.dungeon);
}
