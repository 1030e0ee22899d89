#include "Engine/UI/UISpriteBatchProcess.h"

CUISpriteBatchProcess* UISpriteBatchProcess()
{
    static auto& one = *new CUISpriteBatchProcess;
    return &one;
}

stage::Batch* CUISpriteBatchProcess::GetBatchNodeWithFile(const std::string& file, int value)
{
    const auto found = m_Batches.find(file);
    if (found != m_Batches.end()) return found->second.get();
    const auto batch = stage::Batch::make(file);
    if (!batch) return nullptr;
    batch->tag(value);
    return m_Batches.emplace(file, batch).first->second.get();
}

void CUISpriteBatchProcess::Release()
{
    for (const auto& [file, batch] : m_Batches) batch->detachAll();
}
