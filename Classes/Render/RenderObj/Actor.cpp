/*
 * Draws a creature as one sprite with parts hung on it, which Actor_SetPart makes as actors too
 * and which get place, direction and opacity handed down. Actor_SetFile picks the pictures,
 * Replace swaps the sprite and Play starts the frames, while the old sprite stays in m_Previous
 * until the new texture is ready or Logic has waited long enough. What must outlive a swap, such
 * as place, colour, visibility and opacity, is kept in fields and put on the next sprite. Logic
 * has to be called regularly, or an old sprite whose successor loads late would stay.
 */
#include "Actor.h"

#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/SheetFrames.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

using stage::Batch;
using stage::Picture;
using stage::Ref;
using stage::Vec;

namespace {

constexpr int kHalf = 127;

bool IsEffect(tEntityNode::PART part)
{
    return part == tEntityNode::BodyEffect || part == tEntityNode::MagicWeapon || part == tEntityNode::WeaponEffect;
}

// Where a part is drawn, whatever its wearer asked for.
SAnimation Worn(tEntityNode::PART part, SAnimation animation, SENCELAYER body)
{
    animation.anchor = {0.5f, 0.5f};
    animation.whenOver = nullptr;
    // PutPart gives such a part a depth measured against the body's, which only means something
    // when both are in one layer.
    if (!animation.batch && part != tEntityNode::Head && part != tEntityNode::Cloud) animation.layer = body;
    if (!animation.batch || !IsEffect(part)) return animation;
    animation.layer = LAYER_ENTITY3;
    animation.z = 20;
    return animation;
}

// The ride that the own player has for a while decides for everyone how low wings hang on a ride.
bool IsLowRide()
{
    // Without an own player nobody counts as being on the low ride.
    constexpr int low = 44;
    return GetHero() && GetHero()->m_Attrib.nTimeRideID == low;
}

// The first magic weapon decides for all of them how low they hang.
float HoverDepth()
{
    constexpr int first = 101;
    const auto* show = Row<_DBC_MAGIC_WEAPON_SHOW>(first);
    // A rate of 2 gives 32 * 2 * 2 = 128 points below the bearer; a missing row or a rate of 1 or
    // less gives 30.
    return show && show->rate > 1 ? 32 * show->rate * show->rate : 30;
}

// What fades with its wearer.
constexpr tEntityNode::PART kFading[] = {tEntityNode::Weapon, tEntityNode::Ride, tEntityNode::Swing,
                                         tEntityNode::MagicWeapon, tEntityNode::BodyEffect};

} // namespace

// Each step empties what it releases, so a second call finds nothing to do. The destructor relies
// on that when Destroy was called before.
void CRFObj_Actor::Destroy()
{
    DropPrevious();
    DropBottom();
    m_WhenOver = nullptr;
    m_Run = nullptr;
    m_Shown.clear();
    CWXObject::Destroy();
}

void CRFObj_Actor::Actor_SetFile(const SAnimation& animation)
{
    // An empty sheet changes nothing: what is shown goes on.
    if (animation.sheet.empty()) return;
    const std::string sheet = std::string(animation.folder) + "/" + std::string(animation.sheet);
    std::string frames(animation.sheet);
    // Sheet "wolf" in folder "a" with action "run" gives the sheet "a/wolf" and frames named
    // "wolf_run".
    if (!animation.action.empty()) frames += "_" + std::string(animation.action);

    stage::Node* place = &CRenderSystem::Layer(animation.layer);
    Ref<Batch> batch;
    if (animation.batch) {
        batch = SpriteBatchProcess()->GetBatchNodeWithFileDirEx(sheet + ".png", m_nDirection, animation.layer,
                                                                animation.keepSeconds, animation.whenLoaded,
                                                                animation.loadedKey, animation.loadedValue);
        // Without a batch there is no new sprite; the old one is only retired, and Logic takes it
        // away when the wait is over.
        if (!batch) return Retire();
        if (batch->parent() != place || batch->z() != animation.z) place->attach(batch, animation.z);
        place = batch.get();
    }
    m_Layer = animation.layer;
    // Set even when the animation goes on, because the running callback reads this field at its
    // end and so calls the latest one.
    m_WhenOver = animation.whenOver;
    const std::string shown = sheet + " " + frames;
    // Asking again for the same unbatched pictures must not throw them back to their first frame;
    // only scale, anchor, flip and opacity are renewed then. A batch or the anew flag starts over.
    const bool goesOn = !animation.batch && !animation.anew && m_Sprite && m_Shown == shown;
    // A change of layer or batch also needs a new sprite, since the parent is another one.
    if (!m_Sprite || m_Shown != shown || m_Sprite->parent() != place) Replace(*place);
    m_Shown = shown;

    m_Sprite->scale({animation.scale, animation.scale});
    m_Sprite->anchor(animation.anchor);
    m_Sprite->flip(animation.flip, false);
    m_Sprite->opacity(Opacity());
    if (!goesOn) Play(animation, sheet + ".plist", frames);
}

void CRFObj_Actor::Replace(stage::Node& place)
{
    // Has to come before the new sprite is stored, or the old one would stay attached with nobody
    // to remove it.
    Retire();
    m_Sprite = Ref<Picture>::make();
    m_Sprite->visible(m_bVisible);
    m_Sprite->tint(m_Colour);
    place.attach(m_Sprite);
    Arrange();
}

// Of several changes in a row, the one that is really seen stays.
void CRFObj_Actor::Retire()
{
    const auto sprite = std::exchange(m_Sprite, nullptr);
    if (!sprite) return;
    m_Run = nullptr; // it goes on moving
    // When A is still shown and B gives way to C, B is detached and A stays. The time of
    // retirement is not renewed, so A's wait is counted from its own.
    if (m_Previous) return sprite->detachSelf();
    m_Previous = sprite;
    m_nRetired = GetMSTime();
}

void CRFObj_Actor::DropPrevious()
{
    if (const auto sprite = std::exchange(m_Previous, nullptr)) sprite->detachSelf();
}

void CRFObj_Actor::Play(const SAnimation& animation, const std::string& sheet, const std::string& frames)
{
    const auto round = SheetRound(sheet, frames, animation.frames, animation.frameMs, animation.endsOnFirst);
    // Two runs on one sprite would both set its frames. After a swap m_Run is empty, so the
    // retired sprite's run is not stopped here.
    if (m_Run) m_Run->stop();
    // A retired sprite keeps running and may end later; comparing the pointers keeps it from
    // firing the callback that belongs to its successor.
    m_Run = m_Sprite->run(Repeated(round, animation.repeat, *this, [this, sprite = m_Sprite.get()] {
        if (m_Sprite != sprite) return; // it was replaced
        // Emptied before the call, because the callback may start another animation and store a
        // new callback here, which must survive.
        if (const auto call = std::exchange(m_WhenOver, nullptr)) call();
    }));
    // With a texture that is ready already, the old sprite need not wait for the next Logic.
    if (IsSeen()) DropPrevious();
}

bool CRFObj_Actor::IsSeen() const { return m_Sprite && m_Sprite->texture() && m_Sprite->texture()->ready(); }

void CRFObj_Actor::Logic()
{
    constexpr int kLongestWait = 1000;
    // At exactly 1000 ms the old sprite still stays; after that it goes even if the new one has no
    // picture yet.
    if (m_Previous && (IsSeen() || GetMSTime() - m_nRetired > kLongestWait)) DropPrevious();
    for (const EntityRef& part : m_Parts)
        if (part) part->Logic();
}

void CRFObj_Actor::Actor_SetPart(PART part, const SAnimation& animation)
{
    if (!m_Parts[part]) {
        // The new part has no sprite yet, so the state is written straight into its fields, and
        // Actor_SetFile takes it from there.
        const auto actor = Ref<CRFObj_Actor>::make();
        actor->m_bVisible = m_bVisible;
        actor->m_nAlpha = m_nAlpha;
        actor->m_bAlpha = m_bAlpha;
        actor->m_bCloak = m_bCloak;
        actor->m_nDirection = m_nDirection;
        Attach_Part(part, actor);
    }
    m_Parts[part]->Actor_SetFile(Worn(part, animation, m_Layer));
    // Until this runs, a new part does not know where its wearer stands.
    Arrange();
}

void CRFObj_Actor::SetPosition(fVector3 place)
{
    m_Place = place;
    // Before Arrange, which reads the drift to place the magic weapon.
    Hover();
    Arrange();
}

// Who stands nearer is drawn later. Whatever turns its back to the player hides what hangs on it, or is hidden by it.
void CRFObj_Actor::Arrange()
{
    const Vec here{std::trunc(m_Place.x), std::trunc(m_Place.y)};
    // The retired sprite is moved too, or it would be left behind while the creature walks.
    for (Picture* sprite : {m_Sprite.get(), m_Previous.get()}) {
        if (!sprite) continue;
        sprite->position(here);
        // A creature at y 100 gets -100 and covers one at y 200, which gets -200.
        sprite->z(int(-m_Place.y));
    }
    if (m_Bottom) m_Bottom->position({m_Place.x, m_Place.y});

    // Only a weapon leads to asking the owner for its direction; otherwise this stays 4, which
    // puts the Swing part behind the body.
    int facing = 4;
    if (m_Parts[Weapon]) {
        const CObject* owner = CObjectManager::GetMe() ? CObjectManager::GetMe()->FindObject(GetData()) : nullptr;
        if (owner) facing = owner->GetDirINT();
        PutPart(Weapon, {}, !owner ? 0 : facing == 0 ? -2 : 2);
    }
    PutPart(Ride, {}, -2);
    PutPart(Swing, {0, IsOnRideStatus() && !IsLowRide() ? 15.0f : -5.0f}, facing >= 3 && facing <= 5 ? -2 : 2);
    PutPart(Head, {0, 50}, -10);
    PutPart(Cloud, {}, -2);
    if (m_Parts[MagicWeapon]) PutPart(MagicWeapon, {m_fHover - m_Place.x, -HoverDepth()}, -2);
    PutPart(BodyEffect, {}, -2);
}

void CRFObj_Actor::PutPart(PART part, Vec shift, float depth)
{
    if (!m_Parts[part]) return;
    // The order matters: SetPosition lets the part work out a depth from its own shifted y, and
    // the next line overrules it with the wearer's. A head on a body at y 100 would get -150 by
    // itself, but ends at -110, just behind the body's -100.
    m_Parts[part]->SetPosition({m_Place.x + shift.x, m_Place.y + shift.y, m_Place.z});
    m_Parts[part]->SetSpriteOrderZ(int(depth - m_Place.y));
}

// A magic weapon drifts to and fro, a point with each step of its bearer.
void CRFObj_Actor::Hover()
{
    constexpr float reach = 30;
    if (m_fHover <= m_Place.x - reach) m_bHoverRight = true;
    if (m_fHover >= m_Place.x + reach) m_bHoverRight = false;
    // With the bearer at 100 and the drift at 0, it turns right, is clamped to 70 and becomes 71.
    // It climbs to 130, then turns and goes to 129. The clamp also pulls it along when the bearer
    // jumps.
    m_fHover = std::clamp(m_fHover, m_Place.x - reach, m_Place.x + reach) + (m_bHoverRight ? 1 : -1);
}

void CRFObj_Actor::SetOrientation(fVector3 degrees)
{
    if (m_Sprite) m_Sprite->rotation(degrees.x);
}

void CRFObj_Actor::SetDir(int direction)
{
    // Nothing turns on the screen yet: the direction is used when Actor_SetFile next fetches a
    // batch.
    m_nDirection = direction;
    for (const EntityRef& part : m_Parts)
        if (part) part->SetDir(direction);
}

void CRFObj_Actor::SetVisible(bool visible)
{
    m_bVisible = visible;
    // The base handles the current sprite and the parts; the retired sprite and the bottom are
    // known only here.
    CWXObject::SetVisible(visible);
    for (Picture* sprite : {m_Previous.get(), m_Bottom.get()})
        if (sprite) sprite->visible(visible);
}

// Either flag wins over m_nAlpha, so 255 becomes 127. It is read by Actor_SetFile, so a changed
// flag shows on this sprite with the next call of that.
int CRFObj_Actor::Opacity() const { return m_bAlpha || m_bCloak ? kHalf : m_nAlpha; }

void CRFObj_Actor::SetAlpha(int alpha)
{
    m_nAlpha = alpha;
    for (Picture* sprite : {m_Sprite.get(), m_Previous.get()})
        if (sprite) sprite->opacity(alpha);
    for (const PART part : kFading)
        if (m_Parts[part]) m_Parts[part]->SetAlpha(alpha);
}

void CRFObj_Actor::SetAlphaFlag(bool half)
{
    m_bAlpha = half;
    for (const PART part : kFading)
        if (m_Parts[part]) m_Parts[part]->SetAlphaFlag(half);
}

void CRFObj_Actor::SetCloakFlag(bool half)
{
    m_bCloak = half;
    for (const PART part : kFading)
        if (m_Parts[part]) m_Parts[part]->SetCloakFlag(half);
}

void CRFObj_Actor::SetColor(stage::Tint colour)
{
    m_Colour = colour;
    CWXObject::SetColor(colour);
}

void CRFObj_Actor::SetSpriteScaleX(float scale)
{
    if (!m_Sprite) return;
    // Lasts until the next Actor_SetFile, which sets both axes from the animation.
    m_Sprite->scale({scale, m_Sprite->scale().y});
    for (const PART part : {Weapon, Ride})
        if (m_Parts[part]) m_Parts[part]->SetSpriteScaleX(scale);
}

void CRFObj_Actor::SetSpriteScaleY(float scale)
{
    if (!m_Sprite) return;
    m_Sprite->scale({m_Sprite->scale().x, scale});
    for (const PART part : {Weapon, Ride})
        if (m_Parts[part]) m_Parts[part]->SetSpriteScaleY(scale);
}

void CRFObj_Actor::SetSpriteOrderZ(int z)
{
    if (!m_Sprite) return;
    // Weapon and Ride get the very same depth as the body here; the next Arrange sets them apart
    // again.
    m_Sprite->z(z);
    for (const PART part : {Weapon, Ride})
        if (m_Parts[part]) m_Parts[part]->SetSpriteOrderZ(z);
}

void CRFObj_Actor::SetSelect(bool selected)
{
    if (!selected) return DropBottom();
    constexpr int kRing = 3;
    // Whatever is under the feet already is kept, so selecting twice does not restart the ring.
    const auto* ring = m_Bottom ? nullptr : Row<_DBC_TOUSLE_EFFECT>(kRing);
    if (!ring) return;
    const AnimationCells& cells = ring->animation;
    const std::string sheet = std::string(cells.folder) + "/" + std::string(cells.sheet);
    if (!PutBottom(sheet + ".png")) return;
    m_Bottom->run(
        stage::Motion::forever(SheetRound(sheet + ".plist", std::string(cells.sheet), cells.frames, cells.time)));
}

void CRFObj_Actor::SetBottomTexture(BOTTOM kind)
{
    if (!m_Bottom) return;
    // Indexed by BOTTOM, so the order must follow its values: 1 gives
    // "ArtRes/special/selectedmonster.png".
    constexpr const char* pictures[] = {"blackshader", "selectedmonster", "selectedplayer"};
    // PutBottom overwrites m_Bottom without detaching it, so the old picture has to go first.
    DropBottom();
    const std::string picture = std::string("ArtRes/special/") + pictures[kind] + ".png";
    if (PutBottom(picture)) m_Bottom->show(picture);
}

bool CRFObj_Actor::PutBottom(const std::string& picture)
{
    const auto batch = SpriteBatchProcess()->GetBatchNodeWithFile(picture, LAYER_SHADOW, CSpriteBatchProcess::kForEver);
    if (!batch) return false;
    CRenderSystem::AddSenceChild(LAYER_SHADOW, batch);
    m_Bottom = Ref<Picture>::make();
    m_Bottom->position({m_Place.x, m_Place.y});
    m_Bottom->visible(m_bVisible);
    batch->attach(m_Bottom);
    return true;
}

void CRFObj_Actor::DropBottom()
{
    if (const auto bottom = std::exchange(m_Bottom, nullptr)) bottom->detachSelf();
}

void CRFObj_Actor::StopAllAction()
{
    if (m_Sprite) m_Sprite->stopAll();
    m_Run = nullptr;
    m_Shown.clear(); // the next pictures begin anew
    for (const EntityRef& part : m_Parts)
        if (part && part != m_Parts[WeaponEffect]) part->StopAllAction();
}
