#include "Engine/Base/Records/Body.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Load/TextureCache.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class Player : public WorldTest {
protected:
    Player()
    {
        RegisterPictureCaches();
        Host::folders(SOURCE "Resources/", folder() + "own");
        const std::string hero = "ArtRes/Player" + all("hero");
        table<_DBC_HUMAN_ACTORS>(1000,
                                 {"70\t0\t70\t-1\t0\t" + hero, "71\t1\t70\t-1\t0\t" + hero, "80\t0\t70\t-1\t0\t" + hero,
                                  "10000\t0\t70\t-1\t0\t" + hero, "40001\t0\t70\t-1\t0\t" + hero});
        table<_DBC_WEAPON_ACTORS>(1001, {"1\t1\t-1\t0\tArtRes/Player" + all("sword")});
        table<_DBC_SWING_ACTOR>(1003, {"1\t1\t-1\tArtRes/Player" + all("wings")});
        const std::string horse = "ArtRes/Player\thorse@2x\t4\t150\thorse@2x\t6\t80";
        table<_DBC_RIDE_ACTOR>(2000, {"1\t1\t-1\t1\t" + horse, "2\t1\t-1\t2\t" + horse, "18\t1\t-1\t1\t" + horse});
        table<_DBC_RIDER>(5273, {"1\t80\t80\t0", "2\t80\t80\t1"});
        player.SetActorID(70);
        player.SetWeaponActorID(1);
        player.Initial(nullptr);
        player.SetHp(10);
        player.SetSwingActor(1, true);
        player.SetPosition({500, 500, 0});
    }

    // The same sheet for all seven actions.
    static std::string all(const std::string& sheet)
    {
        std::string cells;
        for (int i = 0; i < 7; ++i) cells += "\t" + sheet + "@2x\t1\t100";
        return cells;
    }
    // Of the parts, from behind, those that are drawn.
    std::string order() const
    {
        const tEntityNode& body = *player.GetRenderInterface();
        const std::pair<const tEntityNode*, const char*> parts[] = {{&body, "body "},
                                                                    {body.GetPart(tEntityNode::Weapon), "weapon "},
                                                                    {body.GetPart(tEntityNode::Ride), "ride "},
                                                                    {body.GetPart(tEntityNode::Swing), "wings "}};
        std::string order;
        for (int layer = LAYER_ENTITY; layer <= LAYER_ENTITY3; ++layer)
            for (const auto& [part, name] : parts)
                if (part && part->GetSprite()->parent()->parent() == &CRenderSystem::Layer(SENCELAYER(layer)))
                    order += name;
        return order;
    }

    CObject_PlayerOther& player = *objects.NewPlayerOther(2);
};

} // namespace

TEST_F(Player, IsDrawnFromBehindByHisDirection)
{
    const struct {
        int action, direction;
        bool rides;
        const char* order;
    } cases[] = {
        {ACTION_Idle, 0, false, "weapon body wings "}, {ACTION_Idle, 4, false, "wings weapon body "},
        {ACTION_Run, 4, false, "wings body weapon "},  {ACTION_Run, 6, false, "body wings weapon "},
        {ACTION_Run, 7, false, "body weapon wings "},  {ACTION_Run, 5, false, "wings body weapon "},
        {ACTION_Dead, 0, false, "wings weapon body "}, {ACTION_Sit, 2, false, "body wings "},
        {ACTION_Idle, 6, true, "ride body wings "},    {ACTION_Attack, 6, true, "body wings "},
        {ACTION_Sit, 6, true, "ride body wings "},
    };
    for (const auto& c : cases) {
        c.rides ? player.RidePetOn(1) : player.RidePetDown();
        player.UpdateBody({.action = c.action, .direction = c.direction});
        EXPECT_EQ(order(), c.order) << c.action << ' ' << c.direction;
    }
    player.SetState(1 << STATE_Stall);
    player.UpdateBody({.direction = 0});
    EXPECT_EQ(player.GetDirINT(), 4);
    player.SetState(0);
    player.RidePetDown();
    player.SetActorID(40'001);
    player.UpdateBody({.direction = 0});
    EXPECT_EQ(order(), "body ") << "what he wore before is gone";
}

TEST_F(Player, RidesWithAnotherBodyAndGetsHisOwnBack)
{
    player.RidePetOn(1);
    EXPECT_TRUE(player.IsOnRideStatus());
    EXPECT_EQ(player.GetActorID(), 80);
    player.SetActorID(71); // he changes his clothes up there
    EXPECT_EQ(player.GetActorID(), 80);
    EXPECT_EQ(player.GetCommonActorID(), 71);
    player.RidePetOn(2); // this one hides wings
    EXPECT_EQ(order(), "ride body ");
    player.UpdateBody({.action = ACTION_Walk});
    EXPECT_EQ(player.GetCurrentAction(), ACTION_Run);
    player.RidePetDown();
    EXPECT_EQ(player.GetActorID(), 71);
    EXPECT_EQ(order().find("weapon"), std::string::npos) << "a dress hides it";
    for (const bool rides : {true, false}) {
        player.RideOnOrDown(rides);
        const int actor = player.GetActorID();
        player.SetState(1 << STATE_Transformed);
        EXPECT_EQ(order(), "body ");
        EXPECT_EQ(player.GetActorID(), actor) << "only what is drawn changes";
        player.SetState(0);
    }
    player.SetActorID(-1);
    player.RidePetOn(18);
    player.RidePetDown();
    EXPECT_EQ(player.GetActorID(), -1);

    player.RidePetOn(1);
    player.UpdateHitBody(); // which is drawn without the ride
    player.SetHp(0);
    EXPECT_EQ(player.GetActorID(), -1) << "who is killed gets off";
}

TEST_F(Player, WearsForAllToSeeWhatTheSettingsDontHide)
{
    const struct {
        int SystemSetting::* hides;
        const char* order;
    } cases[] = {{&SystemSetting::HideWeapon, "body wings "}, {&SystemSetting::RefuseTrade, "weapon body "}};
    player.UpdateBody({.action = ACTION_Idle, .direction = 0});
    for (const auto& [hides, rest] : cases) {
        Settings().*hides = 1;
        DrawAsSet();
        EXPECT_EQ(order(), rest);
        Settings() = {};
        DrawAsSet();
        EXPECT_EQ(order(), "weapon body wings ");
    }
}

TEST_F(Player, RunsAndWalksOnce)
{
    player.SetSpeed(500);
    for (const auto& [run, speed] : {std::pair{true, 500}, {false, 600}, {false, 600}, {true, 500}, {true, 500}}) {
        player.SetRunFlag(run);
        EXPECT_EQ(player.GetSpeed(), ServerToClientSpeed(speed)) << run;
    }
    player.SetSpeed(0);
    player.SetRunFlag(false);
    player.SetSpeed(90);
    player.SetRunFlag(true); // faster than can be
    EXPECT_GT(player.GetSpeed(), 0);
}
