#include "Callbacks.h"

#include "CallbacksLogin.h"
#include "PackageAward.h"
#include "Stage/Log.h"

namespace {

struct Named {
    std::string_view name;
    UICallBack function;
};

constexpr Named kCallbacks[] = {
#define CALLBACK(name) {#name, CallBack<&name>},
#define CALLBACK_LATER(name) {#name, nullptr},
#include "CallbackList.inl"
#undef CALLBACK
#undef CALLBACK_LATER
};

} // namespace

UICallBack G_UICallBackFunc(std::string_view name)
{
    const auto* found = std::ranges::find(kCallbacks, name, &Named::name);
    if (found == std::end(kCallbacks)) return nullptr;
    static auto& said = *new std::set<std::string_view>;
    if (!found->function && said.insert(found->name).second) stage::Log::line("not built yet: %s", found->name.data());
    return found->function;
}
