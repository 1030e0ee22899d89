// The steps to become immortal: what the present one asks for and gives.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIPages.h"

class CAcupointState : public CUIState {
public:
    CAcupointState() : CUIState("Dialog_AcupointSystem") {}
    void registerAllCallFunc() override;
    void UpDateLastHopeTime() { m_nLastHope = GetMSTime(); }
    void UpDateLastRobTime() { m_nLastRob = GetMSTime(); }

private:
    void OnShow();
    void DrawStages();
    void DrawDetails();
    void DrawWaits();
    void DrawProps();
    void OnFindProp();
    void OnProps(int chosen);

    int64_t m_nLastHope = GetMSTime(), m_nLastRob = m_nLastHope;
    CAmount m_Props{*this,
                    {"Static_Acupoint_Include_Info_Black&Button_Rob_Prop&Static_Prop_Num",
                     "Static_Acupoint_Include_Info_Black&Button_Sub", "Static_Acupoint_Include_Info_Black&Button_Add"},
                    &CAcupointState::OnProps};
};
