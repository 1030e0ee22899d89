// One attempt to fetch something over http or https. What is tried again, and who hears of it, is the downloader's.
#pragma once
#include "Engine/Load/Downloader.h"

ARRIVAL FetchFile(const Transfer& transfer);
ARRIVAL FetchArchive(const Transfer& transfer, std::chrono::milliseconds connect); // goes on where one has ended
void RemoveArchive(const std::string& archive);
