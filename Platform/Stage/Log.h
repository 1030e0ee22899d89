// The client's log: any thread, any length, from before the first frame to the last destructor.
#pragma once

namespace stage::Log {

[[gnu::format(printf, 1, 2)]] void line(const char* format, ...);
[[gnu::format(printf, 1, 2)]] void error(const char* format, ...);
[[gnu::format(printf, 1, 2)]] void once(const char* format, ...); // an error that is met again and again
void text(std::string_view);                                      // a line that is data, never a format
void ordinary(bool on);                                           // errors stay
void watch(std::function<void(bool error, std::string_view)>);    // tests; an empty function ends it

} // namespace stage::Log
