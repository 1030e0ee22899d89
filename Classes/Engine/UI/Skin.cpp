#include "Engine/UI/Skin.h"

#include "Engine/Base/Records/Skin.h"
#include "Engine/Load/SheetFrames.h"
#include "Stage/NineSlice.h"

using namespace stage;

Ref<Node> Skin::Background(const CAttribute& a)
{
    const Box middle{a.capleft, a.capright, a.capwidth, a.caphight};
    return Background(std::string(a.pic), {a.piccx, a.piccy}, middle);
}

Ref<Node> Skin::Background(const std::string& picture, Size source, Box middle)
{
    if (middle.w > 0 || middle.h > 0) return NineSlice::make(picture, {0, 0, source.w, source.h}, middle);
    return NineSlice::make(picture);
}

Vec Skin::PlaceOf(int type, Size control, Size part)
{
    const float midX = (control.w - part.w) / 2, midY = (control.h - part.h) / 2;
    const float right = control.w - part.w, top = control.h - part.h;
    switch (type) {
    case 1:
        return {midX, midY};
    case 2:
        return {0, midY};
    case 3:
        return {0, top};
    case 4:
        return {midX, top};
    case 5:
        return {right, top};
    case 6:
        return {right, midY};
    case 7:
        return {right, 0};
    case 8:
        return {midX, 0};
    }
    return {};
}

Ref<Frame> Skin::FrameOf(const _DBC_UI_EFFECT& effect, int number)
{
    return SheetFrame(std::string(effect.sheet), std::string(effect.frame), number);
}

Ref<Motion> Skin::Animation(const _DBC_UI_EFFECT& effect)
{
    return SheetRound(std::string(effect.sheet), std::string(effect.frame), effect.frames, effect.time);
}
