#include "StonePage.h"

#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/Magic/ModDiamond.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

int StoneIn(const StonePlace& place, int hole)
{
    return GetDiamondSystem()->GetDiamond(place.Owner(), place.slot, hole);
}

void TakeOff(const StonePlace& place, int hole)
{
    if (StoneIn(place, hole) > 0)
        ModDiamond()->Request_TakeOffDiamond(place.Owner(), place.slot, hole, place.Character());
}

} // namespace

void CStonePage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateStoneInfo, &CStonePage::OnNews},
        {UIEvent::UpdateItem, &CStonePage::DrawAll},
        {UIEvent::UpdateRoleAttrib, &CStonePage::DrawAll},
        {kStonePieces, UI_CLICK, &CStonePage::OnPiece},
        {kStoneHoles, UI_CLICK, &CStonePage::OnStone},
        {kStoneHoles, UI_DOUBLE_CLICK, &CStonePage::OnDoubleTap},
    });
}

void CStonePage::Draw()
{
    if (!GetHero()) return;
    m_Owner.Clear();
    m_Owner.Add(GetHero()->GetCharName(), 0);
    for (const Hero_Obj& hero : GetHeroSystem()->heroes) m_Owner.Add(hero.name, hero.id);
    m_Owner.Choose(0);
}

void CStonePage::DrawAll()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const StonePlace& chosen = RoleData<StonePlace>();
    for (int slot = kStonePieces.first; slot <= kStonePieces.last; ++slot) {
        const CObject_Item* worn = StonePlace{chosen.hero, slot}.Piece();
        chosen.hero == 0 ? ShowItem(Ctrl(kStonePieces[slot]), LookOf(worn)) : ShowWorn(Ctrl(kStonePieces[slot]), worn);
    }
    const CObject_Item* piece = chosen.Piece();
    SlotDiamonds stones{chosen.slot};
    for (int hole = 0; hole < CDiamondSystem::kHoles; ++hole) stones.gems[size_t(hole)] = StoneIn(chosen, hole);
    ShowStones(Ctrl(), piece, stones, piece ? ShowToolTipStoneInfo(*piece) : "");
    for (int hole = 0; hole < CDiamondSystem::kHoles; ++hole)
        Ctrl(kStoneHoles[hole], "Static_Grid")
            .Enabled(GetDiamondSystem()->IsActive(chosen.Owner(), chosen.slot, hole, piece));
    const CObj_HeroAttrib& own = hero->m_Attrib;
    Ctrl("CountDown").Caption(chosen.hero == 0 ? own.nDiamondCombatValue : own.nDiamondHeroCombatValue);
}

void CStonePage::OnNews()
{
    m_Upgrade.End();
    DrawAll();
}

void CStonePage::OnOwner(int hero)
{
    RoleData<StonePlace>() = {hero};
    OnPiece(0);
}

void CStonePage::OnPiece(int slot)
{
    RoleData<StonePlace>().slot = slot;
    m_Upgrade.End();
    m_Window.Mark(Ctrl(kStonePieces[slot]));
    DrawAll();
    Ctrl("View_DetailAttr").ToTop();
}

void CStonePage::OnStone(const Tap& tap, int hole)
{
    constexpr int stonesToSet = 1;           // what the store shows
    constexpr int plain = 978, highest = 10; // a stone, a level
    const StonePlace& place = RoleData<StonePlace>();
    const int stone = StoneIn(place, hole);
    if (stone == 0) return Open(WND_StoneStore, stonesToSet);
    const auto* row = Row<_DBC_HUNSHI>(stone);
    if (stone != plain && !row) return; // nothing can be done with what is no known stone
    std::vector<TipButton> buttons{{BTN_TakeOff, [place, hole] { TakeOff(place, hole); }}};
    if (stone != plain && row->level != highest && !(m_Upgrade && hole == m_nHole))
        buttons.push_back({BTN_UpgradeStone, [this, place, hole] { Upgrade(place, hole); }});
    ShowItemTip(tap.at, StoryOf(stone), std::move(buttons));
}

void CStonePage::Upgrade(const StonePlace& place, int hole)
{
    if (RefusedOnCrossServer() || StoneIn(place, hole) <= 0) return;
    ModDiamond()->Request_UpgradeDiamond(place.Owner(), place.slot, hole, place.Character());
    m_Upgrade.Begin();
    m_nHole = hole;
}

void CStonePage::OnDoubleTap(int hole) { TakeOff(RoleData<StonePlace>(), hole); }
