#include "PopupState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIState/OtherPlayer/MenuState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/World/PlayerOther.h"
#include "Stage/Log.h"

namespace {

constexpr BOX kExpelsFromGuild{20088}, kRemovesFriend{20089};

// What has to be known of him. Guild and team know their members by number.
bool IsComplete(TIP_BUTTON what, const SMenuPlayer& who)
{
    switch (what) {
    case BTN_Promote:
    case BTN_Demote:
    case BTN_MakeCaptain:
    case BTN_ExpelFromTeam:
        return who.id >= 0;
    case BTN_ExpelFromGuild:
    case BTN_Summon:
        return who.id >= 0 && !who.name.empty();
    case BTN_Chat:
        return !who.name.empty() && who.job >= 0 && who.sex >= 0 && who.level >= 0;
    default:
        return !who.name.empty();
    }
}

void HideChats(std::initializer_list<WND> windows)
{
    for (const WND window : windows) Close(window);
}

void Chat(const SMenuPlayer& who)
{
    RoleData<PrivateTalks>().with[who.name].partner = {who.id, who.name, who.sex, who.job, who.level};
    Open(WND_SingleChatState, who.name);
    HideChats({WND_FactionChatState});
}

void LookAt(const SMenuPlayer& who)
{
    HideChats({WND_FactionChatState, WND_SingleChatState, WND_ChatState});
    who.robot > 0 ? ModItem()->Reqeust_LookRobotInfo(who.robot, who.name) : ModItem()->Reqeust_LookOtherInfo(who.name);
}

void Relate(SOCIAL relation, const SMenuPlayer& who, SOCIAL_CHANGE change = SOCIAL_Begins)
{
    ModFriend()->Request_AddSocialRelation(change, relation, who.id, who.name);
}

} // namespace

SMenuPlayer PlayerOf(const CObject_PlayerOther& who)
{
    return {.name = who.GetCharName(),
            .id = who.m_nRoleID,
            .job = who.GetJob(),
            .sex = who.GetSex(),
            .level = who.GetLevel(),
            .robot = who.GetRobotFlag() == 1 ? who.GetServerID() : 0,
            .joins = !GetPlayerTeamSystem()->HasTeam() && who.GetTeamID() > 0};
}

void DoWithPlayer(TIP_BUTTON what, const SMenuPlayer& who)
{
    if (!IsComplete(what, who)) return stage::Log::line("Error in PopupState DoWithPlayer %d", what);
    switch (what) {
    case BTN_Chat:
        return Chat(who);
    case BTN_TakeDisciple:
        return Relate(SOCIAL_Disciple, who);
    case BTN_TakeMaster:
        return Relate(SOCIAL_Master, who);
    case BTN_AddEnemy:
        return Relate(SOCIAL_Enemy, who);
    case BTN_RemoveEnemy:
        return Relate(SOCIAL_Enemy, who, SOCIAL_Ends);
    case BTN_AddFriend:
        return Relate(SOCIAL_Friend, who);
    case BTN_RemoveFriend:
        return Ask(kRemovesFriend, {PlainText(who.name)}, {who.id, who.name});
    case BTN_Trade:
        return void(EventManager()->SetGameEvent(REQUEST_Deal, who.name));
    case BTN_InviteToTeam:
        who.joins ? ModFriend()->Request_ApplyJoinTeam(who.name) : ModFriend()->Request_InviteJoinTeam(who.name);
        return;
    case BTN_MakeCaptain:
        return GetPlayerTeamSystem()->SetCaption(who.id);
    case BTN_ExpelFromTeam:
        return GetPlayerTeamSystem()->KickMember(who.id);
    case BTN_Whisper:
        return Open(WND_ChatState, who.name);
    case BTN_InviteToGuild:
        return void(ModFaction()->Request_InviteActor(who.id, who.name));
    case BTN_Promote:
        return void(ModFaction()->Request_ChangeGuildPos(who.id, GUILD_ViceLeader));
    case BTN_Demote:
        return void(ModFaction()->Request_ChangeGuildPos(who.id, GUILD_Member));
    case BTN_ExpelFromGuild:
        return Ask(kExpelsFromGuild, {PlainText(who.name)}, {who.id});
    case BTN_GiveGift:
        if (!RefusedOnCrossServer()) Open(WND_PresentedState, who.id, who.name);
        return;
    case BTN_LookAtEquip:
        return LookAt(who);
    case BTN_Summon:
        return void(ModFriend()->Request_MasterCall(who.id, who.name));
    default:
        return;
    }
}

void ShowPlayerMenu(stage::Vec at, const SMenuPlayer& who, const std::vector<TIP_BUTTON>& entries)
{
    std::vector<TipButton> menu;
    for (const TIP_BUTTON what : entries) menu.push_back({what, [what, who] { DoWithPlayer(what, who); }});
    if (!menu.empty()) ShowMenu(at, std::move(menu));
}
