// Fetches files from the server beside the game: those that somebody needs now.
#pragma once
#include "Stage/Workers.h"

enum class EDownLoadQueueType { Files, Packages };

class CAsyncDownLoadQueue {
public:
    CAsyncDownLoadQueue(int threads, EDownLoadQueueType kind) : m_Queue(threads), m_Kind(kind) {}
    void DownLoadFile(const std::string& name); // unless it is on its way already

private:
    stage::Workers::Queue m_Queue;
    const EDownLoadQueueType m_Kind;
};

class CAsyncDownLoadMgr {
public:
    static CAsyncDownLoadMgr* GetMe();
    void DownLoadFile(const std::string& name);

private:
    CAsyncDownLoadMgr();
    CAsyncDownLoadQueue m_Model, m_Map; // new ground doesn't wait for creatures
};
