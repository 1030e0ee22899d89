// The way to another server for a while, and back. The loading window covers it, in steps of a second.
#pragma once

// As whom the other server expects the player.
struct CrossServerLogin {
    std::string key;
    int user = 0, role = 0; // from 1 on
    bool isGuest = true;    // else he comes home
};

class CCrossServerMgr {
public:
    void StartCrossServerLogic(const std::string& address, int port, CrossServerLogin);
    void Tick();
    void Stop();                                     // he leaves, or goes home
    bool ReloginCrossServer();                       // the connection stands; false: nobody expects him there
    void OnActorEnterScene();                        // the character has arrived
    bool IsSwitching() const { return m_nStep > 0; } // a lost connection is no loss then
    bool IsArriving() const { return m_bLoggedIn; }

private:
    void NextStep(int step);
    void EndCrossServerLogic();
    void OnConnected(bool connected);

    CrossServerLogin m_Login; // stays for a later re-login
    int64_t m_nStartTime = 0;
    int m_nStep = 0;
    bool m_bLoggedIn = false; // until the character enters a scene there
};
CCrossServerMgr* GetCrossServerMgr();
