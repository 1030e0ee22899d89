// The functions that data tables call by name. Each is defined in one of the files in UIState/Callbacks/.
#pragma once
#include "Engine/UI/UICallBack.h"

namespace Callbacks {
#define CALLBACK(name) extern const CCallBack name;
#include "CallbackList.inl"
#undef CALLBACK
} // namespace Callbacks

const CCallBack* G_UICallBackFunc(std::string_view name); // null for a name that nobody has
