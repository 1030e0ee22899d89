// The batch nodes that sprites of one picture share, one for each layer of the scene they stand in. What nobody uses
// any more is let go every second, and more of it after the system has warned of low memory.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Stage/Batch.h"

class CSpriteBatchProcess {
public:
    static constexpr int kForEver = -1; // as the time to keep a node that is empty

    // The callback is the one of CMyTextureCache::addImage. Null when there is no such picture yet.
    stage::Ref<stage::Batch> GetBatchNodeWithFile(const std::string& file, int layer, int keepSeconds,
                                                  CallBackFunction callback = nullptr, int64_t key = 0,
                                                  int64_t value = 0);
    // The same, with nodes of their own for those who face another way.
    stage::Ref<stage::Batch> GetBatchNodeWithFileDirEx(const std::string& file, int direction, int layer,
                                                       int keepSeconds, CallBackFunction callback = nullptr,
                                                       int64_t key = 0, int64_t value = 0);
    stage::Ref<stage::Batch> GetBatchNodeWithTexture(const std::string& path, int layer, int keepSeconds);

    void SetMemoryWarning(bool warning);
    bool IsCheckMemoryLimitWarning() const; // warned again and again: no new pictures
    void ReleaseRes();
    void removeUnusedBatchNode();
    void Release();
    void Tick();

private:
    struct Pooled {
        stage::Ref<stage::Batch> batch;
        int keepSeconds = 0;
    };
    stage::Ref<stage::Batch> Get(const std::string& name, int layer, int keepSeconds, stage::Ref<stage::Texture>);

    std::map<std::pair<std::string, int>, Pooled> m_pool;
    int64_t m_lastTrim = 0, m_windowStart = 0;
    bool m_warning = false;
    int m_warnings = 0;
};

CSpriteBatchProcess* SpriteBatchProcess();
