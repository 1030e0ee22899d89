// The game server of this machine, for one test. A mistake in its script fails the test.
#pragma once

#include "ClientNet/Source/ServerNet.h"
#include "LocalServer.h"
#include "Stage/Host.h"
#include "Tests/Support.h"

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

    // The same by the test's own clock. What either side has said by now arrives before that goes on, or a busy machine
    // would make the line slow. What went with a lost one never does.
    void CatchUp()
    {
        const auto hasArrived = [this] {
            int64_t heard = 0, said = 0;
            for (std::string& line : Tell(double(stage::Host::nowMs()) / 1'000)) {
                if (line.empty()) throw std::runtime_error("the server has ended");
                if (line.starts_with(". "))
                    std::istringstream(line.substr(2)) >> heard >> said;
                else
                    m_Heard.push_back(std::move(line));
            }
            const int64_t onTheWay = Net()->BytesSent() - heard, back = said - Net()->BytesReceived();
            if (SOCKET_BREAK_FLAG || Net()->Socket() < 0) m_nLost = onTheWay, m_nLostBack = back;
            return onTheWay <= m_nLost && back <= m_nLostBack;
        };
        if (!test::until(hasArrived, [] {})) throw std::runtime_error("something never arrives");
    }

    std::string Received() // the next request as Python shows it, "27157, 2, '阿木'"
    {
        if (m_Heard.empty()) return ReadLine();
        std::string first = std::move(m_Heard.front());
        m_Heard.pop_front();
        return first;
    }
    bool HasReceived() { return !m_Heard.empty() || HasLine(); }

private:
    static std::vector<std::string> Command(std::vector<std::string> options, const std::string& script)
    {
        options.insert(options.begin(), "GameServer");
        options.push_back(script);
        return options;
    }
    int m_port = 0;
    std::deque<std::string> m_Heard;
    int64_t m_nLost = Net()->BytesSent(), m_nLostBack = -Net()->BytesReceived(); // bytes, or meant for another server
};
