#include "Engine/Load/SpriteBatchProcess.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Stage/Log.h"

using namespace stage;

namespace {

constexpr int64_t kTrimMs = 1000, kWarningMs = 60'000;

const char* Facing(int direction)
{
    switch (direction) {
    case -1:
        return "";
    case 0:
        return "FACE_UP_";
    case 1:
    case 7:
        return "OTHER_UP_";
    case 3:
    case 5:
        return "OTHER_DOWN_";
    case 4:
        return "FACE_DOWN_";
    default:
        return "OTHER_";
    }
}

} // namespace

Ref<Batch> CSpriteBatchProcess::GetBatchNodeWithFile(const std::string& file, int layer, int keepSeconds,
                                                     CallBackFunction callback, int64_t key, int64_t value)
{
    const auto batch = GetBatchNodeWithFileDirEx(file, -1, layer, keepSeconds, callback, key, value);
    if (!batch) Log::line("no batch node for %s", file.c_str());
    return batch;
}

Ref<Batch> CSpriteBatchProcess::GetBatchNodeWithFileDirEx(const std::string& file, int direction, int layer,
                                                          int keepSeconds, CallBackFunction callback, int64_t key,
                                                          int64_t value)
{
    return Get(Facing(direction) + file, layer, keepSeconds, TextureCache()->addImage(file, callback, key, value));
}

Ref<Batch> CSpriteBatchProcess::GetBatchNodeWithTexture(const std::string& path, int layer, int keepSeconds)
{
    return Get(path, layer, keepSeconds, TextureCache()->FindTexture(path));
}

Ref<Batch> CSpriteBatchProcess::Get(const std::string& name, int layer, int keepSeconds, Ref<Texture> texture)
{
    const auto known = m_pool.find({name, layer});
    if (known == m_pool.end()) {
        const auto batch = Batch::make(texture);
        if (batch) m_pool[{name, layer}] = {batch, keepSeconds};
        return batch;
    }
    const auto& batch = known->second.batch;
    if (texture) batch->texture(texture); // its picture may have arrived since
    return batch;
}

void CSpriteBatchProcess::SetMemoryWarning(bool warning)
{
    m_warning = warning;
    if (!warning) return;
    ++m_warnings;
    ReleaseRes();
}

bool CSpriteBatchProcess::IsCheckMemoryLimitWarning() const
{
    constexpr Client_GlobalParamID kRefusesPictures{1};
    return m_warning && m_warnings > 1 && GetParamByType(kRefusesPictures) > 0;
}

void CSpriteBatchProcess::ReleaseRes()
{
    FrameStore::get().dropUnused();
    removeUnusedBatchNode();
    if (UIManager()) UIManager()->removeAllHideState();
    TextureStore::get().dropUnused();
}

void CSpriteBatchProcess::removeUnusedBatchNode()
{
    const int64_t now = GetMSTime() / 1000;
    std::erase_if(m_pool, [&](const auto& entry) {
        const auto& [batch, keepSeconds] = entry.second;
        if (!batch->children().empty()) return false;
        if (!m_warning && (keepSeconds == kForEver || now - batch->lastUse() <= keepSeconds)) return false;
        batch->detachSelf();
        return true;
    });
}

void CSpriteBatchProcess::Release()
{
    for (const auto& [key, pooled] : m_pool) pooled.batch->detachAll();
}

void CSpriteBatchProcess::Tick()
{
    const int64_t now = GetMSTime();
    if (now - m_lastTrim > kTrimMs) {
        ReleaseRes();
        m_lastTrim = now;
    }
    if (now - m_windowStart > kWarningMs) {
        m_warning = false;
        m_warnings = 0;
        m_windowStart = now;
    }
}

CSpriteBatchProcess* SpriteBatchProcess()
{
    static auto& one = *new CSpriteBatchProcess;
    return &one;
}
