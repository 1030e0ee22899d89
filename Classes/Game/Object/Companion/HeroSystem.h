// The own player's companions: who fights at his side, what they can do and what they wear.
#pragma once

class CObject_Item;

// A companion's values as the character's attributes number them: 1 to 5 have a least and a greatest one.
struct HeroAttributes {
    struct Range {
        int min = 0, max = 0;
    };
    std::array<Range, 5> ranges;
    std::array<int, 4> singles{}; // 8 to 11
};

struct CHeroSkill {
    int id = 0;
    int slot = 0; // 1 to 15
    int level = 0, exp = 0, maxExp = 0;
    int state = 0;
};

// As the server lists him.
struct HeroRow {
    int id = -1;
    int state = 0;
    std::string name;
    int kind = -1; // of his picture
    int level = 0, circle = 0, sex = 0, job = 0;
    int hp = 0, mp = 0;
    int64_t stateValue = 0, exp = 0, maxExp = 0;
    int bodyEffect = 0; // in its lower half; 0: none
};

class Hero_Obj : public HeroRow {
public:
    enum STATE { Resting, Summoned, Attached }; // the last one lends the player his strength
    static constexpr int kSkills = 15, kSlots = 17;

    explicit Hero_Obj(HeroRow row) : HeroRow(std::move(row)) {}
    int power = 0, maxHp = 0, maxMp = 0;
    HeroAttributes attributes;

    const std::vector<CHeroSkill>& Skills() const { return m_Skills; }
    CHeroSkill* GetHeroSkill(int skill);                  // null when he doesn't have it
    const CHeroSkill* GetHeroSkillBySlot(int slot) const; // null when it is free
    bool IsLearnSkill(int skill) { return GetHeroSkill(skill) != nullptr; }
    void AddHeroSkill(const CHeroSkill& skill); // a known one is renewed; one without a free slot is dropped
    void DeleteHeroSkill(int skill);

    static int GetUIPOS(int kind, int slot);       // where a kind of item is worn, from 0
    CObject_Item* GetHeroItemByPos(int pos) const; // from 1
    void AddHeroItem(CObject_Item& item);          // what was there before ends
    void RemoveItem(int64_t item);                 // it stays known
    void DestroyItems();

private:
    std::vector<CHeroSkill> m_Skills;
    std::array<int64_t, kSlots> m_Items{}; // 0: nothing
};

class CHeroSystem {
public:
    void Release();
    bool AddHero(HeroRow row); // false when he is here already
    void DeleteHero(int id);
    Hero_Obj* GetHero(int id);           // null when he isn't here
    Hero_Obj* GetHeroByIndex(int index); // null beyond the last one
    int GetFirstHeroID() const { return heroes.empty() ? 0 : heroes.front().id; }
    void PutOn(Hero_Obj& hero, CObject_Item& item); // whoever wore it
    void TakeOff(int64_t item);                     // whoever wears it; it ends, unless it lies in a bag by now

    std::vector<Hero_Obj> heroes; // in the order in which they came
};
CHeroSystem* GetHeroSystem();

std::string LevelText(int64_t circle, int level); // of one who may be reborn, as the player himself: 【2转】40级

// Lets handlers take the companion of whom a message speaks.
template <class> struct Found;
template <> struct Found<Hero_Obj> {
    static Hero_Obj* Get(int64_t id) { return GetHeroSystem()->GetHero(int(id)); }
};

// RoleData<HeroRebirth>()
struct HeroRebirth {
    int cost = 0; // coins, as the server last told
};

// RoleData<_OtherHeroAttribute>(): the companion of a player whom one looks at. What he wears is in
// RoleData<KnownItems>().otherHeroItems.
struct _OtherHeroAttribute {
    std::string name;
    int state = 0, kind = 0;
    int sex = 0;
    int job = 0; // 0: there is no companion
    int level = 0, circle = 0;
    int hp = 0, mp = 0, maxHp = 0, maxMp = 0, power = 0;
    int body = 0; // with its effect in the upper half; 0: as his job looks
    HeroAttributes attributes;

    struct SKILL {
        int id = 0, unread = 0, level = 0;
    };
    std::vector<SKILL> skills;
};
