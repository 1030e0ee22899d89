// Activities, events and their rewards.
#pragma once

class CModActive {
public:
    // ModActive.cpp
    int Request_GetWorldLevel();
    int Request_PostType();

    // ModActiveAirPlane.cpp

    // ModActiveArena.cpp
    int Request_ChallageMemInfoList();
    int Request_GetCombatRanking(int first, int last);

    // ModActiveCastle.cpp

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
    int Request_OpenPataSystem(int op, int a, int b, int c);

    // ModActiveWorldCup.cpp

    // ModActiveWorship.cpp
};
CModActive* ModActive();
