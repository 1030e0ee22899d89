// Finds what a player would tap.
#pragma once
#include "Stage/Values.h"

namespace host::Window {

// The middle of a control in pixels from the top left: "Dialog_Login/Button_Close". Nothing when it can't be seen.
std::optional<stage::Vec> find(std::string path);

} // namespace host::Window
