// The large map, with fingers on it.
#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Map/MapPicture.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/NetDelay.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/World/TownFixture.h"

using namespace test;
using stage::Touch;
using stage::Vec;

namespace {

class Maps : public TownTest {
protected:
    CtrlRef Zone(const CtrlPath& path) { return UIManager()->GetState(WND_MapState)->Ctrl("Pic_ZoneMap")[path]; }
    void Press(const CtrlRef& ctrl)
    {
        const stage::Box box = ctrl.Get<ATTR_WORLD_RECT>();
        for (const auto phase : {Touch::Down, Touch::Up}) Finger(phase, {box.x + box.w / 2, box.y + box.h / 2});
    }
    static const CQuestObj::SWay& Way() { return RoleData<CQuestObj::SWay>(); }
};

} // namespace

TEST(MapScale, APointIsATileAndBack)
{
    const SMapScale map{{680, 340}, {64, 32}};
    EXPECT_EQ(map.TileAt({0, 340}), (tagPOINT{0, 0})) << "the upper left corner";
    for (const Vec corner : {Vec{679, 1}, {std::nextafter(680.f, 0.f), 1e-9f}})
        EXPECT_EQ(map.TileAt(corner), (tagPOINT{63, 31}));
    for (const Vec outside : {Vec{680, 100}, {-1, 100}, {100, 0}, {100, 341}}) EXPECT_EQ(map.TileAt(outside), kNoTile);
    EXPECT_EQ(SMapScale().TileAt({0, 0}), kNoTile) << "no picture";
    EXPECT_EQ(map.PointOf({32, 16}), (Vec{340, 170}));

    for (const auto& [w, h, scale] : {std::tuple(400.f, 200.f, 1.7f), {300.f, 300.f, 530 / 300.f}, {600.f, 100.f, 1.f}})
        EXPECT_FLOAT_EQ(MapScaleOf({w, h}), scale) << w << ' ' << h;

    NetDelay net;
    EXPECT_EQ(net.Level(), 0);
    for (const auto& [delay, level] : {std::pair(300, 1), {301, 2}, {1'000, 2}, {1'001, 3}}) {
        net.delay = delay;
        EXPECT_EQ(net.Level(), level) << delay;
    }
}

TEST_F(Maps, TheyAreDraggedATapLeadsHimThereAndAListSaysWhoIsWhere)
{
    Enter();
    stage::Host::surfaceGone(); // drawing takes the most time
    const tagPOINT home = GetHero()->GetTile();
    GetHero()->SetState(1 << STATE_CantMove); // the map would go with him
    Open(WND_MapState);
    Frames(20);
    const stage::Box view = Zone("View_Map").Get<ATTR_WORLD_RECT>();
    const Vec middle{view.x + view.w / 2, view.y + view.h / 2};
    const float before = Zone("View_Map").Get<ATTR_OFFSET_X>();
    Finger(Touch::Down, middle);
    for (int i = 1; i <= 8; ++i) Finger(Touch::Move, middle + Vec{float(-15 * i), 0});
    Finger(Touch::Up, middle + Vec{-120, 0});
    EXPECT_LT(Zone("View_Map").Get<ATTR_OFFSET_X>(), before);
    EXPECT_EQ(Way().scene, 0) << "he stays";
    Frames(90);                   // it has come to rest
    Announce(UIEvent::posChange); // where he is already: the line was lost
    Frames(2);
    EXPECT_LT(Zone("View_Map").Get<ATTR_OFFSET_X>(), before);

    for (const Vec corner : {Vec{30, 30}, {view.w - 30, 30}, {30, view.h - 30}, {view.w - 30, view.h - 30}}) {
        const Vec touch = Vec{view.x, view.y} + corner;
        Finger(Touch::Down, touch);
        const stage::Box map = Zone("View_Map&Picture_BaseMap&Picture_Map").Get<ATTR_WORLD_RECT>();
        const tagPOINT tile{int((touch.x - map.x) / map.w * 64), int((1 - (touch.y - map.y) / map.h) * 64)};
        Finger(Touch::Up, touch);
        EXPECT_EQ(std::pair(Way().tile.x, Way().tile.y), std::pair(tile.x, tile.y)) << corner.x << " " << corner.y;
    }
    GetHero()->SetState(0);
    for (const auto phase : {Touch::Down, Touch::Up}) Finger(phase, middle);
    EXPECT_TRUE(Until([&] { return GetHero()->GetTile() != home; }));

    enum KIND { Quests = 1, Trade, Stores, Events, Gates, All };
    const auto listed = [&] { return Zone("List_Obj").Get<ATTR_TABLE_CELLS>(); };
    const auto toggle = [&](KIND kind) { Press(Zone("Pic_Npc&Button_Kind" + std::to_string(kind))); };
    const auto ticked = [&](KIND kind) {
        return Zone("Pic_Npc&Button_Kind" + std::to_string(kind) + "&Button_Check&Pic_Check").Get<ATTR_VISIBLE>();
    };
    const int all = listed();
    EXPECT_EQ(all, 4) << "three neighbours and the village's gate";
    toggle(All);
    EXPECT_EQ(listed(), 0);
    EXPECT_FALSE(ticked(Quests));
    toggle(Events);
    EXPECT_EQ(listed(), 1) << "the elder, who is of two kinds";
    for (const KIND kind : {Quests, Trade, Stores}) toggle(kind);
    EXPECT_EQ(listed(), 3) << "each once";
    EXPECT_FALSE(ticked(All));
    toggle(Gates);
    EXPECT_TRUE(ticked(All)) << "the last one";
    EXPECT_EQ(listed(), all);

    CUIState& window = *UIManager()->GetState(WND_MapState);
    Press(window.Ctrl("World_Map"));
    Announce(UIEvent::PlayerEnterGame, 1, 1);
    Frames(2);
    EXPECT_TRUE(window.Ctrl("Pic_WorldMap").Get<ATTR_VISIBLE>()) << "he reads it while he walks through a gate";
    Press(window.Ctrl("Pic_WorldMap", "WorldMap_2"));
    Frames(5);
    EXPECT_EQ(listed(), 10);
    EXPECT_FALSE(Zone("View_Map&Picture_BaseMap&Picture_Map&Ani_MySelf").Get<ATTR_VISIBLE>()) << "he isn't there";
    EXPECT_EQ(Zone("Pic_Pos&TTF_Name").Caption(), "村庄") << "but here";

    Reply(CMD_Teleport_Move, GetHero()->GetServerID(), 5, 6, 0);
    Frames(1);
    EXPECT_EQ(UIManager()->GetState(WND_MiniMapState)->Ctrl("Static_name").Caption(), "村庄(5,6)");
}
