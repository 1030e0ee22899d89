#include "PlatformCallBack.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/ServerList.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Base/UserCenter.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

using P = CGameProcedure;
using Assets = CGamePro_Assets;
using stage::Log::line;

void ShowClientVersion()
{
    if (CUIState* window = UIManager()->GetState(WND_LoadingAssetsState))
        window->SetAttr(ATTR_CAPTION, "客户端版本:" + Assets::m_ClientVersion, "Dialog_LoadingAssets",
                        "StaticText_Content1");
}

// 1: where the client comes from.
void OnQJPtInfo(StringMap&)
{
    line("get pt info success!!! ");
    ShowClientVersion();
    P::s_pProcAssets->SetStatus(Assets::SubPackage);
}

void OnPtResult(StringMap&)
{
    Assets::m_ClientVersion = CPlatformHelper::sharedHelper()->GetVersion();
    Assets::m_IgnoreVersion = CPlatformHelper::sharedHelper()->GetLibVersion();
    ShowClientVersion();
    P::s_pProcAssets->SetStatus(Assets::LoadingLogin);
}

// 2: the platform has logged the account in.
void OnQJLoginResult(StringMap& values)
{
    line("login success!!!");
    PlatformAccount& account = Assets::m_Account;
    account.userId = values["data_main_gameuser"] + "_" + CPlatformHelper::sharedHelper()->getSPID();
    account.userName = values["data_username"];
    P::s_pProcAssets->SetStatus(Assets::LoadingServerList);
    line("reqeust asset start");
    CAssetsMgr::GetMe()->RequestServerVersion();
}

void OnLoginResult(StringMap&) { P::s_pProcAssets->SetStatus(Assets::LoadingEnterGame); }

// 3: the list of servers.
void OnQJServerList(StringMap& values)
{
    line("request serverlist success ");
    if (!LoadServerList(values["server_list_data"], ServerListFrom::Platform)) {
        line(" onServerList failed!");
        return;
    }
    P::s_pProcAssets->SetStatus(Assets::LoadingEnterGame);
    UIManager()->SetNextLogicEvent(WND_LoginState, UIEvent::UpdateServerList);
}

void OnServerListResult(StringMap& values)
{
    LoadServerTable(values["server_list_data"]);
    P::s_pProcAssets->SetStatus(Assets::LoadingEnterGame);
    Announce(WND_LoginState, UIEvent::UpdateServerList);
}

// 5
void OnNetChange(StringMap& values)
{
    line("enter OnNetChange");
    for (const auto& [key, value] : values) {
        line("enter net %s\n", value.c_str());
        if (key != "net_type") continue;
        Announce(WND_MainState, UIEvent::NetChange, value);
        if (AssetsManager::s_bIsLoadRes && value == "UN_CON") AssetsManager::s_bIsAutoDownLoadRes = true;
    }
}

void OnExit(StringMap&) { AllMgr()->ReleaseMgr(); }

void OnBackLoginEx(StringMap&)
{
    LoginData::s_szGameUser.clear();
    LoginData::s_szUserID.clear();
    LoginData::s_nLoginServerID = LoginData::s_nCombineServerID = 0;
    OnHeroLoginBack();
}

void OnAppStoreInfo(StringMap&) {}
void OnPayOk(StringMap&) { LoginData::s_bPaid = ModPlayer()->Request_GetDrawYB() < 0; }

void PayWait(StringMap& values)
{
    if (const auto flag = values.find("Flag"); flag != values.end())
        Announce(WND_INFOState, UIEvent::PayWait, flag->second == "true");
}

// 11: the packages of the client's version.
void OnQJUpdateInfoResult(StringMap& values)
{
    const auto address = values.find(Config("UpdateAddressKey"));
    if (address != values.end()) Assets::m_ResourseURL = address->second;
    P::s_pProcLogIn->m_strVersionList = values[Config("UpdateVersionKey")];
    P::s_pProcLogIn->SetStatus(CGamePro_Login::SubPackage);
}

void OnUpdateInfoResult(StringMap&)
{
    AssetsManager::requestThreadCallBack(Assets::m_ResourseURL + "/version.txt", [](bool arrived, std::string& list) {
        P::s_pProcLogIn->m_strVersionList = arrived ? list : ""; // else what came is an error
        P::s_pProcLogIn->SetStatus(CGamePro_Login::SubPackage);
    });
}

// 200 to 202: the publisher's web pages.
void OnWebViewLogin(StringMap& values)
{
    PlatformAccount& account = Assets::m_Account;
    account.userId = values["data_userid"];
    account.channel = values["data_channelid"];
    account.hasLogin = true;
    account.token = values["data_token"];
    LoginData::s_UserName.clear(); // in place of the typed account
    line("sdk login---uid: %s----", account.userId.c_str());
    line("sdk login---spid: %s----", account.channel.c_str());
}

void OnWebViewLogOut(StringMap& values)
{
    PlatformAccount& account = Assets::m_Account;
    const std::string& user = values["uid"];
    if (user.empty() || user == account.userId) account.userId = account.token = ""; // else the next one has come first
    LoginData::s_UserName.clear();
    OnHeroLoginBack();
    line("webview logout---uid: %s----", user.c_str());
}

void OnWebViewCloseToGame(StringMap&)
{
    static bool first = true;
    line("webview OnWebViewCloseToGame---");
    RXUserCenter::GetMe()->closeUserCenter();
    if (!std::exchange(first, false) || P::s_pProcActive != P::s_pProcLogIn) return;
    P::SetActiveProc(P::s_pProcAssets);
    UIManager()->ShowState(WND_LoadingAssetsState);
    P::s_pProcAssets->SetStatus(Assets::SubPackage);
}

using Result = void (*)(StringMap&);
// By getPlatform(): two publishers have results of their own; a plain phone is -1, "other".
constexpr struct {
    int code;
    Result platform0, platform1, other;
} kResults[] = {
    {1, OnQJPtInfo, OnQJPtInfo, OnPtResult},
    {2, OnQJLoginResult, OnLoginResult, OnLoginResult},
    {3, OnQJServerList, OnQJServerList, OnServerListResult},
    {5, OnNetChange, OnNetChange, OnNetChange},
    {6, OnExit, OnExit, OnExit},
    {7, OnBackLoginEx, OnBackLoginEx, nullptr},
    {8, OnAppStoreInfo, OnAppStoreInfo, nullptr},
    {9, OnPayOk, OnPayOk, OnPayOk},
    {10, PayWait, PayWait, PayWait},
    {11, OnQJUpdateInfoResult, OnQJUpdateInfoResult, OnUpdateInfoResult},
    {200, OnWebViewLogin, OnWebViewLogin, OnWebViewLogin},
    {201, OnWebViewLogOut, OnWebViewLogOut, OnWebViewLogOut},
    {202, OnWebViewCloseToGame, OnWebViewCloseToGame, OnWebViewCloseToGame},
};

// What a command of the player carries: who and where.
void AddPlayer(StringMap& values, const CObject_PlayerMySelf& hero)
{
    const auto* server = First<_DBC_SERVER>(&_DBC_SERVER::id, LoginData::s_nLoginServerID);
    values["server_num"] = tostring(LoginData::s_nLoginServerID);
    values["servername"] = server ? std::string(server->name) : "";
    values["username"] = hero.m_Attrib.strAccount;
    values["roleid"] = values["gameroleid"] = tostring(hero.m_nRoleID);
    values["level"] = tostring(hero.GetLevel());
    values["viplevel"] = tostring(hero.GetVipLevel());
    values["yb"] = tostring(hero.m_Attrib.nIngot);
    values["gamerolename"] = hero.GetCharName();
}

bool getSelectServerParam(StringMap& values)
{
    values["servername"].insert(0, "S");
    return true;
}

bool getUpdateActorInfoParam(StringMap& values)
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return true;
    AddPlayer(values, *hero);
    values["curtime"] = tostring(GetMSTime());
    values["createtime"] = tostring(hero->m_nCreateTime);
    return true;
}

bool getPlayParamCommon(StringMap& values)
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return true;
    AddPlayer(values, *hero);
    const std::string product = Config("ProductTitle") + values["money"];
    values["orderid"] = hero->m_Attrib.strAccount;
    values["param"] = "{user:" + hero->m_Attrib.strAccount +
                      "|server:" + tostring(LoginData::s_nLoginServerID); // as the host reads it
    values["ordername"] = product + "RMB";
    values["orderdes"] = product + "0元宝";
    return true;
}

} // namespace

void registerPlatformCallBack(CPlatformHelper& helper)
{
    const int platform = helper.getPlatform();
    for (const auto& row : kResults)
        helper.regisiter(row.code, platform == 0 ? row.platform0 : platform == 1 ? row.platform1 : row.other);
}

void registerPlatformParamFunc(CPlatformHelper& helper)
{
    helper.registerParamFunc("pay", getPlayParamCommon);
    helper.registerParamFunc("selectServer", getSelectServerParam);
    for (const char* command : {"role_entergame", "createrole", "levelchange"})
        helper.registerParamFunc(command, getUpdateActorInfoParam);
}
