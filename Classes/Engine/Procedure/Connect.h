// The way to a game server. A worker goes it, so that nothing else waits; the rest follows on the game thread.
#pragma once

namespace Connect {

// Gives a socket, or -1. One attempt at a time: each ends the one before.
using Attempt = std::function<int(const std::stop_token&)>;
void Start(Attempt attempt, std::function<void(int socket)> then);
void Start(std::function<void(bool connected)> then); // once, to LoginData's server, in place of the present line
void Stop();                                          // nothing more is heard of it; it ends at once

} // namespace Connect
