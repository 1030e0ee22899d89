#include "FactionStoreState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "FactionAccessState.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"

constexpr Numbered kCells{"Bag_Grid_", 1, 24};

static const GuildWareHouse* In(int cell) { return At(RoleData<GuildDepot>().goods, cell - 1); }

void CFactionStoreState::registerAllCallFunc()
{
    constexpr auto askAgain = [] { // others take things
        ModFaction()->Request_OpenFactionWarehouse();
        RoleData<GuildDepot>().isNews = true; // he may have closed it before they are told
    };
    Bind({
        {UI_SHOWN, &CFactionStoreState::OnShow},
        {UIEvent::AskAgain, askAgain},
        {CMD_GuildDpotInfo, &CFactionStoreState::Draw},
        {CMD_GuildDepotRecord, &CFactionStoreState::DrawRecord},
        {"Button_Record", UI_CLICK, WND_FactionRecordState},
        {kCells, UI_CLICK, &CFactionStoreState::OnSelectItem},
        {kCells, UI_DOUBLE_CLICK, &CFactionStoreState::OnDoubleClick},
    });
}

void CFactionStoreState::OnShow()
{
    ClearPlaceFor(WND_FactionStoreState);
    Close(WND_FactionDetailState); // from where he comes
    if (!SmallBag()->IsBeside(PARTNER_GuildDepot)) Open(WND_SmallBag, PARTNER_GuildDepot);
    Draw();
    DrawRecord();
}

void CFactionStoreState::HideForm()
{
    const bool shown = IsFormShow();
    CUIState::HideForm();
    if (!shown) return;
    for (const WND window : {WND_SmallBag, WND_FactionAccessState}) Close(window);
}

void CFactionStoreState::Draw()
{
    const auto& goods = RoleData<GuildDepot>().goods;
    Unmark();
    for (auto [cell, n] : Ctrl().Fill(std::views::iota(kCells.first, kCells.last + 1), kCells)) {
        const GuildWareHouse* good = In(n);
        ItemLook look = good ? LookOf(good->tid, good->count) : ItemLook();
        if (good) {
            look.id = good->id;
            look.circle = good->circle;
        }
        ShowItem(cell, look);
        cell["Pic_Lock"].Visible(false); // all are open
    }
    Ctrl("Text_Capacity").Caption(tostring(goods.size()) + "/" + tostring(kCells.Count()));
}

void CFactionStoreState::DrawRecord()
{
    Ctrl("View_Record", "Text_Desc").Lines(RoleData<GuildDepot>().latest, [](const GuildEvent& event) {
        return CQuestObj::ProcessContentStr(DepotLine(event));
    });
    Ctrl("View_Record").ToTop();
}

void CFactionStoreState::OnSelectItem(const Tap& tap, int cell)
{
    Mark(tap);
    const GuildWareHouse* good = In(cell);
    if (!good) return CloseTips();
    ShowItemTip(tap.at, StoryOf(good->tid, {.strength = good->level, .circle = good->circle}),
                {{BTN_TakeOut, [id = good->id] { Open(WND_FactionAccessState, ACCESS_FromDepot, id); }}});
}

void CFactionStoreState::OnDoubleClick(int cell)
{
    CloseTips();
    if (const GuildWareHouse* good = In(cell)) Open(WND_FactionAccessState, ACCESS_FromDepot, good->id);
}
