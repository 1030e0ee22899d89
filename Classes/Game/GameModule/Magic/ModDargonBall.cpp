#include "ModDargonBall.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Magic/DargonBalls.h"
#include "Game/Object/RoleData.h"

static void Handle_GetDargonBallInfo(int owned)
{
    RoleData<DargonBalls>().owned = owned;
    Open(WND_DargonBallState);
}

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetDargonBallInfo, 0, On<Handle_GetDargonBallInfo>, "", "%d"},
    {CMD_ComboDargonBall, 2, Ignored, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModDargonBall, kCmds);

int CModDargonBall::Response_GetDargonBallInfo() { return Send<CMD_GetDargonBallInfo>(); }

int CModDargonBall::Response_ComboDargonBall() { return Send<CMD_ComboDargonBall>(); }
