#include "GamePro_CharCreate.h"

#include "Engine/Base/EventSystem.h"
#include "Engine/Base/InputSystem.h"
#include "Engine/Base/Text.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Log.h"

using enum GAME_EVENT_ID;

void CGamePro_CharCreate::Init()
{
    UIManager()->GetState(WND_CharCreateState);
    stage::Log::line("CGamePro_CharCreate::Init");
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) hero = CObjectManager::GetMe()->NewPlayerMySelf(kNoServerID);
    if (!hero) return;
    hero->SetActorID(0); // the body that everyone begins with
    hero->Initial(nullptr);
}

void CGamePro_CharCreate::Release()
{
    m_Trail = nullptr;
    UIManager()->ReleaseState(WND_CharCreateState);
    stage::Log::line("CGamePro_CharCreate::Release");
}

void CGamePro_CharCreate::ProcessInput()
{
    const stage::Vec finger = InputSystem()->MouseGetPos();
    for (const InputEvent& event : InputSystem()->GetInputQueue()) {
        if (event.id == INPUT_DOWN) {
            m_Trail = stage::Trail::make(0.5f, 3, 20, {255, 255, 255}, "ArtRes/tousle/alpha.png");
            m_Trail->position(finger);
            CRenderSystem::AddSenceChild(LAYER_CURSOR, m_Trail);
        }
        if (event.id == INPUT_MOVE && m_Trail) m_Trail->position(finger);
    }
}

void CGamePro_CharCreate::CreateRole() const
{
    if (m_strName.empty())
        EventSystem()->PushEvent(GAMELOGIN_SHOW_SYSTEM_INFO, "名字不能为空");
    else if (!ZRU_CheckStringValid(m_strName))
        EventSystem()->PushEvent(GAMELOGIN_SHOW_SYSTEM_INFO, "ERRORSpecialString");
    else
        EventSystem()->PushEvent(GAMELOGIN_SHOW_SYSTEM_INFO_NO_BUTTON, "正在操作中");
}

void CGamePro_CharCreate::ChangeToSelectRole()
{
    EventSystem()->PushEvents(
        {GAMELOGIN_CLOSE_SYSTEM_INFO, GAMELOGIN_OPEN_SELECT_CHARACTOR, GAMELOGIN_CLOSE_CREATE_CHARACTOR});
    SetActiveProc(s_pProcCharSel);
}
