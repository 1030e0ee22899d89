// What the own player may attack, pick up, drink and cast when he fights by himself.
#pragma once
#include "Engine/Base/SystemSetting.h"
#include "Game/Object/Skill/Skill.h"
#include "Game/Object/World/Object.h"

struct _DBC_ITEM_TEMPLATE;

struct SCreature {
    NPC_TYPE type = NPC_Monster;
    int templateID = 0;
    bool alive = true;
    bool mine = false, teammate = false; // of the own player
    int guild = 0, camp = -1, common = -1, pkValue = 0;
};
constexpr bool IsGuard(int templateID) { return templateID >= 966 && templateID <= 970; } // somebody has summoned it
constexpr bool IsUntouchable(int templateID) { return templateID >= 342 && templateID <= 346; }
bool IsFollower(const SCreature& creature); // a pet, a companion or a guard

bool CanBeChosen(const SCreature& creature); // as a target

struct SAttacker {
    enum PK_MODE { Peace, Team, Guild, Evil, All, Camp = 6 }; // whom he may hit; Evil: those with a PK value
    int pkMode = Peace, guild = 0, camp = -1;
};
// The owner is that of a follower, null when he isn't here.
bool IsAttackObj(const SCreature& creature, const SCreature* owner, const SAttacker& attacker);

bool IsCanPickUpItem(const _DBC_ITEM_TEMPLATE& item, const SystemSetting& settings);
bool IsCanPickUpItem(int tid); // by the player's settings; what no table knows, too

// The protection rules that apply now, in their order: what he drinks, or how he flees.
struct SLife {
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
};
enum PROTECTED { ThePlayer, HisCompanion };
std::vector<int> ProtectRulesFor(PROTECTED who, const SLife& life, const SystemSetting& settings);

// A buff is its type + 10,000 × what it comes from.
bool HasBuffType(std::span<const int64_t> buffs, int type);

struct SFight {
    SystemSetting settings;
    std::function<CObject_Skill::USE(int skill)> test; // of the own player's
    std::function<int(int radius)> nearby;             // how many creatures stand on the tiles in it
    bool automatic = false;                            // he looks for targets himself
    uint32_t states = 0;
    std::vector<int64_t> buffs;
    bool ultimate = false; // the player asks for it
    // For mages.
    bool weakerNear = false; // a monster of a lower level stands close
    int64_t sinceShove = 0;  // milliseconds since he last pushed such ones away
    // For taoists.
    bool hasTarget = false, isPoisoned = false;
    bool running = false;
    int scene = 0, pets = 0;
};
struct SSkillChoice {
    int skill = -1;           // none
    bool keepsTarget = false; // target and attack are afterwards what they were before
};
SSkillChoice ChooseWarriorSkill(const SFight& fight);
SSkillChoice ChooseMageSkill(const SFight& fight);
SSkillChoice ChooseTaoistSkill(const SFight& fight);
