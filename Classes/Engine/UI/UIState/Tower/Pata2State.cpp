#include "Pata2State.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Puppet.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/Tower/TowerRules.h"
#include "Game/Object/World/Character.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Picture;
using stage::Ref;

namespace {

constexpr BOX kPay{20085}; // for a refresh
constexpr Numbered kSections{"section", 1, 3}, kDrops{"Bag_Grid_", 1, 11};

CPata2Data& Tower() { return RoleData<CPata2Data>(); }

// As a picture, for a row of a list keeps that until it comes into view.
Ref<Picture> FigureOf(const CObject_PlayerMySelf& hero, int action, int direction)
{
    const auto puppet = Ref<CPuppet>::make(PuppetLook(hero));
    puppet->Act(action, direction);
    const auto figure = Ref<Picture>::make();
    figure->attach(puppet);
    return figure;
}

} // namespace

void CPata2State::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPata2State::GoToLayer},
        {Record<strPata2BaseInfo>, &CPata2State::OnBase},
        {Record<strPata2StandLayer>, &CPata2State::OnRefreshed},
        {Record<strPata2Prctice>, &CPata2State::GoToLayer},
        {Record<strPata2ChallengeResult>, &CPata2State::OnFight},
        {Record<strPata2ClientOpRes>, &CPata2State::OnAsked},
        {Every(500), &CPata2State::DrawChallenge},
        {kSections, UI_CLICK, &CPata2State::ShowSection},
        {"startpk", UI_CLICK, &CPata2State::OnStartPK},
        {"refresh", UI_CLICK, &CPata2State::OnRefresh},
        {"startsaodang", UI_CLICK, &CPata2State::OnStartSaoDang},
        {"stopsaodang", UI_CLICK, &CPata2State::OnStopSaoDang},
        {{"Scroll_BossDrop&Bag_Grid_", 1, 11}, UI_CLICK, &CPata2State::OnClickDrop},
    });
}

void CPata2State::GoToLayer()
{
    m_nStands = Tower().Layer();
    const auto* layer = Row<_DBC_PATA2>(m_nStands);
    ShowSection(layer ? layer->section : 1);
}

// After a lost line it is told again: he reads on where he has turned to.
void CPata2State::OnBase() { Tower().Layer() == m_nStands ? DrawSection() : GoToLayer(); }

void CPata2State::ShowSection(int section)
{
    m_nSection = section;
    DrawSection();
    Ctrl("Scroll_List").ToEnd();
    Ctrl("Scroll_List").Set<ATTR_SCROLL_BY>({0, -float(RowsAbove(Tower().Layer()))});
}

void CPata2State::DrawSection()
{
    for (int n = kSections.first; n <= kSections.last; ++n)
        Ctrl(kSections[n]).Enabled(n <= OpenSections(Tower().passedLayer));
    Choose(m_nSection, kSections);
    Ctrl("sectionbg").Pic("ArtRes/uibulk/pata2/sectionbg" + std::to_string(m_nSection) + ".jpg");
    DrawLayers(Tower().Layer(), Stands);
    DrawDefenders();
    Draw();
}

// What is offered beside the layers. While he sweeps them, what that brings takes the place of what he could win.
void CPata2State::Draw()
{
    const CPata2Data& tower = Tower();
    const LAYER_OFFER offer = OfferOf(tower);
    Ctrl("lefttimes").Caption(std::max(tower.leftRefreshes, 0));
    Ctrl("refresh").Visible(offer == LAYER_OFFER::Refresh);
    Ctrl("startsaodang").Visible(offer == LAYER_OFFER::Sweep);
    Ctrl("stopsaodang").Visible(offer == LAYER_OFFER::StopSweep);
    const bool sweeps = offer == LAYER_OFFER::StopSweep;
    DrawChallenge();
    Ctrl("Scroll_BossDrop").Visible(!sweeps);
    Ctrl("logscroll").Visible(sweeps);
    Ctrl("logscroll", "content").Text(tower.sweepLog);
    Ctrl("logscroll").ToEnd();
}

void CPata2State::DrawChallenge()
{
    const bool awaits = m_Fight || m_Refresh; // and where he will stand
    Ctrl("startpk").Enabled(!awaits && OfferOf(Tower()) != LAYER_OFFER::StopSweep);
    for (const char* other : {"refresh", "startsaodang"}) Ctrl(other).Enabled(!awaits);
}

// He sees it before his figure climbs; but not while he trades.
void CPata2State::OnFight()
{
    m_Fight.End();
    IsShowing(WND_Pata2PKState) ? Draw() : GoToLayer();
}

// Whether he really wants to, unless he has said that he always does.
void CPata2State::OnAsked()
{
    if (IsAsked(BOX_NextFloor)) m_Fight.End();
    DrawChallenge();
}

void CPata2State::DrawLayers(int standsOn, GAIT gait)
{
    constexpr int kRight = 2, kLeft = 6;
    const int passed = Tower().passedLayer;
    for (auto [row, layer] : Ctrl("Scroll_List").Fill(ListedLayers(m_nSection, passed))) {
        row["button"].Enabled(layer->id <= passed + 1);
        row["name"].Caption(layer->id <= passed ? "(已通关)" + layer->name : std::string(layer->name));
        Ref<Picture> figure;
        if (layer->id == standsOn && GetHero())
            figure = FigureOf(*GetHero(), gait == Climbs ? ACTION_Run : ACTION_Idle, layer->id % 2 ? kRight : kLeft);
        row["ani"]["man"].Set<ATTR_CHANGE_SPRITE>(figure.get());
        if (gait == Stands || !figure) continue;
        const auto up = Motion::shift({0, row.Get<ATTR_CY>()}, 1);
        row["ani"]["man"].Set<ATTR_ACTION>(
            Motion::row({up, Motion::call([this](stage::Node&) { GoToLayer(); })}).get());
    }
}

// So many rows lie below those that are seen, when one layer below him is.
int CPata2State::RowsAbove(int layer) const
{
    const auto layers = ListedLayers(m_nSection, Tower().passedLayer);
    if (layers.empty() || layers.front()->id < layer) return 0;
    return std::max(0, int(std::ranges::count_if(layers, [&](const auto* row) { return row->id <= layer; })) - 2);
}

void CPata2State::DrawDefenders()
{
    constexpr int kLeaders[] = {2, 5, 8}; // the middle of each row
    const auto* layer = Row<_DBC_PATA2>(Tower().Layer());
    const auto* defenders = layer ? Row<_DBC_DEPLOY>(layer->drops[0].defenders) : nullptr;
    const auto at = [&](int place) {
        return defenders ? Row<_DBC_PATA2MONSTER>(defenders->monsters[place - 1]) : nullptr;
    };
    int64_t power = 0;
    for (int place = 1; place <= 9; ++place)
        if (const auto* monster = at(place)) power += monster->power;
    const auto leader = std::ranges::find_if(kLeaders, at);
    Ctrl("layer").Caption(layer ? layer->name.c_str() : "");
    Ctrl("level").Caption(layer ? layer->level : 0);
    Ctrl("power").Caption(power);
    Ctrl("monster").Caption(leader == std::end(kLeaders) ? "" : at(*leader)->name.c_str());
    for (int n = kDrops.first; n <= kDrops.last; ++n) {
        const auto* drop = layer ? &layer->drops[n - 1] : nullptr;
        const CtrlRef cell = Ctrl("Scroll_BossDrop", kDrops[n]);
        ShowItem(cell, drop ? LookOfAward(drop->kind, drop->item, drop->kind == 0 ? drop->count : 0) : ItemLook(),
                 {"Pic", "num"});
        cell["Ani"].Play(false);
    }
}

// To the last layer he doesn't walk: it may be the one on which he stood.
void CPata2State::HeroMoveToNextLayer()
{
    const int layer = Tower().Layer(), before = layer - 1;
    const auto *left = Row<_DBC_PATA2>(before), *next = Row<_DBC_PATA2>(layer);
    if (!IsFormShow()) return;
    const bool climbs = RoleData<strPata2ChallengeResult>().isChallengeWin && left && next;
    if (!climbs || layer == CPata2Data::kLayers) return GoToLayer();
    ShowSection(left->section);
    DrawLayers(before, Climbs);
    Ctrl("Scroll_List").ToEnd();
    Ctrl("Scroll_List").Set<ATTR_SCROLL_BY>({0, -float(RowsAbove(before))});
    if (next->section == left->section)
        Ctrl("Scroll_List").Set<ATTR_SCROLL_BY>({1, float(RowsAbove(before) - RowsAbove(layer))});
}

void CPata2State::Challenge(int layer, bool agreed)
{
    ModActive()->Request_Pata2(PATA2_Challenge, layer, 0, agreed);
    m_Fight.Begin();
    DrawChallenge();
}

void CPata2State::OnStartPK()
{
    constexpr NOTICE kTooWeak{105};
    constexpr int kLevel = 35;
    if (MySelf().circle < 1 && MySelf().level < kLevel) return Notice(kTooWeak, kLevel);
    const int layer = Tower().Layer();
    if (!Row<_DBC_PATA2>(layer)) return;
    GoToLayer();
    Challenge(layer);
}

void CPata2State::OnRefresh()
{
    const int price = Tower().nextRefresh;
    if (price > 0)
        Ask(kPay, {price}, {price});
    else
        Refresh(price);
}

void CPata2State::Refresh(int price)
{
    if (price != Tower().nextRefresh) return OnRefresh();
    ModActive()->Request_Pata2(PATA2_Refresh, price > 0);
    m_Refresh.Begin();
    DrawChallenge();
}

void CPata2State::OnRefreshed()
{
    m_Refresh.End();
    Unask(kPay);
    GoToLayer();
}

void CPata2State::OnStartSaoDang() { ModActive()->Request_Pata2(PATA2_Sweep); }

void CPata2State::OnStopSaoDang()
{
    Tower().sweeping = false;
    Draw();
    ModActive()->Request_Pata2(PATA2_StopSweep);
}

void CPata2State::OnClickDrop(const Tap& tap, int n)
{
    const auto* layer = Row<_DBC_PATA2>(Tower().Layer());
    if (!layer) return;
    for (int other = kDrops.first; other <= kDrops.last; ++other)
        Ctrl("Scroll_BossDrop", kDrops[other], "Ani").Play(other == n);
    const auto& drop = layer->drops[n - 1];
    if (drop.kind != 0)
        ShowTips(tap.at, GetQuestAwardName(drop.kind) + " X " + std::to_string(drop.count));
    else if (drop.item > 0)
        ShowItemTip(tap.at, StoryOf(drop.item));
}
