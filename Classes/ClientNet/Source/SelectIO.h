// The socket layer: the connections and the three threads that move their bytes. It knows nothing of messages.
#pragma once
#include "SocketLayer.h"

class CGameNet;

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

// Ends the rest of the thread that polls its file.
class CBell {
public:
    CBell();
    ~CBell();
    void Ring() const;
    void Hush() const;

    const int file; // -1: the system has none left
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
    void Stir(); // each thread may have work now
    template <class Wanted, class Use> void EachReady(const CBell&, short events, Wanted, Use);
    void Receive(const Key&, std::string& chunk);
    void Send(const Key&);
    void FinishConnect(const Key&);

    CGameNet& m_Owner;
    NetSetup m_Setup;
    int m_Listener = -1;
    std::atomic<bool> m_bRun = false;
    std::vector<std::thread> m_Threads;
    const CBell m_ToReceive, m_ToSend, m_ToConnect;

    std::mutex m_Lock; // guards all below; never held while the owner is called
    NetPace m_Pace;
    size_t m_Slots = 0;
    std::vector<Key> m_Keys;
    std::vector<int> m_Closing; // sockets whose owner is being told
    std::condition_variable m_Told;
};
