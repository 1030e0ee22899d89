#include "MapPicture.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/UI/UIObject.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Fonts.h"
#include "Stage/Log.h"
#include "Stage/TextBlock.h"

namespace {

float WidthOf(CUIObject& text, std::string_view words)
{
    const auto* block =
        text.children().empty() ? nullptr : dynamic_cast<const stage::TextBlock*>(text.children().front().get());
    return block ? stage::Fonts::measure(block->style().font, block->style().size, words).w : 0;
}

// Hangs what the scene has on its picture. The words stay as large as they are.
class CLabels {
public:
    CLabels(stage::Picture& picture, stage::Size tiles) : m_Picture(picture), m_Scale{picture.size(), tiles} {}
    CtrlRef Add(const char* look, tagPOINT tile) const
    {
        const stage::Ref<CUIObject> label = CDefCtrlMgr::sharedDefCtrlMgr()->GetCtrl(look);
        if (!label) return {};
        label->position(m_Scale.PointOf(tile));
        label->scale({1 / m_Picture.scale().x, 1 / m_Picture.scale().y});
        m_Picture.attach(label);
        return CtrlRef({label.get()});
    }

    // Centred over its place, but on the picture.
    void Name(const CtrlRef& text, tagPOINT tile, std::string_view name) const
    {
        text.Caption(name);
        if (!text) return;
        const float half = WidthOf(*text.Control(), name) / 2, scale = m_Picture.scale().x;
        const float middle = m_Scale.PointOf(tile).x * scale, width = m_Scale.picture.w * scale;
        const float inside = std::clamp(middle, std::min(half, width / 2), std::max(width - half, width / 2));
        text.Set<ATTR_X>(text.Get<ATTR_X>() + inside - middle);
    }

private:
    stage::Picture& m_Picture;
    const SMapScale m_Scale;
};

void Label(const CLabels& labels, int scene)
{
    const CWorldManager& world = *CWorldManager::GetMe();
    for (const _DBC_MAP_NPC* npc : world.NpcsOf(scene))
        labels.Name(labels.Add("MMapNPC", {npc->x, npc->y})["NPCName"], {npc->x, npc->y}, npc->name);
    for (const _DBC_MAP_TELEPORT* gate : world.TeleportsOf(scene))
        labels.Name(labels.Add("MMapTelePort", {gate->x, gate->y})["TelePortName"], {gate->x, gate->y}, gate->name);
    for (const _DBC_MAP_FONT& font : Rows<_DBC_MAP_FONT>()) {
        if (font.id / kMapRows != scene) continue;
        const std::string picture(font.picture);
        const CtrlRef label = labels.Add("MapFont", {font.x, font.y});
        label["Pic_Font"].Pic(picture);
        stage::Log::line(label ? " create boss font succes , the pic is %s "
                               : " create boss font fail , the pic is %s ",
                         picture.c_str());
    }
}

} // namespace

float MapScaleOf(stage::Size picture)
{
    constexpr stage::Size view{530, 340};
    const float w = picture.w / view.w, h = picture.h / view.h;
    return w >= 1 || h >= 1 ? 1 : 1 / std::min(w, h);
}

stage::Vec SMapScale::PointOf(tagPOINT tile) const
{
    return {float(tile.x) / tiles.w * picture.w, (1 - float(tile.y) / tiles.h) * picture.h};
}

tagPOINT SMapScale::TileAt(stage::Vec point) const
{
    const bool inside = point.x >= 0 && point.x < picture.w && point.y > 0 && point.y <= picture.h;
    if (!inside) return kNoTile;
    const int x = int(point.x / picture.w * tiles.w), y = int((1 - point.y / picture.h) * tiles.h);
    return {std::min(x, int(tiles.w) - 1), std::min(y, int(tiles.h) - 1)}; // close to an edge it is rounded up
}

void CMapPicture::Show(int scene)
{
    m_nScene = scene;
    m_Followed = kNoTile;
    m_Scale = {};
    const auto* row = Row<_DBC_SCENE_CITY>(scene);
    const auto fits = [](int tiles, int most) { return tiles > 0 && tiles <= most; };
    const bool shown = row && !row->picture.empty() && fits(row->columns, CTileGrid::kMaxWidth) &&
                       fits(row->rows, CTileGrid::kMaxHeight);
    const auto picture = shown ? stage::Picture::make(std::string(row->picture)) : nullptr;
    const CtrlRef map = Ctrl()[m_Look.map], base = m_Look.base.count > 0 ? Ctrl()[m_Look.base] : map;
    map.Set<ATTR_CHANGE_SPRITE>(picture.get());
    if (picture) {
        const float scale = m_Look.scale > 0 ? m_Look.scale : MapScaleOf(picture->size());
        m_Scale = {{picture->size().w * scale, picture->size().h * scale}, {float(row->columns), float(row->rows)}};
        picture->anchor({0, 0});
        for (const CtrlRef& control : {map, base}) {
            control.Set<ATTR_CX>(m_Scale.picture.w);
            control.Set<ATTR_CY>(m_Scale.picture.h);
        }
        base.Set<ATTR_Y>(-m_Scale.picture.h); // content hangs down from the upper edge of its view
        if (m_Look.scale <= 0 && CWorldManager::GetMe()) Label(CLabels(*picture, m_Scale.tiles), scene);
    }
    Ctrl().ToTop();
    Follow();
}

void CMapPicture::Follow()
{
    constexpr float margin = 10;
    const CObject_PlayerMySelf* hero = GetHero();
    const auto [picture, tiles] = m_Scale;
    const bool here = hero && hero->m_nMapID == m_nScene && picture.w > 0;
    const CtrlRef marker = Ctrl()[m_Look.marker];
    marker.Visible(here);
    if (!here) return;
    const stage::Vec exact = m_Scale.PointOf(hero->GetTile());
    const stage::Vec at{std::min(exact.x, picture.w - margin), std::min(exact.y, picture.h - margin)};
    marker.Set<ATTR_POS>(at);
    if (Ctrl().Control() && Ctrl().Control()->IsPressed()) return;             // by who looks elsewhere
    if (std::exchange(m_Followed, hero->GetTile()) == hero->GetTile()) return; // told again after a lost line

    const float w = Ctrl().Get<ATTR_CX>(), h = Ctrl().Get<ATTR_CY>();
    Ctrl().Set<ATTR_OFFSET_X>(-std::clamp(at.x - w / 2, 0.0f, std::max(picture.w - w, 0.0f)));
    Ctrl().Set<ATTR_OFFSET_Y>(std::clamp(picture.h - at.y + h / 2, h, std::max(picture.h, h)));
}

tagPOINT CMapPicture::TileAt(stage::Vec touch) const
{
    const CUIObject* map = Ctrl()[m_Look.map].Control();
    return map ? m_Scale.TileAt(map->toNode(touch)) : kNoTile;
}
