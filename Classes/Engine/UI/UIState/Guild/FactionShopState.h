// What members get for their contribution. Some of it only once the guild's shop is large enough.
#pragma once
#include "Engine/UI/UIPages.h"

struct _DBC_FACTION_SHOP;

class CFactionShopState : public CUIState {
public:
    CFactionShopState() : CUIState("Dialog_FactionShop") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void AskContribution();
    void OnPage(int page);
    void Draw();
    void DrawContribution();
    void OnSelectGoods(const Tap& tap, int cell);
    void OnBuy(int cell);
    const _DBC_FACTION_SHOP* In(int cell) const;

    int m_nPage = 1;
    CPager m_Pages{*this, &CFactionShopState::OnPage};
};
