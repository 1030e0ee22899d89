#include "Engine/UI/UITables.h"

#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/Records/Quality.h"
#include "Engine/Base/Records/Quest.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Records/Text.h"
#include "Stage/Screen.h"
#include "Stage/Texture.h"

namespace {

constexpr Client_GlobalParamID kMostCircle{30};

constexpr const char* kNoColour = "003";

template <class Record> std::string TextOf(int id, Text Record::* column, const char* otherwise = "")
{
    const auto* row = Row<Record>(id);
    const Text text = row ? row->*column : Text{""};
    return text.empty() ? otherwise : std::string(text);
}

template <class Record> std::string TextOf(int id)
{
    const auto* row = Row<Record>(id);
    return row ? std::string(row->text) : "";
}

bool IsCircle(int circle) { return circle >= 1 && circle <= GetParamByType(kMostCircle); }

void Retain(int effect)
{
    static auto& retained = *new std::set<std::string>;
    static auto& textures = *new std::vector<stage::Ref<stage::Texture>>;
    const auto* row = Row<_DBC_EFFECT>(effect);
    if (!row) return;
    const std::string sheet = row->sheet, picture = sheet.substr(0, sheet.rfind('.')) + ".png";
    if (retained.contains(picture)) return;
    const auto texture = stage::TextureStore::get().add(picture);
    if (!texture) return;
    retained.insert(picture);
    textures.push_back(texture);
}

} // namespace

std::string GetDescriptionString(int id)
{
    const CDataBase* table = Tables::Of<_DBC_DESCRIPTION>();
    return table && id >= 0 && id <= table->GetRecordsNum() ? TextOf<_DBC_DESCRIPTION>(id) : "";
}

std::string GetExpense(int id) { return TextOf<_DBC_EXPENSE>(id); }
std::string GetSystemNotice(int id) { return TextOf<_DBC_SYSTEM_NOTICE>(id); }
std::string GetUIPic(int id) { return TextOf<_DBC_UI_PICTURE>(id); }
std::string GetSkillName(int id) { return TextOf(id, &_DBC_SKILL::name); }
std::string GetBeadColor(int quality) { return TextOf(quality, &_DBC_BEAD::color, kNoColour); }
std::string GetBeadColorDesc(int quality) { return TextOf(quality, &_DBC_BEAD::description); }
std::string GetRoleAttrString(int id) { return TextOf(id, &_DBC_ROLE_ATTR::text); }
std::string GetRoleAttrXml(int id) { return TextOf(id, &_DBC_ROLE_ATTR::control, "-1"); }
std::string GetQuestAwardIcon(int id) { return TextOf(id, &_DBC_QUEST_AWARD::picture); }
std::string GetQuestAwardName(int id) { return TextOf(id, &_DBC_QUEST_AWARD::name); }

const _DBC_SCENE_CITY* GetSceneCity(int id) { return Row<_DBC_SCENE_CITY>(id); }
const _DBC_SHOW_CLOTHES* GetClothes(int id) { return Row<_DBC_SHOW_CLOTHES>(id); }
const _DBC_VIP* GetVipInfo(int level) { return Row<_DBC_VIP>(std::max<int64_t>(level, 0) + 1); }
const _DBC_MAP_NPC* GetNpc(int id) { return Row<_DBC_MAP_NPC>(id); }
const _DBC_QUEST_TYPE* GetQuestType(int id) { return Row<_DBC_QUEST_TYPE>(id); }
const _DBC_QUEST_TARGET* GetQuestTargetFormat(int id) { return Row<_DBC_QUEST_TARGET>(id); }
const _DBC_QUEST_AWARD* GetQuestAward(int id) { return Row<_DBC_QUEST_AWARD>(id); }
const _DBC_EQUIP_LEVEL* GetEquipLevel(int id) { return Row<_DBC_EQUIP_LEVEL>(id); }
const _DBC_ROLE_ATTR* GetRoleAttr(int id) { return Row<_DBC_ROLE_ATTR>(id); }
const _DBC_SKILL_LEVEL* GetSkillLevelInfo(int skill, int64_t level)
{
    return Row<_DBC_SKILL_LEVEL>(int64_t(skill) * 1000 + level);
}
const _DBC_OpenSystem* GetOpenSystem(int id) { return Row<_DBC_OpenSystem>(id); }

std::string GetPeerages(int peerage)
{
    return (peerage <= 0 ? "无" : "") + TextOf(peerage + 100, &_DBC_SHOW_COLOR::name);
}

std::string GetCircleColor(int circle)
{
    return IsCircle(circle) ? TextOf(circle, &_DBC_CIRCLE::color, kNoColour) : kNoColour;
}

std::string GetCirclePic(int circle)
{
    const std::string picture = IsCircle(circle) ? TextOf(circle, &_DBC_CIRCLE::picture) : "";
    return picture == "NULL" ? "" : picture;
}

int GetParamByType(Client_GlobalParamID id)
{
    const auto* row = Row<_DBC_GLOBAL_PARAM>(id);
    return row ? int(row->value) : 0;
}

void RetainSkillTexture(int skill, int level)
{
    const auto* row = GetSkillLevelInfo(skill, level);
    if (!row || row->preload != 1) return;
    Retain(row->effect);
    Retain(row->otherEffect);
}

void convertToScalePoint(stage::Vec& point)
{
    const stage::Size design = stage::Screen::design();
    point = {point.x * design.w / 800, point.y * design.h / 480};
}
