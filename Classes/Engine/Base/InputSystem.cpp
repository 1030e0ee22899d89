/*
 * Queues touches between ticks; a tick lets the active procedure read them, unless nobody
 * captures, and then empties the queue either way.
 */
#include "InputSystem.h"

#include "Engine/Procedure/GameProcedure.h"

KERNEL_RECORD(CInputSystem, tNode)

void CInputSystem::Tick()
{
    if (std::exchange(m_skip, false)) return;
    if (m_capture != Nobody) CGameProcedure::ProcessActiveInput();
    m_queue.clear();
}

bool CInputSystem::IsEventExist(InputEventID id) const
{
    return std::ranges::find(m_queue, id, &InputEvent::id) != m_queue.end();
}

bool CInputSystem::OnTouchDown(const stage::Touch& touch)
{
    MoveTo(touch.at, INPUT_DOWN);
    // A touch at a new place also counts as a move, queued after the down.
    if (m_before != m_at) m_queue.push_back({INPUT_MOVE});
    return true;
}

void CInputSystem::MoveTo(stage::Vec at, InputEventID id)
{
    m_before = std::exchange(m_at, at);
    m_queue.push_back({id});
}
