// The way to a game server. A worker goes it, so that nothing else waits; the rest follows on the game thread.
#pragma once

namespace Connect {

// To the server that LoginData names, in place of the present line.
void Start(std::function<void(bool connected)> then);

// The same with an attempt of one's own, which gives a socket, or -1, and may take as long as it likes.
using Attempt = std::function<int(const std::stop_token&)>;
void Start(Attempt attempt, std::function<void(int socket)> then);

void Stop(); // what should follow doesn't. Each start ends the one before in the same way.

} // namespace Connect
