#include "ModResearch.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Research_List, 0, Ignored, "%d", "%[%d%d%d%d%d%d%d%d]%d%d%d"},
    {CMD_Research_Upgrade, 1, Ignored, "%d", "%b%d%d%d%d"},
    {CMD_Research_Add_List, 4, Ignored, "%d", "%[%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModResearch, kCmds);

int CModResearch::Request_Research_List() { return Send<CMD_Research_List>(0); }

int CModResearch::Request_Research_Upgrade(int research) { return Send<CMD_Research_Upgrade>(research); }

int CModResearch::Request_Research_Add_List(int value) { return Send<CMD_Research_Add_List>(value); }
