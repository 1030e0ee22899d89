#include "UpdateServer.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

static std::vector<std::string> command(const std::string& source, const std::string& served,
                                        std::vector<std::string> options)
{
    options.insert(options.begin(), "UpdateServer");
    options.insert(options.end(), {source, served});
    return options;
}

UpdateServer::UpdateServer(const std::string& source, const std::string& served, std::vector<std::string> options)
    : LocalServer(command(source, served, std::move(options)))
{
    m_address = ReadAddress();
    m_safeAddress = ReadAddress();
}

void UpdateServer::Put(const std::string& path, const std::string& habit, const std::string& content)
{
    std::string request = "PUT " + path + "?" + habit +
                          " HTTP/1.1\r\nConnection: close\r\nContent-Length: " + std::to_string(content.size()) +
                          "\r\n\r\n" + content;
    int port = std::atoi(m_address.c_str() + m_address.rfind(':') + 1);
    int connection = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    sockaddr_in address{AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}, {}};
    char answer[16] = {};
    EXPECT_EQ(connect(connection, reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
    EXPECT_EQ(write(connection, request.data(), request.size()), ssize_t(request.size()));
    EXPECT_EQ(recv(connection, answer, 12, MSG_WAITALL), 12);
    EXPECT_STREQ(answer, "HTTP/1.1 204");
    close(connection);
}
