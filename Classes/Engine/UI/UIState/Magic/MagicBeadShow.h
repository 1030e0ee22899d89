// What the beads of each quality give when they are fully grown, whoever has them.
#pragma once
#include "Engine/UI/UIPages.h"

class CMagicBeadShow : public CUIState {
public:
    CMagicBeadShow() : CUIState("Dialog_MagicBeadShow&Static_ShowMagicBead") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnQuality(int quality);
    void OnBead(int tid);

    CChooser m_Quality{
        *this, {"Button_ChoseType", "ButtonRed_List1", "Static_choseboxType"}, &CMagicBeadShow::OnQuality};
    CChooser m_Bead{*this, {"Button_ChoseItem", "ButtonRed_List2", "Static_choseboxItem"}, &CMagicBeadShow::OnBead};
};
