// The network modules, what they handle, and the queues between the receiving thread and the game.
#pragma once

class FLASH_MSG;

// The base of every network module. A module is one object, reached through its accessor.
class CBaseModule {
public:
    virtual ~CBaseModule() = default;
    virtual void Init() {}
};

class CBaseModuleMgr {
public:
    // The queues own their messages and outlive the connection. A null message is ignored.
    void SetFlashMsg(FLASH_MSG*);
    void SetDelayFlashMsg(FLASH_MSG*);
    FLASH_MSG* GetFlashMsg(); // the oldest one, now the caller's; null when there is none
    FLASH_MSG* GetDalayFlashMsg();
    size_t GetFlagMsgCount();
    size_t GetFlashDelayMsgCount();
    void ClearFlashMsg(); // both queues

private:
    using Queue = std::deque<FLASH_MSG*>;
    FLASH_MSG* Take(Queue&);

    std::mutex m_Lock; // guards both queues
    Queue m_FlashMsg, m_DelayFlashMsg;
};
CBaseModuleMgr* BaseModuleMgr();
