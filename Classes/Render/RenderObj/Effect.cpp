/*
 * Shows effects from a table row or a given animation as one node in a layer of the scene.
 * CRFObj_Dummy looks up the row, turns it into an SAnimation and hands it to a fresh CEffectFrame,
 * which finds the batch and lets Play build the sprite and start its run. Show puts the node in
 * place and keeps it in m_Node, after removing the one before, so an effect has one node at most.
 * The place is remembered apart from the node and may be set before playing, but opacity and
 * movement need a node and must come after.
 */
#include "Effect.h"

#include "Engine/Base/Records/Effect.h"
#include "Engine/Load/SheetFrames.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Stage/Log.h"

using stage::Motion;
using stage::Picture;
using stage::Ref;

namespace {

// How the pictures of an effect depend on where it goes.
enum DIRECTIONS { DIRECTIONS_Rotated = 2, DIRECTIONS_Sixteen = 3, DIRECTIONS_Eight = 4 };

constexpr const char* kNoName = "CEffectFrame::PlayEffect invlaid failed NULL == szEffectName || NULL == szPicName";

// Sheet "fire" with action "up" gives "fire_up", the name its frames begin with; without an action
// it is "fire" alone.
std::string NameOf(const SAnimation& animation)
{
    std::string name(animation.sheet);
    if (!animation.action.empty()) name += "_" + std::string(animation.action);
    return name;
}

// What both tables of effects say alike.
template <class Row> SAnimation AnimationOf(const Row& row, const SEffectPlay& play)
{
    // The sheet field gets the name of the frames here, while the path of the sheet comes from
    // SheetOf. Anchors are percentages in the table, so 50 becomes 0.5.
    return {.sheet = row.frame,
            .frames = row.frames,
            .frameMs = row.time,
            .repeat = play.repeat,
            .keepSeconds = row.keep,
            .layer = play.layer,
            .scale = play.scale,
            .anchor = {row.anchorX / 100, row.anchorY / 100},
            .whenOver = play.whenOver};
}

// Without its ending; empty when that is missing.
template <class Row> std::string SheetOf(const Row& row)
{
    constexpr std::string_view ending = ".plist";
    const std::string_view sheet = row.sheet;
    // "a/fire.plist" gives "a/fire", to which PlayEffect adds both endings itself. "a/fire.png"
    // gives an empty text, which PlayEffect takes as nothing to play.
    return std::string(sheet.ends_with(ending) ? sheet.substr(0, sheet.size() - ending.size()) : "");
}

} // namespace

const char* CEffect::GetEffectFaceActorName(int directions, int direction)
{
    // Directions 5 to 7 reuse the names of 3 to 1, and 8 to 11 those of 15 to 12, to be mirrored
    // by GetEffectActorFlipX. The two must be changed together: direction 6 is "right", flipped.
    static constexpr const char* names[] = {"up",
                                            "right_up",
                                            "right",
                                            "right_down",
                                            "down",
                                            "right_down",
                                            "right",
                                            "right_up",
                                            "up_right_half",
                                            "right_up_half",
                                            "right_down_half",
                                            "down_right_half",
                                            "down_right_half",
                                            "right_down_half",
                                            "right_up_half",
                                            "up_right_half"};
    const int known = directions == DIRECTIONS_Eight ? 8 : directions == DIRECTIONS_Sixteen ? 16 : 0;
    // Effects that do not depend on direction this way get no action, so NameOf adds nothing.
    if (known == 0) return "";
    // A direction outside the table falls back to "down", as 8 does with eight directions.
    return direction >= 0 && direction < known ? names[direction] : "down";
}

// Takes its arguments in the opposite order to GetEffectFaceActorName; both are ints, so a mix-up
// would compile.
bool CEffect::GetEffectActorFlipX(int direction, int directions)
{
    // The 0 makes the range from 5 to last empty, so other kinds are not flipped.
    const int last = directions == DIRECTIONS_Eight ? 7 : directions == DIRECTIONS_Sixteen ? 11 : 0;
    return direction >= 5 && direction <= last;
}

void CEffect::StopEffect()
{
    if (const auto node = std::exchange(m_Node, nullptr)) node->detachSelf();
}

void CEffect::SetPosition(fVector3 place)
{
    // Kept even without a node, because Show places the next one by it.
    m_Place = place;
    if (m_Node) m_Node->position({place.x, place.y});
}

void CEffect::Show(Ref<stage::Node> node, stage::Node& place, int z)
{
    StopEffect();
    m_Node = std::move(node);
    // Placed before it is attached, so it does not enter the scene at another spot.
    m_Node->position({m_Place.x, m_Place.y});
    place.attach(m_Node, z);
}

Picture& CEffect::Play(Ref<Motion> round, const SAnimation& animation, float rotation, stage::Node& place)
{
    const auto sprite = Ref<Picture>::make();
    sprite->anchor(animation.anchor);
    sprite->flip(animation.flip, false);
    sprite->scale({animation.scale, animation.scale});
    sprite->rotation(rotation);
    Show(sprite, place);
    sprite->run(Repeated(std::move(round), animation.repeat, *this, animation.whenOver));
    // m_Node holds the sprite, so the reference is good only until the effect is stopped or shows
    // something else.
    return *sprite;
}

void CEffectFrame::PlayTousleEffect(const SAnimation& animation)
{
    // Both names are needed for a path; if one is missing, PlayEffect gets an empty one and ends
    // the effect with the next step.
    const bool named = !animation.folder.empty() && !animation.sheet.empty();
    PlayEffect(named ? std::string(animation.folder) + "/" + std::string(animation.sheet) : "", animation);
}

void CEffectFrame::PlayEffect(const std::string& sheet, const SAnimation& animation, float rotation)
{
    StopEffect();
    const bool named = !sheet.empty() && !animation.sheet.empty();
    if (!named) stage::Log::line("%s", kNoName);
    const auto batch =
        named ? SpriteBatchProcess()->GetBatchNodeWithFile(sheet + ".png", m_Layer, animation.keepSeconds) : nullptr;
    if (!batch) {
        // Put off to the next step, so that the callback does not run while the caller is still
        // setting up the effect.
        if (animation.whenOver) m_Later = stage::Ticker::once(0, animation.whenOver);
        return;
    }
    CRenderSystem::AddSenceChild(m_Layer, batch);
    batch->raise();
    // The path finds the sheet, and NameOf picks the frames inside it.
    Play(SheetRound(sheet + ".plist", NameOf(animation), animation.frames, animation.frameMs), animation, rotation,
         *batch);
}

void CEffectFrame::SetAlpha(int alpha)
{
    if (m_Node) m_Node->opacity(alpha);
}

void CEffectFrame::EffectToMove(stage::Vec to, float seconds, std::function<void()> whenThere)
{
    // Without a node, or with a time of 0 or less, nothing moves and whenThere is not called.
    if (m_Node && seconds > 0) m_Node->run(Repeated(Motion::move(to, seconds), 1, *this, std::move(whenThere)));
}

void CEffectFiles::PlayEffect(const std::string& files, const SAnimation& animation, stage::Size size, float rotation)
{
    StopEffect();
    if (files.empty()) return stage::Log::line("CEffectFiles::PlayEffect");
    std::vector<Ref<stage::Frame>> frames;
    // Pictures are counted from 0, so 3 frames look for 0, 1 and 2. One that yields no texture is
    // left out, which shortens the round.
    for (int i = 0; i < animation.frames; ++i)
        if (const auto texture = stage::TextureStore::get().add(files + std::to_string(i) + ".png"))
            frames.push_back(Ref<stage::Frame>::make(texture, stage::Box{0, 0, size.w, size.h}));
    // Motion takes seconds: 80 ms becomes 0.08. The cast comes before the division to keep the
    // fraction.
    Play(Motion::frames(std::move(frames), float(animation.frameMs) / 1000), animation, rotation,
         CRenderSystem::Layer(m_Layer))
        .additive(true);
}

void CEffectParticle::PlayEffect(const std::string& file)
{
    StopEffect();
    if (file.empty()) return stage::Log::line("CEffectParticle::PlayEffect Invalid File Name LPCTSTR szEffectName");
    // The old particles are gone by now, so a file that fails leaves nothing on show.
    const auto particles = stage::Particles::make(file);
    if (!particles) return stage::Log::line("CEffectParticle::PlayEffect Invalid ");
    Show(particles, CRenderSystem::Layer(m_Layer), 1);
}

void CEffectParticle::setBlendAdditive(bool additive)
{
    // The cast holds because PlayEffect is what fills m_Node in this class, and only with
    // Particles.
    if (m_Node) static_cast<stage::Particles&>(*m_Node).additive(additive);
}

void CRFObj_Dummy::Destroy()
{
    Detach_Effect();
    CWXObject::Destroy();
}

void CRFObj_Dummy::SetPosition(fVector3 place)
{
    // Remembered for effects attached later, which NewEffect puts here.
    m_Place = place;
    if (m_Effect) m_Effect->SetPosition(place);
}

void CRFObj_Dummy::EffectToMove(stage::Vec to, float seconds, std::function<void()> whenThere)
{
    // With no effect attached, whenThere is dropped uncalled.
    if (m_Effect) m_Effect->EffectToMove(to, seconds, std::move(whenThere));
}

CEffectFrame& CRFObj_Dummy::NewEffect(SENCELAYER layer)
{
    // Letting go of the old effect ends it, unless someone else holds it too. The returned
    // reference lasts until the next one is made or it is detached.
    m_Effect = Ref<CEffectFrame>::make(layer);
    m_Effect->SetPosition(m_Place);
    return *m_Effect;
}

void CRFObj_Dummy::Attach_Effect_New(int effect, const SEffectPlay& play)
{
    CEffectFrame& shown = NewEffect(play.layer);
    const auto* row = Row<_DBC_EFFECT>(effect);
    // Playing nothing still reports the end, so a caller that waits for whenOver goes on despite
    // an unknown number.
    if (!row) return shown.PlayEffect("", {.whenOver = play.whenOver});
    SAnimation animation = AnimationOf(*row, play);
    animation.action = CEffect::GetEffectFaceActorName(row->directions, play.direction);
    animation.flip = CEffect::GetEffectActorFlipX(play.direction, row->directions);
    // Either the pictures or the rotation shows the direction: kind 4 with direction 7 gives
    // "right_up" flipped and unrotated, kind 2 gives one set of pictures, turned.
    shown.PlayEffect(SheetOf(*row), animation,
                     row->directions == DIRECTIONS_Rotated ? GetRotationByDir(play.direction) : 0);
}

void CRFObj_Dummy::Attach_SpecialEffect(int effect, const SEffectPlay& play)
{
    CEffectFrame& shown = NewEffect(play.layer);
    const auto* row = Row<_DBC_SPECIAL_EFFECT>(effect);
    if (!row) return shown.PlayEffect("", {.whenOver = play.whenOver});
    shown.PlayEffect(SheetOf(*row), AnimationOf(*row, play));
    // Only after PlayEffect, since SetAlpha needs the node that it makes.
    if (play.halfTransparent) shown.SetAlpha(127);
}

void CRFObj_Dummy::Attach_Effect_Tousle(const SAnimation& animation)
{
    NewEffect(animation.layer).PlayTousleEffect(animation);
}
