// What stands still: a piece of the ground, a dropped item with its name.
#pragma once
#include "Render/RenderObj/Effect.h"

// Enough for the reference below, because constructor and destructor are defined in the source
// file, which includes the full class.
class CStrokeLabel;

class CRFObj_Static : public CWXObject {
public:
    CRFObj_Static();
    ~CRFObj_Static() override;
    EntityType GetType() const override { return ETYPE_STATIC; }
    void Destroy() override;
    void SetPosition(fVector3) override;
    void SetOrientation(fVector3 degrees) override;
    // Only noted for pictures added later; one that is already shown stays in its layer.
    void SetLayer(SENCELAYER layer) override { m_Layer = layer; }
    void SetAlpha(int) override;
    void SetNameVisible(bool) override;
    stage::Node* GetLable() const override;

    // The first picture stays.
    void StaObj_SetMeshFile(const std::string& file, float z) override;
    void StaObj_SetMeshFileAnSync(const std::string& file, std::function<void()> loaded, CallBackFunction noMemory,
                                  int64_t key, int64_t value) override;
    bool IsCacheLoad(const std::string& file) const override;
    void StaObj_UserDefined(stage::Ref<stage::Picture>, float z) override;
    // Drawn together with others of their sheet.
    void StaObj_Defined(const std::string& picture, const SStaticPicture&) override;
    void StaObj_DefinedBachNode(const std::string& sheet, const std::string& frame, const SStaticPicture&) override;

    void Attach_Effect_Tousle(const SAnimation&) override;
    void Detach_Effect() override { m_Effect = nullptr; }

private:
    // False means there is no new sprite to fill. An empty file name leaves the old picture alone,
    // a missing batch has already removed it.
    bool PutIntoBatch(const std::string& picture, const SStaticPicture&);
    void PutName(const SStaticPicture&, SENCELAYER);
    void Detach_Lable();

    SENCELAYER m_Layer = LAYER_SURFACE;
    // The last place set, kept for a sprite, name or effect that arrives afterwards.
    fVector3 m_Place;
    stage::Ref<CEffectFrame> m_Effect;
    // Lies in a layer itself and not under the sprite, so it has to be moved, faded and detached
    // separately.
    stage::Ref<CStrokeLabel> m_Name;
};

// Shows nothing.
class CRFObj_Model : public CWXObject {
public:
    EntityType GetType() const override { return ETYPE_MODEL; }
};
