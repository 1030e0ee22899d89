#include "Commands.h"

#include "Stage/Log.h"

namespace {
constexpr int kCommands = 65536;
constexpr size_t kLongestFormat = 255;
} // namespace

const char* CommandName(int cmd)
{
    switch (cmd) {
#define COMMAND(number, name)                                                                                          \
    case number:                                                                                                       \
        return #name;
#include "CommandList.inl"
#undef COMMAND
    default:
        return "?";
    }
}

CClientCmdHeadMgr* ClientCmdHeadMgr()
{
    static auto& commands = *new CClientCmdHeadMgr;
    return &commands;
}

int CClientCmdHeadMgr::RegistClientPacketCMD(int cmd, const FLASH_CMD_INFO& info)
{
    if (cmd < 0 || cmd >= kCommands) {
        stage::Log::error("超过消息最大或无效范围，请检查注册消息id:%d", cmd);
        return 0;
    }
    if (std::strlen(info.request) > kLongestFormat || std::strlen(info.response) > kLongestFormat) {
        stage::Log::error("the format of command %d is too long", cmd);
        return 0;
    }
    if (!m_Commands.emplace(cmd, info).second) {
        stage::Log::error("重复注册消息，请检查注册消息id:%d", cmd);
        return 0;
    }
    return 1;
}

const FLASH_CMD_INFO* CClientCmdHeadMgr::Find(int cmd) const
{
    if (cmd < 0 || cmd >= kCommands) {
        stage::Log::error("超过消息最大或无效范围，请检查消息id:%d", cmd);
        return nullptr;
    }
    const auto found = m_Commands.find(cmd);
    if (found == m_Commands.end()) {
        stage::Log::error("此消息没有注册，请检查消息id:%d，请务必注册此消息!", cmd);
        return nullptr;
    }
    return &found->second;
}

int GetModule(int cmd)
{
    const auto* info = ClientCmdHeadMgr()->Find(cmd);
    return info ? info->module : -1;
}

int GetAction(int cmd)
{
    const auto* info = ClientCmdHeadMgr()->Find(cmd);
    return info ? info->function : -1;
}

const char* GetClientRequest(int cmd)
{
    const auto* info = ClientCmdHeadMgr()->Find(cmd);
    return info ? info->request : nullptr;
}

const char* GetClientResponse(int cmd)
{
    const auto* info = ClientCmdHeadMgr()->Find(cmd);
    return info ? info->response : nullptr;
}
