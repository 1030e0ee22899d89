#include "Engine/UI/UIState/Settings/ProtectRules.h"

#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/UI/UITexts.h"

// A slider's, with what stands below it.
struct CProtectRules::SRange {
    int least, most;
    int scale[5];
};

namespace {

constexpr int kOfHero = 6; // the companions' rules follow

const char* PanelOf(int rule) { return rule < kOfHero ? "Static_Protect" : "Static_Key"; }

std::vector<const _DBC_SYSTEM_SET_ITEM*> ChoicesFor(int rule) { return Series<_DBC_SYSTEM_SET_ITEM>(rule + 1, 100); }

// Its place among them; -1 for another item.
int PlaceOf(int item, const std::vector<const _DBC_SYSTEM_SET_ITEM*>& choices)
{
    const auto found = std::ranges::find(choices, item, [](const auto* choice) { return int(choice->item); });
    return found != choices.end() ? int(found - choices.begin()) : -1;
}

} // namespace

void CProtectRules::registerAllCallFunc()
{
    Bind({
        {{"Static_Protect&Power_Box", 0, 5}, UI_CLICK, &CProtectRules::OnThreshold},
        {{"Static_Protect&Time_Box", 0, 5}, UI_CLICK, &CProtectRules::OnInterval},
        {{"Static_Protect&Static_Left", 0, 5}, UI_CLICK, &CProtectRules::OnItem, -1},
        {{"Static_Protect&Static_Right", 0, 5}, UI_CLICK, &CProtectRules::OnItem, 1},
        {{"Static_Key&Power_Box", 6, 9}, UI_CLICK, &CProtectRules::OnThreshold},
        {{"Static_Key&Time_Box", 6, 9}, UI_CLICK, &CProtectRules::OnInterval},
        {{"Static_Key&Static_Left", 6, 9}, UI_CLICK, &CProtectRules::OnItem, -1},
        {{"Static_Key&Static_Right", 6, 9}, UI_CLICK, &CProtectRules::OnItem, 1},
        {"Static_Item&Number_Box0", UI_CLICK, &CProtectRules::OnFreeCells},
        {"Static_Select&Slider", UI_CHANGED, &CProtectRules::OnValueChange},
        {"Static_Select&Button_Ok", UI_CLICK, &CProtectRules::OnCertain},
        {"Static_Select&Button_Close", UI_CLICK, &CProtectRules::OnSelectClose},
    });
}

void CProtectRules::Draw()
{
    Ctrl("Static_Item", "Number_Box0").Caption(Settings().Number_Box0);
    for (int n = 0; n < int(std::size(Settings().rules)); ++n) {
        const auto& rule = Settings().rules[n];
        const CtrlRef panel = Ctrl(PanelOf(n));
        const auto choices = ChoicesFor(n);
        const auto* choice = At(choices, PlaceOf(rule.itemId, choices));
        panel[Numbered{"Power_Box"}[n]].Caption(rule.threshold);
        panel[Numbered{"Current_Value"}[n]].Caption(choice ? std::string_view((*choice)->name) : "");
        panel[Numbered{"Time_Box"}[n]].Caption(rule.interval);
    }
}

void CProtectRules::OnThreshold(int rule) { Edit(Settings().rules[rule].threshold, {1, 100, {1, 25, 50, 75, 100}}); }

void CProtectRules::OnInterval(int rule)
{
    constexpr int lastFleeing = 1;
    constexpr SRange fleeing{30, 60, {1, 30, 40, 50, 60}}, drinking{1, 40, {1, 10, 20, 30, 40}};
    Edit(Settings().rules[rule].interval, rule <= lastFleeing ? fleeing : drinking);
}

void CProtectRules::OnFreeCells() { Edit(Settings().Number_Box0, {1, 10, {1, 3, 5, 7, 10}}); }

// From an item that isn't in the list, the first one is next.
void CProtectRules::OnItem(int rule, int by)
{
    constexpr NOTICE isFirst{211}, isLast{212};
    const auto choices = ChoicesFor(rule);
    if (choices.empty()) return; // still loading
    int& item = Settings().rules[rule].itemId;
    const auto* next = At(choices, PlaceOf(item, choices) + by);
    if (!next) return Notice(by > 0 ? isLast : isFirst);
    item = (*next)->item;
    Draw();
}

void CProtectRules::Edit(int& number, const SRange& range)
{
    m_pEdited = &number;
    const CtrlRef panel = Ctrl("Static_Select"), slider = panel["Slider"];
    slider.Set<ATTR_MINIMUM>(float(range.least));
    slider.Set<ATTR_MAXIMUM>(float(range.most));
    slider.Set<ATTR_PERCENTAGE>(float(number));
    for (int n = 0; n < int(std::size(range.scale)); ++n) panel[Numbered{"Scale"}[n + 1]].Caption(range.scale[n]);
    ShowValue(number); // last: the slider has told of each change
    panel.Visible(true);
}

void CProtectRules::ShowValue(int value)
{
    m_nValue = value;
    Ctrl("Static_Select", "Current_Value").Caption(value);
}

void CProtectRules::OnCertain()
{
    if (m_pEdited) *m_pEdited = m_nValue;
    OnSelectClose();
    Draw();
}
