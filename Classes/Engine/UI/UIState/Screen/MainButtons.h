// The panel of functions: the table of systems says what its buttons open.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Guide/OpenSystems.h"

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
