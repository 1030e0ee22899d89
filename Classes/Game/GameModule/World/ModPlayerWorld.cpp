// What surrounds the player: blocked ground, talks, practice and gathering.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/ObjectManager.h"
#include "Stage/Log.h"

namespace {

void Handle_SceneAddBlock(CObject_PlayerMySelf&, const std::vector<tagPOINT>& tiles)
{
    for (const tagPOINT tile : tiles) CWorldManager::GetMe()->AddBlock(tile);
}

void Handle_SceneRemoveBlock(CObject_PlayerMySelf&, const std::vector<tagPOINT>& tiles)
{
    for (const tagPOINT tile : tiles) CWorldManager::GetMe()->RemoveBlock(tile);
}

// The first way that a map has stays.
void Handle_AddNPCMapInfo(int map, int linked)
{
    if (map > 0 && linked > 0) GetCrossMapWalkMgr()->m_NpcMaps.emplace(map, linked);
}

void Handle_NpcTalk(CObject_PlayerMySelf& hero, const std::string& text)
{
    hero.m_bFliesToTalk = false;
    if (!RoleData<NpcQuestions>().TakeAnswer()) return;
    ShowWaiting(false);
    hero.Answered();
    auto& dialogue = RoleData<NpcDialogue>();
    stage::Log::line("Handle_NpcTalk current targetid = %lld", static_cast<long long>(dialogue.asked));
    if (!NGuideMgr()->CanShowState(WND_NpcTalkState)) return;
    dialogue.npc = dialogue.asked;
    if (const CObject_PlayerNPC* npc = GetTalkNpc()) dialogue.name = npc->GetCharName();
    if (!text.empty()) dialogue.talk = ReadNpcTalk(text); // else he says the same again
    Open(dialogue.talk.ofQuest ? WND_NPCTalkSecond : WND_NpcTalkState);
}

void Handle_ShowNPCStoreInfo(const std::vector<NpcStore::Page>& pages)
{
    if (!RoleData<NpcQuestions>().TakeAnswer()) return;
    ShowWaiting(false); // he answers with his shop
    if (GetHero()) GetHero()->Answered();
    auto& store = RoleData<NpcStore>();
    store.pages = pages;
    if (IsDealing() && (!store.takesPlace || RoleData<TradeData>().partner != 0)) return;
    Open(WND_NPCShopState);
    Open(WND_SmallBag, PARTNER_Shop);
}

// It has a number of its own, or nothing that he does next would end it. Who has stood idle for a minute may be up to
// something by now.
void Handle_Start_Practice(CObject_PlayerNPC& who)
{
    if (who.IsMySelf() && (!GetHero()->IsFree() || GetHero()->IsAutoAttack())) return;
    who.PushCommand({.id = COMMAND_Sit, .logicCount = COMMAND_Sit, .time = 800});
}

void Handle_Practice_Notify(CObject_PlayerMySelf& hero, Skip, int experience)
{
    if (CBloodProcess* bar = hero.GetBloodProcess()) bar->EXPChanged(experience);
}

struct AskedHerb {
    Waiting answer; // he may have asked twice, and hears as often
};

void Handle_StartGather(Skip, Skip, int time)
{
    if (RoleData<AskedHerb>().answer && GetHero() && !GetHero()->Does(DEED::Gather)) return; // he has left it
    if (GetHero()) GetHero()->Answered();
    if (time <= 0) return;
    HudData& hud = RoleData<HudData>();
    hud.gathersSince = GetMSTime();
    hud.gatherTime = time;
    Open(WND_GatherState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Start_Practice, 36, On<Handle_Start_Practice>, "", "%d"},
    {CMD_Sign_Finished_Practice, 38, Ignored, "", ""},
    {CMD_Cancel_Practice, 39, Ignored, "", ""},
    {CMD_Practice_Notify, 40, On<Handle_Practice_Notify>, "", "%b%d"},
    {CMD_NpcTalk, 64, On<Handle_NpcTalk>, "%d%l%s%d", "%s"},
    {CMD_SceneAddBlock, 65, On<Handle_SceneAddBlock>, "", "%[%d%d]"},
    {CMD_SceneRemoveBlock, 66, On<Handle_SceneRemoveBlock>, "", "%[%d%d]"},
    {CMD_FlyToNPC, 69, Ignored, "%d", ""},
    {CMD_AddNPCMapInfo, 77, On<Handle_AddNPCMapInfo>, "%d%d", "%d%d"},
    {CMD_ShowNPCStoreInfo, 96, On<Handle_ShowNPCStoreInfo>, "", "%[%s%s]"},
    {CMD_StartGather, 206, On<Handle_StartGather>, "%l%d%d%d", "%s%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::RequestNPCTalk(int64_t npc, const std::string& answer, int card)
{
    RoleData<NpcStore>().takesPlace = IsDealing();
    if (Found<CObject_PlayerNPC>::Get(npc)) RoleData<NpcDialogue>().asked = npc;
    RoleData<NpcQuestions>().Ask(npc, answer);
    const int sent = Send<CMD_NpcTalk>(int(NPC_Talking), npc, answer, card);
    if (sent > 0 && Unheard().Heard() > 0) ShowWaiting(true); // also if no words come: the check tells it
    ModActive()->Request_NetCheck();
    return sent;
}

int CModPlayer::RequestFlyToNPC(int npc) { return Send<CMD_FlyToNPC>(npc); }

int CModPlayer::Requset_StartPractice() { return Send<CMD_Start_Practice>(); }

int CModPlayer::Request_GatherMonster(int64_t plant, tagPOINT from)
{
    RoleData<AskedHerb>().answer.Begin();
    return Send<CMD_StartGather>(plant, from.x, from.y, 0);
}
