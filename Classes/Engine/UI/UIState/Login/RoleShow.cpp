#include "RoleShow.h"

#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/World/WorldEffects.h"

namespace {

constexpr Client_GlobalParamID kLightTime{84};                         // milliseconds
constexpr int kStep = 20;                                              // milliseconds
constexpr int kVoices[][2] = {{-1, -1}, {38, 39}, {41, 42}, {43, 44}}; // by job; his and hers

} // namespace

void CRoleShow::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRoleShow::OnShow},
        {UI_HIDDEN, &CRoleShow::OnHide},
        {Every(kStep), &CRoleShow::OnStep},
    });
}

void CRoleShow::OnShow()
{
    SYSTEM_STATE_BREAK_FLAG = false;
    Net()->MakeCurrent(Net()->Socket()); // it may have been lost on the way here
}

void CRoleShow::OnHide()
{
    Silence();
    m_EnterTime.reset();
}

void CRoleShow::Dress(const CtrlRef& node, const SelectRoleInfo* role)
{
    static constexpr CFigure figure{{.body = "Model_Pic_role",
                                     .weapon = "Model_Pic_role_Weapon",
                                     .wings = "Model_Pic_role_Swing",
                                     .bodyEffect = "Model_Pic_role_BodyEffect",
                                     .weaponEffect = "Model_Pic_WeaponEffect"}};
    figure.Show(node, role ? LookOf(*role) : Look(), {.endsOnFirst = true});
}

void CRoleShow::Greet(const SelectRoleInfo* role)
{
    m_EnterTime.reset(); // it was for whoever stood there
    Light(true);
    Silence();
    const auto* voices = role ? At(kVoices, role->m_nJob) : nullptr;
    if (voices) m_nVoice = PlaySpecialSound((*voices)[role->m_nSex != 0]);
}

void CRoleShow::Silence() { StopSound(std::exchange(m_nVoice, 0)); }

bool CRoleShow::MayEnter(int64_t time)
{
    const bool loaded = CGameProcedure::IsCanEnterGame();
    if (!loaded) ShowClientNotice("正在玩命加载资源，请稍后");
    m_EnterTime = time;
    if (!loaded || GetMSTime() < time) return false;
    m_EnterTime.reset();
    return true;
}

void CRoleShow::OnStep()
{
    if (SOCKET_BREAK_FLAG && !SYSTEM_STATE_BREAK_FLAG) {
        SOCKET_BREAK_FLAG = false;
        Ask(BOX_LoginTimeOut);
    }
    const int64_t now = GetMSTime();
    if (m_nLightEnd > 0 && now >= m_nLightEnd) Light(false);
    Glow();
    if (!m_EnterTime || now < *m_EnterTime || !CGameProcedure::IsCanEnterGame()) return;
    m_EnterTime.reset();
    m_Enter.invoke(m_Enter, m_Window, {});
}

void CRoleShow::Light(bool on)
{
    m_nLightEnd = on ? GetMSTime() + GetParamByType(kLightTime) : 0;
    for (const char* light : {"Ani_Light", "Ani_Light1", "Ani_Light2"}) Ctrl(light).Play(on);
}

// Up and down for ever, between 5 and 255.
void CRoleShow::Glow()
{
    if (m_nGlow <= 10) m_nGlowStep = 10;
    if (m_nGlow > 254) m_nGlowStep = -10;
    m_nGlow += m_nGlowStep;
    Ctrl("Static_Down").Set<ATTR_ALPHA>(m_nGlow);
}
