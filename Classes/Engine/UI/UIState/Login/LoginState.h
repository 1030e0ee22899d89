// Where the player comes in: he chooses a server, reads the news, and logs in with the publisher's account or one of
// the game's own. It shows one page at a time.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Settings/SoundSwitch.h"

struct _DBC_SERVER;
enum NOTICE : int;

class CLoginState : public CUIState {
public:
    CLoginState() : CUIState("Dialog_Login") {}
    void registerAllCallFunc() override;
    void Tick() override;
    void OnClose() override; // back to the first page, without a connection

private:
    enum PAGE { FirstServer, ServerList, UpdateNotice, Account, Register };
    void OnShow();
    void ShowPage(PAGE page);
    void ShowReady(bool ready);

    // Into the game.
    void OnFirstEnterLogin();
    bool RefusedAsTooSoon() const; // a second tap would begin anew
    void ShowWaiting(bool waits);
    void OnLoginStatus(int result);
    void OnCheckUpdate(std::string_view text);

    // Servers. The chosen one is the first of CLoginServer.
    void CheckUpdateServerList();
    void OnServerList(bool arrived, const std::string& list);
    void OnUpdateServerList();
    void ShowFirstServerButton();
    void ShowAreaButton();
    void OnSelectArea(int area);
    void ShowServerButton(int area);
    void ShowOldServerName();
    void ShowSelectButton();
    void OnClickShowServer();
    void ClickButtonArea(const Tap& tap);
    void ClickButtonServer(const Tap& tap);
    void ScrollServers(int way);

    // The news.
    void LoadUpdateNotice();
    void OnOpenUpdateNotice();
    void OnCloseUpdateNotice();

    // The game's own accounts.
    void OnChangeAccount();
    void OnLogin();
    void LockEnter(bool locked); // for a while, against a second tap
    void Onremenber();
    void OnRegister();
    void OnCloseRegister();    // who has been registered meanwhile isn't logged in
    void OnRegisterRemenber(); // he consents to the terms
    void OnInputChange(std::string_view box, NOTICE refusal);
    void OnCommitRegister();
    void OnRegisterResult(int result);

    CSoundSwitch m_Sound{*this};
    PAGE m_Page = FirstServer;
    std::optional<float> m_EnterX; // of the enter button, as the layout has it

    bool m_bServerListReady = false, m_bListLoading = false, m_bReady = false, m_bWaits = false;
    int64_t m_nListCheckTime = 0, m_nEnterClickTime = 0;
    int64_t m_nEnterLockTime = 0;                      // 0: it isn't locked
    std::vector<int> m_vecAreaServer, m_vecServerList; // areas and servers as they are listed
    int m_nCurAreaID = 0;

    std::optional<std::string> m_strNotice;
    bool m_bNoticeLoading = false, m_bNoticeShown = false;
    bool m_bRemember = true, m_bAgree = true;
    struct {
        std::string account, password;
    } m_New; // is being registered, whatever he types meanwhile
};
