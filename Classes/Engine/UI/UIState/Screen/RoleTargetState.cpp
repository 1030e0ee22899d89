#include "RoleTargetState.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr const char* kInFull[] = {
    "pic_Uplack", "pic_head", "pic_Uplight", "Static_level", "Static_Name",    "Static_Job",    "Hp",
    "hpvalue",    "Mp",       "mpvalue",     "exp",          "Anger_Progress", "Button_Switch", "Button_Vip"};
constexpr const char* kSimple[] = {"ballmid", "BallHp", "HpNum", "BallMp", "MpNum", "BallNu", "Button_BallSwitch"};

// How far below his frame they hang.
constexpr struct {
    const char* control;
    float below;
} kHanging[] = {{"Button_Team", 80}, {"Button_Pattern", 80}, {"Button_Buff", 80}, {"Pic_power", 40}, {"CountDown", 18}};

constexpr int kPictures = 41000, kPkPictures = 41020, kDigits = 42000;

} // namespace

void CRoleTargetState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRoleTargetState::Draw},
        {UIEvent::PlayerEnterGame, &CRoleTargetState::Draw},
        {CMD_ChangeRoleName, &CRoleTargetState::Draw},
        {UIEvent::HudMode, &CRoleTargetState::DrawMode},
        {UIEvent::HpChange, &CRoleTargetState::OnLifeChange},
        {UIEvent::MpChange, &CRoleTargetState::OnLifeChange},
        {UIEvent::ChangeNu, &CRoleTargetState::DrawAnger},
        {UIEvent::OnExpChange, &CRoleTargetState::DrawExperience},
        {UIEvent::LvUp, &CRoleTargetState::DrawAttributes},
        {UIEvent::UpdateRoleAttrib, &CRoleTargetState::DrawAttributes},
        {CMD_SetLevel, &CRoleTargetState::DrawAttributes},
        {UIEvent::UpdatePKMode, &CRoleTargetState::DrawPkMode},
        {CMD_SendVipLevel, &CRoleTargetState::DrawVip},
        {CMD_AddBuff, &CRoleTargetState::DrawBuff},
        {CMD_RemoveBuff, &CRoleTargetState::DrawBuff},
        {Every(1'000), &CRoleTargetState::OnSecond},
    });
}

void CRoleTargetState::Draw()
{
    DrawMode();
    OnSecond();
    m_Buttons.Draw();
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    Ctrl("pic_head").Pic(PortraitOf(*hero));
    Ctrl("Static_Name").Caption(hero->GetCharName());
    Ctrl("Static_Job").Caption(JobLetter(hero->GetJob()));
    DrawLife();
    DrawExperience();
    DrawAttributes();
    DrawPkMode();
    DrawVip();
}

void CRoleTargetState::DrawMode()
{
    const bool simple = RoleData<HudData>().mode == HUD_Simple;
    for (const char* control : kInFull) Ctrl(control).Visible(!simple);
    for (const char* control : kSimple) Ctrl(control).Visible(simple);
    const float frame = Ctrl(simple ? "ballmid" : "pic_Uplack").Get<ATTR_Y>();
    for (const auto& [control, below] : kHanging) Ctrl(control).Set<ATTR_Y>(frame - below);
    DrawAnger();
}

// It is told of everybody.
void CRoleTargetState::OnLifeChange(int, int, int64_t who)
{
    if (GetHero() && GetHero()->GetID() == who) DrawLife();
}

void CRoleTargetState::DrawLife()
{
    const CObject_PlayerMySelf& hero = *GetHero();
    const auto show = [this](int now, int most, const char* bar, const char* number, size_t room) {
        const std::string both = tostring(now) + "/" + tostring(most);
        Ctrl(bar).Percent(now, most);
        Ctrl(number).Caption(both.size() > room ? tostring(now) : both); // never a part of it
    };
    constexpr size_t inBar = 11, inBall = 7; // digits
    show(hero.GetHp(), hero.GetMaxHp(), "Hp", "hpvalue", inBar);
    show(hero.GetMp(), hero.GetMaxMp(), "Mp", "mpvalue", inBar);
    show(hero.GetHp(), hero.GetMaxHp(), "BallHp", "HpNum", inBall);
    show(hero.GetMp(), hero.GetMaxMp(), "BallMp", "MpNum", inBall);
}

void CRoleTargetState::DrawAnger()
{
    if (!GetHero()) return;
    const auto anger = GetHero()->m_Attrib.Anger();
    for (const char* bar : {"Anger_Progress", "BallNu"}) Ctrl(bar).Percent(anger.now, anger.most);
    const bool full = anger.most > 0 && anger.IsFull() && RoleData<HudData>().mode != HUD_Simple;
    Ctrl("Ani_Anger").Visible(full);
    Ctrl("Ani_Anger").Play(full);
}

// How much the next level asks for comes later than he does.
void CRoleTargetState::DrawExperience()
{
    const int64_t now = GetHero() ? GetHero()->m_Attrib.lExp : 0, most = GetHero() ? GetHero()->m_Attrib.lMaxExp : 0;
    if (most <= 0) return;
    Ctrl("exp").Percent(now, most);
    Ctrl("expvalue").Caption(tostring(int64_t(std::clamp(double(now) * 100 / double(most), 0.0, 100.0))) + "%");
}

void CRoleTargetState::DrawAttributes()
{
    if (!GetHero()) return;
    Ctrl("Static_level").Caption(GetHero()->GetLevel());
    Ctrl("CountDown").Caption(GetHero()->m_Attrib.nCombatPower);
    DrawKills();
}

void CRoleTargetState::DrawPkMode()
{
    constexpr int kModes = 5;
    const int mode = GetHero() ? GetHero()->m_Attrib.nPkMode : -1;
    if (mode >= 0 && mode < kModes) Ctrl("Button_Pattern", "Pic_PK").Pic(kPkPictures + mode);
}

void CRoleTargetState::DrawVip()
{
    constexpr int kHighest = 16;
    if (GetHero()) Ctrl("Button_Vip", "Pic_vipLevel").Pic(kPictures + std::min(GetHero()->GetVipLevel(), kHighest));
}

void CRoleTargetState::DrawBuff()
{
    const auto& buffs = RoleData<Buffs>();
    const auto* row = buffs.empty() ? nullptr : Row<_DBC_BUFF>(buffs.begin()->second.type);
    Ctrl("Button_Buff").Visible(!buffs.empty());
    Ctrl("Button_Buff", "Pic_Buff").Pic(row ? std::string_view(row->picture) : "");
}

void CRoleTargetState::DrawKills()
{
    constexpr int kMost = 999;
    const HudData& hud = RoleData<HudData>();
    int rest = hud.showsKills ? std::clamp(hud.killStreak, 0, kMost) : 0;
    Ctrl("pic_KillTime").Visible(rest > 0);
    for (const char* digit : {"pic_Killnum1", "pic_Killnum2", "pic_Killnum3"}) {
        Ctrl("pic_KillTime", digit).Pic(rest > 0 ? kDigits + rest % 10 : 0);
        rest /= 10;
    }
}

// His honour runs out by itself.
void CRoleTargetState::OnSecond()
{
    constexpr int second = 1'000;
    auto& buffs = RoleData<Buffs>();
    const CBuffInfo* buff = buffs.GetBuffByType(Buffs::kHonour);
    if (buff && buff->end - GetMSTime() < second) buffs.RemoveBuff(Buffs::kHonour, Buffs::kAllLevels);
    DrawBuff();
    Ctrl("AutoMove").Visible(GetHero() && GetHero()->m_bWalking && GetHero()->CharacterLogic_Get() == LOGIC_Move);
}
