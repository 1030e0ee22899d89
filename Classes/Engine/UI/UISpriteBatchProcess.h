// One batch for each picture that windows share.
#pragma once
#include "Stage/Batch.h"

class CUISpriteBatchProcess {
public:
    stage::Batch* GetBatchNodeWithFile(const std::string& file, int value); // the value is its tag; null: no picture
    void Release();                                                         // empties them

private:
    std::map<std::string, stage::Ref<stage::Batch>> m_Batches;
};
CUISpriteBatchProcess* UISpriteBatchProcess();
