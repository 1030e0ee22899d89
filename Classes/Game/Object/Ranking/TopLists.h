// Who is strongest, highest and richest. Only newer lists take the place of what is known.
#pragma once
#include "Game/Object/RoleData.h"

struct CPowerTopItem {
    int unread1 = 0;
    std::string name;
    int unread2 = 0, unread3 = 0;
    std::string text;
    int unread4 = 0;
};
struct CLevelTopItem {
    int unread1 = 0;
    std::string name;
    int unread2 = 0, unread3 = 0;
    std::string text;
};
struct CMoneyTopItem {
    int unread1 = 0;
    std::string name;
    int unread2 = 0;
    std::string text;
    int unread3 = 0, unread4 = 0;
};

template <class Item> struct TopList {
    int version = 0;
    std::vector<Item> items;

    void Take(int now, const std::vector<Item>& rows)
    {
        if (version < now) items = rows;
        version = now;
    }
};
