/*
 * Shows the levels of the guild's four buildings, its money and the building queue, and explains
 * the next step of a building that is tapped. Levels and queue come from RoleData<GuildBuildings>,
 * and what a step costs from the table row for the present level. OnBuilding notes which building
 * was explained and its level at that time. When levels arrive, OnLevels compares them with that
 * note and withdraws a tooltip or a question that has become outdated.
 */
#include "FactionBuildState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Guild.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "FactionToolTipState.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"

namespace {

// These numbers, less one, are places in kBuildings and in the buildings of a table row, so all
// three must keep one order: Shop is 2 and stands at [1]. They also serve as ids for the names
// that Words fetches.
enum { MainHall = 1, Shop, TreasureBox, BeastTablet };
constexpr int kHighest = 20;
constexpr BOX kRaises{20104};

struct Building {
    int GuildBuildings::* level;
    const char* label;
    TIP_BUTTON button;
    WND opens;
};
constexpr Building kBuildings[] = {
    {&GuildBuildings::mainHall, "Pic_Main", TIP_BUTTON{1013}, WND_FactionWelfareState},
    {&GuildBuildings::shop, "Pic_Shop", TIP_BUTTON{1011}, WND_FactionShopState},
    {&GuildBuildings::treasureBox, "Pic_TreasureBox", TIP_BUTTON{1014}, WND_FactionExpeditionState},
    {&GuildBuildings::beastTablet, "Pic_BeastTablet", TIP_BUTTON{1010}, WND_FactionBeastTabletState},
};

int LevelOf(int kind) { return RoleData<GuildBuildings>().*kBuildings[kind - 1].level; }

// Reads the row whose key is the building's own present level: a shop at level 3 uses buildings[1]
// of row 3. Null if the table has no such row, so callers must test it.
const _DBC_GUILD_BUIDING::Building* StepOf(int kind)
{
    const auto* row = Row<_DBC_GUILD_BUIDING>(LevelOf(kind));
    return row ? &row->buildings[kind - 1] : nullptr;
}

std::string Words(int id)
{
    const auto* row = Row<_DBC_GUILD_BUIDING_DESC>(id);
    return row ? std::string(row->text) : "";
}

std::string Level(int level) { return Coloured(7, tostring(level) + "级"); }

// What the next step asks for stands below.
ItemStory About(int kind)
{
    const auto* step = StepOf(kind);
    if (!step) return {};
    ItemStory story{.title = Words(kind) + " " + Level(LevelOf(kind))};
    for (const int text : step->about) story.text += Words(text);
    // Each of these parts is left out when its number is 0. The line break is written as a
    // backslash and an n, two characters, not as a newline.
    if (step->mainHall > 0) story.text += "前提建筑:" + Words(MainHall) + Level(step->mainHall) + "\\n";
    if (step->cost > 0) story.text += "所需资源:{007行会资金} " + Coloured(1, tostring(step->cost)) + "\\n";
    if (step->seconds > 0) story.text += "冷却时间:" + Coloured(7, TimeText(step->seconds, "hh:mm:ss"));
    return story;
}

void Raise(int kind)
{
    // Asked here because OnBuilding offers the button without looking at the player's rank, and
    // OnLevels calls this too.
    if (RefusedToMembers()) return;
    const auto* step = StepOf(kind);
    const std::string price = step ? "您确定要花费" + Coloured(2, tostring(step->cost)) + "行会资金,升级" : "";
    Confirm(kRaises, {price + (step ? Coloured(7, Words(kind)) : "")}, {kind});
}

} // namespace

void CFactionBuildState::registerAllCallFunc()
{
    constexpr auto endPause = [] { ModFaction()->Request_ClearBuildCDTime(); };
    Bind({
        {UI_SHOWN, &CFactionBuildState::OnShow},
        {CMD_GuildBuildLevel, &CFactionBuildState::OnLevels},
        {CMD_GuildBuildUpLeftTime, &CFactionBuildState::DrawQueue},
        {CMD_GetGuildCoin, &CFactionBuildState::DrawMoney},
        {CMD_SetGuildCoin, &CFactionBuildState::DrawMoney},
        {CMD_GetGuildInfo, &CFactionBuildState::DrawMoney},
        {Every(1000), &CFactionBuildState::DrawQueue},
        {"Button_QuitQueue", UI_CLICK, endPause},
        {"View_Map&Button_Main", UI_CLICK, &CFactionBuildState::OnBuilding, MainHall},
        {"View_Map&Button_Shop", UI_CLICK, &CFactionBuildState::OnBuilding, Shop},
        {"View_Map&Button_TreasureBox", UI_CLICK, &CFactionBuildState::OnBuilding, TreasureBox},
        {"View_Map&Button_BeastTablet", UI_CLICK, &CFactionBuildState::OnBuilding, BeastTablet},
        {"View_Map&Button_Aureole", UI_CLICK, &CFactionBuildState::OnAureole},
    });
}

void CFactionBuildState::OnShow()
{
    constexpr stage::Vec start{-279, 429};
    ModFaction()->Request_GuildBuildLevel();
    ModFaction()->Request_GetGuildCoin();
    // The map goes back to the same place each time the window is shown.
    Ctrl("View_Map").Set<ATTR_OFFSET_X>(start.x);
    Ctrl("View_Map").Set<ATTR_OFFSET_Y>(start.y);
    DrawLevels();
    DrawMoney();
    DrawQueue();
}

// Another leader may have raised it meanwhile: the next step costs more.
void CFactionBuildState::OnLevels()
{
    DrawLevels();
    // Nothing to do if no building has been explained yet, or if the levels that changed belong to
    // others.
    if (m_nTold == 0 || LevelOf(m_nTold) == m_nLevel) return;
    // Noted at once, so that a further answer with the same level does not close a tooltip again.
    m_nLevel = LevelOf(m_nTold);
    Close(WND_FactionToolTipState);
    if (!IsAsked(kRaises)) return;
    // The open question names the old price. If the shop went from 3 to 4 meanwhile, Raise asks
    // anew with the cost from row 4; at level 20 the question is only withdrawn.
    Unask(kRaises);
    if (m_nLevel < kHighest) Raise(m_nTold);
}

void CFactionBuildState::DrawLevels()
{
    for (const Building& building : kBuildings)
        Ctrl("View_Map", building.label, "Level").Caption(RoleData<GuildBuildings>().*building.level);
}

void CFactionBuildState::DrawMoney() { Ctrl("Text_Money").Caption(GetGuildSystem()->self.money); }

void CFactionBuildState::DrawQueue()
{
    // The rest is read anew each second, so the text counts down and the button disappears at 0
    // without a further answer from the server.
    const int64_t left = RoleData<GuildBuildings>().queue.Left();
    Ctrl("Text_Queue")
        .Text(left > 0 ? "{007建筑队列冷却中 }" + Coloured(2, TimeText(left, "hh:mm:ss")) : "{002建筑队列等待中}");
    Ctrl("Button_QuitQueue").Visible(left > 0);
}

void CFactionBuildState::OnBuilding(const Tap& tap, int kind)
{
    const ItemStory story = About(kind);
    // A building at level 0 has only its text shown, with no buttons, and is not noted for
    // OnLevels. The main hall is exempt and gets its buttons at whatever level.
    if (kind != MainHall && LevelOf(kind) < 1) return ShowTips(tap.at, story.title + "\\n" + story.text);
    m_nTold = kind;
    m_nLevel = LevelOf(kind);
    const Building& building = kBuildings[kind - 1];
    // The reference may be held beyond this call because kBuildings is a constant table that lasts
    // as long as the program; kind, a local, is copied instead.
    std::vector<TipButton> buttons{{building.button, [&building] { Open(building.opens); }}};
    if (LevelOf(kind) < kHighest && !RoleData<GuildBuildings>().paid)
        buttons.push_back({BTN_UpgradeStone, [kind] { Raise(kind); }});
    FactionToolTipState()->Explain(tap.at, story, std::move(buttons));
}

void CFactionBuildState::OnAureole()
{
    // The aureole is no entry of kBuildings and has no level here, so a tap opens its window
    // directly.
    if (!RefusedToMembers()) Open(WND_FactionAureoleState);
}
