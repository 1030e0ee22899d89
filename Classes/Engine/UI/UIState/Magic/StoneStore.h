// Soul stones: those that the game store sells, and the own ones that aren't set in.
#pragma once
#include "Engine/UI/UIState.h"

struct _DBC_ECSHOP;

class CStoneStore : public CUIState {
public:
    CStoneStore() : CUIState("Dialog_StoneStore") {}
    void registerAllCallFunc() override;

private:
    enum ROLE { ROLE_SetsIn = 1, ROLE_OfBag }; // where he came from
    void OnShow(int role);
    void DrawOwn();
    void OnGood(const Tap& tap);
    void OnStone(const Tap& tap);
    void OnDoubleTap(const Tap& tap);
    void SetIn(int64_t stone);
    void OnSetIn();

    int m_nRole = ROLE_SetsIn;
    bool m_bSetsIn = false;                  // a stone is on its way into the equipment
    std::vector<const _DBC_ECSHOP*> m_Goods; // null: an empty row
    std::vector<int64_t> m_Stones;
};
