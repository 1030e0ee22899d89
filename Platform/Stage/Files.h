// Files by name, looked for in a list of folders. From any thread.
#pragma once
#include "Stage/Values.h"

#ifdef __ANDROID__
struct AAssetManager;
#endif

namespace stage::Files {

std::string writable(); // ends with "/"
std::string root();     // the installed resources; ends with "/"
std::string full(const std::string& name);
Bytes read(const std::string& name); // whole; missing and empty are the same, and so below
Bytes begin(const std::string& name, size_t most);
void searchFirst(const std::string& folder);
void searchLast(const std::string& folder);
bool makeFolder(const std::string&);                                    // with its parents
bool replace(const std::string& path, const Bytes&);                    // the old file or the new one, never half
bool putInPlace(const std::string& temporary, const std::string& path); // for what is whole and flushed
std::optional<std::string> join(const std::string& folder, const std::string& name); // for names from outside

#ifdef __ANDROID__
void package(AAssetManager*); // there the installed resources lie in the package
#endif

} // namespace stage::Files
