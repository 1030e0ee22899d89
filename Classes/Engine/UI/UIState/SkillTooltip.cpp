#include "SkillTooltip.h"

#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"

namespace {

constexpr float kMostX = 500, kY = 20;

// What is 0 isn't said.
std::string Line(std::string_view name, int value, std::string_view unit = "")
{
    return value > 0 ? std::string(name) + tostring(value) + std::string(unit) + "\\n" : "";
}
std::string Seconds(std::string_view name, int milliseconds)
{
    return milliseconds > 0 ? std::string(name) + tostring(milliseconds / 1000) + "秒\\n" : "";
}
std::string Effect(const _DBC_SKILL_LEVEL& row) { return "{007技能效果：" + row.description + "}"; }

std::string ThisLevel(const _DBC_SKILL_LEVEL& row, int level)
{
    return "技能等级：" + tostring(level) + "\\n" + Line("{007需要等级：", row.needLevel, "}") +
           Line("释放距离：", row.distance, "码") + Seconds("冷却时间：", row.coolDown) +
           Seconds("吟唱时间：", row.castTime) + Line("魔法消耗：", row.mp) + Line("怒气消耗：", row.rage) +
           Effect(row);
}

std::string NextLevel(const _DBC_SKILL_LEVEL* row, int level)
{
    if (!row) return "恭喜您！该技能已经最高等级，凭借它您可以纵意江湖！";
    return "{038下一等级：" + tostring(level) + "}\\n" + Line("需要等级：", row->needLevel) +
           Seconds("冷却时间：", row->coolDown) + Seconds("吟唱时间：", row->castTime) + Line("魔法消耗：", row->mp) +
           Line("{009怒气消耗：", row->rage, "}") + Effect(*row);
}

} // namespace

void CSkillTooltip::registerAllCallFunc()
{
    Bind({{Outside("Dialog_SkillTooltip"), UI_DOWN, &CSkillTooltip::OnClose}});
}

void CSkillTooltip::ShowMoveSkillToolTip(stage::Vec at, int skill, int level)
{
    ShowForm();
    Ctrl().Set<ATTR_POS>({std::min(at.x, kMostX), kY});
    const auto* row = Row<_DBC_SKILL>(skill);
    const auto levelRow = [&](int level) { return Row<_DBC_SKILL_LEVEL>(int64_t(skill) * 1000 + level); };
    const auto* now = row ? levelRow(level) : nullptr; // without it nothing is said
    const auto* icon = now ? Row<_DBC_SKILL_ICON>(now->icon) : nullptr;
    Ctrl("Pic_Skill").Pic(icon ? std::string_view(icon->largePicture) : "");
    Ctrl("SkillName").Text(now ? "{018" + row->name + "}" : "");
    Ctrl("ListSkill_Info", "skill_info").Text(now ? ThisLevel(*now, level) : "");
    Ctrl("ListSkill_NextInfo", "skill_next_info").Text(now ? NextLevel(levelRow(level + 1), level + 1) : "");
    for (const char* view : {"ListSkill_Info", "ListSkill_NextInfo"}) Ctrl(view).ToTop();
}
