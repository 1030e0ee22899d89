/*
 * Keeps one node for each layer and lets other code add and remove children by layer number. Nodes
 * are made when first asked for, so a layer can be filled before InitSenceLayer hangs them all
 * into the scene. Scrolling and shaking meet in SetSenceLayerPos: it notes the view corner, adds
 * the shake offset and moves the layers of the world, and Tick calls it again with the noted
 * corner when the offset changes. RenderInTarget paints world layers into one canvas and then
 * hides them.
 */
#include "Render/RenderObj/RenderSystem.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TimeSystem.h"
#include "Render/RenderObj/Actor.h"
#include "Render/RenderObj/Effect.h"
#include "Render/RenderObj/StaticEntity.h"
#include "Stage/Canvas.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

using stage::Node;
using stage::Ref;

KERNEL_RECORD(CRenderSystem, tNode)

namespace {

// The global effect layer lies above the UI in the stack yet scrolls with the ground, so one
// comparison is not enough.
bool MovesWithTheWorld(int layer) { return layer <= LAYER_AIR || layer == LAYER_GLOBAL_EFFECT; }
bool HoldsEntities(int layer) { return layer >= LAYER_ENTITY && layer <= LAYER_ENTITY3; }

stage::Vec g_View; // the lower left corner of what one sees of the world

// Layer numbers come from data, too.
Node* Find(int layer, const char* complaint)
{
    // Layer() indexes its array without a check, so numbers from outside have to pass through here
    // first.
    if (layer >= 0 && layer < LAYER_COUNT) return &CRenderSystem::Layer(SENCELAYER(layer));
    if (complaint) stage::Log::line("%s", complaint);
    return nullptr;
}

} // namespace

void CRenderSystem::InitSenceLayer(Node& scene)
{
    for (int layer = 0; layer < LAYER_COUNT; ++layer) scene.attach(&Layer(SENCELAYER(layer)), layer);
    Layer(LAYER_TARGET3).visible(false);
}

Node& CRenderSystem::Layer(SENCELAYER layer)
{
    // Never deleted, so the nodes are not torn down among the other statics when the program ends.
    static auto& layers = *new std::array<Ref<Node>, LAYER_COUNT>;
    Ref<Node>& node = layers[layer];
    if (!node) {
        node = Ref<Node>::make();
        node->mergeDepth(HoldsEntities(layer));
    }
    return *node;
}

void CRenderSystem::AddSenceChild(int layer, Ref<Node> node)
{
    Node* place = Find(layer, nullptr);
    // A node with a parent is left alone, so a shared batch or the canvas can be handed in again
    // and again.
    if (place && node && !node->parent()) place->attach(std::move(node));
}

void CRenderSystem::AddSenceChild(int layer, Ref<Node> node, int z)
{
    Node* place = Find(layer, "CRenderSystem::AddSenceChild");
    if (place && node) place->attach(std::move(node), z);
}

void CRenderSystem::AddSenceChild(int layer, Ref<Node> node, int z, int tag)
{
    Node* place = Find(layer, "CRenderSystem::AddSenceChild failed");
    if (!place || !node) return;
    node->tag(tag);
    place->attach(std::move(node), z);
}

void CRenderSystem::RemoveSenceLayer(int layer, Node& node, bool cleanup)
{
    if (Node* place = Find(layer, "CRenderSystem::AddSenceChild")) place->detach(node, cleanup);
}

void CRenderSystem::RemoveSenceLayerAllChild(int layer, bool cleanup)
{
    if (Node* place = Find(layer, "CRenderSystem::AddSenceChild")) place->detachAll(cleanup);
}

void CRenderSystem::SetSenceLayerPos(float x, float y)
{
    g_View = {x, y};
    // The world moves against the view: a corner at (300, 200) with a shake of 4 upwards puts the
    // layers at (-300, -196).
    const stage::Vec place{float(m_nViewOffectX) - x, float(m_nViewOffectY) - y};
    for (int layer = 0; layer < LAYER_COUNT; ++layer)
        if (MovesWithTheWorld(layer)) Layer(SENCELAYER(layer)).position(place);
}

void CRenderSystem::RenderInTarget()
{
    static auto& target = *new Ref<stage::Canvas>;
    const stage::Size screen = stage::Screen::design();
    // If no canvas can be made, the layers stay visible and the next call tries again.
    if (!target) target = stage::Canvas::make(int(screen.w), int(screen.h));
    if (!target) return;
    target->position({screen.w / 2, screen.h / 2});
    AddSenceChild(LAYER_TARGET, target);
    target->open();
    for (int layer = LAYER_MAP; layer <= LAYER_AIR; ++layer) {
        if (layer == LAYER_SHADOW) continue;
        Node& world = Layer(SENCELAYER(layer));
        // Shown just for the drawing, as the call before has left it hidden.
        world.visible(true);
        target->drawInPlace(world);
        world.visible(false);
    }
    target->close();
}

Ref<tEntityNode> CRenderSystem::New_EntityObject(int type)
{
    switch (type) {
    case tEntityNode::ETYPE_DUMMY:
        return Ref<CRFObj_Dummy>::make();
    case tEntityNode::ETYPE_STATIC:
        return Ref<CRFObj_Static>::make();
    case tEntityNode::ETYPE_MODEL:
        return Ref<CRFObj_Model>::make();
    case tEntityNode::ETYPE_ACTOR:
        return Ref<CRFObj_Actor>::make();
    default:
        return nullptr;
    }
}

void CRenderSystem::AddCamShake(int shake)
{
    if (const auto* row = Row<_DBC_CAMERA_SHAKE>(shake)) m_Shakes.push_back({row, GetMSTime()});
}

void CRenderSystem::Tick()
{
    const auto seconds = [now = GetMSTime()](const Shake& shake) { return float(now - shake.start) * 0.001f; };
    // Finished shakes go before the sum is taken, so after the last one both sums are 0 and the
    // world returns to its place.
    std::erase_if(m_Shakes, [&](const Shake& shake) { return seconds(shake) > shake.row->duration; });
    float sums[2] = {}; // up and down, sideways
    for (const Shake& shake : m_Shakes) {
        const auto& row = *shake.row;
        if (row.off || row.axis < 0 || row.axis > 1) continue;
        // Shakes on the same axis add up. An amplitude of 8 at frequency 2 gives 8 after 0.125
        // seconds, a quarter of a wave.
        sums[row.axis] += row.amplitude * std::sin(2 * std::numbers::pi_v<float> * row.frequency * seconds(shake));
    }
    // Compared in whole pixels, so the layers are not moved again for a change that drops out in
    // rounding.
    const bool moved = m_nViewOffectY != int(sums[0]) || m_nViewOffectX != int(sums[1]);
    m_nViewOffectY = int(sums[0]);
    m_nViewOffectX = int(sums[1]);
    if (moved) SetSenceLayerPos(g_View.x, g_View.y);
}
