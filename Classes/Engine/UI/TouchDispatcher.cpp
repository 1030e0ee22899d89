#include "Engine/UI/TouchDispatcher.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/UI/Control/EditBox.h"
#include "Engine/UI/EditLayout.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingNotice.h"
#include "Engine/UI/UIState/Settings/InputState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"

using stage::Touch;
using stage::Vec;

namespace {

constexpr int kPriority = -129;
constexpr float kDoubleTap = 0.4f, kPatience = 10, kSamePlace = 50; // seconds, and points

// The window on top of all others hears the keys, if it takes touches too; a hidden one only when none is shown.
CForm* TopForm()
{
    const auto forms = CForm::Shown();
    const auto shown = std::ranges::find_if(forms, [](CForm* form) {
        return form->OnGetEnabled() && std::ranges::any_of(form->Children(), [](CUIObject* part) {
                   return part->IsTouchEnable() && part->OnGetVisibled();
               });
    });
    return shown != forms.end() ? *shown : forms.empty() ? nullptr : forms.front();
}

void SendKey(UIEventID event)
{
    if (CForm* form = TopForm())
        form->Send(event);
    else
        stage::Loop::quit();
}

bool IsHidden(int id)
{
    CUIObject* control = CUIObject::Find(id);
    return control && !control->isVisible();
}

} // namespace

void TellRefusal(REFUSAL refusal)
{
    if (refusal == REFUSAL::TooSoon) Notice(NOTICE_TooSoon);
    if (refusal == REFUSAL::Away) SendMsgTips(TIP_Rising, "您与网络断开连接，当前正在给您重连！");
}

CTouchDispatcher& TouchDispatcher()
{
    static auto& one = *new CTouchDispatcher;
    return one;
}

CTouchDispatcher::CTouchDispatcher()
{
    stage::Input::listen(*this, kPriority, true);
    m_Frames = stage::Ticker::everyFrame([this](float seconds) {
        LetGo();
        for (STap& tap : m_Taps) tap.age += seconds;
    });
    stage::Input::onKey([this](stage::Key key) { key == stage::Key::Back ? OnKeyBack() : OnKeyMenu(); });
}

bool CTouchDispatcher::down(const Touch& touch)
{
    std::vector<int> ids;
    for (CForm* form : CForm::Shown())
        for (const CUIObject* part : form->Touched(touch)) ids.push_back(part->CtrlId());
    if (IsStray(touch, ids)) ids.clear();
    m_Fingers[touch.id] = {.at = touch.at, .nth = ++m_nTouches};
    for (const int id : ids) {
        stage::Keep keep;
        CUIObject* control = CUIObject::Find(id);
        if (!control || !control->onStage()) continue;
        Follow(touch.id, *control);
        if (control->OnTouchDown(touch) && control->IsSwallow()) break;
    }
    return true;
}

// The second tap of a double tap is for the window that the first one was for. That one may have closed meanwhile, or
// have opened another one under the finger. While he waits for what the first one has asked, so are all that follow it.
// Nor is it for a button that an answer has put in the place of the first one's.
bool CTouchDispatcher::IsStray(const Touch& touch, const std::vector<int>& ids)
{
    const auto takes = [](int id) { return CUIObject::Find(id)->Parent() && CUIObject::Find(id)->IsSwallow(); };
    const auto taker = std::ranges::find_if(ids, takes);
    const CState* owner = taker != ids.end() ? CUIObject::Find(*taker)->Form()->Owner() : nullptr;
    const WND window = owner ? owner->GetStateID() : WND_All;
    const float longest = UIManager() && LodingNoticeState()->Waits() ? kPatience : kDoubleTap;
    std::erase_if(m_Taps, [longest](const STap& tap) { return tap.age >= longest; });
    const auto first = std::ranges::find_if(m_Taps, [&touch](const STap& tap) {
        const Vec way = touch.at - tap.at;
        return std::hypot(way.x, way.y) < kSamePlace;
    });
    if (first != m_Taps.end()) {
        if (first->window != window && first->window != WND_All) return true;
        if (IsHidden(first->control)) return true;
        m_Taps.erase(first);
    }
    m_Taps.push_back({window, taker != ids.end() ? *taker : 0, touch.at});
    return false;
}

int CTouchDispatcher::Touched() const
{
    const CState* window = m_Taps.empty() ? nullptr : UIManager()->GetDialog(m_Taps.back().window);
    return window && window->Form() ? window->Form()->CtrlId() : 0;
}

template <class Call> void CTouchDispatcher::Walk(const Touch& touch, Call call)
{
    const auto ids = m_Fingers[touch.id].on;
    for (const int id : ids) {
        stage::Keep keep;
        CUIObject* control = CUIObject::Find(id);
        const auto& on = m_Fingers[touch.id].on; // another one may have taken the finger
        if (std::ranges::count(on, id) > 0 && control && control->onStage()) (control->*call)(touch);
    }
}

// He may have chosen something else: what a finger has rested on since before this tap was meant for what he saw then.
// On the main screen both thumbs fight.
void CTouchDispatcher::OnDeed(const Touch& touch, const CState& window)
{
    const auto tap = m_Fingers.find(touch.id);
    if (tap == m_Fingers.end() || (window.Form() && window.Form()->IsOfMainScreen())) return;
    for (auto& [id, finger] : m_Fingers) finger.isOutdated |= finger.nth < tap->second.nth;
}

bool CTouchDispatcher::IsOutdated(CUIObject& control) const
{
    if (!control.Form() || control.Form()->IsOfMainScreen()) return false;
    return std::ranges::any_of(m_Fingers | std::views::values, [&](const SFinger& finger) {
        return finger.isOutdated && std::ranges::count(finger.on, control.CtrlId()) > 0;
    });
}

// What can't be touched any more loses its fingers, as if the phone had cancelled them.
void CTouchDispatcher::LetGo()
{
    const auto fingers = m_Fingers;
    for (const auto& [id, finger] : fingers)
        for (const int touched : finger.on) {
            stage::Keep keep;
            CUIObject* control = CUIObject::Find(touched);
            if (control && !control->CanBeTouched() && std::erase(m_Fingers[id].on, touched) > 0)
                control->OnTouchCancel({id, Touch::Cancel, finger.at});
        }
}

void CTouchDispatcher::move(const Touch& touch)
{
    m_Fingers[touch.id].at = touch.at;
    Walk(touch, &CUIObject::OnTouchMove);
}

void CTouchDispatcher::up(const Touch& touch)
{
    LetGo();
    const auto* typing = stage::Typing::receiver();
    Walk(touch, &CUIObject::OnTouchUp);
    if (typing && typing == stage::Typing::receiver()) EndTyping(touch);
    for (STap& tap : m_Taps)
        if (!m_Fingers[touch.id].on.empty() && IsHidden(tap.control)) tap.control = 0; // he has done it himself
    m_Fingers.erase(touch.id);
}

// A tap elsewhere ends it. The window that mirrors the text is not elsewhere.
void CTouchDispatcher::EndTyping(const Touch& touch)
{
    auto* box = dynamic_cast<CEditBox*>(stage::Typing::receiver());
    if (!box || std::ranges::count(m_Fingers[touch.id].on, box->CtrlId())) return;
    const CUIState* mirror = UIManager()->GetDialog(WND_InputState);
    if (!mirror || !mirror->Form() || !mirror->Form()->Taker(touch)) box->DetachKeyboard();
}

void CTouchDispatcher::cancel(const Touch& touch)
{
    stage::Log::line("CTouchDispatcher::OnTouchCancel %d,%d", int(touch.at.x), int(touch.at.y));
    Walk(touch, &CUIObject::OnTouchCancel);
    m_Fingers.erase(touch.id);
}

void CTouchDispatcher::Follow(int finger, const CUIObject& control)
{
    const auto touched = m_Fingers.find(finger);
    if (touched == m_Fingers.end()) return;
    auto& ids = touched->second.on;
    if (std::ranges::find(ids, control.CtrlId()) == ids.end()) ids.push_back(control.CtrlId());
}

void CTouchDispatcher::Take(const Touch& touch, const CUIObject& control)
{
    auto& ids = m_Fingers[touch.id].on;
    std::erase(ids, control.CtrlId());
    Walk(touch, &CUIObject::OnTouchCancel);
    ids = {control.CtrlId()};
}

void CTouchDispatcher::OnKeyBack()
{
    stage::Log::line("CTouchDispatcher::OnKeyBack");
    SendKey(UI_KEY_BACK);
}

void CTouchDispatcher::OnKeyMenu()
{
    stage::Log::line("CTouchDispatcher::OnKeyMenu");
    SendKey(UI_KEY_MENU);
}

bool CCallFunc::excuteCallFunc(const UIEventEx& event, CUIObject* control, const SParam* values) const
{
    if (!target || !piece || !handler.invoke) return false;
    if (event.getEventID() == UI_CLICK && EditLayout().IsOn()) return false;
    if (!CState::m_pEventRecordDelegate || !CState::m_pEventRecordDelegate->OnEvent(event, *target, control))
        return false;
    if (!event.getTouch()) {
        handler.invoke(handler, *piece, {&event, values, control});
    } else {
        CTapped tap;
        const int code = event.getEventID();
        if (code == UI_CLICK || code == UI_DOUBLE_CLICK) TouchDispatcher().OnDeed(*event.getTouch(), *target);
        handler.invoke(handler, *piece, {&event, values, control});
        TellRefusal(tap.Refusal());
    }
    return true;
}

CUIEventRecord* CUIEventRecord::shareUIEventRecord()
{
    static auto& one = *new CUIEventRecord;
    return &one;
}

void CUIEventRecord::OnSystemKeyBoardShowOrHide(const UIEventEx& event, CState& window)
{
    if (!window.Form()) return;
    switch (event.getEventID()) {
    case UI_KEYBOARD_COMES:
    case UI_KEYBOARD_SHOWN:
        return InputState()->OnKeyBoardShow(event);
    case UI_KEYBOARD_GOES:
    case UI_KEYBOARD_HIDDEN:
        return InputState()->OnKeyBoardHide();
    case UI_TEXT_CHANGED:
        return InputState()->OnTextValueChange(event);
    case UI_EDIT_FOCUS:
        return InputState()->OnEditGetFocus(event);
    }
}

void CUIEventRecord::OnShown(CState& window) { NGuideMgr()->OnShown(window.GetStateID()); }

bool CUIEventRecord::OnEvent(const UIEventEx& event, CState& window, CUIObject* control)
{
    switch (event.getEventID()) {
    case UI_DOWN:
    case UI_CLICK:
    case UI_RELEASED:
    case UI_CANCELLED:
    case UI_DOUBLE_CLICK:
    case UI_SWIPE_UP:
    case UI_SWIPE_UP_RIGHT:
    case UI_SWIPE_RIGHT:
    case UI_SWIPE_DOWN_RIGHT:
    case UI_SWIPE_DOWN:
    case UI_SWIPE_DOWN_LEFT:
    case UI_SWIPE_LEFT:
    case UI_SWIPE_UP_LEFT:
    case UI_DROPPED:
        return NGuideMgr()->OnEvent(event, window, control);
    }
    return true;
}

std::vector<std::string> CUIEventRecord::AnalyseCtrl(const UIEventEx& event)
{
    std::vector<std::string> names;
    for (const UIEventEx* link = &event; link; link = link->getParam()) names.emplace_back(link->getCtrlID());
    std::ranges::reverse(names);
    return names;
}
