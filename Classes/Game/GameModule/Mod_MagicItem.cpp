#include "Mod_MagicItem.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_HandTakeOnMagicItem, 1, HANDLER_LATER, "%d%l%d", "%d"},
    {CMD_HandGetMagicItemData, 2, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_HandGetMagicBagData, 3, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_HandUpgradeMagicItem, 4, HANDLER_LATER, "%d", "%d"},
    {CMD_HandHunting, 8, HANDLER_LATER, "%d%d%d%d", "%d"},
    {CMD_HandDevourMagicBead, 9, HANDLER_LATER, "%d%d%l%[%l]", "%d"},
    {CMD_HandLockMagicBead, 10, HANDLER_LATER, "%l", "%d"},
    {CMD_HandHuntingResult, 11, HANDLER_LATER, "", "%[%d]%d%d"},
    {CMD_HandMagicItemBreak, 12, HANDLER_LATER, "", "%d"},
    {CMD_HandMagicItemBattle, 13, HANDLER_LATER, "", "%d"},
    {CMD_UseMagicWeaponDrug, 14, Ignored, "", ""},
    {CMD_HandDeletMagicBead, 15, HANDLER_LATER, "%l", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModMagicItem, kCmds);
