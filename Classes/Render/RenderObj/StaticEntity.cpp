/*
 * Shows one standing picture, with a name and an effect if wanted. Sprite, name and effect are not
 * children of one another, so SetPosition and Destroy deal with each in turn. The picture either
 * lies in the layer by itself or goes through PutIntoBatch into a batch shared with others;
 * PutName then follows and sets everything in its place. The layer is read when a picture is
 * added, so SetLayer has to come before.
 */
#include "StaticEntity.h"

#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/Control/StrokeLabel.h"
#include "Stage/Log.h"

using stage::Picture;
using stage::Ref;

CRFObj_Static::CRFObj_Static() = default;
// Also runs after an explicit Destroy, and then finds name and effect already gone.
CRFObj_Static::~CRFObj_Static() { CRFObj_Static::Destroy(); }

void CRFObj_Static::Destroy()
{
    Detach_Effect();
    Detach_Lable();
    CWXObject::Destroy();
}

void CRFObj_Static::Detach_Lable()
{
    // The member is emptied first, and the local reference keeps the label alive until it has left
    // its parent.
    if (const auto name = std::exchange(m_Name, nullptr)) name->detachSelf();
}

void CRFObj_Static::StaObj_SetMeshFile(const std::string& file, float z)
{
    if (m_Sprite) return;
    const auto texture = TextureCache()->addImage(file);
    if (!texture) return;
    m_Sprite = Picture::make(texture);
    // Hung by its upper left corner, unlike the pictures set in the other ways, which stand on
    // their lower left one.
    m_Sprite->anchor({0, 1});
    CRenderSystem::AddSenceChild(m_Layer, m_Sprite, int(z));
}

void CRFObj_Static::StaObj_SetMeshFileAnSync(const std::string& file, std::function<void()> loaded,
                                             CallBackFunction noMemory, int64_t key, int64_t value)
{
    // Without a callback not even the loading is started. With one, it is called before this
    // method returns, so the caller must be ready for it by then.
    if (!loaded) return;
    TextureCache()->addImage(file, noMemory, key, value);
    loaded();
}

// Asks through the same call that loads, so the question itself can bring the picture in.
bool CRFObj_Static::IsCacheLoad(const std::string& file) const { return bool(TextureCache()->addImage(file)); }

void CRFObj_Static::StaObj_UserDefined(Ref<Picture> sprite, float z)
{
    if (!sprite) return stage::Log::line("Invalid parameters!!");
    if (m_Sprite) m_Sprite->detachSelf();
    m_Sprite = std::move(sprite);
    m_Sprite->anchor({0, 0});
    CRenderSystem::AddSenceChild(m_Layer, m_Sprite, int(z));
}

void CRFObj_Static::StaObj_Defined(const std::string& picture, const SStaticPicture& how)
{
    if (!PutIntoBatch(picture, how)) return;
    m_Sprite->show(picture);
    // Comes after show, because the name is centred by the size of the picture.
    PutName(how, LAYER_ENTITY);
}

void CRFObj_Static::StaObj_DefinedBachNode(const std::string& sheet, const std::string& frame,
                                           const SStaticPicture& how)
{
    if (frame.empty() || !PutIntoBatch(sheet + ".png", how)) return;
    // A sheet "items" means the batch picture "items.png" and the frame list "items.plist".
    SpriteFrameCache()->load(sheet + ".plist");
    m_Sprite->showFrame(SpriteFrameCache()->FindSpriteFrame(frame));
    PutName(how, LAYER_ENTITY1);
}

bool CRFObj_Static::PutIntoBatch(const std::string& picture, const SStaticPicture& how)
{
    if (picture.empty()) return false;
    // The old sprite goes before the batch is asked for, so when there is no batch the object is
    // left without a picture.
    if (const auto before = std::exchange(m_Sprite, nullptr)) before->detachSelf();
    const auto batch = SpriteBatchProcess()->GetBatchNodeWithFile(picture, m_Layer, how.keepSeconds);
    if (!batch) return false;
    // The batch may already lie in the layer with sprites of other objects; this form of the call
    // then leaves it there.
    CRenderSystem::AddSenceChild(m_Layer, batch);
    m_Sprite = Ref<Picture>::make();
    // Orders the sprite within its batch, not within the layer.
    m_Sprite->z(int(how.z));
    m_Sprite->scale({how.scale, how.scale});
    m_Sprite->anchor({0, 0});
    batch->attach(m_Sprite);
    return true;
}

void CRFObj_Static::PutName(const SStaticPicture& how, SENCELAYER layer)
{
    if (!how.name.empty()) {
        Detach_Lable();
        const stage::TextStyle style{
            .font = kGameFont, .size = how.fontSize, .edgeWidth = 1, .horizontal = 1, .vertical = 1};
        m_Name = CStrokeLabel::create(how.name, style, TintOfHex(how.colour), {});
        m_Name->anchor({0, 0});
        m_Name->visible(how.nameVisible);
        CRenderSystem::AddSenceChild(layer, m_Name, int(how.z) + 1); // readable, whatever lies beside it
    }
    // The object may have been placed before it had a picture, so the new nodes are moved to the
    // noted place.
    SetPosition(m_Place);
}

void CRFObj_Static::SetPosition(fVector3 place)
{
    m_Place = place;
    const stage::Vec here{place.x, place.y};
    if (m_Effect) m_Effect->SetPosition(place);
    if (!m_Sprite) return;
    m_Sprite->position(here);
    const stage::Size size = m_Sprite->size();
    // Centred over the width, which may give a negative shift. For a sprite of 40 by 40 at (100,
    // 200) and a name 60 wide, the name starts at (90, 230).
    if (m_Name) m_Name->position(here + stage::Vec{(size.w - m_Name->size().w) / 2, size.h * 0.75f});
}

void CRFObj_Static::SetOrientation(fVector3 degrees)
{
    // Of the three angles just x is used.
    if (m_Sprite) m_Sprite->rotation(degrees.x);
}

void CRFObj_Static::SetAlpha(int alpha)
{
    if (m_Sprite) m_Sprite->opacity(alpha);
    if (m_Name) m_Name->opacity(alpha);
}

void CRFObj_Static::SetNameVisible(bool visible)
{
    if (m_Name) m_Name->visible(visible);
}

stage::Node* CRFObj_Static::GetLable() const { return m_Name.get(); }

void CRFObj_Static::Attach_Effect_Tousle(const SAnimation& animation)
{
    // Takes the place of the effect before, and is positioned before it plays so that it doesn't
    // start elsewhere.
    m_Effect = Ref<CEffectFrame>::make(animation.layer);
    m_Effect->SetPosition(m_Place);
    m_Effect->PlayTousleEffect(animation);
}
