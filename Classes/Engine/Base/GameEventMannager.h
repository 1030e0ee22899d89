// Numbered requests: a window names what it wants and the module that can do it runs at once.
#pragma once
#include "Engine/Base/UIValue.h"

enum EVENT_ID {
#define REQUEST(id, name, ...) REQUEST_##name = id,
#include "RequestList.inl"
#undef REQUEST
};

class CGameEventMannager {
public:
    using Values = std::array<SParam, kEventValues>;
    // EventManager()->SetGameEvent(REQUEST_UseItem, id); missing values are 0, one of the wrong kind runs nothing
    template <class... V> void SetGameEvent(EVENT_ID id, const V&... values)
    {
        static_assert(sizeof...(V) <= kEventValues);
        Run(id, Values{SParam(values)...});
    }

private:
    static void Run(EVENT_ID id, const Values& values);
};

CGameEventMannager* EventManager();
