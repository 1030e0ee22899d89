#include "Message.h"

#include "Stage/Log.h"

namespace {
enum Offset { SizeAt = 0, ModuleAt = 4, FunctionAt = 8, CommandAt = 12, SocketAt = 16, ObjectAt = 20 };
} // namespace

CDataRoot* g_AllocMsgData(size_t parameters)
{
    void* memory = ::operator new(sizeof(CDataRoot) + FLASH_MSG::kHeader + parameters, std::nothrow);
    if (!memory) {
        stage::Log::error("error create dataroot！！！");
        return nullptr;
    }
    auto* data = new (memory) CDataRoot{FLASH_MSG::kHeader + parameters};
    std::memset(data->Bytes(), 0, FLASH_MSG::kHeader);
    return data;
}

void g_FreeMsgData(CDataRoot* data)
{
    if (!data) {
        stage::Log::error("CNetDataPool::Free传入的指针无效");
        return;
    }
    ::operator delete(data);
}

FLASH_MSG* g_AllocClientMsg() { return new (std::nothrow) FLASH_MSG; }

void g_FreeClientMsg(FLASH_MSG* message) { delete message; }

FLASH_MSG::~FLASH_MSG()
{
    if (m_Data) {
        g_FreeMsgData(m_Data);
    }
}

int FLASH_MSG::AllocData(size_t parameters)
{
    if (m_Data) {
        FreeData();
    }
    m_Data = g_AllocMsgData(parameters);
    if (!m_Data) {
        stage::Log::error("消息包分配数据段失败，内存池不足，请检查原因!");
    }
    return m_Data != nullptr;
}

int FLASH_MSG::FreeData()
{
    if (!m_Data) {
        stage::Log::error("数据段指针已无效，无法释放，请检查！");
        return 0;
    }
    g_FreeMsgData(std::exchange(m_Data, nullptr));
    return 1;
}

char* FLASH_MSG::At(size_t offset, const char* complaint) const
{
    if (!m_Data) {
        stage::Log::error("%s", complaint);
        return nullptr;
    }
    return m_Data->Bytes() + offset;
}

template <class T> T FLASH_MSG::Get(size_t offset, T without, const char* complaint) const
{
    if (const char* place = At(offset, complaint)) {
        std::memcpy(&without, place, sizeof(T));
    }
    return without;
}

template <class T> void FLASH_MSG::Set(size_t offset, T value, const char* complaint)
{
    if (char* place = At(offset, complaint)) {
        std::memcpy(place, &value, sizeof(T));
    }
}

int FLASH_MSG::ModuleID() const { return Get<uint8_t>(ModuleAt, 255, "设置消息模块ID时，无效的数据段!"); }

int FLASH_MSG::FuncID() const { return Get<uint8_t>(FunctionAt, 255, "设置消息函数ID时，无效的数据段!"); }

int FLASH_MSG::GetMsgID() const { return Get<int32_t>(CommandAt, -1, "设置消息模块ID时，无效的数据段!"); }

int FLASH_MSG::GetSocketValue() const { return Get<int32_t>(SocketAt, 0, "GetSocketValue，无效的数据段!"); }

int FLASH_MSG::GetObjID() const { return Get<int32_t>(ObjectAt, 0, "GetObjID，无效的数据段!"); }

uint16_t FLASH_MSG::Size() const { return Get<uint16_t>(SizeAt, 0, "获得消息大小时，无效的数据段!"); }

char* FLASH_MSG::Data() const { return At(kHeader, "获得消息数据时，无效的数据段!"); }

char* FLASH_MSG::ModFucData() const { return At(ModuleAt, "获得消息模块时，无效的数据段!"); }

void FLASH_MSG::SetSize(uint32_t size) { Set(SizeAt, size, "设置消息包大小时，消息数据段"); }

void FLASH_MSG::SetModule(int module) { Set<uint8_t>(ModuleAt, module, "设置消息模块时，无效的数据段!"); }

void FLASH_MSG::SetFunc(int function) { Set<uint8_t>(FunctionAt, function, "设置消息函数时，无效的数据段!"); }

void FLASH_MSG::SetMsgID(int cmd) { Set<int32_t>(CommandAt, cmd, "设置消息函数SetCheckID时，无效的数据段!"); }

void FLASH_MSG::SetSocketValue(int value)
{
    Set<int32_t>(SocketAt, value, "设置消息函数SetSocketValue时，无效的数据段!");
}

void FLASH_MSG::SetObjID(int object) { Set<int32_t>(ObjectAt, object, "设置消息函数SetObjID时，无效的数据段!"); }
