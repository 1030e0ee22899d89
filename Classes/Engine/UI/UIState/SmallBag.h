// The bag beside another window, for what that one takes.
#pragma once

// Open(WND_SmallBag, PARTNER_Stall); the partner also closes it.
enum BAG_PARTNER {
    PARTNER_Shop,
    PARTNER_Warehouse,
    PARTNER_Trade,
    PARTNER_GuildDepot,
    PARTNER_TreasureHouse,
    PARTNER_Stall,
};
