#include "LocalServer.h"

#include <csignal>
#include <fcntl.h>
#include <poll.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

LocalServer::LocalServer(std::vector<std::string> command)
{
    command[0] = SOURCE "LocalServer/" + command[0];
    std::vector<char*> words{const_cast<char*>("/usr/bin/python3"), const_cast<char*>("-B")};
    for (auto& word : command) words.push_back(word.data());
    words.push_back(nullptr);

    int output[2], input[2];
    if (pipe2(output, O_CLOEXEC) < 0 || pipe2(input, O_CLOEXEC) < 0)
        throw std::system_error(errno, std::generic_category());
    fcntl(output[1], F_SETPIPE_SZ, 1 << 20); // so that it never waits for a test that reads late
    m_output = output[0];
    m_process = fork();
    if (m_process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        dup2(input[0], STDIN_FILENO);
        dup2(output[1], STDOUT_FILENO);
        execv(words[0], words.data());
        _exit(127);
    }
    close(output[1]);
    close(input[0]);
    m_input = input[1];
}

LocalServer::~LocalServer()
{
    int status = 0;
    kill(m_process, SIGTERM);
    waitpid(m_process, &status, 0);
    close(m_input);
    close(m_output);
    EXPECT_EQ(status, 0) << "the server failed";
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
