// Materials: a cell that tells whether he has enough, and a shop that sells them beside the windows that use them.
#pragma once
#include "Engine/UI/UIState/Shop/ECShopBox.h"

struct ForgingNeed;

void ShowMaterial(const CtrlRef& cell, int tid, const ForgingNeed& need); // a "MaterialCell"

class CMaterialShop : public CUIPiece {
public:
    // The list, and the name of the "ShopGood" in its rows without its 1.
    CMaterialShop(CUIPiece& window, CtrlPath list, std::string_view box)
        : CUIPiece(window, {}),
          m_List(list),
          m_Box{box, 1, 1}
    {}
    void Sell(int use); // what "EquipStuff.txt" lists under this number

private:
    void registerAllCallFunc() override;
    void OnGood(const Tap& tap);
    const CtrlPath m_List;
    const Numbered m_Box;
    std::vector<Offer> m_Offers;
};
