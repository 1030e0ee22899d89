// What a new player has to do in his first scenes.
#pragma once
#include "Engine/UI/UIStates.h"

class CNewManState {
public:
    bool IsShowNewMan(int scene) const;
    bool IsCanGoTo(int quest) const; // he may set out for it by himself
};
