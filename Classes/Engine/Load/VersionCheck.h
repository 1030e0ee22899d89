// Whether the publisher wants a newer client than this one.
#pragma once

void AskForNewVersion(std::function<void(bool wanted)> then); // from any thread; the answer comes on the game's
// Part by part as numbers: 1.2.10 is higher than 1.2.9, and 1.0.0 higher than 1.0.
bool checkVersionString(std::string_view local, std::string_view remote); // whether the remote one is higher
