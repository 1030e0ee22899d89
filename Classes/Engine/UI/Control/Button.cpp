#include "Engine/UI/Control/Button.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Skin.h"
#include "Stage/Input.h"
#include "Stage/Painter.h"

using stage::Touch;
using stage::Vec;

namespace {

constexpr float kDragBegins = 10, kDragStep = 5;                             // points
constexpr float kLongAfter = 0.5f, kLongEvery = 0.15f, kSecondClick = 0.25f; // seconds

bool Near(Vec a, Vec b, float distance) { return std::abs(a.x - b.x) < distance && std::abs(a.y - b.y) < distance; }

} // namespace

void CButton::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_strPic = a.pic;
    m_bLongTouch = a.enablelongtouch;
    m_bDoubleClick = a.enabledoublleclick;
    m_nTitlePos = a.postype;
    m_nColor = a.piccolor;
    m_nInterval = a.interval;
    m_bScale9 = a.scale9;
    m_nSound = a.soundid;
    if (def.font.style != CFont::BM) {
        constexpr float rim = 6, line = 1.5f; // of the font's size
        const stage::Size room{a.cx - 2 * rim, line * float(def.font.size)};
        m_pLabel = CStrokeLabel::create(def, a.singleline ? room : stage::Size{a.cx, a.cy}, 1, 1);
        if (a.singleline) m_pLabel->position({rim, (a.cy - room.h) / 2});
        attach(m_pLabel, 0);
    }
    OnSetPicTitle(a.pictitle);
    m_bHasLight = !a.piclight.empty() && (!a.noselect || !a.nohighlight);
    if (m_bHasLight) m_strPicLight = a.piclight;
    ShowPicture();
}

// One that nobody hears is only the mark of another one that it lies on.
bool CButton::Hides(const CUIObject& button) const { return !button.IsHeard() || LiesIn(button) || IsLarger(button); }

void CButton::ShowPicture()
{
    const std::string& pic = m_bHasLight && (m_bSelected || m_bTouching) ? m_strPicLight : m_strPic;
    if (pic == m_strShown && m_pBack) return;
    m_strShown = pic;
    const stage::Tint tint = m_pBack ? m_pBack->tint() : stage::Tint();
    const float angle = OnGetAngle();
    if (m_pBack) detach(*m_pBack);
    if (m_bScale9)
        m_pBack = stage::NineSlice::make(pic);
    else
        m_pBack = stage::Picture::make(pic);
    if (!m_pBack) return;
    m_pBack->anchor({0, 0});
    m_pBack->tint(tint);
    m_pBack->rotation(angle);
    PlacePicture();
    attach(m_pBack, -2);
}

void CButton::PlacePicture()
{
    if (!m_pBack) return;
    if (m_bScale9)
        m_pBack->size(m_PicSize.value_or(size()));
    else if (m_PicSize)
        static_cast<stage::Picture&>(*m_pBack).stretch(*m_PicSize);
    m_pBack->position(m_PicPos ? *m_PicPos : m_bScale9 ? Vec() : Skin::PlaceOf(m_nTitlePos, size(), m_pBack->size()));
}

void CButton::OnSetPicPos(Vec point)
{
    m_PicPos = point;
    PlacePicture();
}

void CButton::OnSetPicSize(stage::Size size)
{
    m_PicSize = size;
    PlacePicture();
}

void CButton::OnSetCaption(std::string_view text)
{
    if (m_pLabel) m_pLabel->setString(text);
}

void CButton::OnSetPic(std::string_view path)
{
    m_strPic = path.empty() ? Skin::kNothing : path;
    ShowPicture();
}

void CButton::OnSetPicLight(std::string_view path)
{
    m_strPicLight = path.empty() ? Skin::kNothing : path;
    ShowPicture();
}

void CButton::OnSetPicTitle(std::string_view path)
{
    if (path.empty() || (path == m_strPicTitle && m_pTitle)) return;
    if (m_pTitle) detach(*m_pTitle);
    m_strPicTitle = path;
    m_pTitle = stage::Picture::make(m_strPicTitle);
    if (!m_pTitle) return;
    constexpr int kCentre = 1;
    m_pTitle->anchor({0, 0});
    m_pTitle->position(Skin::PlaceOf(m_bScale9 ? kCentre : m_nTitlePos, size(), m_pTitle->size()));
    attach(m_pTitle, -1);
}

void CButton::OnSetEnabled(bool enabled)
{
    CUIObject::OnSetEnabled(enabled);
    m_bGrey = !enabled && m_nColor < 0;
    Tint(enabled || m_bGrey ? stage::Tint() : TintOf(m_nColor));
}

void CButton::OnSetAngle(float angle)
{
    if (m_pBack) m_pBack->rotation(angle);
}

void CButton::OnSetColor(int colour)
{
    m_nColor = colour;
    Tint(TintOfHex(colour));
    for (CUIObject* child : Children()) child->OnSetColor(colour);
}

void CButton::OnSetGray(bool gray)
{
    CUIObject::OnSetGray(gray);
    m_bGrey = gray;
}

void CButton::OnSetSelected(bool selected)
{
    m_bSelected = selected;
    ShowPicture();
}

void CButton::drawTree(stage::Painter& painter)
{
    const bool before = painter.grey(m_bGrey);
    CUIObject::drawTree(painter);
    painter.grey(before);
}

void CButton::Tint(stage::Tint tint)
{
    if (m_pBack) m_pBack->tint(tint);
}

// It follows one finger. What else comes down on it meanwhile does nothing.
bool CButton::OnTouchDown(const Touch& touch)
{
    if (m_bTouching && touch.id != m_Pressed.id && stage::Input::isDown(m_Pressed.id)) return true;
    if (m_FirstClick && !IsMeant()) ForgetFirstClick();
    Press(touch);
    m_Pressed = touch;
    m_MovedTo.reset();
    ShowPicture();
    if (!m_bLongTouch)
        Send(UI_DOWN, touch);
    else if (!m_bLongActive)
        m_LongTouch = once(kLongAfter, [this] { BeginLongTouch(); });
    return true;
}

void CButton::OnTouchMove(const Touch& touch)
{
    if (touch.id != m_Pressed.id || !m_bEnabled || !m_bTouching || !isVisible()) return;
    m_Pressed = touch;
    if (Near(touch.at, m_TouchBegin, kDragBegins)) return;
    if (!m_MovedTo) {
        m_MovedTo = touch.at;
        return;
    }
    if (Near(touch.at, *m_MovedTo, kDragStep)) return;
    ForgetFirstClick();
    const bool inside = isTouchInside(touch);
    if (m_bLongActive)
        Send(inside ? UI_LONG_MOVE : UI_LONG_MOVE_OUT, touch);
    else
        Send(inside ? UI_MOVE : UI_MOVE_OUT, touch);
}

void CButton::OnTouchUp(const Touch& touch)
{
    if (touch.id != m_Pressed.id) return;
    m_bTouching = false;
    ShowPicture();
    const bool inside = isTouchInsideEx(touch);
    if (!EndLongTouch(touch)) {
        if (inside && IsMeant()) {
            Click(touch);
        } else {
            ForgetFirstClick();
            Send(inside ? UI_CANCELLED : UI_RELEASED, touch);
        }
    }
    if (inside && m_bEnabled && m_nSound > 0) SetEvent(UIEventParamIntAndString(UI_SOUND, m_nSound));
}

void CButton::OnTouchCancel(const Touch& touch)
{
    if (touch.id != m_Pressed.id) return;
    m_bTouching = false;
    ShowPicture();
    if (EndLongTouch(touch)) return;
    ForgetFirstClick();
    Send(UI_CANCELLED, touch);
}

void CButton::BeginLongTouch()
{
    m_bLongActive = true;
    m_LongTouch = every(kLongEvery, [this](float) {
        if (m_bEnabled && isVisible()) return Send(UI_LONG_TOUCH, m_Pressed);
        m_bLongActive = false;
        m_LongTouch = {};
    });
}

bool CButton::EndLongTouch(const Touch& touch)
{
    m_LongTouch = {};
    if (!std::exchange(m_bLongActive, false)) return false;
    Send(UI_LONG_END, touch);
    return true;
}

void CButton::Click(const Touch& touch)
{
    if (!m_bDoubleClick) return Accept(UI_CLICK, touch, "点击过于频繁");
    if (m_FirstClick) {
        ForgetFirstClick();
        return Accept(UI_DOUBLE_CLICK, touch, "双击过于频繁！");
    }
    m_FirstClick = once(kSecondClick, [this, touch] {
        ForgetFirstClick();
        Send(IsMeant() ? UI_CLICK : UI_CANCELLED, touch);
    });
}

void CButton::ForgetFirstClick() { m_FirstClick = {}; }

void CButton::Accept(UIEventID event, const Touch& touch, std::string_view tooSoon)
{
    const int64_t now = GetMSTime();
    if (m_nInterval > now - m_nLastClick) return SendUIError(tooSoon);
    m_nLastClick = now;
    Send(event, touch);
}
