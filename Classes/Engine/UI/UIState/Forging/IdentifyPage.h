// What is hidden in a piece: found line by line, and when all of them are, washed into others.
#pragma once
#include "EquipPages.h"

class CIdentifyPage : public CEquipPage {
public:
    static constexpr int kLines = 4;

    // In one of the windows the last line of a bound piece never opens.
    enum class LastLine { IfUnbound, Always };
    CIdentifyPage(CUIState& window, EquipWork& work, LastLine last, CtrlPath panel)
        : CEquipPage(window, work, PICK_Identify, panel),
          m_Last(last)
    {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    FORGING Priced(const CObject_Item&) const override { return FORGING_Identify; }
    bool IsResultOf(int operation) const override;
    void DrawPiece(const CObject_Item* piece) override;
    bool Start() override;
    const char* StartButton() const override { return IsWashed() ? "Button_Start_Clear" : "Button_Start"; }
    bool Takes(int place) const override;
    ForgingNeed Locks() const override;

    void OnLock(int line);
    int OpenLines(const CObject_Item& piece) const;
    bool IsWashed() const;
    void DrawLocks() const;

    const LastLine m_Last;
    int64_t m_nLocked = 0; // the piece whose lines are
    std::array<bool, kLines> m_Locks{};
};
