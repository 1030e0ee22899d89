#include "Callbacks.h"

namespace {

struct Named {
    std::string_view name;
    const CCallBack* function;
};

constexpr Named kCallbacks[] = {
#define CALLBACK(name) {#name, &Callbacks::name},
#include "CallbackList.inl"
#undef CALLBACK
};

} // namespace

const CCallBack* G_UICallBackFunc(std::string_view name)
{
    const auto* found = std::ranges::find(kCallbacks, name, &Named::name);
    return found == std::end(kCallbacks) ? nullptr : found->function;
}
