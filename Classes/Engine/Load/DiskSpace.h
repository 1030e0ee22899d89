// The room on the disk: how much there is, and how it ends for what finds none.
#pragma once
#include "Engine/Load/Downloader.h"

int64_t FreeSpace();

// What has found no room, and how much it needs. A missing picture is asked for every few seconds, and he may pay for
// each byte: so nothing comes before there is enough.
namespace Unplaced {
constexpr int64_t kSpare = 64 << 10; // for the disk's own notes, and for what comes beside it
void Add(const std::string& target, int64_t size);
bool Has(const std::string& target);
} // namespace Unplaced

// Both log it.
ARRIVAL NotWritten(const char* how, const std::string& path); // errno says why
ARRIVAL NoRoom(const Transfer& transfer);
