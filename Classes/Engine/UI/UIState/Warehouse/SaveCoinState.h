// Moves money between the player and his warehouse: one of four amounts, or a typed one. Coins and ingots have a window
// each.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/Money.h"

class CSaveCoinState : public CUIState {
public:
    CSaveCoinState();
    void registerAllCallFunc() override;

protected:
    struct Kind {
        const char *dialog, *edit;
        MONEY money;
        std::array<int, 4> amounts;
        NOTICE refusal;
        bool (*refuses)(int amount, bool typed);
    };
    explicit CSaveCoinState(const Kind& kind) : CUIState(kind.dialog), m_Kind(kind) {}

private:
    enum WAY { WAY_In = 1, WAY_Out = 2 };
    static constexpr int kTyped = 5; // the button of the typed amount
    void OnShow();
    void OnWay(int way);
    void OnAmount(int button);
    void OnOK();
    const Kind m_Kind;
    int m_nWay = WAY_In, m_nButton = kTyped;
};
