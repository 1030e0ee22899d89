#include "ModuleMgr.h"

#include "Message.h"

CBaseModuleMgr* BaseModuleMgr()
{
    static auto& manager = *new CBaseModuleMgr;
    return &manager;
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
