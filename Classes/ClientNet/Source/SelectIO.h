// The socket layer: the connections and the three threads that move their bytes. It knows nothing of messages.
#pragma once

class CGameNet;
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
    std::chrono::microseconds wait{10}; // for a socket to be ready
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

// What waits to be sent: the game fills one half while the other goes out.
class CWDoubleBuff {
public:
    explicit CWDoubleBuff(size_t half);

    size_t Write(std::string_view bytes); // all, or 0: the half is never filled to its last byte
    bool Switch();                        // when the sending half is empty and the other isn't
    bool IsDataWaiting() const { return m_Sent < m_Sending.size(); }
    std::string_view Read() const { return std::string_view(m_Sending).substr(m_Sent); }
    void Delete(size_t sent) { m_Sent += sent; }

private:
    const size_t m_Half;
    std::mutex m_Lock; // guards m_Waiting
    std::string m_Waiting, m_Sending;
    size_t m_Sent = 0;
};

// One connection. Its last reference closes the socket, so that the number can't become another file's while a thread
// still uses it.
struct IOKEY {
    enum State { Fresh, Connecting, Connected };

    IOKEY(int socket, std::string address, size_t sendHalf);
    ~IOKEY();

    const int socket;
    const std::string address;
    std::atomic<State> state = Fresh; // the threads leave a fresh one alone
    CWDoubleBuff output;
};

class CSelectIO : public CNet {
public:
    explicit CSelectIO(CGameNet& owner);
    ~CSelectIO() override;

    int Begin(const NetSetup&) override;
    void End() override;
    void SetPace(const NetPace&) override;
    int Connect(const std::string& address, int port, std::stop_token) override;
    int NonblockConnect(const std::string& address, int port) override;
    void Break(int socket) override;
    int SendCmdMsg(int socket, FLASH_MSG*) override;
    int SendBuff(int socket, const char* bytes, int length) override;
    std::string IP(int socket) override;

private:
    using Key = std::shared_ptr<IOKEY>;

    int Listen(int port);
    void Accept();
    Key Open(const std::string& address);
    int Adopt(const Key&, IOKEY::State);
    Key GetKey(int socket);
    int Queue(int socket, std::string_view bytes, const char* function);
    void Close(const Key&);

    void RecvThread();
    void SendThread();
    void ConnectThread();
    NetPace Pace();
    template <class Wanted, class Use> void EachReady(short events, Wanted, Use);
    void Receive(const Key&, std::string& chunk);
    void Send(const Key&);
    void FinishConnect(const Key&);

    CGameNet& m_Owner;
    NetSetup m_Setup;
    int m_Listener = -1;
    std::atomic<bool> m_bRun = false;
    std::vector<std::thread> m_Threads;

    std::mutex m_Lock; // guards all below; never held while the owner is called
    NetPace m_Pace;
    size_t m_Slots = 0;
    std::vector<Key> m_Keys;
    std::vector<int> m_Closing; // sockets whose owner is being told
    std::condition_variable m_Told;
};
