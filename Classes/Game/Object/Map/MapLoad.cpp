#include "MapLoad.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/Xml.h"
#include "Engine/Load/AssetsMgr.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

#include <rapidxml/rapidxml.hpp>

namespace {

using Element = rapidxml::xml_node<>;

constexpr const char* kNoMemoryPicture = "ArtRes/MiniMap/mapneicun.jpg";

class CMapFile {
public:
    explicit CMapFile(const std::string& folder, const std::string& name)
    {
        constexpr int kMostLevels = 16;
        if (IsFileName(name)) m_Text = stage::Files::read(folder + name + ".tmx");
        if (XmlLevels(m_Text) > kMostLevels) m_Text.clear();
        try {
            m_Document.parse<0>(m_Text.data());
        } catch (const rapidxml::parse_error& fault) {
            const int line = 1 + int(std::count(m_Text.c_str(), fault.where<const char>(), '\n'));
            stage::Log::error("%s%s.tmx:%d: %s", folder.c_str(), name.c_str(), line, fault.what());
            m_Document.clear();
        }
        if (!m_Document.first_node()) stage::Log::line("LoadMapTMXByRapidXml empty node ");
    }

    // Null when it has nothing in it.
    const Element* Root() const
    {
        const Element* root = m_Document.first_node();
        if (!root || root->first_node()) return root;
        static int empty = 0;
        stage::Log::line(" null  tmx node %d ", ++empty);
        return nullptr;
    }

private:
    std::string m_Text;
    rapidxml::xml_document<> m_Document;
};

int64_t Number(const Element& object, const char* name)
{
    const auto* attribute = object.first_attribute(name);
    return attribute ? ToInt({attribute->value(), attribute->value_size()}) : 0;
}

// The last tile that a stretch covers. It must reach more than a quarter into it.
int64_t LastTile(int64_t end, int size)
{
    const int64_t tile = end / size;
    return tile > 0 && end % size <= size / 4 ? tile - 1 : tile;
}

void MarkTiles(CTileGrid& tiles, const Element& object, uint32_t flag)
{
    const int64_t x = Number(object, "x"), y = Number(object, "y");
    const int64_t right = std::min<int64_t>(LastTile(x + Number(object, "width"), kTileWidth), tiles.Width() - 1);
    const int64_t bottom = std::min<int64_t>(LastTile(y + Number(object, "height"), kTileHeight), tiles.Height() - 1);
    for (int64_t row = std::max<int64_t>(y / kTileHeight, 0); row <= bottom; ++row)
        for (int64_t column = std::max<int64_t>(x / kTileWidth, 0); column <= right; ++column)
            tiles.Set({int(column), int(row)}, flag);
}

uint32_t FlagOf(const Element& group)
{
    static const std::map<std::string_view, uint32_t> flags{
        {"Block", CTileGrid::Blocked}, {"Covering", CTileGrid::Covering}, {"Plant", CTileGrid::Plant}};
    const auto* name = group.first_attribute("name");
    const auto found = name ? flags.find({name->value(), name->value_size()}) : flags.end();
    return found == flags.end() ? 0 : found->second;
}

} // namespace

bool LoadMapWWM(const std::string& name)
{
    CWorldManager* world = CWorldManager::GetMe();
    if (!world) return false;
    stage::Log::line("********** load map wwm name = %s , the curmapname = %s", name.c_str(),
                     world->m_strCurMapName.c_str());
    const CMapFile file("map/wwm/", name);
    const Element* root = file.Root();
    if (!root) return false;
    for (const auto* group = root->first_node("objectgroup"); group; group = group->next_sibling("objectgroup")) {
        const uint32_t flag = FlagOf(*group);
        if (flag == 0) continue;
        for (const auto* object = group->first_node("object"); object; object = object->next_sibling("object"))
            MarkTiles(world->Tiles(), *object, flag);
    }
    world->Graph().MakePathGraphPoint();
    return true;
}

bool LoadMapRes(const std::string& name) { return CMapFile("map/scene/", name).Root() != nullptr; }

void CMapGround::Follow()
{
    using World = CWorldManager;
    const int map = World::GetMe() ? World::GetMe()->GetMapID() : -1;
    if (map < 0) return; // he stands there before his first scene is known: fine ground would come before the coarse
    constexpr int beside = 288, above = 240; // the view, loaded already when one gets there
    const int left = std::max(World::m_nViewLeftX - beside, 0), top = std::max(World::m_nViewLeftY - above, 0);
    const int right = std::min(World::m_nViewRightX + beside, World::m_nCurMapWidthPix);
    const int bottom = std::min(World::m_nViewRightY + above, World::m_nCurMapHeightPix);

    const CAssetsMgr& assets = *CAssetsMgr::GetMe();
    const auto* scene = Row<_DBC_SCENE_CITY>(map);
    if (assets.m_bLowMapRes && scene && !scene->noCoarseGround)
        Keep(m_Coarse, left, top, right, bottom, !assets.IsMemMode());
    Keep(m_Fine, left, top, right, bottom, true);
}

// Under fine ground each pixel of the coarse one would be painted for nothing.
void CMapGround::Tick()
{
    if (!m_Fine.areas.empty()) CRenderSystem::Layer(LAYER_MAP).visible(!IsFineComplete());
}

// Whether it covers the view, and what lies beside it is read.
bool CMapGround::IsFineComplete() const
{
    using World = CWorldManager;
    return std::ranges::all_of(m_Fine.areas, [&](const auto& entry) {
        const auto& [place, object] = entry;
        const int x = place.first * m_Fine.side, y = place.second * m_Fine.side;
        const auto* area = CObjectManager::GetMe()->FindObject<CObject_Map>(object);
        const auto* picture = area && area->GetRenderInterface() ? area->GetRenderInterface()->GetSprite() : nullptr;
        const auto texture = picture ? picture->texture() : nullptr;
        const bool seen = x < World::m_nViewRightX && x + m_Fine.side > World::m_nViewLeftX &&
                          y < World::m_nViewRightY && y + m_Fine.side > World::m_nViewLeftY;
        return texture && texture->ready() && (!seen || texture->drawable());
    });
}

void CMapGround::Release()
{
    for (SLevel* level : {&m_Coarse, &m_Fine}) Keep(*level, 0, 0, 0, 0, false);
}

// No others than those that lie in this part of the map.
void CMapGround::Keep(SLevel& level, int left, int top, int right, int bottom, bool load)
{
    const auto covers = [&](int x, int y) {
        return x * level.side < right && (x + 1) * level.side > left && y * level.side < bottom &&
               (y + 1) * level.side > top;
    };
    std::erase_if(level.areas, [&](const auto& entry) {
        const auto& [place, object] = entry;
        if (covers(place.first, place.second)) return false;
        if (auto* objects = CObjectManager::GetMe()) objects->DestroyObject(objects->FindObject(object));
        return true;
    });
    if (!load) return;
    for (int y = top / level.side; y * level.side < bottom; ++y)
        for (int x = left / level.side; x * level.side < right; ++x) LoadOneAera(level, x, y);
}

void CMapGround::LoadOneAera(SLevel& level, int x, int y)
{
    const std::string& map = CWorldManager::m_strCurMapName;
    CObjectManager* objects = CObjectManager::GetMe();
    if (level.areas.contains({x, y}) || !objects || !IsFileName(map)) return;
    CObject_Map* area = objects->NewMapObj();
    level.areas[{x, y}] = area->GetID();
    area->SetPosition({float(x * level.side), float(y * level.side), 0});
    char file[64];
    std::snprintf(file, sizeof file, "_%04d_%04d.jpg", y, x);
    LoadPicture(level, *area, std::string(level.folder) + "/" + map + "/" + map + file,
                &level == &m_Fine ? MemLimitMap : nullptr);
}

void CMapGround::LoadPicture(const SLevel& level, CObject_Map& area, const std::string& file, CallBackFunction noMemory)
{
    area.SetModelName(file);
    const auto show = [&] {
        area.SetMapLayer(level.layer);
        area.CreateRenderFromCache();
    };
    area.LoadAnsync(show, noMemory, area.GetID());
}

// There was no memory for its picture. The area may be gone by now.
void CMapGround::MemLimitMap(int64_t object, int64_t)
{
    CWorldManager* world = CWorldManager::GetMe();
    auto* area = CObjectManager::GetMe() ? CObjectManager::GetMe()->FindObject<CObject_Map>(int(object)) : nullptr;
    if (world && area) world->Ground().LoadPicture(world->Ground().m_Fine, *area, kNoMemoryPicture, nullptr);
}
