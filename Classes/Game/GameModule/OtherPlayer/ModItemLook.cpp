// Looking at other players and what they wear.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/RoleData.h"
#include "Stage/Ticker.h"

namespace {

// An item in the form in which it also goes out, see CObject_Item::ItemJsonSerialize.
struct ProfileRow {
    int id = 0, tid = 0, uiPos = 0, count = 0, level = 0, stars = 0;
    std::array<int64_t, 8> effects{};
    int unread = 0, bound = 0, durability = 0, maxDurability = 0;
};

struct Ranked {
    std::string name;
    int job = 0, circle = 0, level = 0, sex = 0;
    std::string guild;
    int power = 0, secondPower = 0, look = 0, weapon = 0, unread = 0;
    int hasWindow = 0;
};

bool IsComplete(int job, int level, int sex) { return job >= 0 && level >= 0 && sex >= 0; }

// What was known of the one before goes.
void Show(const OtherPlayer& player, const std::vector<ItemRow>& items, bool hasWindow = true)
{
    RoleData<OtherPlayer>() = player;
    RoleData<KnownItems>().targetPlayerItems.clear();
    Append(RoleData<KnownItems>().targetPlayerItems, items);
    RoleData<_OtherHeroAttribute>() = {};
    RoleData<KnownItems>().otherHeroItems.clear();
    RoleData<OtherDiamonds>() = {};
    if (hasWindow)
        Open(WND_OtherPlayerState);
    else
        Close(WND_OtherPlayerState);
}

// The reply doesn't say whose it is, and a refusal is none: the next one is asked for when this one is answered, or the
// server has heard of it.
struct Look {
    std::string name;
    std::function<int()> ask;
    bool isBusy = FightsOrDeals(); // as he asked
    int64_t robot = 0;
};
struct Looks {
    Look asked;               // whose reply comes
    std::optional<Look> next; // his last wish
    stage::Slot waits;
};

bool GoOn();

int Ask(Look look)
{
    auto& looks = RoleData<Looks>();
    if (looks.waits) {
        looks.next = std::move(look);
        return 0;
    }
    looks.asked = look;
    looks.waits =
        stage::Ticker::every(0.1F, [question = Questions::Add({CMD_LookOtherInfo, CMD_LookRobotInfo})](float) {
            if (!Questions::IsOpen(question)) GoOn();
        });
    return look.ask();
}

// Whether there is another one to look at.
bool GoOn()
{
    auto& looks = RoleData<Looks>();
    looks.waits = {};
    const auto next = std::exchange(looks.next, std::nullopt);
    if (next) Ask(*next);
    return next.has_value();
}

void Handle_LookOtherInfo(const OtherPlayerDetails& player, const std::vector<ItemRow>& items)
{
    const Look asked = RoleData<Looks>().asked;
    const bool isLate = !asked.isBusy && FightsOrDeals() && !IsShowing(WND_OtherPlayerState);
    if (GoOn() || isLate || !IsComplete(player.job, player.level, player.sex)) return;
    OtherPlayer shown{player, asked.name};
    shown.robot = asked.robot;
    shown.rideLevel = int16_t(player.rideLevel); // the upper half is something else
    Show(shown, items);
}

void Handle_LookRankingsPlayerInfo(const Ranked& player, const std::vector<ItemRow>& items)
{
    const SeatLook look{player.look, player.weapon, player.guild};
    const int peer = RoleData<PeerageSeats>().Dress(player.name, look);
    const int lord = RoleData<CastleSeats>().Dress(player.name, look);
    const int holder = peer > 0 ? peer : lord; // his post asked, unless he is also the one chosen in a ranking
    if (holder > 0 && holder != RoleData<AskedRanked>().player && player.hasWindow != 1) return;
    if (!IsComplete(player.job, player.level, player.sex)) return;
    Show({{.job = player.job,
           .circle = player.circle,
           .level = player.level,
           .sex = player.sex,
           .guild = player.guild,
           .power = player.power,
           .secondPower = player.secondPower,
           .look = player.look,
           .weapon = player.weapon},
          player.name,
          true},
         items, player.hasWindow == 1);
}

void Handle_LookRankingsPlayerMagicWeapon(const std::vector<ItemRow>& items)
{
    RoleData<KnownItems>().otherMagicWeapon.clear();
    Append(RoleData<KnownItems>().otherMagicWeapon, items);
}

void Handle_ViewProfile(const std::vector<ProfileRow>& rows)
{
    RoleData<KnownItems>().targetPlayerItems.clear();
    for (const ProfileRow& row : rows) {
        if (row.id < 0) continue;
        CObject_Item& item = *RoleData<KnownItems>().targetPlayerItems.emplace_back(std::make_unique<CObject_Item>());
        item.ItemJsonReSerialize({.id = row.id,
                                  .tid = row.tid,
                                  .level = row.level,
                                  .durability = row.durability,
                                  .maxDurability = row.maxDurability,
                                  .count = row.count,
                                  .bound = row.bound});
        item.uiPos = row.uiPos;
        item.stars = row.stars;
        item.effects = row.effects;
    }
}

} // namespace

#define DETAILS                                                                                                        \
    "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%F%F%F%F%F%F%d%d%d%d%d%d%d"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ViewProfile, 27, On<Handle_ViewProfile>, "%d", "%[%d%d%d%d%d%d%l%l%l%l%l%l%l%l%d%d%d%d]"},
    {CMD_ViewProfileOver, 28, Ignored, "%d", "%d"},
    {CMD_LookOtherInfo, 72, On<Handle_LookOtherInfo>, "%s", DETAILS "%[" ITEM_ROW "]"},
    {CMD_LookRankingsPlayerInfo, 76, On<Handle_LookRankingsPlayerInfo>, "%d%s",
     "%s%d%d%d%d%s%d%d%d%d%d%d%[" ITEM_ROW "]"},
    {CMD_LookRankingsPlayerMagicWeapon, 104, On<Handle_LookRankingsPlayerMagicWeapon>, "%d%s", "%[" ITEM_ROW "]"},
    {CMD_LookRobotInfo, 112, On<Handle_LookOtherInfo>, "%l", DETAILS "%[" ITEM_ROW "]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Request_ViewProfile(int player) { return Send<CMD_ViewProfile>(player); }
int CModItem::Reqeust_LookOtherInfo(const std::string& name)
{
    return name.size() < 2 ? -1 : Ask({name, [name] { return Send<CMD_LookOtherInfo>(name); }});
}
int CModItem::Reqeust_LookRobotInfo(int64_t robot, const std::string& name)
{
    return Ask({.name = name, .ask = [robot] { return Send<CMD_LookRobotInfo>(robot); }, .robot = robot});
}
int CModItem::Reqeust_LookRankingsPlayerInfo(int player, const std::string& name)
{
    return Send<CMD_LookRankingsPlayerInfo>(player, name);
}
int CModItem::Request_LookRankingsPlayerMagicWeapon(int player, const std::string& name)
{
    return Send<CMD_LookRankingsPlayerMagicWeapon>(player, name);
}
