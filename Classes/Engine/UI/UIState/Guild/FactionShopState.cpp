#include "FactionShopState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Guild.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"
#include "GuildControls.h"

constexpr Numbered kCells{"ShopInfoButton_", 1, 6}, kBuyButtons{"Button_Buy_", 1, 6};

static bool IsSold(const _DBC_FACTION_SHOP& good) { return RoleData<GuildBuildings>().shop >= good.shopLevel; }

static std::string PriceOf(const _DBC_FACTION_SHOP& good)
{
    if (!IsSold(good)) return "行会商店等级达到" + Coloured(3, tostring(good.shopLevel)) + "级才能购买";
    return tostring(good.price) + "贡献";
}

void CFactionShopState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionShopState::OnShow},
        {CMD_ActorEnterTown, &CFactionShopState::AskContribution},
        {CMD_GuildTotalGX, &CFactionShopState::DrawContribution},
        {UIEvent::GuildContribution, &CFactionShopState::DrawContribution},
        {CMD_GuildBuildLevel, &CFactionShopState::Draw},
        {kCells, UI_CLICK, &CFactionShopState::OnSelectGoods},
        {kBuyButtons, UI_CLICK, &CFactionShopState::OnBuy},
    });
}

void CFactionShopState::OnShow()
{
    AskContribution();
    OnPage(1);
    DrawContribution();
}

void CFactionShopState::AskContribution()
{
    if (GetGuildSystem()->totalContribution < 0) ModFaction()->Request_GuildTotalGX();
}

void CFactionShopState::OnPage(int page)
{
    m_nPage = page;
    Unmark();
    Draw();
}

void CFactionShopState::Draw()
{
    const int count = int(Rows<_DBC_FACTION_SHOP>().size()), first = (m_nPage - 1) * kCells.Count();
    m_Pages.Set(m_nPage, PagesFor(size_t(count), kCells.Count()));
    for (auto [cell, n] : Ctrl().Fill(std::views::iota(first, std::max(first, count)), kCells)) {
        const CtrlRef buy = Ctrl(kBuyButtons[cell.index + 1]);
        const auto* good = Line<_DBC_FACTION_SHOP>(n);
        const bool isThere = good && Row<_DBC_ITEM_TEMPLATE>(good->item);
        cell.Visible(isThere);
        cell["Button_Buy"].Visible(false); // the one beside it buys
        buy.Visible(isThere && IsSold(*good));
        if (!isThere) continue;
        ShowItem(cell, LookOf(good->item), {"Pic_Grid"});
        cell["Text_Name"].Caption(CObject_Item::GetItemName(good->item));
        cell["Text_Desc"].Text(PriceOf(*good));
        cell.Shows(n);
        buy.Shows(n);
    }
    for (int cell = std::max(count - first, 0) + 1; cell <= kCells.last; ++cell) Ctrl(kBuyButtons[cell]).Visible(false);
}

void CFactionShopState::DrawContribution() { Ctrl("Text_Contribution").Caption(GetGuildSystem()->Contribution()); }

const _DBC_FACTION_SHOP* CFactionShopState::In(int cell) const
{
    return Line<_DBC_FACTION_SHOP>((m_nPage - 1) * kCells.Count() + cell - 1);
}

void CFactionShopState::OnSelectGoods(const Tap& tap, int cell)
{
    Mark(tap);
    if (const auto* good = In(cell)) ShowItemTip(tap.at, StoryOf(good->item));
}

void CFactionShopState::OnBuy(int cell)
{
    const auto* good = In(cell);
    if (!good) return;
    if (GetGuildSystem()->Contribution() < good->price) return Notice(kTooLittleContribution);
    Open(WND_FactionShopBuyState, int(good->item), int(good->price));
}
