#include "ModuleMgr.h"

#include "CommandTable.h"
#include "Engine/Base/ExcuteTime.h"
#include "Stage/Log.h"

void CFeature::DeclareAll()
{
    for (const CFeature* feature = s_pFirst; feature; feature = feature->m_pNext) {
        const int module = int(feature->m_Module);
        for (const SCmd& row : feature->m_Rows) {
            if (row.record == RECORD_None)
                ClientCmdHeadMgr()->RegistClientPacketCMD(row.id,
                                                          {row.id, module, row.function, row.request, row.response});
            if (!row.handler.run) continue;
            if (row.record == RECORD_None)
                BaseModuleMgr()->RegistModuleFunc(module, row);
            else
                BaseModuleMgr()->RegistRecord(row);
        }
    }
}

CBaseModuleMgr* BaseModuleMgr()
{
    static auto& manager = *new CBaseModuleMgr;
    return &manager;
}

void CBaseModuleMgr::Init() { CFeature::DeclareAll(); }

void CBaseModuleMgr::RegistModuleFunc(int module, const SCmd& row)
{
    auto& handlers = m_Handlers[uint8_t(module)];
    handlers.resize(256);
    const SCmd*& place = handlers[uint8_t(row.function)];
    if (!place)
        place = &row;
    else
        stage::Log::error("function %d of module %d has two handlers", row.function, module);
}

void CBaseModuleMgr::RegistRecord(const SCmd& row)
{
    if (!m_Records.try_emplace(row.record, &row).second)
        stage::Log::error("record %d has two handlers", row.record - RECORD_First);
}

const SCmd* CBaseModuleMgr::Find(const FLASH_MSG& message) const
{
    if (message.ModuleID() == int(MODULE::ModNet) && message.FuncID() == 0) { // the JSON channel
        int id = 0;
        const auto found =
            message.GetCMD("%d", &id) ? m_Records.find(int(RECORD_First + int64_t(id))) : m_Records.end();
        return found == m_Records.end() ? nullptr : found->second;
    }
    const auto& handlers = m_Handlers[message.ModuleID()];
    return handlers.empty() ? nullptr : handlers[message.FuncID()];
}

bool CBaseModuleMgr::IsHandled(int reply) const
{
    if (reply >= RECORD_First) return m_Records.contains(reply);
    const FLASH_CMD_INFO* info = ClientCmdHeadMgr()->Find(reply);
    if (!info) return false;
    const auto& handlers = m_Handlers[uint8_t(info->module)];
    return !handlers.empty() && handlers[uint8_t(info->function)];
}

// What a handler throws costs its message alone.
static void Report(const SCmd& row, const char* fault)
{
    const bool isCommand = row.record == RECORD_None;
    stage::Log::error("the handler of %s %d has failed: %s", isCommand ? "command" : "record",
                      isCommand ? int(row.id) : row.record - RECORD_First, fault);
    ExcuteTime::Report();
}

int CBaseModuleMgr::OnCMD(FLASH_MSG* message)
{
    const SCmd* row = message ? Find(*message) : nullptr;
    if (!row) return 0;
    try {
        row->handler.run(*message, *row);
        return row->record == RECORD_None ? int(row->id) : int(row->record);
    } catch (const std::exception& fault) {
        Report(*row, fault.what());
    } catch (...) {
        Report(*row, "unknown");
    }
    return 0;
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
