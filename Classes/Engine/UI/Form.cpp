#include "Engine/UI/Form.h"

#include "Engine/UI/Control/Dialog.h"
#include "Engine/UI/EditLayout.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

using stage::Ref;
using stage::Touch;

namespace {

constexpr int kMainScreen = 1, kGround = 8;

// Where the forms of a layer stand among all others. Within a layer the one shown last is on top.
int DepthOf(int layer)
{
    static const std::unordered_map<int, int> depths = {
        {8, INT_MIN},     {1, 0x1FFFFFFF},  {11, 0x21FFFFFF}, {2, 0x2FFFFFFF},  {21, 0x31FFFFFF}, {3, 0x3FFFFFFF},
        {31, 0x41FFFFFF}, {4, 0x4FFFFFFF},  {41, 0x51FFFFFF}, {5, 0x5FFFFFFF},  {51, 0x61FFFFFF}, {6, 0x6FFFFFFF},
        {61, 0x71FFFFFF}, {62, 0x72FFFFFF}, {63, 0x73FFFFFF}, {64, 0x74FFFFFF}, {65, 0x75FFFFFF}, {7, 0x7FFFFFFF},
    };
    constexpr int kOtherLayers = 0x0FFFFFFF;
    const auto found = depths.find(layer);
    return found == depths.end() ? kOtherLayers : found->second;
}

// The one dialog that tells the window of its coming and going.
const CCtrlDef* TellerIn(const CCtrlDef& def)
{
    constexpr int kDialog = 1;
    std::vector<const CCtrlDef*> level{&def};
    while (!level.empty()) {
        std::vector<const CCtrlDef*> next;
        for (const CCtrlDef* at : level) {
            if (at->kind == kDialog) return at;
            for (const auto& child : at->children) next.push_back(child.get());
        }
        level = std::move(next);
    }
    return nullptr;
}

bool IsOutOfUse(std::string_view control, std::string_view liesIn)
{
    static const std::unordered_map<std::string_view, std::set<std::string_view>> names = {
#define OUT_OF_USE(around, ...) {around, {__VA_ARGS__}},
#include "Engine/UI/OutOfUseList.inl"
#undef OUT_OF_USE
    };
    const auto found = names.find(liesIn);
    return found != names.end() && found->second.contains(control);
}

bool HasShade(CUIObject& part)
{
    if (!part.visible()) return false;
    return part.Name() == "Shade" || std::ranges::any_of(part.Children(), [](CUIObject* in) { return HasShade(*in); });
}

} // namespace

Ref<CUIObject> CreateObject(const CCtrlDef& def, CUIObject* parent, CForm* form)
{
    Ref<CUIObject> control = NewControl(def.kind);
    if (!control) return nullptr;
    control->SaveDefine(def);
    if (parent) parent->AddChild(control);
    control->Create(parent, def);
    if (!control->BuildsChildren())
        for (const auto& child : def.children)
            if (!child->IsTemplate() && !IsOutOfUse(child->id(), control->NamedAround()->Name()))
                CreateObject(*child, control.get(), form);
    auto* dialog = dynamic_cast<CDialog*>(control.get());
    if (dialog && form) {
        form->AddDialog(*dialog); // it begins when the window has bound its handlers
        return control;
    }
    control->CreateEnd(def, form);
    if (dialog && parent) { // in a row or cell, which comes when the window is there already
        dialog->Begin(nullptr);
        dialog->OnSetVisibled(true);
    }
    return control;
}

Ref<CUIObject> CDefCtrlMgr::GetCtrl(std::string_view name) const
{
    const CCtrlDef* def = GetCtrlDef(name);
    return def ? CreateObject(*def, nullptr, nullptr) : nullptr;
}

Ref<CForm> CForm::Build(CState& window, FORM id)
{
    const char* path = GetXmlPath(id);
    if (!path || !*path) {
        stage::Log::line("the form is not find xml = %d", id);
        return nullptr;
    }
    const auto def = CCtrlDef::Load(path);
    if (!def) {
        stage::Log::line("load xmlpath faild! xml id:%d", id);
        return nullptr;
    }
    if (def->kind != 0) {
        stage::Log::line("create form  faild! xml id:%d", id);
        return nullptr;
    }
    return Build(window, *def);
}

Ref<CForm> CForm::Build(CState& window, const CCtrlDef& def)
{
    auto form = Ref<CForm>::make();
    form->m_pOwner = &window;
    window.SetFormPointer(form);
    form->Create(nullptr, def);
    form->m_bEnabled = !window.OnlyTells();
    const CCtrlDef* teller = def.children.empty() ? nullptr : TellerIn(*def.children.back());
    for (const auto& child : def.children)
        if (!child->IsTemplate()) CreateObject(*child, form.get(), form.get());
    window.BindAll();
    for (CDialog* dialog : form->m_Dialogs) dialog->Begin(dialog->Definition() == teller ? &window : nullptr);
    form->Send(UI_FORM_READY);
    return form;
}

std::vector<CForm*> CForm::Shown()
{
    std::vector<CForm*> forms;
    for (const auto& node : CRenderSystem::Layer(LAYER_UI).children() | std::views::reverse)
        if (auto* form = dynamic_cast<CForm*>(node.get())) forms.push_back(form);
    return forms;
}

CUIObject* CForm::GetCtrlByTouch(const Touch& touch)
{
    for (CForm* form : Shown()) {
        CUIObject* found = form->Taker(touch);
        if (found && found->IsDropTarget()) return found;
    }
    return nullptr;
}

std::vector<CUIObject*> CForm::Touched(const Touch& touch)
{
    std::vector<CUIObject*> touched;
    GetTouched(touch, touched);
    std::ranges::reverse(touched);
    return touched;
}

CUIObject* CForm::Taker(const Touch& touch)
{
    const auto touched = Touched(touch);
    const auto taker = std::ranges::find_if(touched, [](CUIObject* part) { return part->IsSwallow(); });
    return taker != touched.end() && *taker != this ? *taker : nullptr;
}

void CForm::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    size(stage::Screen::design());
    m_nLayer = def.attribute.layer;
    z(DepthOf(m_nLayer));
    m_pBackground = stage::Picture::make(std::string(def.attribute.pic));
    if (!m_pBackground) return;
    m_pBackground->stretch(size());
    m_pBackground->anchor({0, 0});
    attach(m_pBackground, -1);
}

void CForm::Open()
{
    raise();
    for (size_t i = 0; i < m_Dialogs.size(); ++i) m_Dialogs[i]->FollowFirstWish();
}

void CForm::Silence()
{
    for (CDialog* dialog : m_Dialogs) dialog->Silence();
    m_pOwner = nullptr;
}

void CForm::Release()
{
    stage::Keep keep;
    const Ref<CForm> self(this);
    for (size_t i = 0; i < m_Dialogs.size(); ++i) m_Dialogs[i]->Drop();
    if (m_pOwner) m_pOwner->removeAllCallFunc();
    m_pOwner = nullptr;
    detachSelf();
}

bool CForm::IsOfMainScreen() const { return m_nLayer == kMainScreen || m_nLayer == kGround; }

void CForm::Explain(int form)
{
    const auto* touched = static_cast<CForm*>(Find(form));
    z(std::max(DepthOf(m_nLayer), touched ? touched->z() : INT_MIN));
}

bool CForm::Visible() const
{
    return std::ranges::any_of(Children(), [](CUIObject* child) { return child->OnGetVisibled(); });
}

bool CForm::Moving() const
{
    return std::ranges::any_of(m_Dialogs, [](const CDialog* dialog) { return dialog->Moving(); });
}

void CForm::OnSetVisibled(bool on)
{
    if (m_pBackground) m_pBackground->visible(on);
    if (!on) return; // the dialogs still slide away
    visible(true);
    raise();
}

bool CForm::OnTouchDown(const Touch& touch)
{
    Send(UI_DOWN, touch);
    return Darkens();
}

bool CForm::Darkens() { return HasShade(*this); }

void CForm::SetEvent(const UIEventEx& event)
{
    const int id = event.getEventID();
    if (m_pOwner && id == UI_CLICK && EditLayout().IsOn())
        return EditLayout().AddSelectedCtrl(m_pOwner->GetStateID(), CUIEventRecord::AnalyseCtrl(event));
    const Touch* touch = event.getTouch();
    if (touch && m_pOwner && (id == UI_RELEASED || id == UI_LONG_END)) {
        if (CUIObject* target = GetCtrlByTouch(*touch))
            target->Send(UI_DROPPED, *touch);
        else
            m_pOwner->excuteCallFunc(UIEventParamPointer(UI_DROPPED_NOWHERE, touch));
    }
    if (m_pOwner && id == UI_SHOWN && CState::m_pEventRecordDelegate)
        CState::m_pEventRecordDelegate->OnShown(*m_pOwner);
    if (m_pOwner) m_pOwner->excuteCallFunc(event);
}
