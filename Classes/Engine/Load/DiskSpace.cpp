#include "Engine/Load/DiskSpace.h"

#include "Stage/Files.h"
#include "Stage/Log.h"

#include <sys/statvfs.h>

using namespace stage;

namespace {

std::mutex s_lock;
std::map<std::string, int64_t> s_needs;

} // namespace

int64_t FreeSpace()
{
    struct statvfs disk;
    const bool tells = ::statvfs(Files::writable().c_str(), &disk) == 0 && disk.f_blocks > 0; // some don't
    return tells ? int64_t(disk.f_bavail) * int64_t(disk.f_frsize) : INT64_MAX;
}

void Unplaced::Add(const std::string& target, int64_t size)
{
    std::lock_guard guard(s_lock);
    s_needs[target] = size + kSpare;
}

bool Unplaced::Has(const std::string& target)
{
    std::lock_guard guard(s_lock);
    const auto known = s_needs.find(target);
    return known != s_needs.end() && FreeSpace() < known->second;
}

ARRIVAL NotWritten(const char* how, const std::string& path)
{
    const int error = errno;
    Log::error("%s %s: %s", how, path.c_str(), std::strerror(error));
    return IsDiskFull(error) ? ARRIVAL::NoSpace : ARRIVAL::Failed;
}

ARRIVAL NoRoom(const Transfer& transfer)
{
    errno = ENOSPC;
    return NotWritten("can not create file", transfer.target);
}
