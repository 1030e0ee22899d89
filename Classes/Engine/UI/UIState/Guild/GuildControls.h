// What several tabs and windows of the guild are put together from.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UITexts.h"

constexpr NOTICE kTooLittleContribution{73};

// Which rows a list shows. What is chosen stands on a label; all choices unfold over the list.
class CRowFilter : public CUIPiece {
public:
    template <class W, class B>
    CRowFilter(W& page, void (B::*chosen)(int choice)) : CUIPiece(page, {}),
                                                         m_Chosen(page, chosen)
    {}
    void Show(std::span<const std::string> choices, int chosen);
    void Fold(); // as it is when its page opens

private:
    void registerAllCallFunc() override;
    void OnUnfold();
    void OnItem(int choice);
    const CHearer m_Chosen;
};

struct GuildMember;
void ShowMemberMenu(stage::Vec at, const GuildMember& member, bool toLeader); // who may promote and expel him
const char* PostName(int post, const char* member);                           // what an ordinary member is called

void ApplyToGuild(int guild);

// A notice of the guild. A layout may let a long one scroll.
void ShowGuildNotice(const CtrlRef& panel, const char* control, std::string_view notice);
