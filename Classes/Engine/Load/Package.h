// What arrives in one archive: unpacked and checked as a whole, then put in place file by file.
#pragma once
#include "Engine/Load/Downloader.h"

// Where downloads and unpackings grow until they are whole.
namespace Unfinished {
std::string Place();                          // another one with each call
std::string Arrived(const std::string& name); // whole, until the game puts it in its place
bool Drop(const std::string& folder);         // it counts no more, and is removed meanwhile
void Clear();                                 // what an earlier run has left
} // namespace Unfinished

// Unpacks the transfer's target into the folder where it lies.
ARRIVAL uncompress(const Transfer& archive, const Contents& contents);

// Takes the list of files, which has their checksums, off the end of a whole archive.
void DropList(const std::string& archive);
