#include "SoundSwitch.h"

#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"

void CSoundSwitch::registerAllCallFunc()
{
    Bind({
        {"Button_OpenSound", UI_CLICK, &CSoundSwitch::OnSwitch, true},
        {"Button_CloseSound", UI_CLICK, &CSoundSwitch::OnSwitch, false},
    });
}

void CSoundSwitch::Show()
{
    constexpr int kMusic = 0;
    if (CSoundEngine* sound = CSoundEngine::GetMe()) sound->PlayBackgroundMusic(kMusic, true);
    Draw();
}

void CSoundSwitch::OnSwitch(bool on)
{
    if (CSoundEngine* sound = CSoundEngine::GetMe()) {
        sound->SwitchMusic(on);
        sound->SwitchEffects(on);
    }
    Draw();
}

void CSoundSwitch::Draw()
{
    Ctrl("Button_OpenSound").Visible(CSoundInfor::music == 0);
    Ctrl("Button_CloseSound").Visible(CSoundInfor::music != 0);
}
