#include "HumorState.h"

#include "Engine/Base/Records/Achieve.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kMet = 2, kNotMet = 1; // colours

int MostLevel() { return std::max(GetParamByType(Client_GlobalParamID{54}), 0); }
int OwnLevel() { return GetHero() ? GetHero()->m_Attrib.nHonourLevel : 0; }
int OwnHonour() { return GetHero() ? GetHero()->m_Attrib.nHonour : 0; }

std::string LevelName(int level) { return "【等级:" + tostring(level) + "级】"; }

std::string GivenAt(int level)
{
    constexpr int bonus = 20; // a colour
    std::string text;
    for (const auto& row : Rows<_DBC_HONOUR_PROP>()) {
        const std::string name = row.level == level ? GetAttribName(row.attribute, 0).name : "";
        if (!name.empty()) text += Coloured(bonus, name + "+" + row.value) + "\\n";
    }
    return text;
}

} // namespace

void CHumorState::registerAllCallFunc()
{
    constexpr int help = 22;
    Bind({
        {UI_SHOWN, &CHumorState::OnShow},
        {UIEvent::UpdateHonour, &CHumorState::OnTold},
        {CMD_LeftTime, &CHumorState::DrawTime},
        {Every(1000), &CHumorState::DrawTime},
        {"Humor_List", UI_CLICK, &CHumorState::OnLevel},
        {"Button_Open", UI_CLICK, &CHumorState::OnOpen},
        {"Button_Upgrad", UI_CLICK, &CHumorState::OnRaise},
        {"Button_Help", UI_CLICK, WND_HelpState, help},
    });
}

void CHumorState::OnShow()
{
    constexpr int before = 2; // his own level is the third in view; what lies on its side counts backwards
    m_nChosen = -1;
    Draw();
    for (const char* part : {"Humor_List", "Static_Red", "Static_NextRed"}) Ctrl(part).ToTop();
    if (const int past = OwnLevel() - 1 - before; past > 0) Ctrl("Humor_List").Set<ATTR_SCROLL_BY>({0, float(-past)});
}

void CHumorState::OnLevel(const Tap& tap)
{
    if (tap.index < 0) return;
    m_nChosen = tap.index + 1;
    DrawLevels();
    DrawNext();
    Ctrl("Static_NextRed").ToTop();
}

// Both cost honour: nothing more is paid before he has seen what came of it.
void CHumorState::OnOpen()
{
    ModActive()->Response_OpenHumor();
    m_Opened.Await();
}

void CHumorState::OnRaise()
{
    ModActive()->Response_UpGrandHumor();
    m_Raised.Begin();
    m_nRaised = OwnLevel();
    DrawDeeds();
}

void CHumorState::OnTold()
{
    if (OwnLevel() != m_nRaised) m_Raised.End();
    Draw();
}

void CHumorState::DrawDeeds()
{
    Ctrl("Button_Open").Enabled(!m_Opened);
    Ctrl("Button_Upgrad").Enabled(OwnLevel() < MostLevel() && !m_Raised);
    Ctrl("Button_Upgrad").Shows(OwnLevel()); // the next one costs more
}

void CHumorState::Draw()
{
    Ctrl("Humor_Num").Caption(OwnHonour());
    DrawDeeds();
    DrawLevels();
    DrawOwn();
    DrawNext();
    DrawTime();
}

void CHumorState::DrawLevels()
{
    for (auto [row, level] : Ctrl("Humor_List").Fill(std::views::iota(1, MostLevel() + 1))) {
        const bool reached = level <= OwnLevel();
        const CtrlRef button = row["Humor_Button"];
        button["Text_Level"].Text(Coloured(reached ? kMet : kNotMet, tostring(level) + "级\\n荣誉"));
        button["Pic_Hide"].Visible(!reached);
        button["Button_Grid"].Selected(level == m_nChosen);
    }
}

void CHumorState::DrawOwn()
{
    const int level = OwnLevel();
    const auto* row = Row<_DBC_HONOUR_CONFIG>(level);
    Ctrl("Humor_NowLevel").Caption(level > 0 ? LevelName(level) : "");
    Ctrl("Humor_Need").Caption(row ? tostring(row->cost) + "荣誉" : "");
    Ctrl("Static_Red", "Infor").Text(GivenAt(level));
}

void CHumorState::DrawNext()
{
    const int level = m_nChosen > 0 ? m_nChosen : OwnLevel() + 1;
    const bool exists = level <= MostLevel();
    const auto* row = exists ? Row<_DBC_HONOUR_CONFIG>(level) : nullptr;
    const bool met = row && OwnHonour() >= row->honour;
    Ctrl("Humor_NextLevel").Caption(exists ? LevelName(level) : "最高等级");
    Ctrl("Humor_NeedLevel").Caption(row ? tostring(row->level) + "级" : "");
    Ctrl("Humor_NeedUse")
        .Text(row ? Coloured(met ? kMet : kNotMet, tostring(row->honour) + (met ? "荣誉(已满足)" : "荣誉(未满足)"))
                  : "");
    Ctrl("Humor_NextNeed").Caption(row ? tostring(row->cost) + "荣誉" : "");
    Ctrl("Static_NextRed", "Infor").Text(GivenAt(exists ? level : 0));
}

void CHumorState::DrawTime()
{
    constexpr int second = 1'000;
    const CBuffInfo* bonus = RoleData<Buffs>().GetBuffByType(Buffs::kHonour);
    const int64_t left = bonus ? (bonus->end - GetMSTime()) / second : 0;
    Ctrl("Humor_LastTime")
        .Text(left < 1 ? Coloured(kNotMet, "(未开启)") : Coloured(kMet, TimeText(left, "hh小时mm分ss秒") + "(已开启)"));
}
