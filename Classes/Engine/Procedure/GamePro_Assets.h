// Fetches what the client lacks, then hands over to the login.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

// What the platform knows of the player's account and device. The login request carries it.
struct PlatformAccount {
    std::string userId, channel, userName, token, sign;
    std::string deviceId, packageName, deviceName, deviceType, osVersion;
    int osType = 0, netType = 0;
};

class CGamePro_Assets : public CGameProcedure {
public:
    enum STATUS { None, LoadingPt, MainPackage, SubPackage, LoadingLogin, LoadingServerList, LoadingEnterGame };

    void Init() override;
    void Release() override;
    void SetStatus(STATUS status);
    STATUS Status() const { return m_nStatus; }

    bool m_bFirstEnter = false;
    PlatformAccount m_Account;

    static inline std::string m_ClientVersion, m_IgnoreVersion; // of the client, and of its library
    static inline std::string m_ResourseURL;                    // where its packages are served
    static inline std::string m_ResServerURL;                   // where single files are; the update server's lists too

private:
    STATUS m_nStatus = None;
};
