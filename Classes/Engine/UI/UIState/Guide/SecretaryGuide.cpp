#include "SecretaryGuide.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Secretary.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Activity/DailyState.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UIState/Screen/ActiveLeftSwitchState.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Role/MySelf.h"

namespace {

using Entry = _DBC_SECRETARY_INFOR;

constexpr Numbered kKinds{"Button_Type", 1, 5};
constexpr int kFirst = 1; // of them
constexpr Numbered kLists{"Active_Info", 1, 2}, kHeads{"Pic_", 1, 2};

constexpr struct {
    std::string_view name;
    SYSTEM system;
    int level;
    bool hides;
    WND window;
    int page, chosen;
} kEntries[] = {
#define ENTRY(name, system, level, hides, window, page, chosen) {name, system, level, hides, window, page, chosen},
#include "SecretaryEntries.inl"
#undef ENTRY
};

// He has the award of this day, or has missed it.
bool IsPast(int day)
{
    const LoginAwards& awards = RoleData<LoginAwards>();
    const int last = awards.LastDay(RoleData<EventHub>().login.days);
    return LoginAwards::Has(awards.loggedIn, day) ? LoginAwards::Has(awards.taken, day) && last > 1 : last > day;
}

bool IsDone(const Entry& entry)
{
    return (entry.filter == "我要首冲" && GetAchieveSystem()->IsAchieveGiveAwards(kFirstRecharge)) ||
           (entry.filter == "第二天登录" && IsPast(2));
}

void OpenDetails(WND window, int page, int chosen)
{
    if (window == WND_NotifyWinState) return ActiveLeftSwitchState()->OnNotifyWin(true);
    if (window == WND_OpenServiceState) ModPlayer()->Request_GetLoginAwardsData();
    Open(window, page, chosen);
}

} // namespace

int GetSecretaryBand(int kind, int level)
{
    static const std::vector<int> kUpTo[] = {{30, 40, 45, 50}, {39, 49}, {39, 49}, {39}};
    const auto* bands = At(kUpTo, kind - kFirst);
    return bands && level > 0 ? 1 + int(std::ranges::count_if(*bands, [level](int last) { return last < level; })) : 0;
}

void CSecretaryGuide::registerAllCallFunc()
{
    Bind({
        {kKinds, UI_CLICK, &CSecretaryGuide::OnClickSecretaryInfor},
        {"Active_Info1", UI_CLICK, &CSecretaryGuide::OnClickList, 0},
        {"Active_Info2", UI_CLICK, &CSecretaryGuide::OnClickList, 1},
    });
}

void CSecretaryGuide::Draw()
{
    constexpr int kTitle = 49001;
    m_Window.Ctrl("Pic_Title", "Pic_Title_Text").Pic(kTitle);
    OnClickSecretaryInfor(kFirst);
}

void CSecretaryGuide::OnClickSecretaryInfor(int kind)
{
    constexpr int kHead = 49003, kGoes = 49013, kTells = 49014, kStars = 49020; // pictures
    Choose(kind, kKinds);
    const SMySelf me = MySelf();
    const int band = GetSecretaryBand(kind, int(WholeLevel(me.level, me.circle)));
    for (auto& entries : m_Entries) entries.clear();
    for (const Entry& entry : Rows<Entry>()) {
        if (entry.shown == 0 || entry.category != kind || (kind == kFirst && IsDone(entry))) continue;
        if (kind == kKinds.last || entry.band == band) m_Entries[entry.list != 1].push_back(&entry);
    }
    for (int n = 0; n < 2; ++n) {
        Ctrl(kHeads[n + 1]).Pic(kHead + 2 * (kind - kFirst) + n);
        const CtrlRef list = Ctrl(kLists[n + 1]);
        for (auto [row, entry] : list.Fill(m_Entries[n], {"Active", 1})) {
            const CtrlRef body = row["Secretary_Button"];
            body["Name"].Caption(entry->name);
            body["Award"].Caption(entry->award);
            body["Button_Name"].Caption(entry->button);
            body["fornt"].Pic(entry->button == "前往" ? kGoes : kTells);
            body["Pic_Star"].Pic(kStars + int(entry->stars));
        }
        list.ToTop();
    }
}

void CSecretaryGuide::OnClickList(const Tap& tap, int list)
{
    const auto* touched = At(m_Entries[list], tap.index);
    if (!touched || tap.part != "Button_Move") return;
    const Entry& entry = **touched;
    if (entry.button == "前往") GoTo(entry);
    if (entry.button == "详情") ShowDetails(entry);
}

void CSecretaryGuide::GoTo(const Entry& entry)
{
    if (entry.name == "战神史册") return OnHistory();
    if (entry.name == "打飞机") {
        if (RefusedUntilOpen(SYSTEM_AirPlane)) return;
        return UIManager()->ShowState(WND_AirPlane);
    }
    const auto* place = Row<_DBC_SECRETARY_POS>(entry.id);
    if (!place) return;
    CQuestObj::Quest_FlyTo({place->scene, {place->x, place->y}, place->name, 0}, 0);
    m_Window.HideForm();
}

void CSecretaryGuide::ShowDetails(const Entry& entry)
{
    if (entry.window < 1) return;
    const WND own = WND(int(entry.window));
    const auto known = std::ranges::find_if(kEntries, [&](const auto& each) { return entry.name == each.name; });
    if (known == std::end(kEntries)) return UIManager()->ShowState(own);
    if (known->system && RefusedUntilOpen(known->system, known->level)) return;
    const WND window = known->window == WND_All ? own : known->window;
    if (known->hides) m_Window.HideForm();
    if (known->hides && window != WND_DailyState) Close(WND_DailyState);
    OpenDetails(window, known->page, known->chosen);
}
