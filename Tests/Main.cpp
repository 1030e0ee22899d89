#include "Host/Window/Window.h"
#include "Stage/Log.h"
#include "Stage/Workers.h"
#include "Tests/Support.h"

#include <csignal>
#include <dlfcn.h>
#include <execinfo.h>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <regex>
#include <sys/stat.h>
#include <sys/statvfs.h>
#include <unistd.h>

// Leaks count unless the graphics driver was loaded: it keeps what it has.
extern "C" int __lsan_is_turned_off() { return host::Window::everOpened(); }

// Races count unless they are that driver's own; and threads of objects that live for ever are not joined in a test.
extern "C" const char* __tsan_default_suppressions() { return "race:swrast_dri.so\nmutex:swrast_dri.so"; }
extern "C" const char* __tsan_default_options() { return "report_thread_leaks=0"; }

namespace test {

namespace {

thread_local size_t allocated = 0;

struct Failure {
    std::atomic<Call> call = Call::Any;
    std::atomic<int> left = 0, seen = 0;
    std::atomic<bool> deadly = false;
    std::array<std::atomic<bool>, 1024> written = {}; // files that were opened for it
} failure;

struct Lines {
    std::mutex lock;
    std::vector<std::string> expected, unexpected;
    std::set<std::string> met;
} lines;

std::string currentFolder;

void see(bool error, std::string_view text)
{
    std::lock_guard guard(lines.lock);
    for (const auto& part : lines.expected)
        if (text.find(part) != std::string_view::npos) {
            lines.met.insert(part);
            return;
        }
    if (error) lines.unexpected.emplace_back(text);
}

// Each test answers for its own lines in the log and leaves nothing behind.
class Watcher : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override
    {
        std::lock_guard guard(lines.lock);
        lines.expected.clear();
        lines.unexpected.clear();
        lines.met.clear();
    }
    void OnTestEnd(const testing::TestInfo&) override
    {
        failCall(Call::Any, 0);
        leaveRoom(-1);
        if (!currentFolder.empty()) std::filesystem::remove_all(std::exchange(currentFolder, ""));
        std::lock_guard guard(lines.lock);
        for (const auto& line : lines.unexpected) ADD_FAILURE() << "unexpected error in the log: " << line;
        for (const auto& part : lines.expected) EXPECT_TRUE(lines.met.contains(part)) << "not in the log: " << part;
    }
};

void* counted(size_t size, size_t alignment = 0)
{
    ++allocated;
    return alignment ? std::aligned_alloc(alignment, (size + alignment - 1) / alignment * alignment)
                     : std::malloc(size);
}

void* orThrow(void* memory) { return memory ? memory : throw std::bad_alloc(); }

// Whether this call is the one that is to fail.
bool fails(Call call)
{
    if (failure.call != Call::Any && failure.call != call) return false;
    ++failure.seen;
    if (failure.left <= 0 || --failure.left > 0) return false;
    if (failure.deadly) kill(getpid(), SIGKILL);
    errno = ENOSPC;
    return true;
}

template <class F> F real(F, const char* name) { return reinterpret_cast<F>(dlsym(RTLD_NEXT, name)); }

} // namespace

void expectLog(std::string part)
{
    std::lock_guard guard(lines.lock);
    lines.expected.push_back(std::move(part));
}

std::set<std::string>& Alone::suites()
{
    static std::set<std::string> all;
    return all;
}

size_t allocations() { return allocated; }

void failCall(Call call, int nth)
{
    failure.left = 0;
    failure.call = call;
    failure.seen = 0;
    failure.left = nth;
}

void dieAtCall(int nth)
{
    failure.deadly = true;
    failCall(Call::Any, nth);
}

int callsSeen() { return failure.seen; }

static std::atomic<int64_t> room = -1;
void leaveRoom(int64_t bytes) { room = bytes; }

bool sanitized() { return dlsym(RTLD_DEFAULT, "__asan_init"); }

std::string folder()
{
    if (currentFolder.empty()) {
        std::string name = (std::filesystem::temp_directory_path() / "client-test-XXXXXX").string();
        currentFolder = std::string(mkdtemp(name.data())) + "/";
    }
    return currentFolder;
}

} // namespace test

// Every form of new, or the sanitizers take one for another.
void* operator new(size_t size) { return test::orThrow(test::counted(size)); }
void* operator new[](size_t size) { return test::orThrow(test::counted(size)); }
void* operator new(size_t size, const std::nothrow_t&) noexcept { return test::counted(size); }
void* operator new[](size_t size, const std::nothrow_t&) noexcept { return test::counted(size); }
void* operator new(size_t size, std::align_val_t a) { return test::orThrow(test::counted(size, size_t(a))); }
void* operator new[](size_t size, std::align_val_t a) { return test::orThrow(test::counted(size, size_t(a))); }
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete[](void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }
void operator delete[](void* memory, size_t) noexcept { std::free(memory); }
void operator delete(void* memory, const std::nothrow_t&) noexcept { std::free(memory); }
void operator delete[](void* memory, const std::nothrow_t&) noexcept { std::free(memory); }
void operator delete(void* memory, std::align_val_t) noexcept { std::free(memory); }
void operator delete[](void* memory, std::align_val_t) noexcept { std::free(memory); }
void operator delete(void* memory, size_t, std::align_val_t) noexcept { std::free(memory); }
void operator delete[](void* memory, size_t, std::align_val_t) noexcept { std::free(memory); }

// The system calls that can fail for want of space or rights, made to fail on demand, in the client's library too.
extern "C" {

int open(const char* path, int flags, ...)
{
    static const auto next = test::real(&open, "open");
    va_list rest;
    va_start(rest, flags);
    const int mode = flags & (O_CREAT | O_TMPFILE) ? va_arg(rest, int) : 0;
    va_end(rest);
    const bool writes = flags & (O_WRONLY | O_RDWR);
    const int file = writes && test::fails(test::Call::Open) ? -1 : next(path, flags, mode);
    if (file >= 0 && file < int(test::failure.written.size())) test::failure.written[size_t(file)] = writes;
    return file;
}

int close(int file)
{
    static const auto next = test::real(&close, "close");
    const bool written =
        file >= 0 && file < int(test::failure.written.size()) && test::failure.written[size_t(file)].exchange(false);
    const bool failed = written && test::fails(test::Call::Close);
    return next(file) != 0 || failed ? -1 : 0;
}

ssize_t write(int file, const void* data, size_t size)
{
    static const auto next = test::real(&write, "write");
    return test::fails(test::Call::Write) ? -1 : next(file, data, size);
}

int fsync(int file)
{
    static const auto next = test::real(&fsync, "fsync");
    return test::fails(test::Call::Flush) ? -1 : next(file);
}

int syncfs(int file) noexcept
{
    static const auto next = test::real(&syncfs, "syncfs");
    return test::fails(test::Call::Flush) ? -1 : next(file);
}

int rename(const char* from, const char* to) noexcept
{
    static const auto next = test::real(&rename, "rename");
    return test::fails(test::Call::Rename) ? -1 : next(from, to);
}

int mkdir(const char* path, mode_t mode) noexcept
{
    static const auto next = test::real(&mkdir, "mkdir");
    return test::fails(test::Call::MakeFolder) ? -1 : next(path, mode);
}

int statvfs(const char* path, struct statvfs* disk) noexcept
{
    static const auto next = test::real(&statvfs, "statvfs");
    const int result = next(path, disk);
    if (const int64_t left = test::room; left >= 0) disk->f_bavail = fsblkcnt_t(left) / disk->f_frsize;
    return result;
}

} // extern "C"

namespace {

// For ctest: an entry a suite, since starting a process takes longer than most tests, or an entry a test where each
// needs its own. The tests' names are labels.
int listTests(const std::string& program, const char* file)
{
    std::ofstream list(file);
    const auto entry = [&](const std::string& name, const std::string& tests, int cost) {
        list << "add_test([[" << name << "]] ${emulator} [[" << program << "]] [[" << tests << "]])\n"
             << "set_tests_properties([[" << name << "]] PROPERTIES LABELS [[" << tests << "]] COST " << cost
             << " WORKING_DIRECTORY [[" << std::filesystem::current_path().string() << "]])\n";
    };
    constexpr int kFirst = 1000; // some of these wait long; then come the suites with the most tests
    const auto& all = *testing::UnitTest::GetInstance();
    for (int i = 0; i < all.total_test_suite_count(); ++i) {
        const auto& suite = *all.GetTestSuite(i);
        const std::string name = suite.name();
        std::string tests;
        for (int j = 0; j < suite.total_test_count(); ++j) {
            const auto test = name + "." + suite.GetTestInfo(j)->name();
            if (test::Alone::suites().contains(name))
                entry(test, test, kFirst);
            else
                tests += (tests.empty() ? "" : ";") + test;
        }
        if (!tests.empty()) entry(name, tests, suite.total_test_count());
    }
    return list.flush() ? 0 : 1;
}

// What is wanted of an entry's tests, in the form that the test library takes.
std::string wanted(std::stringstream tests)
{
    const char* only = getenv("ONLY");
    std::string filter;
    for (std::string test; std::getline(tests, test, ';');)
        if (!only || std::regex_search(test, std::regex(only))) filter += test + ":";
    return filter;
}

} // namespace

// A crash that comes once in a thousand runs has to say where it was. The sanitizers say it themselves.
void traceCrashes()
{
    void* frame;
    backtrace(&frame, 1); // the first call loads what the others need
    for (const int signal : {SIGSEGV, SIGBUS, SIGFPE, SIGABRT}) {
        struct sigaction now = {};
        sigaction(signal, nullptr, &now);
        if (now.sa_handler != SIG_DFL) continue;
        now.sa_flags = int(SA_RESETHAND | SA_NODEFER);
        now.sa_handler = [](int number) {
            void* frames[64];
            backtrace_symbols_fd(frames, backtrace(frames, 64), STDERR_FILENO);
            raise(number);
        };
        sigaction(signal, &now, nullptr);
    }
}

// Without words it is a plain test program, for a debugger.
int main(int count, char** words)
{
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    setenv("LP_NUM_THREADS", "0", 1); // the driver's own threads have crashed, once in thousands of runs
    setenv("MESA_SHADER_CACHE_DISABLE", "true", 1);
    if (std::filesystem::exists("/dev/shm")) setenv("TMPDIR", "/dev/shm", 0); // flushing a disk takes its time
    setenv("TZ", "CST-8", 1);                                                 // windows show local time
    setenv("CLIENT_SEED", "1", 1);
    unsetenv("LD_PRELOAD"); // a sanitizer's: other programs start without it
    setenv("XDG_RUNTIME_DIR", std::filesystem::temp_directory_path().c_str(), 0);
    testing::InitGoogleTest(&count, words);
    testing::UnitTest::GetInstance()->listeners().Append(new test::Watcher);
    stage::Log::watch(test::see);
    traceCrashes();
    if (count > 2 && std::string_view(words[1]) == "--list") return listTests(words[0], words[2]);
    if (count > 1) testing::GTEST_FLAG(filter) = wanted(std::stringstream(words[1]));
    const int result = RUN_ALL_TESTS();
    stage::Workers::End(); // the libraries that they use go next
    return result;
}
