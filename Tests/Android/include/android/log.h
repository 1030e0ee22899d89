// The phone's log, as far as the client writes to it.
#pragma once

extern "C" {

enum { ANDROID_LOG_INFO = 4, ANDROID_LOG_ERROR = 6 };
int __android_log_write(int priority, const char* tag, const char* text);

} // extern "C"
