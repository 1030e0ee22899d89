// The functions that data tables call by name.
#pragma once
#include "Engine/UI/UICallBack.h"

UICallBack G_UICallBackFunc(std::string_view name); // null for a name that nobody has
