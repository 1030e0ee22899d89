// One message of the game server's protocol: a header of 24 bytes, then parameters coded by the command's format.
#pragma once

// The bytes of one packet, from its size field on.
struct CDataRoot {
    size_t capacity;

    char* Bytes() { return reinterpret_cast<char*>(this + 1); }
};

CDataRoot* g_AllocMsgData(size_t parameters); // and the header's 24 bytes, all zero
void g_FreeMsgData(CDataRoot*);

// Owns its packet. Without one it answers with the values given below, and logs that.
class FLASH_MSG {
public:
    static constexpr size_t kHeader = 24;
    static constexpr size_t kMostParameters = 50'240; // bytes, in one that we send

    FLASH_MSG() = default;
    ~FLASH_MSG();
    FLASH_MSG(const FLASH_MSG&) = delete;
    FLASH_MSG& operator=(const FLASH_MSG&) = delete;

    // For formats that are known at run time only; the bodies stand in Wire.h. Both give 0 when something doesn't fit.
    template <class... V> int SetCMD(unsigned short cmd, const char* format, const V&... values);
    template <class... V> int GetCMD(const char* format, V*... values) const;

    int AllocData(size_t parameters); // 0 when there is no memory
    int FreeData();
    bool HasData() const { return m_Data; }
    size_t Capacity() const { return m_Data ? m_Data->capacity : 0; }
    char* Packet() const { return m_Data ? m_Data->Bytes() : nullptr; }

    int ModuleID() const;       // 255
    int FuncID() const;         // 255
    int GetMsgID() const;       // the command; -1
    int GetSocketValue() const; // 0
    int GetObjID() const;       // 0

    uint16_t Size() const; // what follows the size field, of which only the low 16 bits count; 0
    uint16_t TotalSize() const { return HeadSize() + Size(); } // what the packet occupies on the wire
    static constexpr uint16_t HeadSize() { return 4; }
    int DataSize() const { return Size(); }
    int MsgSize() const { return Size() + 8; }

    char* Data() const;       // the parameters; null
    char* ModFucData() const; // the module and all behind it; null

    void SetSize(uint32_t size);
    void SetModule(int module);
    void SetFunc(int function);
    void SetMsgID(int cmd);
    void SetSocketValue(int value);
    void SetObjID(int object);

    void SetNetID(int socket) { m_nNetID = socket; }
    int GetNetID() const { return m_nNetID; } // the socket it came from; -1 for one built here

private:
    char* At(size_t offset, const char* complaint) const;
    template <class T> T Get(size_t offset, T without, const char* complaint) const;
    template <class T> void Set(size_t offset, T value, const char* complaint);

    CDataRoot* m_Data = nullptr;
    int m_nNetID = -1;
};

FLASH_MSG* g_AllocClientMsg(); // an empty one for what arrives
void g_FreeClientMsg(FLASH_MSG*);
