#include "SaoDangState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

CSaoDangData& Sweep() { return RoleData<CSaoDangData>(); }
bool Runs() { return Sweep().state == CSaoDangData::Sweeping; }

int LeftTimes()
{
    const auto& tower = RoleData<CPataData>();
    return std::max(tower.allTimes - tower.usedTimes, 0);
}

} // namespace

void CSaoDangState::registerAllCallFunc()
{
    constexpr int kMost = 10'000;
    Bind({
        {UI_SHOWN, &CSaoDangState::OnShow},
        {CMD_PaTaOptToClient, &CSaoDangState::Draw},
        {Record<strPaTaOptToClient>, &CSaoDangState::Draw},
        {CMD_PataSetState, &CSaoDangState::Draw},
        {Record<strPataSetState>, &CSaoDangState::Draw},
        {CMD_PataOneAward, &CSaoDangState::DrawLog},
        {Record<strPataOneAward>, &CSaoDangState::DrawLog},
        {CMD_SendImmediatelyAward, &CSaoDangState::OnBought},
        {Record<strSendImmediatelyAward>, &CSaoDangState::OnBought},
        {Every(300), &CSaoDangState::ShowNext},
        {Every(500), &CSaoDangState::DrawTimes},
        {"bg&set&uparrow", UI_CLICK, &CSaoDangState::OnStep, 1},
        {"bg&set&downarrow", UI_CLICK, &CSaoDangState::OnStep, -1},
        {"bg&set&maxsdtimes", UI_CLICK, &CSaoDangState::OnStep, kMost},
        {"bg&set&addsdtimes", UI_CLICK, &CSaoDangState::OnAddSdTimes},
        {"bg&other&bt_startpass", UI_CLICK, &CSaoDangState::OnStartPass},
        {"bg&other&bt_impass", UI_CLICK, &CSaoDangState::OnImmPass},
        {"bg&other&bt_overpass", UI_CLICK, &CSaoDangState::OnOverPass},
    });
}

void CSaoDangState::OnShow()
{
    m_nHeldBack = 0;
    Draw();
    for (const char* list : {"bg&leftbg&scrolllog", "bg&award&scroll"}) Ctrl(list).ToTop();
}

void CSaoDangState::OnBought()
{
    m_nHeldBack = int(Sweep().awards.size()) - Sweep().shownAwards;
    Draw();
}

void CSaoDangState::ShowNext()
{
    if (m_nHeldBack <= 0) return;
    --m_nHeldBack;
    Draw();
}

void CSaoDangState::Draw()
{
    Runs() ? m_Starts.End() : Unask(BOX_FinishSweep);
    const bool busy = Runs() || m_nHeldBack > 0, hasLog = busy || !Sweep().awards.empty();
    const CtrlRef bg = Ctrl("bg");
    bg["leftbg&lefttips"].Visible(!hasLog);
    bg["leftbg&scrolllog"].Visible(hasLog);
    bg["set"].Visible(!busy);
    bg["award"].Visible(busy);
    bg["other&bt_startpass"].Visible(!busy);
    bg["other&bt_impass"].Visible(busy);
    bg["other&bt_impass"].Enabled(Runs());
    for (const char* button : {"bt_startpass", "bt_impass"})
        bg["other"][button].Shows(busy); // they lie at one place: a late tap was meant for the other one
    bg["Ani"].Play(Runs());
    DrawLog();
    DrawBosses();
    DrawTimes();
}

void CSaoDangState::DrawLog()
{
    const CSaoDangData& sweep = Sweep();
    std::string log;
    if (Runs()) {
        log = sweep.getLogInfo(true);
    } else {
        for (int run = 0; run < int(sweep.awards.size()) - m_nHeldBack; ++run) log += sweep.getOneLogInfo(run, false);
        if (m_nHeldBack <= 0) log += "本次扫荡结束";
    }
    Ctrl("bg", "leftbg", "scrolllog", "sdlog").Text(log);
    Ctrl("bg", "award", "scroll", "content").Text(sweep.getAllAward());
}

void CSaoDangState::DrawBosses()
{
    const auto* floor = First<_DBC_PATA>(&_DBC_PATA::floor, Runs() ? Sweep().floor : Sweep().nextFloor);
    for (int n = 0; n < 4; ++n) {
        const auto* monster = floor ? Row<_DBC_MONSTER_TEMPLATE>(floor->bosses[n].monster) : nullptr;
        Ctrl("bg", "other", "bossbg", Numbered{"boss"}[n])
            .Caption(monster ? monster->name + " X" + std::to_string(floor->bosses[n].count) : std::string());
    }
}

void CSaoDangState::DrawTimes()
{
    const CSaoDangData& sweep = Sweep();
    Ctrl("bg", "other", "sj").Caption(TimeText(Runs() ? sweep.left.Left() : sweep.NextSeconds(), "hh:mm:ss"));
    Ctrl("bg", "set", "selecttimes").Caption(sweep.nextTimes);
    Ctrl("bg", "set", "sdtimes").Caption(LeftTimes());
    Ctrl("bg", "set", "addsdtimes").Enabled(!RoleData<CPataData>().buys);
    Ctrl("bg", "other", "bt_startpass").Enabled(sweep.nextTimes > 0 && !m_Starts);
    for (const char* more : {"uparrow", "maxsdtimes"}) Ctrl("bg", "set", more).Enabled(sweep.nextTimes < LeftTimes());
    Ctrl("bg", "set", "downarrow").Enabled(sweep.nextTimes > 1);
}

void CSaoDangState::OnStep(int by)
{
    const int left = LeftTimes();
    Sweep().nextTimes = std::clamp(Sweep().nextTimes + by, std::min(1, left), left);
    DrawTimes();
}

void CSaoDangState::OnAddSdTimes()
{
    constexpr BOX kBuy{20048};
    Confirm(kBuy, {GetMsgBoxPrice(kBuy)});
}

void CSaoDangState::OnStartPass()
{
    Sweep().Ask();
    m_Starts.Begin();
    DrawTimes();
}

void CSaoDangState::OnImmPass()
{
    constexpr int kUnasked = 6; // a higher VIP level
    if (GetHero() && GetHero()->GetVipLevel() > kUnasked)
        ModActive()->Request_Pata(PATA_FinishSweep);
    else
        Ask(BOX_FinishSweep, {GetMsgBoxPrice(BOX_FinishSweep) * Sweep().times});
}

void CSaoDangState::OnOverPass()
{
    ModActive()->Request_Pata(PATA_EndSweep);
    if (Runs()) Sweep().End(RoleData<CPataData>());
    HideForm();
}
