// The game server of this machine, for one test. A mistake in its script fails the test.
#pragma once

#include "LocalServer.h"

class GameServer : LocalServer {
public:
    // A name in LocalServer/Scripts, a file, or the script as text.
    explicit GameServer(const std::string& script) : LocalServer({"GameServer.py", "--quiet", script})
    {
        const std::string address = ReadAddress();
        m_port = std::atoi(address.c_str() + address.find(':') + 1);
    }

    int Port() const { return m_port; }
    std::string Received() { return ReadLine(); } // the next request as Python shows it, "27157, 2, '阿木'"
    bool HasReceived() { return HasLine(); }

private:
    int m_port = 0;
};
