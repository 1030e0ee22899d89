// What several controls do alike with the pictures and places that a layout gives them.
#pragma once
#include "Engine/UI/CtrlDef.h"
#include "Stage/Node.h"

namespace stage {
class Frame;
class Motion;
} // namespace stage
struct _DBC_UI_EFFECT;

namespace Skin {

constexpr const char* kNothing = "ArtRes/tousle/alpha.png"; // the picture of what has none
constexpr stage::Tint kGrey{80, 80, 80}, kDisabled{100, 100, 100};

// The "pic" of a control, stretched between its corners when the layout says which: keys "piccx", "cap…".
stage::Ref<stage::Node> Background(const CAttribute& attribute);
stage::Ref<stage::Node> Background(const std::string& picture, stage::Size source, stage::Box middle);

// The lower left corner of something in a control, by the nine places of "postype"; else the control's own corner.
stage::Vec PlaceOf(int type, stage::Size control, stage::Size part);

// The animations of the table of effects. Null when the sheet or the frame isn't there.
stage::Ref<stage::Frame> FrameOf(const _DBC_UI_EFFECT& effect, int number);
stage::Ref<stage::Motion> Animation(const _DBC_UI_EFFECT& effect); // one round

} // namespace Skin
