// The game server of this machine, for one test. A mistake in its script fails the test.
#pragma once

#include "LocalServer.h"

class GameServer : LocalServer {
public:
    // A name in LocalServer/Scripts, a file, or the script as text.
    explicit GameServer(const std::string& script, const std::vector<std::string>& options = {"--quiet"})
        : LocalServer(Command(options, script))
    {
        const std::string address = ReadAddress();
        m_port = std::atoi(address.c_str() + address.find(':') + 1);
    }

    int Port() const { return m_port; }
    // Its clock, if it is "--paced". All that was due by then is done; gives what it has said meanwhile, the last line
    // as Pace.py says.
    std::vector<std::string> Tell(double seconds)
    {
        Say(std::to_string(seconds));
        std::vector<std::string> lines;
        while (lines.empty() || !(lines.back().empty() || lines.back().starts_with(". "))) lines.push_back(ReadLine());
        return lines;
    }

    std::string Received() { return ReadLine(); } // the next request as Python shows it, "27157, 2, '阿木'"
    bool HasReceived() { return HasLine(); }

private:
    static std::vector<std::string> Command(std::vector<std::string> options, const std::string& script)
    {
        options.insert(options.begin(), "GameServer");
        options.push_back(script);
        return options;
    }
    int m_port = 0;
};
