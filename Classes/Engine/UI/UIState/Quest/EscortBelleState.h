// Whom the player may escort today. He can have another one sent, once or until one is as fair as he wishes.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState.h"

class CEscortBelleState : public CUIState {
public:
    CEscortBelleState() : CUIState("Dialog_EscortBelle") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void DrawOffer();
    void DrawHours();
    void OnTime();
    void OnHideMenu() { ShowMenu(false); }
    void OnPullMenu() { ShowMenu(!m_bMenu); }
    void ShowMenu(bool shown);
    void OnSelectItem(int quality);
    void OnSift();
    void OnRefresh();
    void OnResult();
    void OnStart();

    static constexpr int kBest = 5;
    int m_nWanted = kBest;    // where refreshing by itself ends
    bool m_bByItself = false; // the tick
    Waiting m_Next;           // it does so now
    bool m_bMenu = false;
    int64_t m_nRefreshed = 0; // when
};

bool IsInDoubleTime(const SYSTEMTIME_EX& now, int start, int end); // hours × 100 + minutes; both belong to it
