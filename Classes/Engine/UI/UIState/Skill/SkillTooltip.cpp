#include "SkillTooltip.h"

#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Skill/SkillGrowth.h"

namespace {

constexpr float kMostX = 500, kY = 20;

std::string Told(const _DBC_SKILL_LEVEL& row, int level)
{
    return "技能等级：" + tostring(level) + "\\n" + SkillLine("{007需要等级：", row.needLevel, "}") +
           SkillLine("释放距离：", row.distance, "码") + SkillUse(row, false);
}

std::string ToldOfNext(const _DBC_SKILL_LEVEL* row, int level)
{
    if (!row) return "恭喜您！该技能已经最高等级，凭借它您可以纵意江湖！";
    return "{038下一等级：" + tostring(level) + "}\\n" + SkillLine("需要等级：", row->needLevel) + SkillUse(*row, true);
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
    const auto* now = row ? GetSkillLevelInfo(skill, level) : nullptr; // without it nothing is said
    const auto* icon = now ? Row<_DBC_SKILL_ICON>(now->icon) : nullptr;
    Ctrl("Pic_Skill").Pic(icon ? std::string_view(icon->largePicture) : "");
    Ctrl("SkillName").Text(now ? "{018" + row->name + "}" : "");
    Ctrl("ListSkill_Info", "skill_info").Text(now ? Told(*now, level) : "");
    Ctrl("ListSkill_NextInfo", "skill_next_info")
        .Text(now ? ToldOfNext(GetSkillLevelInfo(skill, level + 1), level + 1) : "");
    for (const CtrlRef& text : {Ctrl("ListSkill_Info", "skill_info"), Ctrl("ListSkill_NextInfo", "skill_next_info")}) {
        text.Set<ATTR_Y>(-text.Get<ATTR_CY>()); // it hangs from the top of its view
        text.ToTop();
    }
}
