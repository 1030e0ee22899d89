#include "MyConsignPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Bag/Drag.h"
#include "Game/Object/Trade/ConsignMarket.h"

static ConsignMarket& Market() { return RoleData<ConsignMarket>(); }

void CMyConsignPage::registerAllCallFunc()
{
    constexpr auto each = [](const char* below) { return Numbered{"My_ConsignItem_", 1, 5, below}; };
    Bind({
        {CMD_SysMyConsign, &CMyConsignPage::DrawPlaces},
        {CMD_UnderConsign, &CMyConsignPage::OnTaken},
        {CMD_CollectConsign, &CMyConsignPage::OnTaken},
        {CMD_ActiveConsignGrid, &CMyConsignPage::Draw},
        {UIEvent::AskAgain, &CMyConsignPage::Draw},
        {each("Button_Consign_Fun"), UI_CLICK, &CMyConsignPage::OnTake},
        {each("Static_Consign_Money"), UI_CLICK, &CMyConsignPage::OnMoney},
        {each("Static_Consign_Active"), UI_CLICK, &CMyConsignPage::OnOpenPlace},
        {each("Button_Consign_Gird"), UI_CLICK, &CMyConsignPage::OnItem},
        {each("Button_Consign_Gird"), UI_DROPPED, &CMyConsignPage::OnDrop},
    });
}

void CMyConsignPage::Draw()
{
    ModConsign()->RequestMyAllConsign();
    DrawPlaces();
}

void CMyConsignPage::DrawPlaces()
{
    for (auto [place, note] : Ctrl().Fill(Market().own, {"My_ConsignItem_", 1, 5}))
        DrawPlace(place, note, place.index < Market().openSlots);
    Ctrl("BuyInfo_List", "BuyInfo").Lines(Market().sales);
    Ctrl("Nothing").Visible(Market().sales.empty());
}

void CMyConsignPage::DrawPlace(const CtrlRef& place, const CConsignNote& note, bool open)
{
    constexpr const char* deeds[] = {"下架", "提取", "已下架"};
    const bool taken = note.id != -1, isMoney = note.isMoney == 1;
    const char* const* deed = At(deeds, note.state);
    ShowItem(place["Button_Consign_Gird"], taken && !isMoney ? LookOf(note.itemTID, note.count) : ItemLook());
    place["Text_Money"].Caption(SignOf(note));
    place["Static_Consign_Name"].Caption(taken ? NameOf(note) : open ? "空闲" : "未激活");
    place["Static_Consign_Num"].Caption(taken ? AmountOf(note) : "");
    place["Static_Consign_Price"].Caption(taken ? MoneyText(note.price, note.priceType) : "");
    place["Static_Consign_Time"].Caption(!taken ? ""
                                         : note.state == CConsignNote::TimeIsUp
                                             ? "时间已过，已下架"
                                             : TimeText(note.secondsLeft, "[d天][h小时]"));
    place["Button_Consign_Fun"].Caption(deed ? *deed : "");
    place["Button_Consign_Fun"].Visible(taken && deed);
    place["Static_Consign_Money"].Visible(!taken && open);
    place["Static_Consign_Active"].Visible(!taken && !open);
}

void CMyConsignPage::OnTake(int place)
{
    const CConsignNote* note = At(Market().own, place - 1);
    if (!m_Answer) m_Taken.clear();
    if (!note || note->id == -1 || std::ranges::count(m_Taken, note->id) > 0) return;
    m_Taken.push_back(note->id);
    if (note->state == CConsignNote::Sold)
        ModConsign()->RequestCollectConsgin(note->id);
    else
        ModConsign()->RequestUnderConsign(note->id);
    m_Answer.Begin();
}

void CMyConsignPage::OnTaken(int /*command*/)
{
    if (!m_Taken.empty()) m_Taken.pop_front();
    DrawPlaces();
}

void CMyConsignPage::OnMoney(int place) { Open(WND_ConsignMoneyState, place - 1); }

void CMyConsignPage::OnOpenPlace(int place)
{
    constexpr BOX opens{20008};
    if (place > Market().openSlots) Ask(opens, {}, {place});
}

// Onto a free place.
void CMyConsignPage::OnDrop(int place)
{
    const CConsignNote* note = At(Market().own, place - 1);
    if (DragMgr()->IsDragging() && DragMgr()->GetKind() == DRAG_Item && note && note->id == -1)
        Open(WND_ConsignItemState, place - 1, DragMgr()->GetID());
    DragMgr()->DragEnd();
}
