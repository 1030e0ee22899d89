// What the own player gains beyond his pieces, and what he would gain next.
#pragma once
#include "ItemStory.h"

ItemStory StrongAddStory();                     // by the weakest piece that he wears
ItemStory ChangeAddStory();                     // by his rebirths
ItemStory DiamondEffectStory();                 // by the soul stones in what he wears
std::string AttachStory(int circle, int power); // by a companion who is attached to him
