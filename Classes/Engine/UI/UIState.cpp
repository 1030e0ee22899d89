#include "Engine/UI/UIState.h"

#include "ClientNet/Source/KeepSent.h"
#include "ClientNet/Source/Requests.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/Control/ListItem.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Drag.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Log.h"

namespace {

constexpr BOX kDropBuff{20006};

constexpr SParam kNothing[CHandler::kMostValues]; // of what happened

// These are seen before anything can be loaded in the background.
bool IsEarly(WND window) { return std::ranges::count(kBeforeTheTown, window) > 0; }

} // namespace

struct CState::Bindings {
    struct Watch {
        CCallFunc binding;
        std::string path;
    };
    std::map<int, std::vector<CCallFunc>> events;
    std::map<int, std::vector<Watch>> elsewhere;
    stage::Ref<CForm> form;
    std::array<SParam, CHandler::kMostValues> subject;
};

CUIEventRecordDelegate* CState::m_pEventRecordDelegate = nullptr;

CState::CState() : m_pBindings(std::make_unique<Bindings>()) {}
CState::~CState() = default;

void CState::setEventRecordDelegate(CUIEventRecordDelegate* delegate) { m_pEventRecordDelegate = delegate; }
CForm* CState::Form() const { return m_pBindings->form.get(); }
void CState::SetFormPointer(const stage::Ref<CForm>& form) { m_pBindings->form = form; }

void CState::registerCallFunc(const CCallFunc& binding)
{
    if (binding.eventCode < 1 || binding.eventCode > UI_ALL) return;
    auto& bindings = m_pBindings->events[binding.eventCode];
    std::erase_if(bindings, [&](const CCallFunc& earlier) { return earlier.piece == binding.piece; });
    bindings.push_back(binding);
}

void CState::registerCallFunc(const CCallFunc& binding, const CtrlPath& watch)
{
    std::string path;
    for (int i = 0; i < watch.count; ++i) path += watch.names[i];
    auto& watches = m_pBindings->elsewhere[binding.eventCode];
    const auto isSame = [&](const Bindings::Watch& earlier) { return earlier.binding.piece == binding.piece; };
    if (std::ranges::none_of(watches, isSame)) watches.push_back({binding, path});
}

void CState::removeAllCallFunc()
{
    m_pBindings->events.clear();
    m_pBindings->elsewhere.clear();
}

void CState::SetSubject(std::initializer_list<SParam> subject)
{
    m_pBindings->subject = {};
    std::copy_n(subject.begin(), std::min(subject.size(), m_pBindings->subject.size()), m_pBindings->subject.begin());
}

void CState::excuteCallFunc(const UIEventEx& event)
{
    const int code = event.getEventID();
    if (code == UI_SHOWN) m_nShownAt = GetMSTime();
    const auto subject =
        code == UI_SHOWN ? std::exchange(m_pBindings->subject, {}) : std::array<SParam, CHandler::kMostValues>();
    const auto run = [&](int code) {
        const auto found = m_pBindings->events.find(code);
        if (found == m_pBindings->events.end()) return false;
        const CForm* const form = Form();
        const auto bindings = found->second; // a copy: a handler may drop the layout
        for (const CCallFunc& binding : bindings)
            if (Form() == form) binding.excuteCallFunc(event, nullptr, code == UI_SHOWN ? subject.data() : nullptr);
        return true;
    };
    std::optional<CKeepSent> keeps;
    if (code == UI_SHOWN) keeps.emplace(Asked(m_nStateID));
    if (code == UI_HIDDEN) Asked(m_nStateID).clear();
    if (run(UI_ALL) || run(code)) return;

    const bool typing =
        (code >= UI_KEYBOARD_COMES && code <= UI_KEYBOARD_HIDDEN) || code == UI_TEXT_CHANGED || code == UI_EDIT_FOCUS;
    if (typing && m_pEventRecordDelegate) m_pEventRecordDelegate->OnSystemKeyBoardShowOrHide(event, *this);

    const auto found = m_pBindings->elsewhere.find(code);
    if (found == m_pBindings->elsewhere.end()) return;
    std::string path;
    for (const UIEventEx* link = &event; link; link = link->getParam()) path += link->getCtrlID();
    const CForm* const form = Form();
    const auto watches = found->second; // a copy, as above
    for (const auto& [binding, watched] : watches)
        if (Form() == form && (watched.empty() || path.find(watched) == std::string::npos))
            binding.excuteCallFunc(event, nullptr);
}

CUIState::CUIState(CtrlPath root) : CUIPiece(this, root) {}

CUIState::~CUIState()
{
    if (Form()) Form()->Silence(); // what it would tell belongs to a class that is gone already
    RemoveForm();
}

void CUIState::Initial(WND id, FORM form)
{
    m_nStateID = id;
    SetForm(form);
}

void CUIState::BindAll()
{
    m_News.clear();
    Bind({
        {UI_ERROR, &CUIState::OnError},
        {UI_SOUND, &CUIState::OnPlaySound},
        {UI_DROPPED_NOWHERE, &CUIState::OnTouchUpNoCtrl},
        {UI_KEY_BACK, &CUIState::OnKeyPadBack},
        {UI_KEY_MENU, &CUIState::OnKeyPadMenu},
    });
    registerAllCallFunc();
    for (CUIPiece* piece : m_Pieces) piece->BindAll();
    for (const char* name : {"Button_Close", "ButtonClose", "BTN_Close"})
        if (CUIObject* close = Ctrl(name).Control())
            close->Bind(CCallFunc(UI_CLICK, *this, *this, Binding::Of(&CUIState::OnClose)));
}

bool CUIState::Build()
{
    if (Form()) return true;
    const int64_t start = GetMSTime();
    const bool async =
        std::exchange(CMyTextureCache::m_isAsyncLoad, CMyTextureCache::m_isAsyncLoad && !IsEarly(m_nStateID));
    ++m_nLayouts;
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
    stage::Keep keep;
    if (!Form() && Build()) Form()->Open();
}

void CUIState::PreLoadForm()
{
    if (!Form() && Build()) HideForm();
}

void CUIState::ShowForm()
{
    stage::Keep keep; // a window may drop its layout when it hears that it is shown
    if (Build()) Form()->SetVisible(true);
}

void CUIState::ShowFor(std::initializer_list<SParam> subject)
{
    const bool wasShown = IsFormShow();
    SetSubject(subject);
    ShowForm();
    if (wasShown) excuteCallFunc(UIEventParam(UI_SHOWN));
}

void OpenState(WND window, std::initializer_list<SParam> subject)
{
    if (CUIState* state = UIManager() ? UIManager()->GetState(window) : nullptr) state->ShowFor(subject);
}

void Close(WND window)
{
    if (UIManager()) UIManager()->HideState(window);
}

bool IsShowing(WND window) { return UIManager() && UIManager()->IsFormShow(window); }

void AnnounceTo(WND window, UIEvent news, const SParam (&values)[kEventValues])
{
    if (news == UIEvent::Reply) Questions::OnReply(values[0].Int());
    if (UIManager()) UIManager()->Deliver(window, news, values);
}

void CUIState::HideForm()
{
    stage::Keep keep;
    Unmark();
    if (Form()) Form()->SetVisible(false);
    m_pPage = nullptr;
}

void CUIState::HideOnceSaid()
{
    if (!CTapped::IsInVain()) HideForm();
}

void CUIState::RemoveForm()
{
    const stage::Ref<CForm> form(Form());
    if (!form) return;
    form->Release();
    SetFormPointer(nullptr);
    m_Marked = {};
    m_pPage = nullptr;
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

void CUIState::Hear(UIEvent event, const SParam (&values)[kEventValues])
{
    const CCallArgs args{.values = values};
    for (size_t i = 0; i < m_Heard.size(); ++i) {
        const EventRow& row = m_Heard[i];
        if (row.event == event && (row.command == 0 || row.command == values[0].Int()))
            row.handler.invoke(row.handler, *this, args);
    }
    for (size_t i = 0; i < m_News.size(); ++i) {
        CNews& news = m_News[i];
        if (news.period > 0 || news.event != event || (news.command != 0 && news.command != values[0].Int())) continue;
        if (!IsFormShow() || !news.piece->IsOpen()) continue;
        if (news.handler.takes)
            Run(i, args);
        else
            news.waits = true;
    }
}

std::vector<int> CUIState::Replies() const
{
    std::vector<int> replies;
    for (const EventRow& row : m_Heard) replies.push_back(row.command);
    for (const CNews& news : m_News) replies.push_back(news.command);
    std::erase(replies, 0);
    return replies;
}

void CUIState::HearWhileShown(CUIPiece& piece, const BindRow& row)
{
    const bool isTime = row.place == BindRow::Time;
    m_News.push_back({&piece, row.news, isTime ? 0 : row.last, isTime ? row.first : 0, row.handler});
    if (!isTime && UIManager() && UIManager()->GetDialog(m_nStateID) == this) UIManager()->Listen(row.news, *this);
}

// What the handler does may change the news, or end them.
void CUIState::Run(size_t news, const CCallArgs& args)
{
    const CHandler handler = m_News[news].handler;
    handler.invoke(handler, *m_News[news].piece, args);
}

void CUIState::Step()
{
    const int64_t now = GetMSTime();
    if (!IsFormShow() && ComesBack() && NGuideMgr()->CanShowState(m_nStateID)) ShowForm();
    for (size_t i = 0; i < m_News.size(); ++i) {
        CNews& news = m_News[i];
        if (!IsFormShow() || !news.piece->IsOpen()) { // showing it draws all
            news.waits = false;
            news.due = 0;
        } else if (news.period > 0 && news.due == 0) {
            news.due = now + news.period;
        } else if (news.waits || (news.period > 0 && now >= news.due)) {
            news.waits = false;
            news.due = std::max(news.due + news.period, now + 1);
            Run(i, {.values = kNothing});
        }
    }
    Tick();
}

void CUIState::DrawNews()
{
    for (size_t i = 0; i < m_News.size(); ++i)
        if (std::exchange(m_News[i].waits, false) && IsFormShow() && m_News[i].piece->IsOpen())
            Run(i, {.values = kNothing});
}

void CUIState::OnItem(const Tap& tap)
{
    Mark(tap);
    const bool isRow = dynamic_cast<CListItem*>(m_Marked.Control()); // he tapped beside its items
    ShowItemTip(tap.at, isRow ? ItemStory() : StoryOf(int(m_Marked.Get<ATTR_PARAM_INT64>())));
}

// An item's cell has one by either name.
static CtrlRef GlintOf(const CtrlRef& cell)
{
    const CtrlRef glint = cell["Ani_Grid"];
    return glint ? glint : cell["Ani"];
}

// What was touched may be a button that lies in the item's cell.
void CUIState::Mark(const CtrlRef& item)
{
    const CUIObject* touched = item.Control();
    const CtrlRef cell = touched && touched->Parent() ? CtrlRef({touched->Parent()}) : CtrlRef();
    GlintOf(m_Marked).Play(false);
    m_Marked = !GlintOf(item) && GlintOf(cell) ? cell : item;
    GlintOf(m_Marked).Play(true);
}

// A finger has let go where nothing takes what it carried.
void CUIState::OnTouchUpNoCtrl()
{
    const int64_t id = DragMgr()->GetID();
    switch (DragMgr()->GetKind()) {
    case DRAG_Item:
        if (const CObject_Item* item = FindItem(id)) Ask(BOX_DropItem, {item->GetName()}, {id, item->count}, id);
        break;
    case DRAG_Buff:
        Ask(kDropBuff, {}, {id});
        break;
    default:
        break;
    }
}

void CUIState::OnKeyPadBack()
{
    if (!NGuideMgr()->IsPointing()) OnKeyPadMenu();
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
