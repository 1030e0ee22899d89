/*
 * Shows whom the player looks for and where that one was found. The window keeps no state of its
 * own: the search lies in the role's LookedFor and the find in TrackedPlayer. Draw repaints
 * everything from these two when the window opens, when the server's message comes and twice a
 * second. The buttons ask a question or send the hero off, and what changes in the records shows
 * at the next Draw.
 */
#include "FriendTrackPlayerState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Friend/FriendData.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr NOTICE kOnlyVIP{78};
constexpr BOX kWhom{20024}, kPays{20103};

} // namespace

void CFriendTrackPlayerState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFriendTrackPlayerState::OnShow},
        {CMD_SetTrackActorInfo, &CFriendTrackPlayerState::Draw},
        {Every(500), &CFriendTrackPlayerState::Draw}, // he has paid, or no answer comes
        {{"Pic_Content", "Button_Alter"}, UI_CLICK, &CFriendTrackPlayerState::OnAlter},
        {{"Pic_Content", "Button_Track"}, UI_CLICK, &CFriendTrackPlayerState::OnTrack},
        {{"Pic_Content", "Button_GoTo"}, UI_CLICK, &CFriendTrackPlayerState::OnGoTo},
    });
}

void CFriendTrackPlayerState::OnShow(std::string_view name)
{
    auto& sought = RoleData<LookedFor>();
    // Another name replaces the whole record, so the answer and find of the former search go with
    // it. The same name or an empty one keeps them.
    if (!name.empty() && sought.name != name) sought = {std::string(name)};
    Draw();
}

void CFriendTrackPlayerState::Draw()
{
    const auto& sought = RoleData<LookedFor>();
    const auto& found = RoleData<TrackedPlayer>();
    const CtrlRef content = Ctrl("Pic_Content");
    content["Text_Name"].Caption(sought.name.empty() ? "还没有选人" : sought.name);
    content["Button_Alter"].Caption(sought.name.empty() ? "选择" : "换一位");
    // A pending answer goes before a find, and it also locks Button_Track, so a second search
    // can't be started meanwhile.
    content["Text_Map"].Caption(sought.answer ? "正在打听" : sought.isFound ? found.mapName : "还不知道");
    content["Text_Coordinate"].Caption(sought.isFound ? "(" + tostring(found.x) + "," + tostring(found.y) + ")" : "");
    content["Button_Track"].Enabled(!sought.name.empty() && !sought.answer);
    content["Button_GoTo"].Enabled(sought.isFound);
}

void CFriendTrackPlayerState::OnClose()
{
    RoleData<LookedFor>() = {};
    HideForm();
}

void CFriendTrackPlayerState::OnAlter()
{
    if (GetHero()) GetHero()->GetVipLevel() > 0 ? Ask(kWhom) : Notice(kOnlyVIP);
}

void CFriendTrackPlayerState::OnTrack()
{
    const std::string& name = RoleData<LookedFor>().name;
    if (!name.empty()) Ask(kPays, {GetMsgBoxPrice(kPays)}, {name});
}

// To the last one who was found, whatever name stands there now. What is shown stays for the next time.
void CFriendTrackPlayerState::OnGoTo()
{
    // The names bind to the record's fields by order and number, so a change of its fields must be
    // followed here.
    const auto& [id, name, map, mapName, x, y] = RoleData<TrackedPlayer>();
    if (!RoleData<LookedFor>().isFound) return;
    CQuestObj::Quest_MoveTo({.scene = map, .tile = {x, y}, .name = name});
    HideForm();
}
