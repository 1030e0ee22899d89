#include "AwardFunctionState.h"

#include "AwardFunctions.h"
#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Map/MiniMapState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MainState.h"

constexpr Numbered kPlaces{"Button_Main_Menu_", 0, 16};

CAwardFunctionState::CAwardFunctionState() : CUIState("Dialog_Main8")
{
    OnEvent({{UIEvent::PlayerEnterGame, &CAwardFunctionState::OnPlayerEnterGame}});
}

void CAwardFunctionState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAwardFunctionState::Draw},
        {UIEvent::UpdateSubMenu, &CAwardFunctionState::DrawStrip},
        {UIEvent::AttackState, &CAwardFunctionState::DrawStrip},
        {Every(1'000), &CAwardFunctionState::DrawStrip}, // some wait for a time alone
        {UIEvent::DownNumChange, &CAwardFunctionState::Draw},
        {CMD_PackageInfo, &CAwardFunctionState::DrawDownload},
        {CMD_SendVipLevel, &CAwardFunctionState::DrawDownload},
        {{"Button_Main_Menu_", 0, 16, "Button_Main_Menu_Function"}, UI_CLICK, &CAwardFunctionState::OnMainMenuFunction},
        {"Button_Main_Menu_Function_3", UI_CLICK, &CAwardFunctionState::OnMainMenuFunction, 3},
        {"Button_ShowAward", UI_CLICK, &CAwardFunctionState::SetAwardBtnStatus, true},
        {"Button_HideAward", UI_CLICK, &CAwardFunctionState::SetAwardBtnStatus, false},
        {"Button_ExitFuBen", UI_CLICK, &CAwardFunctionState::OnExitFuBen},
        {"Button_CallPartner", UI_CLICK, WND_Pata2PartnerState},
        {"Button_Main_NewManWelfare", UI_CLICK, WND_NewManWelfareState},
        {"Button_Net", UI_CLICK, &CAwardFunctionState::OnNet},
    });
}

void CAwardFunctionState::Draw()
{
    const auto* scene = GetSceneCity(MySelf().scene);
    Ctrl("Button_CallPartner").Visible(scene && scene->callPartner > 0);
    Ctrl("Button_ExitFuBen").Visible(m_bDone || CMainState::IsShowExit(MySelf().scene));
    Ctrl("Button_ExitFuBen", "Ani_New").Play(m_bDone);
    DrawStrip();
    DrawDownload();
}

void CAwardFunctionState::DrawStrip()
{
    const bool unfolded = !RoleData<HudData>().awardsFolded;
    m_Functions.clear();
    if (unfolded)
        for (const auto& row : Rows<_DBC_MAIN_UI_BUTTON>())
            if (row.listed == 1 && IsShowMainUIButton(row.function)) m_Functions.push_back(row.function);
    if (std::ssize(m_Functions) > kPlaces.Count()) m_Functions.resize(size_t(kPlaces.Count()));
    for (auto [place, function] : Ctrl().Fill(m_Functions, kPlaces)) {
        const auto* row = Row<_DBC_MAIN_UI_BUTTON>(function);
        const CtrlRef button = place["Button_Main_Menu_Function"];
        button.Pic(row->picture);
        button.Set<ATTR_PIC_LIGHT>(row->pressed);
        place["Ani_Award"].Play(IsShowButtonEffect(function));
    }
    Ctrl("Button_HideAward").Visible(unfolded);
    Ctrl("Button_ShowAward").Visible(!unfolded);
}

// The award for having all resources, and how far they are.
void CAwardFunctionState::DrawDownload()
{
    const CAssetsMgr& assets = *CAssetsMgr::GetMe();
    const int done = assets.m_nDownLoadCount, total = assets.m_nDownLoadTotal;
    const CtrlRef button = Ctrl("Button_Main_NewManWelfare");
    button.Visible(!IsPackageAwardTaken());
    button["Pic_Get"].Visible(IsPackageAwardReady());
    button["Static_time"].Caption(done < total ? "进度" + tostring(done) + "/" + tostring(total) : "");
}

void CAwardFunctionState::SetAwardBtnStatus(bool unfolded)
{
    RoleData<HudData>().awardsFolded = !unfolded;
    DrawStrip();
}

void CAwardFunctionState::ShowWayOut()
{
    m_bDone = true;
    Draw();
}

int CAwardFunctionState::GetAwardButtonIndex(int function) const
{
    const auto found = std::ranges::find(m_Functions, function);
    return found == m_Functions.end() ? -1 : int(found - m_Functions.begin());
}

// In a dungeon, and where a newcomer is led, it makes room.
void CAwardFunctionState::OnPlayerEnterGame(int scene)
{
    m_bDone = false;
    if ((GetHero() && GetHero()->IsInDungeon()) || IsShowNewMan(scene)) RoleData<HudData>().awardsFolded = true;
    if (IsFormShow()) Draw();
}

void CAwardFunctionState::OnMainMenuFunction(int place)
{
    const int* function = At(m_Functions, place);
    if (function && !RefusedOnCrossServer()) OpenMainFunction(*function);
}

void CAwardFunctionState::OnExitFuBen()
{
    RoleData<CQuestObj::SWay>() = {}; // wherever he was about to go
    NGuideMgr()->LeftFBScene();
    Close(WND_MovingState);
    ModPlayer()->Request_ExitFuBen();
}

void CAwardFunctionState::OnNet(const Tap& tap) { CMiniMapState::OnClickShowNet(tap); }
