#include "ChangeHPState.h"

#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

// Half of its time each one grows, by so much a second; then it pales again.
constexpr struct {
    const char* picture;
    int milliseconds, speed, sound;
} kPulses[] = {{}, {"PicHpDamage", 1'000, 810}, {"PicWillDead", 1'500, 450, 34}, {"PicWillDead", 700, 600, 35}};
constexpr int64_t kPalest = 50, kFullest = 255;

} // namespace

WARNING WarningFor(int hp, int maxHp)
{
    const int64_t tenths = int64_t(hp) * 10;
    if (hp <= 0 || tenths >= int64_t(maxHp) * 3) return WARNING_None;
    return tenths < maxHp ? WARNING_NearDeath : WARNING_Danger;
}

CChangeHPState::CChangeHPState() : CUIState("Dialog_ChangeHP")
{
    OnEvent({
        {UIEvent::HpChange, &CChangeHPState::OnLifeChange},
        {UIEvent::HurtByPlayer, &CChangeHPState::OnHurt},
    });
}

// A blow is seen to its end.
void CChangeHPState::OnLifeChange(int now, int most, int64_t who)
{
    if (!GetHero() || GetHero()->GetID() != who) return;
    const WARNING warning = WarningFor(now, most);
    if (warning != WARNING_None || m_Warning != WARNING_Hurt) Warn(warning);
}

void CChangeHPState::OnHurt()
{
    if (m_Warning == WARNING_None) Warn(WARNING_Hurt);
}

void CChangeHPState::Warn(WARNING warning)
{
    if (std::exchange(m_Warning, warning) == warning) return;
    StopSound(std::exchange(m_nSound, 0));
    if (warning == WARNING_None) return HideForm();
    m_nSince = GetMSTime();
    if (const int sound = kPulses[warning].sound) m_nSound = PlaySpecialSound(sound, true);
    ShowForm();
    Tick();
}

void CChangeHPState::Tick()
{
    if (m_Warning == WARNING_None) return;
    const auto& [picture, milliseconds, speed, sound] = kPulses[m_Warning];
    if (GetMSTime() - m_nSince > milliseconds) {
        if (m_Warning == WARNING_Hurt) return Warn(WARNING_None);
        m_nSince = GetMSTime();
    }
    const int64_t grown = GetMSTime() - m_nSince, paled = grown - milliseconds / 2;
    const int64_t alpha = paled > 0 ? kFullest - paled * speed / 1'000 : kPalest + grown * speed / 1'000;
    for (const std::string_view other : {"PicHpDamage", "PicWillDead"})
        Ctrl(other).Visible(other == picture && Settings().OffFlushEffect == 0);
    Ctrl(picture).Set<ATTR_ALPHA>(int(std::clamp(alpha, kPalest, kFullest)));
}
