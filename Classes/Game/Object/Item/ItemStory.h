// What a tooltip says.
#pragma once
#include "Item.h"
#include "Money.h"

// Rich text; all empty when there is nothing to say.
struct ItemStory {
    std::string icon, ring, title, text;
    int64_t piece = 0; // that it is about; 0: none that somebody has
};

// What isn't named is the piece's own.
struct StoryWay {
    int strength = 0, circle = 0;
    bool stones = false; // with those of the place where it is worn

    // What somebody asks for it: on the market, else at his stall.
    int64_t price = 0;
    MONEY money = MONEY_Coin;
    bool market = false;

    // What a forging would change.
    std::optional<ItemLine> special; // attribute 0: it would be gone
    std::vector<ItemLine> found;
};

ItemStory StoryOf(int tid, const StoryWay& way = {}); // of a piece that nobody has yet
ItemStory StoryOf(const CObject_Item* item, const StoryWay& way = {});
ItemStory StoryOfAward(int award, int64_t count); // what is no item: experience, money

// How the text of a piece begins, but for its weight: kind, power, what it asks for.
std::string ShowToolTipHeadByItemID(const CObject_Item* item);
