// What comes into the own player's view, and leaves it.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Found.h"
#include "Game/Object/Map/TelePort.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/AutoCommit.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/OverheadName.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/SpecialNPC.h"
#include "Game/Object/World/Surface.h"

namespace {

constexpr Client_GlobalParamID kEscortNpc{38}; // the template of who gives them
constexpr int kGreen = 0x00FF00, kGrey = 0xC8C8C8;

// Two numbers in one; the first named is the lower half.
tagPOINT Halves(int packed)
{
    short high, low;
    Int2Short(packed, high, low);
    return {low, high};
}

// Players

struct AddPlayerInfo {
    int64_t id = 0;
    std::string name, showName;
    int tile = 0, speed = 0, actor = 0, hp = 0, mp = 0, maxHp = 0, maxMp = 0;
    int person = 0; // rebirths, level, job and sex
    int weapon = 0, ride = 0, swing = 0, magicWeapon = 0;
    int rank = 0; // nothing, PK value, VIP level and direction
    int state = 0, titles = 0, nameColour = 0, guild = 0, role = 0, footprint = 0, peerage = 0;
    struct SEffect {
        int key = 0, keepTime = 0;
    };
    std::vector<SEffect> effects;
};

void AddPlayer(const AddPlayerInfo& info, int robot)
{
    uint8_t circle, level, job, sex, none, pk, vip, direction;
    Int2BYTE(info.person, circle, level, job, sex);
    Int2BYTE(info.rank, none, pk, vip, direction);
    CObject_PlayerOther* who = CGamePro_Main::EnterOther({.id = info.id,
                                                          .job = job,
                                                          .sex = sex,
                                                          .showName = info.showName,
                                                          .speed = info.speed,
                                                          .tile = Halves(info.tile),
                                                          .actor = info.actor,
                                                          .weapon = info.weapon,
                                                          .swing = info.swing,
                                                          .ride = info.ride,
                                                          .hp = info.hp,
                                                          .maxHp = info.maxHp,
                                                          .mp = info.mp,
                                                          .maxMp = info.maxMp,
                                                          .state = uint32_t(info.state)});
    if (!who || who->IsMySelf()) return;
    who->SetCharName(info.name);
    who->SetActorNameColor(info.nameColour);
    who->SetLevel(level);
    who->SetCircle(circle);
    who->SetVipLevel(vip);
    who->SetPKValue(pk);
    who->SetPeeragesLevel(info.peerage);
    who->SetTopTitles(uint32_t(info.titles));
    who->SetGuildID(info.guild);
    who->SetRobotFlag(robot);
    who->m_nRoleID = info.role;
    who->SetFootPrintID(info.footprint);
    who->SetMagicWeaponActor(info.magicWeapon);
    who->SetDirINT(direction);
    for (const auto& [key, keepTime] : info.effects) {
        const int type = key & 0xFFFF, effect = key >> 16 & 0xFFFF;
        who->GetSurfaceMgr().RemoveEffect(type, effect); // he may have been here with it
        who->GetSurfaceMgr().AddEffect({.type = type, .effect = effect, .keepTime = keepTime, .target = info.id});
    }
    who->UpdateModle(info.hp <= 0 ? ACTION_Dead : -1, false);
}

void Handle_ViewAddSorvanPlayer(CObjectManager&, const AddPlayerInfo& info) { AddPlayer(info, 0); }
void Handle_ViewAddSorvanRobot(CObjectManager&, const AddPlayerInfo& info) { AddPlayer(info, 1); }

struct SListed {
    int id = 0, job = 0, unread1 = 0;
    std::string showName, factionName;
    int factionID = 0, speed = 0;
    tagPOINT tile;
    int unread2 = 0, unread3 = 0, actor = 0, weapon = 0, hp = 0, maxHp = 0, mp = 0, maxMp = 0, unread4 = 0, sex = 0;
    std::vector<int> buffs;
};

void Handle_ViewAddPlayer(CObjectManager&, const std::vector<SListed>& players)
{
    for (const SListed& info : players)
        CGamePro_Main::EnterOther({.id = info.id,
                                   .job = info.job,
                                   .sex = info.sex,
                                   .showName = info.showName,
                                   .factionName = info.factionName,
                                   .factionID = info.factionID,
                                   .speed = info.speed,
                                   .tile = info.tile,
                                   .actor = info.actor,
                                   .weapon = info.weapon,
                                   .hp = info.hp,
                                   .maxHp = info.maxHp,
                                   .mp = info.mp,
                                   .maxMp = info.maxMp,
                                   .buffs = info.buffs});
}

struct SHero {
    int64_t id = 0;
    std::string name;
    int tile = 0, actor = 0;
    int person = 0; // direction, level, sex and job
    int hp = 0, mp = 0, maxHp = 0, maxMp = 0, speed = 0, nameColour = 0, weapon = 0, swing = 0, footprint = 0;
    int64_t owner = 0;
};

void Handle_ViewAddSorvanHero(CObjectManager& objects, const SHero& info)
{
    if (objects.FindServerObject(info.id)) return;
    uint8_t direction, level, sex, job;
    Int2BYTE(info.person, direction, level, sex, job);
    const auto [y, x] = Halves(info.tile); // the other way round than a player's
    CObject_PlayerOther* who = CGamePro_Main::EnterOther({.id = info.id,
                                                          .job = job,
                                                          .sex = sex,
                                                          .showName = info.name,
                                                          .speed = info.speed,
                                                          .tile = {x, y},
                                                          .actor = info.actor,
                                                          .weapon = info.weapon,
                                                          .swing = info.swing,
                                                          .hp = info.hp,
                                                          .maxHp = info.maxHp,
                                                          .mp = info.mp,
                                                          .maxMp = info.maxMp,
                                                          .owner = info.owner});
    who->SetNpcType(NPC_Hero);
    who->SetCharName(info.name);
    who->SetActorNameColor(info.nameColour);
    who->SetLevel(level);
    who->SetFootPrintID(info.footprint);
    who->SetDirINT(direction);
    who->UpdateModle(info.hp < 1 ? ACTION_Dead : -1, false);
}

// Who talks or sells: nobody hurts them.

CObject_PlayerNPC* AddNpc(CObjectManager& objects, int64_t id, int templateID, NPC_TYPE type, tagPOINT tile)
{
    CObject_PlayerNPC* npc =
        objects.NewPlayerNPC(id, {.table = TEMPLATES_Npc, .templateID = templateID, .type = type, .hp = 1});
    if (!npc) return nullptr;
    npc->SetTilePosition(tile.x, tile.y);
    npc->SetSpeed(0);
    npc->SetMaxHp(1);
    npc->SetHp(1);
    npc->SetMaxMp(1);
    npc->SetMp(1);
    return npc;
}

// The main quest waits for this NPC, and nobody else talks with the player.
void TalkForQuest(CObject_PlayerMySelf& hero, const CObject_PlayerNPC& npc, const std::string& name)
{
    constexpr int firstLevel = 5, noMonster = -999;
    if (hero.IsFree() && hero.GetLevel() >= firstLevel && IsAutoCommitQuest() &&
        CQuestObj::IsMainQuestRelateObj(noMonster, name))
        hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = npc.GetID()});
}

// The player was taken to the NPC who gives escorts, in the middle of their talk.
void GoOnWithEscort(CObject_PlayerMySelf& hero, const CObject_PlayerNPC& npc)
{
    if (!IsShowing(WND_NpcTalkState)) return;
    auto& dialogue = RoleData<NpcDialogue>();
    if (!dialogue.takesEscortAgain || npc.GetTemplateID() != GetParamByType(kEscortNpc)) return;
    hero.SetTargetID(npc.GetID());
    dialogue.npc = dialogue.asked = npc.GetServerID();
    dialogue.takesEscortAgain = false;
}

struct AddNpcInfo {
    int unread1 = 0;
    int64_t id = 0;
    std::string name, showName;
    tagPOINT tile;
    int templateID = 0;
    int unread2 = 0, unread3 = 0;
    int headTip = 0;
};

void Handle_ViewAddSorvanNPC(CObjectManager& objects, const AddNpcInfo& info)
{
    constexpr int level = 70;
    CObject_PlayerNPC* npc = AddNpc(objects, info.id, info.templateID, NPC_Talking, info.tile);
    if (!npc) return;
    npc->SetHeadTip(info.headTip);
    npc->SetCharName(info.name);
    npc->SetShowName(info.showName);
    npc->SetLevel(level);
    npc->SetNameColor(kGreen);
    npc->UpdateModle(-1, false);
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    TalkForQuest(*hero, *npc, info.showName);
    GoOnWithEscort(*hero, *npc);
}

struct SStall {
    int64_t id = 0;
    int actor = 0;
    tagPOINT tile;
    int templateID = 0;
    std::string name, title;
};

void Handle_ViewAddSorvanStall(CObjectManager& objects, const SStall& info)
{
    constexpr int cyan = 0xFFFF00;
    CObject_PlayerNPC* stall = AddNpc(objects, info.id, info.templateID, NPC_Stall, info.tile);
    if (!stall) return;
    stall->SetCharName(info.name);
    stall->SetShowName(info.name);
    stall->SetInforName(info.title);
    stall->SetNameColor(cyan);
    if (info.actor > 0) stall->SetActorID(info.actor);
    stall->UpdateModle(-1, false);
}

// Monsters, pets and plants

struct AddMonsterInfo {
    int unread1 = 0;
    int64_t id = 0;
    std::string name, showName;
    tagPOINT tile;
    int templateID = 0, direction = 0, level = 0;
    int hp = 0, mp = 0, maxHp = 0, maxMp = 0, speed = 0;
    int unread2 = 0, unread3 = 0, unread4 = 0;
    int nameColour = 0; // 0xRRGGBB
    int unread5 = 0;
    int weapon = 0, swing = 0;
    int64_t owner = -1;
    int guild = -1;
};

CObject_PlayerNPC* AddPerson(const AddMonsterInfo& info, int actor, int sex)
{
    CObject_PlayerOther* who = CGamePro_Main::EnterOther({.id = info.id,
                                                          .sex = sex,
                                                          .templateID = info.templateID,
                                                          .showName = info.name,
                                                          .speed = info.speed,
                                                          .tile = info.tile,
                                                          .actor = actor,
                                                          .weapon = info.weapon,
                                                          .swing = info.swing,
                                                          .hp = info.hp,
                                                          .maxHp = info.maxHp,
                                                          .mp = info.mp,
                                                          .maxMp = info.maxMp,
                                                          .owner = info.owner});
    if (!who || who->IsMySelf()) return nullptr;
    who->SetDirINT(info.direction);
    who->SetTemplateID(info.templateID);
    who->UpdateModle(-1, false);
    return who;
}

CObject_PlayerNPC* AddBeast(CObjectManager& objects, const AddMonsterInfo& info, NPC_TYPE type)
{
    CObject_PlayerNPC* beast = objects.NewPlayerNPC(
        info.id, {.templateID = info.templateID, .direction = info.direction, .type = type, .hp = info.hp});
    if (!beast) return nullptr;
    beast->SetSpeed(info.speed);
    beast->SetMaxHp(info.maxHp);
    beast->SetHp(info.hp);
    beast->SetMaxMp(info.maxHp); // their magic goes with their life
    beast->SetMp(info.hp);
    if (info.level > 0) beast->SetLevel(info.level); // else it has its template's
    beast->SetCharName(info.name);
    beast->SetShowName(info.showName);
    beast->SetOwnerID(info.owner);
    beast->SetGuildID(info.guild);
    beast->SetNameColor(NameColour(info.nameColour));
    beast->UpdateBody({.action = ACTION_Idle, .direction = info.direction});
    beast->SetTilePosition(info.tile.x, info.tile.y);
    return beast;
}

void Handle_ViewAddSorvanMonster(CObjectManager& objects, const AddMonsterInfo& info)
{
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(info.templateID);
    if (!row) return;
    if (row->person != 0) {
        AddPerson(info, row->actor, row->sex);
        return;
    }
    CObject_PlayerMySelf* hero = GetHero();
    if (!AddBeast(objects, info, NPC_Monster) || !hero || !hero->IsFree() || hero->IsAutoAttack()) return;
    if (!CQuestObj::IsMainQuestRelateObj(info.templateID, "")) return;
    hero->SetTargetID(-1);
    hero->m_nHuntedMonster = info.templateID;
    hero->SetAutoAttack(true);
}

struct SPet {
    int unread1 = 0;
    int64_t id = 0;
    std::string name;
    tagPOINT tile;
    int templateID = 0, direction = 0, level = 0, hp = 0, mp = 0, maxHp = 0, maxMp = 0, speed = 0;
    int unread2 = 0, unread3 = 0, unread4 = 0;
    int nameColour = 0;
    int unread5 = 0;
    int64_t owner = 0;
};

void AddPet(CObjectManager& objects, const SPet& pet, int level)
{
    constexpr int woman = 1;
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(pet.templateID);
    if (!row) return;
    const AddMonsterInfo info{.id = pet.id,
                              .name = pet.name,
                              .tile = pet.tile,
                              .templateID = pet.templateID,
                              .direction = pet.direction,
                              .level = level,
                              .hp = pet.hp,
                              .mp = pet.mp,
                              .maxHp = pet.maxHp,
                              .maxMp = pet.maxMp,
                              .speed = pet.speed,
                              .nameColour = pet.nameColour,
                              .owner = pet.owner,
                              .guild = 0};
    row->person != 0 ? AddPerson(info, row->actor, woman) : AddBeast(objects, info, NPC_Pet);
}

void Handle_ViewAddSorvanPet(CObjectManager& objects, const SPet& pet) { AddPet(objects, pet, pet.level); }
void Handle_ViewAddSorvanPartner(CObjectManager& objects, const SPet& partner) { AddPet(objects, partner, 0); }

struct SPlant {
    int actor = 0;
    int unread1 = 0;
    int64_t id = 0;
    std::string name;
    tagPOINT tile;
    int templateID = 0;
    int unread2 = 0, unread3 = 0;
    int hp = 0;
    int unread4 = 0;
    int maxHp = 0;
    std::array<int, 9> unread5{};
};

void Handle_GatherMonster(CObjectManager& objects, const SPlant& info)
{
    CObject_PlayerNPC* plant = AddBeast(objects,
                                        {.id = info.id,
                                         .name = info.name,
                                         .tile = info.tile,
                                         .templateID = info.templateID,
                                         .hp = info.hp,
                                         .maxHp = info.maxHp,
                                         .nameColour = kGreen,
                                         .owner = 0,
                                         .guild = 0},
                                        NPC_Gathering);
    if (!plant) return;
    plant->SetActorID(info.actor);
    plant->UpdateModle(ACTION_Idle, false);
}

// Things

void Handle_ViewAddSorvanTelePort(CObjectManager& objects, int64_t id, int actor, tagPOINT tile,
                                  const std::string& name)
{
    CObject_TelePort* teleport = objects.NewTelePort(id, actor);
    if (!teleport) return;
    teleport->SetTilePosition(tile.x, tile.y);
    teleport->SetSpeed(0);
    teleport->CreateName(name, {});
}

void Handle_ViewAddSorvanSpecial(CObjectManager& objects, int64_t id, int model, tagPOINT tile, Skip, Skip)
{
    if (CObject_SpecialNPC* special = objects.NewSpecialOther(id, model)) special->StartPlay(tile);
}

struct SDrop {
    int64_t id = 0;
    int item = 0, tile = 0;
    int look = 0; // the picture, and the name's colour
    int excludedRole = 0, ownerRole = 0;
    std::string name;
};

void Handle_ViewAddSorvanDropItem(CObjectManager& objects, const SDrop& info)
{
    CObject_ItemBox* box = objects.FindServerObject(info.id) ? nullptr : objects.NewItemBox(info.id, info.item);
    if (!box) return;
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(info.item);
    const auto [picture, colour] = Halves(info.look);
    const fVector2 place = CentreOf(Halves(info.tile));
    box->m_Name = row ? std::string(row->name) : info.name;
    box->m_nPicture = picture;
    box->m_nNameColor = colour;
    box->m_nExcludedRoleID = info.excludedRole;
    box->m_nOwnerRoleID = info.ownerRole;
    box->SetPosition({place.x, place.y, 0});
}

struct SPropBox {
    int id = 0, item = 0;
    int x = 0, y = 0; // map points
    int ownerRole = 0;
};

void Handle_ViewAddPropBox(CObjectManager& objects, const std::vector<SPropBox>& boxes)
{
    constexpr int best = 4, white = -1;
    for (const SPropBox& info : boxes) {
        CObject_ItemBox* box = objects.NewItemBox(info.id, info.item);
        if (!box) continue;
        if (const auto* row = Row<_DBC_ITEM_TEMPLATE>(info.item)) {
            const int quality = row->circle;
            box->m_Name = row->name;
            box->m_nPicture = row->icon;
            box->m_nNameColor = quality >= 1 && quality <= best ? quality : white;
            box->m_nOwnerRoleID = info.ownerRole;
        }
        box->SetPosition({float(info.x), float(info.y), 0});
    }
}

// What changes on them

void Handle_SetGirlMaster(CObject_PlayerNPC& who, Skip, int master, const std::string& name)
{
    who.SetOwnerID(master);
    who.SetCharName(name);
}

void Handle_SynGuildName(CObject_PlayerNPC& who, const std::string& name) { who.SetFactionName(name); }

void Handle_ShowName(CObject_PlayerNPC& who, const std::string& name)
{
    who.SetShowName(name);
    if (!IsPerson(who.GetNpcType())) who.SetCharName(name);
    who.SetNameColor(who.GetNpcType() == NPC_Gathering ? kGrey : kGreen);
}

void Handle_PKValue(CObject_PlayerNPC& who, int value)
{
    who.SetPKValue(value);
    who.SetNameColor(kGreen);
}

// They leave

// Monsters die to their end first.
void Handle_ViewRemoveSorvanObj(CObject& object)
{
    if (object.IsMySelf()) return;
    const auto* who = dynamic_cast<const CObject_PlayerNPC*>(&object);
    const bool dies = who && (who->GetNpcType() == NPC_Monster || who->GetNpcType() == NPC_Pet ||
                              g_IsPersonMonster(who->GetTemplateID()));
    if (dies)
        CObjectManager::GetMe()->AddWillDeleteObj(object.GetServerID());
    else
        CObjectManager::GetMe()->DestroyObject(&object);
}

void Handle_LeaveTown(CObjectManager&, int id) { CGamePro_Main::LeaveOther(id); }
void Handle_ViewRemove(CObjectManager& objects, const std::vector<int>& ids)
{
    for (const int id : ids) Handle_LeaveTown(objects, id);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_LeaveTown, 1, On<Handle_LeaveTown>, "", "%d"},
    {CMD_ViewAddPlayer, 8, On<Handle_ViewAddPlayer>, "", "%[%d%d%d%s%s%d%d%t%t%d%b%d%d%d%d%d%d%b%d%[%d]]"},
    {CMD_ViewRemovePlayer, 9, On<Handle_ViewRemove>, "", "%[%d]"},
    {CMD_ViewAddPropBox, 12, On<Handle_ViewAddPropBox>, "", "%[%d%d%t%t%d]"},
    {CMD_ViewRemovePropBox, 13, On<Handle_ViewRemove>, "", "%[%d]"},
    {CMD_SetGirlMaster, 17, On<Handle_SetGirlMaster>, "%d%d%d%s", "%d%d%d%s"},
    {CMD_ViewAddSorvanPlayer, 19, On<Handle_ViewAddSorvanPlayer>, "",
     "%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d]"},
    {CMD_ViewAddSorvanDropItem, 20, On<Handle_ViewAddSorvanDropItem>, "", "%l%d%d%d%d%d%s"},
    {CMD_ViewAddSorvanSpecial, 21, On<Handle_ViewAddSorvanSpecial>, "", "%l%d%d%d%s%l"},
    {CMD_ViewAddSorvanNPC, 22, On<Handle_ViewAddSorvanNPC>, "", "%d%l%s%s%d%d%d%d%d%d"},
    {CMD_ViewAddSorvanHero, 23, On<Handle_ViewAddSorvanHero>, "", "%l%s%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewAddSorvanMonster, 24, On<Handle_ViewAddSorvanMonster>, "",
     "%d%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d"},
    {CMD_ViewAddSorvanPet, 25, On<Handle_ViewAddSorvanPet>, "", "%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewRemoveSorvanObj, 26, On<Handle_ViewRemoveSorvanObj>, "", "%l"},
    {CMD_ViewAddSorvanTelePort, 29, On<Handle_ViewAddSorvanTelePort>, "", "%l%d%d%d%s"},
    {CMD_GatherMonster, 31, On<Handle_GatherMonster>, "", "%d%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_SynGuildName, 33, On<Handle_SynGuildName>, "%l%s", "%l%s"},
    {CMD_ShowName, 34, On<Handle_ShowName>, "%l%s", "%l%s"},
    {CMD_PKValue, 35, On<Handle_PKValue>, "%l%d", "%l%d"},
    {CMD_ViewAddSorvanStall, 40, On<Handle_ViewAddSorvanStall>, "", "%l%d%d%d%d%s%s"},
    {CMD_ViewAddSorvanPartner, 42, On<Handle_ViewAddSorvanPartner>, "", "%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewAddSorvanRobot, 47, On<Handle_ViewAddSorvanRobot>, "",
     "%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTown, kCmds);

int CModTown::Request_LeaveTown()
{
    Send<CMD_LeaveTown>();
    return -1;
}
