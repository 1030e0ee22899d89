// How the skills of the own player grow, and what is said of them.
#pragma once

struct _DBC_SKILL_LEVEL;
struct SMySelf;

constexpr bool IsRebirthSkill(int skill) { return skill >= 159 && skill <= 161; } // one a job; a book teaches it
int RebirthBook(int job, int level); // the item that teaches it (1) or brings it to this level; 0: there is none

// An item for the next level always goes first. Without one the place in the list of his job decides: books raise the
// first and the last skill, each of their own kind, ingots all between them.
struct SkillRaise {
    enum WAY { Not, Item, Ingots, FirstBook, LastBook } way = Not;
    int tid = 0; // what is used up; for ingots, what they stand for
    bool operator==(const SkillRaise&) const = default;
};
struct SkillToRaise {
    int level = 1, job = 0;
    int place = 0, count = 1; // in the list
    int item = 0;             // for the next level
    bool hasItem = false;
};
SkillRaise HowToRaise(const SkillToRaise& skill);

// What its window offers.
enum class SkillOffer { Nothing, Study, LevelUp, Experience };
SkillOffer OfferFor(int skill, bool learnt, const _DBC_SKILL_LEVEL& now, const _DBC_SKILL_LEVEL* next);

// Texts with colours. Of what isn't learnt they tell the first level, and what he lacks for it.
std::string SkillStory(const _DBC_SKILL_LEVEL& now, int level, bool learnt, const SMySelf& me);
std::string NextLevelStory(const _DBC_SKILL_LEVEL* next, int level, const SMySelf& me); // null: there is none

// What they are made of: lines, of which none says 0, and how a level is used with its effect.
std::string SkillLine(std::string_view name, int value, std::string_view unit = "");
std::string SkillUse(const _DBC_SKILL_LEVEL& row, bool marksRage);
