#include "Render/RenderObj/RenderSystem.h"

#include "Stage/Log.h"

using stage::Node;
using stage::Ref;

KERNEL_RECORD(CRenderSystem, tNode)

int CRenderSystem::m_nViewOffectX = 0;
int CRenderSystem::m_nViewOffectY = 0;

namespace {

bool MovesWithTheWorld(int layer) { return layer <= LAYER_AIR || layer == LAYER_GLOBAL_EFFECT; }
bool HoldsEntities(int layer) { return layer >= LAYER_ENTITY && layer <= LAYER_ENTITY3; }

// Layer numbers come from data, too.
Node* Find(int layer, const char* complaint)
{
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
    const stage::Vec place{float(m_nViewOffectX) - x, float(m_nViewOffectY) - y};
    for (int layer = 0; layer < LAYER_COUNT; ++layer)
        if (MovesWithTheWorld(layer)) Layer(SENCELAYER(layer)).position(place);
}
