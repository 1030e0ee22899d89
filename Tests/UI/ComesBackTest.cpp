// Windows that he can't open himself: they are there as long as their reason is.
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

struct ComesBack : KitTest {
    CObjectManager objects;
    CWorldManager world;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
};

} // namespace

TEST_F(ComesBack, WhateverHidesIt)
{
    constexpr int social = 64, locked = 1 << 21;
    const struct {
        WND window;
        std::function<void()> begin, end;
    } cases[] = {
        {WND_BanRoleState, [&] { hero.SetAttrib(social, locked); }, [&] { hero.SetAttrib(social, 0); }},
        {WND_FuHuoState,
         [&] {
             hero.SetHp(0);
             Reply(CMD_DieMsg, 0, "狼", 0, 0, 30, 0, 0);
         },
         [&] { hero.SetHp(100); }},
        {WND_ServerMsgBoxState,
         [] { Reply(CMD_MessageBox, int64_t(5), "走吗？", std::vector<std::string>{"走"}, 0, 0, 0, "", 0, 0, 0, 0); },
         [&] { press(window(WND_ServerMsgBoxState).Ctrl("Button2")); }},
    };
    serve("case _: pass");
    hero.SetHp(100);
    for (const auto& [id, begin, end] : cases) {
        SCOPED_TRACE(id);
        Open(WND_HelpState);
        settle();
        begin();
        settle();
        Close(WND_HelpState);
        settle();
        Open(WND_HelpState); // whatever opens later lies below it
        settle();
        press(window(WND_HelpState).Ctrl("Button_Close"));
        EXPECT_TRUE(IsShowing(WND_HelpState)) << "a tap beside it";
        Close(id);
        settle();
        EXPECT_TRUE(IsShowing(id));
        end();
        settle();
        EXPECT_FALSE(IsShowing(id));
    }
}

TEST_F(ComesBack, TheRevivalThatNobodyAnswers)
{
    serve("case _: pass");
    hero.SetHp(100);
    hero.SetHp(0);
    Reply(CMD_DieMsg, 0, "狼", 0, 0, 2, 0, 0);
    settle();
    EXPECT_TRUE(IsShowing(WND_FuHuoState));
    pass(2);
    EXPECT_EQ(asked("52"), "52, 2") << "his time is over";
    EXPECT_FALSE(IsShowing(WND_FuHuoState));
    pass(6);
    EXPECT_TRUE(IsShowing(WND_FuHuoState));
}

TEST_F(ComesBack, WhoIsDyingIsWarnedUntilHeIsBetter)
{
    window(WND_ChangeHPState); // hears it while it is closed
    Announce(UIEvent::HpChange, 5, 100, hero.GetID());
    EXPECT_TRUE(IsShowing(WND_ChangeHPState));
    Close(WND_ChangeHPState); // a lesson, say
    settle();
    EXPECT_TRUE(IsShowing(WND_ChangeHPState));
    Announce(UIEvent::HpChange, 90, 100, hero.GetID());
    settle();
    EXPECT_FALSE(IsShowing(WND_ChangeHPState));
}
