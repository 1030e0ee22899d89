#include "Stage/File.h"

#include <sys/stat.h>
#include <unistd.h>

namespace stage {

File::File(const std::string& path, int flags) : number_(::open(path.c_str(), flags | O_CLOEXEC, 0600)) {}
bool File::close() { return number_ < 0 || ::close(std::exchange(number_, -1)) == 0; }
bool File::flush() { return ::fsync(number_) == 0; }
bool File::empty() { return ::ftruncate(number_, 0) == 0 && ::lseek(number_, 0, SEEK_SET) == 0; }

bool File::flushAround() const
{
#if defined(__ANDROID__) && __ANDROID_API__ < 28 // such phones can only flush every disk
    ::sync();
    return true;
#else
    return ::syncfs(number_) == 0;
#endif
}

int64_t File::size() const
{
    struct stat about;
    return ::fstat(number_, &about) == 0 && S_ISREG(about.st_mode) ? int64_t(about.st_size) : 0;
}

bool File::write(std::string_view data)
{
    while (!data.empty()) {
        const ssize_t done = ::write(number_, data.data(), data.size());
        if (done < 0 && errno == EINTR) continue;
        if (done <= 0) return false;
        data.remove_prefix(size_t(done));
    }
    return true;
}

Bytes File::read() { return read(0, size_t(size())); }

Bytes File::read(int64_t from, size_t most)
{
    Bytes data(most, '\0');
    size_t have = 0;
    while (have < data.size()) {
        const ssize_t got = ::pread(number_, data.data() + have, data.size() - have, from + int64_t(have));
        if (got < 0 && errno == EINTR) continue;
        if (got < 0) return "";
        if (got == 0) break; // it has become shorter meanwhile
        have += size_t(got);
    }
    data.resize(have);
    return data;
}

} // namespace stage
