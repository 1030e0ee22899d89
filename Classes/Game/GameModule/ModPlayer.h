// The own player, the account and its roles, and what changes on other characters.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"
#include "Game/Object/TileGrid.h"

class CObject_PlayerNPC;
struct SSkillCast;
struct Blob;
struct SelectRoleInfo;
struct Skip;
struct strActiveSendRankAward;
struct strActorNameColor;
struct strAreaConfig;
struct strBroadCastMsg;
struct strChangeActivityNotify;
struct strChangeActivityProgress;
struct strCloseActivityWind;
struct strCombatPKResult;
struct strCombatPowerInfo;
struct strCountDown;
struct strEnterActivityScene;
struct strFinishAchieve;
struct strFuBenPassReward;
struct strGetPlayerDetallInfo;
struct strGetPlayerInfo;
struct strMonsterNearSay;
struct strPaTaOptToClient;
struct strPata2AwardInfo;
struct strPata2BaseInfo;
struct strPata2ChallengeResult;
struct strPata2ClientOpRes;
struct strPata2Prctice;
struct strPata2StandLayer;
struct strPataFbAward;
struct strPataInitData;
struct strPataOneAward;
struct strPataSetState;
struct strPlayScrSceneEffect;
struct strResponseClearCombatCD;
struct strSendAddChallageTimes;
struct strSendChallageMemInfoList;
struct strSendChallageRecordList;
struct strSendCombatAwardInfoList;
struct strSendCombatAwardOnTime;
struct strSendCombatBaseInfo;
struct strSendCombatTankingList;
struct strSendImmediatelyAward;
struct strSendMyCombatAward;
struct strSendRefreshCombatPower;
struct strSendShowAwardBotton;
struct strSetExitSceneButtonState;

class CModPlayer : public CBaseModule {
public:
    void Init() override;

    int Request_LoginServer(); // as the player chose: with the typed account, or with the platform's
    int Request_LoginSDK();
    int Request_Login(const std::string& account, const std::string& password, int server, int combined);
    int Request_Register(const std::string& account, const std::string& password);
    int Request_EnterGame(int user, int role);
    int Request_CrossServerLogin(const std::string& account, int server);
    int Request_ChangeJob(int job);
    int Request_Kill_NPC(int npc, int x, int y); // by its template, and where
    int RequestNPCTalk(int kind, int64_t npc, const std::string& answer, int value);
    int Requset_StartPractice();
    int Request_GatherMonster(int64_t plant, tagPOINT from);
    int Request_FuHuo(int mode);                              // revives the own player
    int Requset_UpDateBloodPool();                            // heals him out of his store
    void RequestUseSkill(const SSkillCast& cast);             // of the own player
    int Request_GetDrawYB();                                  // the ingots that were paid for
    int Request_MessageBox(int64_t id, int answer, int echo); // of a question of the server
    int Request_GetOnLineRewards();
    int Request_OpenUI(int window) { return 0; } // the server has no use for it

    void Handle_MessageBox(int64_t id, const std::string& text, const std::vector<std::string>& answers, int seconds,
                           int echo, Skip, Skip, Skip, Skip, Skip, Skip);
    void Handle_PackageInfo(Blob finished, Blob taken);
    void Handle_OnLineRewards(int step);
    void Handle_NextOnLineIndex(int step);
    void Handle_SetOnLineRewardData(int step, int spent);
    void Handle_Login(int result, int user, Skip, Skip, const std::vector<SelectRoleInfo>& roles);
    void Handle_Register(int result);
    void Handle_LoginTimeInterval(int seconds);
    void Handle_NoWhiteNameTip(Skip);
    void Handle_SeverBreakNet();
    void Handle_Login_OutTime(FLASH_MSG*);

    void Handle_Obj_Dead(CObject_PlayerNPC& who, Skip, int sound);
    void Handle_SysBloodPool(int left, int gained);
    void Handle_DieMsg(Skip, const std::string& killer, Skip, Skip, int seconds, Skip, int value);
    void Handle_SetAttribInt(Skip, CObject_PlayerNPC& who, int attribute, int value);
    void Handle_ShowTipMsg(int places, const std::string& text);

    // Records
    void GetPlayerInfo(const strGetPlayerInfo&);
    void GetPlayerDetallInfo(const strGetPlayerDetallInfo&);
    void GetBroadCastMsg(const strBroadCastMsg&);
    void SetActorNameColor(const strActorNameColor&);
    void HandleCountDown(const strCountDown&);
    void HandleCombatPKResult(const strCombatPKResult&);
    void HandleChallageMemInfo(const strSendChallageMemInfoList&);
    void HandleCombatBaseInfo(const strSendCombatBaseInfo&);
    void HandleRefreshCombatPower(const strSendRefreshCombatPower&);
    void HandleClearCombatCD(const strResponseClearCombatCD&);
    void HandleCombatAwardInfoList(const strSendCombatAwardInfoList&);
    void HandleGetMyCombatAward(const strSendMyCombatAward&);
    void HandleSendShowAwardBotton(const strSendShowAwardBotton&);
    void HandleCombatRankList(const strSendCombatTankingList&);
    void HandleAddChallageTimes(const strSendAddChallageTimes&);
    void HandleSendChallageRecordList(const strSendChallageRecordList&);
    void HandleAfterCombatInfo(const strCombatPowerInfo&);
    void HandleCombatAwardInfo(const strSendCombatAwardOnTime&);
    void HandleActiveSendRankAward(const strActiveSendRankAward&);
    void HandleEnterActivityScene(const strEnterActivityScene&);
    void HandleChangeActivityProgres(const strChangeActivityProgress&);
    void HandleChangeActivityNotify(const strChangeActivityNotify&);
    void HandleCloseActivityWind(const strCloseActivityWind&);
    void HandleSetExitSceneButtonState(const strSetExitSceneButtonState&);
    void HandleFuBenPassReward(const strFuBenPassReward&);
    void HandlePataInitData(const strPataInitData&);
    void HandlePataFbAward(const strPataFbAward&);
    void HandleSendImmediatelyAward(const strSendImmediatelyAward&);
    void HandlePaTaOptToClient(const strPaTaOptToClient&);
    void HandlePataSetState(const strPataSetState&);
    void HandlePataOneAward(const strPataOneAward&);
    void HandleFinishAchieve(const strFinishAchieve&);
    void HandleAreaConfig(const strAreaConfig&);
    void HandlePlayScrSceneEffect(const strPlayScrSceneEffect&);
    void HandleMonsterNearSay(const strMonsterNearSay&);
    void HandlePata2ChallengeResult(const strPata2ChallengeResult&);
    void HandlePata2StandLayer(const strPata2StandLayer&);
    void HandlePata2PracticeResult(const strPata2Prctice&);
    void HandlePata2BaseInfo(const strPata2BaseInfo&);
    void HandlePata2AwardInfo(const strPata2AwardInfo&);
    void HandlePata2ClientOpRes(const strPata2ClientOpRes&);
};
CModPlayer* ModPlayer();
