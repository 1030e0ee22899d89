#include "SelectIO.h"

#include "Message.h"
#include "ServerNet.h"
#include "Stage/Log.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <linux/sockios.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/ioctl.h>
#include <sys/socket.h>
#include <unistd.h>

using namespace std::chrono_literals;
using stage::Log::error;
using stage::Log::line;

namespace {

constexpr size_t kLongestMessage = FLASH_MSG::kHeader + FLASH_MSG::kMostParameters;

template <class T> bool Set(int socket, int level, int option, const T& value)
{
    return setsockopt(socket, level, option, &value, sizeof value) == 0;
}

// Closing resets the connection at once.
void DontLinger(int socket) { Set(socket, SOL_SOCKET, SO_LINGER, linger{1, 0}); }

// Else what was said last, such as a claim, would end with the connection.
void WaitUntilHeard(int socket)
{
    const auto end = std::chrono::steady_clock::now() + 2s;
    int bytes = 0;
    while (ioctl(socket, SIOCOUTQ, &bytes) == 0 && bytes > 0 && std::chrono::steady_clock::now() < end)
        std::this_thread::sleep_for(10ms);
}

// Without it a connection would die unnoticed: an idle one by the keep-alive's measure, one that sends by the last.
void sockfdalive(int socket, std::chrono::milliseconds silence)
{
    if (!Set(socket, SOL_SOCKET, SO_KEEPALIVE, 1))
        error("setsockopt(sockfd,SOL_SOCKET,SO_KEEPALIVE,(void *)&keepAlive,sizeof(keepAlive)) failed！");
    if (!Set(socket, SOL_TCP, TCP_KEEPIDLE, 30))
        error("setsockopt(sockfd,SOL_TCP,TCP_KEEPIDLE,(void *)&keepIdle,sizeof(keepIdle)) failed！");
    if (!Set(socket, SOL_TCP, TCP_KEEPINTVL, 5))
        error("setsockopt(sockfd,SOL_TCP,TCP_KEEPINTVL,(void *)&keepInterval,sizeof(keepInterval)) failed！");
    if (!Set(socket, SOL_TCP, TCP_KEEPCNT, 3))
        error("setsockopt(sockfd,SOL_TCP,TCP_KEEPCNT,(void *)&keepCount,sizeof(keepCount)) failed！");
    if (!Set(socket, SOL_TCP, TCP_USER_TIMEOUT, unsigned(silence.count()))) error("setsockopt err:%d", errno);
}

void SetConnected(int socket, std::chrono::milliseconds silence)
{
    DontLinger(socket);
    sockfdalive(socket, silence);
    if (!Set(socket, SOL_SOCKET, SO_SNDBUF, 204'800) || !Set(socket, SOL_SOCKET, SO_RCVBUF, 1'024'000))
        error("setsockopt err:%d", errno);
    if (!Set(socket, SOL_SOCKET, SO_RCVTIMEO, timeval{15, 0})) error("setsockopt  SO_RCVTIMEO err:%d", errno);
    if (!Set(socket, SOL_SOCKET, SO_SNDTIMEO, timeval{15, 0})) error("setsockopt SO_SNDTIMEO err:%d", errno);
}

int PendingError(int socket)
{
    int code = 0;
    socklen_t size = sizeof code;
    return getsockopt(socket, SOL_SOCKET, SO_ERROR, &code, &size) == 0 ? code : errno;
}

// 0, also when the connection is still being made, or the error.
int StartConnect(int socket, const std::string& address, int port)
{
    sockaddr_in server{.sin_family = AF_INET, .sin_port = htons(port)};
    if (inet_pton(AF_INET, address.c_str(), &server.sin_addr) != 1) return EINVAL;
    if (connect(socket, reinterpret_cast<sockaddr*>(&server), sizeof server) == 0) return 0;
    return errno == EINPROGRESS || errno == EINTR ? 0 : errno;
}

// Waits until a started connection stands or has failed: 0 or the error. A signal doesn't end the wait.
int FinishedConnect(int socket, const std::stop_token& stop)
{
    const auto end = std::chrono::steady_clock::now() + 20s;
    while (!stop.stop_requested() && std::chrono::steady_clock::now() < end) {
        pollfd file{socket, POLLOUT, 0};
        const int ready = poll(&file, 1, 50); // short, to hear of a stop
        if (ready > 0) return PendingError(socket);
        if (ready < 0 && errno != EINTR) return errno;
    }
    return ETIMEDOUT;
}

} // namespace

CWDoubleBuff::CWDoubleBuff(size_t half) : m_Half(half)
{
    m_Waiting.reserve(half);
    m_Sending.reserve(half);
}

size_t CWDoubleBuff::Write(std::string_view bytes)
{
    std::lock_guard lock(m_Lock);
    if (bytes.size() >= m_Half - m_Waiting.size()) return 0;
    m_Waiting += bytes;
    return bytes.size();
}

bool CWDoubleBuff::Switch()
{
    std::lock_guard lock(m_Lock);
    if (m_Waiting.empty() || IsDataWaiting()) return false;
    m_Sending.clear();
    m_Sent = 0;
    m_Sending.swap(m_Waiting);
    return true;
}

IOKEY::IOKEY(int socket, std::string address, size_t sendHalf)
    : socket(socket),
      address(std::move(address)),
      output(std::max(sendHalf, kLongestMessage + 1))
{}

IOKEY::~IOKEY()
{
    line("IOKEY release by sock:%d", socket);
    close(socket);
}

CBell::CBell() : file(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)) {}

CBell::~CBell() { close(file); }

void CBell::Ring() const { eventfd_write(file, 1); }

void CBell::Hush() const
{
    eventfd_t rung;
    eventfd_read(file, &rung);
}

CSelectIO::CSelectIO(CGameNet& owner) : m_Owner(owner) {}

CSelectIO::~CSelectIO() { CSelectIO::End(); }

int CSelectIO::Begin(const NetSetup& setup)
{
    if (m_bRun || setup.slots == 0) return 0;
    if (std::min({m_ToReceive.file, m_ToSend.file, m_ToConnect.file}) < 0) {
        error("failed to eventfd in selectio begin()");
        return 0;
    }
    if (setup.port != 0 && (m_Listener = Listen(setup.port)) < 0) return 0;
    m_Setup = setup;
    m_Slots = setup.slots;
    m_bRun = true;
    m_Threads.emplace_back(&CSelectIO::RecvThread, this);
    m_Threads.emplace_back(&CSelectIO::SendThread, this);
    m_Threads.emplace_back(&CSelectIO::ConnectThread, this);
    return 1;
}

void CSelectIO::End()
{
    if (!m_bRun.exchange(false)) return;
    Stir();
    line("Client End");
    for (auto& thread : m_Threads) thread.join();
    m_Threads.clear();
    if (m_Listener >= 0) close(std::exchange(m_Listener, -1));

    std::vector<Key> keys;
    {
        std::lock_guard lock(m_Lock);
        m_Slots = 0; // whoever is still connecting finds no room
        keys = m_Keys;
    }
    for (const Key& key : keys) {
        WaitUntilHeard(key->socket);
        Close(key);
    }
    line("Clent exit");
}

void CSelectIO::SetPace(const NetPace& pace)
{
    std::lock_guard lock(m_Lock);
    m_Pace = pace;
}

NetPace CSelectIO::Pace()
{
    std::lock_guard lock(m_Lock);
    return m_Pace;
}

int CSelectIO::Listen(int port)
{
    const int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (socket < 0) {
        error("failed to socket in selectio begin(), errno = %d, %s", errno, strerror(errno));
        return -1;
    }
    const sockaddr_in here{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {INADDR_ANY}};
    if (bind(socket, reinterpret_cast<const sockaddr*>(&here), sizeof here) < 0)
        error("port %d has used!", port);
    else if (listen(socket, 100) < 0)
        error("failed to listen! port = %d ,%s", port, strerror(errno));
    else
        return socket;
    close(socket);
    return -1;
}

CSelectIO::Key CSelectIO::Open(const std::string& address)
{
    const int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    line("Connect sock:%d IP:%s", socket, address.c_str());
    return socket < 0 ? nullptr : std::make_shared<IOKEY>(socket, address, m_Setup.sendHalf);
}

int CSelectIO::Connect(const std::string& address, int port, std::stop_token stop)
{
    const Key key = Open(address);
    int failed = key ? StartConnect(key->socket, address, port) : errno;
    if (!failed) failed = FinishedConnect(key->socket, stop);
    if (failed) {
        line(" +-Connect Server Error:%d, IP:%s,Port:%lu", failed, address.c_str(), (unsigned long)port);
        return -1;
    }
    if (fcntl(key->socket, F_SETFL, 0) < 0) error("fcntl  err:%d", errno);
    SetConnected(key->socket, Pace().silence);
    return Adopt(key, IOKEY::Connected);
}

int CSelectIO::NonblockConnect(const std::string& address, int port)
{
    const Key key = Open(address);
    if (!key || StartConnect(key->socket, address, port) != 0) {
        line("noblock connect failed!");
        return -1;
    }
    DontLinger(key->socket);
    sockfdalive(key->socket, Pace().silence);
    return Adopt(key, IOKEY::Connecting);
}

void CSelectIO::Accept()
{
    int socket;
    while ((socket = accept4(m_Listener, nullptr, nullptr, SOCK_CLOEXEC)) >= 0) {
        const Key key = std::make_shared<IOKEY>(socket, "", m_Setup.sendHalf);
        const NetPace pace = Pace();
        if (!Set(socket, SOL_SOCKET, SO_SNDBUF, pace.sendBuffer) ||
            !Set(socket, SOL_SOCKET, SO_RCVBUF, pace.receiveBuffer)) {
            error("setsockopt err:%d", errno);
            continue;
        }
        DontLinger(socket);
        sockfdalive(socket, pace.silence);
        Adopt(key, IOKEY::Connecting);
    }
}

int CSelectIO::Adopt(const Key& key, IOKEY::State state)
{
    {
        std::lock_guard lock(m_Lock);
        if (m_Keys.size() >= m_Slots) {
            error("连接时，得不到空闲IOKEY，IOKEY池已满 关闭socket:%d", key->socket);
            return -1;
        }
        m_Keys.push_back(key);
    }
    line("Connect socket = %d finished", key->socket);
    m_Owner.Accept(key->socket);
    key->state = state; // only now do the threads see it, or the owner would miss the first bytes
    Stir();
    return key->socket;
}

CSelectIO::Key CSelectIO::GetKey(int socket)
{
    std::lock_guard lock(m_Lock);
    const auto found = std::ranges::find(m_Keys, socket, &IOKEY::socket);
    return found == m_Keys.end() ? nullptr : *found;
}

std::string CSelectIO::IP(int socket)
{
    const Key key = GetKey(socket);
    return key ? key->address : "";
}

int CSelectIO::SendCmdMsg(int socket, FLASH_MSG* message)
{
    if (!message || socket == -1) return -1;
    if (!message->HasData()) {
        error("消息发送包写入select缓冲时，分配的无效的数据段!");
        return 0;
    }
    return Queue(socket, {message->Packet(), message->TotalSize()}, __func__);
}

int CSelectIO::SendBuff(int socket, const char* bytes, int length)
{
    if (!bytes || socket == -1) return -1;
    return Queue(socket, {bytes, size_t(std::max(length, 0))}, __func__);
}

int CSelectIO::Queue(int socket, std::string_view bytes, const char* function)
{
    const Key key = GetKey(socket);
    if (!key) {
        line("can't find IOKEY from hash socket map sock:%d files:%s  func:%s line: %d ", socket,
             "Classes/ClientNet/Source/SelectIO", function, __LINE__);
        return -1;
    }
    const size_t taken = key->output.Write(bytes);
    if (taken == 0) error("双缓冲剩余空间不足,或者传入的buff的大小<=0");
    m_ToSend.Ring();
    return taken;
}

void CSelectIO::Break(int socket)
{
    if (const Key key = GetKey(socket)) {
        line("IOKEY Close Break socket %d", socket);
        Close(key);
    }
    std::unique_lock lock(m_Lock);
    m_Told.wait(lock, [&] { return std::ranges::count(m_Closing, socket) == 0; });
}

// Several threads may come here with one connection: the first closes it.
void CSelectIO::Close(const Key& key)
{
    {
        std::lock_guard lock(m_Lock);
        if (std::erase(m_Keys, key) == 0) return;
        m_Closing.push_back(key->socket);
    }
    line("SelectID Close sock:%d", key->socket);
    m_Owner.Break(key->socket);
    line("m_pGameNet Break()");
    shutdown(key->socket, SHUT_RDWR);
    line("close socket =%d ", key->socket);
    std::lock_guard lock(m_Lock);
    std::erase(m_Closing, key->socket);
    m_Told.notify_all();
}

void CSelectIO::Stir()
{
    for (const CBell* bell : {&m_ToReceive, &m_ToSend, &m_ToConnect}) bell->Ring();
}

// One pass of a thread over the connections that it wants. Until one is ready or the bell rings it rests: a phone's
// battery pays for each time that it wakes.
template <class Wanted, class Use> void CSelectIO::EachReady(const CBell& bell, short events, Wanted wanted, Use use)
{
    std::vector<Key> keys;
    std::vector<pollfd> files;
    {
        std::lock_guard lock(m_Lock);
        for (const Key& key : m_Keys) {
            if (!wanted(*key)) continue;
            keys.push_back(key);
            files.push_back({key->socket, events, 0});
        }
    }
    files.push_back({bell.file, POLLIN, 0});
    files.push_back({m_Listener, POLLIN, 0}); // -1 is passed over
    if (poll(files.data(), files.size(), m_bRun ? -1 : 0) <= 0) return;
    bell.Hush(); // before the next pass looks for what it rang for
    for (size_t i = 0; i < keys.size(); ++i)
        if (files[i].revents && GetKey(keys[i]->socket) == keys[i]) use(keys[i]); // or it has been closed meanwhile
}

void CSelectIO::RecvThread()
{
    std::string chunk(m_Setup.chunk, '\0');
    while (m_bRun) {
        std::this_thread::sleep_for(1ms); // gathers what comes at once into one read
        if (m_Listener >= 0) Accept();
        EachReady(
            m_ToReceive, POLLIN, [](IOKEY& key) { return key.state == IOKEY::Connected; },
            [&](const Key& key) { Receive(key, chunk); });
    }
    line("Recv thread Quit");
}

void CSelectIO::SendThread()
{
    bool isRunning;
    do {
        isRunning = m_bRun;                             // what was said just before the end still goes out
        std::this_thread::sleep_for(Pace().sendPeriod); // gathers a frame's requests into one send
        EachReady(
            m_ToSend, POLLOUT,
            [](IOKEY& key) {
                key.output.Switch();
                return key.state == IOKEY::Connected && key.output.IsDataWaiting();
            },
            [&](const Key& key) { Send(key); });
    } while (isRunning);
    line("Send thread Quit");
}

void CSelectIO::ConnectThread()
{
    while (m_bRun) {
        std::this_thread::sleep_for(Pace().connectPeriod);
        EachReady(
            m_ToConnect, POLLOUT, [](IOKEY& key) { return key.state == IOKEY::Connecting; },
            [&](const Key& key) { FinishConnect(key); });
    }
    line("Connect thread Quit");
}

void CSelectIO::Receive(const Key& key, std::string& chunk)
{
    const int socket = key->socket;
    const ssize_t count = recv(socket, chunk.data(), chunk.size(), MSG_DONTWAIT);
    if (count > 0) {
        m_Owner.Recv(socket, chunk.data(), count); // may close the connection
        return;
    }
    const int code = count < 0 ? errno : 0; // 0: the other side has closed it
    if (code == EAGAIN || code == EINTR || code == EPIPE) return;
    line("%d recv Error %d", socket, code);
    if (code == ECONNRESET)
        line("net break,RecvThread WSAGetLastError is:%d,socket:%d", code, socket);
    else
        line("IOKEY is bClosed,Close(),sock:%d,err %d,line:%d", socket, code, __LINE__);
    if (code == ECONNABORTED)
        line("WSAECONNABORTED 软件错误，或者网络已死，或者协议超时,断开 sock:%d,err %d,line:%d", socket, code,
             __LINE__);
    Close(key);
}

void CSelectIO::Send(const Key& key)
{
    const std::string_view rest = key->output.Read();
    const ssize_t sent = send(key->socket, rest.data(), rest.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
    if (sent >= 0) {
        if (sent == 0) line("Send Return = 0");
        key->output.Delete(sent);
        return;
    }
    const int code = errno;
    if (code == EAGAIN || code == EINTR || code == EPIPE) return; // the receiving thread hears of a broken pipe
    line("IOKEY is bClosed,Close(),sock:%d,err %d,line:%d", key->socket, code, __LINE__);
    if (code == ECONNRESET) line("net break,SendThread WSAGetLastError is:%d,socket:%d", code, key->socket);
    Close(key);
}

void CSelectIO::FinishConnect(const Key& key)
{
    if (const int failed = PendingError(key->socket)) {
        line("noblock connect failed! sock:%d,err %d", key->socket, failed);
        Close(key);
        return;
    }
    m_Owner.OnNoBlockConnect(key->socket);
    key->state = IOKEY::Connected;
    Stir();
}
