// What is called already but not built yet, one line each. Whoever builds a piece deletes its lines here.
#include "NotYet.h"

#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Load/VersionCheck.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_CharCreate.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/ChatState.h"
#include "Engine/UI/UIState/Expression.h"
#include "Engine/UI/UIState/OpenSystemState.h"
#include "Engine/UI/UIState/ShieldState.h"
#include "Engine/UI/UIState/SkillBoxBarState.h"
#include "Engine/UI/UIState/UpNoticeState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModFaction.h"
#include "Game/GameModule/ModMission.h"
#include "Game/GameModule/ModPet.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/ModTown.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/ActionStatus.h"
#include "Game/Object/AutoFight.h"
#include "Game/Object/Character.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/CrossMapWalk.h"
#include "Game/Object/FlightPath.h"
#include "Game/Object/FloatingNumber.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/HeroAttrib.h"
#include "Game/Object/HeroSystem.h"
#include "Game/Object/HpBar.h"
#include "Game/Object/HudData.h"
#include "Game/Object/ItemBox.h"
#include "Game/Object/MapLoad.h"
#include "Game/Object/NGuideMgr.h"
#include "Game/Object/Object.h"
#include "Game/Object/ObjectCommand.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/OverheadName.h"
#include "Game/Object/PaoShangMgr.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/PlayerNPC.h"
#include "Game/Object/PlayerOther.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Skill.h"
#include "Game/Object/SpecialNPC.h"
#include "Game/Object/Surface.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/TelePort.h"
#include "Game/Object/WorldManager.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Inside.h"

// clang-format off
void CModPlayer::GetPlayerInfo(const strGetPlayerInfo&) NOT_YET(CModPlayer::GetPlayerInfo)
void CModPlayer::GetPlayerDetallInfo(const strGetPlayerDetallInfo&) NOT_YET(CModPlayer::GetPlayerDetallInfo)
void CModPlayer::GetBroadCastMsg(const strBroadCastMsg&) NOT_YET(CModPlayer::GetBroadCastMsg)
void CModPlayer::SetActorNameColor(const strActorNameColor&) NOT_YET(CModPlayer::SetActorNameColor)
void CModPlayer::HandleCountDown(const strCountDown&) NOT_YET(CModPlayer::HandleCountDown)
void CModPlayer::HandleCombatPKResult(const strCombatPKResult&) NOT_YET(CModPlayer::HandleCombatPKResult)
void CModPlayer::HandleChallageMemInfo(const strSendChallageMemInfoList&) NOT_YET(CModPlayer::HandleChallageMemInfo)
void CModPlayer::HandleCombatBaseInfo(const strSendCombatBaseInfo&) NOT_YET(CModPlayer::HandleCombatBaseInfo)
void CModPlayer::HandleRefreshCombatPower(const strSendRefreshCombatPower&) NOT_YET(CModPlayer::HandleRefreshCombatPower)
void CModPlayer::HandleClearCombatCD(const strResponseClearCombatCD&) NOT_YET(CModPlayer::HandleClearCombatCD)
void CModPlayer::HandleCombatAwardInfoList(const strSendCombatAwardInfoList&) NOT_YET(CModPlayer::HandleCombatAwardInfoList)
void CModPlayer::HandleGetMyCombatAward(const strSendMyCombatAward&) NOT_YET(CModPlayer::HandleGetMyCombatAward)
void CModPlayer::HandleSendShowAwardBotton(const strSendShowAwardBotton&) NOT_YET(CModPlayer::HandleSendShowAwardBotton)
void CModPlayer::HandleCombatRankList(const strSendCombatTankingList&) NOT_YET(CModPlayer::HandleCombatRankList)
void CModPlayer::HandleAddChallageTimes(const strSendAddChallageTimes&) NOT_YET(CModPlayer::HandleAddChallageTimes)
void CModPlayer::HandleSendChallageRecordList(const strSendChallageRecordList&) NOT_YET(CModPlayer::HandleSendChallageRecordList)
void CModPlayer::HandleAfterCombatInfo(const strCombatPowerInfo&) NOT_YET(CModPlayer::HandleAfterCombatInfo)
void CModPlayer::HandleCombatAwardInfo(const strSendCombatAwardOnTime&) NOT_YET(CModPlayer::HandleCombatAwardInfo)
void CModPlayer::HandleActiveSendRankAward(const strActiveSendRankAward&) NOT_YET(CModPlayer::HandleActiveSendRankAward)
void CModPlayer::HandleEnterActivityScene(const strEnterActivityScene&) NOT_YET(CModPlayer::HandleEnterActivityScene)
void CModPlayer::HandleChangeActivityProgres(const strChangeActivityProgress&) NOT_YET(CModPlayer::HandleChangeActivityProgres)
void CModPlayer::HandleChangeActivityNotify(const strChangeActivityNotify&) NOT_YET(CModPlayer::HandleChangeActivityNotify)
void CModPlayer::HandleCloseActivityWind(const strCloseActivityWind&) NOT_YET(CModPlayer::HandleCloseActivityWind)
void CModPlayer::HandleSetExitSceneButtonState(const strSetExitSceneButtonState&) NOT_YET(CModPlayer::HandleSetExitSceneButtonState)
void CModPlayer::HandleFuBenPassReward(const strFuBenPassReward&) NOT_YET(CModPlayer::HandleFuBenPassReward)
void CModPlayer::HandlePataInitData(const strPataInitData&) NOT_YET(CModPlayer::HandlePataInitData)
void CModPlayer::HandlePataFbAward(const strPataFbAward&) NOT_YET(CModPlayer::HandlePataFbAward)
void CModPlayer::HandleSendImmediatelyAward(const strSendImmediatelyAward&) NOT_YET(CModPlayer::HandleSendImmediatelyAward)
void CModPlayer::HandlePaTaOptToClient(const strPaTaOptToClient&) NOT_YET(CModPlayer::HandlePaTaOptToClient)
void CModPlayer::HandlePataSetState(const strPataSetState&) NOT_YET(CModPlayer::HandlePataSetState)
void CModPlayer::HandlePataOneAward(const strPataOneAward&) NOT_YET(CModPlayer::HandlePataOneAward)
void CModPlayer::HandleFinishAchieve(const strFinishAchieve&) NOT_YET(CModPlayer::HandleFinishAchieve)
void CModPlayer::HandleAreaConfig(const strAreaConfig&) NOT_YET(CModPlayer::HandleAreaConfig)
void CModPlayer::HandlePlayScrSceneEffect(const strPlayScrSceneEffect&) NOT_YET(CModPlayer::HandlePlayScrSceneEffect)
void CModPlayer::HandleMonsterNearSay(const strMonsterNearSay&) NOT_YET(CModPlayer::HandleMonsterNearSay)
void CModPlayer::HandlePata2ChallengeResult(const strPata2ChallengeResult&) NOT_YET(CModPlayer::HandlePata2ChallengeResult)
void CModPlayer::HandlePata2StandLayer(const strPata2StandLayer&) NOT_YET(CModPlayer::HandlePata2StandLayer)
void CModPlayer::HandlePata2PracticeResult(const strPata2Prctice&) NOT_YET(CModPlayer::HandlePata2PracticeResult)
void CModPlayer::HandlePata2BaseInfo(const strPata2BaseInfo&) NOT_YET(CModPlayer::HandlePata2BaseInfo)
void CModPlayer::HandlePata2AwardInfo(const strPata2AwardInfo&) NOT_YET(CModPlayer::HandlePata2AwardInfo)
void CModPlayer::HandlePata2ClientOpRes(const strPata2ClientOpRes&) NOT_YET(CModPlayer::HandlePata2ClientOpRes)

CHeroSystem* GetHeroSystem() NOT_YET_GIVES(GetHeroSystem, &Neutral<CHeroSystem&>())
int CHeroSystem::GetFirstHeroID() const NOT_YET(CHeroSystem::GetFirstHeroID)
int CNGuideMgr::GetDoingGuide() NOT_YET_GIVES(CNGuideMgr::GetDoingGuide, -1)
void CNGuideMgr::CreateGuide(int, int, int, int) NOT_YET(CNGuideMgr::CreateGuide)
void CNGuideMgr::OnShowEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowEvent)
void CNGuideMgr::OnShowOrHideEndEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowOrHideEndEvent)
bool CNGuideMgr::OnEvent(const UIEventEx&, CState&, CUIObject*) NOT_YET_GIVES(CNGuideMgr::OnEvent, true)

void COpenSystemState::registerAllCallFunc() NOT_YET(COpenSystemState::registerAllCallFunc)
void COpenSystemState::PlayEffect() NOT_YET(COpenSystemState::PlayEffect)
stage::Vec COpenSystemState::GetEndPosition() const NOT_YET(COpenSystemState::GetEndPosition)
void CShieldState::registerAllCallFunc() NOT_YET(CShieldState::registerAllCallFunc)
void CShieldState::NextAction() NOT_YET(CShieldState::NextAction)
void CShieldState::HidePoem() NOT_YET(CShieldState::HidePoem)
void CSkillBoxBarState::registerAllCallFunc() NOT_YET(CSkillBoxBarState::registerAllCallFunc)
void CSkillBoxBarState::SetSliderStatus() NOT_YET(CSkillBoxBarState::SetSliderStatus)
CChatState* ChatState() NOT_YET_GIVES(ChatState, &Neutral<CChatState&>())
std::string CChatState::ParseEquipName(const std::string&, bool) NOT_YET(CChatState::ParseEquipName)
std::string CChatState::ParseItemName(const std::string&) NOT_YET(CChatState::ParseItemName)
CExpression* Expression() NOT_YET_GIVES(Expression, &Neutral<CExpression&>())
std::string CExpression::FormatString(const std::string& place) NOT_YET_GIVES(CExpression::FormatString, place)
bool IsNoShowAgain(BOX) NOT_YET(IsNoShowAgain)
bool IsShowing(BOX) NOT_YET(IsShowing)
CGuildSystem* GetGuildSystem() NOT_YET_GIVES(GetGuildSystem, &Neutral<CGuildSystem&>())
void CGuildSystem::Release() NOT_YET(CGuildSystem::Release)
CChatSystem* GetChatSystem() NOT_YET_GIVES(GetChatSystem, &Neutral<CChatSystem&>())
void CChatSystem::Release() NOT_YET(CChatSystem::Release)
CFriendSystem* GetFriendSystem() NOT_YET_GIVES(GetFriendSystem, &Neutral<CFriendSystem&>())
void CFriendSystem::Release() NOT_YET(CFriendSystem::Release)
void CHeroSystem::Release() NOT_YET(CHeroSystem::Release)
CAchieveSystem* GetAchieveSystem() NOT_YET_GIVES(GetAchieveSystem, &Neutral<CAchieveSystem&>())
void CAchieveSystem::Release() NOT_YET(CAchieveSystem::Release)
void CAchieveSystem::InitAllDataAndAward() NOT_YET(CAchieveSystem::InitAllDataAndAward)
CPlayerTeamSystem* GetPlayerTeamSystem() NOT_YET_GIVES(GetPlayerTeamSystem, &Neutral<CPlayerTeamSystem&>())
bool CPlayerTeamSystem::IsTeamMember(const std::string&) const NOT_YET(CPlayerTeamSystem::IsTeamMember)
void CPlayerTeamSystem::Release() NOT_YET(CPlayerTeamSystem::Release)
CCrossMapWalk* GetCrossMapWalkMgr() NOT_YET_GIVES(GetCrossMapWalkMgr, &Neutral<CCrossMapWalk&>())
void CCrossMapWalk::Release() NOT_YET(CCrossMapWalk::Release)
void CQuestObj::Release() NOT_YET(CQuestObj::Release)
KERNEL_RECORD(CObject_TelePort, CObject_Character)
KERNEL_RECORD(CObject_ItemBox, CObject_Character)
KERNEL_RECORD(CObject_SpecialNPC, CObject_Character)
KERNEL_RECORD(CObject_PlayerNPC, CObject_Character)
KERNEL_RECORD(CObject_PlayerOther, CObject_PlayerNPC)
KERNEL_RECORD(CPaoShangMgr, tNode)
void CGamePro_Assets::Init() NOT_YET(CGamePro_Assets::Init)
void CGamePro_Assets::Release() NOT_YET(CGamePro_Assets::Release)
void CGamePro_Login::Init() NOT_YET(CGamePro_Login::Init)
void CGamePro_Login::Release() NOT_YET(CGamePro_Login::Release)
void CGamePro_CharSel::Init() NOT_YET(CGamePro_CharSel::Init)
void CGamePro_CharSel::Release() NOT_YET(CGamePro_CharSel::Release)
void CGamePro_CharCreate::Init() NOT_YET(CGamePro_CharCreate::Init)
void CGamePro_CharCreate::Release() NOT_YET(CGamePro_CharCreate::Release)
void CGamePro_Enter::Init() NOT_YET(CGamePro_Enter::Init)
void CGamePro_Enter::Release() NOT_YET(CGamePro_Enter::Release)
void CGamePro_Main::Init() NOT_YET(CGamePro_Main::Init)
void CGamePro_Main::Release() NOT_YET(CGamePro_Main::Release)
void CNGuideMgr::Logic() NOT_YET(CNGuideMgr::Logic)
void CNGuideMgr::Release() NOT_YET(CNGuideMgr::Release)
bool IsUpdateVersion(const std::stop_token&) NOT_YET(IsUpdateVersion)
void Ask(BOX, Values, Values) NOT_YET(Ask)
int CModPlayer::Request_LoginSDK() NOT_YET(CModPlayer::Request_LoginSDK)
void OnHeroLoginBack() NOT_YET(OnHeroLoginBack)
void CGamePro_Assets::SetStatus(STATUS) NOT_YET(CGamePro_Assets::SetStatus)
void CGamePro_Login::SetStatus(STATUS) NOT_YET(CGamePro_Login::SetStatus)
int CModPlayer::Request_GetDrawYB() NOT_YET(CModPlayer::Request_GetDrawYB)

bool CAchieveSystem::IsReached(int) const NOT_YET(CAchieveSystem::IsReached)
void CModFaction::HandleSBKInfo(const strResponseSBKInfo&) NOT_YET(CModFaction::HandleSBKInfo)
void CModFaction::HandleSBKBaseInfo(const strSBKBaseInfo&) NOT_YET(CModFaction::HandleSBKBaseInfo)
void CModFaction::HandleSBKDefendInfo(const strSbkDefendInfo&) NOT_YET(CModFaction::HandleSBKDefendInfo)
void CModFaction::HandleTaxingInfo(const strTaxing&) NOT_YET(CModFaction::HandleTaxingInfo)

// The world
CObject_PlayerNPC::CObject_PlayerNPC() {}
CObject_PlayerNPC::~CObject_PlayerNPC() {}
void CObject_PlayerNPC::Initial(void*) NOT_YET(CObject_PlayerNPC::Initial)
void CObject_PlayerNPC::CreateRenderInterface() NOT_YET(CObject_PlayerNPC::CreateRenderInterface)
void CObject_PlayerNPC::SetPosition(fVector3) NOT_YET(CObject_PlayerNPC::SetPosition)
void CObject_PlayerNPC::SetHp(int) NOT_YET(CObject_PlayerNPC::SetHp)
void CObject_PlayerNPC::SetMaxHp(int) NOT_YET(CObject_PlayerNPC::SetMaxHp)
void CObject_PlayerNPC::SetMp(int) NOT_YET(CObject_PlayerNPC::SetMp)
void CObject_PlayerNPC::SetMaxMp(int) NOT_YET(CObject_PlayerNPC::SetMaxMp)
bool CObject_PlayerNPC::IsDie() const NOT_YET(CObject_PlayerNPC::IsDie)
void CObject_PlayerNPC::SetDead(bool) NOT_YET(CObject_PlayerNPC::SetDead)
bool CObject_PlayerNPC::IsDelete() const NOT_YET(CObject_PlayerNPC::IsDelete)
void CObject_PlayerNPC::SetCharName(const std::string&) NOT_YET(CObject_PlayerNPC::SetCharName)
void CObject_PlayerNPC::SetShowName(const std::string&) NOT_YET(CObject_PlayerNPC::SetShowName)
void CObject_PlayerNPC::SetNameColor(int colour) NOT_YET(CObject_PlayerNPC::SetNameColor)
void CObject_PlayerNPC::SetLevel(int) NOT_YET(CObject_PlayerNPC::SetLevel)
void CObject_PlayerNPC::SetVipLevel(int) NOT_YET(CObject_PlayerNPC::SetVipLevel)
void CObject_PlayerNPC::SetCircle(int) NOT_YET(CObject_PlayerNPC::SetCircle)
void CObject_PlayerNPC::SetPeeragesLevel(int) NOT_YET(CObject_PlayerNPC::SetPeeragesLevel)
void CObject_PlayerNPC::SetTopTitles(uint32_t) NOT_YET(CObject_PlayerNPC::SetTopTitles)
void CObject_PlayerNPC::SetTitle(const std::string&, bool picture) NOT_YET(CObject_PlayerNPC::SetTitle)
void CObject_PlayerNPC::SetFactionName(const std::string&) NOT_YET(CObject_PlayerNPC::SetFactionName)
void CObject_PlayerNPC::SetPKValue(int) NOT_YET(CObject_PlayerNPC::SetPKValue)
void CObject_PlayerNPC::SetHeadTip(int) NOT_YET(CObject_PlayerNPC::SetHeadTip)
bool CObject_PlayerNPC::IsMine() const NOT_YET(CObject_PlayerNPC::IsMine)
bool CObject_PlayerNPC::HasState(int) const NOT_YET(CObject_PlayerNPC::HasState)
void CObject_PlayerNPC::SetState(uint32_t mask) NOT_YET(CObject_PlayerNPC::SetState)
bool CObject_PlayerNPC::IsCanMove() const NOT_YET(CObject_PlayerNPC::IsCanMove)
void CObject_PlayerNPC::UpdateBody(const SBody&) NOT_YET(CObject_PlayerNPC::UpdateBody)
void CObject_PlayerNPC::UpdateModle(int action, bool anew) NOT_YET(CObject_PlayerNPC::UpdateModle)
void CObject_PlayerNPC::SetVisible(bool) NOT_YET(CObject_PlayerNPC::SetVisible)
void CObject_PlayerNPC::SetSelected(bool) NOT_YET(CObject_PlayerNPC::SetSelected)
void CObject_PlayerNPC::SetCloak(bool) NOT_YET(CObject_PlayerNPC::SetCloak)
void CObject_PlayerNPC::SetSwingActor(int id, bool redraw) NOT_YET(CObject_PlayerNPC::SetSwingActor)
void CObject_PlayerNPC::RideOnOrDown(int ride) NOT_YET(CObject_PlayerNPC::RideOnOrDown)
void CObject_PlayerNPC::SetTargetID(int) NOT_YET(CObject_PlayerNPC::SetTargetID)
void CObject_PlayerNPC::SetLastAttackID(int64_t who, int skill) NOT_YET(CObject_PlayerNPC::SetLastAttackID)
void CObject_PlayerNPC::OnUnderAttack(CObject_PlayerNPC& attacker) NOT_YET(CObject_PlayerNPC::OnUnderAttack)
void CObject_PlayerNPC::Attack(const SCommand_Object&) NOT_YET(CObject_PlayerNPC::Attack)
bool CObject_PlayerNPC::IsCanBreakAttack() const NOT_YET(CObject_PlayerNPC::IsCanBreakAttack)
void CObject_PlayerNPC::SetBreakAttack(bool) NOT_YET(CObject_PlayerNPC::SetBreakAttack)
void CObject_PlayerNPC::AddBuff(int) NOT_YET(CObject_PlayerNPC::AddBuff)
void CObject_PlayerNPC::RemoveBuff(int) NOT_YET(CObject_PlayerNPC::RemoveBuff)
void CObject_PlayerNPC::PlaySound(int) NOT_YET(CObject_PlayerNPC::PlaySound)
void CObject_PlayerNPC::CountMonsterKill() NOT_YET(CObject_PlayerNPC::CountMonsterKill)
CObject_PlayerOther::CObject_PlayerOther() {}
CObject_PlayerOther::~CObject_PlayerOther() {}
void CObject_PlayerOther::Initial(void*) NOT_YET(CObject_PlayerOther::Initial)
void CObject_PlayerOther::Tick() NOT_YET(CObject_PlayerOther::Tick)
void CObject_PlayerOther::CreateRenderInterface() NOT_YET(CObject_PlayerOther::CreateRenderInterface)
void CObject_PlayerOther::SetPosition(fVector3) NOT_YET(CObject_PlayerOther::SetPosition)
void CObject_PlayerOther::UpdateBody(const SBody&) NOT_YET(CObject_PlayerOther::UpdateBody)
void CObject_PlayerOther::SetActorID(int) NOT_YET(CObject_PlayerOther::SetActorID)
void CObject_PlayerOther::SetSwingActor(int id, bool redraw) NOT_YET(CObject_PlayerOther::SetSwingActor)
void CObject_PlayerOther::RidePetOn(int ride) NOT_YET(CObject_PlayerOther::RidePetOn)
void CObject_PlayerOther::RidePetDown() NOT_YET(CObject_PlayerOther::RidePetDown)
void CObject_PlayerOther::SetCurrentRideID(int) NOT_YET(CObject_PlayerOther::SetCurrentRideID)
void CObject_PlayerOther::SetRunFlag(bool run) NOT_YET(CObject_PlayerOther::SetRunFlag)
bool CObject_PlayerOther::IsWeapon() const NOT_YET(CObject_PlayerOther::IsWeapon)
void CObject_PlayerOther::SetActorNameColor(int colour) NOT_YET(CObject_PlayerOther::SetActorNameColor)
void CObject_PlayerOther::SetAutoAttack(bool) NOT_YET(CObject_PlayerOther::SetAutoAttack)
int CObject_PlayerOther::GetActorIDBySexAndJob(int sex, int job) NOT_YET(CObject_PlayerOther::GetActorIDBySexAndJob)
const std::vector<CObject_PlayerOther*>& CObject_PlayerOther::All() NOT_YET(CObject_PlayerOther::All)
void CObject_PlayerMySelf::Tick() NOT_YET(CObject_PlayerMySelf::Tick)
void CObject_PlayerMySelf::SetPosition(fVector3) NOT_YET(CObject_PlayerMySelf::SetPosition)
void CObject_PlayerMySelf::SetTargetID(int) NOT_YET(CObject_PlayerMySelf::SetTargetID)
void CObject_PlayerMySelf::SetHp(int) NOT_YET(CObject_PlayerMySelf::SetHp)
void CObject_PlayerMySelf::SetState(uint32_t) NOT_YET(CObject_PlayerMySelf::SetState)
void CObject_PlayerMySelf::CharacterStop_AllCommand() NOT_YET(CObject_PlayerMySelf::CharacterStop_AllCommand)
void CObject_PlayerMySelf::SitPractice() NOT_YET(CObject_PlayerMySelf::SitPractice)
int CObject_PlayerMySelf::GetShowFlags() const NOT_YET(CObject_PlayerMySelf::GetShowFlags)
void CObject_PlayerMySelf::OnClickSkillBox(int skill) NOT_YET(CObject_PlayerMySelf::OnClickSkillBox)
void CObject_PlayerMySelf::RequestUseSkill(int skill, int64_t target, tagPOINT tile) NOT_YET(CObject_PlayerMySelf::RequestUseSkill)
bool CObject_PlayerMySelf::SendAttackCommand(const SCommand_Object&, bool immediately) NOT_YET(CObject_PlayerMySelf::SendAttackCommand)
void CObject_Skill::SetLevel(int) NOT_YET(CObject_Skill::SetLevel)
int CObject_Skill::GetDistance() const NOT_YET(CObject_Skill::GetDistance)
const _DBC_SKILL* CObject_Skill::GetTemplate() const NOT_YET(CObject_Skill::GetTemplate)
const _DBC_SKILL_LEVEL* CObject_Skill::GetSkillLevelInfo() const NOT_YET(CObject_Skill::GetSkillLevelInfo)
CObject_Skill::USE CObject_Skill::IsCanUseSkill(bool show) const NOT_YET(CObject_Skill::IsCanUseSkill)
void CObject_Skill::SetLastUseTime(int64_t) NOT_YET(CObject_Skill::SetLastUseTime)
CObject_Skill* CSkillManager::GetSkillByID(int id) const NOT_YET(CSkillManager::GetSkillByID)
CObject_Skill* CSkillManager::AddSkill(int id, int exp, int level) NOT_YET(CSkillManager::AddSkill)
CObject_Skill* CSkillManager::GetOrCreateSkill(int id, int level) NOT_YET(CSkillManager::GetOrCreateSkill)
void CSkillManager::DeleteSkill(int id) NOT_YET(CSkillManager::DeleteSkill)
void CSkillManager::UseSkill(int id, int64_t target, fVector3 at, bool critical) NOT_YET(CSkillManager::UseSkill)
void CSkillManager::StopAllSkill() NOT_YET(CSkillManager::StopAllSkill)
void CSkillManager::Tick() NOT_YET(CSkillManager::Tick)
CSurfaceMgr::CSurfaceMgr(CObject_Map& owner) : m_Owner(owner) {}
CSurfaceMgr::~CSurfaceMgr() {}
int64_t CSurfaceMgr::AddEffect(const SSurfaceRequest&) NOT_YET(CSurfaceMgr::AddEffect)
int64_t CSurfaceMgr::AddTousleEffect(const SAnimation&, fVector3 place, bool atOwner) NOT_YET(CSurfaceMgr::AddTousleEffect)
void CSurfaceMgr::RemoveEffect(int64_t id) NOT_YET_GIVES(CSurfaceMgr::RemoveEffect, void())
void CSurfaceMgr::RemoveEffect(int type, int effect) NOT_YET_GIVES(CSurfaceMgr::RemoveEffect, void())
void CSurfaceMgr::ClearAllSurface() NOT_YET(CSurfaceMgr::ClearAllSurface)
void CSurfaceMgr::Tick() NOT_YET(CSurfaceMgr::Tick)
stage::Ref<CObject_Athletic> CObject_Athletic::create(const std::string& picture) NOT_YET(CObject_Athletic::create)
void CObject_Athletic::pushPath(std::unique_ptr<CEmitterPath>) NOT_YET(CObject_Athletic::pushPath)
void CObject_Athletic::PlayEffect() NOT_YET(CObject_Athletic::PlayEffect)
stage::Ref<CBloodNumberEx> CBloodNumberEx::create(KIND, const std::string& text) NOT_YET(CBloodNumberEx::create)
stage::Ref<CObject_Emitter> CObject_Emitter::create(int particle) NOT_YET(CObject_Emitter::create)
void CNPCName::Draw() NOT_YET(CNPCName::Draw)
void CNPCName::SetPosition(stage::Vec) NOT_YET(CNPCName::SetPosition)
void CNPCName::SetVisible(bool) NOT_YET(CNPCName::SetVisible)
void CNPCHeadTip::UpdateHeadState(int state, stage::Vec place) NOT_YET(CNPCHeadTip::UpdateHeadState)
void CNPCHeadTip::SetPosition(stage::Vec) NOT_YET(CNPCHeadTip::SetPosition)
void CBloodProcess::SetPosition(stage::Vec) NOT_YET(CBloodProcess::SetPosition)
void CBloodProcess::SetVisible(bool) NOT_YET(CBloodProcess::SetVisible)
void CBloodProcess::UpdateProcess(int hp, int most) NOT_YET(CBloodProcess::UpdateProcess)
void CBloodProcess::SetHpNumber(int hp, int most) NOT_YET(CBloodProcess::SetHpNumber)
void CBloodProcess::BloodChanged(int by) NOT_YET(CBloodProcess::BloodChanged)
void CBloodProcess::BloodDodge() NOT_YET(CBloodProcess::BloodDodge)
void CBloodProcess::BloodCrit() NOT_YET(CBloodProcess::BloodCrit)
void CBloodProcess::EXPChanged(int by) NOT_YET(CBloodProcess::EXPChanged)
void CBloodProcess::BloodAdd(GAIN, int64_t, bool queued) NOT_YET(CBloodProcess::BloodAdd)
void CBloodProcess::Tick() NOT_YET(CBloodProcess::Tick)
bool CActionStatusMachine::OnMsg(const CActionMsg&) NOT_YET(CActionStatusMachine::OnMsg)
bool CActionStatusMachine::StartMove() NOT_YET(CActionStatusMachine::StartMove)
void CAI_PlayerMySelf::Logic() NOT_YET(CAI_PlayerMySelf::Logic)
void CAI_PlayerMySelf::HeroLogic() NOT_YET(CAI_PlayerMySelf::HeroLogic)
CObject_TelePort::~CObject_TelePort() {}
void CObject_TelePort::Initial(void*) NOT_YET(CObject_TelePort::Initial)
void CObject_TelePort::CreateRenderInterface() NOT_YET(CObject_TelePort::CreateRenderInterface)
void CObject_TelePort::CreateName(const std::string& text, stage::Tint) NOT_YET(CObject_TelePort::CreateName)
CObject_SpecialNPC::~CObject_SpecialNPC() {}
void CObject_SpecialNPC::Initial(void*) NOT_YET(CObject_SpecialNPC::Initial)
void CObject_SpecialNPC::StartPlay(tagPOINT tile) NOT_YET(CObject_SpecialNPC::StartPlay)
CObject_ItemBox::~CObject_ItemBox() {}
void CObject_ItemBox::Initial(void*) NOT_YET(CObject_ItemBox::Initial)
void CObject_ItemBox::SetPosition(fVector3) NOT_YET(CObject_ItemBox::SetPosition)
int CModPet::Request_RideOn() NOT_YET(CModPet::Request_RideOn)
void CChatSystem::AddSystemMsg(const std::string&) NOT_YET(CChatSystem::AddSystemMsg)
CUpNoticeState* UpNoticeState() NOT_YET_GIVES(UpNoticeState, &Neutral<CUpNoticeState&>())
void CUpNoticeState::AddNoticeMsg(const std::string&) NOT_YET(CUpNoticeState::AddNoticeMsg)
int CModTown::Request_EnterTownWithZone(int, int) NOT_YET(CModTown::Request_EnterTownWithZone)
int CModTown::Request_SorvanMoveTo(tagPOINT, int, int, int) NOT_YET(CModTown::Request_SorvanMoveTo)
int CModTown::Request_StopMove(tagPOINT, int) NOT_YET(CModTown::Request_StopMove)
int CModMission::Request_EnterSections(int) NOT_YET(CModMission::Request_EnterSections)
