// The towers and their sweeps.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {Record<strPataInitData>, HANDLER_LATER},         {Record<strPataFbAward>, HANDLER_LATER},
    {Record<strSendImmediatelyAward>, HANDLER_LATER}, {Record<strPaTaOptToClient>, HANDLER_LATER},
    {Record<strPataSetState>, HANDLER_LATER},         {Record<strPataOneAward>, HANDLER_LATER},
    {Record<strPata2ChallengeResult>, HANDLER_LATER}, {Record<strPata2StandLayer>, HANDLER_LATER},
    {Record<strPata2BaseInfo>, HANDLER_LATER},        {Record<strPata2AwardInfo>, HANDLER_LATER},
    {Record<strPata2ClientOpRes>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
