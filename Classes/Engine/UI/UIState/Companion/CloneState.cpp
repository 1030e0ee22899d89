#include "CloneState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Text.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Companion/GirlData.h"
#include "Game/Object/RoleData.h"

void CCloneState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCloneState::OnShow},
        {CMD_SetCloneInfo, &CCloneState::Draw},
        {CMD_CloneTID, &CCloneState::Draw},
        {"List_Clones", UI_CLICK, &CCloneState::OnClickClones},
        {"Button_Practice", UI_CLICK, &CCloneState::OnPractice},
    });
}

void CCloneState::OnShow()
{
    m_nChosen = 0;
    m_About.Ask();
}

void CCloneState::Draw()
{
    const Clones& clones = RoleData<Clones>();
    const Clones::Clone& shown = clones.shown;
    m_Clones.clear();
    for (const int id : clones.owned)
        if (const auto* clone = Row<_DBC_CLONE>(id)) m_Clones.push_back(clone);
    for (auto [row, clone] : Ctrl("List_Clones").Fill(m_Clones)) {
        row["BTN"].Caption(clone->name);
        row["BTN"].Selected(clone->id == shown.id);
    }
    Ctrl("Button_Practice").Enabled(shown.id > 0 && !m_About); // he means the one whom he has touched
    Ctrl("Static_BG", "Pic_Line").Visible(shown.id > 0);
    Ctrl("Text_Nothing").Visible(shown.id <= 0);
    const auto value = [&](const CtrlRef& label, const char* name, const std::string& text) {
        label.Caption(shown.id > 0 ? name + text : "");
    };
    value(Ctrl("Static_BG", "Static_level"), "等级:", tostring(shown.level));
    value(Ctrl("Static_BG", "Static_Exp"), "经验:", tostring(shown.exp) + "/" + tostring(shown.NextLevel()));
    value(Ctrl("Static_PAttack"), "物理攻击:", tostring(shown.attack));
    value(Ctrl("Static_MAttack"), "魔法攻击:", tostring(shown.magicAttack));
    value(Ctrl("Static_PDefense"), "物理防御:", tostring(shown.defence));
    value(Ctrl("Static_MDefense"), "魔法防御:", tostring(shown.magicDefence));
    value(Ctrl("Static_HP"), "血量:", tostring(shown.hp));
    value(Ctrl("Static_MP"), "魔量:", tostring(shown.mp));
    value(Ctrl("Static_ExpConsume"), "消耗经验:", tostring(shown.usedExp));
    value(Ctrl("Static_CD"), "CD时间:", tostring(shown.coolDown));
}

void CCloneState::OnClickClones(const Tap& tap)
{
    const auto* clone = At(m_Clones, tap.index);
    if (!clone) return;
    m_nChosen = (*clone)->id;
    m_About.Ask();
}

void CCloneState::AskForChosen()
{
    m_nChosen > 0 ? ModPlayer()->Request_CloneList(m_nChosen) : ModPlayer()->Request_CloneInfo();
}

void CCloneState::OnPractice() { ModPlayer()->Request_ClonePractice(RoleData<Clones>().shown.id); }
