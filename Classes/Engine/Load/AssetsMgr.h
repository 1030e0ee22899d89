// What the client knows of its own files and of the server's, and what has to be fetched before use.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Load/ResIndex.h"

class CAssetsMgr {
public:
    static CAssetsMgr* GetMe();

    void Init();
    void CheckSimpleMode();
    void Tick();
    void RequestServerVersion();
    bool IsCanEnterGame() const;                            // its index is read
    void SendThreadTips(const std::string& text, int kind); // a tip, from any thread

    const ImageParam* GetImageImfo(const std::string& path) const; // null: not in the index
    const PlistParam* GetPlistParam(const std::string& sheet) const;
    bool CheckUpdateResParam(const std::string& path) const; // it has to be fetched before use
    bool CheckUpdateMapResParam(const std::string& path) const;

    // Who waits for a file that is being fetched. After ten seconds it counts as lost and may be asked for again.
    void AddDownLoadInfo(const std::string& name, CallBackFunction callback, int64_t key, int64_t value);
    bool IsInDownLoadMap(const std::string& name) const;

    bool m_IsDownLoadRes = true; // the player's switch for fetching files while the game runs
};
