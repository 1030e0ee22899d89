#include "CharSelectState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Vec;

namespace {

constexpr BOX kDelete{20087};
constexpr int64_t kBetweenEntries = 5'000, kTurnTime = 600; // milliseconds
constexpr float kTurn = float(kTurnTime) / 1000;

constexpr int kPlaces = int(AccountRoles::kMost);
constexpr Numbered kNodes{"Node_Role_", 1, kPlaces};
constexpr Numbered kFreePlaces{"Node_Role_", 1, kPlaces, "Button_Create"};

enum PLACE { InFront, AtLeft, AtRight };
constexpr Vec kAt[] = {{380, 120}, {260, 190}, {610, 190}};
constexpr float kSize[] = {1, 0.6f, 0.6f}, kSmallest = 0.5f;                  // where two pass each other
constexpr int kLowest = 1'001, kFront = 1'003, kLight = 1'004, kWait = 1'005; // heights

// From one place to another, round the middle of the stage.
struct CWay {
    Vec control1, control2;
};
constexpr CWay kWays[][3] = {
    {{}, {{380, 120}, {260, 120}}, {{380, 120}, {610, 190}}},
    {{{260, 120}, {380, 120}}, {}, {{260, 220}, {610, 220}}},
    {{{610, 120}, {380, 120}}, {{610, 220}, {260, 220}}, {}},
};

PLACE PlaceOf(int node, int front) { return PLACE((node - front + kPlaces) % kPlaces); }

void Move(CUIObject& node, PLACE from, PLACE to)
{
    const CWay& way = kWays[from][to];
    node.z(to == InFront ? kFront : from == InFront ? kFront - 1 : kLowest);
    node.run(Motion::curve(way.control1, way.control2, kAt[to], kTurn));
    if (from == InFront || to == InFront)
        node.run(Motion::scale(kSize[to], kTurn));
    else
        node.run(Motion::row({Motion::scale(kSmallest, kTurn / 2), Motion::scale(kSize[to], kTurn / 2)}));
}

std::string LabelOf(const SelectRoleInfo& role)
{
    const int rebirths = std::min(role.m_nRebirth, GetParamByType(PARAM_MostRebirths));
    return role.m_szName + "【" + (rebirths > 0 ? tostring(rebirths) + "转" : "") + tostring(role.m_nLevel) + "级】";
}

} // namespace

void CCharSelectState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCharSelectState::OnShow},
        {CMD_Login, &CCharSelectState::Draw},
        {CMD_DeleteActorResult, &CCharSelectState::OnDeleted},
        {CMD_ActorSaveMySqlUnfinished, &CCharSelectState::DrawAnswers},
        {kFreePlaces, UI_CLICK, &CCharSelectState::OnFreePlace},
        {"Button_EnterGame", UI_CLICK, &CCharSelectState::OnEnterGame},
        {"Button_CreateRole", UI_CLICK, &CCharSelectState::OnCreateRole},
        {"Button_DelRole", UI_CLICK, &CCharSelectState::OnDeleteRole},
        {"dirslider", UI_SWIPE_UP, &CCharSelectState::Turn, 1},
        {"dirslider", UI_SWIPE_UP_RIGHT, &CCharSelectState::Turn, 1},
        {"dirslider", UI_SWIPE_RIGHT, &CCharSelectState::Turn, 1},
        {"dirslider", UI_SWIPE_DOWN, &CCharSelectState::Turn, -1},
        {"dirslider", UI_SWIPE_DOWN_LEFT, &CCharSelectState::Turn, -1},
        {"dirslider", UI_SWIPE_LEFT, &CCharSelectState::Turn, -1},
    });
}

void CCharSelectState::OnShow()
{
    auto& [user, roles, creating] = RoleData<AccountRoles>();
    const auto last = std::ranges::find(roles, CChoseRoleInfor::ReadFromChoseRoleInfor(user), &SelectRoleInfo::m_nID);
    if (last != roles.end()) std::swap(roles.front(), *last);
    PlaceAll(0);
    Draw();
    m_Sound.Show();
    m_Show.Greet(Front());
}

void CCharSelectState::Draw()
{
    for (int n = 0; n < kPlaces; ++n) DrawRole(n, At(RoleData<AccountRoles>().roles, n));
    DrawAnswers();
}

void CCharSelectState::DrawRole(int place, const SelectRoleInfo* role) const
{
    constexpr int jobs = 22'000, create = 23'021; // pictures: of the jobs; two for each free place
    const CtrlRef node = Ctrl(kNodes[kNodes.first + place]);
    const int job = role ? role->m_nJob : 0;
    m_Show.Dress(node, role);
    node["Pic_Job"].Pic(job >= 1 && job <= 3 ? jobs + job : 0);
    node["Pic_black"].Visible(role);
    node["Pic_black&Static_Name"].Caption(role ? LabelOf(*role) : "");
    const CtrlRef free = node["Button_Create"];
    free.Visible(!role);
    free.Pic(create + 2 * place);
    free.Set<ATTR_PIC_LIGHT>(GetUIPic(create + 2 * place + 1));
}

void CCharSelectState::DrawAnswers() const
{
    Ctrl("Ani_Wait").Play(m_bDeletes);
    Ctrl("Button_CreateRole").Enabled(!m_bDeletes && RoleData<AccountRoles>().roles.size() < AccountRoles::kMost);
    Ctrl("Button_EnterGame").Enabled(!m_bDeletes && Front());
    Ctrl("Button_DelRole").Enabled(!m_bDeletes && Front());
}

void CCharSelectState::DrawDeletion()
{
    const bool before = std::exchange(m_bDeletes, bool(m_Deleted));
    if (before != m_bDeletes) DrawAnswers();
}

// The others move up, but whoever stands in front stays there.
void CCharSelectState::OnDeleted()
{
    const auto& roles = RoleData<AccountRoles>().roles;
    const auto stays = std::ranges::find(roles, m_nInFront, &SelectRoleInfo::m_nID);
    if (stays != roles.end()) PlaceAll(int(stays - roles.begin()));
    Draw();
    m_Show.Greet(Front());
}

// ---- The turntable.

void CCharSelectState::PlaceAll(int front)
{
    m_nFront = front;
    m_nInFront = Front() ? Front()->m_nID : 0;
    for (int n = 0; n < kPlaces; ++n) {
        CUIObject* node = Ctrl(kNodes[kNodes.first + n]).Control();
        if (!node) continue;
        node->stopAll();
        const PLACE place = PlaceOf(n, front);
        node->position(kAt[place]);
        node->z(kFront - place);
        node->scale({kSize[place], kSize[place]});
    }
    Ctrl("Ani_Light1").Set<ATTR_ZORDER>(kLight);
    Ctrl("Ani_Wait").Set<ATTR_ZORDER>(kWait);
}

void CCharSelectState::Turn(int by)
{
    if (IsTurning()) return;
    m_nTurnTime = GetMSTime();
    const int before = std::exchange(m_nFront, (m_nFront + by + kPlaces) % kPlaces);
    m_nInFront = Front() ? Front()->m_nID : 0;
    for (int n = 0; n < kPlaces; ++n)
        if (CUIObject* node = Ctrl(kNodes[kNodes.first + n]).Control())
            Move(*node, PlaceOf(n, before), PlaceOf(n, m_nFront));
    DrawAnswers();
    m_Show.Greet(Front());
}

bool CCharSelectState::IsTurning() const { return GetMSTime() - m_nTurnTime < kTurnTime; }
const SelectRoleInfo* CCharSelectState::Front() const { return At(RoleData<AccountRoles>().roles, m_nFront); }

// ---- What he does with them.

void CCharSelectState::OnEnterGame()
{
    const SelectRoleInfo* role = Front();
    Ctrl("Ani_Wait").Play(role);
    if (!role) {
        ShowClientNotice("亲,请选择一个角色进入游戏");
        return;
    }
    Ctrl("Button_EnterGame").Enabled(false);
    if (!m_Show.MayEnter(m_nNextEnter)) return;
    m_nNextEnter = GetMSTime() + kBetweenEntries;
    const int user = RoleData<AccountRoles>().user;
    LoginData::m_nReloginUID = user;
    LoginData::m_nSelectRoleID = role->m_nID;
    CChoseRoleInfor::SaveChoseRoleInfor(user, role->m_nID);
    ModPlayer()->Request_EnterGame(user, role->m_nID);

    constexpr float asked = 10; // percent
    LoadingState()->m_bFromSelectRole = LoadingState()->m_bCanReturnLogin = true;
    UIManager()->ShowState(WND_LoadingState);
    Announce(WND_LoadingState, UIEvent::LoadingChange, asked);
    GetChatSystem()->DeleteAllVoice();
    m_Show.Silence();
}

void CCharSelectState::OnDeleteRole()
{
    const SelectRoleInfo* role = Front();
    m_Show.ForgetTap(); // he doesn't want to enter any more
    DrawAnswers();
    if (role) Ask(kDelete, {PlainText(role->m_szName)}, {RoleData<AccountRoles>().user, role->m_nID, m_nFront});
}

void CCharSelectState::Delete(int user, int role)
{
    ModPlayer()->Request_DeleteActor(user, role);
    m_Deleted.Await();
}

void CCharSelectState::OnCreateRole()
{
    HideForm();
    UIManager()->ShowState(WND_CharCreateState);
}

// A finger that turns the stage may begin and end on it.
void CCharSelectState::OnFreePlace()
{
    if (!IsTurning()) OnCreateRole();
}

void CCharSelectState::OnClose()
{
    m_nNextEnter = 0;
    HideForm();
    CGameProcedure::ReLoginEnd();
    CGameProcedure::SetActiveProc(CGameProcedure::s_pProcLogIn);
}
