// The client's connection to the game server: bytes become messages and messages bytes.
#pragma once
#include "SocketLayer.h"

class CJSONMSG;
enum class SENT; // see Requests.h

// 1 when the current connection has been lost and nobody has reacted yet.
extern std::atomic<bool> SOCKET_BREAK_FLAG;

// The owner of a socket layer, whose threads call it. So whoever derives from it calls End in its destructor.
class CGameNet {
public:
    virtual ~CGameNet() = default;
    virtual int Begin(const NetSetup& = {}); // 1, or 0
    virtual void End();
    CNet* SocketLayer() const { return m_Net.get(); } // null until Begin

    virtual void Accept(int socket) {} // a connection begins; nothing of it has been read yet
    virtual void Break(int socket) {}  // it is over: told once
    virtual void OnNoBlockConnect(int socket) {}
    virtual int Recv(int socket, const char* bytes, int length) = 0;

    int Connect(const std::string& address, int port, std::stop_token = {}); // the socket or -1, after 20 s at most
    int NonblockConnect(const std::string& address, int port);
    virtual void ShutDown(int socket);
    int SendCmdMsg(int socket, FLASH_MSG*);
    int SendBuff(int socket, const char* bytes, int length);
    std::string IP(int socket) const;
    int64_t BytesReceived() const { return m_nReceived; }
    int64_t BytesSent() const { return m_nSent; }

protected:
    std::atomic<int64_t> m_nReceived = 0, m_nSent = 0;

private:
    std::unique_ptr<CNet> m_Net;
};

// Cuts what each connection receives into messages.
class CJsonMsgGameNet : public CGameNet {
public:
    void Accept(int socket) override;
    void Break(int socket) override;
    int Recv(int socket, const char* bytes, int length) override;
    virtual int SetMsg(FLASH_MSG*) = 0; // takes a finished message

protected:
    std::mutex m_Lock; // guards the messages being put together, and who is connected
    bool IsConnected(int socket) const { return m_Buffers.contains(socket); }
    virtual void OnBreak(int socket) {} // under the lock

private:
    // The message that arrives.
    struct _BUFFER_TO_MSG {
        struct Free {
            void operator()(FLASH_MSG*) const;
        };
        uint32_t head = 0;
        size_t received = 0, total = 0;
        std::unique_ptr<FLASH_MSG, Free> message; // null for one that is skipped
    };
    bool Frame(int socket, _BUFFER_TO_MSG&, std::string_view chunk);
    bool BeginMessage(int socket, _BUFFER_TO_MSG&);

    std::map<int, _BUFFER_TO_MSG> m_Buffers;
};

class CServerNet : public CJsonMsgGameNet {
public:
    // Both of these steps at once: the socket or -1, after 20 s at most.
    int Connect(const std::string& address, int port);
    int Prepare(const std::string& address, int port, std::stop_token); // a worker waits here, in place of the game
    bool MakeCurrent(int socket); // on the game thread; false, and a lost connection, when it has closed by then
    void ShutDown(int socket = -1) override; // -1: the current one
    int Socket() const { return m_nSocket; } // -1: not connected
    int SendCmdMsg(FLASH_MSG*, SENT = {}, int socket = -1);
    bool m_bMute = false;                               // what is sent is dropped
    int SendJsonMsg(const CJSONMSG& record, SENT = {}); // any record

    void Accept(int socket) override;
    int SetMsg(FLASH_MSG*) override;
    static bool isDelayMsg(const FLASH_MSG&); // what may wait when the game is busy

    void Tick() {} // the protocol has no heartbeat
    void CheckNetHeart() {}
    void SetTickTime(int64_t milliseconds) { m_nTickTime = milliseconds; } // of the server's last sign of life
    int64_t TickTime() const { return m_nTickTime; }

private:
    void OnBreak(int socket) override;

    std::atomic<int> m_nSocket = -1;
    std::atomic<int64_t> m_nTickTime = 0;
};
CServerNet* Net();
