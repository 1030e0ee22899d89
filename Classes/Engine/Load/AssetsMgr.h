// What the client knows of its own files and of the server's, and what has to be fetched before use.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Load/MyImage.h"
#include "Engine/Load/ResIndex.h"

class AssetsManagerDelegateProtocol;

class CAssetsMgr {
public:
    static CAssetsMgr* GetMe();
    static void Release(); // ends what runs on workers and forgets everything

    void Init();
    void CheckSimpleMode();
    bool IsMemMode() const; // the device has little memory
    static int GetCupCount();
    void Tick();
    void SendThreadTips(const std::string& text, int kind); // a tip, from any thread

    // The indexes. That of the download folder answers first, then packages, then what was installed.
    static std::string GetChuckResPath(); // the download folder
    static void SetChunkResSearchPath();  // it is searched first
    void InitImageAndPlistInfo(const std::string& folder);
    const ImageParam* GetImageImfo(const std::string& path) const;                           // null: not in the index
    const PlistParam* GetPlistParam(const std::string& sheet, bool installed = false) const; // or that of a package
    void addImageInfo(ImageParam image); // what was met while unpacking
    void CreateOReplacePlistParam(PlistParam sheet);
    bool Save(const std::string& folder); // waits for the disk: only then may a package be noted as installed

    // What the server has.
    void RequestServerVersion();
    void TakeServerInfo(ServerInfo info);
    static bool HasLists();                                  // of an earlier start: where it is silent, these do
    bool IsCanEnterGame() const;                             // its lists and the index are read
    bool CheckUpdateResParam(const std::string& path) const; // it has to be fetched before use
    bool CheckUpdateMapResParam(const std::string& path) const;
    // Fetches a package and unpacks it there, on a worker. While it runs, a second call changes nothing.
    static void RequestServerResInfoZIP(const std::string& address, const std::string& folder, const std::string& name,
                                        AssetsManagerDelegateProtocol* receiver);

    // Who waits for a file that is being fetched. After ten seconds it counts as lost and may be asked for again.
    void AddDownLoadInfo(const std::string& name, CallBackFunction callback, int64_t key, int64_t value);
    bool IsInDownLoadMap(const std::string& name) const;
    const std::map<std::string, CallBackInfo>& Awaited() const { return m_DownLoads; }
    bool DownLoadResOver(const std::string& name); // it has arrived, and takes its place; false: that isn't free
    void pushImage(const std::string& name, stage::Ref<CMyImage> image); // its pixels are there

    // Everything the server offers, at the player's wish. "DownNumChange" tells of each step and of the end.
    void DownLoadAllRes();
    bool IsDownLoading() const { return m_nBatches > 0; }
    int DownLoadALLResCount() const; // how many files and maps are missing
    bool DownLoadALLResCheckOver();  // none: the reward may be claimed
    void DownLoadAssertRes(const std::string& name, bool arrived);
    void DownLoadAllMapOver(const std::string& name, int version, bool arrived);
    void DownLoadResAllOver(); // one of its batches
    int m_nDownLoadTotal = 0, m_nDownLoadCount = 0;

    void OnNoSpace();
    static void SetVersionInfo(const std::string& version); // kept for whoever needs it
    static std::string GetVersionInfo();

    bool m_bCheckUpdate = true; // files are compared with the server's at all
    bool m_bLowMapRes = true;   // the ground shows coarsely first
    int m_nNetType = 0;         // as the host names it

private:
    CallBackInfo GetDownLoadCallBackInfo(const std::string& name);
    const ResImageParam* ServerMapOf(const std::string& tile) const;
    bool IsMissing(const ResImageParam& file) const;
    std::vector<ResImageParam> MissingFiles() const;
    std::vector<ResImageParam> MissingMaps() const;
    void TickImages();
    void TickTips();

    static constexpr int kDownloaded = 5;
    CImageAndPlistInfo m_Sets[kDownloaded + 1]; // the installed resources, packages, the download folder
    bool m_bInit = false, m_bSimpleMode = false;
    int64_t m_nLastSave = 0;

    ServerInfo m_Server;
    bool m_bAsking = false, m_bAsked = false, m_bCompared = false;

    std::map<std::string, CallBackInfo> m_DownLoads;
    std::deque<std::pair<std::string, stage::Ref<CMyImage>>> m_Images;
    int m_nBatches = 0;                // of the full download, still running
    bool m_bCame = false;              // something of it
    std::optional<bool> m_bAllArrived; // until a record changes
    uint32_t m_nArrived = 0;           // all files with lower keys are here
    bool m_bNoSpaceTold = false;

    std::mutex m_tipLock;
    std::deque<std::pair<std::string, int>> m_Tips;
};
