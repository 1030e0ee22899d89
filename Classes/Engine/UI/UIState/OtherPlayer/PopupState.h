// What the menus of players do: whoever is meant goes with each entry.
#pragma once
#include "Engine/UI/UIState/Item/ItemCell.h"

class CObject_PlayerOther;

struct SMenuPlayer {
    std::string name;
    int id = -1; // as friends, guild and team know him
    int job = -1, sex = -1, level = -1;
    int64_t robot = 0;  // what the server calls him, if nobody plays him
    bool joins = false; // the own player wants to be in his team, not he in the own one
};

SMenuPlayer PlayerOf(const CObject_PlayerOther& who);
void DoWithPlayer(TIP_BUTTON what, const SMenuPlayer& who);
void ShowPlayerMenu(stage::Vec at, const SMenuPlayer& who, const std::vector<TIP_BUTTON>& entries); // none: no menu
