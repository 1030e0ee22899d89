#include "LocalServer.h"

#include <csignal>
#include <fcntl.h>
#include <poll.h>
#include <sys/prctl.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

// Python takes longer to start than a server does. So it starts once, and forks (Starter.py).
int starter()
{
    static const int line = [] {
        int ends[2];
        if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) < 0)
            throw std::system_error(errno, std::generic_category());
        if (fork() == 0) {
            prctl(PR_SET_PDEATHSIG, SIGKILL);
            dup2(ends[1], STDIN_FILENO);
            dup2(ends[1], STDOUT_FILENO);
            execl("/usr/bin/python3", "python3", "-B", SOURCE "Tests/LocalServer/Starter.py", nullptr);
            _exit(127);
        }
        close(ends[1]);
        return ends[0];
    }();
    return line;
}

int ask(const std::string& what)
{
    char answer[16] = {};
    if (send(starter(), what.data(), what.size(), MSG_NOSIGNAL) < 0 ||
        recv(starter(), answer, sizeof answer - 1, 0) <= 0)
        throw std::runtime_error("no local server can start");
    return std::atoi(answer);
}

} // namespace

LocalServer::LocalServer(const std::vector<std::string>& command)
{
    std::string words;
    for (const auto& word : command) words += word + '\0';

    int output[2], input[2];
    if (pipe2(output, O_CLOEXEC) < 0 || pipe2(input, O_CLOEXEC) < 0)
        throw std::system_error(errno, std::generic_category());
    fcntl(output[1], F_SETPIPE_SZ, 1 << 20); // so that it never waits for a test that reads late
    m_output = output[0];
    m_input = input[1];
    m_process = ask(std::to_string(input[0]) + " " + std::to_string(output[1]) + " " + std::to_string(words.size()) +
                    "\n" + words);
    close(output[1]);
    close(input[0]);
}

LocalServer::~LocalServer()
{
    EXPECT_EQ(ask(std::to_string(m_process) + "\n"), 0) << "the server failed";
    close(m_input);
    close(m_output);
}

void LocalServer::Say(const std::string& line)
{
    if (write(m_input, (line + "\n").data(), line.size() + 1) < 0) ADD_FAILURE() << "the server has ended";
}

std::string LocalServer::ReadAddress()
{
    while (m_read.find('\n') == std::string::npos)
        if (!ReadMore(-1)) throw std::runtime_error("the server ended before it had begun");
    return ReadLine();
}

std::string LocalServer::ReadLine()
{
    size_t end;
    while ((end = m_read.find('\n')) == std::string::npos)
        if (!ReadMore(60'000)) {
            ADD_FAILURE() << "nothing more came from the server";
            return "";
        }
    std::string line = m_read.substr(0, end);
    m_read.erase(0, end + 1);
    return line;
}

bool LocalServer::HasLine()
{
    while (ReadMore(0)) {}
    return m_read.find('\n') != std::string::npos;
}

std::string LocalServer::ReadRest()
{
    while (ReadMore(0)) {}
    return std::exchange(m_read, "");
}

bool LocalServer::ReadMore(int milliseconds)
{
    pollfd output{m_output, POLLIN, 0};
    char bytes[4096];
    ssize_t count = poll(&output, 1, milliseconds) > 0 ? read(m_output, bytes, sizeof bytes) : 0;
    if (count > 0) m_read.append(bytes, count);
    return count > 0;
}
