#include "Game/Object/Achieve/AchieveSystem.h"

#include "Engine/Base/Text.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Role/MySelf.h"

namespace {

constexpr int kBoundIngots = 7, kTitle = 8, kPoints = 11; // kinds of awards
constexpr int kDayRecharge = 256, kDayRecharges[] = {kDayRecharge, 257};
constexpr int kRecharges[] = { // one for each VIP level
    135, 136, 137, 138, 139, 140, 141, 142, 143, 144, 145, 146, 245, 264, 265, 266};

} // namespace

CAchieveSystem* GetAchieveSystem()
{
    static auto& system = *new CAchieveSystem;
    return &system;
}

int AchieveOfVip(int level) { return level > 0 && level <= std::ssize(kRecharges) ? kRecharges[level - 1] : -1; }

std::vector<const _DBC_ACHIEVE_GIFT*> GiftsOf(int achievement)
{
    std::vector<const _DBC_ACHIEVE_GIFT*> gifts;
    const SMySelf he = MySelf();
    const auto is = [](int wanted, int own) { return wanted == -1 || wanted == own; };
    for (const auto& gift : Rows<_DBC_ACHIEVE_GIFT>())
        if (gift.achievement == achievement && is(gift.job, he.job) && is(gift.sex, he.sex)) gifts.push_back(&gift);
    return gifts;
}

void AchieveCounts::Read(std::string_view bytes)
{
    struct {
        int16_t event, unread;
        int32_t count;
    } one;
    byEvent.clear();
    for (; bytes.size() >= sizeof(one); bytes.remove_prefix(sizeof(one))) {
        std::memcpy(&one, bytes.data(), sizeof(one));
        if (one.count != 0) byEvent.emplace(one.event, one.count);
    }
}

int AchieveEntry::GetPoints() const
{
    int points = 0;
    for (const auto* award : awards)
        if (award->kind == kPoints) points = int(award->count);
    return points;
}

std::string AchieveEntry::GetAwardText() const
{
    std::string text;
    for (const auto* award : awards) {
        if (award->kind == kBoundIngots) text += "物品奖励:{013绑定元宝 +" + tostring(int(award->count)) + "}\\n";
        if (award->kind != kTitle) continue;
        const auto* title = GetAchieveSystem()->GetAchieveTitle(int(award->value));
        text += "称号奖励:{007" + (title ? std::string(title->name) : "") + "}";
    }
    return text;
}

void CAchieveSystem::InitAllDataAndAward()
{
    constexpr size_t mostAwards = 3;
    m_Achieves.clear();
    for (const auto& row : Rows<_DBC_ACHIEVE_DATA>())
        if (row.description != "ZERO" && row.type >= kFirstType && row.type <= kLastType)
            m_Achieves[int(row.id)].data = &row;
    for (const auto& award : Rows<_DBC_ACHIEVE_AWARD>()) {
        const auto achieve = m_Achieves.find(int(award.achievement));
        if (achieve != m_Achieves.end() && achieve->second.awards.size() < mostAwards)
            achieve->second.awards.push_back(&award);
    }
}

const AchieveEntry* CAchieveSystem::GetAchieve(int id) const
{
    const auto achieve = m_Achieves.find(id);
    return achieve == m_Achieves.end() ? nullptr : &achieve->second;
}

AchieveGroup CAchieveSystem::GetGroup(int type) const
{
    AchieveGroup group;
    for (const auto& [id, achieve] : m_Achieves) {
        if (achieve.data->type != type) continue;
        auto& ids = !IsAchieveFinished(id) ? group.open : IsAchieveGiveAwards(id) ? group.taken : group.waiting;
        ids.push_back(id);
    }
    return group;
}

std::vector<const _DBC_ACHIEVE_DATA*> CAchieveSystem::GetTargets() const
{
    constexpr int kTargets = 3;
    std::vector<const _DBC_ACHIEVE_DATA*> waiting, open, taken;
    for (const auto& row : Rows<_DBC_ACHIEVE_DATA>()) {
        if (row.list != kTargets || row.name == "0" || row.name.empty()) continue;
        const int id = int(row.id);
        (!IsAchieveFinished(id) ? open : IsAchieveGiveAwards(id) ? taken : waiting).push_back(&row);
    }
    for (const auto* next : {&open, &taken}) waiting.insert(waiting.end(), next->begin(), next->end());
    return waiting;
}

int CAchieveSystem::GetFinishedCount() const
{
    return int(std::ranges::count_if(std::views::keys(m_Achieves), [this](int id) { return IsAchieveFinished(id); }));
}

int CAchieveSystem::GetCanGetAwardCount() const
{
    return int(std::ranges::count_if(std::views::keys(m_Achieves), [this](int id) { return CanGetAward(id); }));
}

int CAchieveSystem::GetPoints() const
{
    int points = 0;
    for (const auto& [id, achieve] : m_Achieves)
        if (IsAchieveFinished(id) && IsAchieveGiveAwards(id)) points += achieve.GetPoints();
    return points;
}

int CAchieveSystem::GetAchieveFinishCount(int id) const
{
    const auto* condition = Row<_DBC_ACHIEVE_CONDITION>(id);
    if (!condition) return 0;
    if (IsAchieveFinished(id)) return int(condition->count);
    const auto& counts = RoleData<AchieveCounts>().byEvent;
    const auto count = counts.find(int(condition->event));
    return count == counts.end() ? 0 : count->second;
}

void CAchieveSystem::OneKeyGetAward() const
{
    for (const int id : std::views::keys(m_Achieves))
        if (CanGetAward(id)) ModPlayer()->Request_AchieveAwards(id);
}

const _DBC_ACHIEVE_TITLES* CAchieveSystem::GetAchieveTitle(int id) const
{
    constexpr int last = 48;
    return id >= 1 && id <= last ? Row<_DBC_ACHIEVE_TITLES>(id) : nullptr;
}

std::vector<TitleEntry> CAchieveSystem::GetTitles() const
{
    constexpr int alwaysShown = 5;
    std::vector<TitleEntry> titles;
    for (const auto& row : Rows<_DBC_ACHIEVE_TITLES>()) {
        const bool owned = RoleData<AchieveTitles>().Has(int(row.id));
        if (owned || row.id <= alwaysShown) titles.push_back({&row, owned});
    }
    return titles;
}

int CAchieveSystem::GetRechargeNeedMoney(int id) const
{
    if (id == kDayRecharge) return 1;
    const auto* row = Row<_DBC_ACHIEVE_DATA>(id);
    const std::string_view name = row ? std::string_view(row->name) : "";
    return ToInt(name.substr(std::min(name.find_first_of("0123456789"), name.size())));
}

bool CAchieveSystem::IsGetRechargeBag() const
{
    return std::ranges::any_of(kRecharges, [this](int id) { return CanGetAward(id); });
}

bool CAchieveSystem::IsShowINFOEffect() const
{
    return IsGetRechargeBag() || std::ranges::any_of(kDayRecharges, [this](int id) { return CanGetAward(id); });
}

bool CAchieveSystem::IsFinishFirstRecharge() const
{
    return std::ranges::all_of(kRecharges, [this](int id) { return IsAchieveFinished(id) && IsAchieveGiveAwards(id); });
}

bool CAchieveSystem::IsFinishEachDayRecharge() const
{
    return IsAchieveFinished(kDayRecharge) && IsAchieveGiveAwards(kDayRecharge);
}
