// Reads and decodes pictures beside the game, in one queue for each kind.
#pragma once
#include "Stage/Pixels.h"
#include "Stage/Workers.h"

enum class LOAD_QUEUE { UI, Map, Model };
LOAD_QUEUE QueueOf(std::string_view path);
void SaveMemory(std::string_view path, stage::Pixels&); // 16 bits a pixel will do for what is large

// One picture after the other, with a pause that leaves the game time to show them.
class CAsyncLoadQueue {
public:
    void LoadFile(const std::string& path);
    void SetInterval(int milliseconds); // nothing changes below 0
    bool IsIdle() const { return m_Queue.IsIdle(); }

private:
    void Load(const std::string& path, const std::stop_token& stop);

    stage::Workers::Queue m_Queue{1};
    std::atomic<int> m_nInterval = 100;
    std::chrono::steady_clock::time_point m_Last; // of its thread
};

class CAsyncLoadMgr {
public:
    static CAsyncLoadMgr* GetMe(); // from the first call on pictures come from here
    void LoadFile(const std::string& path) { Of(QueueOf(path)).LoadFile(path); }
    void SetUIInterValTime(int milliseconds) { Of(LOAD_QUEUE::UI).SetInterval(milliseconds); }
    void SetMapInterValtime(int milliseconds) { Of(LOAD_QUEUE::Map).SetInterval(milliseconds); }
    void SetResInterValTime(int milliseconds) { Of(LOAD_QUEUE::Model).SetInterval(milliseconds); }
    bool IsIdle() const { return std::ranges::all_of(m_Queues, &CAsyncLoadQueue::IsIdle); }

private:
    CAsyncLoadMgr();
    CAsyncLoadQueue& Of(LOAD_QUEUE queue) { return m_Queues[size_t(queue)]; }

    std::array<CAsyncLoadQueue, 3> m_Queues;
};
