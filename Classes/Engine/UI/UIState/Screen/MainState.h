// Which windows the main screen has in a fight, among its functions, and when it is simple. Its own window is the panel
// of functions.
#pragma once
#include "Engine/UI/UIState/Screen/MainButtons.h"
#include "Game/Object/Map/TileGrid.h"
#include "Game/Object/Screen/HudData.h"

class CObject_PlayerMySelf;

class CMainState : public CUIState {
public:
    CMainState();
    void registerAllCallFunc() override;
    void Tick() override;

    static void SetMode(HUD mode);
    static void OnChangeUI();    // between a fight and the functions
    static void OnChangeSkill(); // the same for who doesn't walk just now; a simple screen is whole again

    // The award strip, the talk bar and the activities make room for the stick.
    static void MoveHideButton();
    static void MoveShowButton();

    static bool IsShowExit(int scene); // one leaves it by a button

private:
    void OnShow();
    void Draw();
    void OnPlayerEnterGame(int scene, int before);
    void OnUpdateLevel(int level);
    void OnNetChange(std::string_view kind);
    void OnUpdateItem();
    void UpdateSubMenu();
    void OnFoldMenu();
    void OpenAutoQuest(const CObject_PlayerMySelf& hero);

    struct {
        int64_t talk = 0, fight = 0, hint = 0; // when each came last
        int stood = 0;                         // how often he was found where he was before
        tagPOINT place;                        // in map points
    } m_Since;
    CMainButtons m_Buttons{*this};
};

std::string GetPersonMonsterTalk(int monster); // one of its lines, by chance; empty without any
