// A bead grows by devouring others.
#pragma once
#include "Engine/UI/UIPages.h"

class CDevourPage : public CUIPage {
public:
    explicit CDevourPage(CUIState& window) : CUIPage(window, "Static_BreadSwallow") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void DrawBeads();
    void OnBead(int cell);
    void OnDevour();
    void OnNone();
    void OnMenu() { ShowMenu(!m_bMenu); }
    void OnElse(const Tap& tap);
    void OnQualities(int choice);
    void OnBack();
    void ShowMenu(bool shown);
    std::vector<const class CObject_Item*> Others() const;
    bool m_bMenu = false;
};
