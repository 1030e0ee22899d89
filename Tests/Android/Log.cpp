// The phone's log. An error ends the test.
#include <android/log.h>

int __android_log_write(int priority, const char* tag, const char* text)
{
    const bool error = priority >= ANDROID_LOG_ERROR;
    const int written = std::fprintf(stderr, "%s%s: %s\n", error ? "E " : "", tag, text);
    if (error) std::_Exit(1);
    return written;
}
