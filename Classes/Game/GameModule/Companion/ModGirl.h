// Companion heroes. The girls and clones are CModPlayer's.
#pragma once

class CModGirl {
public:
    // ModGirl.cpp
    int Request_GetHeroList();
    int Request_ApplySetHeroState(int hero, int state); // see Hero_Obj
    int Request_DeleteHero(int hero);
    int Request_ChangeHeroName(int hero, const std::string& name);
    int Request_HeroLearnSkill(int hero, int skill, int slot, int ingots); // 1: pays what is missing
    int Request_HeroUpgrandSkill(int hero, int skill, int ingots);
    int Request_SetHeroSkillState(int skill, int state);
    int Request_GetHeroCircleMoney(int circle);
    int Request_Circel(int hero, int givenUp); // he is reborn for another one
    int Request_LookOtherHero(const std::string& player);
    int Request_LookRankingsHero(int player, int hero);

    // ModGirlItems.cpp
    int Request_TakeOnHeroEquip(int hero, int64_t item);
    int Request_TakeOffHeroEquip(int hero, int64_t item);
};
CModGirl* ModGirl();
