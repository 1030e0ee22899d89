#include "Engine/UI/UITables.h"

#include "Engine/Base/Bits.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/Records/Quality.h"
#include "Engine/Base/Records/Quest.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/World/CharacterLook.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Screen.h"
#include "Stage/Texture.h"

namespace {

constexpr Client_GlobalParamID kMostStrong{29};
constexpr Client_GlobalParamID kMostCircle{30};
constexpr Client_GlobalParamID kMostCircleOfSome{31}; // of equipment that has its own limit
constexpr Client_GlobalParamID kMostStrongToo{46};

constexpr const char* kNoColour = "003";
constexpr int kWeaponSlot = 201, kShownWeaponSlot = 216, kHidesShownWeapon = 18; // the last one is a bit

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

void AnalyseOpenSystemCondtion(int condition, int& kind, int& value)
{
    if (condition > 20000) {
        kind = CONDITION_Achievement;
        value = condition % 20000;
    } else if (condition > 10000 && condition < 20000) {
        kind = CONDITION_Level;
        value = condition % 10000;
    }
}

bool IsOpenFor(const _DBC_OpenSystem& system, int level, int circle, int day, bool exact, int achievement)
{
    if (system.listed < 0) return false;
    if (system.condition < 0 && system.lastDay < 0) return true;
    const bool limited = system.lastDay >= 0;
    if (limited && system.lastDay < day) return false;
    int kind = 0, value = 0;
    AnalyseOpenSystemCondtion(system.condition, kind, value);
    if (kind == CONDITION_Achievement)
        return (!exact || value == achievement) && GetAchieveSystem()->IsAchieveFinished(value);
    if (kind != CONDITION_Level) return true;
    const int neededCircle = limited ? 0 : int(system.circle);
    if (exact) return circle == neededCircle && level == value;
    return circle > neededCircle || (circle == neededCircle && level >= value);
}

bool IsAlreadyOpenSystem(const _DBC_OpenSystem* system, bool exact, int achievement)
{
    const auto* hero = GetHero();
    return hero && system &&
           IsOpenFor(*system, hero->GetLevel(), hero->GetCircle(), ServerNow().CurOpenServerDay, exact, achievement);
}

bool GetOpenSystemNeedLevel(int system, int level, int circle, int& needLevel, int& needCircle)
{
    const auto* row = GetOpenSystem(system);
    int kind = 0, value = 0;
    if (row) AnalyseOpenSystemCondtion(row->condition, kind, value);
    if (kind != CONDITION_Level) return false;
    needLevel = value;
    needCircle = row->circle;
    return circle > needCircle || (circle == needCircle && level >= needLevel);
}

bool GetOpenSystemNeedLevel(int system, int& needLevel, int& needCircle)
{
    const auto* hero = GetHero();
    return hero && GetOpenSystemNeedLevel(system, hero->GetLevel(), hero->GetCircle(), needLevel, needCircle);
}

bool IsMeetLevel(int circle, int level)
{
    const auto* hero = GetHero();
    return hero && (hero->GetCircle() > circle || hero->GetLevel() >= level);
}

bool IsCanCircle(const CObject_Item* item)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return false;
    return (row->canCircle == 1 && item->circle < GetParamByType(kMostCircleOfSome)) ||
           (row->canCircleToo == 1 && item->circle < GetParamByType(kMostCircle));
}

bool IsCanStrong(const CObject_Item* item)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return false;
    return (row->strong == 1 && item->level < GetParamByType(kMostStrong)) ||
           (row->canStrongToo == 1 && item->level < GetParamByType(kMostStrongToo));
}

bool IsShowEquipPreview(int item)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(item);
    return row && row->preview > 0;
}

int GetEquipItemID(int slot)
{
    const auto* bag = CObject_Bag::GetBag(BAG_Equipment);
    const auto* item = bag ? bag->GetItemByUIPos(slot) : nullptr;
    const auto* row = item ? item->GetTemplate() : nullptr;
    return row ? int(row->show) : -1;
}

int GetMySelfWeapon(int clothes)
{
    const auto* hero = GetHero();
    const auto* row = GetClothes(clothes);
    if (!hero || (row && row->noWeapon == 1)) return -1;
    int weapon = GetEquipItemID(kShownWeaponSlot);
    if (weapon <= 0 || IsTrue(hero->GetShowFlags(), kHidesShownWeapon)) weapon = GetEquipItemID(kWeaponSlot);
    return weapon > 0 ? weapon & 0xFFFF : weapon;
}

int GetWeapon(int clothes, int weapon)
{
    const auto* row = GetClothes(clothes);
    return row && row->noWeapon == 1 ? -1 : weapon & 0xFFFF;
}

stage::Vec GetShowWeaponOffset(int model) { return IsNewShowCloth(model) ? stage::Vec() : stage::Vec{-5, -5}; }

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
