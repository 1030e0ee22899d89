#include "SystemSetting.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

SystemSetting& Settings()
{
    static auto& one = *new SystemSetting;
    return one;
}

SystemSetting DefaultSettings(int job)
{
    SystemSetting settings;
    if (job == JOB_Mage) settings.AutomaticDefence = 0;
    return settings;
}

void SetDownLoad(bool on)
{
    Settings().DownLoadCheck = on;
    TellSettingsChanged();
}

void OpenAutoUseAngerDan()
{
    Settings().UseAngerDan = 1;
    SaveUserDefualtInfo();
    TellSettingsChanged();
}

void RemoveSystemSet()
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (CSoundEngine* sound = CSoundEngine::GetMe()) {
        sound->SwitchMusic(true);
        sound->SwitchEffects(true);
    }
    if (Settings().MaskCheck) hero->SetPingFlag(); // shows whom he hid
    Settings() = DefaultSettings(hero->GetJob());
    DrawAsSet();
    SaveUserDefualtInfo();
    TellSettingsChanged();
}

void DrawAsSet()
{
    const CObjectManager* objects = CObjectManager::GetMe();
    if (!objects) return;
    objects->ForEach<CObject_ItemBox>([](CObject_ItemBox& box) {
        if (box.GetRenderInterface()) box.GetRenderInterface()->SetNameVisible(Settings().ShowItemName != 0);
    });
    objects->ForEach<CObject_PlayerOther>([](CObject_PlayerOther& player) { player.UpdateModle(-1, false); });
}

void TellSettingsChanged() { Announce(UIEvent::UpdateSettings); }
