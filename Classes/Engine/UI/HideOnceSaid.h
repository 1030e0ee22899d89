// For a window that closes with its request.
#pragma once

class CUIState;

void HideOnceSaid(CUIState&); // not if nobody could hear it: he says it again, with all that he has typed
