// The panel of animated faces that the chat inputs share.
#pragma once

class CExpression {
public:
    std::string FormatString(const std::string& place); // "5(map.x.y)" as the player reads it
};
CExpression* Expression();
