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

// Whether something happens that another thread or a server does; turn is what goes on meanwhile. Patience counts
// turns, not seconds: on a busy machine everybody has fewer of them.
template <class Happened, class Turn> bool until(const Happened& happened, const Turn& turn)
{
    constexpr int most = 30'000; // half a minute or more
    for (int turns = 0; !happened(); ++turns) {
        if (turns == most) return false;
        turn();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}

std::string folder(); // an empty one for the running test, with "/" at its end; gone at its end

// The tests of a suite run in one process. Where each needs its own, since it starts the game, or looks at something
// that a process does once, the file says so: static const test::Alone alone("Town");
struct Alone {
    explicit Alone(auto... names) { (suites().insert(names), ...); }
    static std::set<std::string>& suites();
};

} // namespace test
