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
    // Null without a picture.
    static stage::Ref<CObject_Athletic> create(const std::string& picture);
    static stage::Ref<CObject_Athletic> create(const std::string& sheet, const std::string& frame);

    void pushPath(std::unique_ptr<CEmitterPath>);
    void PlayEffect(); // flies all its ways and leaves the scene

private:
    void Fly(float seconds);

    std::deque<std::unique_ptr<CEmitterPath>> m_Paths;
    stage::Slot m_Flight;
};

// A throw: it is highest after its distance, and over beyond its reach.
class CParaCurvePath : public CEmitterPath {
public:
    struct Throw {
        float distance = 1, height = 0, reach = 0;
        bool toLeft = false;
        float speed = 0.1f; // points sideways in a millisecond
    };
    explicit CParaCurvePath(const Throw& curve) : m_Throw(curve) {}
    void Start(CObject_Athletic&) override;
    bool update(CObject_Athletic&, float seconds) override;

private:
    const Throw m_Throw;
    stage::Vec m_Start;
    float m_fSeconds = 0;
};

// Straight from one point to another. Speeds are points in a second, here and below.
class CLinePath : public CEmitterPath {
public:
    CLinePath(stage::Vec from, stage::Vec to, float speed) : m_From(from), m_To(to), m_fSpeed(speed) {}
    void Start(CObject_Athletic&) override;
    bool update(CObject_Athletic&, float seconds) override;

private:
    const stage::Vec m_From, m_To;
    const float m_fSpeed;
};

// Up or sideways from where it is; backwards with a negative speed.
class CLinePathEx : public CEmitterPath {
public:
    CLinePathEx(float distance, float speed, bool vertical = true)
        : m_fLeft(distance),
          m_fSpeed(speed),
          m_bVertical(vertical)
    {}
    bool update(CObject_Athletic&, float seconds) override;

private:
    float m_fLeft;
    const float m_fSpeed;
    const bool m_bVertical;
};

// Until it is near an object of the world.
class CFollowTargetPath : public CEmitterPath {
public:
    explicit CFollowTargetPath(int object) : m_nObject(object) {}
    bool update(CObject_Athletic&, float seconds) override;

private:
    const int m_nObject;
};

// Only lets time pass.
class CPlaySceneEffectPath : public CEmitterPath {
public:
    explicit CPlaySceneEffectPath(float seconds) : m_fLeft(seconds) {}
    bool update(CObject_Athletic&, float seconds) override { return (m_fLeft -= seconds) > 0; }

private:
    float m_fLeft;
};

// Stays with an object.
class CPointPath : public CPlaySceneEffectPath {
public:
    CPointPath(int object, float seconds) : CPlaySceneEffectPath(seconds), m_nObject(object) {}
    bool update(CObject_Athletic&, float seconds) override;

private:
    const int m_nObject;
};

// Stays at a point.
class CTargetPointPath : public CPlaySceneEffectPath {
public:
    CTargetPointPath(stage::Vec place, float seconds) : CPlaySceneEffectPath(seconds), m_Place(place) {}
    void Start(CObject_Athletic& node) override { node.position(m_Place); }

private:
    const stage::Vec m_Place;
};
