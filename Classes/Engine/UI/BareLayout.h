// For whoever builds a window before its layout: the window is asked what it needs, and opens with that.
#pragma once
#include "Engine/UI/UIPiece.h"

class CUIState;

namespace BareLayout {

void Begin(bool keep); // from now on; kept, the layouts lie beside the others
void End();
bool Write(CUIState& window, FORM id);                 // where there is none; true when the window was asked
bool IsBare(const CUIState& window);                   // it stands with such a one
int Last(const CUIState& window, int first, int last); // of numbered controls: in a bare one without an end, a few
bool IsLearning();                                     // a window is being asked: nothing that it does counts

// It asks for something that its bare layout lacks: there will be another one. What the control answers doesn't count.
CtrlSpot Missing(CUIObject& control, std::string_view name);
bool Unheard(CUIObject& control, int attribute);

} // namespace BareLayout
