// When the hero and his companions drink or flee by themselves, and the panel on which a number of the settings is set.
#pragma once
#include "Engine/UI/UIState.h"

class CProtectRules : public CUIPiece {
public:
    explicit CProtectRules(CUIPiece& window) : CUIPiece(window, {}) {}
    void Draw();
    void OnSelectClose() { Ctrl("Static_Select").Visible(false); }

private:
    struct SRange;

    void registerAllCallFunc() override;
    void OnThreshold(int rule);
    void OnInterval(int rule);
    void OnFreeCells();
    void OnItem(int rule, int by);
    void Edit(int& number, const SRange& range);
    void OnValueChange(float value) { ShowValue(int(value)); }
    void ShowValue(int value);
    void OnCertain();

    int* m_pEdited = nullptr; // a number of Settings()
    int m_nValue = 0;
};
