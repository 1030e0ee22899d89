#include "ModNet.h"

#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/TimeSystem.h"

static void Handle_NetTick() { Net()->SetTickTime(GetMSTime()); }

static constexpr SCmd kCmds[] = {
    {CMD_NetMsg, 0, Ignored, "", ""}, // each record has a row and a format of its own
    {CMD_NetTick, 1, On<Handle_NetTick>, "", ""},
};
static const CFeature kFeature(MODULE::ModNet, kCmds);
