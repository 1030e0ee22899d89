// What both tooltips of items are: a panel as high as its text, with picture and title above it.
#pragma once
#include "Engine/UI/UIState.h"

struct ItemStory;

class CTipPanel : public CUIState {
public:
    using CUIState::CUIState;
    stage::Size Tell(const ItemStory& story, float least = 0); // shows it; at least so high below its head

    // Where panels stand beside each other: below the touched place, but on the screen and above the floor.
    static std::vector<stage::Vec> Places(stage::Vec at, stage::Size screen, float floor,
                                          std::span<const stage::Size> panels);
    static float Floor(); // above what is typed into the chat
};
