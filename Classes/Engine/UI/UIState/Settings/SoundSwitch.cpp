#include "SoundSwitch.h"

#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIState.h"

void CSoundSwitch::registerAllCallFunc()
{
    for (const bool on : {true, false}) {
        const CCallFunc binding(UI_CLICK, m_Window, *this, Binding::Of(&CSoundSwitch::OnSwitch, on));
        Button(on).SetAttrib(ATTR_CALL_FUNC, &binding);
    }
}

// Where the characters are chosen, it may lie in a dialog of its own, named like the login's.
CtrlRef CSoundSwitch::Button(bool on) const
{
    const char* name = on ? "Button_OpenSound" : "Button_CloseSound";
    const CtrlRef button = Ctrl(name);
    return button ? button : CtrlRef({m_Window.Form()})["Dialog_Login"][name];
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
    Button(true).Visible(CSoundInfor::music == 0);
    Button(false).Visible(CSoundInfor::music != 0);
}
