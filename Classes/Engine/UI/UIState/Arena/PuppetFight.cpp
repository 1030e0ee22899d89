#include "PuppetFight.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/UI/UIState/Role/Puppet.h"
#include "Game/Object/World/Character.h"

constexpr int kSweep = 49;  // an effect
constexpr int kPause = 500; // between two blows

CPuppetFight::Fighter* CPuppetFight::Alive(int id)
{
    const auto found = fighters.find(id);
    return found != fighters.end() && found->second.hp > 0 ? &found->second : nullptr;
}

bool CPuppetFight::IsOver() const
{
    const auto stands = [this](int id) { return fighters.contains(id) && fighters.at(id).hp > 0; };
    const auto hurts = [&](int id, const CAttackArray& step) {
        if (step.flag == 0) return step.hurt != 0 && stands(step.target);
        return std::ranges::any_of(std::views::iota(Others(id) + 1, Others(id) + 10), stands);
    };
    return std::ranges::none_of(fighters, [&](const auto& entry) {
        return std::ranges::any_of(entry.second.steps, [&](const auto& step) { return hurts(entry.first, step); });
    });
}

void CPuppetFight::Finish()
{
    while (!IsOver())
        for (auto& [id, fighter] : fighters) {
            if (fighter.steps.empty()) continue;
            const CAttackArray step = fighter.steps.front();
            if (step.flag)
                Sweep(id, fighter);
            else if (Fighter* target = Alive(step.target))
                target->hp -= step.hurt;
            fighter.steps.pop_front();
        }
}

std::vector<CPuppetFight::Blow> CPuppetFight::Tick(int64_t now, float seconds)
{
    for (auto& [id, fighter] : fighters) Step(id, fighter, now, seconds);
    return std::exchange(m_Blows, {});
}

void CPuppetFight::Step(int id, Fighter& fighter, int64_t now, float seconds)
{
    constexpr int kReach = 150;
    constexpr float kSpeed = 100; // points in a second
    if (fighter.hp <= 0)          // what he had still done counts at once
        for (const CAttackArray& step : std::exchange(fighter.steps, {}))
            if (Fighter* target = Alive(step.target)) Hurt(*target, {.to = step.target, .hurt = step.hurt});
    if (fighter.steps.empty()) return Rest(id, fighter, now);

    const Fighter* target = Alive(fighter.steps.front().target);
    if (!target) return fighter.steps.pop_front();
    const float distance = ZRU_GetDist(fighter.place, target->place);
    if (distance < kReach && now <= fighter.struck + kPause) return; // turning now would swing once more
    const int direction = GetFaceDirQuadrant(ZRU_GetYAngleEx(fighter.place, target->place));
    if (direction >= 0) fighter.direction = direction;
    if (distance >= kReach) {
        const float share = std::min(kSpeed * seconds, distance - kReach + 1) / distance; // however long a step was
        fighter.place.x += (target->place.x - fighter.place.x) * share;
        fighter.place.y += (target->place.y - fighter.place.y) * share;
        fighter.action = ACTION_Run;
    } else {
        fighter.struck = now;
        fighter.steps.front().flag ? Sweep(id, fighter) : Strike(id, fighter);
        if (fighter.steps.size() > 1)
            fighter.steps.pop_front();
        else
            fighter.steps.front().hurt = 0; // he goes on until his target falls
    }
}

// His last blow is seen to its end.
void CPuppetFight::Rest(int id, Fighter& fighter, int64_t now)
{
    if (fighter.hp <= 0 && id == own && won) fighter.hp = 1;
    if (fighter.hp <= 0)
        fighter.action = ACTION_Dead;
    else if (now > fighter.struck + kPause)
        fighter.action = ACTION_Idle;
}

void CPuppetFight::Strike(int id, Fighter& fighter)
{
    const CAttackArray& step = fighter.steps.front();
    fighter.action = ACTION_Attack;
    Hurt(*Alive(step.target),
         {.from = id, .to = step.target, .hurt = step.hurt, .skill = step.skill, .effect = step.effect});
}

void CPuppetFight::Sweep(int id, Fighter& fighter)
{
    fighter.action = ACTION_Magic;
    for (int other = Others(id) + 1; other < Others(id) + 10; ++other)
        if (Fighter* target = Alive(other))
            Hurt(*target,
                 {.from = id, .to = other, .hurt = target->hp, .skill = kSweep, .effect = kSweep, .sweeps = true});
}

void CPuppetFight::Hurt(Fighter& target, const Blow& blow)
{
    target.hp -= blow.hurt;
    m_Blows.push_back(blow);
}

// Most of it is silent, or nobody could bear it.
static void Sound(int effect, int percent)
{
    constexpr int kAgain = 200;
    if (CSoundEngine* engine = CSoundEngine::GetMe(); engine && Row<_DBC_EFFECT>(effect) && RandInt(1, 100) <= percent)
        engine->PlayEffect(effect, false, kAgain);
}

void Show(const CPuppetFight& fight, const std::vector<CPuppetFight::Blow>& blows,
          const std::function<CPuppet*(int)>& puppetOf)
{
    constexpr int kNearest = 10'000;
    for (const auto& [id, fighter] : fight.fighters) {
        CPuppet* puppet = puppetOf(id);
        if (!puppet) continue;
        const bool strikes = std::ranges::find(blows, id, &CPuppetFight::Blow::from) != blows.end();
        if (strikes || puppet->GetAction() != fighter.action || puppet->GetDir() != fighter.direction)
            puppet->Act(fighter.action, fighter.direction);
        puppet->position({fighter.place.x, fighter.place.y});
        puppet->z(fighter.action == ACTION_Dead ? 0 : kNearest - int(fighter.place.y));
    }
    for (const auto& blow : blows) {
        if (CPuppet* puppet = puppetOf(blow.from)) puppet->UseSkill(blow.skill);
        if (CPuppet* puppet = puppetOf(blow.to)) {
            puppet->BloodChange(-blow.hurt);
            puppet->PlayEffect(blow.effect);
        }
        Sound(blow.effect, blow.sweeps ? 100 : 15);
        Sound(blow.skill, blow.sweeps ? 0 : 40);
    }
}
