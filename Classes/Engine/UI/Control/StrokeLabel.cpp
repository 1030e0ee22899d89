#include "Engine/UI/Control/StrokeLabel.h"

stage::Ref<CStrokeLabel> CStrokeLabel::create(const std::string& text, const stage::TextStyle& style,
                                              stage::Tint colour, stage::Size room)
{
    auto label = stage::Ref<CStrokeLabel>::make();
    label->style(style);
    label->room(room);
    label->tint(colour);
    label->text(text);
    return label;
}

stage::Ref<CStrokeLabel> CStrokeLabel::create(const CCtrlDef& def, stage::Size room, int horizontal, int vertical)
{
    const CFont& font = def.font;
    const stage::TextStyle style{std::string(font.name),  font.size,  TintOf(font.strokeColor),
                                 font.strokeSize,         horizontal, vertical,
                                 def.attribute.singleline};
    auto label = create(std::string(def.attribute.caption), style, TintOf(font.color), room);
    label->anchor({0, 0});
    return label;
}

void CStrokeLabel::setHorizontalAlignment(int alignment)
{
    stage::TextStyle changed = style();
    changed.horizontal = alignment;
    style(changed);
}

void CStrokeLabel::setVerticalAlignment(int alignment)
{
    stage::TextStyle changed = style();
    changed.vertical = alignment;
    style(changed);
}
