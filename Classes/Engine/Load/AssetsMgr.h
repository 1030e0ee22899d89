// What the client knows of its own files and of the server's, and what has to be fetched before use.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Load/ResIndex.h"
#include "Stage/Shared.h"

class AssetsManagerDelegateProtocol;
class CMyImage;

class CAssetsMgr {
public:
    static CAssetsMgr* GetMe();

    void Init();
    void CheckSimpleMode();
    bool IsMemMode() const; // the device has little memory
    int GetCupCount() const;
    void Tick();
    void SendThreadTips(const std::string& text, int kind); // a tip, from any thread

    // The indexes. That of the download folder answers first, then packages, then what was installed.
    std::string GetChuckResPath() const; // the download folder
    void SetChunkResSearchPath();
    void InitImageAndPlistInfo(const std::string& folder);
    const ImageParam* GetImageImfo(const std::string& path) const; // null: not in the index
    const PlistParam* GetPlistParam(const std::string& sheet) const;
    void addImageInfo(ImageParam param); // what was learnt while unpacking
    void CreateOReplacePlistParam(PlistParam param);
    bool Save(const std::string& folder); // waits for the disk; then the package may be noted as installed

    // What the server has.
    void RequestServerVersion();
    bool IsCanEnterGame() const;                             // the server's lists and the index are read
    bool CheckUpdateResParam(const std::string& path) const; // it has to be fetched before use
    bool CheckUpdateMapResParam(const std::string& path) const;
    // Fetches a package and unpacks it there, on a worker. While it runs, a second call changes nothing.
    void RequestServerResInfoZIP(const std::string& address, const std::string& folder, const std::string& name,
                                 AssetsManagerDelegateProtocol* receiver);

    // Who waits for a file that is being fetched. After ten seconds it counts as lost and may be asked for again.
    void AddDownLoadInfo(const std::string& name, CallBackFunction callback, int64_t key, int64_t value);
    bool IsInDownLoadMap(const std::string& name) const;
    void DownLoadResOver(const std::string& name); // has arrived
    void pushImage(const std::string& name, stage::Ref<CMyImage> image);

    // Everything that the server offers, at the player's wish. "DownNumChange" tells of each step.
    void DownLoadAllRes();
    int DownLoadALLResCount();      // how many files and maps are missing
    bool DownLoadALLResCheckOver(); // none: the reward may be claimed
    int m_nDownLoadTotal = 0, m_nDownLoadCount = 0;

    bool m_IsDownLoadRes = true; // the player's switch for fetching files while the game runs
    bool m_bLowMapRes = true;    // the ground is drawn coarsely first
    int m_nNetType = 0;          // as the host names it
};
