#include "ModGateServer.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    {CMD_TestGate, 0, Ignored, "%d%d", "%d%d"},
};
static const CFeature kFeature(MODULE::ModGateServer, kCmds);
