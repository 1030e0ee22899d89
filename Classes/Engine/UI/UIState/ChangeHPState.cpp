#include "ChangeHPState.h"

#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/WorldEffects.h"

namespace {

// Half of its time each one grows, by so much a frame.
constexpr struct {
    const char* picture;
    int milliseconds, step, sound;
} kPulses[] = {{}, {"PicHpDamage", 1'000, 27}, {"PicWillDead", 1'500, 15, 34}, {"PicWillDead", 700, 20, 35}};
constexpr int kPalest = 50;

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
    m_nAlpha = kPalest;
    if (const int sound = kPulses[warning].sound) m_nSound = PlaySpecialSound(sound, true);
    ShowForm();
    Tick();
}

void CChangeHPState::Tick()
{
    if (m_Warning == WARNING_None) return;
    const auto& [picture, milliseconds, step, sound] = kPulses[m_Warning];
    if (GetMSTime() - m_nSince > milliseconds) {
        if (m_Warning == WARNING_Hurt) return Warn(WARNING_None);
        m_nSince = GetMSTime();
    }
    const bool pales = GetMSTime() - m_nSince > milliseconds / 2;
    m_nAlpha = std::clamp(m_nAlpha + (pales ? -step : step), kPalest, 255);
    for (const std::string_view other : {"PicHpDamage", "PicWillDead"})
        Ctrl(other).Visible(other == picture && Settings().OffFlushEffect == 0);
    Ctrl(picture).Set<ATTR_ALPHA>(m_nAlpha);
}
