// What the client is doing: exactly one procedure is active, from the first loading window to the game world. Its base
// also holds what lives as long as the program.
#pragma once

class CDataBaseSystem;
class CEventSystem;
class CInputSystem;
class CObjectManager;
class CRenderSystem;
class CResourceProvider;
class CSoundEngine;
class CUIObjectManager;
class CWorldManager;
class tTimeSystem;

class CGamePro_Assets;
class CGamePro_CharCreate;
class CGamePro_CharSel;
class CGamePro_Enter;
class CGamePro_Login;
class CGamePro_Main;

class CGameProcedure {
public:
    virtual ~CGameProcedure() = default;
    virtual void Init() = 0;
    virtual void Tick(); // every procedure's own tick begins with it
    virtual void Release() = 0;
    virtual void ProcessInput() {}

    // Takes effect in the next frame. The active procedure begins anew only when that is asked for, and then at once.
    static bool SetActiveProc(CGameProcedure* procedure, bool anew = false);
    static void MainLoop(); // once a frame
    static void TickActive();
    static void ProcessActiveInput();
    static bool IsCanEnterGame(); // all tables and resources are there
    static bool ConnectServer();  // blocks; a failure is shown
    static void ReLoadDownRes();

    // After a lost connection the client comes back by itself, while the scene stays.
    static void ReLoginStart();     // a worker tries every ten seconds
    static void ReLogin();          // asks for the login again on an open connection
    static void ReLoginEnterGame(); // the login has been answered: back into the world
    static void ReLoginEnd();       // nothing more is heard of the attempt

    static void LoadTables(); // those of the start now, the others while the player logs in

    static void InitStaticMemeber();
    static void CreateMainWnd();
    static void ReleaseStaticMember();

    static void EnterBackGround(bool background) { s_isBackground = background; }
    static bool IsBackGround() { return s_isBackground; }

    static inline CGameProcedure *s_pProcActive = nullptr, *s_pProcPrev = nullptr; // they differ while a switch waits

    static inline CInputSystem* s_pInputSystem = nullptr;
    static inline tTimeSystem* s_pTimeSystem = nullptr;
    static inline CRenderSystem* s_pGfxSystem = nullptr;
    static inline CDataBaseSystem* s_pDataBaseSystem = nullptr;
    static inline CEventSystem* s_pEventSystem = nullptr;
    static inline CResourceProvider* s_pResourceProvider = nullptr;

    static inline CGamePro_Login* s_pProcLogIn = nullptr;
    static inline CGamePro_CharSel* s_pProcCharSel = nullptr;
    static inline CGamePro_CharCreate* s_pProcCharCreate = nullptr;
    static inline CGamePro_Enter* s_pProcEnter = nullptr;
    static inline CGamePro_Main* s_pProcMain = nullptr;
    static inline CGamePro_Assets* s_pProcAssets = nullptr;

    // Where the player plays, as chosen at login, and as whom.
    static inline std::string s_LoginIP;
    static inline int s_LoginPort = 0, s_nLoginServerID = 0, s_nCombineServerID = 0;
    static inline std::string s_UserName, s_Password;
    static inline std::string s_szGameUser, s_szUserID; // the platform's account, with its channel and without
    static inline std::string s_szKey;                  // signs the login with it, at this time
    static inline int s_nTime = 0;
    static inline bool s_FirstLogin = true;
    static inline int m_nReloginUID = 0, m_nSelectRoleID = 0;
    static inline std::atomic<bool> m_bAutoLogin = false; // a re-login runs
    static inline std::atomic<int> testNum = 0;           // its attempts
    static inline std::atomic<int64_t> s_LastAutoTime = 0;
    static inline bool m_IsReLogin = false; // the scene comes again, without the loading window

    static inline bool s_bIsLoadRes = false;                      // resources are being fetched
    static inline std::atomic<bool> s_bIsAutoDownLoadRes = false; // and again by themselves after a failure
    static inline bool m_bLoadPt = false;                         // where the resources lie is known
    static inline bool m_bNeedFreshMinimap = false, m_bWaitNeedFreshMinimap = false;

private:
    static inline bool s_isBackground = false;
};
