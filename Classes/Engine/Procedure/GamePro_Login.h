// The login window, and how he is let in: versions and packages first, then the connection, then the server's answer.
#pragma once
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/Chunk.h"
#include "Engine/Procedure/GameProcedure.h"

enum NOTICE : int;

class CGamePro_Login : public CGameProcedure, AssetsManagerDelegateProtocol {
public:
    enum STATUS { None, CheckVersion, CheckUpdate, SubPackage, EnterGame, Register }; // but for None he waits

    void Init() override;
    void Tick() override;
    void Release() override;
    void SetStatus(STATUS status);
    STATUS Status() const { return m_nStatus; }
    void OnRegister(const std::string& account, const std::string& password);
    void ChangeToCharacterSel(); // nobody calls it yet: the reply to the login leads there, see ModPlayerLogin.cpp

    std::string m_strUserName;
    std::string m_strVersionList; // the packages of the client's version, as the server lists them
    bool m_bNoticeShown = false;  // the player has seen the update notice

private:
    void OnLogin();
    void OnConnected(bool connected);
    void GiveUp(std::initializer_list<NOTICE> why);
    bool IsCut();
    void CheckUpdateLogic();

    void onError(ErrorCode code) override;
    void onProgress(int percent) override;
    void onUnZipProgress(int percent) override;
    void onSuccess() override;
    void onFail() override;

    STATUS m_nStatus = None;
    int64_t m_nStatusTime = 0;
    int m_nEntered = 0, m_nChecks = 0;
    bool m_bCut = false;
    strChunk m_Chunk;
};
