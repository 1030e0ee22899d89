// Which file counts where a phone has several of one name, and when the older one goes.
//
// Files lie in three places, and are looked for in this order: what the update server has sent since (chunk_res), the
// packages (chunk_001), the app itself. So what lies higher covers what is newer below, and a player would keep old
// prices and old pictures for good. The rule: after its start a phone shows what a fresh one would show. What is
// offered no more goes, unless nothing lies beneath it.
#pragma once
#include "Engine/Load/ResIndex.h"

class strChunk;

// Each belongs to the start: nothing goes while the game uses it. Only files of these two folders ever do, and those
// have nothing of the player's own.
namespace Outdated {
void DropPackages(const strChunk& chunk);                          // that the next release of the app has itself
void DropOfPacket(const std::set<std::string>& next, bool starts); // what the next "updatapacket.zip" lacks
void DropSingle(const ServerInfo& offered);                        // what the server's lists lack
} // namespace Outdated
