#include "AirPlanePanels.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/AirPlane/AirPlaneRules.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/World/PlayerMySelf.h"

constexpr int kMostTickets = 20; // at once
constexpr Client_GlobalParamID kTicketPrice{74};
constexpr Numbered kOptions{"Button_Chose", 1, 4};

void ShowDigit(const CtrlRef& place, int digit)
{
    constexpr int kDigits = 9'000;
    place.Pic(kDigits + digit);
}

void ShowDigits(const CtrlRef& in, const Numbered& places, int64_t number)
{
    const int step = places.first < places.last ? -1 : 1, count = std::abs(places.last - places.first) + 1;
    int64_t most = 1;
    for (int n = 0; n < count; ++n) most *= 10;
    number = std::clamp<int64_t>(number, 0, most - 1);
    for (int n = 0; n < count; ++n, number /= 10) ShowDigit(in[places[places.last + n * step]], int(number % 10));
}

int GetAirPlaneFactor(int option)
{
    const auto* row = option > 0 ? Row<_DBC_AIR_PLANE_AWARD>(option) : nullptr;
    return row ? int(row->factor) : 1;
}

// ---- Tickets.

void CAirPlaneTickets::registerAllCallFunc()
{
    Bind({
        {"Button_Cancel", UI_CLICK, &CAirPlaneTickets::Hide},
        {"Button_Sure", UI_CLICK, &CAirPlaneTickets::OnBuy},
        {"Button_Add", UI_CLICK, &CAirPlaneTickets::OnAdd, 1},
        {"Button_Sub", UI_CLICK, &CAirPlaneTickets::OnAdd, -1},
        {"Button_Best", UI_CLICK, &CAirPlaneTickets::OnAdd, kMostTickets},
    });
}

int CAirPlaneTickets::Held()
{
    constexpr int kTicket = 2146;
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    return bag ? bag->GetItemByTemplate(kTicket) : 0;
}

bool CAirPlaneTickets::Lacks()
{
    if (!GetHero() || Held() > 0) return false;
    Offer();
    return true;
}

void CAirPlaneTickets::Offer()
{
    Ctrl().Visible(true);
    m_nCount = 1;
    m_nHeld = -1;
    Draw();
}

void CAirPlaneTickets::Hide()
{
    Ctrl().Visible(false);
    m_nHeld = -1;
}

void CAirPlaneTickets::OnTickets()
{
    if (m_nHeld >= 0 && Held() > m_nHeld) Hide();
}

void CAirPlaneTickets::OnAdd(int count)
{
    m_nCount = std::clamp(m_nCount + count, 0, kMostTickets);
    Draw();
}

void CAirPlaneTickets::Draw()
{
    ShowDigits(Ctrl(), {"Num", 1, 2}, m_nCount);
    ShowDigits(Ctrl(), {"Num", 11, 14}, int64_t(m_nCount) * GetParamByType(kTicketPrice));
    Ctrl("Button_Sure").Enabled(m_nCount > 0 && m_nHeld < 0);
}

// The server decides, also about too few ingots.
void CAirPlaneTickets::OnBuy()
{
    constexpr int kGood = 50'049, kItsOwnMoney = 0;
    const int64_t missing = int64_t(m_nCount) * GetParamByType(kTicketPrice) - Balance(MONEY_Ingot);
    if (missing > 0) Ask(BOX_TooFewIngots, {missing});
    EventManager()->SetGameEvent(REQUEST_BuyGameStoreItem, kGood, m_nCount, kItsOwnMoney);
    m_nHeld = Held();
    Draw();
}

// ---- What he gets without flying.

void CAirPlaneFinish::registerAllCallFunc()
{
    Bind({
        {"Button_Cancel", UI_CLICK, &CAirPlaneFinish::Hide},
        {kOptions, UI_CLICK, &CAirPlaneFinish::OnOption},
    });
}

void CAirPlaneFinish::Offer()
{
    Ctrl().Visible(true);
    OnOption(0);
}

void CAirPlaneFinish::OnOption(int option)
{
    m_nOption = option;
    Choose(option, kOptions);
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const int price = AirPlane::FinishPrice(option, RoleData<VipRights>().Has(VipRights::Flight));
    ShowDigits(Ctrl(), {"Num", 3, 1}, price);
    if (price == 0) { // one digit says it
        ShowDigit(Ctrl("Num3"), 0);
        for (const char* place : {"Num2", "Num1"}) Ctrl(place).Pic("");
    }
    const int64_t gain = AirPlane::FinishGain(hero->m_Attrib.nMaxAirPlaneScore, GetAirPlaneFactor(option));
    ShowDigits(Ctrl(), {"Num", 18, 13}, gain / 100);
    ShowDigits(Ctrl(), {"Num", 28, 21}, AirPlane::FinishExperience(hero->m_Attrib.lMaxExp, gain));
}

bool CAirPlaneFinish::Finish()
{
    if (m_Tickets.Lacks()) return false;
    ModActive()->Request_FinishAirPlane(m_nOption);
    Hide();
    return true;
}
