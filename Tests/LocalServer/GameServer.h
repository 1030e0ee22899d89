// The game server of this machine in its own process. A mistake in its script fails the running test.
#pragma once

class GameServer {
public:
    explicit GameServer(const std::string& script); // a name in LocalServer/Scripts, a file, or the script as text
    ~GameServer();
    GameServer(const GameServer&) = delete;

    int Port() const { return m_port; }
    std::string Received(); // the next request as Python shows it, "27157, 2, '阿木'"; waits 10 s for it

private:
    std::string ReadLine();

    int m_process = -1, m_output = -1, m_port = 0;
    std::string m_read;
};
