#include "Pata2AwardState.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Tower/PlayerRecords.h"

namespace {

enum { Closed, Turned }; // above: locked

std::string TextOf(const strPata2AwardItem& card)
{
    static constexpr const char* names[] = {"金钱",     "灵力",     "荣誉", "苍穹战神积分",
                                            "再翻一次", "城主时装", "碎片"}; // from 2
    if (card.nType == 1) return "000";
    const char* const* name = At(names, card.nType - 2);
    return name ? "{002" + std::string(*name) + "\\n" + std::to_string(card.nCount) + "}" : "";
}

} // namespace

void CPata2AwardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPata2AwardState::Draw},
        {Record<strPata2AwardInfo>, &CPata2AwardState::Draw},
        {"AwardList", UI_CLICK, &CPata2AwardState::OnOpenCard},
        {{"v", 1, 3}, UI_CLICK, &CPata2AwardState::OnOpenVipCard},
    });
}

void CPata2AwardState::Draw()
{
    for (auto [row, award] : Ctrl("AwardList").Fill(RoleData<CPata2Data>().cards)) {
        const CtrlRef card = row["card"];
        card["zheng"]["context"].Text(TextOf(award));
        card["fan"]["lockbg"].Visible(award.isGain > Turned);
        card["fan"]["openbutton"].Visible(award.isGain == Closed);
        card.Set<ATTR_CARD_OPEN>(award.isGain == Turned);
    }
}

// The server says what becomes of it.
void CPata2AwardState::OnOpenCard(const Tap& tap)
{
    const auto* award = At(RoleData<CPata2Data>().cards, tap.index);
    if (!award || award->isGain != Closed || tap.part != "openbutton") return;
    Ctrl("AwardList", tap.row, "card").Play(true);
    ModActive()->Request_Pata2Card(CARD_OfRow, tap.index);
}

void CPata2AwardState::OnOpenVipCard(int card)
{
    Ctrl(Numbered{"v"}[card]).Play(true);
    ModActive()->Request_Pata2Card(CARD_OfVip, card);
}
