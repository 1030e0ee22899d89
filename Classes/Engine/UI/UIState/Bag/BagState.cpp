#include "BagState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIState/Shop/FastSellState.h"
#include "Engine/UI/UIState/Trade/StallState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/ItemBatch.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kStonesOfBag = 2; // what the store of soul stones shows

std::string CountOf(int tab)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    if (!bag) return "";
    const int things = tab == TAB_All ? bag->GetBagValidPosNum() : int(ShownIn(BAG_TAB(tab)).size());
    return tostring(things) + "/" + tostring(bag->GetActiveNum());
}

} // namespace

CBagState::CBagState() : CUIState("Dialog_Bag") { OnEvent({{UIEvent::UpdateItem, &CBagState::OnUpdateItem}}); }

void CBagState::registerAllCallFunc()
{
    constexpr int help = 19, coins = 1, ingots = 3;
    Bind({
        {UI_SHOWN, &CBagState::OnShow},
        {UI_HIDDEN, &CBagState::OnHide},
        {UIEvent::UpdateItem, &CBagState::Draw},
        {UIEvent::HeroGrew, &CBagState::Draw}, // he can use more
        {UIEvent::UpDateMoney, &CBagState::DrawMoney},
        {"Button_AllItem", UI_CLICK, &CBagState::OnTab, TAB_All},
        {"Button_EquipItem", UI_CLICK, &CBagState::OnTab, TAB_Equipment},
        {"Button_MaterialItem", UI_CLICK, &CBagState::OnTab, TAB_Materials},
        {"Button_ConsumeItem", UI_CLICK, &CBagState::OnTab, TAB_Consumables},
        {"Button_OtherItem", UI_CLICK, &CBagState::OnTab, TAB_Others},
        {{"Button_Page_", 1, 4}, UI_CLICK, &CBagState::OnPage},
        {"Static_BagPage&Button_PrevPage", UI_CLICK, &CBagState::OnTurn, -1},
        {"Static_BagPage&Button_NextPage", UI_CLICK, &CBagState::OnTurn, 1},
        {Swipe("dirslider"), &CBagState::OnTurn},

        {"Button_Function", UI_CLICK, &CBagState::OnMenu},
        {Outside("Function"), UI_DOWN, &CBagState::OnElse}, // the menu's name has it, too
        {"Bag_Function&Button_Sort", UI_CLICK, &CBagState::OnSort},
        {"Bag_Function&Button_Use", UI_CLICK, &CBagState::OnUseAll},
        {"Bag_Function&Button_Sell", UI_CLICK, [] { OpenQuickSale(); }},
        {"Bag_Function&Button_GetBack", UI_CLICK, &CBagState::OnRecycle},
        {"Bag_Function&Button_OpenFind", UI_CLICK, &CBagState::OnTreasureHouse},

        {"Button_WereHouse", UI_CLICK, &CBagState::OnWarehouse},
        {"Button_Shop", UI_CLICK, &CBagState::OnShop},
        {"Button_Stall", UI_CLICK, &CBagState::OnStall},
        {"Button_Stone", UI_CLICK, WND_StoneStore, kStonesOfBag},
        {"Button_Fix_Coins", UI_CLICK, &CBagState::OnRepair, coins},
        {"Button_Fix_Ingot", UI_CLICK, &CBagState::OnRepair, ingots},
        {"Button_Help", UI_CLICK, WND_HelpState, help},

        // Other layouts have these as well, or instead.
        {"Button_All_ITEM", UI_CLICK, &CBagState::OnTab, TAB_All},
        {"Button_Equip", UI_CLICK, &CBagState::OnTab, TAB_Equipment},
        {"Button_Last_Page", UI_CLICK, &CBagState::OnTurn, -1},
        {"Button_Next_Page", UI_CLICK, &CBagState::OnTurn, 1},
        {"Button_WH", UI_CLICK, &CBagState::OnWarehouse},
    });
}

void CBagState::OnShow(int page)
{
    if (page >= 1 && page <= CBagCells::kPages) m_nPage = page;
    if (const int tid = NGuideMgr()->GetGuidedItem(); tid > 0) {
        m_nTab = TAB_All;
        m_nPage = GetUIPageByItemID(tid);
    }
    CloseMenu();
    DrawMoney();
    Draw();
}

void CBagState::OnHide()
{
    CloseTips();
    Close(WND_BatchUse);
    if (RoleData<HudData>().toPlace.kind == SkillBar::Item) ChooseForWheel();
    RoleData<ItemMarks>().isNew.clear();
}

void CBagState::OnClose() { CloseBag(); }

// Also while the bag is closed.
void CBagState::OnUpdateItem()
{
    constexpr NOTICE almostFull{149};
    constexpr int free = 2;
    if (Settings().OffScreenVibration == 1 && GetRestOfTheBag() == free) Notice(almostFull);
}

void CBagState::Draw()
{
    m_Cells.Draw(m_nTab, m_nPage);
    Choose(m_nPage, {"Button_Page", 1, CBagCells::kPages});
    Choose(m_nPage, {"Button_Page_", 1, 4});
    Choose(m_nTab - 1, {{"Button_AllItem"},
                        {"Button_EquipItem"},
                        {"Button_MaterialItem"},
                        {"Button_ConsumeItem"},
                        {"Button_OtherItem"}});
    Choose(m_nTab - 1, {{"Button_All_ITEM"}, {"Button_Equip"}});
    Ctrl("Static_GridNum").Caption(CountOf(m_nTab));
}

void CBagState::DrawMoney()
{
    Ctrl("Static_golden_Name").Caption(Balance(MONEY_Ingot));
    Ctrl("Static_coin_Name").Caption(Balance(MONEY_Coin));
    Ctrl("Static_cards_Name").Caption(Balance(MONEY_BindIngot));
}

void CBagState::OnTab(int tab)
{
    m_nTab = tab;
    CObject_Bag::TrimBag(BAG_Main);
    OnPage(1);
}

void CBagState::OnPage(int page)
{
    m_nPage = page;
    Unmark();
    Draw();
}

// The last three pages are for those who have paid.
void CBagState::OnTurn(int by)
{
    constexpr int free = 4, vipOfNext = 8;
    const int cells = RoleData<VipRights>().rights[VipRights::BagPages].amount;
    for (int page = free; by > 0 && page <= std::min(m_nPage, CBagCells::kPages - 1); ++page)
        if (cells <= page * CBagCells::OfPage())
            return RefuseWithoutVip("你还未拥有VIP" + tostring(page - free + vipOfNext) + "特权，无法开启！");
    OnPage(std::clamp(m_nPage + by, 1, CBagCells::kPages));
}

int CBagState::GetUIPageByItemID(int tid)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    const int pos = bag ? bag->GetItemUIPOSByTID(tid) : -1;
    return pos > 0 && CBagCells::OfPage() > 0 ? (pos - 1) / CBagCells::OfPage() + 1 : 1;
}

void CBagState::OnMenu()
{
    CloseTips();
    ShowMenu(!m_bMenu);
}

void CBagState::OnElse()
{
    CloseTips();
    CloseMenu();
}

void CBagState::ShowMenu(bool shown)
{
    m_bMenu = shown;
    Ctrl("Bag_Function").Visible(shown);
}

// The server joins them; when it has, the bag is sorted.
void CBagState::OnSort()
{
    constexpr NOTICE notNow{148};
    CloseMenu();
    if (GetHero() && GetHero()->HasState(STATE_Stall)) return Notice(notNow);
    JoinStacks();
}

void CBagState::OnUseAll()
{
    CloseMenu();
    m_Use.UseAll();
}

void CBagState::OnRecycle()
{
    constexpr int fromBag = 1;
    CloseBag();
    Open(WND_MagicGeneralState, fromBag);
    CMainState::SetMode(HUD_Fight);
}

void CBagState::OnTreasureHouse()
{
    if (RefusedOnCrossServer()) return;
    if (RoleData<ItemBatch>().left > 0) return Notice(NOTICE_BatchRuns);
    Open(WND_TreasureHouseState);
}

void CBagState::OnWarehouse()
{
    if (!RoleData<VipRights>().Has(VipRights::Warehouse))
        return RefuseWithoutVip("你还不是尊贵的VIP2会员，无法使用该特权！");
    if (MakePlaceFor(WND_WarehouseState)) EventManager()->SetGameEvent(REQUEST_OpenWarehouse);
}

void CBagState::OnShop()
{
    if (!MakePlaceFor(WND_BagShop)) return;
    Open(WND_BagShop);
    Open(WND_SmallBag, PARTNER_Shop);
}

void CBagState::OnStall()
{
    constexpr NOTICE needsLevel{159};
    constexpr Client_GlobalParamID level{85};
    constexpr int market = 2;
    const SMySelf me = MySelf();
    if (RefusedOnCrossServer()) return;
    if (me.level < GetParamByType(level) && me.circle == 0) return Notice(needsLevel);
    if (me.scene != market) return Ask(BOX_GoToStalls);
    OpenOwnStall();
}

void CBagState::OnRepair(int money)
{
    constexpr int ownThings = 0;
    EventManager()->SetGameEvent(REQUEST_FixAllEquip, ownThings, money);
}

void OpenBag(int page)
{
    Open(WND_BagState, page);
    Open(WND_AuctionState);
}

void CloseBag()
{
    for (const WND window : {WND_BagState, WND_AuctionState}) Close(window);
}
