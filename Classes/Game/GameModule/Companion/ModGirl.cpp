#include "ModGirl.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/RoleData.h"
#include "Stage/Log.h"

namespace {

void HeroHasChanged(const Hero_Obj& hero) { Announce(UIEvent::UpdateHeroInfo, hero.id); }

void Handle_AddHero(const HeroRow& hero) { GetHeroSystem()->AddHero(hero); }

struct HeroListRow {
    HeroRow hero;
    std::array<int, 3> unread{};
};
void Handle_HeroList(const std::vector<HeroListRow>& rows)
{
    for (const HeroListRow& row : rows) GetHeroSystem()->AddHero(row.hero);
}

void Handle_SetHeroState(Hero_Obj& hero, int state, int64_t value)
{
    hero.state = state;
    hero.stateValue = value;
    HeroHasChanged(hero);
}

struct HeroDetails {
    int level = 0, circle = 0, hp = 0, mp = 0, power = 0, maxHp = 0, maxMp = 0;
    HeroAttributes attributes;
    std::array<int, 6> unread{};
};
void Handle_SetHeroDetailInfo(Hero_Obj& hero, const HeroDetails& now)
{
    hero.level = now.level, hero.circle = now.circle, hero.power = now.power;
    hero.hp = now.hp, hero.maxHp = now.maxHp;
    hero.mp = now.mp, hero.maxMp = now.maxMp;
    hero.attributes = now.attributes;
    HeroHasChanged(hero);
}

void Handle_SysHeroAttrib(Hero_Obj& hero, int64_t exp, int hp, int mp, int64_t maxExp)
{
    hero.exp = exp, hero.maxExp = maxExp;
    hero.hp = hp, hero.mp = mp;
    HeroHasChanged(hero);
}

void Handle_DeleteHero(int hero, int result)
{
    if (result != 0) GetHeroSystem()->DeleteHero(hero);
}

void Handle_ChangeName(CObject_PlayerMySelf& player, Hero_Obj& hero, const std::string& name, int64_t figure)
{
    if (auto* inScene = Found<CObject_PlayerNPC>::Get(figure)) inScene->SetCharName(name + '\\' + player.GetCharName());
    hero.name = name;
    HeroHasChanged(hero);
}

// Skills
struct HeroSkillRow {
    int hero = 0;
    CHeroSkill skill;
};
void Handle_SendHeroSkill(const std::vector<HeroSkillRow>& rows)
{
    for (const auto& [id, skill] : rows)
        if (Hero_Obj* hero = GetHeroSystem()->GetHero(id))
            hero->AddHeroSkill(skill);
        else
            stage::Log::line("*****errorlog:the not have the hero = %d", id);
}

Hero_Obj* Learner(int id)
{
    Hero_Obj* hero = GetHeroSystem()->GetHero(id);
    if (!hero) stage::Log::line("*****errorlog:the learnskill not find the hero = %d", id);
    return hero;
}

CHeroSkill* Learnt(int id, int skill)
{
    Hero_Obj* hero = Learner(id);
    return hero ? hero->GetHeroSkill(skill) : nullptr;
}

void Handle_HeroLearnSkill(int id, int skill, int slot, int level, int exp, int maxExp)
{
    if (Hero_Obj* hero = Learner(id)) hero->AddHeroSkill({skill, slot, level, exp, maxExp});
}

void Handle_HeroSkillUpLevel(int hero, int id, int level, int exp, int maxExp)
{
    if (CHeroSkill* skill = Learnt(hero, id)) skill->level = level, skill->exp = exp, skill->maxExp = maxExp;
}

void Handle_HeroAddSkillExp(int hero, int id, int exp)
{
    if (CHeroSkill* skill = Learnt(hero, id)) skill->exp = exp;
}

void Handle_HeroSetSkillState(int hero, int id, int state)
{
    if (CHeroSkill* skill = Learnt(hero, id)) skill->state = state;
}

// Those of other players
void Show(const _OtherHeroAttribute& hero, const std::vector<ItemRow>& items)
{
    RoleData<_OtherHeroAttribute>() = hero;
    RoleData<KnownItems>().otherHeroItems.clear();
    Append(RoleData<KnownItems>().otherHeroItems, items);
}

struct OtherHero {
    int state = 0, kind = 0;
    std::string name;
    int64_t unread1 = 0, unread2 = 0;
    int sex = 0, job = 0, unread3 = 0, level = 0, circle = 0;
    int hp = 0, mp = 0, power = 0, maxHp = 0, maxMp = 0;
    HeroAttributes attributes;
    int body = 0;
    std::array<int, 5> unread4{};
};
void Handle_LookOtherHero(const OtherHero& hero, const std::vector<_OtherHeroAttribute::SKILL>& skills,
                          const std::vector<ItemRow>& items)
{
    if (hero.sex < 0 || hero.job < 0 || hero.level < 0) return Show({}, {}); // he has none
    Show({.name = hero.name,
          .state = hero.state,
          .kind = hero.kind,
          .sex = hero.sex,
          .job = hero.job,
          .level = hero.level,
          .circle = hero.circle,
          .hp = hero.hp,
          .mp = hero.mp,
          .maxHp = hero.maxHp,
          .maxMp = hero.maxMp,
          .power = hero.power,
          .body = hero.body,
          .attributes = hero.attributes,
          .skills = skills},
         items);
}

struct RankedHero {
    int unread1 = 0, unread2 = 0;
    int job = 0, circle = 0, level = 0, sex = 0, power = 0, body = 0;
    int unread3 = 0, unread4 = 0;
};
void Handle_LookRankingsHero(const RankedHero& hero, const std::vector<ItemRow>& items)
{
    if (hero.job < 0 || hero.level < 0 || hero.sex < 0) return Show({}, {});
    Show({.sex = hero.sex,
          .job = hero.job,
          .level = hero.level,
          .circle = hero.circle,
          .power = hero.power,
          .body = hero.body},
         items);
}

void Handle_GetHeroCircleMoney(int cost) { RoleData<HeroRebirth>().cost = cost; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_AddHero, 5, On<Handle_AddHero>, "", "%d%d%s%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_HeroList, 6, On<Handle_HeroList>, "", "%[%d%d%s%d%d%d%d%d%d%d%l%l%l%d%d%d%d]"},
    {CMD_SetHeroState, 7, On<Handle_SetHeroState>, "%d%d", "%d%d%l"},
    {CMD_SetHeroDetailInfo, 8, On<Handle_SetHeroDetailInfo>, "",
     "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_DeleteHero, 9, On<Handle_DeleteHero>, "%d", "%d%d"},
    {CMD_SysHeroAttrib, 10, On<Handle_SysHeroAttrib>, "", "%d%l%d%d%l"},
    {CMD_SendHeroSkill, 11, On<Handle_SendHeroSkill>, "", "%[%d%d%d%d%d%d%d]"},
    {CMD_HeroLearnSkill, 12, On<Handle_HeroLearnSkill>, "%d%d%d%d", "%d%d%d%d%d%d", SENT::Once},
    {CMD_HeroSetSkillState, 13, On<Handle_HeroSetSkillState>, "%d%d", "%d%d%d"},
    {CMD_HeroAddSkillExp, 14, On<Handle_HeroAddSkillExp>, "%d%d%d", "%d%d%d"},
    {CMD_HeroSkillUpLevel, 15, On<Handle_HeroSkillUpLevel>, "", "%d%d%d%d%d"},
    {CMD_LookOtherHero, 19, On<Handle_LookOtherHero>, "%s",
     "%d%d%s%l%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d%d]%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%"
     "d%l%d%d]"},
    {CMD_Circel, 20, Ignored, "%d%d", "", SENT::Once},
    {CMD_ChangeName, 21, On<Handle_ChangeName>, "%d%s", "%d%s%l"},
    {CMD_LookRankingsHero, 22, On<Handle_LookRankingsHero>, "%d%d", "%d%d%d%d%d%d%d%d%d%d%[" ITEM_ROW "]"},
    {CMD_GetHeroCircleMoney, 23, On<Handle_GetHeroCircleMoney>, "%d", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModGirl, kCmds);

int CModGirl::Request_GetHeroList() { return Send<CMD_HeroList>(); }

int CModGirl::Request_ApplySetHeroState(int hero, int state) { return Send<CMD_SetHeroState>(hero, state); }

int CModGirl::Request_DeleteHero(int hero) { return Send<CMD_DeleteHero>(hero); }

int CModGirl::Request_ChangeHeroName(int hero, const std::string& name) { return Send<CMD_ChangeName>(hero, name); }

int CModGirl::Request_HeroLearnSkill(int hero, int skill, int slot, int ingots)
{
    return Send<CMD_HeroLearnSkill>(hero, skill, slot, ingots);
}

int CModGirl::Request_HeroUpgrandSkill(int hero, int skill, int ingots)
{
    return Send<CMD_HeroAddSkillExp>(hero, skill, ingots);
}

int CModGirl::Request_SetHeroSkillState(int skill, int state) { return Send<CMD_HeroSetSkillState>(skill, state); }

int CModGirl::Request_GetHeroCircleMoney(int circle) { return Send<CMD_GetHeroCircleMoney>(circle); }

int CModGirl::Request_Circel(int hero, int givenUp) { return Send<CMD_Circel>(hero, givenUp); }

int CModGirl::Request_LookOtherHero(const std::string& player)
{
    return player.empty() ? -1 : Send<CMD_LookOtherHero>(player);
}

int CModGirl::Request_LookRankingsHero(int player, int hero)
{
    return player < 0 || hero < 0 ? -1 : Send<CMD_LookRankingsHero>(player, hero);
}
