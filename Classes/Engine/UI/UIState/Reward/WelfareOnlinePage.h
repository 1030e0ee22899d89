// In short, what the player should know now: experience for his absence, what is new, and what is worth doing.
#pragma once
#include "Engine/UI/UIPages.h"

class CWelfareOnlinePage : public CUIPage {
public:
    explicit CWelfareOnlinePage(CUIState& window) : CUIPage(window, "Static_Online_Info", "Button_Online") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void ShowOutLineInfo();
    void ShowUpdateTips();
    void ShowRecommend();
    void OnClickRecommendNPC(int n);
    void OnClickRecommendFeet(int n);

    struct Recommended {
        int id = 0;
        bool isQuest = false; // else an activity
        std::string name, npc;
        const char* status = "";
    };
    static std::vector<Recommended> WorthDoing();
    std::vector<Recommended> m_Recommended;
};
