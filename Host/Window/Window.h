// The desktop's window in place of the phone's: picture, touches, keys and typing. Without a display it works unseen.
#pragma once
#include "Stage/Host.h"

namespace host::Window {

bool open(int w, int h); // false, and one line, when there can be no picture
bool everOpened();
void poll(); // hands on what the player did since the last call
void swap();
bool save(const std::string& png); // what has been drawn, before the swap
void clipboard(const std::string& text);
void close();
stage::HostCalls& calls(); // what a desktop answers

} // namespace host::Window
