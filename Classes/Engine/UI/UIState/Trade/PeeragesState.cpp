#include "PeeragesState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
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

// The one in the middle first; the last one looks to the left.
constexpr struct {
    CFigure::Pictures pictures;
    LookRows vacant;
    bool mirrored;
} kSeats[PeerageSeats::kSeats] = {
    {{.body = "Pic_Modle0",
      .weapon = "Pic_Weapon0",
      .bodyEffect = "Pic_ModleEffect0",
      .weaponEffect = "Pic_WeaponEffect0"},
     {77, 35, 6, 7},
     false},
    {{.body = "Pic_Modle1",
      .weapon = "Pic_Weapon1",
      .bodyEffect = "Pic_ModleEffect1",
      .weaponEffect = "Pic_WeaponEffect1"},
     {78, 32, 5, 3},
     false},
    {{.body = "Pic_Modle2",
      .weapon = "Pic_Weapon2",
      .bodyEffect = "Pic_ModleEffect2",
      .weaponEffect = "Pic_WeaponEffect2"},
     {78, 32, 5, 3},
     true},
};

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
    for (const PeerageSeats::Holder& holder : RoleData<PeerageSeats>().holders)
        if (holder.role > 0) EventManager()->SetGameEvent(REQUEST_LookRankingsPlayerInfo, holder.role, holder.name);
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
    const auto& seats = RoleData<PeerageSeats>();
    for (int n = 0; n < int(std::size(kSeats)); ++n) {
        const PeerageSeats::Holder* holder = At(seats.holders, n);
        const auto& [body, weapon] = seats.looks[n];
        const bool taken = holder && holder->role > 0;
        Ctrl(Numbered{"StaticText_Name"}[n]).Caption(taken ? holder->name : "虚位以待");
        const LookRows look = taken && body > 0
                                  ? LookRows{body & 0xFFFF, weapon & 0xFFFF, body >> 16 & 0xFFFF, weapon >> 16 & 0xFFFF}
                                  : kSeats[n].vacant;
        CFigure(kSeats[n].pictures).Show(Ctrl(), LookOf(look), {.mirrored = kSeats[n].mirrored});
    }
}

void CPeeragesState::OnRules(const Tap& tap) { ShowTips(tap.at, GetDescriptionString(kRules)); }
