// What comes into the own player's view, and leaves it.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/NpcTalkState.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModTown.h"
#include "Game/Object/Found.h"
#include "Game/Object/HudData.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/Quest/QuestObj.h"

namespace {

constexpr Client_GlobalParamID kEscortNpc{38}; // the template of who gives them

// What comes into view
struct AddNpcInfo {
    int unread1 = 0;
    int64_t id = 0;
    std::string name, showName;
    tagPOINT tile;
    int templateID = 0;
    int unread2 = 0, unread3 = 0;
    int headTip = 0;
};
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

// Names have red in the lowest byte.
int NameColour(int rgb) { return (rgb & 0xFF) << 16 | (rgb & 0xFF00) | (rgb >> 16 & 0xFF); }

bool IsIdle(const CObject_PlayerMySelf* hero) { return hero && hero->CharacterLogic_Get() != LOGIC_Move; }

// The main quest waits for this NPC, and nobody else talks with the player.
void TalkForQuest(CObject_PlayerMySelf& hero, const CObject_PlayerNPC& npc, const std::string& name)
{
    constexpr int firstLevel = 5;
    for (const WND talk : {WND_NpcTalkState, WND_NPCTalkSecond})
        if (UIManager() && UIManager()->IsFormShow(talk)) return;
    if (IsIdle(&hero) && hero.GetLevel() >= firstLevel && CQuestObj::IsMainQuestRelateObj(-999, name))
        hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = npc.GetID()});
}

// The player was taken to the NPC who gives escorts, in the middle of their talk.
void GoOnWithEscort(CObject_PlayerMySelf& hero, const CObject_PlayerNPC& npc)
{
    if (!UIManager() || !UIManager()->IsFormShow(WND_NpcTalkState)) return;
    CNpcTalkState& talk = *NpcTalkState();
    if (!talk.getIsGoonApplyDart() || npc.GetTemplateID() != GetParamByType(kEscortNpc)) return;
    hero.SetTargetID(npc.GetID());
    talk.setTargetID(npc.GetID());
    talk.setIsGoonApplyDart(false);
}

void AddPerson(const AddMonsterInfo& info, const _DBC_MONSTER_TEMPLATE& row)
{
    CObject_PlayerOther* who = CGameProcedure::s_pProcMain->EnterOther({.id = info.id,
                                                                        .sex = row.sex,
                                                                        .templateID = info.templateID,
                                                                        .showName = info.name,
                                                                        .speed = info.speed,
                                                                        .tile = info.tile,
                                                                        .actor = row.actor,
                                                                        .weapon = info.weapon,
                                                                        .swing = info.swing,
                                                                        .hp = info.hp,
                                                                        .maxHp = info.maxHp,
                                                                        .mp = info.mp,
                                                                        .maxMp = info.maxMp});
    if (!who || who->IsMySelf()) return;
    who->SetDirINT(info.direction);
    who->SetTemplateID(info.templateID);
    who->UpdateModle(-1, false);
}

void Handle_ViewAddSorvanNPC(CObjectManager& objects, const AddNpcInfo& info)
{
    constexpr int level = 70, green = 0x00FF00;
    CObject_PlayerNPC* npc = objects.NewPlayerNPC(
        info.id, {.table = TEMPLATES_Npc, .templateID = info.templateID, .type = NPC_Talking, .hp = 1});
    if (!npc) return;
    npc->SetTilePosition(info.tile.x, info.tile.y);
    npc->SetSpeed(0);
    npc->SetMaxHp(1);
    npc->SetHp(1);
    npc->SetMaxMp(1);
    npc->SetMp(1);
    npc->SetHeadTip(info.headTip);
    npc->SetCharName(info.name);
    npc->SetShowName(info.showName);
    npc->SetLevel(level);
    npc->UpdateModle(-1, false);
    npc->SetNameColor(green);
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    TalkForQuest(*hero, *npc, info.showName);
    GoOnWithEscort(*hero, *npc);
}

void Handle_ViewAddSorvanMonster(CObjectManager& objects, const AddMonsterInfo& info)
{
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(info.templateID);
    if (!row) return;
    if (row->person != 0) return AddPerson(info, *row);
    CObject_PlayerNPC* monster =
        objects.NewPlayerNPC(info.id, {.templateID = info.templateID, .direction = info.direction, .hp = info.hp});
    if (!monster) return;
    monster->SetSpeed(info.speed);
    monster->SetMaxHp(info.maxHp);
    monster->SetHp(info.hp);
    monster->SetMaxMp(info.maxHp);
    monster->SetMp(info.hp);
    monster->SetLevel(info.level);
    monster->SetCharName(info.name);
    monster->SetShowName(info.showName);
    monster->SetOwnerID(info.owner);
    monster->SetGuildID(info.guild);
    monster->SetNameColor(NameColour(info.nameColour));
    monster->UpdateBody({.action = ACTION_Idle, .direction = info.direction});
    monster->SetTilePosition(info.tile.x, info.tile.y);

    CObject_PlayerMySelf* hero = GetHero();
    if (!IsIdle(hero) || hero->IsAutoAttack() || !CQuestObj::IsMainQuestRelateObj(info.templateID, "")) return;
    hero->SetTargetID(-1);
    hero->m_nHuntedMonster = info.templateID;
    hero->SetAutoAttack(true);
}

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

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_LeaveTown, 1, HANDLER_LATER, "", "%d"},
    {CMD_ViewAddPlayer, 8, HANDLER_LATER, "", "%[%d%d%d%s%s%d%d%t%t%d%b%d%d%d%d%d%d%b%d%[%d]]"},
    {CMD_ViewRemovePlayer, 9, HANDLER_LATER, "", "%[%d]"},
    {CMD_ViewAddPropBox, 12, HANDLER_LATER, "", "%[%d%d%t%t%d]"},
    {CMD_ViewRemovePropBox, 13, HANDLER_LATER, "", "%[%d]"},
    {CMD_SetGirlMaster, 17, HANDLER_LATER, "%d%d%d%s", "%d%d%d%s"},
    {CMD_ViewAddSorvanPlayer, 19, HANDLER_LATER, "", "%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d]"},
    {CMD_ViewAddSorvanDropItem, 20, HANDLER_LATER, "", "%l%d%d%d%d%d%s"},
    {CMD_ViewAddSorvanSpecial, 21, HANDLER_LATER, "", "%l%d%d%d%s%l"},
    {CMD_ViewAddSorvanNPC, 22, On<Handle_ViewAddSorvanNPC>, "", "%d%l%s%s%d%d%d%d%d%d"},
    {CMD_ViewAddSorvanHero, 23, HANDLER_LATER, "", "%l%s%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewAddSorvanMonster, 24, On<Handle_ViewAddSorvanMonster>, "",
     "%d%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d"},
    {CMD_ViewAddSorvanPet, 25, HANDLER_LATER, "", "%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewRemoveSorvanObj, 26, On<Handle_ViewRemoveSorvanObj>, "", "%l"},
    {CMD_ViewAddSorvanTelePort, 29, HANDLER_LATER, "", "%l%d%d%d%s"},
    {CMD_GatherMonster, 31, HANDLER_LATER, "", "%d%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_SynGuildName, 33, HANDLER_LATER, "%l%s", "%l%s"},
    {CMD_ShowName, 34, HANDLER_LATER, "%l%s", "%l%s"},
    {CMD_PKValue, 35, HANDLER_LATER, "%l%d", "%l%d"},
    {CMD_ViewAddSorvanStall, 40, HANDLER_LATER, "", "%l%d%d%d%d%s%s"},
    {CMD_ViewAddSorvanPartner, 42, HANDLER_LATER, "", "%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewAddSorvanRobot, 47, HANDLER_LATER, "", "%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTown, kCmds);
