#include "Engine/UI/UIState/Figure.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Load/TextureCache.h"
#include "Game/Object/AccountRoles.h"
#include "Game/Object/PlayerMySelf.h"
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
                    {TBL_actor, "Config/actor.txt"},
                    {TBL_CreateShowModel, "Data/CreateShowModel.txt"}});
        layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog" visible="true" cx="400" cy="300"/>
            <Picture><Attribute id="Wings" x="200" y="150"/></Picture>
            <Picture><Attribute id="Body" x="200" y="150"/></Picture>
            <Picture><Attribute id="Weapon" x="200" y="150"/></Picture></Dialog>)");
        window.ShowForm();
    }
    ~Figure() override
    {
        CObject_Item::Release();
        CObject_Bag::Release();
    }
    Node* sprite(const char* name) const { return window.Ctrl(name).Get<ATTR_SPRITE>(); }

    Window window;
    const CFigure figure{{.body = "Body", .weapon = "Weapon", .wings = "Wings", .head = "Head"}};
};

} // namespace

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
