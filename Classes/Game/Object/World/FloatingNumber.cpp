#include "FloatingNumber.h"

#include "Engine/Base/Records/Effect.h"
#include "Stage/GlyphRow.h"
#include "Stage/Motion.h"
#include "Stage/Particles.h"

using stage::Motion;
using stage::Ref;

Ref<CBloodNumberEx> CBloodNumberEx::create(KIND kind, const std::string& text)
{
    constexpr const char* atlases[] = {"moneynum", "gainnum", "dropnum"};
    auto number = Ref<CBloodNumberEx>::make();
    const auto label = stage::GlyphRow::atlas("Font/Atlas/" + std::string(atlases[kind]) + ".plist", text);
    if (label) number->attach(label);
    return number;
}

Ref<CObject_Emitter> CObject_Emitter::create(int particle)
{
    auto emitter = Ref<CObject_Emitter>::make();
    const auto* row = Row<_DBC_PARTICLE>(particle);
    if (const auto particles = row ? stage::Particles::make(row->file) : nullptr) emitter->attach(particles);
    return emitter;
}

Ref<CObject_Athletic> createNewItemEffect(const std::string& sheet, const std::string& frame)
{
    auto item = CObject_Athletic::create(sheet, frame);
    if (item)
        item->children().front()->run(
            Motion::row({Motion::scale(1.5f, 0.3f), Motion::scale(0.2f, 3), Motion::vanish(2)}));
    return item;
}

void PlayBloodNumber(const std::string& picture, stage::Vec place, stage::Node& parent)
{
    const auto number = CObject_Athletic::create(picture);
    if (!number) return;
    parent.attach(number);
    number->position(place);
    number->pushPath(
        std::make_unique<CParaCurvePath>(CParaCurvePath::Throw{.distance = 40, .height = 160, .reach = 60}));
    number->PlayEffect();
}
