#include "OtherRolePage.h"

#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr Numbered kButtons{"Static_Role_Left&Button_Equip_", 1, kOthersSlots};

const CObject_Item* WornAt(int n) { return WornInSlot(RoleData<KnownItems>().targetPlayerItems, n); }

PlayerValues ValuesOf(const OtherPlayer& player)
{
    return {{.job = player.job,
             .circle = player.circle,
             .level = player.level,
             .hp = player.hp,
             .maxHp = player.maxHp,
             .mp = player.mp,
             .maxMp = player.maxMp,
             .attributes = {{{{player.minPhyAttack, player.maxPhyAttack},
                              {player.minMagicAttack, player.maxMagicAttack},
                              {player.minDoxiAttack, player.maxDoxiAttack},
                              {player.minPhyDefense, player.maxPhyDefense},
                              {player.minMagicDefense, player.maxMagicDefense}}},
                            {player.hit, player.dodge, player.luck, player.curse}}},
            player.name,
            player.guild,
            {player.magicHitRate, player.magicDodgeRate, player.mpRenew, player.toxicDodgeRate, player.toxicRenew,
             player.hpRenew},
            player.combat};
}

} // namespace

void COtherRolePage::registerAllCallFunc() { Bind({{kButtons, UI_CLICK, &COtherRolePage::OnPiece}}); }

void COtherRolePage::Draw()
{
    const auto& player = RoleData<OtherPlayer>();
    for (int n = kButtons.first; n <= kButtons.last; ++n) ShowWorn(Ctrl(kButtons[n]), WornAt(n));
    const CtrlRef sheet = Ctrl("Static_Role_Right");
    ShowPlayerSheet(sheet, ValuesOf(player));
    sheet["CountDown"].Caption(player.power);
    sheet["Text_Power"].Caption(player.secondPower);
    sheet["Pic_Cover"].Visible(player.isRanked);
    ShowFigure(Ctrl(), LookOf(player));
}

void COtherRolePage::OnPiece(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    if (const CObject_Item* item = WornAt(n)) ShowItemTip(tap.at, StoryOf(item));
}
