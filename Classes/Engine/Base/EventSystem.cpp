/*
 * Queues events and hands each to the handlers of its id, in the order of their registration. Push
 * chooses between two queues by the id. ProcessAllEvent takes at most one event from the delayed
 * queue and then works through the whole other one, including what handlers push meanwhile.
 */
#include "EventSystem.h"

#include "Engine/Base/TimeSystem.h"

KERNEL_RECORD(CEventSystem, tNode)

namespace {

bool MayWait(GAME_EVENT_ID id)
{
    switch (id) {
#define GAME_EVENT(name, id)
#define GAME_EVENT_DELAYED(name, id)                                                                                   \
    case GAME_EVENT_ID::name:                                                                                          \
        return true;
#include "GameEventList.inl"
#undef GAME_EVENT
#undef GAME_EVENT_DELAYED
    default:
        return false;
    }
}

} // namespace

std::string CEventSystem::ArgumentOf(float number)
{
    char text[64];
    // Six digits follow the point, so 1.5 becomes "1.500000". The largest float needs 39 digits
    // before it, which fits in 64 characters.
    return {text, std::to_chars(text, std::end(text), number, std::chars_format::fixed, 6).ptr};
}

void CEventSystem::RegisterEventHandle(GAME_EVENT_ID id, Handler handler)
{
    if (handler) m_handlers[id].push_back(handler);
}

void CEventSystem::Push(EVENT event)
{
    if (MayWait(event.id))
        m_delayed.push_back(std::move(event));
    else
        m_events.push_back(std::move(event));
}

void CEventSystem::ProcessAllEvent()
{
    const uint32_t tick = TimeSystem() ? TimeSystem()->TickCount() : 0;
    if (!m_delayed.empty() && tTimeSystem::CalSubTime(m_lastDelayed, tick) > 1) { // one in two frames
        m_lastDelayed = tick;
        const EVENT event = std::move(m_delayed.front());
        m_delayed.pop_front();
        Dispatch(event);
    }
    for (size_t i = 0; i < m_events.size(); ++i) { // handlers push more; the same one again is nothing new
        const auto before = m_events.begin() + ptrdiff_t(i);
        // Events A, B, A are dispatched as A, B. A copy is passed on, because a push by a handler
        // may move the queue's elements.
        if (std::find(m_events.begin(), before, *before) == before) Dispatch(EVENT(*before));
    }
    m_events.clear();
}

void CEventSystem::Dispatch(const EVENT& event)
{
    const auto handlers = m_handlers.find(event.id);
    if (handlers == m_handlers.end()) return;
    for (size_t i = 0; i < handlers->second.size(); ++i) handlers->second[i](event);
}
