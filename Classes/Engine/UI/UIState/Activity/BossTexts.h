// What both windows of bosses say of one.
#pragma once
#include "Engine/UI/UIState/Item/ItemCell.h"

struct _DBC_BOSS_INFO;

enum BOSS_KIND : int { KIND_World = 1, KIND_IcePalace, KIND_Map, KIND_Personal };

struct BossTexts {
    std::string name, picture;
    std::string level, state = "----"; // marked up
    std::string exp = "----", killer = "----";
};
BossTexts TextsOf(const _DBC_BOSS_INFO& boss); // without a name where there is no such monster
std::vector<ItemLook> DropsOf(int boss);       // for the own player
bool CanFlyTo(const _DBC_BOSS_INFO& boss);     // at this hour
void FlyTo(const _DBC_BOSS_INFO& boss, const std::string& whom = "", int quest = 0);
