#include "ModNet.h"

#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/TimeSystem.h"

namespace {

void Handle_NetMsg(FLASH_MSG* message)
{
    int id = 0;
    if (message->GetCMD("%d", &id)) BaseModuleMgr()->OnRecord(id, *message);
}

void Handle_NetTick() { Net()->SetTickTime(GetMSTime()); }

} // namespace

static constexpr SCmd kCmds[] = {
    {CMD_NetMsg, 0, On<Handle_NetMsg>, "", ""}, // each record brings its own format
    {CMD_NetTick, 1, On<Handle_NetTick>, "", ""},
};
static const CFeature kFeature(MODULE::ModNet, kCmds);
