// What the game store sells. An item may lie there as several goods: the first one counts.
#pragma once

struct _DBC_ECSHOP;

const _DBC_ECSHOP* GetGoodsByItemTID(int tid); // null: it isn't sold
int GetPriceByItemTID(int tid);                // 0 then
void BuyGoodsByItemTID(int tid);               // opens the buy box
