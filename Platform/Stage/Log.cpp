#include "Stage/Log.h"

#ifdef __ANDROID__
#include <android/log.h>
#endif

namespace stage::Log {

namespace {

constexpr size_t kLongestPiece = 4000; // the phone's log cuts what is longer

struct Book {
    std::mutex lock;
    std::atomic<bool> ordinary = true;
    std::function<void(bool, std::string_view)> watcher;
    std::set<std::string> said; // once
};

Book& book()
{
    static auto& one = *new Book; // other threads still write while the process ends
    return one;
}

void writePiece(bool error, const std::string& piece)
{
#ifdef __ANDROID__
    __android_log_write(error ? ANDROID_LOG_ERROR : ANDROID_LOG_INFO, "main", piece.c_str());
#else
    std::fprintf(stderr, "%s%s\n", error ? "E main: " : "main: ", piece.c_str());
#endif
}

// Where to cut so that no character is torn apart.
size_t pieceLength(std::string_view text)
{
    if (text.size() <= kLongestPiece) return text.size();
    size_t end = kLongestPiece;
    while (end > kLongestPiece - 4 && (text[end] & 0xC0) == 0x80) --end;
    return end;
}

void write(bool error, std::string_view text)
{
    if (!error && !book().ordinary) return;
    std::lock_guard guard(book().lock);
    if (book().watcher) book().watcher(error, text);
    do {
        const size_t length = pieceLength(text);
        writePiece(error, std::string(text.substr(0, length)));
        text.remove_prefix(length);
    } while (!text.empty());
}

std::string filled(const char* format, va_list values)
{
    va_list again;
    va_copy(again, values);
    std::string text(std::max(0, std::vsnprintf(nullptr, 0, format, values)), '\0');
    std::vsnprintf(text.data(), text.size() + 1, format, again);
    va_end(again);
    return text;
}

} // namespace

void line(const char* format, ...)
{
    va_list values;
    va_start(values, format);
    write(false, filled(format, values));
    va_end(values);
}

void error(const char* format, ...)
{
    va_list values;
    va_start(values, format);
    write(true, filled(format, values));
    va_end(values);
}

void once(const char* format, ...)
{
    va_list values;
    va_start(values, format);
    const std::string text = filled(format, values);
    va_end(values);
    std::unique_lock guard(book().lock);
    const bool isNew = book().said.insert(text).second;
    guard.unlock();
    if (isNew) write(true, text);
}

void text(std::string_view text) { write(false, text); }
void ordinary(bool on) { book().ordinary = on; }

void watch(std::function<void(bool, std::string_view)> watcher)
{
    std::lock_guard guard(book().lock);
    book().watcher = std::move(watcher);
}

} // namespace stage::Log
