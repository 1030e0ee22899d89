// What windows look up in the tables, with the answer for a missing row, and the rules that rest on them.
#pragma once
#include "Engine/Base/Records/UI.h"
#include "Engine/Base/Records/World.h"
#include "Engine/UI/UINames.h"
#include "Stage/Values.h"

class CObject_Item;

std::string GetDescriptionString(int id);
std::string GetExpense(int id);
std::string GetSystemNotice(int id);
std::string GetSkillName(int id);
std::string GetUIPic(int id);
std::string GetPeerages(int peerage);
std::string GetBeadColor(int quality); // the number of a colour
std::string GetBeadColorDesc(int quality);
std::string GetCircleColor(int circle); // the number of a colour
std::string GetCirclePic(int circle);
std::string GetRoleAttrString(int id);
std::string GetRoleAttrXml(int id); // the control that shows it, or "-1"
std::string GetQuestAwardIcon(int id);
std::string GetQuestAwardName(int id);
int GetParamByType(Client_GlobalParamID id);

inline const auto* GetSceneCity(int id) { return Row<_DBC_SCENE_CITY>(id); }
inline const auto* GetClothes(int id) { return Row<_DBC_SHOW_CLOTHES>(id); }
inline const auto* GetVipInfo(int level) { return Row<_DBC_VIP>(std::max(level, 0) + 1); }
inline const auto* GetNpc(int id) { return Row<_DBC_MAP_NPC>(id); }
inline const auto* GetQuestType(int id) { return Row<_DBC_QUEST_TYPE>(id); }
inline const auto* GetQuestTargetFormat(int id) { return Row<_DBC_QUEST_TARGET>(id); }
inline const auto* GetQuestAward(int id) { return Row<_DBC_QUEST_AWARD>(id); }
inline const auto* GetEquipLevel(int id) { return Row<_DBC_EQUIP_LEVEL>(id); }
inline const auto* GetRoleAttr(int id) { return Row<_DBC_ROLE_ATTR>(id); }
inline const auto* GetOpenSystem(int id) { return Row<_DBC_OpenSystem>(id); }

// Systems of the game open at a level or with an achievement.
enum { CONDITION_Level = 1, CONDITION_Achievement = 2 };
void AnalyseOpenSystemCondtion(int condition, int& kind, int& value);
// For the own player. Exact: just now, by this level or by the achievement with this number.
bool IsAlreadyOpenSystem(const _DBC_OpenSystem* system, bool exact, int achievement);
bool IsOpenFor(const _DBC_OpenSystem& system, int level, int circle, int day, bool exact, int achievement);
bool GetOpenSystemNeedLevel(int system, int level, int circle, int& needLevel, int& needCircle);
bool GetOpenSystemNeedLevel(int system, int& needLevel, int& needCircle); // of the own player
bool IsMeetLevel(int circle, int level);

bool IsCanCircle(const CObject_Item* item);
bool IsCanStrong(const CObject_Item* item);
bool IsShowEquipPreview(int item);
int GetEquipItemID(int slot); // what the equipment there looks like, or -1
int GetMySelfWeapon(int clothes);
int GetWeapon(int clothes, int weapon);
inline int GetDefaultModel(bool flag) { return flag ? 10001 : 10000; }
stage::Vec GetShowWeaponOffset(int model);

void RetainSkillTexture(int skill, int level); // its pictures are loaded and stay
void convertToScalePoint(stage::Vec& point);   // from a screen of 800 × 480
