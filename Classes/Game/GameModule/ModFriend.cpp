/*
 * Handles the list of players recommended to a newcomer and sends two requests about social
 * relations. The recommendations arrive unasked, as their send format is empty; the handler stores
 * them in the role's data and may then open a window. The two requests get no answer under their
 * own commands, so their results cannot be picked up where they are sent.
 */
#include "ModFriend.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/FriendData.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"
#include "Stage/Log.h"

namespace {

// The list is stored before the window opens, so a window that reads RecommendedFriends finds the
// new players. Each reply replaces the previous list.
void Hanlde_AddFriend_NewMan(const std::vector<RecommendedFriend>& players)
{
    constexpr int kFirstSteps = 342;
    // The reference matters: with a plain auto the edits below would change a copy and the role's
    // data would stay as it was.
    auto& recommended = RoleData<RecommendedFriends>().players;
    recommended = players;
    // The argument is const, so the nameless players are removed from the stored copy. erase_if
    // returns how many went, and one line is logged however many that is: of 5 players with 2
    // nameless, 3 stay and one line is written.
    if (std::erase_if(recommended, [](const auto& player) { return player.name.empty(); }) > 0)
        stage::Log::line("a recommended player has no name");
    // The window opens only when GetQuest finds nothing for 342. The size of the list is not
    // checked, so it opens for an empty one too.
    if (!CQuestObj::GetQuest(kFirstSteps)) Open(WND_AddFriendState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Add_Friend, 0, HANDLER_LATER, "%d%s", "%b"},
    {CMD_Add_Black, 1, HANDLER_LATER, "%s", "%b"},
    {CMD_Delete_Friend, 2, HANDLER_LATER, "%d%d", "%b"},
    {CMD_SendMSG_Friend, 3, HANDLER_LATER, "%d%s%s%s", "%b%d%s%d%s%s%s%d"},
    {CMD_RecMSG_Friend, 4, HANDLER_LATER, "", "%d%s%b%b%s%s%s%d"},
    {CMD_Get_FriendList, 5, HANDLER_LATER, "%b", "%[%d%s%b%d%d]"},
    {CMD_Get_FriendDetailInfo, 6, HANDLER_LATER, "%d", "%s%d%s%s%s%d%d"},
    {CMD_Get_FriendInfo, 7, HANDLER_LATER, "", "%s%s%d%d"},
    {CMD_Get_InfoAndRecord, 8, HANDLER_LATER, "%d", "%d%d%s%d%s%b%b%b%[%d%s%s%s%d]"},
    {CMD_Check_RecMSG, 9, HANDLER_LATER, "%d", "%s"},
    {CMD_Notify_OnLineState, 10, HANDLER_LATER, "", "%d%b"},
    {CMD_Notify_MSGCount, 11, HANDLER_LATER, "%d", "%b"},
    {CMD_Get_UnRecFriendList, 12, HANDLER_LATER, "%d", "%b"},
    {CMD_Get_Group, 13, HANDLER_LATER, "%d%s", "%b"},
    {CMD_Get_Listener, 14, HANDLER_LATER, "%d", "%d%d%[%d%s%b%d%d]"},
    {CMD_Get_VIPPlayerList, 15, HANDLER_LATER, "", "%[%d%s%d%b%d%d]"},
    {CMD_Get_Message, 16, HANDLER_LATER, "", "%[%d%s%b%b%s%s%s%d]"},
    {CMD_ReceiveFriendEnterState, 18, HANDLER_LATER, "", "%d%b"},
    {CMD_Add_Enemy, 19, HANDLER_LATER, "%d%s", "%b"},
    {CMD_UpdataSocial, 20, HANDLER_LATER, "%d", "%[%d%d%s%d%d%d%s%d%d%d]"},
    {CMD_AddSocialRelation, 21, Ignored, "%d%d%d%s", ""},
    {CMD_Apply_AddRelation, 22, HANDLER_LATER, "", "%d%d%s%d%d%d%d"},
    {CMD_ADD_FRIENDINFO, 23, HANDLER_LATER, "", "%d%d%s%d%d%d%d%d"},
    {CMD_ReplaceFriendInfo, 24, HANDLER_LATER, "", "%d%d"},
    {CMD_SetTrackActorInfo, 25, HANDLER_LATER, "%s", "%d%s%d%s%d%d"},
    {CMD_RelationList, 26, Ignored, "", ""},
    {CMD_AgreeRelation, 27, Ignored, "%d%d%d", ""},
    {CMD_RequestMarried, 43, HANDLER_LATER, "%d%d", "%d%s"},
    {CMD_InviteToMarryScene, 44, HANDLER_LATER, "%d%d%d", "%d%s%s%d%d"},
    {CMD_TeacherExecute, 45, HANDLER_LATER, "%d%s", "%d%s"},
    {CMD_2335, 46, Ignored, "%d%d%d%d", ""},
    {CMD_MasterCall, 48, Ignored, "%d%s", ""},
    {CMD_SetMod, 52, HANDLER_LATER, "%s", "%s"},
    {CMD_AddFriend_NewMan, 53, On<Hanlde_AddFriend_NewMan>, "", "%[%s%d%d%s]"},
    {CMD_FriendGuide, 54, HANDLER_LATER, "", ""},
    {CMD_GetLevelUpFlag, 55, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFriend, kCmds);

// The arguments go out in the order of %d%d%d%s, so kind, way and id are three ints that the
// compiler cannot tell apart if a caller swaps them.
int CModFriend::Request_AddSocialRelation(int kind, int way, int id, const std::string& name)
{
    return Send<CMD_AddSocialRelation>(kind, way, id, name);
}

int CModFriend::Request_RelationList() { return Send<CMD_RelationList>(); }
