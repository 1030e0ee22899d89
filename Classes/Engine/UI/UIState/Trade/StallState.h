// The own stall, and those of others. The bag or the journal stands beside it.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CStallState : public CUIState {
public:
    CStallState() : CUIState("Dialog_Stall") {}
    void registerAllCallFunc() override;
    void ShowForm() override;
    void ShowBagOrLog(bool log); // which of the two stands beside it
    void OnMoveItem(int64_t id); // asks for which price it is offered

private:
    struct Good {
        int64_t id = -1; // of the item; -1: the cell is empty
        int money = 0, price = 0;
    };
    static std::vector<Good> OwnGoods();
    static std::vector<Good> TheirGoods();
    void OnShow();
    void OnHide();
    void Draw();
    void DrawButtons();
    void OnCell(const Tap& tap, int n);
    void OnDoubleClick(int n);
    void OnLook();
    void OnStart();
    void OnStarted();
    void OnShutDown();
    std::vector<Good> m_Goods;
    CAnswer m_Asked{*this, {CMD_IsSuccesStall, CMD_IsCanStall, CMD_ShutDownStall}, &CStallState::DrawButtons};
};

void OpenOwnStall(); // with the bag beside it
