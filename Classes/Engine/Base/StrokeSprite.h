// An outlined text as one picture, for what moves it as a whole.
#pragma once
#include "Stage/Picture.h"
#include "Stage/TextBlock.h"

// Takes the label's place; the label takes its size. Null when it cannot be that large.
stage::Ref<stage::Picture> CreateStrokeTTFSprite(stage::TextBlock& label, float stroke, stage::Tint colour);
