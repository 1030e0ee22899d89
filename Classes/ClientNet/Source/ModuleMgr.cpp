#include "ModuleMgr.h"

#include "CommandTable.h"
#include "Engine/Base/ExcuteTime.h"
#include "Stage/Log.h"

void CFeature::DeclareAll()
{
    for (const CFeature* feature = s_pFirst; feature; feature = feature->m_pNext) {
        const int module = int(feature->m_Module);
        for (const SCmd& row : feature->m_Rows) {
            if (row.record != RECORD_None) {
                BaseModuleMgr()->RegistRecord(row);
                continue;
            }
            ClientCmdHeadMgr()->RegistClientPacketCMD(row.id,
                                                      {row.id, module, row.function, row.request, row.response});
            if (row.handler.run) BaseModuleMgr()->RegistModuleFunc(module, row);
        }
    }
}

void NotWritten(FLASH_MSG&, const SCmd& row)
{
    static auto& said = *new std::set<std::string>;
    const std::string name = row.record == RECORD_None ? CommandName(row.id) : "record " + std::to_string(row.record);
    if (said.insert(name).second) stage::Log::line("not built yet: the handler of %s", name.c_str());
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
    if (!m_Records.try_emplace(row.record, &row).second) stage::Log::error("record %d has two handlers", row.record);
}

int CBaseModuleMgr::OnCMD(FLASH_MSG* message)
{
    if (!message) return 0;
    const auto& handlers = m_Handlers[message->ModuleID()];
    if (handlers.empty()) return 0;
    const SCmd* row = handlers[message->FuncID()];
    if (!row) return 0;
    try {
        row->handler.run(*message, *row);
        return 1;
    } catch (...) { // costs this message alone
        ExcuteTime::Report();
        return 0;
    }
}

void CBaseModuleMgr::OnRecord(int id, FLASH_MSG& message)
{
    const auto found = m_Records.find(id);
    if (found == m_Records.end() || !found->second->handler.run) return;
    found->second->handler.run(message, *found->second);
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
