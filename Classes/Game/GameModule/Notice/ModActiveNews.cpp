// What the server wants the player to know.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Scene.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Found.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Notice/ServerNews.h"

namespace {

ServerNews& News() { return RoleData<ServerNews>(); }

void Handle_GetWorldCultureInfo(int level, const CDateTime& opened)
{
    News().worldLevel = level;
    News().opened = opened;
}

std::string WithoutTabs(std::string text)
{
    std::ranges::replace(text, '\t', ' ');
    return text;
}

void Handle_GetUpdateTips(const std::string& text) { News().updates = WithoutTabs(text); }

void Handle_GetActivityTips(const std::string& text) { News().activities = WithoutTabs(text); }

void Handle_ShowPostType(int page) { News().firstPage = page; }

void Handle_ActiveTispBox(const std::string& activity, Skip, int tip, Skip, Skip) { ActivityBegins(activity, tip); }

// Only the scene's own text knows which one it is.
void Handle_SendMsgToMove(const std::string& map, int x, int y, Skip, const std::string& text)
{
    const auto* scene = First<_DBC_SCENE_CITY>(&_DBC_SCENE_CITY::name, map);
    if (scene) AddNotice({PENDING_Summons, {int(scene->id), (x & 0xFFFF) | y << 16, map, text}});
}

void Handle_SOCIALMASK(int mask, CObject_PlayerMySelf& hero)
{
    constexpr int socialMask = 64;
    hero.SetAttrib(socialMask, mask);
}

void Handle_AuctionTips(int kind, int item)
{
    enum { Starts = 1, Over };
    if (item > 0 && kind == Starts) AddNotice({PENDING_AuctionStarts, {item}});
    if (item > 0 && kind == Over) AddNotice({PENDING_AuctionOver, {item}});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ActiveTispBox, 3, On<Handle_ActiveTispBox>, "", "%s%d%d%d%d"},
    {CMD_GetWorldCultureInfo, 4, On<Handle_GetWorldCultureInfo>, "", "%d%d%d%d"},
    {CMD_GetUpdateTips, 9, On<Handle_GetUpdateTips>, "", "%s"},
    {CMD_SendMsgToMove, 14, On<Handle_SendMsgToMove>, "", "%s%d%d%s%s"},
    {CMD_SOCIALMASK, 63, On<Handle_SOCIALMASK>, "", "%d"},
    {CMD_GetActivityTips, 73, On<Handle_GetActivityTips>, "", "%s"},
    {CMD_AuctionTips, 142, On<Handle_AuctionTips>, "", "%d%d"},
    {CMD_ShowPostType, 146, On<Handle_ShowPostType>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetWorldLevel() { return Send<CMD_GetWorldCultureInfo>(); }

int CModActive::Request_GetUpdateTips() { return Send<CMD_GetUpdateTips>(); }

int CModActive::Request_GetActivityTips() { return Send<CMD_GetActivityTips>(); }

int CModActive::Request_PostType() { return Send<CMD_ShowPostType>(); }
