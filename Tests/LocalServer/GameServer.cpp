#include "GameServer.h"

#include <csignal>
#include <fcntl.h>
#include <poll.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

GameServer::GameServer(const std::string& script)
{
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) < 0) throw std::system_error(errno, std::generic_category());
    fcntl(ends[1], F_SETPIPE_SZ, 1 << 20); // so that it never waits for a test that reads late
    m_output = ends[0];
    m_process = fork();
    if (m_process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        dup2(ends[1], STDOUT_FILENO);
        execl("/usr/bin/python3", "python3", "-B", SOURCE "LocalServer/GameServer.py", "--quiet", script.c_str(),
              nullptr);
        _exit(127);
    }
    close(ends[1]);
    std::string address = ReadLine();
    m_port = std::atoi(address.c_str() + address.find(':') + 1);
}

GameServer::~GameServer()
{
    int status = 0;
    kill(m_process, SIGTERM);
    waitpid(m_process, &status, 0);
    close(m_output);
    EXPECT_EQ(status, 0) << "the game server's script failed";
}

std::string GameServer::Received() { return ReadLine(); }

std::string GameServer::ReadLine()
{
    size_t end;
    while ((end = m_read.find('\n')) == std::string::npos) {
        pollfd output{m_output, POLLIN, 0};
        char bytes[4096];
        ssize_t count = poll(&output, 1, 10'000) > 0 ? read(m_output, bytes, sizeof bytes) : 0;
        if (count <= 0) {
            ADD_FAILURE() << "nothing more came from the game server";
            return "";
        }
        m_read.append(bytes, count);
    }
    std::string line = m_read.substr(0, end);
    m_read.erase(0, end + 1);
    return line;
}
