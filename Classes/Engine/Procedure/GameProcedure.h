// What the client is doing: exactly one procedure is active, from the first loading window to the game world.
#pragma once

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
    static void ReLoadDownRes();

    // After a lost connection the client comes back by itself, while the scene stays.
    static void ReLoginStart();            // a worker tries every ten seconds
    static bool ReLoginAsks();             // he is cut again and again: true, and he is asked before
    static void ReLogin();                 // asks for the login again on an open connection
    static void ReLoginEnterGame();        // the login has been answered: back into the world
    static void ReLoginAgain(int seconds); // from now, unless he is back by then
    static void ReLoginTick();
    static void ReLoginEnd(); // nothing more is heard of the attempt

    static void LoadTables(); // those of the start now, the others while the player logs in

    static void InitStaticMemeber();
    static void CreateMainWnd();
    static void ReleaseStaticMember();

    static void EnterBackGround(bool background) { s_isBackground = background; }
    static bool IsBackGround() { return s_isBackground; }

    static inline CGameProcedure *s_pProcActive = nullptr, *s_pProcPrev = nullptr; // they differ while a switch waits

    static inline CGamePro_Login* s_pProcLogIn = nullptr;
    static inline CGamePro_CharSel* s_pProcCharSel = nullptr;
    static inline CGamePro_CharCreate* s_pProcCharCreate = nullptr;
    static inline CGamePro_Enter* s_pProcEnter = nullptr;
    static inline CGamePro_Main* s_pProcMain = nullptr;
    static inline CGamePro_Assets* s_pProcAssets = nullptr;

private:
    static inline bool s_isBackground = false;
};
