// What waits for the game thread: the finished work of other threads, and who asked for a picture that has now come.
#pragma once

using CallBackFunction = void (*)(int64_t key, int64_t value);

// Who waits for the thing with this name. Each pair is one call.
struct CallBackInfo {
    int64_t time = 0; // of registration
    std::string name;
    CallBackFunction callback = nullptr;
    std::map<int64_t, int64_t> args;
};

class CCallBackFucntionMgr {
public:
    void AddCallBackInfo(std::function<void()> finished); // from any thread
    void AddCallBackInfoEx(const std::string& name, CallBackFunction callback, int64_t key, int64_t value);
    void Tick();

private:
    void TickSyn();
    void TickAysn();

    std::mutex m_lock;
    std::deque<std::function<void()>> m_finished;
    std::list<CallBackInfo> m_waiting;
};

CCallBackFucntionMgr* GetCallBackFunctionMgr();
