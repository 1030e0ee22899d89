#include "FactionToolTipState.h"

#include "Stage/Screen.h"

void CFactionToolTipState::Explain(stage::Vec at, const ItemStory& story, std::vector<TipButton> buttons)
{
    const stage::Size size = Show(story, std::move(buttons), true);
    Ctrl().Set<ATTR_POS>(Places(at, stage::Screen::design(), Floor(), {&size, 1}).front());
}
