#include "Engine/UI/UIObjectManager.h"

#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState.h"
#include "Stage/Log.h"

KERNEL_RECORD(CUIObjectManager, tNode)

namespace {

CUIObjectManager* s_pMe = nullptr;

constexpr WND kMainScreen = WND_MainState;

// Shown while the new player is being guided, too: among them what a lesson can't settle, a lock or a warning of death.
constexpr WND kAlwaysShown[] = {
    WND_MainState,          WND_OpenSystemState,       WND_RoleTargetState,
    WND_MiniMapState,       WND_ActiveLeftSwitchState, WND_HeadNoticeState,
    WND_SystemNoticeState,  WND_GroundState,           WND_RemoteState,
    WND_LoadingState,       WND_MovingState,           WND_AlertState,
    WND_ScrollNoticeState,  WND_UpNoticeState,         WND_ShieldState,
    WND_SkillBoxBarState,   WND_TalkBarState,          WND_MainSystemNoticeState,
    WND_AwardFunctionState, WND_AllShowButtonState,    WND_SkillBarState,
    WND_MoneyState,         WND_OtherTargetState,      WND_PetState,
    WND_BanRoleState,       WND_ChangeHPState,
};

// Opened so often that their layouts stay. So do their pictures, 7 MB once he has opened all, and never more.
const std::set<WND> kKeptLayouts = {
    WND_MiniMapState,     WND_ChatState,    WND_NotifyWinState,        WND_RoleTargetState,  WND_FactionChatState,
    WND_RoleState,        WND_SmallBag,     WND_ActiveLeftSwitchState, WND_OtherTargetState, WND_UpNoticeState,
    WND_DailyState,       WND_GroundState,  WND_RemoteState,           WND_NewItemBox,       WND_NoobGiftState,
    WND_OnlineState,      WND_TalkBarState, WND_MainSystemNoticeState, WND_SkillBoxBarState, WND_AwardFunctionState,
    WND_OpenServiceState, WND_ActiveState,  WND_SystemNoticeState,     WND_AlertState,       WND_SystemState,
};

} // namespace

CUIObjectManager* UIManager() { return s_pMe; }

CUIObjectManager::CUIObjectManager() { s_pMe = this; }

CUIObjectManager::~CUIObjectManager()
{
    ReleaseAllUIState();
    if (s_pMe == this) s_pMe = nullptr;
}

// Who hears named events while it is closed hears the first one, too. Its layout comes when it is shown.
void CUIObjectManager::Initial(void*)
{
    for (const CWindow& window : AllWindows()) {
        if (GetDialog(window.id)) continue;
        std::unique_ptr<CUIState> state(window.create());
        if (!state->Heard().empty()) Add(window.id, state.release());
    }
}

CUIState* CUIObjectManager::GetDialog(WND id) const
{
    const auto found = m_mapState.find(id);
    return found == m_mapState.end() ? nullptr : found->second;
}

CUIState* CUIObjectManager::GetState(WND id)
{
    if (CUIState* state = GetDialog(id)) return state;
    if (CUIState* state = CreateState(id)) return state;
    stage::Log::line("error state null!!! id:%d", id);
    return nullptr;
}

CUIState* CUIObjectManager::CreateState(WND id)
{
    CUIState* state = NewState(id);
    if (!state) {
        stage::Log::line(" no state ");
        return nullptr;
    }
    return Add(id, state);
}

CUIState* CUIObjectManager::Add(WND id, CUIState* state)
{
    m_mapState.emplace(id, state);
    state->Initial(id, FormOf(id));
    for (const EventRow& row : state->Heard()) Listen(row.event, *state);
    return state;
}

void CUIObjectManager::Listen(UIEvent name, CUIState& window)
{
    m_Listeners[name].emplace(window.GetStateID(), &window);
}

void CUIObjectManager::ShowState(WND id)
{
    if (CUIState* state = GetDialog(id) ? GetDialog(id) : CreateState(id)) state->ShowForm();
}

void CUIObjectManager::HideState(WND id)
{
    if (CUIState* state = GetDialog(id)) state->HideForm();
}

void CUIObjectManager::ShowOrHideState(WND id) { IsFormShow(id) ? HideState(id) : ShowState(id); }

void CUIObjectManager::CreateStateForm(WND id)
{
    if (CUIState* state = GetState(id)) state->PreLoadForm();
}

bool CUIObjectManager::IsExistForm(WND id) const
{
    const CUIState* state = GetDialog(id);
    return state && state->IsExistForm();
}

bool CUIObjectManager::IsFormShow(WND id) const
{
    const CUIState* state = GetDialog(id);
    return state && state->IsFormShow();
}

void CUIObjectManager::ReleaseState(WND id)
{
    CUIState* state = GetDialog(id);
    if (!state) return;
    state->Release();
    state->RemoveForm();
    for (auto& [event, listeners] : m_Listeners) listeners.erase(id);
    m_mapState.erase(id);
    delete state;
}

void CUIObjectManager::ReleaseAllUIState()
{
    while (!m_mapState.empty()) ReleaseState(m_mapState.begin()->first);
    m_Left.clear();
}

void CUIObjectManager::OnCloseAll()
{
    for (const auto& [id, state] : std::map(m_mapState)) // one of them may lead him away, and all others go
        if (state->IsFormShow()) state->OnClose();
}

void CUIObjectManager::ForgetAll()
{
    for (const auto& [id, state] : m_mapState) state->HideForm();
    std::erase_if(m_mapState, [this](const auto& window) {
        const auto [id, state] = window;
        if (std::ranges::count(kBeforeTheTown, id) > 0) return false;
        for (auto& [event, listeners] : m_Listeners) listeners.erase(id);
        m_Left.emplace_back(state);
        return true;
    });
    removeAllHideStateEx(); // they hold what he has typed
    Initial(nullptr);
}

void CUIObjectManager::HideAllStateExceptWithParam(std::vector<WND>& keep)
{
    for (const auto& [id, state] : m_mapState) {
        const auto kept = std::ranges::find(keep, id);
        if (kept != keep.end())
            keep.erase(kept);
        else if (id != kMainScreen && state->IsFormShow())
            state->HideForm();
    }
}

void CUIObjectManager::GetAlwaysShowState(std::vector<WND>& states)
{
    states.assign(std::begin(kAlwaysShown), std::end(kAlwaysShown));
}

template <class Keeps> void CUIObjectManager::RemoveHidden(Keeps keeps)
{
    for (const auto& [id, state] : m_mapState)
        if (state->IsExistForm() && !state->IsFormShow() && !state->Form()->Moving() && !keeps(id)) state->RemoveForm();
}

void CUIObjectManager::removeAllHideState()
{
    RemoveHidden([](WND id) { return kKeptLayouts.contains(id); });
}

void CUIObjectManager::removeAllHideStateEx()
{
    RemoveHidden([](WND) { return false; });
}

void CUIObjectManager::ReLoadUI()
{
    for (const auto& [id, state] : m_mapState) state->ReLoadForm();
}

// A window that a handler makes is reached in the same round when its number is still to come.
void CUIObjectManager::Deliver(WND target, UIEvent name, const SParam (&values)[kEventValues])
{
    const auto heard = m_Listeners.find(name);
    if (heard == m_Listeners.end()) return;
    const auto& listeners = heard->second;
    if (target != WND_All) {
        const auto listener = listeners.find(target);
        if (listener != listeners.end()) listener->second->Hear(name, values);
        return;
    }
    for (auto at = listeners.begin(); at != listeners.end();) {
        const WND id = at->first;
        at->second->Hear(name, values);
        at = listeners.upper_bound(id);
    }
}

void CUIObjectManager::Queue(UIEVENT event)
{
    const auto same = [&](const UIEVENT& last) {
        return last.target == event.target && last.name == event.name &&
               std::ranges::equal(last.values, event.values,
                                  [](const SParam& a, const SParam& b) { return a.IsEqual(b); });
    };
    if (m_Events.empty() || !same(m_Events.back())) m_Events.push_back(std::move(event));
}

void CUIObjectManager::Tick()
{
    m_Left.clear();
    for (auto at = m_mapState.begin(); at != m_mapState.end();) {
        const WND id = at->first;
        at->second->Step();
        at = m_mapState.upper_bound(id);
    }
    while (!m_Events.empty()) {
        const UIEVENT event = std::move(m_Events.front());
        m_Events.pop_front();
        Deliver(event.target, event.name, event.values);
    }
}
