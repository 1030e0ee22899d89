// What tests of every room share.
#pragma once

namespace test {

// An error line in the log fails the running test, unless the test has said here that it will come.
void expectLog(std::string part);

// Allocations of the calling thread since the program began.
size_t allocations();

// Makes system calls of this process fail: the nth counted from now, or none for 0.
enum class Call { Open, Write, Flush, Close, Rename, MakeFolder, Any };
void failCall(Call, int nth);
void dieAtCall(int nth); // instead of it, as if killed
int callsSeen();         // fallible calls since failCall
void leaveRoom(int64_t); // bytes on the disk; -1: as much as there is

bool sanitized(); // the client is built with the address sanitizer

std::string folder(); // an empty one for the running test, with "/" at its end; gone at its end

// The tests of a suite run in one process. Where each needs its own, since it starts the game, or looks at something
// that a process does once, the file says so: static const test::Alone alone("Town");
struct Alone {
    explicit Alone(auto... names) { (suites().insert(names), ...); }
    static std::set<std::string>& suites();
};

} // namespace test
