// What the messages know of the socket layer that carries them.
#pragma once

class FLASH_MSG;

enum NET_IO_TYPE { NET_IO_SELECT = 2 };

struct NetSetup {
    NET_IO_TYPE type = NET_IO_SELECT;
    int port = 0;             // 0: nobody can connect to us
    size_t slots = 2;         // connections at once
    size_t chunk = 19'456;    // bytes read from a socket at once
    size_t sendHalf = 19'456; // bytes that wait to be sent; the longest message always finds room
};

// May change while the threads run.
struct NetPace {
    std::chrono::milliseconds sendPeriod{5}, connectPeriod{5};
    int receiveBuffer = 104'857'600, sendBuffer = 104'857'600; // of sockets that connect to us
    std::chrono::milliseconds silence{45'000};                 // after which a connection is over, from its beginning
};

class CNet {
public:
    virtual ~CNet() = default;
    virtual int Begin(const NetSetup&) = 0; // 1, or 0
    virtual void End() = 0;
    virtual void SetPace(const NetPace&) = 0;

    // Both give the socket or -1. The first waits, 20 s at most; the second only starts to connect.
    virtual int Connect(const std::string& address, int port, std::stop_token) = 0;
    virtual int NonblockConnect(const std::string& address, int port) = 0;
    virtual void Break(int socket) = 0; // when it returns, the owner's Break has run, whoever closed the connection

    // Nothing is sent at once. They give the bytes taken, 0 when these don't fit, -1 for an unknown socket.
    virtual int SendCmdMsg(int socket, FLASH_MSG*) = 0;
    virtual int SendBuff(int socket, const char* bytes, int length) = 0;

    virtual std::string IP(int socket) = 0;
};
