// A wheel of ten treasures. He pays with his contribution, and a light runs round until it rests where his prize is.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/RunningLight.h"
#include "Engine/UI/UIPages.h"

class CFactionExpeditionState : public CUIState {
public:
    CFactionExpeditionState() : CUIState("Dialog_FactionExpedition") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a run costs his contribution
    void Tick() override;

private:
    enum PHASE { Rests, Spins, Slows };
    static constexpr int kGrids = 10;

    void OnShow();
    void AskAll();
    void Lay();
    void Draw();
    void DrawLight();
    void DrawLog();
    void OnStartExpedition();
    void OnResult();
    void OnGetAward();
    void OnAward(const Tap& tap);
    void OnSelectItem(const Tap& tap, int grid);
    bool HasArrived() const;

    PHASE m_Phase = Rests;
    RunningLight m_Light{.cells = kGrids, .cell = 0}; // 0: none is lit
    int64_t m_nSlows = 0;                             // when, in milliseconds
    CAnswer m_Asked{*this, {CMD_MoonBoxExplorerResult}, &CFactionExpeditionState::Draw};
    std::array<int, kGrids> m_Items{}; // what lies in each grid
};

// Whether a list of numbers, however they are parted, has this one.
bool HasNumber(std::string_view list, int number);
