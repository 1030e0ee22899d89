// What the server tells of the own player when he enters the game.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Reward/OnlineTime.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

static void LearnFirstSkills(CSkillManager& skills)
{
    constexpr int attack = 0;
    skills.AddSkill(attack, 0, 0);
    skills.AddSkill(SKILL_Dig, 0, 1);
    skills.AddSkill(SKILL_BasicAttack, 0, 1);
}

// Everything that a fresh stay in the game needs to know.
static void AskForNews()
{
    CModActive& active = *ModActive();
    active.Request_ChallageMemInfoList();
    active.Request_Pata2(PATA2_Open);
    active.Request_OpenPataSystem();
    EventManager()->SetGameEvent(REQUEST_GetUpdateTips);
    active.Request_CheckIns();
    ModPlayer()->Request_GetLoginAwardsData();
    ModTown()->Request_SysServerTime();
    active.Request_OpenServerConditon();
    EventManager()->SetGameEvent(REQUEST_GetWorldLevel);
    active.Requset_NewActiviyData();
    active.Requset_FestivalActiveAwardList();
    active.Requset_LoginAwardList();
    active.Requset_InvestAwardList();
    active.Requset_VIPAwardList();
    active.Request_ChargeReturn();
    active.Request_CostReturnAward();
    active.Request_DayRecharge(0);
    active.Request_GetDrawYbDayAward(0);
    active.Request_GetAppstoreChargeExpert(0);
    active.Request_GetAppstoreConsumeExpert(0);
    active.Request_GetIngotExtractionAward(0);
    active.Request_CombineFirstRechargeFlag();
    ModTown()->Request_GetBossInfo();
    ModTown()->Request_GetFubenTimes();
    active.Request_ValidateCardFlag();
    EventManager()->SetGameEvent(REQUEST_GetSeckillActiveInfo);
    active.Response_GetSalaryInfo();
    ModFaction()->Request_GetMemberList();
    active.Request_ClosedBetaTest(-1);
    ModFriend()->Request_RelationList();
    active.Request_PostType();
    active.Request_XunbaoYouli(0);
    active.Request_GetNewManWelfare(0);
    AskForOwnStall();
}

namespace {

void GetPlayerInfo(const strGetPlayerInfo& info)
{
    stage::Log::line("GetPlayerInfo Success");
    CObjectManager* objects = CObjectManager::GetMe();
    if (!objects) return;
    CObject_PlayerMySelf& hero = *objects->NewPlayerMySelf(info.nHandle);
    hero.SetSex(info.nSex);
    hero.SetPlayerJob(info.nVocation);
    hero.Initial(nullptr);
    hero.SetCloak(false); // what works on him is told anew
    hero.SetBodyColor(0);
    hero.SetLevel(info.nLevel);
    hero.SetCharName(info.szName);
    hero.SetShowName(info.szName);
    hero.SetVipLevel(info.nVipFlag);
    hero.SetCircle(info.nCircle);
    hero.SetMaxMp(info.nMaxMp);
    hero.SetMp(info.nMp);
    hero.SetState(uint32_t(info.nStatue));
    hero.m_nMapID = info.sceneID;

    CObj_HeroAttrib& attrib = hero.m_Attrib;
    attrib.nCoins = info.nNonBindCoin;
    attrib.nBindCoins = info.nBindCoin;
    attrib.nIngot = info.nIngot;
    attrib.nBindIngot = info.nBindIngot;
    attrib.nBagActNum = info.nBagActNum;
    attrib.nWareHouseActNum = info.nWareHouseActNum;
    for (const auto& [type, cells] : {std::pair{BAG_Main, info.nBagActNum}, {BAG_Warehouse, info.nWareHouseActNum}})
        if (CObject_Bag* bag = CObject_Bag::FindBag(type)) bag->OpenCells(cells); // made before he was known
    CObject_PlayerNPC::m_ShaBaKeFactionID = info.nShaBaKeFactionID;
    LearnFirstSkills(hero.GetSkillManager());
    Announce(UIEvent::LvUp);
    Open(WND_RoleTargetState);
}

// Once for each phone.
void TellDevice()
{
    CPlatformHelper* platform = CPlatformHelper::sharedHelper();
    const std::string phone = platform->getPhoneModle();
    if (phone.empty()) return;
    if (phone == CUserPhoneInfoDefault::ReadPhoneInfoFromUserDefault())
        return stage::Log::line("the phone info is same not send info = %s", phone.c_str());
    CUserPhoneInfoDefault::SaveToUserPhoneInfoDefualt(phone);
    const std::string info = platform->getAndroidPhoneInfo();
    if (!info.empty()) ModPlayer()->Request_DeviceInfo(info);
}

void TellPlatform(const char* event)
{
    StringMap values;
    CPlatformHelper::sharedHelper()->getParam(event, values);
    CPlatformHelper::sharedHelper()->call(event, values);
}

// Windows that stay open over a lost line show them, too.
void TellValues()
{
    std::set<UIEvent> events;
#define ROLE_ATTRIB(id, type, name, shown, event) events.insert(UIEvent::event);
#define ROLE_VALUE(id, type, name, shown, event) events.insert(UIEvent::event);
#define ROLE_ENTRY(...)
#include "Game/Object/Role/RoleAttribList.inl"
    events.erase(UIEvent::None);
    for (const UIEvent event : events) Announce(event);
}

void GetPlayerDetallInfo(const strGetPlayerDetallInfo& info)
{
    CObjectManager* objects = CObjectManager::GetMe();
    if (!objects) return;
    CObject_PlayerMySelf& hero = *objects->NewPlayerMySelf(info.nHandle);
    const bool wasLocked = hero.IsLocked();
    hero.m_Attrib.TakeFrom(info);
    hero.m_Attrib.nPets = 0;
    RoleData<OnlineTime>().Tell(info.nOnlineTime);
    hero.SetPKValue(info.nPKValue);
    hero.SetCurrentRideID(info.nRideID);
    CObject_Bag::TrimBag(BAG_Main);
    AskForNews();
    CLoadingResState::value = 0;
    CLoadingResState::SaveLoadingResState();
    TellDevice();
    if (hero.GetLevel() == 1) TellPlatform("createrole");
    TellPlatform("role_entergame");
    if (hero.IsLocked() != wasLocked) hero.ShowLock(); // else he may be choosing a password there
    TellValues();
    for (const UIEvent news : {UIEvent::UpdateRoleAttrib, UIEvent::UpdateSubMenu}) Announce(news);
}

void Handle_LoginAwardsData(int64_t created, int64_t loggedIn, int64_t taken)
{
    if (created < 0 || loggedIn < 0 || taken < 0) return;
    auto& awards = RoleData<LoginAwards>();
    awards.created = created;
    awards.loggedIn = loggedIn;
    awards.taken = taken;
    TellAwardsChanged();
}

void Handle_GetLoginAwards(int result, Skip) { RoleData<LoginAwards>().gotOne = result == 1; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPlayerInfo, 2, Ignored, "", "%l%s%d%d%l%l%d%d%d%d%d%l%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_LoginAwardsData, 125, On<Handle_LoginAwardsData>, "", "%l%l%l"},
    {CMD_GetLoginAwards, 127, On<Handle_GetLoginAwards>, "%d", "%d%d"},
    {CMD_ExitFuBen, 203, Ignored, "", ""},
    {CMD_DeviceInfo, 208, Ignored, "%s", "", SENT::Surely},
    {Record<strGetPlayerInfo>, On<GetPlayerInfo>},
    {Record<strGetPlayerDetallInfo>, On<GetPlayerDetallInfo>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_GetPlayerInfo() { return Send<CMD_GetPlayerInfo>(); }

int CModPlayer::Request_GetLoginAwardsData() { return Send<CMD_LoginAwardsData>(); }

int CModPlayer::Request_GetLoginAwardsItem(int day) { return Send<CMD_GetLoginAwards>(day); }

int CModPlayer::Request_ExitFuBen() { return Send<CMD_ExitFuBen>(); }

int CModPlayer::Request_DeviceInfo(const std::string& info) { return Send<CMD_DeviceInfo>(info); }
