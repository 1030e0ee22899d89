// The fixed stack of layers that everything in the world and on the screen lies in.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Stage/Node.h"

class tEntityNode;
struct _DBC_CAMERA_SHAKE;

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
constexpr SENCELAYER LayerOf(int fromData)
{
    return fromData >= 0 && fromData < LAYER_COUNT ? SENCELAYER(fromData) : LAYER_ENTITY;
}

class CRenderSystem : public tSystem<CRenderSystem> {
    KERNEL_CLASS(CRenderSystem)

    static void InitSenceLayer(stage::Node& scene);
    static stage::Node& Layer(SENCELAYER layer);
    static void AddSenceChild(int layer, stage::Ref<stage::Node> node); // stays where it is when it has a place
    static void AddSenceChild(int layer, stage::Ref<stage::Node> node, int z);
    static void AddSenceChild(int layer, stage::Ref<stage::Node> node, int z, int tag);
    static void RemoveSenceLayer(int layer, stage::Node& node, bool cleanup);
    static void RemoveSenceLayerAllChild(int layer, bool cleanup);
    static void SetSenceLayerPos(float x, float y); // the world moves, the screen stays
    static void RenderInTarget();                   // the world as a picture, which takes its place

    // Type as in tEntityNode. Null for a type that doesn't exist.
    static stage::Ref<tEntityNode> New_EntityObject(int type);

    void Tick() override;
    void AddCamShake(int shake); // a row of "camera_shake.txt"

    static inline int m_nViewOffectX = 0, m_nViewOffectY = 0; // of a shaking camera

private:
    struct Shake {
        const _DBC_CAMERA_SHAKE* row;
        int64_t start;
    };
    std::vector<Shake> m_Shakes;
};

inline CRenderSystem* RenderSystem() { return CRenderSystem::GetMe(); }
