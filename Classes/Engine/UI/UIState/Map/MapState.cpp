#include "MapState.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

// Behind the buttons of the world map.
constexpr int kWorld[] = {1, 2, 8, 121, 10, 21, 23, 4, 30, 17, 187, 14, 28, 202};
constexpr int kGates = 5; // a kind of NPC

bool MayFly(int scene)
{
    const auto* row = Row<_DBC_SCENE_CITY>(scene);
    if (!row) stage::Log::line("Please Check scene_city.txt Open fail !");
    return row && row->mayFly > 0;
}

// The digits behind the first one say to which kinds an NPC belongs.
bool HasNpcType(int kinds, int kind)
{
    const std::string digits = tostring(kinds);
    return size_t(kind) < digits.size() && digits[size_t(kind)] == '1';
}

} // namespace

CMapState::CMapState()
    : CUIState("Dialog_Map"),
      m_Picture(*this, {.view = "Pic_ZoneMap&View_Map",
                        .base = "Picture_BaseMap",
                        .map = "Picture_BaseMap&Picture_Map",
                        .marker = "Picture_BaseMap&Picture_Map&Ani_MySelf"})
{}

void CMapState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMapState::OnShow},
        {UIEvent::PlayerEnterGame, &CMapState::OnScene},
        {UIEvent::posChange, &CMapState::OnPosChange},
        {"Zone_Map", UI_CLICK, &CMapState::OnZoneMap},
        {"World_Map", UI_CLICK, &CMapState::OnClickWorldMap},
        {{"Pic_WorldMap&WorldMap_", 1, int(std::size(kWorld))}, UI_CLICK, &CMapState::OnWorldMap},
        {"Pic_ZoneMap&View_Map&Picture_BaseMap&Picture_Map", UI_CLICK, &CMapState::OnClickRole},
        {"Pic_ZoneMap&Button_Npc", UI_CLICK, &CMapState::OnTab, false},
        {"Pic_ZoneMap&Button_Monster", UI_CLICK, &CMapState::OnTab, true},
        {{"Pic_ZoneMap&Pic_Npc&Button_Kind", 1, kAllNpcs}, UI_CLICK, &CMapState::OnKind},
        {{"Pic_ZoneMap&Pic_Monster&Button_Kind", 1, kMonsterKinds}, UI_CLICK, &CMapState::OnKind},
        {"Pic_ZoneMap&List_Obj", UI_CELL, &CMapState::DrawObj},
        {"Pic_ZoneMap&List_Obj", UI_CLICK, &CMapState::OnClickObj},
    });
}

// Which map

void CMapState::OnShow(bool world)
{
    m_nScene = MySelf().scene;
    m_bWorld = world;
    Draw();
}

void CMapState::OnScene() { OnShow(m_bWorld); }
void CMapState::OnZoneMap() { OnShow(false); }

void CMapState::OnClickWorldMap()
{
    if (RefusedOnCrossServer()) return;
    m_bWorld = true;
    Draw();
}

void CMapState::OnWorldMap(int button)
{
    const int scene = kWorld[button - 1];
    if (!Row<_DBC_SCENE_CITY>(scene)) return;
    m_nScene = scene;
    m_bWorld = false;
    Draw();
}

void CMapState::Draw()
{
    Choose(m_bWorld, {{"Zone_Map", "Pic_ZoneMap"}, {"World_Map", "Pic_WorldMap"}});
    if (m_bWorld) return DrawWorld();
    DrawPos();
    m_Picture.Show(m_nScene);
    OnTab(false);
}

void CMapState::DrawWorld()
{
    for (int i = 0; i < int(std::size(kWorld)); ++i) {
        const CtrlRef button = Ctrl("Pic_WorldMap", "WorldMap_" + tostring(i + 1));
        const auto* scene = Row<_DBC_SCENE_CITY>(kWorld[i]);
        button.Enabled(scene);
        button.Selected(kWorld[i] == MySelf().scene);
        if (scene) button.Caption(scene->name);
    }
}

void CMapState::OnPosChange()
{
    if (m_bWorld) return;
    DrawPos();
    m_Picture.Follow();
}

// Where he is, also while he looks at another scene.
void CMapState::DrawPos()
{
    const CtrlRef place = Ctrl("Pic_ZoneMap", "Pic_Pos");
    const auto* scene = Row<_DBC_SCENE_CITY>(MySelf().scene);
    const tagPOINT tile = GetHero() ? GetHero()->GetTile() : tagPOINT();
    place["TTF_Name"].Caption(scene ? std::string(scene->name) : "");
    place["TTF_Pos"].Caption("X = " + tostring(tile.x) + " Y = " + tostring(tile.y));
}

// Who is there

void CMapState::OnTab(bool monsters)
{
    m_bMonsters = monsters;
    DrawList();
    Ctrl("Pic_ZoneMap", "List_Obj").ToTop();
}

void CMapState::OnKind(int kind)
{
    if (m_bMonsters) {
        m_Monsters[size_t(kind)] ^= true;
    } else {
        m_Npcs[size_t(kind)] ^= true;
        const auto each = std::span(m_Npcs).subspan(1, kAllNpcs - 1);
        if (kind == kAllNpcs)
            std::ranges::fill(each, m_Npcs[kAllNpcs]);
        else
            m_Npcs[kAllNpcs] = std::ranges::count(each, false) == 0;
    }
    DrawList();
}

void CMapState::DrawList()
{
    const CtrlRef zone = Ctrl("Pic_ZoneMap");
    Choose(m_bMonsters, {{"Pic_ZoneMap&Button_Npc", "Pic_ZoneMap&Pic_Npc"},
                         {"Pic_ZoneMap&Button_Monster", "Pic_ZoneMap&Pic_Monster"}});
    const auto tick = [&](const char* panel, std::span<const bool> kinds) {
        for (size_t kind = 1; kind < kinds.size(); ++kind)
            zone[panel]["Button_Kind" + tostring(int(kind))].Checked(kinds[kind], "Button_Check&Pic_Check");
    };
    tick("Pic_Npc", m_Npcs);
    tick("Pic_Monster", m_Monsters);
    m_Places.clear();
    if (CWorldManager::GetMe()) m_Places = m_bMonsters ? Monsters() : Npcs();
    zone["List_Obj"].Cells(m_Places.size());
}

std::vector<CMapState::SPlace> CMapState::Npcs() const
{
    std::vector<SPlace> places;
    const CWorldManager& world = *CWorldManager::GetMe();
    const auto wanted = [&](int kinds) {
        for (int kind = 1; kind < kAllNpcs; ++kind)
            if (HasNpcType(kinds, kind) && m_Npcs[size_t(kind)]) return true;
        return false;
    };
    for (const _DBC_MAP_NPC* npc : world.NpcsOf(m_nScene))
        if (wanted(npc->kinds))
            places.push_back({std::string(npc->name), {npc->x, npc->y}, MayFly(m_nScene), std::string(npc->name)});
    if (m_Npcs[kGates])
        for (const _DBC_MAP_TELEPORT* gate : world.TeleportsOf(m_nScene))
            places.push_back({std::string(gate->name), {gate->x, gate->y}});
    return places;
}

std::vector<CMapState::SPlace> CMapState::Monsters() const
{
    std::vector<SPlace> places;
    for (const _DBC_MAP_MONSTER* monster : CWorldManager::GetMe()->MonstersOf(m_nScene))
        if (monster->kind >= 1 && monster->kind <= kMonsterKinds && m_Monsters[size_t(monster->kind)])
            places.push_back({std::string(monster->name), {monster->x, monster->y}});
    return places;
}

void CMapState::DrawObj(const Cell& cell)
{
    const SPlace* place = At(m_Places, cell.index);
    if (!place) return;
    const auto [x, y] = place->tile;
    cell.Shows(place->name);
    cell["Button_Obj&TTF_Name"].Caption(place->name + "(" + tostring(x) + "," + tostring(y) + ")");
    cell["Button_Fly"].Visible(place->mayFly);
}

// Going there

void CMapState::OnClickObj(const Tap& tap)
{
    const SPlace* place = At(m_Places, tap.index);
    if (!place) return;
    if (tap.part != "Button_Fly") return MapMoveTo(place->tile, place->whom, place->mayFly);
    CQuestObj::Quest_FlyTo({m_nScene, place->tile, place->whom, 0}, 0);
    HideOnceSaid();
}

void CMapState::OnClickRole(const Tap& tap)
{
    const tagPOINT tile = m_Picture.TileAt(tap.at);
    if (tile != kNoTile) MapMoveTo(tile, "", true);
}

// Who walks far is offered to fly, where one may fly from and to.
void CMapState::MapMoveTo(tagPOINT tile, const std::string& whom, bool mayFly)
{
    SetAttackState(0);
    CQuestObj::Quest_MoveTo({m_nScene, tile, whom, -1, mayFly && MayFly(m_nScene) && MayFly(MySelf().scene)});
}
