// The first tower: its floors, a chapter a page, who holds each, and what is won there.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

struct _DBC_PATA;
enum PATA : int;

class CPataState : public CUIState {
public:
    CPataState();
    void registerAllCallFunc() override;
    void OnEnterFuBen(int floor); // from 1, of the chapter that is shown
    void OnSaoDang();
    void OnAddSaoDangTimes();

private:
    void OnShow();
    void OnEnterScene(int scene, int before);
    void ShowPage(int page);
    void OnTurn(int by) { ShowPage(m_nChapter + by); }
    void DrawTold();
    void DrawSweep();
    void DrawBuys();
    void DrawMaster();
    void Select(int floor); // 0: none
    void ShowFuBenDetail(const Tap& tap, int floor);
    void OnChallenge();
    void GoTo(PATA what, int floor);
    void ToSweep();
    void OnClickDrop(const Tap& tap, int n);
    void OnClickLouZhuProp(const Tap& tap, int n);
    void OnClickZhuMoProp(const Tap& tap, int n);
    const _DBC_PATA* FloorAt(int n) const; // of this chapter, from 1

    int m_nChapters = 1, m_nChapter = 1, m_nFloor = 0;
    Waiting m_Enters;
};
