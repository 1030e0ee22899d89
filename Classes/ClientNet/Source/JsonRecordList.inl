// Every record of the JSON channel: RECORD(id, name, its fields in wire order), an element above the records that hold it.
// Define RECORD, INT, LONG, FLOAT, BYTE, TEXT (each: name; a text also the most bytes that the server takes) and
// ROWS (element, name), then include; the end undefines them.

// Character and scene
RECORD(0, strBuff, INT(nBuffID))
RECORD(1, strEnterTown,
    INT(bFuBen) INT(nPID) INT(nJob) TEXT(szName) TEXT(szMapFileName) TEXT(szSceneName) INT(nSpeed) INT(sX) INT(sY)
    INT(nClothesID) INT(nWeaponID) INT(nRideModelID) INT(nSwingModelID) INT(nLastTownID) INT(nHp) INT(nMaxHp) INT(nMp)
    INT(nMaxMp) INT(nSex) ROWS(strBuff, BuffArray) INT(nVocation) TEXT(szFactionName) INT(faction_id) INT(sceneWidth)
    INT(sceneHeight) INT(nLukyTableFreeCount) LONG(lHandleID) INT(nLevel))
RECORD(2, strGetPlayerInfo,
    LONG(nHandle) TEXT(szName) INT(nLevel) INT(nNonBindCoin) LONG(nBindCoin) INT(nHp) INT(nMaxHp) INT(nMp) INT(nMaxMp)
    INT(sceneID) INT(nVipFlag) INT(nGmLevel) INT(nSex) INT(nBagActNum) INT(nWareHouseActNum) INT(nShaBaKeFactionID)
    INT(nVocation) INT(nCircle) INT(nIngot) INT(nBindIngot) INT(nStatue))
RECORD(3, strGetPlayerDetallInfo,
    LONG(nHandle) INT(nMinPhyAttack) INT(nMaxPhyAttack) INT(nMinMagicAttack) INT(nMaxMagicAttack) INT(nMinDoxiAttack)
    INT(nMaxDoxiAttack) INT(nMinPhyDefense) INT(nMaxPhyDefense) INT(nMinMagicDefense) INT(nMaxMagicDefense)
    INT(nHitValue) INT(nDoValue) INT(nLuck) INT(nCurse) INT(nWareCoin) INT(nWareGold) INT(nHonour) INT(nPKValue)
    INT(nCircle_Soul) INT(nCharmValue) INT(nMagicPower) INT(nCombatPower) INT(nAnger) INT(nRideID) LONG(nWorkDay_1)
    LONG(nWorkDay_2) LONG(nWorkDay_3) INT(nActvity) INT(nCheckins) INT(nSignIn) FLOAT(fMagicHitRate)
    FLOAT(fMagicDogeRate) FLOAT(fToxicDogeRate) FLOAT(fHpRenew) FLOAT(fMpRenew) FLOAT(fToxicRenew) INT(nIdentifyTimes)
    INT(nStorePoint) INT(nPkMode) INT(nDiamondCombatValue) INT(nDiamondHeroCombatValue) INT(nSocialMask) LONG(lExp)
    LONG(lMaxExp) INT(nAirPlaneBean) LONG(nIngotInvestTime) LONG(nRideInvestTime) LONG(nStoneInvestTime)
    LONG(nSwingInvestTime) INT(nIngotInvestFlag) INT(nRideInvestFlag) INT(nStoneInvestFlag) INT(nSwingInvestFlag)
    TEXT(depotLockPwd) INT(nAchievePoint) INT(nGMLevel) INT(nHonourLevel) INT(nHonourUseLevel) INT(nMaxAirPlaneScore)
    TEXT(strAccount) INT(nOnlineTime))
RECORD(4, strSorvanMoveTo)
RECORD(5, strSignUpGuildWar, INT(nCmd))
RECORD(6, strBroadCastMsg, TEXT(szTipMsg) INT(nType))
RECORD(7, strActorNameColor, LONG(nHandle) INT(nColor))
RECORD(8, strSbkStartMsg)
RECORD(9, strChangeName)

// Castle and guild war
RECORD(10, strAttackGuild, TEXT(szDefendGuild))
RECORD(11, strSignUpGuildList, INT(noGuild) BYTE(nType) TEXT(defendGuild) ROWS(strAttackGuild, AttackGuildArray))
RECORD(12, strRequestAttackGuild)
RECORD(13, strRequestSBKInfo)
RECORD(14, strResponseSBKInfo, ROWS(strSignUpGuildList, todayAndtomorrowGuildArray))
RECORD(15, strSBKBaseItemInfo, INT(nRank) TEXT(szName) INT(nItemNum))
RECORD(16, strSBKBaseInfo, ROWS(strSBKBaseItemInfo, BaseItemArray) TEXT(szSbkGuild))
RECORD(17, strCountDown, INT(nTime))
RECORD(18, strGetSbkWeal)
RECORD(19, strSbkDefendInfo, BYTE(nType) INT(nGuildId) TEXT(szGuildName) INT(nTimes))
RECORD(20, strSetSbkPostion, INT(nCmd) TEXT(szParam, 63) INT(nParam))
RECORD(21, strTaxing, INT(curWorldNum) INT(nTaxing) INT(maxTaxing) INT(nRate) INT(rData))

// Arena of combat power
RECORD(22, strStartChallage)
RECORD(23, strCombatPKAwardArray, INT(nType) INT(nCount))
RECORD(24, strAttackArray, INT(isMy) INT(nSkillID) INT(nEffectID) INT(nHurtNum) INT(nBaoJi))
RECORD(25, strTeamInfo, INT(nModelId) INT(nWeaper) INT(nBlood) INT(nIcon) INT(nSex) TEXT(szName))
RECORD(26, strCombatPKResult,
    INT(nIndex) ROWS(strTeamInfo, TeamArray) ROWS(strAttackArray, attackArray) ROWS(strCombatPKAwardArray, AwardArray))
RECORD(27, strGetChallageMemInfo)
RECORD(28, strSendChallageMemInfo,
    INT(nId) INT(nStartIndex) INT(nWeaponApper) INT(nLevel) TEXT(szName) INT(nIcon) INT(nSex) INT(nModeId))
RECORD(29, strSendChallageMemInfoList, ROWS(strSendChallageMemInfo, CombatChallageMemArray))
RECORD(30, strGetCombatBaseInfo)
RECORD(31, strSendCombatBaseInfo,
    INT(nRank) INT(nChallageWinTimes) INT(nCurTimes) INT(nMaxChallageTimes) INT(nNextChanllageTime) INT(nAdditionTime)
    INT(nMaxRefreshTimes) INT(nBAddTimesFlag) INT(nBRefreshFlag))
RECORD(32, strAddChallagePower)
RECORD(33, strSendRefreshCombatPower, INT(curTimes) INT(randCnt) INT(addPower) INT(maxChallageTimes))
RECORD(34, strClearCombatCD)
RECORD(35, strResponseClearCombatCD)
RECORD(36, strGetRankingInfoAndAward)
RECORD(37, strAwardInfo, INT(awardType) INT(nAward))
RECORD(38, strSendCombatAwardInfo, INT(nRank) TEXT(szName) ROWS(strAwardInfo, AwardList))
RECORD(39, strSendCombatAwardInfoList, ROWS(strSendCombatAwardInfo, CombatAwardInfoArray))
RECORD(40, strGetMyRankingAward)
RECORD(41, strSendMyCombatAward)
RECORD(42, strSendShowAwardBotton, INT(nRanking))
RECORD(43, strCombatCurRank)
RECORD(44, strGetCombatTanking)
RECORD(45, strSendCombatTanking, INT(nRank) TEXT(szName) INT(SubData2) INT(nPoint) INT(nId))
RECORD(46, strSendCombatTankingList, INT(curPage) INT(totalPage) ROWS(strSendCombatTanking, CombatTankingArray))
RECORD(47, strAddChallageTimes)
RECORD(48, strSendAddChallageTimes, INT(nLeftTimes))
RECORD(49, strGetChallageRecord)
RECORD(50, strSendChallageRecord,
    INT(nResult) INT(nTime) INT(nActorId) INT(nRanking) TEXT(szName) INT(aValue) INT(bValue) INT(cValue))
RECORD(51, strSendChallageRecordList, ROWS(strSendChallageRecord, RecordArray))
RECORD(52, strCombatPowerInfo, INT(nAdditionTimes) INT(nFreshCombatType) INT(nAdditionPower))
RECORD(53, strCombatAwardInfo, INT(nType) INT(nCount))
RECORD(54, strSendCombatAwardOnTime, INT(nLeftTime) ROWS(strCombatAwardInfo, CombatAwardArray))
RECORD(55, strActiveSendRankAward, INT(nLeftTime) ROWS(strCombatAwardInfo, CombatAwardArray))

// Activity scenes and dungeon rewards
RECORD(56, strProgress, INT(nProgress))
RECORD(57, strProgressTitle, TEXT(szProgressTitle))
RECORD(58, strEnterActivityScene,
    TEXT(szName) INT(nTime) ROWS(strProgressTitle, szFbProgressTitles) ROWS(strProgress, szFbProgressList)
    TEXT(szFbProgressTips))
RECORD(59, strChangeActivityProgress, ROWS(strProgress, szFbProgressList))
RECORD(60, strChangeActivityNotify, TEXT(szFbProgressTips))
RECORD(61, strCloseActivityWind)
RECORD(62, strSetExitSceneButtonState, BYTE(isopen))
RECORD(63, strRewardItem, INT(itemType) INT(itemID) INT(itemQulity) INT(itemStrong) INT(itemBind) INT(itemCount))
RECORD(64, strFuBenPassReward, TEXT(szTitle) INT(nFbID) ROWS(strRewardItem, itemVec) INT(nRandIndex))

// Tower
RECORD(65, strMiscSystem)
RECORD(66, strPataRankItem, INT(nRank) INT(nID) TEXT(szName) INT(point))
RECORD(67, strPataFbInfo, INT(fubenId) TEXT(masterName))
RECORD(68, strPataInitData,
    INT(nMyRank) INT(nMyPoint) INT(useTimes) INT(allTimes) ROWS(strPataFbInfo, arrfbInfo)
    ROWS(strPataRankItem, arrPataRank))
RECORD(69, strPataFbAwardItem, INT(nType) INT(nId) INT(nCount))
RECORD(70, strPataFbAward, ROWS(strPataFbAwardItem, arrAwardItem))
RECORD(71, strPataPassFbAward, INT(nIndex) ROWS(strPataFbAwardItem, arrAwardItem))
RECORD(72, strSendImmediatelyAward, INT(nTimes) ROWS(strPataPassFbAward, arrPassFbAwardItem))
RECORD(73, strPaTaOptToClient, INT(nCmd) INT(nParam1) INT(nParam2))
RECORD(74, strPataSetState, INT(nFbID) INT(selectTimes) INT(diffSecs) ROWS(strPataPassFbAward, arrPassTimes))
RECORD(75, strPataOneAward, INT(nIndex) ROWS(strPataFbAwardItem, arrAwardItem))
RECORD(76, strPataSystem)

// Achievements, areas, effects
RECORD(77, strFinishAchieve, INT(nAchieveId) INT(nBadgeId))
RECORD(78, strAreaConfig, TEXT(szName))
RECORD(79, strPlayScrSceneEffect, INT(nEffectID) INT(nSec) INT(nX) INT(nY))
RECORD(80, strMonsterNearSay, LONG(nPID) TEXT(szContent))
RECORD(81, strSendSbkKillTips)
RECORD(82, strSendSbkKillRank)

// Second tower
RECORD(83, strPata2Partner, INT(nPartnerID) INT(nFragment) INT(nTime) INT(nLevel))
RECORD(84, strClientRequestPata2Op, INT(nOpID) INT(nParam1) INT(nParam2) INT(nParam3))
RECORD(86, strAction, INT(nBeAttackID) INT(nSkillID) INT(nEffectID) INT(nHurtNum) INT(nLeftBlood) INT(nBaoJi))
RECORD(87, strBattleUnitInfo,
    TEXT(szName) INT(nID) INT(nType) INT(nModelID) INT(nWeaponID) INT(nPos) INT(nDir) INT(nHp) INT(nPower)
    ROWS(strAction, arrAction))
RECORD(85, strPata2ChallengeResult,
    INT(isChallengeWin) INT(nPassLayer) INT(nStandLayer) ROWS(strBattleUnitInfo, m_challengeTeam)
    ROWS(strBattleUnitInfo, m_bechallengeTeam) ROWS(strRewardItem, m_arrAward))
RECORD(88, strPata2StandLayer, INT(nStandLayerID) INT(nLeftRefreshTimes) INT(nNextRefreshYuanBao))
RECORD(89, strPata2Prctice, INT(nStandLayer) ROWS(strRewardItem, m_arrDrops) INT(nIsPractice))
RECORD(90, strPata2BaseInfo,
    INT(nPata2jf) INT(nPata2jflevel) INT(nPata2PassLayer) INT(nPata2StandLayer) INT(nLeftPata2RefreshTimes)
    INT(nNextLeftRefreshTimes) INT(nPata2leftimes) INT(nPata2maxtimes) INT(nPata2partnerlevel)
    ROWS(strPata2Partner, arrayPartner) INT(nIsPractice))
RECORD(91, strPata2AwardItem, INT(isGain) INT(nType) INT(nId) INT(nCount))
RECORD(92, strPata2AwardInfo, ROWS(strPata2AwardItem, m_arrPata2Award))
RECORD(93, strPata2GetAward, INT(nCardAwardType) INT(nCardAwardIndex))
RECORD(94, strPata2OffLineDrops)
RECORD(95, strPata2ClientOpRes, INT(nOpResID) INT(nParam1))

// Reserved
RECORD(96, strLogin)
RECORD(97, strLoginResult)
RECORD(98, strDrawYB)
RECORD(99, strResponseDrawYB)
RECORD(100, strClientDrawYB)
RECORD(101, strLoginError)

#undef RECORD
#undef INT
#undef LONG
#undef FLOAT
#undef BYTE
#undef TEXT
#undef ROWS
