// How the login goes, and how the server ends a stay.
#include "ClientNet/Source/Format.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/UserCenter.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/AccountRoles.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"

namespace {

using P = CGameProcedure;

enum { Welcome = 0, Refused = 1, NoRole = 2, RefusedToo = 4, Closed = 11 }; // answers to a login

template <class... V> void TellWindow(UIEvent event, const V&... values)
{
    if (UIManager()) UIManager()->SetEventTo(WND_LoginState, event, values...);
}

void StopWaiting() { TellWindow(UIEvent::LoginStatus, 1, 0); }

void TellPlatform()
{
    StringMap values{{"gameuser", P::s_szGameUser}};
    if (First<_DBC_SERVER>(&_DBC_SERVER::id, P::s_nLoginServerID)) values["servername"] = tostring(P::s_nLoginServerID);
    CPlatformHelper::sharedHelper()->call("entergame", values);
}

void EnterAgain(int user)
{
    P::m_nReloginUID = user;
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
    if (UIManager()) UIManager()->HideState(WND_ChangeRoleWaitState);
    CServerRoleNum::SaveServerNum(int(known.size()));
}

// The server has ended the player's stay.
void SendHome()
{
    OnHeroLoginBack();
    const std::string text = GetClientNotice(NOTICE_ServerClosed);
    SendMsgTips(TIP_Rising, text);
    CPlatformHelper::sharedHelper()->SendMsgByBox(text);
    CPlatformHelper::sharedHelper()->call("relogin");
    RXUserCenter::GetMe()->logout();
}

} // namespace

int CModPlayer::Request_LoginServer()
{
    if (P::s_UserName.empty()) return Request_LoginSDK();
    return Request_Login(P::s_UserName, P::s_Password, P::s_nLoginServerID, P::s_nCombineServerID);
}

void CModPlayer::Handle_Login(int result, int user, Skip, Skip, const std::vector<SelectRoleInfo>& roles)
{
    TellWindow(UIEvent::LoginStatus, result, user);
    if (CObject_PlayerMySelf* hero = GetHero()) hero->m_nMapID = hero->m_nSceneKind = -1;
    RoleData<AccountRoles>().user = user;
    TellPlatform();
    switch (result) {
    case Welcome:
        P::m_bAutoLogin ? EnterAgain(user) : ChooseRole(roles);
        break;
    case NoRole:
        CGamePro_CharSel::m_nLoginState = CGamePro_CharSel::HasNone;
        P::SetActiveProc(P::s_pProcCharSel);
        break;
    case Refused:
    case RefusedToo:
        OnHeroLoginBack();
        Notice(NOTICE_LoginRefused);
        RXUserCenter::GetMe()->logout();
        break;
    case Closed:
        SendHome();
        break;
    }
}

void CModPlayer::Handle_Register(int result)
{
    if (Net()->Socket() >= 0) Net()->ShutDown();
    TellWindow(UIEvent::RegisterResult, result);
}

void CModPlayer::Handle_LoginTimeInterval(int seconds)
{
    StopWaiting();
    Ask(BOX_LoginWait, {seconds});
}

void CModPlayer::Handle_NoWhiteNameTip(Skip)
{
    StopWaiting();
    SendMsgTips(TIP_Rising, "服务器正在维护中，请稍后再试！");
}

void CModPlayer::Handle_SeverBreakNet()
{
    if (GetHero()) SendHome();
}

void CModPlayer::Handle_Login_OutTime(FLASH_MSG*)
{
    StopWaiting();
    Ask(BOX_LoginTimeOut);
    SOCKET_BREAK_FLAG = false; // no reason to come back
}
