// What the server tells of the own player when he enters the game.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"
#include "Stage/Log.h"

static void LearnFirstSkills(CSkillManager& skills)
{
    constexpr int attack = 0, dig = 46, basicAttack = 999;
    skills.AddSkill(attack, 0, 0);
    skills.AddSkill(dig, 0, 1);
    skills.AddSkill(basicAttack, 0, 1);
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
    if (CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main)) bag->OpenCells(info.nBagActNum);
    CObject_PlayerNPC::m_ShaBaKeFactionID = info.nShaBaKeFactionID;
    LearnFirstSkills(hero.GetSkillManager());
    if (!UIManager()) return;
    UIManager()->SetEvent(UIEvent::LvUp);
    UIManager()->ShowState(WND_RoleTargetState);
}

void GetPlayerDetallInfo(const strGetPlayerDetallInfo& info)
{
    CObjectManager* objects = CObjectManager::GetMe();
    if (!objects) return;
    CObject_PlayerMySelf& hero = *objects->NewPlayerMySelf(info.nHandle);
    hero.m_Attrib.TakeFrom(info);
    hero.m_Attrib.nPets = 0;
    hero.SetPKValue(info.nPKValue);
    hero.SetCurrentRideID(info.nRideID);
    if (UIManager())
        for (const UIEvent news :
             {UIEvent::ChangeNu, UIEvent::UpdatePKMode, UIEvent::OnExpChange, UIEvent::UpdateRoleAttrib})
            UIManager()->SetEvent(news);
    ModActive()->Request_GetNewManWelfare(0);
    CLoadingResState::value = 0;
    CLoadingResState::SaveLoadingResState();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPlayerInfo, 2, Ignored, "", "%l%s%d%d%l%l%d%d%d%d%d%l%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_LoginAwardsData, 125, HANDLER_LATER, "", "%l%l%l"},
    {CMD_GetLoginAwards, 127, HANDLER_LATER, "%d", "%d%d"},
    {CMD_ExitFuBen, 203, Ignored, "", ""},
    {CMD_DeviceInfo, 208, Ignored, "%s", ""},
    {Record<strGetPlayerInfo>, On<GetPlayerInfo>},
    {Record<strGetPlayerDetallInfo>, On<GetPlayerDetallInfo>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
