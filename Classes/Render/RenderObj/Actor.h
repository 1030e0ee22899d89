// An animated creature: its body, and the parts that it wears and rides.
#pragma once
#include "Render/RenderObj/RenderEntity.h"
#include "Stage/Batch.h"
#include "Stage/Motion.h"

class CRFObj_Actor : public CWXObject {
public:
    ~CRFObj_Actor() override { CRFObj_Actor::Destroy(); }
    EntityType GetType() const override { return ETYPE_ACTOR; }
    void Destroy() override;
    void Logic() override;

    void SetPosition(fVector3) override;
    void SetOrientation(fVector3 degrees) override;
    void SetDir(int) override;
    void SetVisible(bool) override;
    void SetAlpha(int) override;
    void SetAlphaFlag(bool) override;
    void SetCloakFlag(bool) override;
    bool IsAlpha() const override { return m_bAlpha; }
    void SetColor(stage::Tint) override;
    void SetSpriteScaleX(float) override;
    void SetSpriteScaleY(float) override;
    void SetSpriteOrderZ(int) override;
    int GetSpriteOrderZ() const override { return m_Sprite ? m_Sprite->z() : 0; }

    void SetSelect(bool) override;
    void SetBottomTexture(BOTTOM) override; // in place of the ring
    void StopAllAction() override;

    void Actor_SetFile(const SAnimation&) override;
    void Actor_SetPart(PART, const SAnimation&) override;

private:
    void Replace(stage::Node& place);
    void Retire();
    void DropPrevious();
    void Play(const SAnimation&, const std::string& sheet, const std::string& frames);
    bool IsSeen() const;
    int Opacity() const;
    void Arrange();
    void PutPart(PART, stage::Vec shift, float depth);
    void Hover();
    bool PutBottom(const std::string& picture);
    void DropBottom();

    std::string m_Shown; // sheet and action
    stage::Ref<stage::Run> m_Run;
    std::function<void()> m_WhenOver;
    stage::Ref<stage::Picture> m_Previous; // is seen until the new sprite has its picture
    int64_t m_nRetired = 0;
    stage::Ref<stage::Picture> m_Bottom; // ring or shadow under the feet

    fVector3 m_Place;
    SENCELAYER m_Layer = LAYER_ENTITY;
    int m_nDirection = -1, m_nAlpha = 255;
    stage::Tint m_Colour;
    bool m_bVisible = true, m_bAlpha = false, m_bCloak = false;
    float m_fHover = 0; // where the magic weapon drifts
    bool m_bHoverRight = false;
};
