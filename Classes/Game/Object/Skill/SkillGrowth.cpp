#include "SkillGrowth.h"

#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Skill/SkillRules.h"

namespace {

enum COLOUR { Lacks = 1, Fulfilled = 2 };

// Books are numbered through, job by job.
struct SBooks {
    int first, perJob, levels;
    int For(int job, int level) const
    {
        const bool exists = job >= 1 && job <= 3 && level >= 1 && level <= levels;
        return exists ? first + perJob * (job - 1) + level - 1 : 0;
    }
};
constexpr SBooks kUltimate{706, 5, 4}, kRebirth{1745, 3, 3};

std::string Seconds(std::string_view name, int milliseconds)
{
    return milliseconds > 0 ? std::string(name) + tostring(milliseconds / 1000) + "秒\\n" : "";
}

std::string NeededCircle(int needed, int circle)
{
    if (needed <= 0) return "";
    return Coloured(circle < needed ? Lacks : Fulfilled, "需要转生次数：" + tostring(needed)) + "\\n";
}

std::string NeededLevel(int needed, int level)
{
    return level < needed ? Coloured(Lacks, "需要等级：" + tostring(needed)) + "\\n" : "";
}

} // namespace

int RebirthBook(int job, int level) { return kRebirth.For(job, level); }

SkillRaise HowToRaise(const SkillToRaise& skill)
{
    if (skill.hasItem) return {SkillRaise::Item, skill.item};
    const bool first = skill.place <= 0, last = skill.place == skill.count - 1;
    if (!first && !last) return {SkillRaise::Ingots, skill.item};
    const int book = first ? kUltimate.For(skill.job, skill.level) : RebirthBook(skill.job, skill.level + 1);
    if (book == 0) return {};
    return {first ? SkillRaise::FirstBook : SkillRaise::LastBook, book};
}

SkillOffer OfferFor(int skill, bool learnt, const _DBC_SKILL_LEVEL& now, const _DBC_SKILL_LEVEL* next)
{
    if (!next) return SkillOffer::Nothing;
    if (!learnt) return IsRebirthSkill(skill) ? SkillOffer::Study : SkillOffer::Nothing;
    const bool byHand = IsUltimateSkill(skill) || IsRebirthSkill(skill) || now.item > 1;
    return byHand ? SkillOffer::LevelUp : SkillOffer::Experience;
}

std::string SkillStory(const _DBC_SKILL_LEVEL& now, int level, bool learnt, const SMySelf& me)
{
    const std::string heading = "技能等级：" + tostring(level) + "\\n";
    if (learnt) return heading + SkillUse(now, true);
    return heading + NeededLevel(now.needLevel, me.level) + NeededCircle(now.needCircle, me.circle) +
           SkillLine("释放距离：", now.distance, "码") + SkillUse(now, false);
}

std::string NextLevelStory(const _DBC_SKILL_LEVEL* next, int level, const SMySelf& me)
{
    constexpr int heading = 38;
    if (!next) return "恭喜您！该技能已经达到最高等级，凭借它您可以纵意江湖！";
    return Coloured(heading, "下一等级：" + tostring(level)) + "\\n" + SkillLine("需要等级：", next->needLevel) +
           NeededCircle(next->needCircle, me.circle) + SkillUse(*next, true);
}

std::string SkillLine(std::string_view name, int value, std::string_view unit)
{
    return value > 0 ? std::string(name) + tostring(value) + std::string(unit) + "\\n" : "";
}

std::string SkillUse(const _DBC_SKILL_LEVEL& row, bool marksRage)
{
    return Seconds("冷却时间：", row.coolDown) + Seconds("吟唱时间：", row.castTime) + SkillLine("魔法消耗：", row.mp) +
           (marksRage ? SkillLine("{009怒气消耗：", row.rage, "}") : SkillLine("怒气消耗：", row.rage)) +
           "{007技能效果：" + row.description + "}";
}
