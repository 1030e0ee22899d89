// What most windows want to know of the own player. "PlayerMySelf.h" has all of him.
#pragma once
#include "Game/Object/Item/Money.h" // Balance(MONEY_Coin)

struct SMySelf {
    std::string name;
    int level = 0, circle = 0; // how often he was reborn
    int job = 0, sex = -1;     // a JOB; 0 man, 1 woman
    int scene = -1;            // where he is or is about to be; what kind of scene it is follows from its number
};
SMySelf MySelf(); // as above before a scene is entered
