// The newcomer's gifts that lie in his bag.
#pragma once

class CNoobGiftState {
public:
    void NewManGift(); // offers the next one that his level allows
};
CNoobGiftState* NoobGiftState();
