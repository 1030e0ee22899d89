// Ways on which small things fly over the scene, and the node that flies them one after the other.
#pragma once
#include "Stage/Picture.h"

class CObject_Athletic;

class CEmitterPath {
public:
    virtual ~CEmitterPath() = default;
    virtual void Start(CObject_Athletic&) {}
    virtual bool update(CObject_Athletic&, float seconds) = 0; // false: it has ended
};

class CObject_Athletic : public stage::Node {
public:
    static stage::Ref<CObject_Athletic> create(const std::string& picture);
    void pushPath(std::unique_ptr<CEmitterPath>);
    void PlayEffect();
};

// Only lets time pass.
class CPlaySceneEffectPath : public CEmitterPath {
public:
    explicit CPlaySceneEffectPath(float seconds) : m_fLeft(seconds) {}
    bool update(CObject_Athletic&, float seconds) override { return (m_fLeft -= seconds) > 0; }

private:
    float m_fLeft;
};
