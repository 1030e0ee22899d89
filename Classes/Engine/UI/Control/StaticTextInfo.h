// Breaks one paragraph of rich text into lines and places what stands in them. The result is a layout like any other.
#pragma once
#include "Engine/UI/CtrlDef.h"

namespace rapidxml {
template <class> class xml_node;
}

class CStaticTextInfo {
public:
    CStaticTextInfo(const CCtrlDef& control, bool centred);     // which has the fonts, widths and distances
    stage::Ref<CCtrlDef> parseXMLString(std::string_view runs); // null when it can't be read or shows nothing

private:
    using Element = rapidxml::xml_node<char>;
    void Text(const Element& element);
    void Picture(const Element& element);
    void Animation(const Element& element);
    CCtrlDef RunOf(const Element& element) const;

    void PlaceText(const CCtrlDef& run, std::string_view text, float width);
    void PlaceWhole(const CCtrlDef& piece); // on the next line when this one is full
    void Place(const CCtrlDef& piece);      // in the line, behind what stands there
    bool Fits(float width);
    void NewLine(float distance);
    void Finish();

    const CCtrlDef& m_Control;
    const bool m_bCentred;
    float m_fWidth;               // of the widest line
    float m_fPen = 0, m_fTop = 0; // where the next piece stands
    stage::Ref<CCtrlDef> m_pRoot;
    CCtrlDef* m_pLine = nullptr;
};
