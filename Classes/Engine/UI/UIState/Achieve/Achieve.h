// What the player can achieve, page by page: how far he is, and what it brings him.
#pragma once
#include "Engine/UI/UIState.h"

class CAchieve : public CUIState {
public:
    CAchieve() : CUIState("Dialog_Achieve") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnPage(int page);
    void OnSift();
    void OnTakeAll();
    void OnList(const Tap& tap);
    void Draw();
    void DrawList();

    int m_nPage = 1;
    bool m_bHidesTaken = true;
    std::vector<int> m_Shown;
};
