// What the own player may say, and when.
#pragma once
#include "Game/Object/Chat/ChatLines.h"

enum NOTICE : int;

bool IsInvalidMsg(std::string_view text);         // there is nothing to read in it
std::string DelStringFlag(std::string_view text); // without its colours

struct ChatWait {
    NOTICE notice{}; // that says why; 0: he needn't wait
    int seconds = 0; // between two lines, for the notice
};
ChatWait MustWait(CHANNEL channel, std::string_view text, const OwnChat& said, int64_t now);
// The same, but for the pause after any line, wherever it was said.
ChatWait MustWaitThere(CHANNEL channel, std::string_view text, const OwnChat& said, int64_t now);
