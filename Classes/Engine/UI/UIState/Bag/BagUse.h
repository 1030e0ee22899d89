// Uses many things of the bag, as long as it is open: a part of a stack, or all that the table lists.
#pragma once
#include "Engine/UI/UIState.h"

class CBagUse : public CUIPiece {
public:
    explicit CBagUse(CUIState& bag) : CUIPiece(bag, {}) {}
    void UseAll();

private:
    void registerAllCallFunc() override;
    void OnHide();
    void Stop(); // the rest of the stack stays
    void Step();
    void Pause();
    void GoOn();
    void SendBatch();
    void SendAll();

    std::vector<int64_t> m_All; // waits for the next step
    int64_t m_nBatchSent = 0, m_nAllSent = 0;
    bool m_bAway = false; // the line is lost
};

void JoinStacks(); // two of each kind that lies there more than once; the bag is sorted then
