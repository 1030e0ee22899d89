// The panel of animated faces that the chat inputs share.
#pragma once
#include "Engine/UI/UIStates.h"

class CExpression {
public:
    std::string FormatString(const std::string& place); // "5(map.x.y)" as the player reads it
};
