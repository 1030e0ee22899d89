#include "BigBossState.h"

#include "BossTexts.h"
#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr Numbered kPanels{"BigBossStatic_", 1, 2};

const _DBC_BOSS_INFO* BossIn(int slot)
{
    constexpr int first = 47;
    return Row<_DBC_BOSS_INFO>(GetParamByType(Client_GlobalParamID(first + slot - 1)));
}

} // namespace

void CBigBossState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CBigBossState::OnShow},
        {CMD_GetBossInfo, &CBigBossState::GetBossInfo},
        {Every(1000), &CBigBossState::IsCanGoTo},
        {{"BigBossStatic_", 1, 2, "AwardItem"}, UI_CELL, &CBigBossState::OnFillBossAward},
        {{"BigBossStatic_", 1, 2, "AwardItem"}, UI_CLICK, &CBigBossState::OnBossAward},
        {{"BigBossStatic_", 1, 2, "Button_Detail"}, UI_CLICK, &CBigBossState::BossDetail},
        {{"BigBossStatic_", 1, 2, "Button_GoTo"}, UI_CLICK, &CBigBossState::GoToBossAd},
    });
}

void CBigBossState::OnShow()
{
    ModTown()->Request_GetBossInfo();
    ModTown()->Request_SysServerTime();
    for (int slot = kPanels.first; slot <= kPanels.last; ++slot) {
        const auto* boss = BossIn(slot);
        auto& drops = m_Drops[slot - 1];
        drops = boss ? DropsOf(boss->id) : std::vector<ItemLook>();
        Ctrl(kPanels[slot], "AwardItem").Cells(drops.size());
    }
    GetBossInfo();
    IsCanGoTo();
}

void CBigBossState::GetBossInfo()
{
    for (int slot = kPanels.first; slot <= kPanels.last; ++slot) {
        const auto* boss = BossIn(slot);
        const BossTexts texts = boss ? TextsOf(*boss) : BossTexts();
        const CtrlRef panel = Ctrl(kPanels[slot]);
        panel["Content_Name"].Caption(texts.name);
        panel["Pic_Model"].Pic(texts.picture);
        panel["Content_Level"].Text(texts.level);
        panel["Content_Exp"].Text(texts.exp);
        panel["Content_Status"].Text(texts.state);
        panel["Content_Defeat"].Text(PlainText(texts.killer));
    }
}

void CBigBossState::IsCanGoTo()
{
    for (int slot = kPanels.first; slot <= kPanels.last; ++slot) {
        const auto* boss = BossIn(slot);
        Ctrl(kPanels[slot], "Button_GoTo").Enabled(boss && CanFlyTo(*boss));
    }
}

void CBigBossState::OnFillBossAward(const Cell& cell, int slot)
{
    const auto* drop = At(m_Drops[slot - 1], cell.index);
    ShowItem(cell, drop ? *drop : ItemLook());
}

void CBigBossState::OnBossAward(const Tap& tap, int slot)
{
    Mark(tap);
    if (const auto* drop = At(m_Drops[slot - 1], tap.index)) ShowItemTip(tap.at, StoryOf(int(drop->id)));
}

void CBigBossState::BossDetail(const Tap& tap, int slot)
{
    if (const auto* boss = BossIn(slot)) ShowTips(tap.at, boss->tip);
}

void CBigBossState::GoToBossAd(int slot)
{
    const auto* boss = BossIn(slot);
    if (!boss || !CanFlyTo(*boss)) return;
    FlyTo(*boss);
    HideForm();
}

bool CBigBossState::CurrentBossNum(int kind)
{
    constexpr int there = 3;
    const auto& told = RoleData<DungeonData>().bosses;
    return std::ranges::any_of(Rows<_DBC_BOSS_INFO>(), [&](const auto& boss) {
        const auto state = boss.kind == kind ? told.find(boss.monster) : told.end();
        return state != told.end() && state->second.state == there;
    });
}
