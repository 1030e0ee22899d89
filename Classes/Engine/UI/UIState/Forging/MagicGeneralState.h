// Equipment that nobody needs goes back for an award. What would go is shown; he keeps single pieces of it.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CObject_Item;

class CMagicGeneralState : public CUIState {
public:
    CMagicGeneralState() : CUIState("Dialog_MagicGeneral") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // what goes doesn't come back
    int GetQuestGoodsUIPos(int tid) const;            // the place of such a piece among those that stay; -1: none

    enum AWARD { AWARD_Normal = 1, AWARD_Double };
    void GetAward(AWARD award);
    void Break();

private:
    void OnShow();
    void OnJob(int job);
    void OnLevel(int box);
    void OnPiece(const Tap& tap, int stays);
    void OnLook(const Tap& tap);
    void OnTake();
    void OnResult();
    void DrawTake() { Ctrl("Button_GetNormalAward").Enabled(!m_Taken); }
    void OnItems();
    void Draw() { Draw(Going()); }
    void Draw(std::vector<int64_t> going);
    void Keep(int64_t piece, bool stays);
    bool IsOfJob(const CObject_Item& piece) const;
    int CountOf(int box) const;
    std::vector<int64_t> Going() const;
    std::vector<int64_t> TakeGoing() const; // with a notice when there is nothing

    std::array<bool, 3> m_Jobs{};   // ticked
    std::array<bool, 6> m_Levels{}; // ticked, from the lowest on
    std::set<int64_t> m_Kept;       // by him, also while the bag isn't there after a lost line
    std::vector<int64_t> m_Going, m_Staying;
    std::vector<int64_t> m_Handed; // in last
    CAnswer m_Taken{*this, {CMD_EquipOptypeResult, CMD_ZhuMoJieZhen}, &CMagicGeneralState::DrawTake};
};
