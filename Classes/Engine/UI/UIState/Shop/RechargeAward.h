// What a recharge brings: the gifts of an achievement, how much is missing for it, and a button that leads to the
// payment and later takes them. Two windows are of this kind.
#pragma once
#include "Engine/UI/UIState.h"

class CRechargeAward : public CUIState {
public:
    struct Kind {
        int first;                 // the achievement that has a panel of its own
        const char *panel, *other; // those of it and of all others
        int slots;                 // at most
        int (*stage)(int n);       // the achievements that follow each other, from 1; -1 behind the last one
        bool byStage;              // shown is the one whose turn it is, else always the first
        bool advertises;           // everything glints, and equipment can be tried on
    };
    void registerAllCallFunc() override;
    int GetRechargeAchieveID() const;           // the first stage whose award isn't taken, or the last one
    int GetRechargeNextAchieveID(int id) const; // the same behind this one; 0: there is none, -1: it is no stage
    void ShowTypeUI(int achievement);

protected:
    explicit CRechargeAward(const Kind& kind) : CUIState("Dialog_VoucherCenter"), m_Kind(kind) {}
    virtual void OnGoToVoucherCenter() { Open(WND_INFOState); }

private:
    void OnShow();
    void Draw() { ShowTypeUI(m_nAchievement); }
    void OnAwardTaken();
    void OnGetAward();
    void OnSelectItem(const Tap& tap);

    const Kind m_Kind;
    int m_nAchievement = -1; // that is shown
    bool m_bTaken = false;   // as it was drawn
};
