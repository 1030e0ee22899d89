#include "Connect.h"

#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/CallBackMgr.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Log.h"

namespace {

std::jthread& Worker()
{
    static auto& one = *new std::jthread;
    return one;
}

} // namespace

void Connect::Start(Attempt attempt, std::function<void(int socket)> then)
{
    Worker() = std::jthread([=](const std::stop_token& stop) {
        const int socket = attempt(stop);
        GetCallBackFunctionMgr()->AddCallBackInfo([=] {
            if (!stop.stop_requested())
                then(socket);
            else if (socket >= 0)
                Net()->ShutDown(socket);
        });
    });
}

void Connect::Start(std::function<void(bool connected)> then)
{
    if (Net()->Socket() >= 0) Net()->ShutDown();
    BaseModuleMgr()->ClearFlashMsg(); // an answer that still comes is no answer to what is asked next
    const std::string address = LoginData::s_LoginIP;
    const int port = LoginData::s_LoginPort;
    Start([=](const std::stop_token& stop) { return Net()->Prepare(address, port, stop); },
          [=](int socket) {
              const bool connected = Net()->MakeCurrent(socket);
              if (connected) stage::Log::line("select server success...%s,socket:%d", address.c_str(), socket);
              then(connected);
          });
}

void Connect::Stop() { Worker() = {}; }
