// Any bytes as a message of the JSON channel, whose records go on to their handlers.
#include "ClientNet/Source/Commands.h"
#include "Tests/ClientNet/Messages.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    StartModules();
    if (size > 60'000) return 0;
    Arrived message(255, 0, CMD_NetMsg, {data, size});
    BaseModuleMgr()->OnCMD(&message);
    return 0;
}
