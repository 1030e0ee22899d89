// The login window: server, update, connection.
#pragma once
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/Chunk.h"
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Login : public CGameProcedure, AssetsManagerDelegateProtocol {
public:
    enum STATUS { None, CheckUpdate, SubPackage, EnterGame };

    void Init() override;
    void Tick() override;
    void Release() override;
    void SetStatus(STATUS status);
    STATUS Status() const { return m_nStatus; }
    void OnLogin(); // to the chosen server
    void ChangeToCharacterSel();

    std::string m_strUserName;
    std::string m_strVersionList; // the packages of the client's version, as the server lists them
    bool m_bNoticeShown = false;  // the player has seen the update notice

private:
    void OnLoginServer();
    void CheckUpdateLogic();

    void onError(ErrorCode code) override;
    void onProgress(int percent) override;
    void onUnZipProgress(int percent) override;
    void onSuccess() override;
    void onFail() override;

    STATUS m_nStatus = None;
    int64_t m_nStatusTime = 0;
    int m_nEntered = 0, m_nChecks = 0;
    strChunk m_Chunk;
};
