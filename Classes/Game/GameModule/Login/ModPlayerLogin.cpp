// How the login goes, and how the server ends a stay.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/UserCenter.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Settings/ExitPrompt.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kLoginRefused{230};
constexpr NOTICE kServerClosed{243};
constexpr BOX kLoginWait{20129};

using P = CGameProcedure;

constexpr size_t kLongestDevice = 64; // letters of its id

enum { Welcome = 0, Refused = 1, NoRole = 2, RefusedToo = 4, Closed = 11 }; // answers to a login

template <class... V> void TellWindow(UIEvent event, const V&... values) { Announce(WND_LoginState, event, values...); }

void StopWaiting() { TellWindow(UIEvent::LoginStatus, 1, 0); }

void TellPlatform()
{
    StringMap values{{"gameuser", LoginData::s_szGameUser}};
    if (First<_DBC_SERVER>(&_DBC_SERVER::id, LoginData::s_nLoginServerID))
        values["servername"] = tostring(LoginData::s_nLoginServerID);
    CPlatformHelper::sharedHelper()->call("entergame", values);
}

void EnterAgain(int user)
{
    LoginData::m_nReloginUID = user;
    P::ReLoginEnterGame();
}

void ChooseRole(const std::vector<SelectRoleInfo>& roles)
{
    auto& known = RoleData<AccountRoles>().roles;
    known.clear();
    for (const SelectRoleInfo& role : roles) {
        if (role.m_szName.empty() || role.m_nID <= 0 || known.size() == AccountRoles::kMost) continue;
        known.push_back(role);
        known.back().m_nLevel = std::max(role.m_nLevel, 1);
    }
    CGamePro_CharSel::m_nLoginState = CGamePro_CharSel::HasRoles;
    P::SetActiveProc(P::s_pProcCharSel);
    CServerRoleNum::SaveServerNum(int(known.size()));
}

// The server has ended the player's stay.
void SendHome()
{
    OnHeroLoginBack();
    const std::string text = GetClientNotice(kServerClosed);
    SendMsgTips(TIP_Rising, text);
    CPlatformHelper::sharedHelper()->SendMsgByBox(text);
    CPlatformHelper::sharedHelper()->call("relogin");
    RXUserCenter::GetMe()->logout();
}

void Handle_Login(int result, int user, Skip, Skip, const std::vector<SelectRoleInfo>& roles)
{
    const bool isOutside = P::s_pProcActive == P::s_pProcLogIn || P::s_pProcActive == P::s_pProcCharSel;
    const bool comesBack = GetHero() && LoginData::m_bAutoLogin && result != NoRole;
    if (!isOutside && !comesBack) { // he has left a character, for whom more has come
        LeaveWorld();
        P::ReLoginEnd();
    }
    for (const BOX settled : {BOX_LoginTimeOut, kLoginWait}) Unask(settled);
    TellWindow(UIEvent::LoginStatus, result, user);
    Close(WND_ChangeRoleWaitState);
    if (CObject_PlayerMySelf* hero = GetHero()) hero->m_nMapID = hero->m_nSceneKind = -1;
    RoleData<AccountRoles>().user = user;
    RoleData<AccountRoles>().creating = 0;
    TellPlatform();
    switch (result) {
    case Welcome:
        LoginData::m_bAutoLogin ? EnterAgain(user) : ChooseRole(roles);
        break;
    case NoRole:
        CGamePro_CharSel::m_nLoginState = CGamePro_CharSel::HasNone;
        CServerRoleNum::SaveServerNum(0);
        P::SetActiveProc(P::s_pProcCharSel);
        break;
    case Refused:
    case RefusedToo:
        OnHeroLoginBack();
        Notice(kLoginRefused);
        RXUserCenter::GetMe()->logout();
        break;
    case Closed:
        SendHome();
        break;
    }
}

void Handle_Register(int result)
{
    if (Net()->Socket() >= 0) Net()->ShutDown();
    TellWindow(UIEvent::RegisterResult, result);
}

void Handle_LoginTimeInterval(int seconds)
{
    constexpr int longest = 20;
    if (LoginData::m_bAutoLogin) return P::ReLoginAgain(std::clamp(seconds, 0, longest) + 1);
    StopWaiting();
    Ask(kLoginWait, {seconds});
}

void Handle_NoWhiteNameTip(Skip)
{
    StopWaiting();
    SendMsgTips(TIP_Rising, "服务器正在维护中，请稍后再试！");
}

void Handle_SeverBreakNet()
{
    if (GetHero()) SendHome();
}

void Handle_Login_OutTime(FLASH_MSG*)
{
    StopWaiting();
    Ask(BOX_LoginTimeOut);
    SOCKET_BREAK_FLAG = false; // no reason to come back
}

void Handle_ExitPrompt(const std::string& text) { RoleData<ExitPrompt>().text = text; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Login, 0, On<Handle_Login>, "%s%s%d%d", "%d%d%d%s%[%d%s%d%d%d%d%d]"},
    {CMD_GetWarningAffiche, 46, Ignored, "", "%s"},
    {CMD_UserExit, 63, Ignored, "%d", "%d"},
    {CMD_Register, 68, On<Handle_Register>, "%s%s", "%d"},
    {CMD_LoginTimeInterval, 138, On<Handle_LoginTimeInterval>, "", "%d"},
    {CMD_CrossServerLogin, 141, Ignored, "%s%d", ""},
    {CMD_ExitPrompt, 216, On<Handle_ExitPrompt>, "", "%s"},
    {CMD_NoWhiteNameTip, 221, On<Handle_NoWhiteNameTip>, "", "%d"},
    {CMD_LoginSDK, 223, Ignored, "%s%s%s%s%s%s%d%d%d%d%s%s%s%s%s%s%d", ""},
    {CMD_SeverBreakNet, 224, On<Handle_SeverBreakNet>, "", ""},
    {CMD_Login_OutTime, 231, On<Handle_Login_OutTime>, "", "%d%d%d%s%[%d%s%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_LoginServer()
{
    if (LoginData::s_UserName.empty()) return Request_LoginSDK();
    return Request_Login(LoginData::s_UserName, LoginData::s_Password, LoginData::s_nLoginServerID,
                         LoginData::s_nCombineServerID);
}

int CModPlayer::Request_LoginSDK()
{
    const PlatformAccount& account = CGamePro_Assets::m_Account;
    if (account.userId.empty()) {
        Ask(BOX_Warning, {"检测到您的平台信息不匹配，请重新登录"});
        return 0;
    }
    stage::Log::line("---s_szGameUser: %s----", LoginData::s_szGameUser.c_str());
    stage::Log::line("---s_szUserID: %s----", LoginData::s_szUserID.c_str());
    const std::string device = account.deviceId.size() > kLongestDevice ? "02:02:02:02:02" : account.deviceId;
    return Send<CMD_LoginSDK>(LoginData::s_szGameUser, account.channel, LoginData::s_szUserID, account.token,
                              account.sign, CPlatformHelper::sharedHelper()->GetVersion(), LoginData::s_nLoginServerID,
                              LoginData::s_nTime, account.osType, account.netType, LoginData::s_szKey, device,
                              account.packageName, account.deviceName, account.deviceType, account.osVersion,
                              LoginData::s_nCombineServerID);
}

int CModPlayer::Request_Login(const std::string& account, const std::string& password, int server, int combined)
{
    if (account.empty() || password.empty()) {
        stage::Log::line("用户名和密码为空，请重新输入");
        return 0;
    }
    return Send<CMD_Login>(account, password, server, combined);
}

int CModPlayer::Request_Register(const std::string& account, const std::string& password)
{
    return Send<CMD_Register>(account, password);
}

int CModPlayer::Request_CrossServerLogin(const std::string& account, int server)
{
    return Send<CMD_CrossServerLogin>(account, server);
}

int CModPlayer::Request_ExitPrompt() { return Send<CMD_ExitPrompt>(); }

int CModPlayer::Request_UserExit() { return Send<CMD_UserExit>(1); }
