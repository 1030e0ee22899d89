#include "ModNet.h"

#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/TimeSystem.h"

static constexpr SCmd kCmds[] = {
    {CMD_NetMsg, 0, On<&CModNet::Handle_NetMsg>, "", ""}, // each record brings its own format
    {CMD_NetTick, 1, On<&CModNet::Handle_NetTick>, "", ""},
};

void CModNet::Init() { RegistHandleCMD(kCmds); }

void CModNet::Handle_NetMsg(FLASH_MSG* message)
{
    int id = 0;
    if (message->GetCMD("%d", &id)) BaseModuleMgr()->OnRecord(id, *message);
}

void CModNet::Handle_NetTick() { Net()->SetTickTime(GetMSTime()); }
