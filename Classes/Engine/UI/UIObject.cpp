#include "Engine/UI/UIObject.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIState.h"
#include "Stage/Log.h"

using stage::Touch;
using stage::Vec;

namespace {

constexpr float kStill = 5;         // points a finger may tremble
constexpr float kFingerMargin = 25; // round a control when a finger lifts
constexpr int64_t kReading = 400;   // milliseconds that a question, or a new price, must have been seen

bool s_bHisDeed = false; // a touch of his is being followed

std::unordered_map<int, CUIObject*>& AllCtrls()
{
    static auto& all = *new std::unordered_map<int, CUIObject*>;
    return all;
}

int NextCtrlId()
{
    static int last = 0;
    return ++last;
}

template <class T> T ValueOf(const SParam& value)
{
    if constexpr (std::same_as<T, std::monostate>)
        return {};
    else if constexpr (std::same_as<T, float>)
        return value.Float();
    else if constexpr (std::same_as<T, int>)
        return value.Int();
    else if constexpr (std::same_as<T, int64_t>)
        return value.Int64();
    else if constexpr (std::same_as<T, bool>)
        return value.Bool();
    else if constexpr (std::same_as<T, std::string_view>)
        return value.stdString();
    else if constexpr (std::same_as<T, Vec>)
        return value.Point();
    else if constexpr (std::same_as<T, stage::Size>)
        return {value.Point().x, value.Point().y};
    else if constexpr (std::same_as<T, stage::Box>)
        return value.Rect();
    else
        return value.Pointer<std::remove_pointer_t<T>>();
}

// The layout has another kind of control there than the window takes it for.
void TellUnheard(const CUIObject& control, int attribute)
{
    const char* what = attribute == ATTR_CAPTION || attribute == ATTR_TEXT ? "text"
                       : attribute == ATTR_PIC                             ? "picture"
                       : attribute == ATTR_SELECTED                        ? "choice"
                                                                           : nullptr;
    if (!what) return;
    std::string path = control.Name();
    for (const CUIObject* around = control.Parent(); around; around = around->Parent())
        if (!around->Name().empty()) path = around->Name() + "&" + path;
    static auto& said = *new std::set<std::string>;
    if (said.insert(path + what).second) stage::Log::line("%s can't show a %s", path.c_str(), what);
}

// That would get the finger.
const CUIObject* ButtonOnTop(const std::vector<CUIObject*>& touched)
{
    for (CUIObject* part : touched | std::views::reverse) {
        if (part->IsButton()) return part;
        if (part->IsSwallow()) return nullptr;
    }
    return nullptr;
}

// Something in it is.
bool HoldsHeard(const CUIObject& panel)
{
    return std::ranges::any_of(panel.Children(),
                               [](const CUIObject* part) { return part->IsHeard() || HoldsHeard(*part); });
}

uint32_t HashOf(std::string_view name) { return uint32_t(std::hash<std::string_view>()(name)); }

} // namespace

void CUIAttribs::OnSet(CTRL_ATTRIB attrib, const SParam& value)
{
    switch (int(attrib)) {
#define ATTRIB(number, name, kind, set, get) ATTRIB_SET(number, name, kind, set)
#define ATTRIB_SET(number, name, kind, set)                                                                            \
    case number:                                                                                                       \
        return set(ValueOf<Attrib::kind::Set>(value));
#define ATTRIB_GET(number, name, kind, get)
#include "Engine/UI/AttribList.inl"
#undef ATTRIB
#undef ATTRIB_SET
#undef ATTRIB_GET
    }
}

SParam CUIAttribs::OnGet(CTRL_ATTRIB attrib)
{
    switch (int(attrib)) {
#define ATTRIB(number, name, kind, set, get) ATTRIB_GET(number, name, kind, get)
#define ATTRIB_SET(number, name, kind, set)
#define ATTRIB_GET(number, name, kind, get)                                                                            \
    case number:                                                                                                       \
        return get();
#include "Engine/UI/AttribList.inl"
#undef ATTRIB
#undef ATTRIB_SET
#undef ATTRIB_GET
    }
    return 0;
}

void CUIAttribs::Unheard(int attribute)
{
    if (s_bTellsUnheard) TellUnheard(static_cast<CUIObject&>(*this), attribute);
}

void CNameTable::Add(CUIObject* control)
{
    if (control->Name().empty() || Find(control->Name())) return;
    if (m_nUsed * 2 >= m_Slots.size()) {
        const auto old = std::exchange(m_Slots, std::vector<Slot>(std::max<size_t>(8, m_Slots.size() * 2)));
        for (const Slot& slot : old)
            if (slot.control) Insert(slot);
    }
    Insert({HashOf(control->Name()), control});
    ++m_nUsed;
}

void CNameTable::Insert(const Slot& slot)
{
    size_t at = slot.hash & (m_Slots.size() - 1);
    while (m_Slots[at].control) at = (at + 1) & (m_Slots.size() - 1);
    m_Slots[at] = slot;
}

void CNameTable::Remove(const CUIObject* control)
{
    if (m_Slots.empty()) return;
    const size_t mask = m_Slots.size() - 1;
    size_t at = HashOf(control->Name()) & mask;
    while (m_Slots[at].control && m_Slots[at].control != control) at = (at + 1) & mask;
    if (!std::exchange(m_Slots[at], {}).control) return;
    --m_nUsed;
    // Those behind it may have been pushed out of their place by it.
    for (at = (at + 1) & mask; m_Slots[at].control; at = (at + 1) & mask) Insert(std::exchange(m_Slots[at], {}));
}

CUIObject* CNameTable::Find(std::string_view name) const
{
    if (m_Slots.empty()) return nullptr;
    const uint32_t hash = HashOf(name);
    for (size_t at = hash & (m_Slots.size() - 1); m_Slots[at].control; at = (at + 1) & (m_Slots.size() - 1))
        if (m_Slots[at].hash == hash && m_Slots[at].control->Name() == name) return m_Slots[at].control;
    return nullptr;
}

CUIObject::CUIObject() : m_nCtrlId(NextCtrlId()) { AllCtrls().emplace(m_nCtrlId, this); }

CUIObject::~CUIObject()
{
    Leave();
    for (CUIObject* child : m_Children) child->m_pParent = nullptr;
    AllCtrls().erase(m_nCtrlId);
}

CUIObject* CUIObject::Find(int ctrlId)
{
    const auto found = AllCtrls().find(ctrlId);
    return found == AllCtrls().end() ? nullptr : found->second;
}

void CUIObject::Create(CUIObject* parent, const CCtrlDef& def)
{
    const CAttribute& a = def.attribute;
    m_bSwallow = a.swallow;
    m_bEnableDrag = a.enabledrag;
    m_bTouchEnable = a.touchenable;
    m_bRelationAni = a.relationani;
    m_nKind = def.kind;
    m_nParam = a.paramint;
    if (parent)
        Join(*parent, a.id);
    else
        m_strName = a.id;

    const float margin = std::max(a.addsize, 0.0f);
    anchor({a.ax, a.ay});
    position({a.x - margin, a.y - margin});
    size({a.cx + 2 * margin, a.cy + 2 * margin});
    scale({a.sx, a.sy});
    rotation(float(a.rotation));
    tag(a.tag);
    m_bEnabled = a.enable;
}

void CUIObject::AddChild(stage::Ref<stage::Node> node) { attach(std::move(node)); }

void CUIObject::Join(CUIObject& parent, std::string_view name)
{
    Leave();
    m_strName = name;
    m_pParent = &parent;
    parent.m_Children.push_back(this);
    parent.m_Names.Add(this);
}

void CUIObject::Leave()
{
    if (!m_pParent) return;
    std::erase(m_pParent->m_Children, this);
    m_pParent->m_Names.Remove(this);
    m_pParent = nullptr;
}

CUIObject* CUIObject::NamedAround() { return m_strName.empty() && m_pParent ? m_pParent->NamedAround() : this; }

CForm* CUIObject::Form()
{
    CUIObject* root = this;
    while (root->m_pParent) root = root->m_pParent;
    return dynamic_cast<CForm*>(root);
}

bool CUIObject::CanBeTouched()
{
    return OnGetEnabled() && OnGetVisibled() && (!m_pParent || m_pParent->CanBeTouched());
}

// What he hasn't changed himself must have been read: it may cost something by now. A list's rows move on under a quick
// finger.
void CUIObject::OnSetParamINT64(int64_t value)
{
    const int64_t before = std::exchange(m_nParam, value);
    if (before == -1 || before == value) return;
    for (const CUIObject* each = this; each; each = each->m_pParent)
        if (each->m_nKind == CCtrlDef::kListItem || each->m_nKind == CCtrlDef::kTableViewCell) return;
    m_nChanged = s_bHisDeed ? 0 : GetMSTime();
}

uint64_t CUIObject::Seen() const
{
    constexpr uint64_t kMix = 0x9E3779B97F4A7C15;
    return ((m_pParent ? m_pParent->Seen() : 0) ^ uint64_t(m_nParam)) * kMix;
}

void CUIObject::Press(const Touch& touch)
{
    m_bTouching = true;
    m_TouchBegin = touch.at;
    m_nSeen = Seen();
    m_nPressed = GetMSTime();
}

bool CUIObject::IsMeant()
{
    if (m_nPressed == 0) return true; // a form: whatever lies under the finger
    const CForm* form = Form();
    CState* window = form ? form->Owner() : nullptr;
    if (window) window->DrawNews();
    if (m_nSeen != Seen() || !CanBeTouched() || m_nPressed - m_nChanged < kReading) return false;
    const bool hasBegun = std::ranges::count(m_Bindings, UI_DOWN, &CCallFunc::eventCode) > 0; // with what he saw
    if (!hasBegun && TouchDispatcher().IsOutdated(*this)) return false;
    return !window || m_nPressed - window->ShownAt() >= (window->MustBeRead() ? kReading : 0);
}

bool CUIObject::OnTouchDown(const Touch& touch)
{
    Press(touch);
    Send(UI_DOWN, touch);
    return true;
}

void CUIObject::OnTouchMove(const Touch& touch)
{
    if (!m_bEnabled || !m_bTouching || !isVisible()) return;
    const Vec moved = touch.at - m_TouchBegin;
    if (moved.x >= -kStill && moved.x < kStill && moved.y >= -kStill && moved.y < kStill) return;
    Send(isTouchInside(touch) ? UI_MOVE : UI_MOVE_OUT, touch);
}

void CUIObject::OnTouchUp(const Touch& touch)
{
    m_bTouching = false;
    Send(!isTouchInside(touch) ? UI_RELEASED : IsMeant() ? UI_CLICK : UI_CANCELLED, touch);
}

void CUIObject::OnTouchCancel(const Touch& touch)
{
    m_bTouching = false;
    Send(UI_CANCELLED, touch);
}

bool CUIObject::isTouchInside(const Touch& touch)
{
    if (m_pParent && !m_pParent->isTouchInside(touch)) return false;
    return parent() && box().has(parent()->toNode(touch.at));
}

bool CUIObject::isTouchInsideEx(const Touch& touch)
{
    if (m_pParent && !m_pParent->isTouchInsideEx(touch)) return false;
    if (!parent()) return false;
    const stage::Box b = box();
    const float m = kFingerMargin;
    return stage::Box{b.x - m, b.y - m, b.w + 2 * m, b.h + 2 * m}.has(parent()->toNode(touch.at));
}

bool CUIObject::IsPressed() const { return m_bTouching || std::ranges::any_of(m_Children, &CUIObject::IsPressed); }

void CUIObject::GetTouched(const Touch& touch, std::vector<CUIObject*>& touched)
{
    if (!m_bEnabled || !isVisible() || !isTouchInside(touch)) return;
    const CUIObject* button = ButtonOnTop(touched);
    if (m_bTouchEnable && !(button && LeavesTo(*button))) touched.push_back(this);
    for (CUIObject* child : m_Children) child->GetTouched(touch, touched);
}

// Whoever hears it touched hears the button, too. A menu isn't part of what it lies on, however small it is.
bool CUIObject::LeavesTo(const CUIObject& button) const
{
    if (Hides(button) || (!LiesIn(button) && HoldsHeard(*this))) return false;
    for (const CUIObject* each = this; !button.LiesIn(*each); each = each->m_pParent)
        if (each->IsHeard()) return false;
    return true;
}

bool CUIObject::IsHeard() const
{
    return std::ranges::any_of(m_Bindings | std::views::transform(&CCallFunc::eventCode), [](int event) {
        return event <= UI_CANCELLED || (event >= UI_DOUBLE_CLICK && event <= UI_DROPPED);
    });
}

bool CUIObject::LiesIn(const CUIObject& around) const
{
    return this == &around || (m_pParent && m_pParent->LiesIn(around));
}

bool CUIObject::IsLarger(const CUIObject& button) const
{
    constexpr float kRounding = 1;
    const stage::Box own = box(), its = button.box();
    return !LiesIn(button) && (own.w >= its.w + kRounding || own.h >= its.h + kRounding);
}

void CUIObject::SetEvent(const UIEventEx& event)
{
    if (!m_pParent) return;
    const bool before = std::exchange(s_bHisDeed, s_bHisDeed || event.getTouch());
    const auto binding = std::ranges::find(m_Bindings, event.getEventID(), &CCallFunc::eventCode);
    if (binding != m_Bindings.end()) CCallFunc(*binding).excuteCallFunc(event, this);
    if (m_pParent) m_pParent->SetEvent(UIEventCtrl(&event, m_strName, m_nCtrlId));
    s_bHisDeed = before;
}

void CUIObject::Bind(const CCallFunc& binding)
{
    if (std::ranges::find(m_Bindings, binding.eventCode, &CCallFunc::eventCode) == m_Bindings.end())
        m_Bindings.push_back(binding);
}

void CUIObject::OnSetCallFunc(const CCallFunc* binding)
{
    if (binding) Bind(*binding);
}

void CUIObject::OnSetAllVisibled(bool visible)
{
    if (visible) OnSetVisibled(true);
    for (size_t i = 0; i < m_Children.size(); ++i) m_Children[i]->OnSetAllVisibled(visible);
    if (!visible) OnSetVisibled(false);
}

void CUIObject::OnCloseAction()
{
    if (!isVisible()) return;
    for (CUIObject* child : m_Children) child->OnCloseAction();
}

bool CUIObject::isVisible() { return visible() && (!m_pParent || m_pParent->isVisible()); }

Vec CUIObject::GetRealParentPoint() const
{
    return m_pParent ? position() + m_pParent->GetRealParentPoint() : position();
}

void CUIObject::OnSetX(float x) { OnSetPosition({x, position().y}); }
void CUIObject::OnSetY(float y) { OnSetPosition({position().x, y}); }
void CUIObject::OnSetPosition(Vec point)
{
    if (point != position()) position(point);
}

stage::Box CUIObject::OnGetLocalRect() { return {position().x, position().y, size().w, size().h}; }

stage::Box CUIObject::OnGetWorldRect()
{
    if (!parent()) return {};
    const Vec corner = parent()->toDesign(position());
    return {corner.x, corner.y, size().w, size().h};
}

void CUIObject::OnSetEnabled(bool enabled)
{
    m_bEnabled = enabled;
    for (CUIObject* child : m_Children) child->OnSetEnabled(enabled);
}

void CUIObject::OnSetGray(bool gray)
{
    for (CUIObject* child : m_Children) child->OnSetGray(gray);
}
