#include "CombatPKState.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIState/Notice/UpNoticeState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/World/Character.h"

namespace {

constexpr const char *kPlaces[] = {"Button_My", "Button_Tar"}, *kInfos[] = {"MyInfo", "TarInfo"};
constexpr int kLooks[] = {2, 6}; // at each other
constexpr float kStarts[] = {220, 750};

const CCombatPKResult& Result() { return RoleData<CCombatPKResult>(); }

} // namespace

void CCombatPKState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCombatPKState::Start},
        {UI_HIDDEN, &CCombatPKState::Leave},
        {"Button_Replay", UI_CLICK, &CCombatPKState::Start},
    });
}

void CCombatPKState::Start()
{
    for (const char* later : {"Picture_Result", "pic_awardbg", "Button_Close", "Button_Replay"})
        Ctrl(later).Visible(false);
    Ctrl("Picture_DaojiShi").Visible(true);
    for (const SIDE side : {Own, Rival}) Enter(side);
    m_nBlows = 0;
    Begin(Countdown);
}

// Whatever hides it ends it: nothing goes on unseen.
void CCombatPKState::Leave()
{
    m_Phase = None;
    for (SFighter& fighter : m_Fighters) {
        if (fighter.puppet) fighter.puppet->detachSelf();
        fighter.puppet = nullptr;
    }
}

void CCombatPKState::Enter(SIDE side)
{
    const strTeamInfo& info = side == Own ? Result().own : Result().rival;
    SFighter& fighter = m_Fighters[side];
    if (fighter.puppet) fighter.puppet->detachSelf();
    fighter.puppet =
        stage::Ref<CPuppet>::make(CPuppet::Look{.body = info.nModelId, .weapon = info.nWeaper, .sex = info.nSex});
    fighter.puppet->scale({1.6f, 1.6f});
    fighter.puppet->Act(ACTION_Idle, kLooks[side]);
    if (CUIObject* place = Ctrl(kPlaces[side]).Control()) place->attach(fighter.puppet);
    Ctrl(kPlaces[side]).Set<ATTR_X>(kStarts[side]);
    Ctrl(kPlaces[side]).Set<ATTR_ZORDER>(0);
    fighter.hp = fighter.mostHp = info.nBlood;
    Ctrl(kInfos[side], "TextName").Caption(info.szName);
    const int job = side == Own ? std::max(MySelf().job, 1) : 1;
    Ctrl(kInfos[side], "Head").Pic(GetHeroPic(job, info.nSex, 1));
    DrawHp(side);
}

void CCombatPKState::DrawHp(SIDE side)
{
    const SFighter& fighter = m_Fighters[side];
    Ctrl(kInfos[side], "Progress").Percent(std::max(fighter.hp, 0), fighter.mostHp);
    Ctrl(kInfos[side], "Progress", "HpValue")
        .Caption(std::to_string(fighter.hp) + "/" + std::to_string(fighter.mostHp));
}

void CCombatPKState::Begin(PHASE phase)
{
    m_Phase = phase;
    m_nSince = GetMSTime();
}

void CCombatPKState::Tick()
{
    constexpr int kCounts[] = {25003, 25002, 25001, 25004}, kPause = 500, kReach = 220, kSpeed = 300;
    const int64_t past = GetMSTime() - m_nSince;
    switch (m_Phase) {
    case Countdown:
        if (const int* picture = At(kCounts, int(past / 1'000))) return Ctrl("Picture_DaojiShi").Pic(*picture);
        Ctrl("Picture_DaojiShi").Visible(false);
        for (const SIDE side : {Own, Rival}) m_Fighters[side].puppet->Act(ACTION_Run, kLooks[side]);
        return Begin(Charge);
    case Charge: {
        const int64_t way = std::min<int64_t>(past * kSpeed / 1'000, kReach);
        Ctrl(kPlaces[Own]).Set<ATTR_X>(kStarts[Own] + float(way));
        Ctrl(kPlaces[Rival]).Set<ATTR_X>(kStarts[Rival] - float(way));
        if (way < kReach) return;
        for (const SIDE side : {Own, Rival}) m_Fighters[side].puppet->Act(ACTION_Idle, kLooks[side]);
        return Begin(Fight);
    }
    case Fight:
        if (m_nBlows > 0 && past <= kPause) return;
        if (m_nBlows < Result().blows.size()) Strike(Result().blows[m_nBlows++]);
        if (m_nBlows >= Result().blows.size()) return End();
        return Begin(Fight);
    default:
        return;
    }
}

void CCombatPKState::Strike(const strAttackArray& blow)
{
    const SIDE striker = blow.isMy == 0 ? Own : Rival, struck = blow.isMy == 0 ? Rival : Own;
    m_Fighters[striker].puppet->Act(ACTION_Attack, kLooks[striker]);
    CPuppet& target = *m_Fighters[struck].puppet;
    target.Act(ACTION_Idle, kLooks[struck]);
    target.PlayEffect(blow.nEffectID);
    target.BloodChange(-int64_t(blow.nHurtNum), blow.nBaoJi != 0);
    m_Fighters[struck].hp -= blow.nHurtNum;
    DrawHp(struck);
}

void CCombatPKState::End()
{
    constexpr int kWon = 25005, kLost = 25006;
    const CCombatPKResult& fight = Result();
    Begin(Over);
    if (!fight.blows.empty()) {
        const SIDE fallen = fight.blows.back().isMy == 0 ? Rival : Own;
        m_Fighters[fallen].puppet->Act(ACTION_Dead, kLooks[fallen]);
        Ctrl(kPlaces[fallen == Own ? Rival : Own]).Set<ATTR_ZORDER>(1); // behind him
    }
    for (const char* now : {"Picture_Result", "pic_awardbg", "Button_Close", "Button_Replay"}) Ctrl(now).Visible(true);
    Ctrl("Picture_Result").Pic(fight.IsWon() ? kWon : kLost);
    Notice(fight.Told());
    std::string awards;
    for (const auto& award : fight.awards) awards += ArenaAwardText(award.nType, award.nCount, " ") + " ";
    Ctrl("pic_awardbg", "AwardText").Text(awards);
    if (!fight.notice.empty()) UpNoticeState()->AddNoticeMsg(fight.notice);
    NGuideMgr()->CreateGuide(TRIGGER_ArenaFight);
}
