/*
 * Builds a chat input line and gives up the keyboard when a touch belongs to a window lying above
 * its own.
 */
#include "Engine/UI/Control/EditBoxNew.h"

#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/TextType.h"

stage::Ref<CEditBoxNew> CEditBoxNew::CreateBox(float x, float y, float width, float height)
{
    constexpr int kFontSize = 18, kOpacity = 200, kPriority = -130;
    auto box = stage::Ref<CEditBoxNew>::make();
    if (!box->furnish({width, height}, "ArtRes/UI/share/input26.png", kGameFont, kFontSize, kOpacity)) return nullptr;
    box->position({x, y});
    stage::Input::listen(*box, kPriority, true);
    return box;
}

bool CEditBoxNew::down(const stage::Touch& touch)
{
    if (!IsCovered(touch)) return InputLine::down(touch);
    // The touch is left to the window above, so the line lets go of the keyboard and doesn't take
    // it.
    stage::Typing::detach(*this);
    return false;
}

void CEditBoxNew::insert(const std::string& typed) { InputLine::insert(CheckAndReplaceChina(typed)); }

// By a window above its own.
bool CEditBoxNew::IsCovered(const stage::Touch& touch) const
{
    const stage::Node* own = this;
    while (own && !dynamic_cast<const CForm*>(own)) own = own->parent();
    for (CForm* form : CForm::Shown()) {
        // Forms that come before its own in the list count as lying above it, so the search ends
        // there. A line that hangs in no form is never covered.
        if (!own || form == own) return false;
        if (form->Taker(touch)) return true;
    }
    return false;
}
