#include "Engine/UI/UIState/Role/Figure.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/UIState/Role/RolePages.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Picture.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Window : CUIState {
    Window() : CUIState("Dialog") { Initial(WND_HelpState, FORM_Help); }
    ~Window() override { RemoveForm(); }
    void registerAllCallFunc() override {}
};

class Figure : public WindowTest {
protected:
    Figure()
    {
        RegisterPictureCaches();
        loadItems();
        loadTables({{TBL_showclothes, "Config/showclothes.txt"},
                    {TBL_weaponshow, "Config/weaponshow.txt"},
                    {TBL_swingshow, "Config/swingshow.txt"},
                    {TBL_headshow, "Config/headshow.txt"},
                    {TBL_showactorbody, "Config/showactorbody.txt"},
                    {TBL_actor, "Config/actor.txt"},
                    {TBL_CreateShowModel, "Data/CreateShowModel.txt"}});
        layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog" visible="true" cx="400" cy="300"/>
            <Picture><Attribute id="Wings" x="200" y="150"/></Picture>
            <Picture><Attribute id="Body" x="200" y="150"/></Picture>
            <Picture><Attribute id="Weapon" x="200" y="150"/></Picture>
            <Picture><Attribute id="Pic_Role_Model" x="200" y="150"/></Picture></Dialog>)");
        window.ShowForm();
    }
    ~Figure() override
    {
        RoleData<KnownItems>() = {};
        CObject_Bag::Release();
    }
    Node* sprite(const char* name) const { return window.Ctrl(name).Get<ATTR_SPRITE>(); }

    Window window;
    const CFigure figure{{.body = "Body", .weapon = "Weapon", .wings = "Wings", .head = "Head"}};
};

} // namespace

TEST_F(Figure, NeedsNoFrameAndOnlyOnePicture)
{
    const Look look{.body = Row<_DBC_SHOW_CLOTHES>(70)};
    ShowFigure(window.Ctrl(), look);
    ShowFigure(window.Ctrl("Body"), look);
    for (const char* picture : {"Pic_Role_Model", "Body"}) EXPECT_TRUE(sprite(picture)) << picture;
}

TEST_F(Figure, WhatOneWearsIsShownAndTakenOff)
{
    Look look{.body = Row<_DBC_SHOW_CLOTHES>(70), .weapon = Row<_DBC_SHOW_WEAPON>(1), .wings = Row<_DBC_SHOW_SWING>(1)};
    ASSERT_TRUE(look.body && look.weapon && look.wings);
    figure.Show(window.Ctrl(), look);
    step();
    step(0.2);
    const Node* body = sprite("Body");
    ASSERT_TRUE(body);
    EXPECT_NE(at(200, 150), 0u);

    look.weapon = nullptr;
    figure.Show(window.Ctrl(), look, {.scale = 0.5f, .mirrored = true});
    EXPECT_EQ(sprite("Body"), body) << "it goes on";
    EXPECT_EQ(body->scale(), Vec(0.5f, 0.5f));
    EXPECT_TRUE(static_cast<const Picture*>(body)->flippedX());
    EXPECT_FALSE(sprite("Weapon"));
    figure.Show(window.Ctrl(), {});
    EXPECT_FALSE(sprite("Body"));
}

TEST_F(Figure, ALookIsWhatTheEquipmentSays)
{
    CObject_PlayerMySelf hero;
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Equipment);
    bag.SetActiveNum(bag.GetBagMaxNum());
    EXPECT_FALSE(LookOf(hero).weapon);
    bag.AddItem(know(1, Robe));
    bag.AddItem(know(2, Sword));
    const Look look = LookOf(hero);
    ASSERT_TRUE(look.body);
    EXPECT_EQ(look.body->id, 70);
    EXPECT_EQ(look.weapon, Row<_DBC_SHOW_WEAPON>(1));
    EXPECT_FALSE(look.wings);
}

TEST_F(Figure, WhoIsNotInTheWorldHasALookToo)
{
    const Look mage = LookOf(SelectRoleInfo{.m_nSex = 1, .m_nJob = 2});
    ASSERT_TRUE(mage.body);
    EXPECT_EQ(mage.body->id, 75);
    EXPECT_TRUE(mage.weapon && mage.weapon->id == 2);
    EXPECT_FALSE(LookOf(SelectRoleInfo{.m_nJob = 9}).body);

    const int inHighHalf = 5 << 16; // what else the numbers carry
    const Look rival =
        LookOf(strSendChallageMemInfo{.nWeaponApper = inHighHalf | 1, .nSex = 1, .nModeId = inHighHalf | 72});
    ASSERT_TRUE(rival.body && rival.weapon);
    EXPECT_EQ(rival.body->id, 72);
    EXPECT_EQ(rival.sex, 1);
    EXPECT_FALSE(LookOf(strSendChallageMemInfo{.nWeaponApper = 1}).weapon) << "nothing without a body";
}

TEST_F(Figure, OthersWearWhatTheServerTells)
{
    constexpr int helmet = 3030, fashion = 3120, wings = 3130, phantom = 3140;
    const struct {
        int sex;
        std::vector<int> worn;
        std::array<int, 3> shown; // weapon, wings, headgear
        int clothes = 70;         // of the companion: the others' are told
    } cases[] = {
        {0, {Sword, helmet}, {1, 0, 1}},
        {1, {Sword, phantom, helmet, wings}, {4, 1, 2}}, // women have headgear of their own
        {1, {helmet, fashion}, {0, 0, 0}, 78},
    };
    const auto id = [](const auto* row) { return row ? int(row->id) : 0; };
    for (const auto& [sex, worn, shown, clothes] : cases) {
        std::vector<ItemRow> rows;
        Hero_Obj companion({.sex = sex, .job = 2});
        for (const int tid : worn) {
            rows.push_back({.id = tid, .tid = tid, .count = 1});
            companion.AddHeroItem(know(tid, tid));
        }
        Append(RoleData<KnownItems>().targetPlayerItems, rows);
        Append(RoleData<KnownItems>().otherHeroItems, rows);
        const int glowing = 1 << 16 | 72;
        const Look looks[] = {LookOf(OtherPlayer{{.sex = sex, .look = glowing}}),
                              LookOf(_OtherHeroAttribute{.sex = sex, .job = 2, .body = glowing}), LookOf(companion)};
        for (const Look& look : looks)
            EXPECT_EQ((std::array{id(look.weapon), id(look.wings), id(look.head)}), shown) << &look - looks;
        EXPECT_TRUE(looks[0].body->id == 72 && looks[1].body->id == 72 && looks[2].body->id == clothes);
        EXPECT_TRUE(looks[0].bodyEffect && looks[1].bodyEffect && !looks[2].bodyEffect);
        RoleData<KnownItems>() = {};
    }
    EXPECT_FALSE(LookOf(_OtherHeroAttribute{}).body) << "he has none";
}
