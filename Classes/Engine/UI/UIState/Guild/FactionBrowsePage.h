// All guilds, or those of one relation, page by page: allies are found there, and enemies.
#pragma once
#include "GuildControls.h"

struct NormalGuildInfo;

class CFactionBrowsePage : public CUIPage {
public:
    explicit CFactionBrowsePage(CUIState& window) : CUIPage(window, "Dialog_FactionBrowse", "Button_Type4") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool Choose(std::string_view name); // whether it is on the page

private:
    void AskPage(int page);
    void AskAgain();
    void DrawGuilds();
    void DrawChosen();
    void DrawWars();
    void OnHidden();
    void OnSelect(int row);
    void OnRelation(int relation);

    const NormalGuildInfo* Chosen() const; // null: none
    void OnLookUp();
    void OnUnion();
    void OnDeclareWar();
    void OnRaise();

    int m_nChosen = 0; // a guild's id
    int64_t m_nLastRaise = 0;
    CRowFilter m_Relations{*this, &CFactionBrowsePage::OnRelation};
    CPager m_Pages{*this, &CFactionBrowsePage::AskPage, {.first = "Button_HeadPage", .last = "Button_TailPage"}};
};
