#include "EquipForgingExState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Forging.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"

namespace {

constexpr Numbered kFunctions{"Button_Function_", 1, 7};
enum { TAB_Equipment = 400, TAB_Compose = 500, TAB_Move = 600 };
int TabOf(int make) { return make / 100 * 100; }

} // namespace

void CEquipForgingExState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEquipForgingExState::OnShow},
        {CMD_EquipOptypeResult, &CEquipForgingExState::OnResult},
        {"Button_Equip", UI_CLICK, &CEquipForgingExState::OnTab, TAB_Equipment},
        {"Button_Compose", UI_CLICK, &CEquipForgingExState::OnTab, TAB_Compose},
        {"Button_Move", UI_CLICK, &CEquipForgingExState::OnTab, TAB_Move},
        {{"Pic_Function&Button_Function_", 1, 7}, UI_CLICK, &CEquipForgingExState::OnFunction},
        {"Button_UseIngot", UI_CLICK, &CEquipForgingExState::OnIngots},
        {"Static_Rule", UI_CLICK, &CEquipForgingExState::OnRule},
    });
}

void CEquipForgingExState::OnShow(int make, int page)
{
    const int before = std::max<int>(m_Work.operation, MAKE_Upgrade);
    m_Work = {.operation = before, .page = make == MAKE_SkillBook ? page : m_Work.page};
    Show(make > 0 ? make : before);
}

void CEquipForgingExState::OnClose() { m_Work.runs ? Notice(NOTICE_StillRuns) : HideForm(); }

void CEquipForgingExState::OnTab(int tab)
{
    if (tab != TabOf(m_Work.operation)) Show(tab);
}

void CEquipForgingExState::OnFunction(int n)
{
    if (const int* make = At(m_Offered, n - 1)) Show(*make);
}

CForgingPage& CEquipForgingExState::PageOf(int make)
{
    switch (make) {
    case MAKE_Strengthen:
        return m_Strengthen;
    case MAKE_Identify:
        return m_Identify;
    case MAKE_Circle:
        return m_Forge;
    case MAKE_Wings:
        return m_Wings;
    case MAKE_Stone:
    case MAKE_FusedStone:
        return m_Stones;
    case MAKE_SkillBook:
    case MAKE_Material:
    case MAKE_Bead:
    case MAKE_Medal:
        return m_Make;
    case MAKE_MoveFashion:
    case MAKE_MoveFootprint:
    case MAKE_MoveSpecial:
    case MAKE_MoveStrength:
        return m_Move;
    case MAKE_ReplacePhantom:
        return m_Phantoms;
    case MAKE_ReplaceStone:
        return m_Exchange;
    case MAKE_ClearSpecial:
        return m_Clear;
    default:
        return m_Upgrade;
    }
}

// What is closed gives way to the first of its tab, a tab without any to the one where he was.
void CEquipForgingExState::Show(int make)
{
    constexpr int ruleName = 71;
    if (!PageOf(make).MayOpen()) return;
    std::vector<const _DBC_EQUIP_FORGING_TABLE*> offered;
    for (const auto& row : Rows<_DBC_EQUIP_FORGING_TABLE>())
        if (row.tab == TabOf(make) && row.open == 1 && std::ssize(offered) < kFunctions.Count())
            offered.push_back(&row);
    const int before = m_Work.operation;
    if (offered.empty()) return TabOf(make) == TabOf(before) ? OpenPage(PageOf(before)) : Show(before);
    auto chosen = std::ranges::find_if(offered, [make](const auto* row) { return row->id == make; });
    if (chosen == offered.end()) chosen = offered.begin();

    m_Offered.clear();
    for (auto [button, row] : Ctrl("Pic_Function").Fill(offered, kFunctions)) {
        m_Offered.push_back(row->id);
        button["Pic_Font"].Pic(row->picture);
        button.Selected(row == *chosen);
    }
    const _DBC_EQUIP_FORGING_TABLE& row = **chosen;
    m_Work.operation = row.id;
    Choose(row.tab / 100 - 4,
           {{"Button_Equip", "Static_Equip"}, {"Button_Compose", "Static_Compose"}, {"Button_Move", "Static_Move"}});
    Ctrl("Static_Rule").Text(FormatClientString(GetDescriptionString(ruleName), {std::string(row.name)}));
    m_Shop.Sell(row.id);
    OpenPage(PageOf(row.id));
    for (const char* name : {"Button_UseIngot", "Text_UseIngot"}) Ctrl(name).Visible(MakeOf(row.id).takesIngots);
    Ctrl("Button_UseIngot").Checked(m_Work.ingots);
}

void CEquipForgingExState::OnIngots()
{
    m_Work.ingots = !m_Work.ingots;
    Ctrl("Button_UseIngot").Checked(m_Work.ingots);
    PageOf(m_Work.operation).DrawCosts();
}

void CEquipForgingExState::OnRule(const Tap& tap)
{
    if (const auto* row = Row<_DBC_EQUIP_FORGING_TABLE>(m_Work.operation))
        ShowTips(tap.at, GetDescriptionString(row->rule));
}
