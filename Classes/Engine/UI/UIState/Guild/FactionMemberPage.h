// The guild's members, five a page, perhaps only those of one title: who they are, and what the leader may do with
// them.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "GuildControls.h"

// A member's part of the castle's awards, typed.
class CAwardRateBox : public CUIPiece {
public:
    explicit CAwardRateBox(CUIState& window) : CUIPiece(window, "ChangeRateBox") {}
    void Show(int member, int rate);
    void Hide();

private:
    void registerAllCallFunc() override;
    void OnRate(int) {}
    void OnSure();
    int m_nMember = 0;
    CAmount m_Rate{*this, {"Box_Num_Value", "Box_Num_Sub", "Box_Num_Add"}, &CAwardRateBox::OnRate};
};

class CFactionMemberPage : public CUIPage {
public:
    explicit CFactionMemberPage(CUIState& window)
        : CUIPage(window, "Dialog_FactionMember", "Button_Type3"),
          m_Rate(window)
    {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void OnHidden();
    void DrawMembers();
    void DrawRate(int row, const GuildMember* member);
    void OnPage(int page);
    void OnTitleFilter(int title);

    void OnMember(const Tap& tap, int row);
    void OnMemberTitle(int row);
    void OnRateStep(int row, int by);
    void OnRateTold(int command); // each time
    void OnRate(int row);
    void OnAboutRates(const Tap& tap);
    bool RefusedWithoutOther() const; // with a notice
    void OnSetLeader();
    void OnCall();

    std::vector<GuildMember> m_Shown;
    GuildMember m_Picked; // its id is -1: nobody
    int m_nPage = 1, m_nTitle = 0;
    struct { // taps are faster than answers: the next one goes on from the last
        int member = -1, rate = 0, answers = 0;
        Waiting waits;
    } m_Step;
    CAwardRateBox m_Rate;
    CRowFilter m_Titles{*this, &CFactionMemberPage::OnTitleFilter};
    CPager m_Pages{*this, &CFactionMemberPage::OnPage, {.first = "Button_HeadPage", .last = "Button_TailPage"}};
};
