// What the network modules handle, and the queues between the receiving thread and the game.
#pragma once

class FLASH_MSG;
struct SCmd;

class CBaseModuleMgr {
public:
    void Init(); // declares the commands of every module

    // Of a module's function, or a record of the JSON channel, the first handler stays.
    void RegistModuleFunc(int module, const SCmd& row);
    void RegistRecord(const SCmd& row);

    // Calls the message's handler, and gives what it handled: a CMD or a RECORD; 0 when there is none or when it threw.
    int OnCMD(FLASH_MSG*);
    bool IsHandled(int reply) const; // a CMD or a RECORD

    // The queues own their messages and outlive the connection. A null message is ignored.
    void SetFlashMsg(FLASH_MSG*);
    void SetDelayFlashMsg(FLASH_MSG*);
    FLASH_MSG* GetFlashMsg(); // the oldest one, now the caller's; null when there is none
    FLASH_MSG* GetDalayFlashMsg();
    size_t GetFlagMsgCount();
    size_t GetFlashDelayMsgCount();
    void ClearFlashMsg(); // both queues

private:
    const SCmd* Find(const FLASH_MSG&) const; // null without a handler
    using Queue = std::deque<FLASH_MSG*>;

    FLASH_MSG* Take(Queue&);

    std::array<std::vector<const SCmd*>, 256> m_Handlers; // by module and function; empty where there is no such module
    std::map<int, const SCmd*> m_Records;

    std::mutex m_Lock; // guards both queues
    Queue m_FlashMsg, m_DelayFlashMsg;
};
CBaseModuleMgr* BaseModuleMgr();
