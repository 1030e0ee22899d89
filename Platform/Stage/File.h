// An open file of the system, closed at the end of its scope.
#pragma once
#include "Stage/Values.h"

#include <fcntl.h>

namespace stage {

class File {
public:
    File(const std::string& path, int flags); // as open() has them; a new file is for this program alone
    ~File() { close(); }
    File(const File&) = delete;
    File& operator=(const File&) = delete;

    bool opened() const { return number_ >= 0; }
    int64_t size() const;
    Bytes read(); // whole; empty for a folder and the like
    Bytes read(int64_t from, size_t most);
    bool write(std::string_view data);
    bool empty();             // takes what it holds
    bool flush();             // to the disk
    bool flushAround() const; // all that was written on its disk, in one go
    bool close();

private:
    int number_;
};

} // namespace stage
