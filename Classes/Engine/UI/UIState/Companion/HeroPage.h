// The own companions: what each wears and can do, and whether he fights.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"

class CHeroPage : public CUIPage {
public:
    explicit CHeroPage(CUIState& window) : CUIPage(window, "Static_MyHero", "Button_MyHero") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool MayOpen() override { return !RefusedUntilOpen(SYSTEM_Heroes, 30); }

private:
    enum SIDE { SIDE_Sheet, SIDE_Bag };
    Hero_Obj* Hero() const; // null: none is chosen
    void Update();
    void DrawTabs() const;
    void DrawSkills(const Hero_Obj& hero) const;
    void DrawBag(const Hero_Obj& hero);

    void OnHero(int n);
    void OnSide(int side);
    void OnCombat();
    void OnAttach();
    void OnRelease();
    void OnRename();
    void OnRebirth();
    void OnSkills();
    void OnBonus(const Tap& tap);
    void OnPiece(const Tap& tap, int n);
    void OnDoubleTap(const Tap& tap, int n);
    void OnItem(const Tap& tap);
    void OnDoubleTapItem(const Tap& tap);

    int m_nTab = 1, m_nHero = 0; // 0: none
    int m_nSide = SIDE_Sheet;
    std::vector<int64_t> m_Bag; // 0: an empty cell
};
