#include "SoundSwitch.h"

#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Procedure/GameProcedure.h"

void CSoundSwitch::registerAllCallFunc()
{
    Bind({
        {"Button_OpenSound", UI_CLICK, &CSoundSwitch::OnSwitch, true},
        {"Button_CloseSound", UI_CLICK, &CSoundSwitch::OnSwitch, false},
    });
}

void CSoundSwitch::Show()
{
    CSoundInfor::ReadFromCSoundInfor();
    Apply();
}

void CSoundSwitch::OnSwitch(bool on)
{
    CSoundInfor::music = CSoundInfor::effects = on;
    Apply();
    CSoundInfor::SaveCSoundInfor();
}

void CSoundSwitch::Apply()
{
    const bool music = CSoundInfor::music == 1, effects = CSoundInfor::effects == 1;
    Ctrl("Button_OpenSound").Visible(!music);
    Ctrl("Button_CloseSound").Visible(music);
    CSoundEngine* engine = CSoundEngine::GetMe();
    if (!engine) return;
    engine->m_bMusic = music;
    engine->m_bEffect = effects;
    if (!effects) engine->StopAllEffect();
    if (!music) return engine->PauseBackgroundMusic();
    engine->ResumeBackgroundMusic();
    engine->PlayBackgroundMusic(0, true);
}
