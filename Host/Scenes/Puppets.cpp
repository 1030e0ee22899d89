/*
 * Plays a fight between three warriors and two wolves from steps written down beforehand. Join
 * enters each fighter twice under one number: in m_Fight with place, health and steps, and in
 * m_Puppets with the figure to be seen. Frame then moves the fight on by the time passed and lets
 * Show carry the outcome over to the puppets. One more puppet stands outside the fight and only
 * takes blows.
 */
#include "Engine/UI/UIState/Arena/PuppetFight.h"
#include "Engine/UI/UIState/Role/Puppet.h"
#include "Game/Object/World/Character.h"
#include "Host/Scenes/SampleWorld.h"
#include "Host/Scenes/Scenes.h"

namespace host::Scenes {

namespace {

constexpr int kWolf = 2, kWithoutPicture = 90, kSword = 1, kWings = 1; // the second shows the row that stands in
constexpr int kSteel = 101, kFlame = 102;

// Three warriors against two wolves, to the end. Beside them one only suffers, as in the arena.
class Puppets : public SampleWorld {
public:
    explicit Puppets(stage::Node& root) : SampleWorld(root)
    {
        root.attach(m_Room, 1);
        const auto warrior = [](int body, int sex) {
            return CPuppet::Look{.body = body, .weapon = kSword, .wings = kWings, .sex = sex};
        };
        // The sums are chosen to give different ends. Wolf 21 has 60 and gets 30 + 30 from fighter
        // 11; fighter 13 has 40 and gets 25 + 25 from wolf 22; wolf 22 has 900 and gets just 60 in
        // all.
        Join(11, warrior(70, 0), {160, 400}, 200, "阿木", {Blow(21, 30), Blow(21, 30)});
        // The third step names no skill, effect or hurt; these keep their defaults.
        Join(12, warrior(72, 1), {120, 260}, 200, "小青", {Blow(22, 20), Blow(22, 10), {.flag = 1, .target = 22}});
        Join(13, warrior(70, 0), {200, 120}, 40, "石头", {Blow(22, 20), Blow(22, 10)});
        Join(21, {.monster = true, .body = kWolf}, {760, 420}, 60, "狼", {Blow(11, 10), Blow(11, 10)});
        Join(22, {.monster = true, .body = kWithoutPicture}, {800, 160}, 900, "狼王", {Blow(13, 25), Blow(13, 25)});
        m_Fight.own = 13;
        m_Fight.won = true;
        m_Suffers->Act(ACTION_Idle, 4);
        m_Suffers->position({940, 420});
        m_Room->attach(m_Suffers);
    }

private:
    static CAttackArray Blow(int target, int hurt)
    {
        return {.skill = kSteel, .effect = kFlame, .hurt = hurt, .target = target};
    }
    void Join(int id, const CPuppet::Look& look, fVector2 place, int hp, const std::string& name,
              const std::deque<CAttackArray>& steps)
    {
        m_Fight.fighters[id] = {.place = place, .hp = hp, .steps = steps};
        const auto puppet = stage::Ref<CPuppet>::make(look);
        puppet->SetName(name);
        m_Room->attach(puppet);
        m_Puppets[id] = puppet;
    }
    void Frame(int number) override
    {
        constexpr int kOften = 60, kLast = 600;
        constexpr float kLongest = 50; // loading took longer
        // Asks contains first, as operator[] alone would put an empty entry into the map for an
        // unknown number. Such a number gives null.
        const auto puppetOf = [this](int id) { return m_Puppets.contains(id) ? m_Puppets[id].get() : nullptr; };
        // Frame time is in milliseconds, the fight wants seconds. The cap keeps a long frame from
        // skipping steps: 200 ms counts as 50, so 0.05 goes in.
        Show(m_Fight, m_Fight.Tick(GetMSTime(), std::min(m_Time.FrameTime(), kLongest) / 1'000), puppetOf);
        // Frames 0, 60 and so on up to 600 make eleven blows, then it is left in peace.
        if (number % kOften == 0 && number <= kLast) m_Suffers->BloodChange(-120, true);
    }

    // Both are made before the body of the constructor runs, which already attaches to them.
    const stage::Ref<stage::Node> m_Room = stage::Ref<stage::Node>::make();
    const stage::Ref<CPuppet> m_Suffers = stage::Ref<CPuppet>::make(CPuppet::Look{.monster = true, .body = kWolf});
    std::map<int, stage::Ref<CPuppet>> m_Puppets;
    CPuppetFight m_Fight;
};

} // namespace

stage::Ref<stage::Node> puppets()
{
    const auto root = stage::Ref<stage::Node>::make();
    new Puppets(*root); // to the end
    return root;
}

} // namespace host::Scenes
