#include "CharCreateState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/RoleNames.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kShortName{5}, kBackslashInName{166};
constexpr BOX kNoName{20013};
constexpr int kMen = 22'000, kWomen = 23'010, kJobs = 24'000; // pictures, by job

enum JOB { Warrior = 1, Mage, Taoist };

} // namespace

void CCharCreateState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCharCreateState::OnShow},
        {CMD_PlayerFirstInit, &CCharCreateState::DrawWaiting},
        {CMD_PlayerNameDuplicate, &CCharCreateState::DrawWaiting},
        {CMD_CreateRoleFailed, &CCharCreateState::DrawWaiting},
        {Every(1'000), &CCharCreateState::DrawWaiting},
        {"Button_War", UI_CLICK, &CCharCreateState::OnJob, Warrior},
        {"Button_Fa", UI_CLICK, &CCharCreateState::OnJob, Mage},
        {"Button_dao", UI_CLICK, &CCharCreateState::OnJob, Taoist},
        {"Switch_Nan", UI_CLICK, &CCharCreateState::OnSex, 0},
        {"Switch_Nv", UI_CLICK, &CCharCreateState::OnSex, 1},
        {"Button_ChangeName", UI_CLICK, &CCharCreateState::OnChangeName},
        {"EditBox_CharName", UI_TEXT_CHANGED, &CCharCreateState::OnNameInputChange},
        {"Button_Create", UI_CLICK, &CCharCreateState::OnCreateRole},
        {"Button_Return", UI_CLICK, &CCharCreateState::OnReturn},
    });
}

void CCharCreateState::OnShow()
{
    m_Sound.Show();
    m_nSex = RandInt(0, 1);
    m_nJob = RandInt(Warrior, Taoist);
    Draw();
    DrawWaiting();
    OnChangeName();
}

void CCharCreateState::Draw()
{
    const SelectRoleInfo role{.m_nSex = m_nSex, .m_nJob = m_nJob};
    Choose(m_nJob - Warrior, {{"Button_War"}, {"Button_Fa"}, {"Button_dao"}});
    Choose(m_nSex, {{"Switch_Nan"}, {"Switch_Nv"}});
    Ctrl("Pictrue_Job").Pic((m_nSex == 0 ? kMen : kWomen) + m_nJob);
    Ctrl("Pictrue_Read").Pic(kJobs + m_nJob);
    m_Show.Dress(Ctrl("Node_Role"), &role);
    m_Show.Greet(&role);
}

void CCharCreateState::DrawWaiting() const
{
    const bool waits = GetMSTime() < RoleData<AccountRoles>().creating;
    Ctrl("Ani_Wait").Play(waits);
    Ctrl("Button_Create").Enabled(!waits);
}

void CCharCreateState::OnJob(int job)
{
    m_nJob = job;
    Draw();
}

void CCharCreateState::OnSex(int sex)
{
    m_nSex = sex;
    OnChangeName();
    Draw();
}

void CCharCreateState::OnChangeName()
{
    Ctrl("EditBox_CharName").Caption(DrawRoleName(m_nSex));
    Ctrl("Button_ChangeName&Static_CreateChar_1").Visible(!m_bOtherFace);
    Ctrl("Button_ChangeName&Static_CreateChar_2").Visible(m_bOtherFace);
    m_bOtherFace = !m_bOtherFace;
}

void CCharCreateState::OnNameInputChange()
{
    const CtrlRef name = Ctrl("EditBox_CharName");
    if (name.Caption().find(' ') == std::string::npos) return;
    Notice(NOTICE_BlankInName);
    name.Caption("");
}

void CCharCreateState::OnCreateRole()
{
    if (!m_Show.MayEnter()) return;
    const std::string name = Ctrl("EditBox_CharName").Caption();
    switch (JudgeRoleName(name)) {
    case ROLE_NAME::Missing:
        stage::Log::line("create role,name is NULL");
        return Ask(kNoName);
    case ROLE_NAME::Short:
        return Notice(kShortName);
    case ROLE_NAME::HasBackslash:
        return Notice(kBackslashInName);
    case ROLE_NAME::Good:
        break;
    }
    m_Show.Silence();
    LoadingState()->m_bCanReturnLogin = true;
    ModPlayer()->Request_PlayerFirstInit(m_nJob, name, m_nSex);
    stage::Log::line("the create client time = %u", unsigned(GetMSTime() / 1000));
    DrawWaiting();
}

// The server lets in whom it makes. Whoever no longer wants that leaves the line, as he does from the loading window.
void CCharCreateState::OnReturn()
{
    if (RoleData<AccountRoles>().creating > 0) return OnHeroLoginBack();
    HideForm();
    UIManager()->ShowState(WND_CharSelectState);
}
