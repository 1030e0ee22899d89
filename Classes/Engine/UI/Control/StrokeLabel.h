// The outlined label that every text control and the names over heads use.
#pragma once
#include "Engine/UI/CtrlDef.h"
#include "Stage/TextBlock.h"

constexpr const char* kGameFont = "ArtRes/Font/TTF/sorvan.ttf";

class CStrokeLabel : public stage::TextBlock {
public:
    static stage::Ref<CStrokeLabel> create(const std::string& text, const stage::TextStyle& style, stage::Tint colour,
                                           stage::Size room);
    // With the font and the alignments that a layout gives the control.
    static stage::Ref<CStrokeLabel> create(const CCtrlDef& def, stage::Size room, int horizontal, int vertical);

    void setString(std::string_view text)
    {
        if (text != this->text()) this->text(std::string(text));
    }
    const std::string& getString() const { return text(); }
    void setFontColor(stage::Tint colour) { tint(colour); }
    void setHorizontalAlignment(int alignment);
    void setVerticalAlignment(int alignment);
};

// A name in the world. All texts share their glyphs already, so it hangs where its place is, in no batch of its own.
using CStrokeLabelEx = CStrokeLabel;
