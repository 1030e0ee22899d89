#include "AutoFightRules.h"

#include "Engine/Base/Bits.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Item.h"
#include "Game/Object/Fight/AutoFight.h"
#include "Game/Object/Item/ItemRules.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kShield = 54; // the type of its buff
constexpr int kCrowd = 5, kCrowdRadius = 10, kCloseRadius = 3;

bool CanUse(const SFight& fight, int skill) { return fight.test(skill) == CObject_Skill::Usable; }
bool Has(const SFight& fight, CHARACTER_STATE state) { return IsTrue(int(fight.states), state); }
bool IsInCombat(const SFight& fight) { return Has(fight, STATE_InCombat) || Has(fight, STATE_InCombatToo); }

bool WantsRage(const SFight& fight, int skill)
{
    if (!CanUse(fight, skill)) return false;
    return fight.ultimate ||
           (IsInCombat(fight) && fight.settings.WinnerRage == 1 && fight.nearby(kCrowdRadius) >= kCrowd);
}

int PlainWarriorSkill(const SFight& fight)
{
    const bool wide = fight.settings.SkillBox1 == 1, piercing = fight.settings.SkillBox2 == 1;
    if (!IsInCombat(fight) || !fight.automatic) return -1;
    if (wide && piercing) return fight.nearby(kCloseRadius) >= 3 ? SKILL_Wide : SKILL_Piercing;
    if (wide) return CanUse(fight, SKILL_Wide) ? SKILL_Wide : -1;
    if (piercing) return CanUse(fight, SKILL_Piercing) ? SKILL_Piercing : -1;
    return 0;
}

int PlainMageSkill(const SFight& fight)
{
    const SystemSetting& settings = fight.settings;
    const bool single = settings.SkillBox1 == 1 || settings.SkillBox2 == 1;
    const bool wide = settings.SkillBox3 == 1 || settings.SkillBox4 == 1;
    if (!fight.automatic) return -1;
    if (!single && !wide) return 0;
    int pick = -1;
    const auto consider = [&](int wanted, int skill) {
        if (wanted != 1) return;
        const CObject_Skill::USE use = fight.test(skill);
        if (use == CObject_Skill::NoMp) pick = 0;
        if (use == CObject_Skill::Usable) pick = skill;
    };
    consider(settings.SkillBox1, SKILL_Fireball);
    consider(settings.SkillBox2, SKILL_Thunder);
    if (!wide || (single && fight.nearby(kCloseRadius) <= 3)) return pick;
    consider(settings.SkillBox3, SKILL_Burst);
    consider(settings.SkillBox4, SKILL_IceStorm);
    return pick;
}

int PlainTaoistSkill(const SFight& fight)
{
    const bool fire = fight.settings.SkillBox1 == 1, poison = fight.settings.SkillBox2 == 1;
    if (!fight.automatic) return -1;
    if (!fire && !poison) return 0;
    if (!poison) return CanUse(fight, SKILL_Fire) ? SKILL_Fire : -1;
    if (!fight.hasTarget) return -1;
    if (fight.test(SKILL_Poison) == CObject_Skill::CoolingDown) return fire ? SKILL_Fire : 0;
    return fight.isPoisoned ? -1 : SKILL_Poison;
}

bool WantsPet(const SFight& fight)
{
    constexpr int kScenesWithout[] = {84, 115};
    return fight.settings.IntelligentSeptember == 1 && !fight.running && fight.pets < 1 &&
           std::ranges::find(kScenesWithout, fight.scene) == std::end(kScenesWithout);
}

SCreature Seen(const CObject_PlayerNPC& creature)
{
    return {.type = creature.GetNpcType(),
            .templateID = creature.GetTemplateID(),
            .alive = !creature.IsDie(),
            .mine = creature.IsMine(),
            .teammate = GetPlayerTeamSystem()->IsTeamMember(creature.GetCharName()),
            .guild = creature.GetGuildID(),
            .camp = creature.GetCampMod(),
            .common = creature.GetCommom(),
            .pkValue = creature.GetPKValue()};
}

} // namespace

bool IsFollower(const SCreature& creature)
{
    return creature.type == NPC_Pet || creature.type == NPC_Hero || IsGuard(creature.templateID);
}

bool CanBeChosen(const SCreature& creature)
{
    if (!creature.alive || creature.type == NPC_Stall || (creature.mine && IsFollower(creature))) return false;
    return IsPerson(creature.type) || !IsGuard(creature.templateID);
}

bool IsAttackObj(const SCreature& creature, const SCreature* owner, const SAttacker& attacker)
{
    const bool follows = IsFollower(creature);
    if (follows && creature.mine) return false;
    switch (attacker.pkMode) {
    case SAttacker::Peace:
        return !follows && creature.type != NPC_Player;
    case SAttacker::Team:
        return !creature.teammate && !(follows && owner && owner->teammate);
    case SAttacker::Guild:
        if (creature.guild > 0 && (creature.guild == attacker.guild || creature.common == 1)) return false;
        return !(follows && owner && owner->guild > 0 && owner->guild == attacker.guild);
    case SAttacker::Evil:
        return !IsPerson(creature.type) || creature.pkValue > 0;
    case SAttacker::Camp:
        if (attacker.camp <= 0) return true;
        return creature.camp != attacker.camp && !(follows && owner && owner->camp == attacker.camp);
    default:
        return true;
    }
}

bool IsCanPickUpItem(const _DBC_ITEM_TEMPLATE& item, const SystemSetting& settings)
{
    if (IsEquipProp(item.type)) {
        if (settings.AllEquipment == 1) return item.level >= 0;
        const std::pair<int, int> leasts[] = {{settings.Equipment35, 35},
                                              {settings.Equipment40, 40},
                                              {settings.Equipment45, 45},
                                              {settings.Equipment50, 50},
                                              {settings.Equipment55, 55}};
        const auto* least = std::ranges::find(leasts, 1, &std::pair<int, int>::first);
        return least == std::end(leasts) || item.level >= least->second;
    }
    if (IsSlowMedicaments(item.type)) return settings.SustainedDrug == 1;
    return !IsFastMedicaments(item.type) || settings.InstantReturndrugs == 1;
}

bool IsCanPickUpItem(int tid)
{
    if (!Tables::Of<_DBC_ITEM_TEMPLATE>()) return false;
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    return !row || IsCanPickUpItem(*row, Settings());
}

std::vector<int> ProtectRulesFor(PROTECTED who, const SLife& life, const SystemSetting& settings)
{
    struct Rule {
        int number;
        int SystemSetting::* on;
        bool watchesMp;
    };
    using S = SystemSetting;
    static constexpr Rule kPlayer[] = {{0, &S::HPAutomaticTransmission, false},
                                       {1, &S::MPAutomaticTransmission, true},
                                       {3, &S::UseSun, false},
                                       {2, &S::UseGold, false},
                                       {5, &S::UseMoon, true},
                                       {4, &S::UseMagic, true}};
    static constexpr Rule kCompanion[] = {{6, &S::HeroUseGold, false},
                                          {7, &S::HeroUseSun, false},
                                          {8, &S::HeroUseMagic, true},
                                          {9, &S::HeroUseMoon, true}};
    std::vector<int> numbers;
    for (const Rule& rule : who == ThePlayer ? std::span<const Rule>(kPlayer) : kCompanion) {
        const int now = rule.watchesMp ? life.mp : life.hp, most = rule.watchesMp ? life.maxMp : life.maxHp;
        if (settings.*rule.on == 1 && now < int64_t(most) * settings.rules[rule.number].threshold / 100)
            numbers.push_back(rule.number);
    }
    return numbers;
}

bool HasBuffType(std::span<const int64_t> buffs, int type)
{
    return std::ranges::any_of(buffs, [type](int64_t buff) { return buff % 10'000 == type; });
}

SSkillChoice ChooseWarriorSkill(const SFight& fight)
{
    constexpr int kShieldSkill = 159;
    if (WantsRage(fight, SKILL_WarriorsRage)) return {SKILL_WarriorsRage, true};
    if (IsInCombat(fight) && fight.settings.Knifekill == 1 && CanUse(fight, kShieldSkill) &&
        !HasBuffType(fight.buffs, kShield))
        return {kShieldSkill, true};
    if (fight.settings.IntelligentSeptember == 1 && Has(fight, STATE_InCombat) && CanUse(fight, SKILL_Charge))
        return {SKILL_Charge};
    return {PlainWarriorSkill(fight)};
}

SSkillChoice ChooseMageSkill(const SFight& fight)
{
    constexpr int kShieldSkill = 15, kShovePause = 10'000;
    if (WantsRage(fight, SKILL_MagesRage)) return {SKILL_MagesRage, true};
    if (fight.settings.IntelligentSeptember == 1 && IsInCombat(fight) && !Has(fight, STATE_Protected) &&
        !HasBuffType(fight.buffs, kShield) && CanUse(fight, kShieldSkill))
        return {kShieldSkill, true};
    if (fight.settings.Knifekill == 1 && IsInCombat(fight) && fight.weakerNear && fight.sinceShove > kShovePause &&
        CanUse(fight, SKILL_Shove))
        return {SKILL_Shove, true};
    const int plain = PlainMageSkill(fight);
    return {plain > 0 ? plain : -1, true};
}

SSkillChoice ChooseTaoistSkill(const SFight& fight)
{
    constexpr int kPets[] = {180, SKILL_StrongerPet, SKILL_Pet}; // the best first
    constexpr int kArmour = 25, kArmourBuff = 330'023, kVeil = 24, kVeilBuff = 320'027;
    const auto helps = [&fight](int wanted, int skill, int buff) {
        return IsInCombat(fight) && wanted == 1 && std::ranges::find(fight.buffs, buff) == fight.buffs.end() &&
               CanUse(fight, skill);
    };
    if (WantsRage(fight, SKILL_TaoistsRage)) return {SKILL_TaoistsRage};
    if (helps(fight.settings.Automaticflame, kArmour, kArmourBuff)) return {kArmour};
    if (helps(fight.settings.Knifekill, kVeil, kVeilBuff)) return {kVeil};
    if (WantsPet(fight) && std::ranges::any_of(kPets, [&fight](int skill) { return CanUse(fight, skill); }))
        return {*std::ranges::find_if(kPets,
                                      [&fight](int skill) { return fight.test(skill) != CObject_Skill::NotLearnt; })};
    const int plain = PlainTaoistSkill(fight);
    return {plain > 0 ? plain : -1};
}

bool IsNotSelectObj(int monster)
{
    return (monster >= 380 && monster <= 385) || (monster >= 749 && monster <= 755) || monster == 675 || monster == 676;
}

bool IsSpecialObj(int monster)
{
    if (IsNotSelectObj(monster)) return true;
    constexpr int kGathered = 12, kSpecialKind = 5, kSpecialActors[] = {164, 166, 167};
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(monster);
    if (!row || row->display == kGathered) return false;
    return row->kind == kSpecialKind || std::ranges::find(kSpecialActors, int(row->actor)) != std::end(kSpecialActors);
}

bool CanBeChosen(const CObject_PlayerNPC& creature) { return !creature.IsMySelf() && CanBeChosen(Seen(creature)); }

bool IsAttackObj(int object)
{
    const auto* hero = GetHero();
    const CObjectManager* objects = CObjectManager::GetMe();
    if (!hero || !objects) return false;
    const auto* creature = objects->FindObject<CObject_PlayerNPC>(object);
    if (!creature) return true;
    const auto* ownerObject = objects->FindServerObject<CObject_PlayerNPC>(creature->GetOwnerID());
    const SCreature owner = ownerObject ? Seen(*ownerObject) : SCreature();
    return IsAttackObj(Seen(*creature), ownerObject ? &owner : nullptr,
                       {hero->m_Attrib.nPkMode, hero->GetGuildID(), hero->GetCampMod()});
}
