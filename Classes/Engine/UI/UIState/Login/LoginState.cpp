#include "LoginState.h"

#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/ServerChoice.h"
#include "Engine/Base/ServerList.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Base/UserCenter.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kNoPassword{39};
constexpr NOTICE kNoAccount{186};
constexpr NOTICE kNotAgreed{187};
constexpr NOTICE kRegisterRefused{190};
constexpr NOTICE kRegistered{191};
constexpr NOTICE kNoServer{193};
constexpr NOTICE kBlankInPassword{194};
constexpr NOTICE kNoServerList{272};

constexpr int kColumns = 3;                                                            // of servers in a row
constexpr int64_t kBetweenLists = 5'000, kBetweenClicks = 1'000, kEnterLocked = 3'000; // milliseconds

constexpr Numbered kAreas{"AreaButton", 1}, kRows{"ButtonServer", 0}, kButtons{"Button_ServerName", 0, 2};

constexpr const char* kServerPage[] = {
    "Static_LoginblackPic",   "Static_up",   "Static_down",  "Area_List",    "Server_List",  "Button_RecordServer",
    "Button_RecommendServer", "Button_left", "Button_right", "Button_Enter", "Button_Close", "Button_Update",
    "Button_ChangeAccount",
};

// An answer may come after the window's end.
CLoginState* Made()
{
    return UIManager() ? static_cast<CLoginState*>(UIManager()->GetDialog(WND_LoginState)) : nullptr;
}

CPlatformHelper& Platform() { return *CPlatformHelper::sharedHelper(); }
const _DBC_SERVER* Chosen() { return First<_DBC_SERVER>(&_DBC_SERVER::id, CLoginServer::current); }

void Pick(const _DBC_SERVER& server)
{
    CLoginServer::current = server.id;
    CLoginServer::name = server.name;
}

CGamePro_Login& Login() { return *CGameProcedure::s_pProcLogIn; }
bool IsOnHisWay() { return CGameProcedure::s_pProcLogIn && Login().Status() != CGamePro_Login::None; }

// He wants something else: an answer that still comes, or has come in this frame, isn't heard.
void StopLogin()
{
    CGameProcedure::ReLoginEnd();
    Net()->ShutDown();
    BaseModuleMgr()->ClearFlashMsg();
    Login().SetStatus(CGamePro_Login::None);
}

void GoTo(const _DBC_SERVER& server)
{
    StopLogin();
    LoginData::s_LoginIP = server.ip;
    LoginData::s_LoginPort = server.port;
    LoginData::s_nLoginServerID = server.id;
    LoginData::s_nCombineServerID = server.mergeId;
}

// Channels that share a server keep their accounts apart.
std::string OnServer(const std::string& account)
{
    const std::string channel = Platform().getPlatform() == 0 ? Platform().getSPID() : "";
    return channel.empty() ? account : account + "_" + channel;
}

void Remember(const std::string& account, const std::string& password)
{
    CLoginInfor::account = account;
    CLoginInfor::SaveLoginInfor();
    Platform().keepPassword(password);
}

void ShowServer(const CtrlRef& button, const _DBC_SERVER& server)
{
    enum STATE { New = 0, Stopped = 2 };
    button["ServiceName"].Caption(server.name);
    button["Pic_Role"].Visible(CServerRoleNum::IsHaveRole(server.id));
    button["serverstatus_new"].Visible(server.state == New);
    button["serverstatus_stop"].Visible(server.state == Stopped);
    button["serverstatus_hot"].Visible(server.state != New && server.state != Stopped);
    button.Set<ATTR_PARAM_INT64>(server.id);
    button.Selected(server.id == CLoginServer::current);
}

} // namespace

void CLoginState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CLoginState::OnShow},
        {UIEvent::LoginStatus, &CLoginState::OnLoginStatus},
        {UIEvent::RegisterResult, &CLoginState::OnRegisterResult},
        {UIEvent::CheckUpdate, &CLoginState::OnCheckUpdate},
        {UIEvent::UpdateServerList, &CLoginState::OnUpdateServerList},

        {"Static_ServerList_BG&Static_FirstServer&Button_ShowServerArea", UI_CLICK, &CLoginState::OnClickShowServer},
        {"Static_ServerList_BG&Static_FirstServer&Button_ChangeAccount", UI_CLICK, &CLoginState::OnChangeAccount},
        {"Static_ServerList_BG&Static_FirstServer&Button_EnterGame", UI_CLICK, &CLoginState::OnFirstEnterLogin},
        {"Static_ServerList_BG&Static_FirstServer&Button_Update", UI_CLICK, &CLoginState::OnOpenUpdateNotice},

        {"Static_ServerList_BG&Area_List", UI_CLICK, &CLoginState::ClickButtonArea},
        {"Static_ServerList_BG&Server_List", UI_CLICK, &CLoginState::ClickButtonServer},
        {"Static_ServerList_BG&Button_RecordServer", UI_CLICK, &CLoginState::ClickButtonServer},
        {"Static_ServerList_BG&Button_RecommendServer", UI_CLICK, &CLoginState::ClickButtonServer},
        {"Static_ServerList_BG&Button_left", UI_CLICK, &CLoginState::ScrollServers, -1},
        {"Static_ServerList_BG&Button_right", UI_CLICK, &CLoginState::ScrollServers, 1},
        {"Static_ServerList_BG&Button_Enter", UI_CLICK, &CLoginState::OnFirstEnterLogin},
        {"Static_ServerList_BG&Button_ChangeAccount", UI_CLICK, &CLoginState::OnChangeAccount},
        {"Static_ServerList_BG&Button_Update", UI_CLICK, &CLoginState::OnOpenUpdateNotice},
        {"Static_ServerList_BG&Button_Close", UI_CLICK, &CLoginState::ShowPage, FirstServer},

        {"Static_ServerList_BG&Button_Server", UI_CLICK, &CLoginState::OnClickShowServer},
        {"Static_ServerList_BG&Static_UpdateNotice&Button_Certain", UI_CLICK, &CLoginState::OnCloseUpdateNotice},

        {"Static_BG&Button_EnterGame", UI_CLICK, &CLoginState::OnLogin},
        {"Static_BG&Button_Close", UI_CLICK, &CLoginState::OnClose},
        {"Static_BG&Button_Remenber", UI_CLICK, &CLoginState::Onremenber},
        {"Static_BG&Button_Register", UI_CLICK, &CLoginState::OnRegister},

        {"Static_BG1&Edit_Name", UI_TEXT_CHANGED, &CLoginState::OnInputChange, "Edit_Name", NOTICE_BlankInName},
        {"Static_BG1&Edit_PassWord", UI_TEXT_CHANGED, &CLoginState::OnInputChange, "Edit_PassWord", kBlankInPassword},
        {"Static_BG1&Button_Register", UI_CLICK, &CLoginState::OnCommitRegister},
        {"Static_BG1&Button_Register_Remenber", UI_CLICK, &CLoginState::OnRegisterRemenber},
        {"Static_BG1&Button_Close_Register", UI_CLICK, &CLoginState::OnCloseRegister},
    });
}

void CLoginState::OnShow()
{
    LoadUpdateNotice();
    m_bServerListReady = false;
    m_nEnterClickTime = 0;
    for (const int voice : {40, 38, 39, 41, 42, 43, 44}) PreLoadSpecicalSound(voice);
    stage::Log::line("relogin loginstate");
    m_Sound.Show();

    const CtrlRef pages = Ctrl("Static_ServerList_BG"), enter = pages["Static_FirstServer&Button_EnterGame"];
    if (!m_EnterX) m_EnterX = enter.Get<ATTR_X>();
    if (!Platform().IsChangeAccountShow()) {
        constexpr float kToTheMiddle = 185;
        pages["Static_FirstServer&Button_ChangeAccount"].Visible(false);
        enter.Set<ATTR_X>(*m_EnterX - kToTheMiddle);
    }
    pages["StaticText_Content1"].Caption("客户端版本：" + CGamePro_Assets::m_ClientVersion);
    pages["Ani_Fire"].Play(true);
    ShowWaiting(false);

    Ctrl("Static_BG&Static_Check").Visible(m_bRemember);
    Ctrl("Static_BG1&Static_Check1").Visible(m_bAgree);
    LockEnter(false);
    ShowReady(false);
    ShowPage(FirstServer);
}

void CLoginState::OnClose()
{
    StopLogin();
    ShowPage(FirstServer);
}

void CLoginState::ShowPage(PAGE page)
{
    m_Page = page;
    const CtrlRef pages = Ctrl("Static_ServerList_BG");
    pages.Visible(page <= UpdateNotice);
    pages["Static_FirstServer"].Visible(page == FirstServer);
    for (const char* control : kServerPage) pages[control].Visible(page == ServerList);
    pages["Static_UpdateNotice"].Visible(page == UpdateNotice);
    pages["Button_Server"].Visible(page == UpdateNotice);
    Ctrl("Static_BG").Visible(page == Account);
    Ctrl("Static_BG1").Visible(page == Register);
    if (page == FirstServer) ShowFirstServerButton();
}

void CLoginState::ShowReady(bool ready)
{
    m_bReady = ready;
    const CtrlRef page = Ctrl("Static_ServerList_BG&Static_FirstServer");
    page["Button_EnterGame"].Visible(ready);
    page["Ani_AddList"].Visible(!ready);
    page["TextAddList"].Visible(!ready);
    page["TextAddList"].Caption("正在加载配置..");
}

void CLoginState::Tick()
{
    if (!IsFormShow()) return;
    const int64_t now = GetMSTime();
    const bool ready = m_bServerListReady && CGameProcedure::IsCanEnterGame();
    if (ready != m_bReady) ShowReady(ready);
    const bool waits = IsOnHisWay();
    if (waits != m_bWaits) ShowWaiting(waits);
    if (m_nEnterLockTime > 0 && now - m_nEnterLockTime > kEnterLocked) LockEnter(false);
    if (m_strNotice && !m_bNoticeShown && m_Page == FirstServer) {
        m_bNoticeShown = true;
        if (!m_strNotice->empty()) OnOpenUpdateNotice();
    }
    if (m_bServerListReady || now - m_nListCheckTime < kBetweenLists) return;
    CheckUpdateServerList();
}

// ---- Into the game.

bool CLoginState::RefusedAsTooSoon() const
{
    const bool is = IsOnHisWay() || GetMSTime() - m_nEnterClickTime < kBetweenClicks;
    if (is) ShowClientNotice("您点击太快了，请稍后再试!");
    return is;
}

void CLoginState::OnFirstEnterLogin()
{
    const _DBC_SERVER* server = Chosen();
    if (!server) return Notice(kNoServer);
    if (RefusedAsTooSoon()) return;
    if (!m_bServerListReady || !CGameProcedure::IsCanEnterGame()) {
        ShowClientNotice("正在玩命加载资源，请稍后");
        return;
    }
    for (const char* button : {"Button_ChangeAccount", "Button_Update"}) // nothing leads away while he enters
        Ctrl("Static_ServerList_BG", button).Visible(false);
    m_nEnterClickTime = GetMSTime();
    GoTo(*server);
    Login().SetStatus(CGamePro_Login::CheckVersion);
    CServerRoleNum::SaveServerRoleNum();
    CLoginServer::SaveLoginServer();
    StringMap values{{"servername", server->name}};
    Platform().getParam("selectServer", values);
    Platform().call("selectServer", values);
    stage::Log::line("getenterlogin info");
}

void CLoginState::ShowWaiting(bool waits)
{
    m_bWaits = waits;
    Ctrl("Ani_Wait").Play(waits);
    if (waits) return;
    Ctrl("Picture_info").Visible(false);
    Ctrl("Text_Update").Visible(false);
    if (m_Page == ServerList) ShowPage(ServerList);
}

void CLoginState::OnLoginStatus(int result)
{
    if (result == 0) return;
    Login().SetStatus(CGamePro_Login::None);
    const bool known = !LoginData::s_UserName.empty() || !CGamePro_Assets::m_Account.userId.empty();
    if (!known && m_Page != Register && Net()->Socket() >= 0) OnChangeAccount(); // what the box over it asks for
}

void CLoginState::OnCheckUpdate(std::string_view text)
{
    Ctrl("Picture_info").Visible(true);
    Ctrl("Text_Update").Visible(true);
    Ctrl("Text_Update").Caption(text);
}

// ---- Servers.

void CLoginState::CheckUpdateServerList()
{
    if (std::exchange(m_bListLoading, true)) return;
    AssetsManager::requestThreadCallBack(Config("ServerURL"), [](bool arrived, std::string& list) {
        if (CLoginState* window = Made()) window->OnServerList(arrived, list);
    });
}

void CLoginState::OnServerList(bool arrived, const std::string& list)
{
    m_bListLoading = false;
    m_nListCheckTime = GetMSTime();
    if (!IsFormShow()) return; // it asks anew when it comes back
    if (arrived) stage::Log::line("%s", list.c_str());
    if (!arrived || !LoadServerList(list, ServerListFrom::Web)) {
        if (arrived) stage::Log::line(" onServerList failed! %s", list.c_str());
        return Notice(kNoServerList);
    }
    m_bServerListReady = true;
    OnUpdateServerList();
}

void CLoginState::OnUpdateServerList()
{
    CServerRoleNum::ReadServerRoleNum();
    if (CLoginServer::current < 1) CLoginServer::ReadFromLoginServer(); // else he has chosen
    CLoginServer::start = CLoginServer::current;
    ShowFirstServerButton();
    ShowAreaButton();
}

void CLoginState::ShowFirstServerButton()
{
    if (const _DBC_SERVER* latest = CLoginServer::current < 1 ? GetMaxServer() : nullptr) {
        Pick(*latest);
        CLoginServer::start = latest->id;
        CLoginServer::SaveLoginServer();
    }
    if (const _DBC_SERVER* server = Chosen()) Pick(*server); // it may have another name today
    Ctrl("Static_ServerList_BG&Static_FirstServer&FirstServiceName").Caption(CLoginServer::name);
}

void CLoginState::ShowAreaButton()
{
    m_vecAreaServer.clear();
    for (auto [row, server] : Ctrl("Static_ServerList_BG&Area_List").Fill(SortArea(), kAreas)) {
        m_vecAreaServer.push_back(server->areaId);
        row["Button_Area&ServiceName"].Caption(server->areaName);
    }
    const _DBC_SERVER* chosen = Chosen();
    const int latest = m_vecAreaServer.empty() ? 0 : m_vecAreaServer[0];
    OnSelectArea(chosen && chosen->areaId > 0 ? int(chosen->areaId) : latest);
}

void CLoginState::OnSelectArea(int area)
{
    const CtrlRef list = Ctrl("Static_ServerList_BG&Area_List");
    for (size_t i = 0; i < m_vecAreaServer.size(); ++i)
        list[kAreas[int(i) + 1]]["Button_Area"].Selected(m_vecAreaServer[i] == area);
    m_nCurAreaID = area;
    ShowServerButton(area);
}

void CLoginState::ShowServerButton(int area)
{
    m_vecServerList.clear();
    for (auto [button, server] : Ctrl("Static_ServerList_BG&Server_List").Fill(SortServer(area), kRows, kButtons)) {
        m_vecServerList.push_back(server->id);
        ShowServer(button, *server);
    }
    constexpr size_t inView = 3 * kColumns;
    for (const char* arrow : {"Button_left", "Button_right"})
        Ctrl("Static_ServerList_BG", arrow).Enabled(m_vecServerList.size() > inView);
    ShowOldServerName();
}

void CLoginState::ShowOldServerName()
{
    const auto show = [this](const char* button, const _DBC_SERVER* server) {
        const CtrlRef ctrl = Ctrl("Static_ServerList_BG", button);
        ctrl.Caption(server ? std::string_view(server->name) : "");
        ctrl.Set<ATTR_PARAM_INT64>(server ? int(server->id) : 0);
    };
    show("Button_RecordServer", Chosen());
    show("Button_RecommendServer", GetRecommended(m_nCurAreaID));
}

void CLoginState::ShowSelectButton()
{
    const CtrlRef list = Ctrl("Static_ServerList_BG&Server_List");
    for (size_t i = 0; i < m_vecServerList.size(); ++i)
        list[kRows[int(i) / kColumns]][kButtons[int(i) % kColumns]].Selected(m_vecServerList[i] ==
                                                                             CLoginServer::current);
    for (const char* name : {"Button_RecordServer", "Button_RecommendServer"}) {
        const CtrlRef button = Ctrl("Static_ServerList_BG", name);
        button.Selected(button.Get<ATTR_PARAM_INT64>() == CLoginServer::current);
    }
}

void CLoginState::OnClickShowServer()
{
    if (m_nCurAreaID > 0) OnSelectArea(m_nCurAreaID);
    ShowPage(ServerList);
    Platform().call("server");
}

void CLoginState::ClickButtonArea(const Tap& tap)
{
    if (tap.index >= 0 && tap.index < int(m_vecAreaServer.size())) OnSelectArea(m_vecAreaServer[size_t(tap.index)]);
}

// With a server the player has chosen to enter it.
void CLoginState::ClickButtonServer(const Tap& tap)
{
    const auto* server = First<_DBC_SERVER>(&_DBC_SERVER::id, int(tap.ctrl.Get<ATTR_PARAM_INT64>()));
    if (!server || RefusedAsTooSoon()) return;
    Pick(*server);
    ShowSelectButton();
    OnFirstEnterLogin();
}

void CLoginState::ScrollServers(int way)
{
    constexpr float kSeconds = 0.2f, kRowsAtOnce = 2;
    Ctrl("Static_ServerList_BG&Server_List").Set<ATTR_SCROLL_BY>({kSeconds, float(way) * kRowsAtOnce});
}

// ---- The news.

void CLoginState::LoadUpdateNotice()
{
    if (m_strNotice || std::exchange(m_bNoticeLoading, true)) return;
    AssetsManager::requestThreadCallBack(Config("NOTICEURL"), [](bool arrived, std::string& text) {
        CLoginState* window = Made();
        if (!window) return;
        window->m_bNoticeLoading = false;
        if (arrived) window->m_strNotice = std::move(text);
    });
}

void CLoginState::OnOpenUpdateNotice()
{
    const CtrlRef view = Ctrl("Static_ServerList_BG&Static_UpdateNotice&Static_UpdateText");
    const bool isEmpty = !m_strNotice || m_strNotice->empty();
    view["Update_Desc"].Text(isEmpty ? "暂时没有公告" : *m_strNotice);
    view.Set<ATTR_SCROLL_TOP>();
    m_bNoticeShown |= m_strNotice.has_value();
    ShowPage(UpdateNotice);
}

// Until the list is there he waits on the first page.
void CLoginState::OnCloseUpdateNotice()
{
    ShowPage(CLoginServer::current > 0 || !m_bServerListReady ? FirstServer : ServerList);
}

// ---- The game's own accounts.

void CLoginState::OnChangeAccount()
{
    StopLogin();
    RXUserCenter::GetMe()->init();
    if (RXUserCenter::GetMe()->showUserCenter()) return;
    CLoginInfor::ReadFromLoginInfor();
    Ctrl("Static_BG&Edit_Name").Caption(CLoginInfor::account);
    Ctrl("Static_BG&Edit_PassWord").Caption(Platform().keptPassword());
    Ctrl("Static_BG&Button_EnterGame").Selected(false);
    ShowPage(Account);
}

void CLoginState::OnLogin()
{
    Ctrl("Static_BG&Button_EnterGame").Selected(true);
    const std::string account = Ctrl("Static_BG&Edit_Name").Caption();
    const std::string password = Ctrl("Static_BG&Edit_PassWord").Caption();
    const _DBC_SERVER* server = Chosen();
    if (account.empty()) return Notice(kNoAccount);
    if (password.empty()) return Notice(kNoPassword);
    if (!server) return Notice(kNoServer);
    if (RefusedAsTooSoon()) return;
    GoTo(*server);
    LoginData::s_UserName = OnServer(account);
    LoginData::s_Password = password;
    LockEnter(true);
    Login().SetStatus(CGamePro_Login::CheckUpdate);
    if (m_bRemember) Remember(account, password);
    CLoginServer::SaveLoginServer();
}

void CLoginState::LockEnter(bool locked)
{
    m_nEnterLockTime = locked ? GetMSTime() : 0;
    Ctrl("Static_BG&Button_EnterGame").Enabled(!locked);
}

void CLoginState::Onremenber()
{
    m_bRemember = !m_bRemember;
    Ctrl("Static_BG&Static_Check").Visible(m_bRemember);
}

void CLoginState::OnRegisterRemenber()
{
    m_bAgree = !m_bAgree;
    Ctrl("Static_BG1&Static_Check1").Visible(m_bAgree);
}

void CLoginState::OnRegister()
{
    StopLogin();
    OnCloseRegister();
    ShowPage(Register);
}

void CLoginState::OnCloseRegister()
{
    m_New = {};
    Ctrl("Static_BG1&Edit_Name").Caption("");
    Ctrl("Static_BG1&Edit_PassWord").Caption("");
    ShowPage(Account);
}

void CLoginState::OnInputChange(std::string_view box, NOTICE refusal)
{
    const CtrlRef input = Ctrl("Static_BG1", box);
    if (input.Caption().find(' ') == std::string::npos) return;
    Notice(refusal);
    input.Caption("");
}

void CLoginState::OnCommitRegister()
{
    const std::string account = Ctrl("Static_BG1&Edit_Name").Caption();
    const std::string password = Ctrl("Static_BG1&Edit_PassWord").Caption();
    const _DBC_SERVER* server = Chosen();
    if (account.empty() || password.empty()) return Notice(kNoPassword);
    if (!m_bAgree) return Notice(kNotAgreed);
    if (!server) return Notice(kNoServer);
    if (RefusedAsTooSoon()) return;
    GoTo(*server);
    m_New = {OnServer(account), password};
    Login().OnRegister(m_New.account, password);
    Remember(account, password);
    CLoginServer::SaveLoginServer();
}

void CLoginState::OnRegisterResult(int result)
{
    enum { Refused = 1, Registered = 2 };
    Login().SetStatus(CGamePro_Login::None);
    if (result == Refused) Notice(kRegisterRefused);
    if (result != Registered) return;
    Notice(kRegistered);
    if (m_New.account.empty() || !Chosen()) return;
    LoginData::s_UserName = m_New.account;
    LoginData::s_Password = m_New.password;
    Login().SetStatus(CGamePro_Login::EnterGame);
    stage::Log::line("Send Login Request!");
}
