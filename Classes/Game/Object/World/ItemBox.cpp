/*
 * Gives an item on the ground its picture, name and glitter. Initial makes the render entity once;
 * each SetPosition then builds the look from the box's members before it moves the entity. So
 * picture, name and colour have to be filled in before the position is set.
 */
#include "ItemBox.h"

#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/SystemSetting.h"

KERNEL_RECORD(CObject_ItemBox, CObject_Character)

namespace {

int ColourOf(int index)
{
    // Index 3 gives 0xF200C1; a negative one, or 6 and above, gives white.
    constexpr int colours[] = {0x00CC00, 0x00FF00, 0x0080FF, 0xF200C1, 0xFF6600, 0xFF0000};
    return index >= 0 && index < int(std::size(colours)) ? colours[index] : 0xFFFFFF;
}

} // namespace

void CObject_ItemBox::Initial(void*)
{
    if (!m_pRenderInterface) m_pRenderInterface = CRenderSystem::New_EntityObject(tEntityNode::ETYPE_STATIC);
}

void CObject_ItemBox::SetPosition(fVector3 position)
{
    ShowItemBoxPic();
    CObject_Character::SetPosition(position);
    stage::Node* name = m_pRenderInterface ? m_pRenderInterface->GetLable() : nullptr;
    if (name) name->position(GetOpenGLPosition() - stage::Vec{12, 12}); // beneath the icon
}

void CObject_ItemBox::ShowItemBoxPic()
{
    constexpr int glitter = 60'000;
    // Without a row or an entity the box has no look, but it still takes its position.
    const auto* row = Row<_DBC_EQUIP_RESOURSE>(m_nPicture);
    if (!row || !m_pRenderInterface) return;
    SStaticPicture look{.scale = 0.65f, .name = m_Name, .colour = ColourOf(m_nNameColor)};
    m_pRenderInterface->SetLayer(LAYER_ENTITY1);
    if (row->single == 1) {
        m_pRenderInterface->StaObj_Defined(row->groundPicture, look);
    } else {
        look.nameVisible = Settings().ShowItemName == 1;
        look.keepSeconds = 300;
        m_pRenderInterface->StaObj_DefinedBachNode("ArtRes/icon/item", row->groundPicture, look);
    }
    m_pRenderInterface->SetData(GetID());
    // The glitter is an extra: without its row the picture stands alone.
    if (const auto* sparks = Row<_DBC_TOUSLE_EFFECT>(glitter)) {
        SAnimation play = GetLoop(sparks->animation);
        play.layer = LAYER_ENTITY1;
        play.keepSeconds = sparks->plays;
        play.anchor = {};
        m_pRenderInterface->Attach_Effect_Tousle(play);
    }
}
