// Activities in scenes: their board, countdown, areas and what is said there.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {Record<strCountDown>, HANDLER_LATER},
    {Record<strEnterActivityScene>, HANDLER_LATER},
    {Record<strChangeActivityProgress>, HANDLER_LATER},
    {Record<strChangeActivityNotify>, HANDLER_LATER},
    {Record<strCloseActivityWind>, HANDLER_LATER},
    {Record<strSetExitSceneButtonState>, HANDLER_LATER},
    {Record<strAreaConfig>, HANDLER_LATER},
    {Record<strPlayScrSceneEffect>, HANDLER_LATER},
    {Record<strMonsterNearSay>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
