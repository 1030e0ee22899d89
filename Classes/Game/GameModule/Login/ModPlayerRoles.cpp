// The roles of the account: making, deleting and choosing one.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Found.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kNotCreated{229}, kNameTaken{231};
constexpr BOX kStillSaving{20092}, kDeleted{20093}, kNotDeleted{20094};

// What has been begun covers the window in which he tries again.
void StopLoading() { Close(WND_LoadingState); }

void StopCreating()
{
    StopLoading();
    RoleData<AccountRoles>().creating = 0;
}

void Refuse(NOTICE why)
{
    StopCreating();
    Notice(why);
}

void Handle_PlayerFirstInit(uint8_t result)
{
    enum { Created = 0, BadName = 7, NameTaken = 8 };
    switch (result) {
    case Created:
        stage::Log::line("Handle_PlayerFirstInit Succeed");
        LoginData::s_FirstLogin = true;
        CServerRoleNum::SaveServerNum(1);
        break;
    case BadName:
        Refuse(NOTICE_NameRefused);
        break;
    case NameTaken:
        stage::Log::line("DUPLICATED_NICKNAME\n");
        Refuse(kNameTaken);
        break;
    default:
        StopCreating();
        stage::Log::line("Handle_PlayerFirstInit fail");
    }
}

void Handle_PlayerNameDuplicate(Skip, int free)
{
    constexpr float begun = 5; // percent
    if (free == 0) return Refuse(kNameTaken);
    Open(WND_LoadingState);
    Announce(WND_LoadingState, UIEvent::LoadingChange, begun);
}

void Handle_CreateRoleFailed(Skip) { Refuse(kNotCreated); }

void Handle_DeleteActorResult(Skip, int role, int refused)
{
    if (refused > 0) return Ask(kNotDeleted);
    auto& roles = RoleData<AccountRoles>().roles;
    std::erase_if(roles, [role](const SelectRoleInfo& each) { return each.m_nID == role; });
    CServerRoleNum::SaveServerNum(int(roles.size()));
    Ask(kDeleted);
}

// He can enter a little later.
void Handle_ActorSaveMySqlUnfinished(Skip, Skip)
{
    StopLoading();
    Ask(kStillSaving);
}

void Handle_GetRoleCreateTime(CObject_PlayerMySelf& hero, Skip, int role, const std::string& name, int time, int level,
                              Skip)
{
    stage::Log::line("role info actorid = %d,time = %d,level = %d,name = %s", role, time, level, name.c_str());
    hero.m_nCreateTime = time;
    hero.SetLevel(level);
    hero.SetCharName(name);
    hero.m_nRoleID = role;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_PlayerFirstInit, 1, On<Handle_PlayerFirstInit>, "%d%s%d", "%b"},
    {CMD_PlayerNameDuplicate, 99, On<Handle_PlayerNameDuplicate>, "%d%d", "%d%d"},
    {CMD_CreateRoleFailed, 128, On<Handle_CreateRoleFailed>, "", "%d"},
    {CMD_DeleteActor, 129, Ignored, "%d%d", ""},
    {CMD_BackSelectRole, 133, Ignored, "", ""},
    {CMD_DeleteActorResult, 134, On<Handle_DeleteActorResult>, "", "%d%d%d"},
    {CMD_ActorSaveMySqlUnfinished, 135, On<Handle_ActorSaveMySqlUnfinished>, "", "%d%d"},
    {CMD_EnterGame, 201, Ignored, "%d%d", ""},
    {CMD_GetRoleCreateTime, 230, On<Handle_GetRoleCreateTime>, "", "%d%d%s%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_EnterGame(int user, int role) { return Send<CMD_EnterGame>(user, role); }

int CModPlayer::Request_PlayerFirstInit(int job, const std::string& name, int sex)
{
    if (name.empty()) {
        stage::Log::line("error role name!");
        return -1;
    }
    constexpr int64_t patience = 15'000; // milliseconds
    RoleData<AccountRoles>().creating = GetMSTime() + patience;
    return Send<CMD_PlayerFirstInit>(job, name, sex);
}

int CModPlayer::Request_DeleteActor(int user, int role) { return Send<CMD_DeleteActor>(user, role); }

int CModPlayer::Request_BackSelectRole() { return Send<CMD_BackSelectRole>(); }
