// A card lifts a piece straight to its strength. Open(WND_EquipHighStrong, kind) says which card, from 1.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Bag/Bag.h"

class CEquipHighStrong : public CUIState {
public:
    CEquipHighStrong() : CUIState("Dialog_EquipHighStrong") {}
    void registerAllCallFunc() override;

private:
    struct Card {
        int tid = 0, strength = 0;
    };
    static const Card kCards[];

    void OnShow(int kind);
    void OnBag(BAG_TYPE bag);
    void OnPiece(const Tap& tap, int cell);
    void OnDoubleTap(int cell);
    void OnChosen(const Tap& tap);
    void OnResult(const Tap& tap);
    void OnStart();
    void Draw();
    void Choose(int64_t piece);
    bool Lifts(const CObject_Item* item) const;

    Card m_Card;
    BAG_TYPE m_Bag = BAG_Equipment;
    std::vector<int64_t> m_Shown;
    int64_t m_nPiece = 0;
};
