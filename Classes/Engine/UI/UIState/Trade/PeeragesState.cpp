#include "PeeragesState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Trade.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kRules = 48; // a description

constexpr LookRows kVacant[PeerageSeats::kSeats] = {{77, 35, 6, 7}, {78, 32, 5, 3}, {78, 32, 5, 3}};
constexpr stage::Vec kPlaces[PeerageSeats::kSeats] = {{655, 270}, {435, 230}, {870, 230}};

} // namespace

void CPeeragesState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPeeragesState::OnShow},
        {CMD_JueweiPosActors, &CPeeragesState::OnHolders},
        {CMD_LookRankingsPlayerInfo, &CPeeragesState::DrawSeats},
        {CMD_GetJUEWEI_INFO, &CPeeragesState::DrawOwn},
        {UIEvent::UpDateMoney, &CPeeragesState::DrawOwn},
        {"Button_Read", UI_CLICK, &CPeeragesState::OnRules},
        {"Button_Shop", UI_CLICK, WND_PeerageShopState},
    });
}

void CPeeragesState::OnShow()
{
    ModPlayer()->Request_JueweiPosActors();
    DrawOwn();
    DrawSeats();
    Ctrl("Static_Infor").ToTop();
}

// How they look is told one by one.
void CPeeragesState::OnHolders()
{
    AskForLooks(RoleData<PeerageSeats>().holders);
    DrawSeats();
}

void CPeeragesState::DrawOwn()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const int peerage = hero->GetPeeragesLevel();
    const auto* row = Row<_DBC_JUE_WEI_DES>(peerage);
    const auto told = [](const char* what, const std::string& text) { return what + ("\\n{002" + text) + "}\\n"; };
    Ctrl("Text_Value").Caption(hero->GetMerit());
    Ctrl("Static_Infor", "Infor")
        .Text("我的爵位:\\n" + GetPeerages(peerage) + "\\n" + told("爵位加成:", row ? row->bonus.c_str() : "") +
              told("每日工资:", row ? row->salary.c_str() : ""));
}

void CPeeragesState::DrawSeats()
{
    constexpr int kRight = 2; // he looks to the middle
    const auto& seats = RoleData<PeerageSeats>();
    for (int n = 0; n < int(PeerageSeats::kSeats); ++n)
        ShowSeat(Ctrl(), n, kPlaces[n], seats.NameAt(n), seats.IsKnown(n) ? RowsOf(seats.looks[n]) : kVacant[n],
                 n == kRight);
}

void CPeeragesState::OnRules(const Tap& tap) { ShowTips(tap.at, GetDescriptionString(kRules)); }
