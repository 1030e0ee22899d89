// The two great bosses of the day.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"

class CBigBossState : public CUIState {
public:
    CBigBossState() : CUIState("Dialog_BigBoss") {}
    void registerAllCallFunc() override;
    static bool CurrentBossNum(int kind); // one of them is there now

private:
    void OnShow();
    void GetBossInfo();
    void IsCanGoTo();
    void OnFillBossAward(const Cell& cell, int slot);
    void OnBossAward(const Tap& tap, int slot);
    void BossDetail(const Tap& tap, int slot);
    void GoToBossAd(int slot);

    std::vector<ItemLook> m_Drops[2];
};
