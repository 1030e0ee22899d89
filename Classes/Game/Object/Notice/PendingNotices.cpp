#include "PendingNotices.h"

#include "Engine/Base/Records/Notice.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"

namespace {

using Entry = PendingNotices::Entry;

constexpr int kLastType = 29;
constexpr int kBehindButton = 1;

int64_t LifeOf(const _DBC_NOTICE& row) { return row.seconds * int64_t(1000); }
bool Stays(const Entry& entry) { return entry.row->stays == 1; }

bool SaysTheSame(const CNotice& notice, const CNotice& other)
{
    return std::ranges::equal(notice.args, other.args, [](const SParam& a, const SParam& b) {
        return a.stdString() == b.stdString() && a.Int64() == b.Int64();
    });
}

// Who asks for something again gets one answer.
bool Asks(PENDING type)
{
    constexpr PENDING all[] = {PENDING_Trade, PENDING_GuildInvitation, PENDING_Relation, PENDING_Team};
    return std::ranges::count(all, type) > 0;
}

// With the type of one that has newly come behind the button.
void Tell(PENDING arrived = {}) { Announce(UIEvent::UpdateNotices, arrived); }

} // namespace

void PendingNotices::Add(const CNotice& notice)
{
    const auto* row = notice.type >= 1 && notice.type <= kLastType ? Row<_DBC_NOTICE>(notice.type) : nullptr;
    if (!row) return;
    const bool isIcon = row->place == kBehindButton;
    List& list = isIcon ? icons : bar;
    const auto isSame = [&](const Entry& entry) { return entry.type == notice.type; };
    const bool replaces = isIcon && row->replaces > 0 && std::erase_if(list, isSame) > 0;

    // Each player who writes, or wants something, keeps his own.
    const bool asks = Asks(notice.type), byPlayer = asks || notice.type == PENDING_PrivateChat;
    const auto joined = std::ranges::find_if(list, [&](const Entry& entry) {
        return isSame(entry) && (byPlayer ? SaysTheSame(entry, notice) : row->joins == 1);
    });
    if (joined != list.end()) {
        if (!asks) ++joined->count;
        joined->left = LifeOf(*row);
        return Tell();
    }
    list.push_back({notice, row, ++m_nLastID, 1, LifeOf(*row)});
    if (!isIcon)
        std::ranges::sort(bar, {}, [](const Entry& one) { return std::pair(-int64_t(one.row->priority), one.id); });
    Tell(isIcon && !replaces ? notice.type : PENDING());
}

const Entry* PendingNotices::Find(int id) const
{
    for (const List* list : {&icons, &bar})
        if (const auto found = std::ranges::find(*list, id, &Entry::id); found != list->end()) return &*found;
    return nullptr;
}

void PendingNotices::Remove(const std::function<bool(const Entry&)>& which)
{
    if (std::erase_if(icons, which) + std::erase_if(bar, which) > 0) Tell();
}

void PendingNotices::Rename(const std::string& from, const std::string& to)
{
    for (List* list : {&icons, &bar})
        for (Entry& entry : *list)
            if (entry.args[0].IsEqual(from)) entry.args[0] = to;
    Tell();
}

void PendingNotices::Use(int id)
{
    for (List* list : {&icons, &bar})
        for (Entry& entry : *list)
            if (entry.id == id) entry.count = entry.row->joins == 1 ? 0 : entry.count - 1;
    Remove([](const Entry& entry) { return entry.count <= 0; });
}

void PendingNotices::PassTime(int64_t milliseconds)
{
    for (Entry& entry : icons)
        if (!Stays(entry)) entry.left -= milliseconds;
    Remove([&](const Entry& entry) { return entry.row->place == kBehindButton && !Stays(entry) && entry.left <= 0; });
}

// One that stays makes room for the next, and comes again after it.
void PendingNotices::PassTimeOnBar(int64_t milliseconds)
{
    if (bar.empty() || (bar.front().left -= milliseconds) > 0) return;
    if (!Stays(bar.front())) {
        bar.erase(bar.begin());
    } else if (bar.size() > 1) {
        std::ranges::rotate(bar, bar.begin() + 1);
        bar.back().count = 1;
        bar.back().left = LifeOf(*bar.back().row);
    }
}

void AddNotice(const CNotice& notice) { RoleData<PendingNotices>().Add(notice); }

bool IsPending(PENDING type)
{
    const auto& all = RoleData<PendingNotices>();
    const auto isIt = [&](const Entry& entry) { return entry.type == type; };
    return std::ranges::any_of(all.icons, isIt) || std::ranges::any_of(all.bar, isIt);
}

void RemoveNotice(PENDING type, std::string_view from)
{
    RoleData<PendingNotices>().Remove(
        [&](const Entry& entry) { return entry.type == type && (from.empty() || entry.args[0].stdString() == from); });
}

void RemoveAllRelativeGuildInformation()
{
    RemoveNotice(PENDING_GuildInvitation);
    RemoveNotice(PENDING_MayJoinGuild);
}
