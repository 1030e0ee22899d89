#include "Pata2AwardState.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Tower/PlayerRecords.h"

namespace {

constexpr Numbered kVipCards{"v", 1, 3};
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
        {UIEvent::AskAgain, &CPata2AwardState::TurnBack},
        {Every(1000), &CPata2AwardState::OnWait},
        {"AwardList", UI_CLICK, &CPata2AwardState::OnOpenCard},
        {kVipCards, UI_CLICK, &CPata2AwardState::OnOpenVipCard},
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

// Nobody may have heard of the last ones that he has turned before a lost line.
void CPata2AwardState::TurnBack()
{
    for (const auto& [card, at] : m_Turned)
        if (at >= Unheard().Heard()) Ctrl(kVipCards[card]).Play(false);
    Draw();
}

// A card that was refused can be turned again.
void CPata2AwardState::OnWait()
{
    if (std::exchange(m_bWaits, bool(m_Asked)) && !m_bWaits) Draw();
}

// The server says what becomes of it.
void CPata2AwardState::OnOpenCard(const Tap& tap)
{
    const auto* award = At(RoleData<CPata2Data>().cards, tap.index);
    if (!award || award->isGain != Closed || tap.part != "openbutton") return;
    Ctrl("AwardList", tap.row, "card").Play(true);
    ModActive()->Request_Pata2Card(CARD_OfRow, tap.index);
    m_Asked.Begin();
    m_bWaits = true;
}

void CPata2AwardState::OnOpenVipCard(int card)
{
    Ctrl(kVipCards[card]).Play(true);
    m_Turned[card] = GetMSTime();
    ModActive()->Request_Pata2Card(CARD_OfVip, card);
}
