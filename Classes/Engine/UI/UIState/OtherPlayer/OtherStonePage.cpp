#include "OtherStonePage.h"

#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/Magic/ModDiamond.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"

namespace {

const CObject_Item* PieceOf(int owner, int slot)
{
    static constexpr struct {
        int kind, second;
    } worn[] = {{ITEM_Weapon},      {ITEM_Clothes}, {ITEM_Headgear}, {ITEM_Necklace}, {ITEM_Medal}, {ITEM_Bracelet},
                {ITEM_Bracelet, 1}, {ITEM_Ring},    {ITEM_Ring, 1},  {ITEM_Belt},     {ITEM_Boots}, {ITEM_Gem}};
    const auto& [kind, second] = worn[slot];
    return owner == CDiamondSystem::OWNER_Player ? FindIn(RoleData<KnownItems>().targetPlayerItems, kind, second)
                                                 : FindIn(RoleData<KnownItems>().otherHeroItems, kind, second);
}

} // namespace

void COtherStonePage::registerAllCallFunc()
{
    Bind({
        {CMD_LookOtherHero, &COtherStonePage::DrawAll},
        {kStonePieces, UI_CLICK, &COtherStonePage::OnPiece},
        {kStoneHoles, UI_CLICK, &COtherStonePage::OnStone},
    });
}

void COtherStonePage::Draw()
{
    ModGirl()->Request_LookOtherHero(RoleData<OtherPlayer>().name);
    m_Owner.Clear();
    m_Owner.Add("玩家", CDiamondSystem::OWNER_Player);
    m_Owner.Add("英雄", CDiamondSystem::OWNER_Hero);
    m_Owner.Choose(CDiamondSystem::OWNER_Player);
}

void COtherStonePage::Choose(SChoice choice)
{
    m_Owner.Choose(choice.owner);
    OnPiece(choice.slot);
}

void COtherStonePage::DrawAll()
{
    const int owner = m_Owner.Value();
    for (int slot = kStonePieces.first; slot <= kStonePieces.last; ++slot)
        ShowWorn(Ctrl(kStonePieces[slot]), PieceOf(owner, slot));
    const SlotDiamonds stones = StonesAt(m_nSlot);
    std::string gives;
    for (const int stone : stones.gems) gives += BaseAttribs(stone);
    ShowStones(Ctrl(), PieceOf(owner, m_nSlot), stones, gives.empty() ? "" : "{013镶嵌属性：}\\n" + gives);
    const auto& player = RoleData<OtherPlayer>();
    Ctrl("CountDown").Caption(owner == CDiamondSystem::OWNER_Player ? player.stonePower : player.heroStonePower);
}

void COtherStonePage::OnOwner(int)
{
    m_Stones.Ask();
    OnPiece(0);
}

void COtherStonePage::AskForStones()
{
    ModDiamond()->Request_GetOtherDiamondData(RoleData<OtherPlayer>().name, m_Owner.Value());
}

void COtherStonePage::OnStones(int command)
{
    m_Slots = command != 0 ? RoleData<OtherDiamonds>().slots : std::vector<SlotDiamonds>();
    DrawAll();
}

SlotDiamonds COtherStonePage::StonesAt(int slot) const
{
    const auto found = std::ranges::find(m_Slots, slot, &SlotDiamonds::slot);
    return found == m_Slots.end() ? SlotDiamonds() : *found;
}

void COtherStonePage::OnPiece(int slot)
{
    m_nSlot = slot;
    m_Window.Mark(Ctrl(kStonePieces[slot]));
    DrawAll();
    Ctrl("View_DetailAttr").ToTop();
}

void COtherStonePage::OnStone(const Tap& tap, int hole)
{
    if (const int stone = StonesAt(m_nSlot).gems[size_t(hole)]) ShowItemTip(tap.at, StoryOf(stone));
}
