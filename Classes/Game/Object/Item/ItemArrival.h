// Items come with a dozen replies. What each does with them stands in one table, in the source.
#pragma once
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"

enum CMD : int;

struct ItemArrival {
    CObject_Item* item = nullptr; // null: it had no place, and isn't known
    bool isNew = false;
};

// The container counts for those replies that place things; the page is the warehouse's. Whoever brings a container
// whole has emptied it before.
ItemArrival ReceiveItem(CMD reply, const ItemRow& row, BAG_TYPE container = BAG_Main, int page = 0);

void TellItemsChanged(); // once all changes are made
