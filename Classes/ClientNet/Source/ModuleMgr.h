// The network modules, what they handle, and the queues between the receiving thread and the game.
#pragma once

class FLASH_MSG;
struct SCmd;

// The base of every network module. A module is one object, reached through its accessor.
class CBaseModule {
public:
    virtual ~CBaseModule() = default;
    virtual void Init() {} // declares the module's table

    void Start(int id) { m_ID = id, Init(); }

protected:
    void RegistHandleCMD(const SCmd& row); // which outlives the module
    template <size_t Rows> void RegistHandleCMD(const SCmd (&table)[Rows])
    {
        for (const SCmd& row : table) RegistHandleCMD(row);
    }

private:
    int m_ID = -1;
};

class CBaseModuleMgr {
public:
    void Init(); // starts every module

    // Of a module's function, or a record of the JSON channel, the first handler stays.
    void RegistModuleFunc(int module, int function, CBaseModule& owner, const SCmd& row);
    void RegistRecord(int id, CBaseModule& owner, const SCmd& row);

    int OnCMD(FLASH_MSG*); // calls the message's handler; 0 when there is none or when it threw
    void OnRecord(int id, FLASH_MSG&);

    // The queues own their messages and outlive the connection. A null message is ignored.
    void SetFlashMsg(FLASH_MSG*);
    void SetDelayFlashMsg(FLASH_MSG*);
    FLASH_MSG* GetFlashMsg(); // the oldest one, now the caller's; null when there is none
    FLASH_MSG* GetDalayFlashMsg();
    size_t GetFlagMsgCount();
    size_t GetFlashDelayMsgCount();
    void ClearFlashMsg(); // both queues

private:
    struct Handler {
        CBaseModule* owner = nullptr;
        const SCmd* row = nullptr;
    };
    using Queue = std::deque<FLASH_MSG*>;

    FLASH_MSG* Take(Queue&);

    std::array<std::vector<Handler>, 256> m_Handlers; // by module and function; empty where there is no such module
    std::map<int, Handler> m_Records;

    std::mutex m_Lock; // guards both queues
    Queue m_FlashMsg, m_DelayFlashMsg;
};
CBaseModuleMgr* BaseModuleMgr();
