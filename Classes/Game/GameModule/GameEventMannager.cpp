#include "Engine/Base/GameEventMannager.h"

#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModItem.h"
#include "Game/GameModule/Skill/ModSkill.h"
#include "Stage/Log.h"

// The one place where the windows' requests by number meet the modules. A new window takes the typed way, the module's
// own Request_…: there the compiler reads along.

namespace {

using Values = CGameEventMannager::Values;

// False when a value is of another kind than the module takes.
template <auto Method, class C, class R, class... P> bool Call(C* module, R (C::*)(P...), const Values& values)
{
    static_assert(sizeof...(P) <= std::tuple_size_v<Values>);
    return [&]<size_t... I>(std::index_sequence<I...>) {
        if (!(values[I].template Fits<std::remove_cvref_t<P>>() && ...)) return false;
        (module->*Method)(values[I].template To<std::remove_cvref_t<P>>()...);
        return true;
    }(std::index_sequence_for<P...>());
}

struct Request {
    int id;
    const char* name;
    bool (*run)(const Values&);
};

constexpr Request kRequests[] = {
#define REQUEST(id, name, module, function)                                                                            \
    {id, #name, [](const Values& values) {                                                                             \
         using Module = std::remove_pointer_t<decltype(module())>;                                                     \
         return Call<&Module::function>(module(), &Module::function, values);                                          \
     }},
#include "Engine/Base/RequestList.inl"
#undef REQUEST
};

} // namespace

void CGameEventMannager::Run(EVENT_ID id, const Values& values)
{
    const auto* request = std::ranges::lower_bound(kRequests, id, {}, &Request::id);
    if (request == std::end(kRequests) || request->id != id) return;
    if (!request->run(values)) stage::Log::error("%s: a value of the wrong kind", request->name);
}

CGameEventMannager* EventManager()
{
    static auto& manager = *new CGameEventMannager;
    return &manager;
}
