/*
 * Keeps the shared state of the own guild, its members and applicants, and the page of listed
 * guilds. SetMembers and SetGuilds tidy and order what they are given before they store it, and
 * the questions about names and rights then read those lists. IsOperationPermit rests on the
 * member list, so until that is filled it permits nobody. Leave resets the own guild's data and
 * closes its windows, but keeps the listed guilds.
 */
#include "Game/Object/Guild/GuildSystem.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildEscort.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

// What only members see. Who looked at his guild sees the others instead.
constexpr WND kOwnGuild[] = {WND_FactionDetailState,      WND_FactionReviewListState, WND_FactionChatState,
                             WND_FactionEventState,       WND_FactionBuildState,      WND_FactionToolTipState,
                             WND_FactionStoreState,       WND_FactionRecordState,     WND_FactionGuanGongState,
                             WND_FactionWelfareState,     WND_FactionExpeditionState, WND_FactionAureoleState,
                             WND_FactionBeastTabletState, WND_FactionShopState,       WND_FactionShopBuyState,
                             WND_FactionEscortBelleState, WND_FactionEditState,       WND_FactionMemberListState};

template <class... Data> void Empty() { ((RoleData<Data>() = {}), ...); }

// The princess whom he escorts for it goes on without him.
void EndEscort()
{
    const std::string& title = RoleData<GuildEscort>().activity;
    auto& activity = RoleData<LimitedActivity>();
    // An empty title has to be ruled out first: find reports a match at 0 for it, and whatever
    // activity is running would be ended.
    if (!title.empty() && activity.name.find(title) != std::string::npos) activity = {};
}

} // namespace

CGuildSystem* GetGuildSystem()
{
    // Made with new and not deleted, so no destructor runs at exit and pointers to it stay valid.
    static auto& guild = *new CGuildSystem;
    return &guild;
}

// The new value is built in full before it is assigned, so guilds can be moved out of the very
// object that is reset. Members, applicants, titles and contribution fall back to their defaults.
void CGuildSystem::Leave(CObject_PlayerMySelf& hero)
{
    hero.SetGuildID(0);
    hero.SetFactionName("");
    *this = {.guilds = std::move(guilds), .page = page, .pages = pages}; // of others he reads on
    // Has to come before Empty, which clears the activity title that is compared here.
    EndEscort();
    Empty<FactionInfo, GuildEvents, GuildBuildings, GuildIncense, GuildWelfares, GuildBoss, GuildExpedition, GuildDepot,
          GuildEscort>();
    RemoveNotice(PENDING_GuildChat);
    RemoveNotice(PENDING_GuildApplicants);
    // Asked before the loop, because this window is itself in kOwnGuild and is closed there.
    const bool looked = IsShowing(WND_FactionDetailState);
    for (const WND window : kOwnGuild) Close(window);
    if (looked) Open(WND_FactionState);
}

// The leader's name is held both in self and in the member list. Both must change, since
// leadership and rights are looked up by name.
void CGuildSystem::Rename(const std::string& from, const std::string& to)
{
    if (self.leaderName == from) self.leaderName = to;
    for (GuildMember& member : members)
        if (member.name == from) member.name = to;
}

// Without the check for an empty name, two names that are both still unset would count as a match.
bool CGuildSystem::IsMySelfGuildLeader() const { return !self.leaderName.empty() && self.leaderName == MySelf().name; }

bool CGuildSystem::IsOperationPermit() const { return IsOperationPermit(MySelf().name); }

bool CGuildSystem::IsOperationPermit(std::string_view member) const
{
    const GuildMember* found = FindPlayerByName(member);
    return found && (found->position == GUILD_Leader || found->position == GUILD_ViceLeader);
}

// True means that the caller has to stop; the player has then already been told why.
bool RefusedToMembers()
{
    constexpr NOTICE notPermitted{74};
    const bool refused = !GetGuildSystem()->IsOperationPermit();
    if (refused) Notice(notPermitted);
    return refused;
}

// The pointer leads into members, so it must not be kept across SetMembers, which refills that
// list.
const GuildMember* CGuildSystem::FindPlayerByName(std::string_view name) const
{
    const auto found = std::ranges::find(members, name, &GuildMember::name);
    return found == members.end() ? nullptr : &*found;
}

GuildMember* CGuildSystem::FindPlayerByID(int id)
{
    const auto found = std::ranges::find(members, id, &GuildMember::id);
    return found == members.end() ? nullptr : &*found;
}

// With no applicants this is true.
bool CGuildSystem::CanAcceptAll() const
{
    return std::ranges::all_of(applicants, [](const ReviewListInfo& who) { return who.online > 0; });
}

// Of the nine titles 1 to 7 stay as told; 0, 8 and anything out of range become 8, the last one,
// for those without a title.
int CGuildSystem::TitleOf(int told) const
{
    const int none = int(titles.size()) - 1;
    return told > 0 && told < none ? told : none;
}

void CGuildSystem::SetMembers(std::vector<GuildMember> all)
{
    for (GuildMember& member : all) member.title = TitleOf(member.title);

    enum { Leader, Online, Offline };
    const auto place = [](const GuildMember& member) {
        // The leader is tested first, so he leads the list even while he is offline.
        return member.position == GUILD_Leader ? Leader : member.online ? Online : Offline;
    };
    members.clear();
    // One pass for each group keeps the order in which members were told within it.
    for (const int next : {Leader, Online, Offline})
        std::ranges::copy_if(all, std::back_inserter(members), [&](const auto& one) { return place(one) == next; });
}

void CGuildSystem::SetGuilds(int newPage, int newPages, std::vector<NormalGuildInfo> newGuilds)
{
    // The page is also noted in ListedGuilds, which is what reading goes on from after a lost
    // line.
    page = RoleData<ListedGuilds>().page = newPage;
    pages = newPages;
    guilds = std::move(newGuilds);
    std::erase_if(guilds, [](const auto& guild) { return guild.name.empty() || guild.leaderName.empty(); });
    for (NormalGuildInfo& guild : guilds)
        if (guild.warDeclared) guild.war.Start(guild.warTime);
}

std::string GuildRelation(int relation) { return relation == 1 ? "联盟" : relation == 2 ? "敌对" : "无"; }

std::string GuildState(const NormalGuildInfo& guild)
{
    // Worked out anew at each call, so the text turns back to normal once the countdown has run
    // out.
    const int64_t left = guild.war.Left();
    return left > 0 ? "宣战(" + TimeText(left, "hh:mm:ss") + ")" : "正常";
}

// 10,000 copper make one gold, and the rest isn't padded: 120,005 gives 12 gold and 5 copper.
std::string GuildCoins(int64_t amount) { return tostring(amount / 10'000) + "金" + tostring(amount % 10'000) + "铜"; }
