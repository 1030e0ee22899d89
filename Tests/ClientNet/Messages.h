// What the tests of messages share.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecord.h"
#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/Wire.h"

// The modules declare their commands once in a process.
inline void StartModules()
{
    static const bool started = (BaseModuleMgr()->Init(), true);
    (void)started;
}

// A message as it arrives.
struct Arrived : FLASH_MSG {
    Arrived(int module, int function, int cmd, std::string_view parameters)
    {
        AllocData(parameters.size());
        SetSize(20 + parameters.size());
        SetModule(module);
        SetFunc(function);
        SetMsgID(cmd);
        std::memcpy(Data(), parameters.data(), parameters.size());
    }
};

// The server's reply reaches its handler: Reply(CMD_SysBloodPool, 500, 0).
template <class... V> void Reply(CMD command, const V&... values)
{
    FLASH_MSG message;
    if (message.SetCMD(command, GetClientResponse(command), values...)) BaseModuleMgr()->OnCMD(&message);
}

inline void Reply(const CJSONMSG& record)
{
    FLASH_MSG message;
    if (record.SetTo(message)) BaseModuleMgr()->OnCMD(&message);
}

inline std::string Parameters(const FLASH_MSG& message) { return {message.Data(), message.Size() - 20u}; }

template <class... T> std::string Bytes(T... values) // of numbers, as they lie in memory
{
    std::string bytes;
    (bytes.append(reinterpret_cast<const char*>(&values), sizeof(values)), ...);
    return bytes;
}
