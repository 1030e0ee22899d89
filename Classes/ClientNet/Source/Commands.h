// The commands of the game server: their numbers, and what the modules declared for each.
#pragma once

enum CMD : int {
#define COMMAND(number, name) CMD_##name = number,
#include "CommandList.inl"
#undef COMMAND
};
// The modules that own them.
enum class MODULE : int {
#define MODULE(id, type, accessor) accessor = id,
#include "ModuleList.inl"
};

const char* CommandName(int cmd); // without the CMD_; "?" for an unknown one

// A declared command. Its formats are literals of its feature's table.
struct FLASH_CMD_INFO {
    int command = 0, module = 0, function = 0;
    const char* request = "";  // what we send
    const char* response = ""; // what the server sends
};

// Filled by the modules at start, only read afterwards. The first declaration of a command stays.
class CClientCmdHeadMgr {
public:
    int RegistClientPacketCMD(int cmd, const FLASH_CMD_INFO& info); // 0 when refused, with a log line
    const FLASH_CMD_INFO* Find(int cmd) const;                      // null when unknown, with a log line
    const std::map<int, FLASH_CMD_INFO>& All() const { return m_Commands; }

private:
    std::map<int, FLASH_CMD_INFO> m_Commands;
};
CClientCmdHeadMgr* ClientCmdHeadMgr();

int GetModule(int cmd);                 // -1 when unknown
int GetAction(int cmd);                 // the function's number; -1 when unknown
const char* GetClientRequest(int cmd);  // null when unknown
const char* GetClientResponse(int cmd); // null when unknown
