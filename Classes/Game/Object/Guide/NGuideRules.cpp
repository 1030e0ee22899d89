#include "NGuideRules.h"

#include "Engine/Base/Records/Guide.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Fight/AttackTarget.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

// One number, or two: "<350,2>".
struct SValue {
    int number = 0, second = 0;
};

bool HasItems(SValue item) { return CObject_Bag::GetBagItemNumber(item.number) >= item.second; }
bool HasStones(SValue stone) { return CObject_Bag::GetStoneBagItemNumber(stone.number) >= stone.second; }
bool HasEither(SValue ride)
{
    return CObject_Bag::GetBagItemNumber(ride.number) + CObject_Bag::GetBagItemNumber(ride.second) > 0;
}

bool HasQuest(SValue quest) { return CQuestObj::GetQuest(quest.number); }
bool IsQuestOpen(SValue quest) { return HasQuest(quest) && !CQuestObj::GetQuest(quest.number)->CanFinish(); }
bool CanAcceptQuest(SValue type)
{
    const CQuestObj* quest = CQuestObj::GetCanAcceptQuestByType(type.number);
    if (quest) NGuideMgr()->m_QuestID = quest->m_nID;
    return quest;
}

bool IsMonsterNear(SValue)
{
    const auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetAttackTargetID());
    return who && !who->IsDie() && who->GetNpcType() != NPC_Talking;
}

bool IsAngerFull(SValue) { return !GetHero() || GetHero()->m_Attrib.Anger().IsFull(); }

bool HasCoins(SValue coins) { return !GetHero() || Balance(MONEY_Coin) >= coins.number; }
bool IsOfHonour(SValue level) { return !GetHero() || GetHero()->m_Attrib.nHonourLevel == level.number; }
bool IsOfLevel(SValue level) { return GetHero() && MySelf().circle <= 0 && MySelf().level >= level.number; }
bool IsNotAchieved(SValue achievement)
{
    return !RoleData<AchieveBits>().Has(achievement.number, AchieveBits::Finished);
}
bool HasAward(SValue) { return GetAchieveSystem()->GetCanGetAwardCount() > 0; }

template <class F> bool HasPiece(F fits)
{
    const auto any = [fits](BAG_TYPE bag) {
        return std::ranges::any_of(ItemsOf(bag), [fits](auto* item) {
            const auto* row = item->GetTemplate();
            return row && fits(*item, *row);
        });
    };
    return any(BAG_Equipment) || any(BAG_Main);
}
using Item = const CObject_Item&;
using Kind = const _DBC_ITEM_TEMPLATE&;

bool WearsEquip(SValue) { return !ItemsOf(BAG_Equipment).empty(); }
bool CanUpgrade(SValue piece)
{
    return HasPiece([piece](Item, Kind kind) { return kind.id == piece.number; });
}
bool CanStrengthen(SValue)
{
    return HasPiece([](Item item, Kind kind) { return kind.strong != 0 && item.level == 0; });
}
bool CanIdentify(SValue)
{
    return HasPiece([](Item item, Kind kind) { return kind.identify != 0 && !IsAuthenticate(&item); });
}

bool CanChallenge(SValue) { return RoleData<CCombatData>().CanChallge(); }
bool MustDownload(SValue) { return !IsPackageAwardTaken(); }

constexpr struct {
    std::string_view keyword;
    bool (*holds)(SValue);
} kConditions[] = {
    {"BagItemID", HasItems},
    {"BagStoneItemID", HasStones},
    {"Ride", HasEither},
    {"EquipBarHasEquip", WearsEquip},
    {"Monster", IsMonsterNear},
    {"HasQuest", HasQuest},
    {"CanAcceptQuestType", CanAcceptQuest},
    {"AngerFull", IsAngerFull},
    {"NotFnisihQuest", IsQuestOpen},
    {"MoneyCoin", HasCoins},
    {"CanChallage", CanChallenge},
    {"HonourLevel", IsOfHonour},
    {"NotDownLoadRes", MustDownload},
    {"NotFinishAchieve", IsNotAchieved},
    {"HasAchieve", HasAward},
    {"Level", IsOfLevel},
    {"BagOrEquipBarHasLevelUpEquip", CanUpgrade},
    {"BagOrEquipBarHasStrongEquip", CanStrengthen},
    {"BagOrEquipBarHasIdentifyEquip", CanIdentify},
};

SValue Read(std::string_view value)
{
    if (!value.starts_with('<')) return {ToInt(value)};
    const size_t comma = std::min(value.find(','), value.size() - 1);
    return {ToInt(value.substr(1)), ToInt(value.substr(comma + 1))};
}

bool Holds(std::string_view condition)
{
    const size_t colon = condition.find(':');
    if (colon == condition.npos) return true;
    const auto* known =
        std::ranges::find(kConditions, condition.substr(0, colon), [](auto& row) { return row.keyword; });
    return known != std::end(kConditions) && known->holds(Read(condition.substr(colon + 1)));
}

} // namespace

bool IsMeetTheCondition(std::string_view condition)
{
    const bool met = Holds(condition);
    stage::Log::line(" Condition : %s , is meed %d", std::string(condition).c_str(), met);
    return met;
}

bool CheckGuideCondition(const _DBC_NOOBGUIDESYS& lesson)
{
    return std::ranges::all_of(lesson.conditions, IsMeetTheCondition);
}

std::vector<WND> AnalyseExceptState(std::string_view windows)
{
    std::vector<WND> kept;
    if (windows.empty() || windows == "NULL") return kept;
    if (windows.find('"') != windows.npos) {
        windows = windows.substr(1, std::max<size_t>(windows.size(), 2) - 2);
        stage::Log::line(
            "NoobGuideSystem.txt error , please check redundant marks such as \"\" Don't need the first and "
            "the final quotation mark , Hope is like %s",
            std::string(windows).c_str());
    }
    if (!windows.ends_with(','))
        stage::Log::line("NoobGuideSystem.txt error , please check %s missing such as \",\" on last , Hope is like %s,",
                         std::string(windows).c_str(), std::string(windows).c_str());
    for (const std::string_view id : ZRU_ConvertStringToVector(windows, ","))
        if (ToInt(id) > 0) kept.push_back(WND(ToInt(id)));
    return kept;
}
