#include "AresState.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Role/MySelf.h"

namespace {

using Pieces = std::vector<const _DBC_ARES_SHOW*>;
constexpr Numbered kCells{"Bag_Grid_", 1, 10};

Pieces PiecesOf(int group, int most, bool byJob, bool bySex)
{
    constexpr int anybody = -1;
    Pieces pieces = Series<_DBC_ARES_SHOW>(group, 1000, 1, most);
    std::erase_if(pieces, [=](const _DBC_ARES_SHOW* piece) {
        return !Row<_DBC_ITEM_TEMPLATE>(piece->item) ||
               !ForHero(byJob ? int(piece->job) : anybody, bySex ? piece->sex - 1 : anybody);
    });
    return pieces;
}

// All of them count as worn.
std::string SuitOf(int tid, const Pieces& pieces)
{
    constexpr int worn = 11;
    constexpr size_t inLine = 5;
    const auto* piece = Row<_DBC_ITEM_TEMPLATE>(tid);
    const auto* suit =
        piece && piece->type != ITEM_Wings && piece->suit > 0 ? Row<_DBC_SUIT_ATTRIB>(piece->suit) : nullptr;
    if (!suit) return "";
    std::string kinds;
    for (size_t n = 0; n < pieces.size(); ++n)
        kinds += (n == inLine ? "\\n" : "") +
                 Coloured(COLOUR_Fine, GetTypeName(Row<_DBC_ITEM_TEMPLATE>(pieces[n]->item)->type)) + " ";
    return "{013套装：【" + suit->name + "】}\\n(10/10)\\n{002套装等阶：【" + std::to_string(suit->stage) + "阶】}\\n" +
           kinds + "\\n" + ShowSuitAttrib(*suit, worn);
}

std::string GivenBy(int tid)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    if (!row) return "";
    return "{007【" + row->name + "】}\\n{013基础属性：}\\n" + BaseAttribs(tid) + "|5,\\n" + row->description;
}

std::string WaysTo(int tid, const Pieces& pieces)
{
    std::string text = "{007【获得途径】}\\n";
    for (const auto* piece : pieces)
        if (piece->item == tid) text += piece->ways;
    return text + "\\n";
}

void Tell(const CtrlRef& page, int tid, const std::string& text)
{
    ShowItem(page["Static_Show"]["Bag_Grid"], LookOf(tid));
    page["ScrollBar"]["TXT_Type"].Text(text);
    page["ScrollBar"].ToTop();
}

} // namespace

void CSuitPage::registerAllCallFunc()
{
    Bind({
        {kCells, UI_CLICK, &CSuitPage::OnPiece},
        {"Button_Attribute", UI_CLICK, &CSuitPage::OnView, VIEW_Suit},
        {"Button_Show", UI_CLICK, &CSuitPage::OnView, VIEW_Piece},
        {"Button_Get", UI_CLICK, &CSuitPage::OnView, VIEW_Ways},
    });
}

void CSuitPage::Draw()
{
    constexpr int suit = 1, most = 11, man = 17'001, woman = 17'002;
    m_Pieces = PiecesOf(suit, most, false, true);
    for (auto [cell, piece] : Ctrl().Fill(m_Pieces, kCells)) ShowItem(cell, LookOf(piece->item));
    Ctrl("Static_Role_Modle").Pic(MySelf().sex == 1 ? woman : man);
    m_nView = VIEW_Suit;
    OnPiece(1);
}

void CSuitPage::OnPiece(int n)
{
    m_nPiece = n;
    m_Window.Mark(Ctrl(kCells[n]));
    OnView(m_nView);
}

void CSuitPage::OnView(int view)
{
    m_nView = view;
    Choose(view, {{"Button_Attribute"}, {"Button_Show"}, {"Button_Get"}});
    Ctrl("Static_Role_Modle").Visible(view == VIEW_Suit);
    Ctrl("Static_Show").Visible(view != VIEW_Suit);
    const auto* piece = At(m_Pieces, m_nPiece - 1);
    const int tid = piece ? int((*piece)->item) : 0;
    Tell(Ctrl(), tid,
         view == VIEW_Suit    ? SuitOf(tid, m_Pieces)
         : view == VIEW_Piece ? GivenBy(tid)
                              : WaysTo(tid, m_Pieces));
}

void CPiecesPage::registerAllCallFunc()
{
    Bind({
        {"Button_Show", UI_CLICK, &CPiecesPage::OnView, false},
        {"Button_Get", UI_CLICK, &CPiecesPage::OnView, true},
    });
}

void CPiecesPage::Draw()
{
    constexpr int artifacts = 2, equipment = 7, kinds = 11; // groups
    constexpr int sabre = 1'125, favourites[] = {94, 105, 116};
    m_Kind.Clear();
    if (m_Which == Equipment) {
        for (int kind = 1; kind <= kinds; ++kind) m_Kind.Add(GetTypeName(kind), equipment + kind - 1);
        m_Kind.Choose(equipment);
        if (const int* favourite = At(favourites, MySelf().job - 1)) m_Piece.Choose(*favourite);
        return;
    }
    int group = artifacts;
    for (const char* name : {"屠龙现世", "特戒", "羽翼"}) m_Kind.Add(name, group++);
    m_Kind.Choose(artifacts);
    m_Piece.Choose(sabre);
    if (m_nPiece == sabre) return;
    Ctrl("Static_choseboxItem").Caption("黄金屠龙"); // everybody admires it, also who can't wear it
    OnPiece(sabre);
}

void CPiecesPage::OnKind(int kind)
{
    constexpr int most = 36;
    m_Pieces = PiecesOf(kind, most, true, m_Which == Equipment);
    m_Piece.Clear();
    for (const auto* piece : m_Pieces) m_Piece.Add(piece->name, piece->item);
    m_Pieces.empty() ? OnPiece(0) : m_Piece.Choose(m_Pieces.front()->item);
}

void CPiecesPage::OnPiece(int tid)
{
    m_nPiece = tid;
    OnView(false);
}

void CPiecesPage::OnView(bool ways)
{
    Choose(ways, {{"Button_Show"}, {"Button_Get"}});
    Tell(Ctrl(), m_nPiece, ways ? WaysTo(m_nPiece, m_Pieces) : GivenBy(m_nPiece));
}

void CAresState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAresState::OnShow},
        {"Button_Close", UI_CLICK, &CAresState::OnClose},
    });
}
