#include "Engine/UI/UIState.h"

#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/BareLayout.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Drag.h"
#include "Game/Object/Item.h"
#include "Game/Object/NGuideMgr.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/WorldEffects.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Log.h"

namespace {

// These are seen before anything can be loaded in the background.
bool IsEarly(FORM form)
{
    constexpr FORM early[] = {FORM_Login, FORM_CharSelect, FORM_CharCreate, FORM_Loading, FORM_LoadingAssets};
    return std::ranges::find(early, form) != std::end(early);
}

} // namespace

struct CState::Bindings {
    struct Watch {
        CCallFunc binding;
        std::string path;
    };
    std::map<int, CCallFunc> events;
    std::map<int, Watch> elsewhere;
    bool registered = false;
    stage::Ref<CForm> form;
};

CUIEventRecordDelegate* CState::m_pEventRecordDelegate = nullptr;

CState::CState() : m_pBindings(std::make_unique<Bindings>()) {}
CState::~CState() = default;

void CState::setEventRecordDelegate(CUIEventRecordDelegate* delegate) { m_pEventRecordDelegate = delegate; }
CForm* CState::Form() const { return m_pBindings->form.get(); }
void CState::SetFormPointer(const stage::Ref<CForm>& form) { m_pBindings->form = form; }
bool CState::IsRegistered() const { return m_pBindings->registered; }

void CState::registerCallFunc(const CCallFunc& binding)
{
    if (binding.eventCode < 1 || binding.eventCode > UI_ALL) return;
    m_pBindings->events[binding.eventCode] = binding;
    m_pBindings->registered = true;
}

void CState::registerCallFunc(const CCallFunc& binding, const CtrlPath& watch)
{
    std::string path;
    for (int i = 0; i < watch.count; ++i) path += watch.names[i];
    m_pBindings->elsewhere.try_emplace(binding.eventCode, Bindings::Watch{binding, path});
    m_pBindings->registered = true;
}

void CState::removeAllCallFunc()
{
    m_pBindings->registered = false;
    m_pBindings->events.clear();
    m_pBindings->elsewhere.clear();
}

void CState::excuteCallFunc(const UIEventEx& event)
{
    const auto run = [&](int code) {
        const auto found = m_pBindings->events.find(code);
        if (found == m_pBindings->events.end()) return false;
        CCallFunc(found->second).excuteCallFunc(event, nullptr); // a copy: the handler may drop the layout
        return true;
    };
    const int code = event.getEventID();
    if (run(UI_ALL) || run(code)) return;

    const bool typing = (code >= UI_KEYBOARD_SHOWN && code <= UI_KEYBOARD_HIDDEN_TOO) || code == UI_TEXT_CHANGED ||
                        code == UI_EDIT_FOCUS;
    if (typing && m_pEventRecordDelegate) m_pEventRecordDelegate->OnSystemKeyBoardShowOrHide(event, *this);

    std::string path;
    for (const UIEventEx* link = &event; link; link = link->getParam()) path += link->getCtrlID();
    const auto found = m_pBindings->elsewhere.find(code);
    if (found == m_pBindings->elsewhere.end()) return;
    const std::string& watched = found->second.path;
    if (!watched.empty() && path.find(watched) != std::string::npos) return;
    CCallFunc(found->second.binding).excuteCallFunc(event, nullptr);
}

CUIState::CUIState(CtrlPath root) : CUIPiece(*this, root) {}

CUIState::~CUIState()
{
    if (Form()) Form()->Silence(); // what it would tell belongs to a class that is gone already
    RemoveForm();
}

void CUIState::Initial(int id, FORM form)
{
    m_nStateID = id;
    SetForm(form);
}

void CUIState::BindAll()
{
    Bind({
        {UI_SHOW_END, &CUIState::OnShowEnd},
        {UI_HIDE_END, &CUIState::OnShowEnd},
        {UI_ERROR, &CUIState::OnError},
        {UI_SOUND, &CUIState::OnPlaySound},
        {UI_DROPPED_NOWHERE, &CUIState::OnTouchUpNoCtrl},
        {UI_KEY_BACK, &CUIState::OnKeyPadBack},
        {UI_KEY_MENU, &CUIState::OnKeyPadMenu},
    });
    registerAllCallFunc();
    if (CUIObject* close = Ctrl("Button_Close").Control())
        close->Bind(CCallFunc(UI_CLICK, *this, *this, Binding::Of(&CUIState::OnClose)));
}

bool CUIState::Build()
{
    if (Form()) return true;
    const int64_t start = GetMSTime();
    const bool async =
        std::exchange(CMyTextureCache::m_isAsyncLoad, CMyTextureCache::m_isAsyncLoad && !IsEarly(m_nForm));
    ++m_nLayouts;
    if (BareLayout::Write(*this, m_nForm)) ++m_nLayouts;
    const bool built = bool(CForm::Build(*this, m_nForm));
    CMyTextureCache::m_isAsyncLoad = async;
    if (!built) {
        stage::Log::line("Create form failed");
        return false;
    }
    stage::Log::line("create form = %d time = %d", m_nForm, int(GetMSTime() - start));
    CRenderSystem::AddSenceChild(LAYER_UI, Form());
    return true;
}

void CUIState::CreateForm()
{
    if (!Form() && Build()) Form()->Open();
}

void CUIState::PreLoadForm()
{
    if (Build()) HideForm();
}

void CUIState::ShowForm()
{
    if (BareLayout::IsLearning()) return;
    if (Build()) Form()->SetVisible(true);
}

void CUIState::HideForm()
{
    if (BareLayout::IsLearning()) return;
    if (Form()) Form()->SetVisible(false);
}

void CUIState::RemoveForm()
{
    const stage::Ref<CForm> form(Form());
    if (!form) return;
    form->Release();
    SetFormPointer(nullptr);
    ++m_nLayouts;
}

void CUIState::ReLoadForm()
{
    if (!Form()) return;
    const bool shown = IsFormShow();
    Release();
    RemoveForm();
    if (shown)
        ShowForm();
    else
        PreLoadForm();
}

bool CUIState::IsFormShow() const { return Form() && Form()->Visible(); }

void CUIState::SetAttr(CTRL_ATTRIB attrib, const SParam& value, Names names)
{
    const CtrlRef ctrl = FromForm(names);
    if (attrib == ATTR_TEXT || attrib == ATTR_APPEND_TEXT) return ctrl.SetAttrib(attrib, RunsOf(value.stdString()));
    if (attrib != ATTR_APPEND_EDIT) return ctrl.SetAttrib(attrib, value);
    std::vector<CTextLable> runs;
    FormatString(value.stdString(), runs);
    for (const CTextLable& run : runs) ctrl.SetAttrib(attrib, &run);
}

CtrlRef CUIState::FromForm(Names names) const
{
    CtrlRef ctrl(CtrlSpot{Form()});
    for (const auto name : names) ctrl = ctrl[name];
    return ctrl;
}

stage::Vec CUIState::ToWorld(stage::Vec point, const CtrlRef& ctrl)
{
    return ctrl.Control() ? ctrl.Control()->toDesign(point) : stage::Vec();
}

stage::Vec CUIState::ToNode(stage::Vec point, const CtrlRef& ctrl)
{
    return ctrl.Control() ? ctrl.Control()->toNode(point) : stage::Vec();
}

void CUIState::Hear(UIEvent event, const SParam (&values)[4])
{
    const CCallArgs args{.values = values};
    for (size_t i = 0; i < m_Heard.size(); ++i) {
        const EventRow& row = m_Heard[i];
        if (row.event == event && (row.command == 0 || row.command == values[0].Int()))
            row.handler.invoke(row.handler, *this, args);
    }
}

void CUIState::OnShowEnd(const UIEventEx& event) { CNGuideMgr::OnShowOrHideEndEvent(event, *this); }

// A finger has let go where nothing takes what it carried.
void CUIState::OnTouchUpNoCtrl()
{
    const int64_t id = DragMgr()->GetID();
    switch (DragMgr()->GetKind()) {
    case DRAG_Item:
        if (const CObject_Item* item = CObject_Item::FindItem(id)) Ask(BOX_DropItem, {item->GetName()}, {id});
        break;
    case DRAG_Buff:
        Ask(BOX_DropBuff, {}, {id});
        break;
    default:
        break;
    }
}

void CUIState::OnKeyPadBack()
{
    constexpr int kLastStrictGuide = 63;
    const int guide = GetHero() ? CNGuideMgr::GetDoingGuide() : -1;
    if (guide < 1 || guide > kLastStrictGuide) OnKeyPadMenu();
}

void CUIState::OnKeyPadMenu()
{
    auto* platform = CPlatformHelper::sharedHelper();
    if (GetHero())
        UIManager()->ShowState(WND_ExitBox);
    else if (platform && platform->IsNeedCallBackExit())
        platform->call("exit");
    else
        Ask(BOX_Exit);
}

void CUIState::OnError(std::string_view text) { ShowClientNotice(std::string(text)); }
void CUIState::OnPlaySound(int sound) { PlaySpecialSound(sound, false); }
