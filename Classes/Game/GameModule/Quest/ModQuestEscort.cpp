// Escorts: their offer, the way and the end.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Guild/GuildEscort.h"
#include "Game/Object/Quest/EscortRefresh.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kEscorts = 145; // as the server numbers what the player can do

// One that is there already hears the reply. Who was sent for opens nothing: he may have closed it since.
void Show(WND window)
{
    ShowWaiting(false); // for who offers her
    if (GetHero()) GetHero()->Answered();
    const bool isSentFor(std::exchange(RoleData<EscortRefresh>().isOnHerWay, {}));
    if (!isSentFor && !IsShowing(window)) Open(window);
}

// The server may send more awards than are given.
void Cut(std::vector<EscortAward>& awards) { awards.resize(std::min(awards.size(), EscortOffer::kAwards)); }

template <class Offer> void Take(Offer& known, const Offer& offer)
{
    known = offer;
    Cut(known.awards);
}

void Handle_OpenDartUI(const EscortOffer& offer)
{
    Take(RoleData<EscortOffer>(), offer);
    Show(WND_EscortBelleState);
}

void Handle_DartAdvUIInfo(const FactionEscortBelle& offer)
{
    Take(RoleData<GuildEscort>().belle, offer);
    Show(WND_FactionEscortBelleState);
}

struct SStarted {
    int64_t unread = 0;
    std::string belle;
    int quality = 0, scene = 0;
    tagPOINT tile;
    std::string npc;
    int seconds = 0;
    std::string title;
    std::vector<EscortAward> awards;
};

void Handle_DartActiveInfo(SStarted started)
{
    if (started.belle.empty() || started.npc.empty() || started.title.empty() || started.scene < 0) return;
    Cut(started.awards);
    StartEscort(started.title, started.belle, started.awards, started.seconds,
                {started.scene, started.tile, started.npc});
}

void Handle_DartOver()
{
    if (auto& activity = RoleData<LimitedActivity>(); activity.IsEscort()) activity = {};
    RoleData<GuildEscort>().activity.clear();
}

void Handle_DartAdvResult(int result) { RoleData<EscortRefresh>().OnResult(result); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_OpenDartUI, 16, On<Handle_OpenDartUI>, "", "%d%d%d%s%d%d%d%d%[%d%d%d]%d%s%d"},
    {CMD_StartAdvDart, 17, Ignored, "%d%d%d%d", "", SENT::Once},
    {CMD_DartActiveInfo, 18, On<Handle_DartActiveInfo>, "", "%l%s%d%d%d%d%s%d%s%[%d%d%d]"},
    {CMD_FreshAdvDart, 19, Ignored, "%d%d%d%d%d", "", SENT::Once},
    {CMD_DartOver, 21, On<Handle_DartOver>, "", ""},
    {CMD_DartAdvUIInfo, 22, On<Handle_DartAdvUIInfo>, "", "%d%d%d%s%d%d%d%d%[%d%d%d]%d%s%d%d%d"},
    {CMD_DartAdvResult, 23, On<Handle_DartAdvResult>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModQuest, kCmds);

int CModQuest::Request_FreshAdvDart(bool guild, int mode, int quality)
{
    RoleData<EscortRefresh>() = {};
    const int sent = Send<CMD_FreshAdvDart>(kEscorts, 3, int(guild), mode, quality);
    RoleData<EscortRefresh>().isOnHerWay.Begin();
    return sent;
}

int CModQuest::Request_StartAdvDart(bool guild, int card)
{
    return Send<CMD_StartAdvDart>(kEscorts, 4, int(guild), card);
}
