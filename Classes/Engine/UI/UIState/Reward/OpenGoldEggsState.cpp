#include "OpenGoldEggsState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Luck.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Reward/GoldEggs.h"
#include "PrizeCells.h"

constexpr Numbered kCells{"Button_Item_", 1, 25};

void COpenGoldEggsState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COpenGoldEggsState::OnShow},
        {CMD_OpenGoldEgg, &COpenGoldEggsState::SetPlayEffect},
        {CMD_GetGoldEggLog, &COpenGoldEggsState::DrawLogs},
        {UIEvent::AskAgain, [] { ModActive()->Request_GetGoldEggLog(); }},
        {UIEvent::UpdateItem, &COpenGoldEggsState::OnUpdateItem},
        {UIEvent::UpDateMoney, &COpenGoldEggsState::OnShowMoney},
        {"Button_Open1", UI_CLICK, &COpenGoldEggsState::OnOpenEgg, 1},
        {"Button_Open10", UI_CLICK, &COpenGoldEggsState::OnOpenEgg, 10},
        {kCells, UI_CLICK, &COpenGoldEggsState::OnAward},
        {"Button_Store", UI_CLICK, WND_TreasureHouseState},
        {"Button_Recharge", UI_CLICK, WND_INFOState},
    });
}

void COpenGoldEggsState::OnShow()
{
    m_nOpened = 0;
    SetAward();
    OnUpdateItem();
    OnShowMoney();
    ModActive()->Request_GetGoldEggLog();
    DrawLogs();
}

// What is rare glints.
void COpenGoldEggsState::SetAward()
{
    std::vector<ItemLook> prizes;
    for (const auto& prize : Rows<_DBC_GOLD_EGG>()) prizes.push_back(LookOf(prize.item));
    ShowPrizes(Ctrl(), kCells, prizes, {"Static_Grid"});
    for (int n = kCells.first; n <= kCells.last; ++n) {
        const auto* prize = Line<_DBC_GOLD_EGG>(n - kCells.first);
        Ctrl(kCells[n], "Ani_Grid").Play(prize && prize->shines > 0);
    }
}

void COpenGoldEggsState::OnUpdateItem()
{
    constexpr int egg = 1362;
    Ctrl("Text_EggNum").Caption("X " + tostring(CObject_Bag::GetBagItemNumber(egg)));
}

void COpenGoldEggsState::OnShowMoney() { Ctrl("Text_GoldNum").Caption("X " + tostring(Balance(MONEY_Ingot))); }

void COpenGoldEggsState::DrawLogs()
{
    const auto line = [](const OpenEggInfo& egg, const std::string& who) {
        const std::string time = ParseTime(egg.time);
        return time.substr(time.find('-') + 1) + " 恭喜" + Coloured(7, who) + "砸出" + Coloured(2, egg.prize) + "！";
    };
    const GoldEggs& eggs = RoleData<GoldEggs>();
    const CtrlRef own = Ctrl("Pic_BG2", "OpenEggInfo"), everybodys = Ctrl("Pic_BG3", "OpenEggInfo");
    own["Info_Desc"].Lines(eggs.own, [&](const OpenEggInfo& egg) { return line(egg, "您"); });
    everybodys["Info_Desc"].Lines(eggs.everybodys,
                                  [&](const OpenEggInfo& egg) { return line(egg, PlainText(egg.player)); });
    for (const CtrlRef& log : {own, everybodys}) log.ToEnd();
}

void COpenGoldEggsState::SetPlayEffect()
{
    if (!RoleData<GoldEggs>().areOpened) return;
    for (const bool plays : {false, true}) Ctrl("Ani_Egg").Play(plays); // from its beginning
}

void COpenGoldEggsState::OnOpenEgg(int count)
{
    constexpr int64_t pause = 1'000; // milliseconds
    if (GetMSTime() - m_nOpened < pause) return Notice(NOTICE_TooSoon);
    m_nOpened = GetMSTime();
    ModActive()->Request_OpenGoldEgg(count);
}

void COpenGoldEggsState::OnAward(const Tap& tap)
{
    ShowItemTip(tap.at, StoryOf(int(tap.ctrl.Get<ATTR_PARAM_INT64>())));
}
