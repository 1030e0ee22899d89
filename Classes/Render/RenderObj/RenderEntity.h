// What a world object draws itself with. Every kind fills its own share and leaves the rest as it is, so that an object
// need not know which kind it holds.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/Geometry.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Picture.h"

// Frames of a picture sheet, played one after the other. Its texts are only read during the call.
struct SAnimation {
    std::string_view folder, sheet;
    std::string_view action; // frames are called "wolf_run_up_0.png"; without an action "ring_0.png"
    int frames = 1, frameMs = 100;
    int repeat = -1; // for ever
    bool flip = false;
    bool endsOnFirst = false; // a play ends on its first picture
    bool anew = false;        // from its first picture, even when it is shown already
    bool batch = true;        // drawn together with others of its sheet
    int keepSeconds = -1;     // of a batch that nobody uses; for ever
    SENCELAYER layer = LAYER_ENTITY;
    int z = 0;
    float scale = 1;
    stage::Vec anchor{0.5f, 0.5f};
    std::function<void()> whenOver;        // after the last play
    CallBackFunction whenLoaded = nullptr; // the sheet was not there yet, and is now
    int64_t loadedKey = 0, loadedValue = 0;
};

// How an effect out of the tables is shown.
struct SEffectPlay {
    SENCELAYER layer = LAYER_ENTITY;
    int direction = 0, repeat = -1;
    float scale = 1;
    bool halfTransparent = false;
    std::function<void()> whenOver;
};

// A picture that doesn't move, with its name below.
struct SStaticPicture {
    float z = 1, scale = 1;
    std::string name; // empty: none
    int colour = 0xFFFFFF, fontSize = 14;
    bool nameVisible = true;
    int keepSeconds = -1;
};

class tEntityNode : public stage::Shared {
public:
    enum EntityType { ETYPE_DUMMY, ETYPE_STATIC, ETYPE_MODEL, ETYPE_ACTOR };
    enum PART { Weapon, Ride, Swing, MagicWeapon, WeaponEffect, Head, Cloud, BodyEffect, PartCount };
    enum BOTTOM { Shadow, SelectedMonster, SelectedPlayer };

    virtual EntityType GetType() const = 0;
    virtual void Destroy() {} // it is gone from the scene at once, whoever still holds it
    virtual void Logic() {}   // once a frame

    void SetData(int owner) { m_Data = owner; } // the id of the object that it shows
    int GetData() const { return m_Data; }

    virtual void SetPosition(fVector3) {} // on the screen: y grows upwards
    virtual void SetOrientation(fVector3) {}
    virtual void SetDir(int) {}
    virtual void SetLayer(SENCELAYER) {}
    virtual void SetVisible(bool) {}
    virtual void SetNameVisible(bool) {}
    virtual stage::Node* GetLable() const { return nullptr; } // the name's, while there is one
    virtual void SetAlpha(int) {}
    virtual void SetAlphaFlag(bool) {} // half transparent, also what is shown later
    virtual void SetCloakFlag(bool) {}
    virtual bool IsAlpha() const { return false; }
    virtual void SetColor(stage::Tint) {}
    virtual void SetSpriteScaleX(float) {}
    virtual void SetSpriteScaleY(float) {}
    virtual void SetSpriteOrderZ(int) {}
    virtual int GetSpriteOrderZ() const { return 0; }
    virtual stage::Picture* GetSprite() const { return nullptr; }

    virtual void SetSelect(bool) {} // the ring under the feet
    virtual void SetBottomTexture(BOTTOM) {}
    virtual void StopAllAction() {}
    virtual void OnMove(stage::Vec, float /*seconds*/, std::function<void()> = {}) {} // a hop

    virtual void StaObj_SetMeshFile(const std::string& /*file*/, float /*z*/) {}
    virtual void StaObj_SetMeshFileAnSync(const std::string& /*file*/, std::function<void()> /*loaded*/,
                                          CallBackFunction /*noMemory*/ = nullptr, int64_t = 0, int64_t = 0)
    {}
    virtual bool IsCacheLoad(const std::string&) const { return false; }
    virtual void StaObj_UserDefined(stage::Ref<stage::Picture>, float /*z*/) {}
    virtual void StaObj_Defined(const std::string& /*picture*/, const SStaticPicture&) {}
    virtual void StaObj_DefinedBachNode(const std::string& /*sheet*/, const std::string& /*frame*/,
                                        const SStaticPicture&)
    {}

    virtual void Actor_SetFile(const SAnimation&) {}
    virtual void Actor_SetPart(PART, const SAnimation&) {}
    virtual void Attach_Part(PART, stage::Ref<tEntityNode>) {} // takes the place of the one before
    virtual void Detach_Part(PART) {}
    virtual tEntityNode* GetPart(PART) const { return nullptr; }
    bool IsOnRideStatus() const { return GetPart(Ride); }

    virtual void Attach_Effect_New(int /*effect*/, const SEffectPlay&) {}
    virtual void Attach_SpecialEffect(int /*effect*/, const SEffectPlay&) {}
    virtual void Attach_Effect_Tousle(const SAnimation&) {}
    virtual void Detach_Effect() {}
    virtual void EffectToMove(stage::Vec, float /*seconds*/, std::function<void()> = {}) {}

private:
    int m_Data = -1;
};
using EntityRef = stage::Ref<tEntityNode>;

// What all kinds have: a sprite, and parts that go where it goes.
class CWXObject : public tEntityNode {
public:
    ~CWXObject() override;
    void Destroy() override;
    void SetVisible(bool) override;
    void SetColor(stage::Tint) override;
    void OnMove(stage::Vec, float seconds, std::function<void()> whenThere = {}) override;
    stage::Picture* GetSprite() const override { return m_Sprite.get(); }

    void Attach_Part(PART, EntityRef) override;
    void Detach_Part(PART) override;
    tEntityNode* GetPart(PART part) const override { return m_Parts[part].get(); }

protected:
    stage::Ref<stage::Picture> m_Sprite;
    std::array<EntityRef, PartCount> m_Parts;
};
