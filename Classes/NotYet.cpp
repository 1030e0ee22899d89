// What is called already but not built yet, one line each. Whoever builds a piece deletes its lines here.
#include "NotYet.h"

#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/AirPlaneState.h"
#include "Engine/UI/UIState/ChatState.h"
#include "Engine/UI/UIState/Expression.h"
#include "Engine/UI/UIState/FactionChatState.h"
#include "Engine/UI/UIState/FindItemState.h"
#include "Engine/UI/UIState/MiniMapState.h"
#include "Engine/UI/UIState/NewItemBox.h"
#include "Engine/UI/UIState/NewManState.h"
#include "Engine/UI/UIState/NoobGiftState.h"
#include "Engine/UI/UIState/Notices.h"
#include "Engine/UI/UIState/NotifyWinState.h"
#include "Engine/UI/UIState/NpcTalkState.h"
#include "Engine/UI/UIState/OpenSystemState.h"
#include "Engine/UI/UIState/ShieldState.h"
#include "Engine/UI/UIState/SkillBoxBarState.h"
#include "Engine/UI/UIState/StallState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModFaction.h"
#include "Game/GameModule/ModGirl.h"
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
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/HeroAttrib.h"
#include "Game/Object/HeroSystem.h"
#include "Game/Object/HudData.h"
#include "Game/Object/MapLoad.h"
#include "Game/Object/NGuideMgr.h"
#include "Game/Object/Object.h"
#include "Game/Object/ObjectCommand.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PaoShangMgr.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/WorldManager.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Inside.h"

// clang-format off
CHeroSystem* GetHeroSystem() NOT_YET_GIVES(GetHeroSystem, &Neutral<CHeroSystem&>())
int CHeroSystem::GetFirstHeroID() const NOT_YET(CHeroSystem::GetFirstHeroID)
void CNGuideMgr::CreateGuide(int, int, int, int) NOT_YET(CNGuideMgr::CreateGuide)
void CNGuideMgr::OnShowEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowEvent)
void CNGuideMgr::OnShowOrHideEndEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowOrHideEndEvent)
bool CNGuideMgr::OnEvent(const UIEventEx&, CState&, CUIObject*) NOT_YET_GIVES(CNGuideMgr::OnEvent, true)

void COpenSystemState::registerAllCallFunc() NOT_YET(COpenSystemState::registerAllCallFunc)
void COpenSystemState::PlayEffect() NOT_YET(COpenSystemState::PlayEffect)
void COpenSystemState::ShowNewSystemNotice(int, CONDITION) NOT_YET(COpenSystemState::ShowNewSystemNotice)
void CNoobGiftState::NewManGift() NOT_YET(CNoobGiftState::NewManGift)
void CNewItemBox::IsUseItem() NOT_YET(CNewItemBox::IsUseItem)
stage::Vec COpenSystemState::GetEndPosition() const NOT_YET(COpenSystemState::GetEndPosition)
void CShieldState::registerAllCallFunc() NOT_YET(CShieldState::registerAllCallFunc)
void CShieldState::NextAction() NOT_YET(CShieldState::NextAction)
void CShieldState::HidePoem() NOT_YET(CShieldState::HidePoem)
void CSkillBoxBarState::registerAllCallFunc() NOT_YET(CSkillBoxBarState::registerAllCallFunc)
void CSkillBoxBarState::SetSliderStatus() NOT_YET(CSkillBoxBarState::SetSliderStatus)
bool CNotifyWinState::IsActivityShown() const NOT_YET(CNotifyWinState::IsActivityShown)
void CNotifyWinState::CloseActivityUI() NOT_YET(CNotifyWinState::CloseActivityUI)
void CNpcTalkState::setIsGoonApplyDart(bool) NOT_YET(CNpcTalkState::setIsGoonApplyDart)
bool CNpcTalkState::getIsGoonApplyDart() const NOT_YET(CNpcTalkState::getIsGoonApplyDart)
void CNpcTalkState::setTargetID(int) NOT_YET(CNpcTalkState::setTargetID)
void CStallState::ShowBagOrLog(bool) NOT_YET(CStallState::ShowBagOrLog)
void CSkillBoxBarState::ClearWaitSkill(int) NOT_YET(CSkillBoxBarState::ClearWaitSkill)
bool CNewManState::IsShowNewMan(int) const NOT_YET(CNewManState::IsShowNewMan)
void CFindItemState::OnClickSelect() NOT_YET(CFindItemState::OnClickSelect)
void CMiniMapState::UpdateMiniMap() NOT_YET(CMiniMapState::UpdateMiniMap)
void CAirPlane::SetAirPlayType(int) NOT_YET(CAirPlane::SetAirPlayType)
std::string CQuestObj::ProcessContentStr(const std::string& text) NOT_YET_GIVES(CQuestObj::ProcessContentStr, text)
std::string CChatState::ParseEquipName(const std::string&, bool) NOT_YET(CChatState::ParseEquipName)
std::string CChatState::ParseItemName(const std::string&) NOT_YET(CChatState::ParseItemName)
std::string CExpression::FormatString(const std::string& place) NOT_YET_GIVES(CExpression::FormatString, place)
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
const CQuestObj* CQuestObj::GetMainQuest() NOT_YET(CQuestObj::GetMainQuest)
bool CQuestObj::IsMainQuestRelateObj(int, const std::string&) NOT_YET(CQuestObj::IsMainQuestRelateObj)
void CChatSystem::RecordPlayOver() NOT_YET(CChatSystem::RecordPlayOver)
void AddNotice(const CNotice&) NOT_YET(AddNotice)
int CModGirl::Request_ApplySetHeroState(int, int) NOT_YET(CModGirl::Request_ApplySetHeroState)
const CQuestObj* CQuestObj::GetQuest(int) NOT_YET(CQuestObj::GetQuest)
void CQuestObj::Release() NOT_YET(CQuestObj::Release)
KERNEL_RECORD(CPaoShangMgr, tNode)
int CModPlayer::Request_GetDrawYB() NOT_YET(CModPlayer::Request_GetDrawYB)

bool CAchieveSystem::IsReached(int) const NOT_YET(CAchieveSystem::IsReached)

// The world
int CQuestObj::GetHuntedMonster() NOT_YET_GIVES(CQuestObj::GetHuntedMonster, -1)
void CNGuideMgr::StopAllNoobGuide() NOT_YET(CNGuideMgr::StopAllNoobGuide)
void CChatSystem::AddSystemMsg(const std::string&) NOT_YET(CChatSystem::AddSystemMsg)
int CModMission::Request_EnterSections(int) NOT_YET(CModMission::Request_EnterSections)
