// The trade runs between towns.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

struct CPaoShangShop {
    struct Item {
        int unread1 = 0, unread2 = 0, unread3 = 0;
    };
    int unread = 0;
    Countdown left;
    std::vector<Item> goods;
};
struct PaoShangShops : std::map<int, CPaoShangShop> {}; // by their ids

class CPaoShangMgr : public tNode {
    KERNEL_CLASS(CPaoShangMgr)
};
