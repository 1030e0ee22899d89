// All bosses, kind by kind: who is there, who has killed whom, what they drop. Open(WND_BossInforState, 3) shows those
// on the maps.
#pragma once
#include "BossTexts.h"
#include "Engine/UI/UIState.h"
#include "FastFinish.h"

struct _DBC_BOSS_INFO;

class CBossInforState : public CUIState {
public:
    CBossInforState() : CUIState("Dialog_Boss_Form") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int kind);
    void OnClickBossTable(int kind);
    void ShowBossInfor();
    void ShowSelected();
    void ShowFly();
    void OnClickListChildActive(const Tap& tap);
    void OnClickLookBoss(const Tap& tap);
    void OnClickFly();
    void OnClickGoTo();
    void HideChoseBox() { m_Finish.HideChoseBox(); }

    int m_nBossType = KIND_World;
    int m_nSelectBossID = 0;
    std::vector<const _DBC_BOSS_INFO*> m_Listed;
    CFastFinish m_Finish{*this};
};
