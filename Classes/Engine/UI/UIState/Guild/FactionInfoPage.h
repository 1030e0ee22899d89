// What the own guild is, has and gives, with its notices, and the way to all that it does.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CFactionInfoPage : public CUIPage {
public:
    explicit CFactionInfoPage(CUIState& window) : CUIPage(window, "Dialog_FactionInfo", "Button_Type1") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void DrawNotice();
    void DrawExpand();
    void OnNotice(bool forOthers);
    void OnEditNotice();
    void OnExpand();
    void OnLeave();
    void OnWelfare();

    bool m_bForOthers = false; // the notice that is shown, and edited
    CAnswer m_Price{*this, {CMD_UpdateGuildInfo}, &CFactionInfoPage::DrawExpand}; // of more places
};
