// A container of items: bag, equipment, warehouse.
#pragma once

class CObject_Bag {
public:
    static void Release(); // all of them end
};
