// Being done with an activity at once, for ingots: a button, and beside it how often.
#pragma once
#include "Engine/UI/UIPiece.h"

class CFastFinish : public CUIPiece {
public:
    CFastFinish(CUIPiece& owner, const CtrlPath& below = {}) : CUIPiece(owner, below) {}
    void Offer(int activity, std::string_view name); // its kind; below 1 it can't be
    void HideChoseBox();

private:
    void registerAllCallFunc() override;
    void OnClickFastFinish();
    void OnClickGetNum(int times);

    int m_nActivity = 0;
    std::string m_Name;
};
