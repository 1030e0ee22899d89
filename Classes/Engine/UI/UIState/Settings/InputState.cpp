#include "Engine/UI/UIState/Settings/InputState.h"

#include "Engine/UI/Control/EditBox.h"

using stage::Typing::receiver;

namespace {

CEditBox* BoxOf(const UIEventEx& event)
{
    return dynamic_cast<CEditBox*>(Binding::Happened<Tap>({.event = &event}).ctrl.Control());
}

} // namespace

void CInputState::registerAllCallFunc()
{
    Bind({
        {"Pic_Editbox_bg", UI_CLICK, &CInputState::OnClose},
        {"Button_Finish", UI_CLICK, &CInputState::OnClose},
        {"Button_Cannel", UI_CLICK, &CInputState::OnCannel},
    });
}

void CInputState::OnClose()
{
    HideForm();
    if (receiver()) stage::Typing::detach(*receiver());
}

void CInputState::OnCannel()
{
    if (auto* source = dynamic_cast<CEditBox*>(CUIObject::Find(m_nSource))) source->Clear();
    OnClose();
}

// The edit box may have gone without a word, with its window.
void CInputState::Tick()
{
    if (!m_nSource || receiver()) return;
    m_nSource = 0;
    HideForm();
}

void CInputState::OnEditGetFocus(const UIEventEx& event)
{
    if (const CEditBox* box = BoxOf(event)) m_nSource = box->CtrlId();
}

void CInputState::OnKeyBoardShow(const UIEventEx& event)
{
    const CEditBox* box = BoxOf(event);
    if (!box || box->CtrlId() != m_nSource) return HideForm();
    if (event.getEventID() != UI_KEYBOARD_SHOWN) return;
    if (!IsFormShow()) ShowForm(); // else it would rise above the line that says why nothing more can be typed
    SetEditContent(*box);
}

void CInputState::OnTextValueChange(const UIEventEx& event)
{
    if (const CEditBox* box = BoxOf(event)) SetEditContent(*box);
}

void CInputState::SetEditContent(const CEditBox& source)
{
    if (auto* mirror = dynamic_cast<CEditBox*>(Ctrl("Edit_Input").Control())) mirror->Mirror(source);
}
