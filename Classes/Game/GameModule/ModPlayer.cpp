#include "ModPlayer.h"

#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/AccountRoles.h"
#include "Game/Object/CombatData.h"
#include "Game/Object/Found.h"
#include "Game/Object/OnlineAward.h"
#include "Game/Object/PackageAwards.h"
#include "Game/Object/ServerQuestion.h"
#include "Stage/Log.h"

using P = CGameProcedure;
constexpr size_t kLongestDevice = 64; // letters of its id

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_47, 200, Ignored, "", "%b%d%[%s%l%F%[%s%d%[%d%s]%d%l]%s]%l%s%[%d%l%s]%f"},
    {CMD_Login, 0, On<&CModPlayer::Handle_Login>, "%s%s%d%d", "%d%d%d%s%[%d%s%d%d%d%d%d]"},
    {CMD_PlayerFirstInit, 1, HANDLER_LATER, "%d%s%d", "%b"},
    {CMD_GetPlayerInfo, 2, Ignored, "", "%l%s%d%d%l%l%d%d%d%d%d%l%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_UpdatePlayerData, 3, HANDLER_LATER, "%b", "%d%l%[%d%d]%[%d%f]%[%d%l]"},
    {CMD_UpdatePlayerDataForTown, 4, Ignored, "%b", "%[%d%b%d]"},
    {CMD_BuyPower, 5, Ignored, "", "%b%t%b%b"},
    {CMD_GetPlayerFunc, 6, Ignored, "", "%[%d%b]"},
    {CMD_Receive_Player_Delay_Notify_Message, 9, Ignored, "", "%[%s%d]"},
    {CMD_GetPlayerCampSalary, 20, Ignored, "", "%b%d"},
    {CMD_GetOtherPlayerInfo, 24, Ignored, "%d", "%d"},
    {CMD_Start_Practice, 36, HANDLER_LATER, "", "%d"},
    {CMD_Sign_Finished_Practice, 38, Ignored, "", ""},
    {CMD_Cancel_Practice, 39, Ignored, "", ""},
    {CMD_Practice_Notify, 40, HANDLER_LATER, "", "%b%d"},
    {CMD_get_player_war_cd_time, 41, Ignored, "", "%d"},
    {CMD_GetGameAssistantInfo, 42, Ignored, "",
     "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d%d]"},
    {CMD_GetWarningAffiche, 46, Ignored, "", "%s"},
    {CMD_BackTimes, 47, Ignored, "%d", "%b%d"},
    {CMD_PlayerInfoContrast, 48, Ignored, "%d", "%[%d%d%s%d%d%d%d%d%d%d]"},
    {CMD_PlayerTrumpet, 51, Ignored, "%d%s", "%d"},
    {CMD_Kill_NPC, 53, Ignored, "%d%d%d", "%d%d%[%d%d]"},
    {CMD_Attack_Npc, 54, Ignored, "%d%d%d", ""},
    {CMD_Attack_Tile, 55, HANDLER_LATER, "%d%d%d%d", "%d%d%d%d%d%[%d%d%d%d]"},
    {CMD_Attack_Player, 56, Ignored, "%d%d%d", "%d%d%d%d%[%d%d%d%d]"},
    {CMD_Attack_PlayerBySkill, 57, Ignored, "%l%d%l%d%d%d", "%d%d%d%d%d"},
    {CMD_UpdatePersonData, 58, Ignored, "", "%d%[%b%l]"},
    {CMD_SysBloodPool, 59, On<&CModPlayer::Handle_SysBloodPool>, "", "%d%d"},
    {CMD_SysMagicPool, 60, Ignored, "", "%d%d"},
    {CMD_ChangeJob, 61, Ignored, "%d", ""},
    {CMD_ChangePK, 62, HANDLER_LATER, "%d", "%d"},
    {CMD_UserExit, 63, Ignored, "%d", "%d"},
    {CMD_NpcTalk, 64, HANDLER_LATER, "%d%l%s%d", "%s"},
    {CMD_SceneAddBlock, 65, HANDLER_LATER, "", "%[%d%d]"},
    {CMD_SceneRemoveBlock, 66, HANDLER_LATER, "", "%[%d%d]"},
    {CMD_FuHuo, 67, Ignored, "%d", ""},
    {CMD_Register, 68, On<&CModPlayer::Handle_Register>, "%s%s", "%d"},
    {CMD_FlyToNPC, 69, Ignored, "%d", ""},
    {CMD_VIPAuto, 70, Ignored, "", "%d%d%l"},
    {CMD_LoadPlayerTitle, 71, HANDLER_LATER, "%d", "%[%d]"},
    {CMD_PlayerTitle, 72, Ignored, "", "%d%d"},
    {CMD_AddTitle, 73, HANDLER_LATER, "", "%d%d"},
    {CMD_Role_Attrib, 74, HANDLER_LATER, "%l", "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_AddBaseAttrib, 75, Ignored, "%d", ""},
    {CMD_ChangeSuperTitle, 76, Ignored, "%d", "%d%d"},
    {CMD_AddNPCMapInfo, 77, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_SendStringMsg, 78, Ignored, "%s%d", "%s%d"},
    {CMD_OpenUI, 79, HANDLER_LATER, "", "%d%s%d"},
    {CMD_PlayerAddBuff, 80, Ignored, "", "%d%d"},
    {CMD_PlayerRemoveBuff, 81, Ignored, "%d", "%d%d"},
    {CMD_AllBuff, 82, HANDLER_LATER, "", "%d%[%d]"},
    {CMD_SetLevel, 83, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_SetHeadPicID, 84, Ignored, "%d%d", "%d%d"},
    {CMD_GirlOrder, 85, Ignored, "%d%d%d", "%d%d%d"},
    {CMD_SetGirlInfo, 86, HANDLER_LATER, "%d", "%d%d%d%d%d%d"},
    {CMD_SetGirlTID, 87, HANDLER_LATER, "%d", "%[%d]"},
    {CMD_SetCloneInfo, 88, HANDLER_LATER, "%d", "%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_ClonePractice, 89, Ignored, "%d%d", "%d%d"},
    {CMD_CloneTID, 90, HANDLER_LATER, "%d", "%[%d]"},
    {CMD_UpdataQuestTarget, 93, HANDLER_LATER, "%d", "%d%d%d%d"},
    {CMD_ShowTipMsg, 94, On<&CModPlayer::Handle_ShowTipMsg>, "%d", "%d%s"},
    {CMD_Obj_Dead, 95, On<&CModPlayer::Handle_Obj_Dead>, "", "%l%l%d"},
    {CMD_ShowNPCStoreInfo, 96, HANDLER_LATER, "", "%[%s%s]"},
    {CMD_MessageBox, 97, On<&CModPlayer::Handle_MessageBox>, "%l%d%d", "%l%s%[%s]%d%d%d%s%d%d%d%d"},
    {CMD_SystemMsgByID, 98, HANDLER_LATER, "%d", "%d"},
    {CMD_PlayerNameDuplicate, 99, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_DieMsg, 100, On<&CModPlayer::Handle_DieMsg>, "%d%s%d%d%d%d", "%d%s%d%d%d%d%d"},
    {CMD_GetRankData, 101, HANDLER_LATER, "%d", "%d%[%s%s%s%s%s%s]"},
    {CMD_ClearRedName, 102, Ignored, "%d", ""},
    {CMD_VIPLeftTime, 103, HANDLER_LATER, "", "%d%d"},
    {CMD_VIPWelfare, 104, HANDLER_LATER, "", ""},
    {CMD_AchieveData, 105, HANDLER_LATER, "", "%m%m"},
    {CMD_AchieveAwards, 106, HANDLER_LATER, "%d", "%d%d"},
    {CMD_Titles, 107, HANDLER_LATER, "", "%m%d"},
    {CMD_SetTitle, 108, Ignored, "%d", ""},
    {CMD_TopTitles, 109, HANDLER_LATER, "%l%d", "%l%d"},
    {CMD_SetAttribInt, 110, On<&CModPlayer::Handle_SetAttribInt>, "", "%d%l%d%d"},
    {CMD_PackageInfo, 111, On<&CModPlayer::Handle_PackageInfo>, "", "%m%m"},
    {CMD_FinishAchieve, 112, HANDLER_LATER, "", "%d"},
    {CMD_NewManFlag, 113, HANDLER_LATER, "%l", "%l%l"},
    {CMD_SetTarget, 114, HANDLER_LATER, "", "%l"},
    {CMD_LuckOpt, 115, Ignored, "%d%d", ""},
    {CMD_LuckAwardList, 116, HANDLER_LATER, "", "%d%d%[%d%d%d]"},
    {CMD_DMKJRewardsItems, 117, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_OnLineRewards, 118, On<&CModPlayer::Handle_OnLineRewards>, "", "%d"},
    {CMD_NextOnLineIndex, 119, On<&CModPlayer::Handle_NextOnLineIndex>, "", "%d"},
    {CMD_SetOnLineRewardData, 120, On<&CModPlayer::Handle_SetOnLineRewardData>, "", "%d%d"},
    {CMD_LuckTurnTableData, 121, HANDLER_LATER, "%d", "%d%[%d%d]%d"},
    {CMD_GetLuckItems, 122, HANDLER_LATER, "%d", "%[%d%d]"},
    {CMD_LuckTableBag, 123, HANDLER_LATER, "%d", "%d%[%d%d%d]"},
    {CMD_GetItemFromLuckBag, 124, HANDLER_LATER, "%d%d%d%d", "%d%d%d%d"},
    {CMD_LoginAwardsData, 125, HANDLER_LATER, "", "%l%l%l"},
    {CMD_LuckWheelResultException, 126, HANDLER_LATER, "", "%d"},
    {CMD_GetLoginAwards, 127, HANDLER_LATER, "%d", "%d%d"},
    {CMD_CreateRoleFailed, 128, HANDLER_LATER, "", "%d"},
    {CMD_DeleteActor, 129, Ignored, "%d%d", ""},
    {CMD_DrawYB, 130, Ignored, "%d", ""},
    {CMD_126, 131, Ignored, "%d", ""},
    {CMD_ArrangeLuckTable, 132, Ignored, "", ""},
    {CMD_BackSelectRole, 133, Ignored, "", ""},
    {CMD_DeleteActorResult, 134, HANDLER_LATER, "", "%d%d%d"},
    {CMD_ActorSaveMySqlUnfinished, 135, HANDLER_LATER, "", "%d%d"},
    {CMD_CanDrawYBCount, 136, HANDLER_LATER, "", "%d"},
    {CMD_SendTipsWithID, 137, HANDLER_LATER, "", "%d%d%[%d%d%s]"},
    {CMD_LoginTimeInterval, 138, On<&CModPlayer::Handle_LoginTimeInterval>, "", "%d"},
    {CMD_WarningTips, 139, HANDLER_LATER, "", "%s"},
    {CMD_DigTime, 140, HANDLER_LATER, "", "%d"},
    {CMD_CrossServerLogin, 141, Ignored, "%s%d", ""},
    {CMD_EnterGame, 201, Ignored, "%d%d", ""},
    {CMD_ExitFuBen, 203, Ignored, "", ""},
    {CMD_Delete_SingWnd, 204, Ignored, "%d", ""},
    {CMD_StartSingWnd, 205, HANDLER_LATER, "", "%d%d%d%d%s"},
    {CMD_StartGather, 206, HANDLER_LATER, "%l%d%d%d", "%s%d%d"},
    {CMD_AddExpEffect, 207, HANDLER_LATER, "", "%l%d"},
    {CMD_DeviceInfo, 208, Ignored, "%s", ""},
    {CMD_SystemMsg, 209, HANDLER_LATER, "", "%s%d"},
    {CMD_ChangeEntityName, 210, HANDLER_LATER, "", "%l%s"},
    {CMD_TreasureHuntItemData, 213, HANDLER_LATER, "", "%[%d]"},
    {CMD_TreasureHuntLuckValue, 214, HANDLER_LATER, "%d", "%d%d"},
    {CMD_TreasureHuntLog, 215, HANDLER_LATER, "", "%d%d%d%[%s%d%d]"},
    {CMD_ExitPrompt, 216, HANDLER_LATER, "", "%s"},
    {CMD_SendVipLevel, 217, HANDLER_LATER, "", "%l%d%d"},
    {CMD_GetCampMod, 218, HANDLER_LATER, "", "%l%d%d"},
    {CMD_157, 219, Ignored, "", ""},
    {CMD_158, 220, Ignored, "", ""},
    {CMD_NoWhiteNameTip, 221, On<&CModPlayer::Handle_NoWhiteNameTip>, "", "%d"},
    {CMD_GetDrawYB, 222, Ignored, "%d", ""},
    {CMD_LoginSDK, 223, Ignored, "%s%s%s%s%s%s%d%d%d%d%s%s%s%s%s%s%d", ""},
    {CMD_SeverBreakNet, 224, On<&CModPlayer::Handle_SeverBreakNet>, "", ""},
    {CMD_GoReincarnation, 225, HANDLER_LATER, "", "%d%d%d%d%s"},
    {CMD_GetJUEWEI_INFO, 226, HANDLER_LATER, "", "%d%d%d%d%d%d"},
    {CMD_JueweiPosActors, 227, HANDLER_LATER, "", "%[%d%s%d%d]"},
    {CMD_SendFOOTAPPEARANCE, 228, HANDLER_LATER, "", "%d"},
    {CMD_SendIsCrossServer, 229, HANDLER_LATER, "", "%d"},
    {CMD_GetRoleCreateTime, 230, HANDLER_LATER, "", "%d%d%s%d%d%d"},
    {CMD_Login_OutTime, 231, On<&CModPlayer::Handle_Login_OutTime>, "", "%d%d%d%s%[%d%s%d%d%d%d%d]"},

    // records
    {On<&CModPlayer::GetPlayerInfo>},
    {On<&CModPlayer::GetPlayerDetallInfo>},
    {On<&CModPlayer::GetBroadCastMsg>},
    {On<&CModPlayer::SetActorNameColor>},
    {On<&CModPlayer::HandleCountDown>},
    {On<&CModPlayer::HandleCombatPKResult>},
    {On<&CModPlayer::HandleChallageMemInfo>},
    {On<&CModPlayer::HandleCombatBaseInfo>},
    {On<&CModPlayer::HandleRefreshCombatPower>},
    {On<&CModPlayer::HandleClearCombatCD>},
    {On<&CModPlayer::HandleCombatAwardInfoList>},
    {On<&CModPlayer::HandleGetMyCombatAward>},
    {On<&CModPlayer::HandleSendShowAwardBotton>},
    {On<&CModPlayer::HandleCombatRankList>},
    {On<&CModPlayer::HandleAddChallageTimes>},
    {On<&CModPlayer::HandleSendChallageRecordList>},
    {On<&CModPlayer::HandleAfterCombatInfo>},
    {On<&CModPlayer::HandleCombatAwardInfo>},
    {On<&CModPlayer::HandleActiveSendRankAward>},
    {On<&CModPlayer::HandleEnterActivityScene>},
    {On<&CModPlayer::HandleChangeActivityProgres>},
    {On<&CModPlayer::HandleChangeActivityNotify>},
    {On<&CModPlayer::HandleCloseActivityWind>},
    {On<&CModPlayer::HandleSetExitSceneButtonState>},
    {On<&CModPlayer::HandleFuBenPassReward>},
    {On<&CModPlayer::HandlePataInitData>},
    {On<&CModPlayer::HandlePataFbAward>},
    {On<&CModPlayer::HandleSendImmediatelyAward>},
    {On<&CModPlayer::HandlePaTaOptToClient>},
    {On<&CModPlayer::HandlePataSetState>},
    {On<&CModPlayer::HandlePataOneAward>},
    {On<&CModPlayer::HandleFinishAchieve>},
    {On<&CModPlayer::HandleAreaConfig>},
    {On<&CModPlayer::HandlePlayScrSceneEffect>},
    {On<&CModPlayer::HandleMonsterNearSay>},
    {On<&CModPlayer::HandlePata2ChallengeResult>},
    {On<&CModPlayer::HandlePata2StandLayer>},
    {On<&CModPlayer::HandlePata2PracticeResult>},
    {On<&CModPlayer::HandlePata2BaseInfo>},
    {On<&CModPlayer::HandlePata2AwardInfo>},
    {On<&CModPlayer::HandlePata2ClientOpRes>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;

void CModPlayer::Init() { RegistHandleCMD(kCmds); }

int CModPlayer::Request_LoginSDK()
{
    const PlatformAccount& account = CGamePro_Assets::m_Account;
    if (account.userId.empty()) {
        Ask(BOX_Warning, {"检测到您的平台信息不匹配，请重新登录"});
        return 0;
    }
    stage::Log::line("---s_szGameUser: %s----", P::s_szGameUser.c_str());
    stage::Log::line("---s_szUserID: %s----", P::s_szUserID.c_str());
    const std::string device = account.deviceId.size() > kLongestDevice ? "02:02:02:02:02" : account.deviceId;
    return Send<CMD_LoginSDK>(P::s_szGameUser, account.channel, P::s_szUserID, account.token, account.sign,
                              CPlatformHelper::sharedHelper()->GetVersion(), P::s_nLoginServerID, P::s_nTime,
                              account.osType, account.netType, P::s_szKey, device, account.packageName,
                              account.deviceName, account.deviceType, account.osVersion, P::s_nCombineServerID);
}

int CModPlayer::Request_Login(const std::string& account, const std::string& password, int server, int combined)
{
    if (account.empty() || password.empty()) {
        stage::Log::line("用户名和密码为空，请重新输入");
        return 0;
    }
    return Send<CMD_Login>(account, password, server, combined);
}

int CModPlayer::Request_Register(const std::string& account, const std::string& password)
{
    return Send<CMD_Register>(account, password);
}

int CModPlayer::Request_Kill_NPC(int npc, int x, int y) { return Send<CMD_Kill_NPC>(npc, x, y); }
int CModPlayer::RequestNPCTalk(int kind, int64_t npc, const std::string& answer, int value)
{
    return Send<CMD_NpcTalk>(kind, npc, answer, value);
}
int CModPlayer::Requset_StartPractice() { return Send<CMD_Start_Practice>(); }
int CModPlayer::Request_GatherMonster(int64_t plant, tagPOINT from)
{
    return Send<CMD_StartGather>(plant, from.x, from.y, 0);
}
int CModPlayer::Request_FuHuo(int mode) { return Send<CMD_FuHuo>(mode); }

int CModPlayer::Requset_UpDateBloodPool() { return Send<CMD_SysBloodPool>(); }
int CModPlayer::Request_EnterGame(int user, int role) { return Send<CMD_EnterGame>(user, role); }
int CModPlayer::Request_CrossServerLogin(const std::string& account, int server)
{
    return Send<CMD_CrossServerLogin>(account, server);
}
int CModPlayer::Request_ChangeJob(int job) { return Send<CMD_ChangeJob>(job); }

void CModPlayer::HandleCombatRankList(const strSendCombatTankingList& list)
{
    auto& players = RoleData<CombatRanking>().players;
    players.clear();
    for (const auto& player : list.CombatTankingArray)
        players.push_back({player.nRank, player.szName, player.SubData2, player.nPoint});
    Open(WND_CombatRankState);
}

int CModPlayer::Request_MessageBox(int64_t id, int answer, int echo) { return Send<CMD_MessageBox>(id, answer, echo); }

void CModPlayer::Handle_MessageBox(int64_t id, const std::string& text, const std::vector<std::string>& answers,
                                   int seconds, int echo, Skip, Skip, Skip, Skip, Skip, Skip)
{
    RoleData<ServerQuestion>() = {id, text, answers, seconds, echo};
    Open(WND_ServerMsgBoxState);
}

void CModPlayer::Handle_PackageInfo(Blob finished, Blob taken)
{
    RoleData<PackageAwards>().finished = finished;
    RoleData<PackageAwards>().taken = taken;
    if (UIManager()) UIManager()->SetEventTo(WND_MainState, UIEvent::UpdateAwardEffect);
}

int CModPlayer::Request_GetOnLineRewards() { return Send<CMD_OnLineRewards>(); }
void CModPlayer::Handle_OnLineRewards(int step) { RoleData<COnlineAward>().TimeIsUp(step); }
void CModPlayer::Handle_NextOnLineIndex(int step) { RoleData<COnlineAward>().Start(step); }
void CModPlayer::Handle_SetOnLineRewardData(int step, int spent) { RoleData<COnlineAward>().Start(step, spent); }
