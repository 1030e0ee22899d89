// Activities, events and their rewards.
#pragma once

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

class CModActive {
public:
    // ModActive.cpp
    int Request_GetWorldLevel();
    int Request_PostType();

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
    int Request_ValidateCardFlag();

    // ModActiveEggs.cpp

    // ModActiveEvents.cpp
    int Request_OpenServerConditon();
    int Requset_NewActiviyData();
    int Requset_FestivalActiveAwardList();
    int Requset_LoginAwardList();
    int Request_ClosedBetaTest(int entry);
    int Request_XunbaoYouli(int entry);

    // ModActiveGifts.cpp
    int Requset_VIPAwardList();
    int Request_GetNewManWelfare(int entry);

    // ModActiveInvest.cpp
    int Requset_InvestAwardList();

    // ModActiveLock.cpp

    // ModActiveMail.cpp

    // ModActiveNews.cpp
    int Request_GetUpdateTips();

    // ModActiveOffline.cpp
    int Request_GetLogOutExp(); // what was earned while he was away

    // ModActiveRanks.cpp
    int Request_KillEnemyRanking();
    int Request_WuYiPointRanking();
    int Request_BossDangerRanking();

    // ModActiveRecharge.cpp
    int Request_ChargeReturn();
    int Request_CostReturnAward();
    int Request_DayRecharge(int entry);
    int Request_GetDrawYbDayAward(int entry);
    int Request_GetAppstoreChargeExpert(int entry);
    int Request_GetAppstoreConsumeExpert(int entry);
    int Request_GetIngotExtractionAward(int entry);
    int Request_CombineFirstRechargeFlag();

    // ModActiveRedPacket.cpp

    // ModActiveSalary.cpp
    int Response_GetSalaryInfo();

    // ModActiveSale.cpp
    int Request_GetSeckillActiveInfo();

    // ModActiveTower.cpp
    int Request_OpenPataSystem(); // asks how it stands
    int Request_Pata(PATA order, int value = 0, int times = 0);
    int Request_Pata2(PATA2 order, int first = 0, int second = 0, int third = 0);
    int Request_FastPKOver();                // ends the fight that he watches
    int Request_GetFbPassAward(int dungeon); // what the wheel has drawn

    // ModActiveWorldCup.cpp
    int Request_GetAllWorldCupTeamInfor();
    int Request_GetMyWorldCupTeamInfor();
    int Request_CathecticWorldCup(int team, int amount);
    int Request_GetWorldCupAwards();

    // ModActiveWorship.cpp
};
CModActive* ModActive();
