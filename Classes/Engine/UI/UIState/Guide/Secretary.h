// The secretary says what is worth doing next, and leads there. Open(WND_Secretary, 2) shows the targets.
#pragma once
#include "SecretaryGuide.h"
#include "SecretaryTargets.h"

class CSecretary : public CUIState {
public:
    CSecretary() : CUIState("Dialog_Secretary") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int page) { OpenPage(page); }
    struct CHappyWorker : CUIPage { // nobody has work yet
        explicit CHappyWorker(CUIState& window) : CUIPage(window, "Static_HappyWorker", "Button_HappyWorker") {}
        void Draw() override {}
    };
    CSecretaryGuide m_Guide{*this};
    CHappyWorker m_Worker{*this};
    CSecretaryTargets m_Targets{*this};
};
