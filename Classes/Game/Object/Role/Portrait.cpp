#include "Portrait.h"

#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/World/PlayerNPC.h"

namespace {

template <class R> std::string_view PictureIn(int64_t id)
{
    const auto* row = Row<R>(id);
    return row ? std::string_view(row->picture) : "";
}

// Girls have a table of their own.
int IconOf(const CObject_PlayerNPC& who)
{
    if (const auto* row = who.GetTemplate()) return row->icon;
    const auto* girl = Row<_DBC_GIRL>(who.GetTemplateID());
    return girl ? int(girl->icon) : 0;
}

} // namespace

std::string_view PortraitOf(const CObject_PlayerNPC& who)
{
    const bool acts = g_IsPersonMonster(who.GetTemplateID()); // it only looks like a player
    if (IsPerson(who.GetNpcType()) && !acts)
        return PictureIn<_DBC_PLAYER_ICON>(int64_t(who.GetJob()) * 2 + who.GetSex() - 1);
    if (who.GetNpcType() == NPC_Talking && !acts) return PictureIn<_DBC_NPC_ICON>(IconOf(who));
    return PictureIn<_DBC_MONSTER_ICON>(IconOf(who));
}

std::string GetHeroPic(int job, int sex, int online)
{
    constexpr int kFirst = 46'000; // among the pictures of windows
    return job > 0 && job < 10 && (sex == 0 || sex == 1) && (online == 0 || online == 1)
               ? GetUIPic(kFirst + job * 100 + sex * 10 + online)
               : "";
}

std::string JobLetter(int job)
{
    constexpr const char* letters[] = {"", "战", "法", "道"};
    return job > 0 && job < std::ssize(letters) ? letters[job] : "";
}

std::string_view HeroPortrait(int kind, int sex, bool chosen)
{
    const auto* row = Row<_DBC_PLAYER_ICON>(int64_t(kind) * 2 + sex + 1);
    return !row ? "" : chosen ? std::string_view(row->picture) : std::string_view(row->faint);
}

std::string_view HeroSkillIcon(int skill) { return PictureIn<_DBC_SKILL_ICON>(skill); }
