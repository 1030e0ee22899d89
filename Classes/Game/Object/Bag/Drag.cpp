#include "Drag.h"

#include "Engine/Base/Records/Skill.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Skill/Skill.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Render/RenderObj/RenderSystem.h"

namespace {

std::optional<std::string> IconOfItem(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    if (!item) return std::nullopt;
    return CObject_Item::GetItemIconPath(item->tid);
}

std::optional<std::string> IconOfSkill(int id)
{
    const CObject_Skill* skill = GetHero()->GetSkillManager().GetSkillByID(id);
    if (!skill) return std::nullopt;
    const auto* level = skill->GetSkillLevelInfo();
    const auto* icon = level ? Row<_DBC_SKILL_ICON>(level->icon) : nullptr;
    return icon ? icon->picture : std::string("ArtRes/tousle/alpha.png");
}

// None: there is nothing to drag.
std::optional<std::string> IconOf(DRAG_KIND kind, int64_t id)
{
    switch (kind) {
    case DRAG_Item:
        return IconOfItem(id);
    case DRAG_Skill:
        return IconOfSkill(int(id));
    case DRAG_Buff:
        if (const auto* buff = Row<_DBC_BUFF>(id)) return buff->picture;
        return std::nullopt;
    case DRAG_Plane:
        return "ArtRes/uibulk/airplane/plane.png";
    default:
        return "";
    }
}

} // namespace

bool CDragMgr::DragBegin(DRAG_KIND kind, int64_t id, std::array<std::string, 3> texts, stage::Vec at)
{
    const auto icon = GetHero() ? IconOf(kind, id) : std::nullopt;
    if (!icon) return false;
    DragEnd();
    m_pIcon = icon->empty() ? nullptr : stage::Picture::make(*icon);
    if (!m_pIcon) return false;
    CRenderSystem::AddSenceChild(LAYER_CURSOR, m_pIcon);
    m_Kind = kind, m_nID = id, m_Texts = std::move(texts), m_bDragging = true;
    DragOn(at);
    return true;
}

void CDragMgr::DragOn(stage::Vec at)
{
    if (m_pIcon) m_pIcon->position(at);
}

void CDragMgr::DragEnd()
{
    if (m_pIcon) CRenderSystem::RemoveSenceLayer(LAYER_CURSOR, *m_pIcon, true);
    m_pIcon = nullptr;
    m_bDragging = false;
    m_Kind = DRAG_None;
    m_Texts = {};
}

CDragMgr* DragMgr()
{
    static auto& manager = *new CDragMgr;
    return &manager;
}
