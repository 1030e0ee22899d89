// Animated pictures in a layer of the scene: the flash of a skill, a missile, a glow.
#pragma once
#include "Render/RenderObj/RenderEntity.h"
#include "Stage/Particles.h"

// One of them. It ends with whoever holds it.
class CEffect : public stage::Shared {
public:
    explicit CEffect(SENCELAYER layer) : m_Layer(layer) {}
    ~CEffect() override { StopEffect(); }
    void StopEffect();
    void SetPosition(fVector3);
    virtual void SetAlpha(int) {}
    virtual void EffectToMove(stage::Vec, float /*seconds*/, std::function<void()> = {}) {}

    // Pictures for eight or sixteen directions (4 or 3, as the table says it) lack those to the left.
    static const char* GetEffectFaceActorName(int directions, int direction);
    static bool GetEffectActorFlipX(int direction, int directions);

protected:
    void Show(stage::Ref<stage::Node>, stage::Node& place, int z = 0);
    stage::Picture& Play(stage::Ref<stage::Motion> round, const SAnimation&, float rotation, stage::Node& place);
    stage::Ref<stage::Node> m_Node;
    const SENCELAYER m_Layer;

private:
    fVector3 m_Place;
};

// Frames of a sheet, drawn together with others of it.
class CEffectFrame : public CEffect {
public:
    using CEffect::CEffect;
    // The sheet's path without its ending. When there is nothing to play, it is over with the next step.
    void PlayEffect(const std::string& sheet, const SAnimation&, float rotation = 0);
    void PlayTousleEffect(const SAnimation&); // its sheet lies in its folder
    void SetAlpha(int) override;
    void EffectToMove(stage::Vec, float seconds, std::function<void()> whenThere = {}) override;

private:
    stage::Slot m_Later;
};

// Single pictures, shining. What their paths begin with: "fire/burst_" for "fire/burst_0.png" and so on.
class CEffectFiles : public CEffect {
public:
    using CEffect::CEffect;
    void PlayEffect(const std::string& files, const SAnimation&, stage::Size frame, float rotation = 0);
};

class CEffectParticle : public CEffect {
public:
    using CEffect::CEffect;
    void PlayEffect(const std::string& file);
    void setBlendAdditive(bool);
};

// Holds one effect.
class CRFObj_Dummy : public CWXObject {
public:
    EntityType GetType() const override { return ETYPE_DUMMY; }
    void Destroy() override;
    void SetPosition(fVector3) override;
    void Attach_Effect_New(int effect, const SEffectPlay&) override;
    void Attach_SpecialEffect(int effect, const SEffectPlay&) override;
    void Attach_Effect_Tousle(const SAnimation&) override;
    void Detach_Effect() override { m_Effect = nullptr; }
    void EffectToMove(stage::Vec, float seconds, std::function<void()> whenThere = {}) override;

private:
    CEffectFrame& NewEffect(SENCELAYER);
    stage::Ref<CEffectFrame> m_Effect;
    fVector3 m_Place;
};
