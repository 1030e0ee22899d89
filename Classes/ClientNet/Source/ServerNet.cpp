#include "ServerNet.h"

#include "Commands.h"
#include "JsonRecord.h"
#include "KeepSent.h"
#include "Message.h"
#include "ModuleMgr.h"
#include "Requests.h"
#include "SelectIO.h"
#include "Stage/Log.h"

using stage::Log::error;
using stage::Log::line;

std::atomic<bool> SOCKET_BREAK_FLAG = false;

static std::vector<std::string>* s_pKept = nullptr;
CKeepSent::CKeepSent() : m_Before(std::exchange(s_pKept, nullptr)) {}
CKeepSent::CKeepSent(std::vector<std::string>& packets) : m_Before(std::exchange(s_pKept, &packets)) {}
CKeepSent::~CKeepSent() { s_pKept = m_Before; }

CServerNet* Net()
{
    static auto& net = *new CServerNet;
    return &net;
}

int CGameNet::Begin(const NetSetup& setup)
{
    if (setup.type != NET_IO_SELECT) {
        error("this net type(%d) has not been implemented...!", setup.type);
        return 0;
    }
    m_Net = std::make_unique<CSelectIO>(*this);
    return m_Net->Begin(setup);
}

void CGameNet::End()
{
    if (m_Net) m_Net->End();
}

int CGameNet::Connect(const std::string& address, int port, std::stop_token stop)
{
    if (m_Net) return m_Net->Connect(address, port, stop);
    error("CGameNet::Connect m_Net == NULL");
    return -1;
}

int CGameNet::NonblockConnect(const std::string& address, int port)
{
    return m_Net ? m_Net->NonblockConnect(address, port) : -1;
}

void CGameNet::ShutDown(int socket)
{
    if (m_Net) m_Net->Break(socket);
}

int CGameNet::SendCmdMsg(int socket, FLASH_MSG* message)
{
    const int taken = m_Net ? m_Net->SendCmdMsg(socket, message) : -1;
    m_nSent += std::max(taken, 0);
    return taken;
}

int CGameNet::SendBuff(int socket, const char* bytes, int length)
{
    const int taken = m_Net ? m_Net->SendBuff(socket, bytes, length) : -1;
    m_nSent += std::max(taken, 0);
    return taken;
}

std::string CGameNet::IP(int socket) const { return m_Net ? m_Net->IP(socket) : ""; }

void CJsonMsgGameNet::_BUFFER_TO_MSG::Free::operator()(FLASH_MSG* message) const { g_FreeClientMsg(message); }

void CJsonMsgGameNet::Accept(int socket)
{
    if (socket == -1) {
        error("Accept sock is INVALID_SOCKET");
        return;
    }
    std::lock_guard lock(m_Lock);
    if (m_Buffers.erase(socket)) error("already have BUFFER_TO_PACKET by sock:%d", socket);
    m_Buffers.try_emplace(socket);
}

void CJsonMsgGameNet::Break(int socket)
{
    std::lock_guard lock(m_Lock);
    OnBreak(socket);
    if (m_Buffers.erase(socket) == 0) error("Get Buff_to_Packet Error socket:%d", socket);
}

int CJsonMsgGameNet::Recv(int socket, const char* bytes, int length)
{
    if (length <= 0) {
        error("Recv的大小为<=0的数");
        return 0;
    }
    m_nReceived += length;
    {
        std::lock_guard lock(m_Lock);
        const auto found = m_Buffers.find(socket);
        if (found == m_Buffers.end()) {
            line("Can't find BUFFER_TO_PACKET by sock:%d", socket); // closed since the bytes were read
            return 0;
        }
        if (Frame(socket, found->second, {bytes, size_t(length)})) return length;
    }
    CGameNet::ShutDown(socket); // the place in the stream is lost for good; Break takes the lock
    return 0;
}

// False when nobody can tell any more where the next message begins.
bool CJsonMsgGameNet::Frame(int socket, _BUFFER_TO_MSG& buffer, std::string_view chunk)
{
    const auto take = [&](char* to, size_t missing) {
        const size_t count = std::min(missing, chunk.size());
        if (to) std::memcpy(to, chunk.data(), count);
        chunk.remove_prefix(count);
        buffer.received += count;
    };
    constexpr size_t head = FLASH_MSG::HeadSize();
    while (!chunk.empty()) {
        if (buffer.received < head) {
            take(reinterpret_cast<char*>(&buffer.head) + buffer.received, head - buffer.received);
            if (buffer.received < head) return true;
            if (!BeginMessage(socket, buffer)) return false;
        }
        take(buffer.message ? buffer.message->Packet() + buffer.received : nullptr, buffer.total - buffer.received);
        if (buffer.received < buffer.total) return true;
        if (buffer.message) SetMsg(buffer.message.release());
        buffer.received = 0;
    }
    return true;
}

// The size has arrived.
bool CJsonMsgGameNet::BeginMessage(int socket, _BUFFER_TO_MSG& buffer)
{
    constexpr size_t head = FLASH_MSG::HeadSize();
    buffer.total = head + uint16_t(buffer.head);
    if (buffer.total < FLASH_MSG::kHeader) {
        error("a message of %zu bytes has no header, sock:%d", buffer.total, socket);
        return true;
    }
    buffer.message.reset(buffer.total <= UINT16_MAX ? g_AllocClientMsg() : nullptr);
    if (!buffer.message || !buffer.message->AllocData(buffer.total - FLASH_MSG::kHeader)) {
        error(" NULL == pPacket->m_pParam error!!!!!!!!!");
        return false;
    }
    buffer.message->SetNetID(socket);
    std::memcpy(buffer.message->Packet(), &buffer.head, head);
    return true;
}

int CServerNet::Connect(const std::string& address, int port)
{
    const int socket = Prepare(address, port, {});
    MakeCurrent(socket);
    return socket;
}

int CServerNet::Prepare(const std::string& address, int port, std::stop_token stop)
{
    return CGameNet::Connect(address, port, stop);
}

void CServerNet::Accept(int socket)
{
    int lost = socket; // the number of a lost connection comes back: what is sent before the login must not go here
    m_nSocket.compare_exchange_strong(lost, -1);
    CJsonMsgGameNet::Accept(socket);
}

bool CServerNet::MakeCurrent(int socket)
{
    std::lock_guard lock(m_Lock);
    m_nSocket = socket;
    if (socket == -1) return false;
    SOCKET_BREAK_FLAG = !IsConnected(socket);
    return !SOCKET_BREAK_FLAG;
}

void CServerNet::ShutDown(int socket)
{
    int current = m_nSocket;
    if (socket == -1) socket = current;
    if (socket == -1) return;
    CGameNet::ShutDown(socket);
    if (socket == current) m_nSocket.compare_exchange_strong(current, -1);
}

int CServerNet::SendCmdMsg(FLASH_MSG* message, SENT sent, int socket)
{
    const bool isAsked = message && message->HasData() && sent != SENT::Check;
    if (s_pKept && isAsked) {
        const std::string packet(message->Packet(), message->TotalSize());
        std::erase(*s_pKept, packet);
        s_pKept->push_back(packet);
    }
    if (m_bMute) return 0;
    if (socket == -1 && message && message->HasData()) return Requests().Say(*message, sent, s_pKept);
    return CGameNet::SendCmdMsg(socket == -1 ? m_nSocket.load() : socket, message);
}

int CServerNet::SendJsonMsg(const CJSONMSG& record, SENT sent)
{
    FLASH_MSG message;
    return record.SetTo(message) ? SendCmdMsg(&message, sent) : 0;
}

void CServerNet::OnBreak(int socket)
{
    if (socket != m_nSocket) return;
    line("the net break set the flag true");
    SOCKET_BREAK_FLAG = true;
    m_nTickTime = 0;
}

int CServerNet::SetMsg(FLASH_MSG* message)
{
    if (!message) return -1;
    if (isDelayMsg(*message))
        BaseModuleMgr()->SetDelayFlashMsg(message);
    else
        BaseModuleMgr()->SetFlashMsg(message);
    return 0;
}

bool CServerNet::isDelayMsg(const FLASH_MSG& message)
{
    switch (message.GetMsgID()) {
    case CMD_ServerMoveTo:
    case CMD_Skill_Action:
    case CMD_AddSceneEffect:
        return true;
    case CMD_UpdatePlayerData:
    case CMD_SetAttribInt:
    case CMD_Skill_Damage: {
        int32_t whose = 0;
        if (message.TotalSize() >= FLASH_MSG::kHeader + sizeof whose) std::memcpy(&whose, message.Data(), sizeof whose);
        return whose != message.GetObjID();
    }
    default:
        return false;
    }
}
