// What the server says of forging: what an operation costs, and what came of it. All windows that forge read it.
#pragma once
#include "ClientNet/Source/Unheard.h"

struct ForgingData {
    struct Material {
        int kind = -1;
        int item = -1; // its template
        int count = -1;
        int place = -1; // where it is shown
        int price = -1;
    };
    using Places = std::array<Material, 5>;

    int operation = 0; // whose price was told last
    Places places, weaponPlaces;
    std::vector<Material> materials; // of operations that list them
    int chance = 0;                  // in hundredths of a percent; of clothes, the template that they become
    int result = 0;                  // the template that comes out
    std::array<int, 6> values{-1, -1, -1, -1, -1, -1};

    int composition = 0, compositionKind = 0;
    Material composed{-1, -1, 0, -1, 0};

    struct Outcome {
        int64_t item = 0;
        int operation = 0;
        int code = 0; // 0: done. 1: failed, or, where a piece grows by sharpness, more of it.
    } outcome;

    // What comes of it decides on the next time: until he sees it, he can't pay again, wherever he has said so.
    Waiting ordered;
};

// A box whose owner chooses what he takes out of it
struct WishBox {
    struct Good {
        int unread1 = 0;
        int item = 0, count = 1;
        std::array<int, 3> unread2{};
    };
    int unread = 0;
    std::vector<Good> goods;
};

struct EquipmentNews { // he has got a piece that beats what he wears
    int value = 0;
    int item = 0; // its template
};
