#include "TreasureHuntState.h"

#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "PrizeCells.h"

constexpr Numbered kCells{"Button_Award", 1, 19};

int GetLuckGiftID(int luck)
{
    constexpr std::pair<int, int> gifts[] = {{500, 645}, {1'000, 646}, {3'000, 647}, {6'000, 648}};
    constexpr int best = 650;
    const auto* gift = std::ranges::lower_bound(gifts, luck, {}, &std::pair<int, int>::first);
    return gift == std::end(gifts) ? best : gift->second;
}

void CTreasureHuntState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CTreasureHuntState::OnShow},
        {CMD_TreasureHuntItemData, &CTreasureHuntState::Draw},
        {CMD_TreasureHuntLuckValue, &CTreasureHuntState::Draw},
        {CMD_TreasureHuntLog, &CTreasureHuntState::DrawLogs},
        {UIEvent::AskAgain, [] { ModPlayer()->Request_TreasureHuntLog(); }},
        {UIEvent::UpDateMoney, &CTreasureHuntState::DrawMoney},
        {kCells, UI_CLICK, &CTreasureHuntState::OnItem},
        {"Button_LuckGift", UI_CLICK, &CTreasureHuntState::OnItem},
        {"Button_Hunt1", UI_CLICK, &CTreasureHuntState::OnHuntByTimes, 1},
        {"Button_Hunt10", UI_CLICK, &CTreasureHuntState::OnHuntByTimes, 10},
        {"Button_Hunt50", UI_CLICK, &CTreasureHuntState::OnHuntByTimes, 50},
        {"Button_FastPay", UI_CLICK, WND_INFOState},
        {"Button_TreasureHouse", UI_CLICK, WND_TreasureHouseState},
    });
}

void CTreasureHuntState::OnShow()
{
    ModPlayer()->Request_TreasureHuntItemData();
    ModPlayer()->Request_TreasureHuntLog();
    Draw();
    DrawDeeds();
    DrawMoney();
    DrawLogs();
}

void CTreasureHuntState::Draw()
{
    constexpr int fullBar = 10'000;
    constexpr CellNames names{"Static_Grid"};
    const TreasureHunt& hunt = RoleData<TreasureHunt>();
    std::vector<ItemLook> prizes;
    for (const int item : hunt.prizes) prizes.push_back(LookOf(item));
    ShowPrizes(Ctrl(), kCells, prizes, names);
    ShowItem(Ctrl("Button_LuckGift"), LookOf(GetLuckGiftID(hunt.luck)), names);
    Ctrl("Pro_Level").Percent(hunt.luck, fullBar);
}

void CTreasureHuntState::DrawMoney() { Ctrl("Text_Money").Caption(Balance(MONEY_Ingot)); }

void CTreasureHuntState::DrawLogs()
{
    const auto& finds = RoleData<TreasureFinds>().all;
    Ctrl("Text_SurplusSpace").Caption(std::max(RoleData<TreasureHunt>().freeCells, 0));
    const auto found = [](int item) { return "，获得了" + Coloured(7, CObject_Item::GetItemName(item)) + " X1"; };
    Ctrl("View_AllServerInfo", "TXT_Message").Lines(finds, [&](const TreasureFinds::Find& find) {
        return "恭喜" + PlainText(find.who) + found(find.item);
    });
    std::vector<int> own;
    for (const auto& find : finds)
        if (find.who == MySelf().name) own.push_back(find.item);
    Ctrl("View_MyInfo", "TXT_Message").Lines(own, [&](int item) { return "恭喜您" + found(item); });
    for (const char* view : {"View_AllServerInfo", "View_MyInfo"}) Ctrl(view).ToEnd();
}

// Until the server has answered he sees nothing move, and would pay again.
void CTreasureHuntState::DrawDeeds()
{
    for (const char* hunt : {"Button_Hunt1", "Button_Hunt10", "Button_Hunt50"}) Ctrl(hunt).Enabled(!m_Asked);
}

void CTreasureHuntState::OnHuntByTimes(int times)
{
    ModPlayer()->Request_TreasureHuntByTimes(times);
    m_Asked.Await();
}
