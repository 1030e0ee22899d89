// Offers the player's pieces that fit a purpose, the best first, for one to be chosen.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Item/ItemRules.h"

// Where one piece receives what another one gives, these are two purposes.
enum PICK {
    PICK_Wear, // by him or a companion
    PICK_Upgrade,
    PICK_Strengthen,
    PICK_Identify,
    PICK_Circle,
    PICK_MagicWeapon,
    PICK_FashionTo,
    PICK_FashionFrom,
    PICK_FootprintTo,
    PICK_FootprintFrom,
    PICK_SpecialTo,
    PICK_SpecialFrom,
    PICK_StrengthTo,
    PICK_StrengthFrom,
    PICK_Phantom, // a weapon that only looks like one
    PICK_SoulStone,
    PICK_SpecialToClear,
};

struct ItemChoice {
    PICK purpose;     // a row of the list: rule, order, title
    int kind = 0;     // of what is worn, where there is no piece to compare with
    Wearer who = {};  // must be able to use it
    int64_t than = 0; // the piece it is compared with: what is worn, or the other one of the two
};
// The rules of a purpose by themselves, for a window that shows what fits as a list of its own.
enum PIECES { PIECES_Companions, PIECES_Bag, PIECES_Worn }; // where they are
std::vector<CObject_Item*> PiecesAt(PIECES place);          // in the order of their cells
bool Fits(const CObject_Item* item, PICK purpose);          // null doesn't

void PickItem(const ItemChoice& choice, std::function<void(int64_t id)> chosen); // a notice when there is nothing

class CEquipSelectState : public CUIState {
public:
    CEquipSelectState() : CUIState("Dialog_EquipSelect") {}
    void registerAllCallFunc() override;
    void Pick(const ItemChoice& choice, std::function<void(int64_t id)> chosen);

private:
    void OnShow();
    void Draw();
    void OnPlace(int place);
    void OnPiece(const Tap& tap);

    ItemChoice m_Choice{PICK_Strengthen};
    std::function<void(int64_t id)> m_Chosen;
    int m_nPlace = 0; // whose pieces are shown
    std::vector<int64_t> m_Shown;
};
