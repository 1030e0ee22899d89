// Game events: pushed by anybody, dispatched once a frame to whoever has registered for them.
#pragma once
#include "Engine/Base/Kernel.h"

enum class GAME_EVENT_ID {
#define GAME_EVENT(name, id) name = id,
#define GAME_EVENT_DELAYED(name, id) name = id,
#include "GameEventList.inl"
#undef GAME_EVENT
#undef GAME_EVENT_DELAYED
};

struct EVENT {
    GAME_EVENT_ID id{};
    std::vector<std::string> arguments;
    bool operator==(const EVENT&) const = default;
};

class CEventSystem : public tSystem<CEventSystem> {
    KERNEL_CLASS(CEventSystem)

    // A handler stays for good, so it is never an object's that can die.
    using Handler = void (*)(const EVENT&);
    void RegisterEventHandle(GAME_EVENT_ID id, Handler handler);

    template <class... V> void PushEvent(GAME_EVENT_ID id, const V&... values) { Push({id, {ArgumentOf(values)...}}); }
    void PushEvents(std::initializer_list<GAME_EVENT_ID> ids)
    {
        for (const GAME_EVENT_ID id : ids) Push({id, {}});
    }
    void ProcessAllEvent();

private:
    static std::string ArgumentOf(std::string_view text) { return std::string(text); }
    static std::string ArgumentOf(int64_t number) { return std::to_string(number); }
    static std::string ArgumentOf(int number) { return std::to_string(number); }
    static std::string ArgumentOf(float number);
    void Push(EVENT event);
    void Dispatch(const EVENT& event);

    std::map<GAME_EVENT_ID, std::vector<Handler>> m_handlers;
    std::vector<EVENT> m_events;
    std::deque<EVENT> m_delayed;
    uint32_t m_lastDelayed = 0; // the tick in which one was dispatched
};

inline CEventSystem* EventSystem() { return CEventSystem::GetMe(); }
