// Rich text: coloured runs, pictures and animations in wrapped lines. What is appended stands below what is there,
// and the oldest goes when there is no more room.
#pragma once
#include "Engine/UI/UIObject.h"

class CStaticText : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject& button) const override { return m_pBack && IsLarger(button); }
    void SetEvent(const UIEventEx& event) override;
    void OnCloseAction() override {}

    void OnSetX(float x) override;
    void OnSetY(float y) override;
    void OnSetPosition(stage::Vec point) override;
    void OnSetCX(float width) override;
    void OnSetCY(float height) override;
    void OnSetCaption(std::string_view text) override; // whatever marks stand in it
    void OnSetText(std::string_view runs) override;
    void OnAppendText(std::string_view runs) override { AppendText(runs); }
    float HeightOf(std::string_view runs) const; // as one more paragraph
    float MaxHeight() const { return m_pDef->attribute.maxheight > 0 ? m_pDef->attribute.maxheight : HUGE_VALF; }
    void OnSetTextAlignmentH(int alignment) override { m_nAlignH = alignment; }
    int OnGetTextAlignmentH() override { return m_nAlignH; }
    void OnSetTextAlignmentV(int alignment) override { m_nAlignV = alignment; }
    int OnGetTextAlignmentV() override { return m_nAlignV; }

protected:
    void AppendText(std::string_view runs); // a paragraph: the last of the children
    void RemoveText(CUIObject& paragraph);
    void CentreText(); // from top to bottom
    const CCtrlDef& Definition() const { return *m_pDef; }

private:
    void CreateBackground();
    void UpdateBackGroudPic();
    void Grow(float height);
    float TextHeight() const;
    bool PlaceFrom(float top);
    void UpdateText();
    void UpdateTextY();
    void HideOverflow();

    stage::Ref<const CCtrlDef> m_pDef;
    stage::Ref<stage::Node> m_pBack; // a NineSlice or a Picture
    std::string m_strText;           // that was set, if nothing was appended
    stage::Vec m_Place;              // before it grew
    int m_nAlignH = 0, m_nAlignV = 0;
};
