#include "PlayerIconState.h"

#include "Engine/Base/Records/Player.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Role/MySelf.h"

// The server doesn't tell.
static bool IsCollected(int portrait) { return portrait % 4 == 0 || portrait % 3 == 0; }

void CPlayerIconState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPlayerIconState::OnShow},
        {"Icon_List", UI_CLICK, &CPlayerIconState::OnPortrait},
        {"IconDetail&Icon_Save", UI_CLICK, &CPlayerIconState::OnPutOn},
    });
}

void CPlayerIconState::OnShow()
{
    constexpr int last = 48;
    m_Portraits.clear();
    for (const bool collected : {true, false})
        for (int portrait = MySelf().sex == 1 ? 2 : 1; portrait <= last; portrait += 2)
            if (IsCollected(portrait) == collected) m_Portraits.push_back(portrait);
    m_nNew = m_Portraits.front();
    if (std::ranges::find(m_Portraits, m_nChosen) == m_Portraits.end()) m_nChosen = 0;
    Draw();
    DrawBonus();
    Ctrl("Icon_List").ToTop();
}

void CPlayerIconState::OnPortrait(const Tap& tap)
{
    const int* portrait = At(m_Portraits, tap.index);
    if (!portrait) return;
    m_nChosen = *portrait;
    if (m_nChosen == m_nNew) m_nNew = 0;
    Draw();
}

// It stays until the panel draws itself anew.
void CPlayerIconState::OnPutOn()
{
    if (const auto* row = Row<_DBC_PLAYER_ICON>(m_nChosen))
        UIManager()->GetState(WND_RoleTargetState)->Ctrl("pic_head").Pic(row->picture);
}

void CPlayerIconState::Draw()
{
    for (auto [cell, portrait] : Ctrl("Icon_List").Fill(m_Portraits, {}, {"IconButton_", 0, 1})) {
        const auto* row = Row<_DBC_PLAYER_ICON>(portrait);
        cell["Static_Grid"].Pic(!row ? "" : IsCollected(portrait) ? std::string_view(row->picture) : row->faint);
        cell["Pic_New"].Visible(portrait == m_nNew);
        cell.Selected(portrait == m_nChosen);
    }
    const CtrlRef detail = Ctrl("IconDetail");
    detail["Icon_Save"].Enabled(m_nChosen > 0 && IsCollected(m_nChosen));
    detail["Static_HowGet"].Text(m_nChosen > 0 ? "通过登录天数、累冲天数、VIP等级、充值活动来获得头像"
                                               : "选一个头像，看怎样获得");
}

void CPlayerIconState::DrawBonus()
{
    static constexpr struct {
        int most;
        const char *heading, *value;
    } steps[] = {{6, "收集6个头像，可获得属性值加成：", "+%1"},
                 {10, "收集10个头像，可获得属性值加成：", "+%2"},
                 {INT_MAX, "收集15个头像，可获得属性值加成：", "+%5"}};
    const auto collected = std::ranges::count_if(m_Portraits, IsCollected);
    const auto* step = std::ranges::find_if(steps, [=](const auto& one) { return collected <= one.most; });
    const CtrlRef detail = Ctrl("IconDetail");
    detail["Static_Buff10"].Caption(step->heading);
    for (const char* line : {"Static_MagicDefense", "Static_PhysicsDefense", "Static_Life"})
        detail[line]["Attrib_Value"].Caption(step->value);
}
