// How active he has been today, what he gets for that, and what else there is to do.
#pragma once
#include "Engine/UI/UIPages.h"

struct _DBC_DAYTARGE;

class CWelfareActivityPage : public CUIPage {
public:
    explicit CWelfareActivityPage(CUIState& window) : CUIPage(window, "Static_Actvity_Info", "Button_Actvity") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void ShowActvityInfo();
    void ShowActivityPic();
    void ShowExpectActvity();
    void OnClickAchieveList(const Tap& tap);
    void OnClickGetActvityAward(int tier);
    void OnClickActvityAward(const Tap& tap) { m_Window.OnItem(tap); }

    struct Expected {
        const _DBC_DAYTARGE* row = nullptr; // null: the heading over those that are done
        int id = 0;
        bool done = false;
    };
    std::vector<Expected> m_Expected;
};
