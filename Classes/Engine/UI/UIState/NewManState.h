// What a new player has to do in his first scenes.
#pragma once

class CNewManState {
public:
    bool IsShowNewMan(int scene) const;
};
CNewManState* NewManState();
