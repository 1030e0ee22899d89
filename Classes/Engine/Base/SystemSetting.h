// What the player has set: switches, pick-up filters, skills for the automatic fight, and when to drink or flee.
#pragma once

struct SystemSetting {
#define SETTING(name, usual) int name = usual;
#include "SettingList.inl"
#undef SETTING

    // Below a part of the own or a hero's HP or MP, in percent, an item is used, at most once in so many seconds.
    struct ProtectRule {
        int threshold = 0, itemId = 0, interval = 0;
    };
    ProtectRule rules[10] = {
        {20, 389, 60}, {20, 389, 60}, {50, 350, 1},  {80, 338, 10}, {50, 350, 1},
        {80, 345, 10}, {50, 350, 1},  {80, 338, 10}, {50, 350, 1},  {80, 345, 10},
    };
};

SystemSetting& Settings();
SystemSetting DefaultSettings(int job);

// What changes them elsewhere than in their window.
void SetDownLoad(bool on);  // of what is missing, while he plays
void OpenAutoUseAngerDan(); // for good
void RemoveSystemSet();     // the defaults again, for sound too
void DrawAsSet();           // who and what is in the world already
void TellSettingsChanged();
