// Activities, events and their rewards. Where a request takes an entry, 0 asks how it stands; another one takes its
// award. Response_… and Requset_… ask the server, too, as Request_… does.
#pragma once

enum MAIL : int { MAIL_Read = 1, MAIL_TakeItems, MAIL_Delete, MAIL_New }; // the last one is only the server's

enum PATA : int {   // orders in the first tower
    PATA_Enter = 1, // a floor
    PATA_Sweep,     // a floor, so many times
    PATA_BuyTimes,  // how many
    PATA_EndSweep,
    PATA_FinishSweep, // at once, for ingots
    PATA_Challenge,   // the master of a floor
};
enum PATA2 : int { // and in the second one
    PATA2_Open = 1,
    PATA2_Refresh, // 1: he pays for it
    PATA2_Sweep,   // 1: he was asked
    PATA2_StopSweep,
    PATA2_Challenge, // the floor; the third is 1 when he was asked
};
enum PATA2_CARD : int { CARD_OfRow = 1, CARD_OfVip }; // the former are counted from 0, the latter from 1

class CModActive {
public:
    // ModActive.cpp
    int Request_Interact(int kind, const std::string& player);
    int Request_SecKillAchieve(int entry);
    int Request_ZhuMoJieZhen(int award,
                             const std::vector<int64_t>& items); // recycles equipment; award 2 is the double one
    int Request_BreakGeneralEquip(const std::vector<int64_t>& items);
    int Request_PlayerChangeName(int64_t item, const std::string& name);
    int Request_FastFinishActive(int activity, int times, const std::string& name);
    int Request_MoreGetActive(int activity, int times, const std::string& name);
    int Request_NetCheck(int value = 1);

    // ModActiveAirPlane.cpp
    int Request_PlayAirPlane(int item);                                       // 0: without one
    int Request_SetAirPlane(int64_t score, int large, int middle, int small); // and how many of each he has shot down
    int Request_FinishAirPlane(int award);
    int Request_GetAirPlaneTime();
    int Request_GetAirPlaneBeanItem();

    // ModActiveArena.cpp
    int Request_ChallageMemInfoList();    // rivals
    int Request_CombatPKStart(int rival); // a fight
    int Request_SendAddChallageTimes();
    int Request_OnClearCD();
    int Request_SendRefreshCombatPower(int kind); // 1 to 3, the dearer the better
    int Request_MyCombatAward();
    int Request_ChallageRecord();
    int Request_GetCombatRanking(int first, int last);

    // ModActiveCastle.cpp
    int Request_SBKPosActors(); // who holds it
    int Request_CombineFirstSbkData();
    int Request_CombineDefendSbkData();

    // ModActiveCodes.cpp
    int Request_ValidateCode(int kind, const std::string& code);
    int Request_ValidateCardFlag();

    // ModActiveEggs.cpp
    int Request_OpenGoldEgg(int count);
    int Request_GetGoldEggLog();

    // ModActiveEvents.cpp
    int Request_GetTenDaysAward(int entry);
    int Request_GetOpenServiceAward();
    int Request_GetNewActivityAward(int kind, int step);
    int Request_GetNewActivityData(int kind);
    int Request_ClosedBetaTest(int entry); // -1 asks
    int Request_GetChristmasWelfareAward();
    int Request_GetNewYearWelfareAward();
    int Request_ExchangeStata();
    int Request_ExchangeFetchAward(int entry);
    int Request_ExchangeAwardList();
    int Request_GetCombineDaysAwardName();
    int Request_SystemLead(int entry);
    int Request_OpenServerConditon();
    int Request_XunbaoYouli(int entry);
    int Requset_LoginAwardList();
    int Requset_NewActiviyData();
    int Requset_FestivalActiveAwardList();

    // ModActiveGifts.cpp
    int Request_LuckyGift(int entry);
    int Request_SendTransferLottery(int draws);
    int Request_SendTransferInfo();
    int Request_SendTransferFlashInfo();
    int Request_CombineGift(int entry);
    int Request_DiscountItem(int entry); // 1: other wares
    int Request_BuyDiscountItem(int item, int count, int moneyType);
    int Requset_VIPAwardList();
    int Request_GetNewManWelfare(int entry);

    // ModActiveHonour.cpp
    int Response_OpenHumor(int value = 1); // the bonus, for a time
    int Response_UpGrandHumor();           // his next level

    // ModActiveInvest.cpp
    int Request_Invest(int plan);
    int Request_GetInvestAward(int plan, int step);
    int Requset_InvestAwardList();

    // ModActiveLock.cpp: -1 for what can't be a password or an answer
    int Request_SetActorArchivePwd(const std::string& password);
    int Request_ChangeArchivePwd(int question, const std::string& answer, const std::string& password);
    int Request_RemoveArchive(const std::string& password);
    int Request_PwdQuestion(int question1, const std::string& answer1, int question2, const std::string& answer2,
                            int question3, const std::string& answer3);
    int Request_ReplyQuestion(int mode, int question, const std::string& answer);
    int Request_DeleteArchivePwd(const std::string& password);
    int Request_GetQuestions();

    // ModActiveMail.cpp
    int Request_UpdataEmailOpFlag(MAIL operation, const std::vector<int64_t>& mails);

    // ModActiveNews.cpp
    int Request_GetWorldLevel();
    int Request_GetUpdateTips();
    int Request_GetActivityTips();
    int Request_PostType();

    // ModActiveOffline.cpp
    int Request_GetOutLineExp(int choice, int value);
    int Request_ProOffLineMsg(int64_t id);
    int Request_ProOffLineMsgType(int kind);
    int Request_GetLogOutExp(); // what was earned while he was away

    // ModActiveRanks.cpp
    int Request_KillEnemyRanking();
    int Request_WuYiPointRanking();
    int Request_BossDangerRanking();

    // ModActiveRecharge.cpp
    int Request_GetDayRechargeData();
    int Request_GetIngotCostAward(int entry);
    int Request_GetIngotExtractionAward(int entry);
    int Request_GetDayAward();
    int Request_GetNewYearGifAward();
    int Request_GetChristmasGifAward();
    int Request_GetChrageRanking();
    int Request_GetAppstoreChargeExpert(int entry);
    int Request_GetAppstoreConsumeExpert(int entry);
    int Request_GetDrawYbDayAward(int entry);
    int Request_GetAppDrawYbSendGiftItem();
    int Request_ChargeReturn();
    int Request_DrawYbRebate(int entry);
    int Request_CircleCharge(int entry);
    int Request_CircleChargeAwardinfo();
    int Request_CombineFirstRechargeFlag();
    int Request_CombineFirstRechargeFetchAward();
    int Request_CombineFirstRechargeAwardList();
    int Request_CostReturnAward();
    int Request_DayRecharge(int entry);
    int Request_FiveStarAwardList(int kind);
    int Request_LastChargeExpertList(int kind); // 1: who recharged most, 2: who spent most

    // ModActiveRedPacket.cpp
    int Request_RedPacketList();
    int Request_ProvideRedPacket(int scope, int ingots, int shares); // 0: for everybody, 1: for his guild
    int Request_RobRedpack(int packet);
    int Request_RedPacketDetail(int packet);
    int Request_DeleteRedPacket(const std::vector<int>& packets);

    // ModActiveSalary.cpp
    int Request_CheckIns();
    int Request_GetActvityAward(int tier);
    int Response_GetSalaryInfo();
    int Response_GetSalary();
    int Response_GetSignItems(int tier); // 1 to 5: for signing in so often

    // ModActiveSale.cpp
    int Request_GetSeckillActiveInfo();
    int Request_SeckillActive(int entry, int useIngots, int way); // way 1: this one, 3 and 4: all

    // ModActiveTower.cpp
    int Request_OpenPataSystem(); // asks how it stands
    int Request_Pata(PATA order, int value = 0, int times = 0);
    int Request_Pata2(PATA2 order, int first = 0, int second = 0, int third = 0);
    int Request_Pata2Card(PATA2_CARD kind, int card);
    int Request_FastPKOver();                // ends the fight that he watches
    int Request_GetFbPassAward(int dungeon); // what the wheel has drawn

    // ModActiveWorldCup.cpp
    int Request_GetAllWorldCupTeamInfor();
    int Request_GetMyWorldCupTeamInfor();
    int Request_CathecticWorldCup(int team, int amount);
    int Request_GetWorldCupAwards();

    // ModActiveWorship.cpp
    int Request_MoBaiOrBiShi(int worship); // 0: scorn
    int Request_MoBaiRefreshRate(int mode, int rate);
    int Request_AddMoBaiTimes();
};
CModActive* ModActive();
