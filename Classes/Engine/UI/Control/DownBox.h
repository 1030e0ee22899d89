// A button that opens and closes a list of items below it. The top edge stays where it is.
#pragma once
#include "Engine/UI/UIObject.h"

// Caption, picture, font, colour, alpha, angle and selection are handed on to the header, and the
// getters overridden for them here ask the header again. The forwarding functions keep no copy in
// the box. While there is no header, the text getters answer with an empty string and
// OnGetSelected with false.
class CDownBox : public CUIObject {
public:
    bool BuildsChildren() const override { return true; }
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void CreateEnd(const CCtrlDef& def, CForm* form) override;

    void OpenOrCloseBox(bool open);
    using CUIObject::SetEvent;
    void SetEvent(const UIEventEx& event) override;

    CtrlSpot FindRow(std::string_view name) override // what lies in the header counts as its own
    {
        // Without a header the spot is built from a null pointer.
        return {m_pHeader ? m_pHeader->Child(name) : nullptr};
    }
    void OnAddItem(std::string_view text) override;
    void OnRemoveAllItem(std::monostate) override;
    void OnSetAllVisibled(bool visible) override;

    // What it looks like is its header's matter.
    void OnSetCaption(std::string_view text) override { ToHeader(&CUIObject::OnSetCaption, text); }
    std::string OnGetCaption() override { return m_pHeader ? m_pHeader->OnGetCaption() : ""; }
    void OnSetPic(std::string_view path) override { ToHeader(&CUIObject::OnSetPic, path); }
    std::string OnGetPic() override { return m_pHeader ? m_pHeader->OnGetPic() : ""; }
    void OnSetPicLight(std::string_view path) override { ToHeader(&CUIObject::OnSetPicLight, path); }
    void OnSetPicTitle(std::string_view path) override { ToHeader(&CUIObject::OnSetPicTitle, path); }
    void OnSetPicPos(stage::Vec point) override { ToHeader(&CUIObject::OnSetPicPos, point); }
    void OnSetPicSize(stage::Size size) override { ToHeader(&CUIObject::OnSetPicSize, size); }
    void OnSetFontName(std::string_view name) override { ToHeader(&CUIObject::OnSetFontName, name); }
    void OnSetFontSize(int size) override { ToHeader(&CUIObject::OnSetFontSize, size); }
    void OnSetFontColor(int colour) override { ToHeader(&CUIObject::OnSetFontColor, colour); }
    void OnSetColor(int colour) override { ToHeader(&CUIObject::OnSetColor, colour); }
    void OnSetAlpha(int alpha) override { ToHeader(&CUIObject::OnSetAlpha, alpha); }
    void OnSetAngle(float angle) override { ToHeader(&CUIObject::OnSetAngle, angle); }
    void OnSetSelected(bool selected) override { ToHeader(&CUIObject::OnSetSelected, selected); }
    bool OnGetSelected() override { return m_pHeader && m_pHeader->OnGetSelected(); }

private:
    // The setter is named through the base class, but a call through a pointer to a virtual member
    // still reaches the header's own override. T is deduced from both the setter and the value, so
    // the two must agree exactly: an int handed to a setter that takes a float doesn't compile.
    // Without a header the value is dropped.
    template <class T> void ToHeader(void (CUIAttribs::*set)(T), T value)
    {
        if (m_pHeader) (m_pHeader.get()->*set)(value);
    }
    void Stack(bool open);

    stage::Ref<CUIObject> m_pHeader;
    stage::Ref<CCtrlDef> m_pItem; // what its items are built from
    bool m_bOpened = false;
};

// Adds nothing, so what is set on it goes to its header as well.
class CDownBoxItem : public CDownBox {};
