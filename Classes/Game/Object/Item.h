// One item, known by its 64-bit id.
#pragma once

struct _DBC_ITEM_TEMPLATE;

class CObject_Item {
public:
    const _DBC_ITEM_TEMPLATE* GetTemplate() const; // null when the table has no such row
    int GetCircle() const;
    int GetStrong() const;
    static void Release();               // all of them end
    static void DeleteTargetPlayerMap(); // of players that were looked at
};
