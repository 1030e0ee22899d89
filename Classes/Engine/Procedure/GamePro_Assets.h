// Fetches what the client lacks, then hands over to the login.
#pragma once
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/Chunk.h"
#include "Engine/Procedure/GameProcedure.h"

// What the platform knows of the player's account and device. The login request carries it.
struct PlatformAccount {
    std::string userId, channel, userName, token, sign;
    std::string deviceId, packageName, deviceName, deviceType, osVersion;
    int osType = 0, netType = 0;
    bool hasLogin = false; // by his page, which names the channel, be it an empty one
};

class CGamePro_Assets : public CGameProcedure, AssetsManagerDelegateProtocol {
public:
    enum STATUS { None, LoadingPt, MainPackage, SubPackage, LoadingLogin, LoadingServerList, LoadingEnterGame };

    void Init() override;
    void Tick() override;
    void Release() override;
    void SetStatus(STATUS status); // ends the present one in order
    STATUS Status() const { return m_nStatus; }
    void FetchPackages();           // again, as soon as it is active
    void endDownLoadAndStartGame(); // a package has failed, and the player goes on without it

    static inline PlatformAccount m_Account;
    static inline std::string m_ClientVersion, m_IgnoreVersion; // of the client, and of its library
    static inline std::string m_ResourseURL;                    // where its packages are served
    static inline std::string m_ResServerURL;                   // where single files are; the update server's lists too

private:
    void Begin();
    void End();
    void LoadingPtLogic();
    void ServerListEnd();

    void onError(ErrorCode code) override;
    void onProgress(int percent) override;
    void onUnZipProgress(int percent) override;
    void onSuccess() override;
    void onFail() override;

    STATUS m_nStatus = None;
    bool m_bLoadPt = false;  // where the resources lie is known
    bool m_bFailed = false;  // the present step; it can be begun again
    bool m_bDamaged = false; // the package that is about to fail
    bool m_bTables = false;  // those of a package that has come: they load once
    bool m_bComes = false;   // something of the one that is fetched
    std::optional<int64_t> m_nNextRequest;
    std::string m_strVersionList; // the packages on the server
    strChunk m_Chunk;
};
