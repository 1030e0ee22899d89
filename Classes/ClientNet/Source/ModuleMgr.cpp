#include "ModuleMgr.h"

#include "CommandTable.h"
#include "Engine/Base/ExcuteTime.h"
#include "Stage/Log.h"

void CBaseModule::RegistHandleCMD(const SCmd& row)
{
    if (row.handler.record >= 0) return BaseModuleMgr()->RegistRecord(row.handler.record, *this, row);
    ClientCmdHeadMgr()->RegistClientPacketCMD(row.id, {row.id, m_ID, row.function, row.request, row.response});
    if (row.handler.run) BaseModuleMgr()->RegistModuleFunc(m_ID, row.function, *this, row);
}

void NotWritten(CBaseModule&, FLASH_MSG&, const SCmd& row)
{
    static auto& said = *new std::set<int>;
    if (said.insert(row.id).second) stage::Log::line("not built yet: the handler of %s", CommandName(row.id));
}

CBaseModuleMgr* BaseModuleMgr()
{
    static auto& manager = *new CBaseModuleMgr;
    return &manager;
}

void CBaseModuleMgr::RegistModuleFunc(int module, int function, CBaseModule& owner, const SCmd& row)
{
    auto& handlers = m_Handlers[uint8_t(module)];
    handlers.resize(256);
    Handler& place = handlers[uint8_t(function)];
    if (!place.row) place = {&owner, &row};
}

void CBaseModuleMgr::RegistRecord(int id, CBaseModule& owner, const SCmd& row)
{
    m_Records.try_emplace(id, &owner, &row);
}

int CBaseModuleMgr::OnCMD(FLASH_MSG* message)
{
    if (!message) return 0;
    const auto& handlers = m_Handlers[message->ModuleID()];
    if (handlers.empty()) return 0;
    const Handler& handler = handlers[message->FuncID()];
    if (!handler.row) return 0;
    try {
        handler.row->handler.run(*handler.owner, *message, *handler.row);
        return 1;
    } catch (...) { // costs this message alone
        ExcuteTime::Report();
        return 0;
    }
}

void CBaseModuleMgr::OnRecord(int id, FLASH_MSG& message)
{
    const auto found = m_Records.find(id);
    if (found == m_Records.end()) return;
    const Handler& handler = found->second;
    handler.row->handler.run(*handler.owner, message, *handler.row);
}

static void Drop(std::deque<FLASH_MSG*>& queue)
{
    std::ranges::for_each(queue, g_FreeClientMsg);
    queue.clear();
}

void CBaseModuleMgr::SetFlashMsg(FLASH_MSG* message)
{
    if (!message) {
        return;
    }
    std::lock_guard lock(m_Lock);
    m_FlashMsg.push_back(message);
}

void CBaseModuleMgr::SetDelayFlashMsg(FLASH_MSG* message)
{
    constexpr size_t tooMany = 1500; // what waits that long tells of a world that is gone
    if (!message) {
        return;
    }
    std::lock_guard lock(m_Lock);
    if (m_DelayFlashMsg.size() > tooMany) {
        Drop(m_DelayFlashMsg);
    }
    m_DelayFlashMsg.push_back(message);
}

FLASH_MSG* CBaseModuleMgr::Take(Queue& queue)
{
    std::lock_guard lock(m_Lock);
    if (queue.empty()) {
        return nullptr;
    }
    FLASH_MSG* oldest = queue.front();
    queue.pop_front();
    return oldest;
}

FLASH_MSG* CBaseModuleMgr::GetFlashMsg() { return Take(m_FlashMsg); }

FLASH_MSG* CBaseModuleMgr::GetDalayFlashMsg() { return Take(m_DelayFlashMsg); }

size_t CBaseModuleMgr::GetFlagMsgCount()
{
    std::lock_guard lock(m_Lock);
    return m_FlashMsg.size();
}

size_t CBaseModuleMgr::GetFlashDelayMsgCount()
{
    std::lock_guard lock(m_Lock);
    return m_DelayFlashMsg.size();
}

void CBaseModuleMgr::ClearFlashMsg()
{
    std::lock_guard lock(m_Lock);
    Drop(m_FlashMsg);
    Drop(m_DelayFlashMsg);
}
