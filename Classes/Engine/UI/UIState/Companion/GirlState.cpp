#include "GirlState.h"

#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Text.h"
#include "Game/Object/Companion/GirlData.h"
#include "Game/Object/RoleData.h"

static const _DBC_GIRL* GetGirl(int id) { return IsGirl(id) ? Row<_DBC_GIRL>(id) : nullptr; }

void CGirlState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGirlState::OnShow},
        {CMD_SetGirlInfo, &CGirlState::Draw},
        {CMD_SetGirlTID, &CGirlState::Draw},
        {"List_Girls", UI_CLICK, &CGirlState::OnClickGirl},
        {"Button_Use", UI_CLICK, &CGirlState::OnOrder, CModPlayer::GIRL_Use},
        {"Button_Sleep", UI_CLICK, &CGirlState::OnOrder, CModPlayer::GIRL_Sleep},
        {"Button_del", UI_CLICK, &CGirlState::OnOrder, CModPlayer::GIRL_Dismiss},
    });
}

void CGirlState::OnShow()
{
    m_nChosen = RoleData<Girls>().shown.id;
    ModPlayer()->Request_GirlList();
    Draw();
}

void CGirlState::Draw()
{
    const Girls& girls = RoleData<Girls>();
    const Girls::Girl& shown = girls.shown;
    const int chosen = std::ranges::count(girls.owned, m_nChosen) > 0 ? m_nChosen : 0; // she may have been sent away
    const bool isKnown = chosen > 0 && shown.id == chosen && !m_About;
    m_Girls.clear();
    for (const int id : girls.owned)
        if (const auto* girl = GetGirl(id)) m_Girls.push_back(girl);
    for (auto [row, girl] : Ctrl("List_Girls").Fill(m_Girls)) {
        row["BTN"].Caption(girl->name);
        row["BTN"].Selected(girl->id == chosen);
    }
    const auto* girl = GetGirl(chosen);
    Ctrl("Static_BG", "Static_GirlDetail").Caption(girl ? std::string_view(girl->description) : "请选择一位侍女");
    const auto value = [&](const char* label, const char* name, int number) {
        Ctrl(label).Caption(girl && isKnown ? name + tostring(number) : "");
    };
    value("Static_ShenFa", "身法:", shown.agility);
    value("Static_JinGu", "筋骨:", shown.bones);
    value("Static_TiPo", "体魄:", shown.body);
    value("Static_WuXing", "悟性:", shown.wits);
    for (const char* button : {"Button_Use", "Button_Sleep", "Button_del"}) Ctrl(button).Enabled(isKnown);
}

void CGirlState::OnClickGirl(const Tap& tap)
{
    const auto* girl = At(m_Girls, tap.index);
    if (!girl) return;
    m_nChosen = (*girl)->id;
    m_About.Ask();
}

void CGirlState::AskForChosen()
{
    if (m_nChosen > 0) ModPlayer()->Request_GirlInfo(m_nChosen);
}

void CGirlState::OnOrder(CModPlayer::GIRL_ORDER order)
{
    if (m_nChosen > 0) ModPlayer()->Request_GirlOrder(m_nChosen, order);
}
