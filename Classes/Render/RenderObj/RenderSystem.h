// The fixed stack of layers that everything in the world and on the screen lies in.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Stage/Node.h"

enum SENCELAYER {
    LAYER_MAP, // coarse ground
    LAYER_SURFACE,
    LAYER_SHADOW,
    LAYER_ENTITY,
    LAYER_ENTITY1,
    LAYER_ENTITY2,
    LAYER_ENTITY3,
    LAYER_BEYOND, // bars, numbers and names over all entities
    LAYER_AIR,
    LAYER_TARGET, // from here on fixed to the screen
    LAYER_TARGET1,
    LAYER_TARGET2,
    LAYER_TARGET3,
    LAYER_UI,
    LAYER_GLOBAL_EFFECT, // moves with the world
    LAYER_CURSOR,
    LAYER_COUNT,
};

class CRenderSystem : public tNode {
    KERNEL_CLASS(CRenderSystem)

    static void InitSenceLayer(stage::Node& scene);
    static stage::Node& Layer(SENCELAYER layer);
    static void AddSenceChild(int layer, stage::Ref<stage::Node> node); // stays where it is when it has a place
    static void AddSenceChild(int layer, stage::Ref<stage::Node> node, int z);
    static void AddSenceChild(int layer, stage::Ref<stage::Node> node, int z, int tag);
    static void RemoveSenceLayer(int layer, stage::Node& node, bool cleanup);
    static void RemoveSenceLayerAllChild(int layer, bool cleanup);
    static void SetSenceLayerPos(float x, float y); // the world moves, the screen stays

    static int m_nViewOffectX, m_nViewOffectY; // of a shaking camera
};
