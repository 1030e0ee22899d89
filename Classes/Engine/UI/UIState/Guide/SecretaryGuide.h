// What suits the player's level: five kinds of entries, each in two lists. A button goes there or tells more.
#pragma once
#include "Engine/UI/UIPages.h"

struct _DBC_SECRETARY_INFOR;

class CSecretaryGuide : public CUIPage {
public:
    explicit CSecretaryGuide(CUIState& window) : CUIPage(window, "Static_Secretary", "Button_Secretary") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void OnClickSecretaryInfor(int kind);
    void OnClickList(const Tap& tap, int list);
    void GoTo(const _DBC_SECRETARY_INFOR& entry);
    void ShowDetails(const _DBC_SECRETARY_INFOR& entry);

    std::vector<const _DBC_SECRETARY_INFOR*> m_Entries[2];
};

int GetSecretaryBand(int kind, int level); // 0: without a level, and where it doesn't matter
