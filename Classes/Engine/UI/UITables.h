// What windows look up in the tables, with the answer for a missing row.
#pragma once
#include "Stage/Values.h"

struct _DBC_EQUIP_LEVEL;
struct _DBC_MAP_NPC;
struct _DBC_OpenSystem;
struct _DBC_QUEST_AWARD;
struct _DBC_QUEST_TARGET;
struct _DBC_QUEST_TYPE;
struct _DBC_ROLE_ATTR;
struct _DBC_SCENE_CITY;
struct _DBC_SHOW_CLOTHES;
struct _DBC_SKILL_LEVEL;
struct _DBC_VIP;
enum Client_GlobalParamID : int; // rows of "ClientGlobalParam.txt"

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

const _DBC_SCENE_CITY* GetSceneCity(int id);
const _DBC_SHOW_CLOTHES* GetClothes(int id);
const _DBC_VIP* GetVipInfo(int level);
const _DBC_MAP_NPC* GetNpc(int id);
const _DBC_QUEST_TYPE* GetQuestType(int id);
const _DBC_QUEST_TARGET* GetQuestTargetFormat(int id);
const _DBC_QUEST_AWARD* GetQuestAward(int id);
const _DBC_EQUIP_LEVEL* GetEquipLevel(int id);
const _DBC_ROLE_ATTR* GetRoleAttr(int id);
const _DBC_SKILL_LEVEL* GetSkillLevelInfo(int skill, int64_t level);
const _DBC_OpenSystem* GetOpenSystem(int id);

void RetainSkillTexture(int skill, int level); // its pictures are loaded and stay
void convertToScalePoint(stage::Vec& point);   // from a screen of 800 × 480
