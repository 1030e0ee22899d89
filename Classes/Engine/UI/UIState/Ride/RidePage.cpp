#include "RidePage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Ride/RideText.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

enum WAY { ForHonour = 1, ForGold = 2 }; // of a raise
constexpr int kRaises = 731, kRaisesInFlight = 2331;
constexpr Numbered kStepCells{"View_Ride&Grid_Ride_", 1, 12};
constexpr int kNoneOfThem = -1;   // the lent ones: he has turned to his own
constexpr float kMostAside = 720; // points that the rides can be moved
constexpr const char* kFinger = "Static_RideUpStep&Button_GoldenRaise&Quest_ArrowDown";

// One for each step, as far as they are known.
std::vector<const _DBC_RIDE*> StepRides()
{
    constexpr Client_GlobalParamID last{73};
    std::vector<const _DBC_RIDE*> rides;
    for (const auto& step : Rows<_DBC_RIDE_STEP>()) {
        const auto* ride = Row<_DBC_RIDE>(step.ride);
        if (!ride || std::ssize(rides) > GetParamByType(last)) break;
        rides.push_back(ride);
    }
    return rides;
}

std::vector<const CObject_Pet*> LentRides()
{
    std::vector<const CObject_Pet*> rides;
    for (const auto& [id, ride] : RoleData<CRideMgr>().All())
        if (ride.GetTemplate()) rides.push_back(&ride);
    return rides;
}

const CObject_Pet* LentRide(int id)
{
    const CObject_Pet* ride = RoleData<CRideMgr>().GetRide(id);
    return ride && ride->GetTemplate() ? ride : nullptr;
}

// The last one that he took on, as long as he has it.
const CObject_Pet* TakenOn(const CObj_HeroAttrib& own)
{
    const CObject_Pet* ride = LentRide(RoleData<CRideMgr>().active);
    return ride ? ride : LentRide(own.nTimeRideID);
}

int RaisingItem()
{
    const CObject_PlayerMySelf* hero = GetHero();
    return hero && IsRideFlying(hero->m_Attrib.nRideLevel) ? kRaisesInFlight : kRaises;
}

} // namespace

void CRidePage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateRide, &CRidePage::OnChange},
        {UIEvent::UpdateRoleAttrib, &CRidePage::DrawAll},
        {UIEvent::UpdateItem, &CRidePage::DrawAll},
        {UIEvent::UpdateHonour, &CRidePage::DrawAll},
        {UIEvent::RideState, &CRidePage::DrawAll},
        {CMD_GetTimeRideList, &CRidePage::OnLentList},
        {CMD_AddOrUpdateRide, &CRidePage::OnLentList},
        {CMD_TakeOnTimeRide, &CRidePage::OnTakenOn},
        {kStepCells, UI_CLICK, &CRidePage::OnStep},
        {Every(500), &CRidePage::DrawArrows}, // a finger moves them, too
        {"Button_Left", UI_CLICK, &CRidePage::OnScroll, 1},
        {"Button_Right", UI_CLICK, &CRidePage::OnScroll, -1},
        {"Static_RideUpStep&Button_HonourRaise", UI_CLICK, &CRidePage::OnRaiseForHonour},
        {"Static_RideUpStep&Button_GoldenRaise", UI_CLICK, &CRidePage::OnRaise},
        {"Static_RideUpStep&Button_OneKeyRaise", UI_CLICK, &CRidePage::OnRaiseAtOnce},
        {"Static_RideUpStep&Button_LookRideUp", UI_CLICK, &CRidePage::OnHelp},
        {"Static_RideFly&Button_Fly", UI_CLICK, &CRidePage::OnRaise},
        {"Static_RideFly&Button_OneKeyFly", UI_CLICK, &CRidePage::OnRaiseAtOnce},
        {"Static_RideFly&Button_LookRideUp", UI_CLICK, &CRidePage::OnHelp},
        {"Button_RideUp", UI_CLICK, &CRidePage::OnMount},
        {"Button_RideDown", UI_CLICK, &CRidePage::OnDismount},
        {"Button_Metamorphose", UI_CLICK, &CRidePage::AskForLent},
        {"View_Metamorphose", UI_CELL, &CRidePage::DrawLentCell},
        {"View_Metamorphose", UI_CLICK, &CRidePage::OnLent},
        {"Button_Activate", UI_CLICK, &CRidePage::OnActivate},
        {"Grid_Time_Ride", UI_CLICK, &CRidePage::OnSlot},
    });
}

void CRidePage::Draw()
{
    constexpr int teachesIt = 364;
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const int lent = hero->m_Attrib.nTimeRideID;
    m_nStep = GetRideStep(hero->m_Attrib.nRideLevel);
    m_nRide = m_nShown = lent > 0 ? lent : hero->GetDefaultRideTID();
    m_nLentRide = m_nLentChosen = m_nLentWish = 0;
    const CQuestObj* quest = CQuestObj::GetQuest(teachesIt);
    Ctrl(kFinger).Play(quest && !quest->CanFinish());
    AskForLent();
    DrawAll();
    DrawArrows();
}

void CRidePage::AskForLent() { ModPet()->Request_GetTimeRideList(); }

// Of a new step he gets the ride.
void CRidePage::OnChange()
{
    const int step = GetHero() ? GetRideStep(GetHero()->m_Attrib.nRideLevel) : m_nStep;
    const auto rides = StepRides();
    if (std::exchange(m_nStep, step) != step && At(rides, step)) {
        m_nRide = m_nShown = rides[size_t(step)]->id;
        m_Window.Mark(Ctrl(kStepCells[step + 1]));
    }
    DrawAll();
}

void CRidePage::DrawAll()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const CObj_HeroAttrib& own = hero->m_Attrib;
    for (auto [cell, ride] : Ctrl().Fill(StepRides(), kStepCells)) {
        cell["Static_Grid"].Pic(ride->icon);
        cell["Static_HidePic"].Pic(cell.index > m_nStep ? PIC_Refused : 0);
    }
    DrawValues();
    for (const char* panel : {kWalkingRide, kFlyingRide}) Ctrl(panel, "Static_Humor").Caption(own.nHonour);
    const int raises = CObject_Bag::GetBagItemNumber(kRaises),
              inFlight = CObject_Bag::GetBagItemNumber(kRaisesInFlight);
    Ctrl(kWalkingRide, "RideNum").Caption("X" + tostring(raises));
    Ctrl(kFlyingRide, "RideNum").Caption("X" + tostring(inFlight));
    Ctrl(kWalkingRide, "Button_GoldenRaise").Shows(raises == 0); // without them he pays with money
    Ctrl(kFlyingRide, "Button_Fly").Shows(inFlight == 0);
    Ctrl("Button_RideUp").Visible(!hero->IsOnRideStatus());
    Ctrl("Button_RideDown").Visible(hero->IsOnRideStatus());
    DrawModel();
    DrawLent();
}

// Of a step that he hasn't reached yet one sees what it will give in the end.
void CRidePage::DrawValues()
{
    const CObj_HeroAttrib& own = GetHero()->m_Attrib;
    const auto rides = StepRides();
    const int step =
        int(std::ranges::find(rides, m_nShown, [](const auto* ride) { return int(ride->id); }) - rides.begin());
    const int itsLast = (step + 1) * 10;
    const auto* ahead = step > m_nStep && At(rides, step) ? GetRideInfo(itsLast) : nullptr;
    const int level = ahead ? itsLast : own.nRideLevel;
    ShowRideValues(Ctrl(), {.level = level,
                            .power = ahead ? int(ahead->power) : own.nRideValue,
                            .exp = own.nRideExp,
                            .flyExp = own.nRideFlyExp,
                            .flyMaxExp = own.nRideFlyMaxExp,
                            .flies = IsRideFlying(own.nRideLevel),
                            .gives = OwnRideStepText(level)});
    const bool isGrown = level >= kMostRideLevel;
    const CtrlRef panel = Ctrl(kWalkingRide);
    for (const char* button : {"Button_GoldenRaise", "Button_OneKeyRaise"}) panel[button].Visible(!isGrown);
    if (!isGrown) return;
    panel["Pic_ExpValue"].Percent(1, 1);
    panel["ExpValue"].Caption("");
}

void CRidePage::DrawLent()
{
    constexpr size_t leastCells = 10;
    const CObj_HeroAttrib& own = GetHero()->m_Attrib;
    const CObject_Pet *taken = TakenOn(own), *chosen = LentRide(m_nLentChosen);
    Ctrl("View_Metamorphose").Cells(std::max(LentRides().size(), leastCells));
    Ctrl("Grid_Time_Ride", "Static_Grid").Pic(taken ? std::string_view(taken->GetTemplate()->icon) : "");
    const bool rests = chosen && (chosen != taken || chosen->state == CObject_Pet::Ready);
    Ctrl("Button_Activate").Enabled(rests);
    Ctrl("View_TimeRideAttrib", "TimeRideAttribText").Text(chosen ? LentRideText(*chosen->GetTemplate()) : "");
    const char* panel = IsRideFlying(own.nRideLevel) ? kFlyingRide : kWalkingRide;
    Ctrl(panel, "TimeRideStatus").Text(chosen ? LentStateText(*chosen) : "");
}

void CRidePage::DrawLentCell(const Cell& cell)
{
    const auto rides = LentRides();
    const CObject_Pet* const* ride = At(rides, cell.index);
    cell.Shows(ride ? int((*ride)->id) : -1);
    cell["Ride_Info"]["Static_Grid"].Pic(ride ? std::string_view((*ride)->GetTemplate()->icon) : "");
    cell["Ride_Info"]["Ani_Grid"].Play(ride && (*ride)->id == m_nLentChosen);
}

void CRidePage::DrawModel()
{
    constexpr stage::Vec place{640, 210};
    const auto* ride = Row<_DBC_RIDE>(m_nShown);
    if (!ride) return;
    Ctrl("RideName").Caption(ride->name);
    ShowRide(Ctrl(), LookOf(*ride, DoesOwnRideGlow(GetHero()->m_Attrib.nRideLevel, m_nShown)), place);
}

void CRidePage::OnStep(const Tap& tap, int n)
{
    const auto rides = StepRides();
    if (!At(rides, n - 1)) return;
    const _DBC_RIDE& ride = *rides[size_t(n - 1)];
    const bool isReached = n - 1 <= m_nStep;
    m_Window.Mark(tap);
    m_nShown = ride.id;
    m_nLentRide = m_nLentWish = 0;
    if (m_nLentChosen == 0) m_nLentChosen = kNoneOfThem; // their list comes late
    if (isReached) m_nRide = ride.id;
    DrawAll();
    ShowTips(tap.at, (isReached ? "{002【已开启】}" : "{001【未开启】}") + ride.description);
}

void CRidePage::OnScroll(int by)
{
    constexpr float cell = 90;
    const CtrlRef view = Ctrl("View_Ride");
    view.Set<ATTR_OFFSET_X>(std::clamp(view.Get<ATTR_OFFSET_X>() + cell * float(by), -kMostAside, 0.0F));
    DrawArrows();
}

void CRidePage::DrawArrows()
{
    const float aside = Ctrl("View_Ride").Get<ATTR_OFFSET_X>();
    Ctrl("Button_Left").Enabled(aside < 0);
    Ctrl("Button_Right").Enabled(aside > -kMostAside);
}

void CRidePage::OnRaiseForHonour() { ModPet()->Request_UpdateRidePet(ForHonour); }

void CRidePage::OnRaise()
{
    constexpr NOTICE lastOne{207};
    const int count = CObject_Bag::GetBagItemNumber(RaisingItem());
    Ctrl(kFinger).Play(false);
    if (count == 1) Notice(lastOne);
    if (count > 0)
        m_Raise.Start();
    else
        ModPet()->Request_UpdateRidePet(ForGold);
}

void CRidePage::OnRaiseAtOnce()
{
    constexpr BOX asksFirst{20165};
    if (m_Raise.Runs()) return Notice(NOTICE_TooSoon); // one of them would find nothing left, and take gold
    Confirm(asksFirst);
}

void CRidePage::OnHelp(const Tap& tap)
{
    constexpr int costs = 58, costsInFlight = 59;
    const bool flies = GetHero() && IsRideFlying(GetHero()->m_Attrib.nRideLevel);
    ShowTips(tap.at, GetDescriptionString(flies ? costsInFlight : costs));
}

void CRidePage::OnMount()
{
    const CObject_Pet* lent = LentRide(m_nLentRide);
    if (lent && lent->state != CObject_Pet::Ready)
        m_nRide = m_nLentRide;
    else if (m_nRide == m_nLentRide && GetHero()) // it has ended
        m_nRide = GetHero()->GetDefaultRideTID();
    ModPet()->Request_RideOnOrOff(m_nRide);
}

void CRidePage::OnDismount() { ModPet()->Request_RideOnOrOff(m_nRide); }

// One that has ended is paid for again before it is taken on.
void CRidePage::Wish(const CObject_Pet& ride)
{
    constexpr BOX renews{20067};
    m_nLentWish = ride.id;
    m_bRenews = ride.state == CObject_Pet::Ready;
    if (m_bRenews)
        Ask(renews, {int(ride.GetTemplate()->renewal)}, {ride.id});
    else
        ModPet()->Request_TakeOnTimeRide(0, ride.id);
}

// Unasked he takes on the first one, but pays for none.
void CRidePage::OnLentList()
{
    const auto rides = LentRides();
    if (GetHero() && !rides.empty() && m_nLentChosen != kNoneOfThem && !LentRide(m_nLentChosen)) {
        const CObject_Pet* taken = TakenOn(GetHero()->m_Attrib);
        const CObject_Pet& first = taken ? *taken : *rides.front();
        m_nLentChosen = m_nShown = first.id;
        if (first.state != CObject_Pet::Ready) Wish(first);
    }
    const CObject_Pet* wish = m_bRenews ? LentRide(m_nLentWish) : nullptr;
    if (wish && wish->state != CObject_Pet::Ready) Wish(*wish);
    DrawAll();
}

// Or refused: then the last one is still there.
void CRidePage::OnTakenOn()
{
    const CObject_Pet* taken = GetHero() ? TakenOn(GetHero()->m_Attrib) : nullptr;
    if (taken && taken->id == m_nLentWish) m_nLentRide = taken->id;
    DrawAll();
}

void CRidePage::OnLent(const Tap& tap)
{
    const auto rides = LentRides();
    if (!At(rides, tap.index)) return;
    const CObject_Pet& ride = *rides[size_t(tap.index)];
    m_nLentChosen = m_nShown = ride.id;
    Wish(ride);
    DrawAll();
}

void CRidePage::OnActivate()
{
    if (const CObject_Pet* ride = LentRide(m_nLentChosen)) Wish(*ride);
}

void CRidePage::OnSlot(const Tap& tap)
{
    const CObject_Pet* taken = GetHero() ? TakenOn(GetHero()->m_Attrib) : nullptr;
    if (!taken) return;
    m_Window.Mark(tap);
    m_nLentRide = m_nShown = taken->id;
    DrawAll();
}

void CRideRaise::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRideRaise::Stop},
        {Every(200), &CRideRaise::Go},
    });
}

void CRideRaise::Start()
{
    m_nItem = RaisingItem();
    if (m_nCount > 0) return;
    m_nCount = INT_MAX;
    Go();
}

// The next one waits until the server has taken the item of the last one. He may not take any.
void CRideRaise::Go()
{
    if (m_nCount == 0) return;
    if (m_nItem != RaisingItem()) return Stop(); // it flies now
    const int count = CObject_Bag::GetBagItemNumber(m_nItem);
    if (count < m_nCount) {
        m_nCount = count;
        m_Answer.Begin();
        if (count > 0 && ModPet()->Request_UpdateRidePet(ForGold) <= 0) Stop(); // it was refused: he may tap again
    } else if (!m_Answer) {
        Stop();
    }
}
