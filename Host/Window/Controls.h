// Finds what a player would tap, and helps whoever makes a layout.
#pragma once
#include "Stage/Values.h"

namespace host::Window {

// The middle of a control in pixels from the top left: "Dialog_Login/Button_Close". Nothing when it can't be seen.
std::optional<stage::Vec> find(const std::string& path);
bool chosen(const std::string& path);               // a tab whose page is open
std::string buttons(std::string_view picture = {}); // a line for each path that can be tapped now, or looks like this

void chooseControls();                  // on and off: a click then chooses a control
void moveControl(int key, bool faster); // the chosen one, by the keys of CEditLayout
void readLayouts();                     // all of them, from their files
void readTables();                      // likewise

} // namespace host::Window
