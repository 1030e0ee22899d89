// A container of items: bag, equipment, warehouse.
#pragma once

class CObject_Item;
enum BAG_TYPE { BAG_Main, BAG_Equipment };

class CObject_Bag {
public:
    static CObject_Bag* GetBag(BAG_TYPE type);
    CObject_Item* GetItemByUIPos(int pos) const;
    static void Release(); // all of them end
};
