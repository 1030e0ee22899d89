#include "FactionBeastTabletState.h"

#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Guild.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kBeasts{"Button_Monster", 1, 2}, kAwards{"Button_Grid", 1, 8};
constexpr NOTICE kLocked{59};

// The higher the tablet, the more of them.
bool IsUnlocked(int boss) { return boss < RoleData<GuildBuildings>().beastTablet; }

} // namespace

void CFactionBeastTabletState::registerAllCallFunc()
{
    enum { Alone = 1, ForTheGuild, Join };
    Bind({
        {UI_SHOWN, &CFactionBeastTabletState::OnShow},
        {CMD_OpenBossResult, &CFactionBeastTabletState::DrawTimes},
        {CMD_GuildBuildLevel, &CFactionBeastTabletState::DrawBeasts},
        {Every(2000), &CFactionBeastTabletState::Strike},
        {kBeasts, UI_CLICK, &CFactionBeastTabletState::OnMonster},
        {"Button_DecreaseStart", UI_CLICK, &CFactionBeastTabletState::OnStar, -1},
        {"Button_IncreaseStart", UI_CLICK, &CFactionBeastTabletState::OnStar, 1},
        {"Button_Add", UI_CLICK, &CFactionBeastTabletState::OnAddChallengeTimes},
        {"Button_PersonChallenge", UI_CLICK, &CFactionBeastTabletState::OnChallenge, Alone},
        {"Button_FactionChallenge", UI_CLICK, &CFactionBeastTabletState::OnChallenge, ForTheGuild},
        {"Button_GoChallenge", UI_CLICK, &CFactionBeastTabletState::OnChallenge, Join},
        {kAwards, UI_CLICK, &CFactionBeastTabletState::OnSelectAward},
    });
}

void CFactionBeastTabletState::OnShow()
{
    ModFaction()->Request_GuildBossData();
    m_nBeast = m_nStar = 0;
    DrawBeasts();
    DrawBoss();
    DrawTimes();
}

void CFactionBeastTabletState::DrawBeasts()
{
    constexpr int icons[] = {784, 807}; // rows
    for (int n = kBeasts.first; n <= kBeasts.last; ++n) {
        const CtrlRef button = Ctrl(kBeasts[n]);
        if (const auto* icon = Row<_DBC_BOSS_ICON>(icons[n - 1])) button["Pic_Grid"].Pic(icon->picture);
        button["Pic_Lock"].Visible(n > 1 && !IsUnlocked((n - 1) * kStars));
    }
}

void CFactionBeastTabletState::DrawBoss()
{
    const auto* boss = Row<_DBC_FACTION_BOSS_INFO>(Boss());
    const auto* monster = boss ? Row<_DBC_MONSTER_TEMPLATE>(boss->monster) : nullptr;
    Choose(m_nBeast + 1, kBeasts);
    Ctrl("Text_MonsterName").Caption(monster ? monster->name.c_str() : "");
    Ctrl("Text_Star").Caption(tostring(m_nStar + 1) + "星");
    Ctrl("Button_DecreaseStart").Enabled(m_nStar > 0);
    Ctrl("Button_IncreaseStart").Enabled(m_nStar + 1 < kStars);
    Ctrl("Text_Level").Caption(boss ? boss->level : 0);
    Ctrl("Text_BattlePower").Caption(boss ? boss->power : 0);
    Ctrl("Text_UseMoney").Caption(boss ? boss->money : 0);
    Ctrl("Text_UseContribution").Caption(boss ? boss->contribution : 0);
    DrawFigure(monster ? int(monster->actor) : 0);

    m_Awards.clear();
    for (const auto& award : Rows<_DBC_FACTION_BOSS_AWARD>())
        if (award.boss == Boss()) m_Awards.push_back(&award);
    for (auto [slot, award] : Ctrl().Fill(m_Awards, kAwards))
        ShowItem(slot, LookOfAward(award->kind, award->item, award->amount), {"Pic_Grid", "Text_Num"});
}

void CFactionBeastTabletState::DrawFigure(int actor)
{
    constexpr float kLarge = 3;
    if (m_pFigure) m_pFigure->detachSelf();
    m_pFigure = nullptr;
    CUIObject* place = Ctrl("Static_Modle").Control();
    if (!place || !Row<_DBC_NPC_ACTORS>(actor)) return;
    m_pFigure = stage::Ref<CPuppet>::make(CPuppet::Look{.monster = true, .body = actor});
    m_pFigure->scale({kLarge, kLarge});
    m_pFigure->position({place->size().w / 2, place->size().h / 2});
    place->attach(m_pFigure);
    Strike();
}

void CFactionBeastTabletState::Strike()
{
    constexpr int rightDown = 3;
    if (m_pFigure) m_pFigure->Act(ACTION_Attack, rightDown);
}

void CFactionBeastTabletState::DrawTimes()
{
    const auto& boss = RoleData<GuildBoss>();
    const bool isOpen = boss.state == 1;
    Ctrl("Text_TodayChallengeTimes").Text(tostring(boss.todayTimes));
    Ctrl("Text_FactionChallengeTimes").Caption(boss.guildTimes);
    Ctrl("Button_FactionChallenge").Enabled(!isOpen);
    Ctrl("Button_GoChallenge").Enabled(isOpen);
    Ctrl("Button_Add").Enabled(!m_Bought);
}

void CFactionBeastTabletState::OnMonster(int beast)
{
    if (beast - 1 == m_nBeast) return;
    if (beast > 1 && !IsUnlocked((beast - 1) * kStars)) return Notice(kLocked);
    m_nBeast = beast - 1;
    m_nStar = 0;
    DrawBoss();
}

void CFactionBeastTabletState::OnStar(int by)
{
    const int star = m_nStar + by;
    if (star < 0 || star >= kStars) return;
    if (by > 0 && !IsUnlocked(Boss() + by)) return Notice(kLocked);
    m_nStar = star;
    DrawBoss();
}

void CFactionBeastTabletState::OnAddChallengeTimes()
{
    constexpr BOX onlyVip{20061};
    if (!GetHero() || GetHero()->GetVipLevel() <= 0) return Ask(onlyVip);
    ModFaction()->Request_AddBossTimes();
    m_Bought.Await();
}

void CFactionBeastTabletState::OnChallenge(int way)
{
    if (Row<_DBC_FACTION_BOSS_INFO>(Boss())) ModFaction()->Request_ChallangeBoss(way, m_nBeast * kStars, m_nStar + 1);
}

void CFactionBeastTabletState::OnSelectAward(const Tap& tap, int slot)
{
    Mark(tap);
    if (const auto* award = At(m_Awards, slot - 1))
        ShowItemTip(tap.at,
                    (*award)->kind == 0 ? StoryOf((*award)->item) : StoryOfAward((*award)->kind, (*award)->amount));
}
