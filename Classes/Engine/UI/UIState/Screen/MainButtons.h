// The panel of functions: the table of systems says what its buttons open.
#pragma once
#include "Engine/UI/UIState.h"

// Systems with a button here.
enum FUNCTION {
    FUNCTION_Role = 50001,
    FUNCTION_Bag,
    FUNCTION_Skills,
    FUNCTION_Peerage,
    FUNCTION_Strengthening,
    FUNCTION_Forging,
    FUNCTION_Team,
    FUNCTION_Guild,
    FUNCTION_Friends,
    FUNCTION_Achievements,
    FUNCTION_Quests,
    FUNCTION_Honour,
    FUNCTION_MagicWeapon,
    FUNCTION_Vip,
    FUNCTION_GoldEggs = 50016,
};

class CMainButtons : public CUIPiece {
public:
    explicit CMainButtons(CUIState& window) : CUIPiece(window, {}) {}
    void registerAllCallFunc() override;
    void Draw();
    void ShowBagGridNum() const;

    static int GetMainButtonIndex(int system); // its button, 1 to 13, or -1
    static void OnMainFunction(int system);

private:
    void OnButton(int n);
    void SetAchieveNum() const;
    void SetMainButtonShowNum(int system, std::string_view text) const;
};

void OpenRole();                                      // the own player's window, or closes it
std::string OpenLevelText(int condition, int circle); // below what is locked; empty where no level opens it
std::string AchieveBadge(int waiting);
std::string BagBadge(int free); // empty while there is room enough
