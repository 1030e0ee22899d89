// The windows that the player looks at while the client is busy, in their own layouts.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Loading/LoadingAssetsState.h"
#include "Engine/UI/UIState/Loading/LoadingNotice.h"
#include "Engine/UI/UIState/Loading/LoadingState.h"
#include "WindowFixture.h"

using namespace test;

namespace {

class LoadingWindowsTest : public WindowTest {
protected:
    LoadingWindowsTest()
    {
        surface(960, 600);
        CDataBaseSystem::OpenEarly();
        CDataBaseSystem::OpenAllDataSync();
        CUITypeDefineMgr::sharedUITypeDefineMgr()->Load();
        CDefCtrlMgr::sharedDefCtrlMgr()->Load();
    }
    void pass(double seconds)
    {
        for (; seconds > 0; seconds -= 0.1) {
            step(0.1);
            manager.Tick();
        }
    }
};

} // namespace

TEST_F(LoadingWindowsTest, TheStartTellsHowFarItIs)
{
    CGamePro_Assets::m_ClientVersion = "1.2.3";
    manager.ShowState(WND_LoadingAssetsState);
    const CLoadingAssetsState& window = *LoadingAssetsState();
    EXPECT_EQ(window.Ctrl("StaticText_Content1").Caption(), "客户端版本:1.2.3");
    EXPECT_FALSE(window.Ctrl("airplane").Get<ATTR_VISIBLE>());
    const struct {
        int phase, percent;
        const char* text;
        float bar;
        bool barShows, textShows;
    } rows[] = {{ASSET_DownloadMain, 37, "主资源下载进度(37%)", 37, true, true},
                {ASSET_DownloadMain, 100, "主资源下载进度(100%)", 0, false, false},
                {ASSET_LoadGameData, 99, "加载中，请稍后..", 99, false, true},
                {ASSET_CheckResources, 0, "检查资源更新", 0, false, false},
                {ASSET_SdkReady, 0, "", 0, false, false},
                {14, 5, "", 5, true, true}};
    for (const auto& row : rows) {
        SCOPED_TRACE(row.text);
        Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsChange, row.phase, row.percent);
        EXPECT_EQ(window.Ctrl("Text").Caption(), row.text);
        EXPECT_EQ(window.Ctrl("Loading").Get<ATTR_PERCENTAGE>(), row.bar);
        EXPECT_EQ(window.Ctrl("Loading").Get<ATTR_VISIBLE>(), row.barShows);
        EXPECT_EQ(window.Ctrl("TextShow").Get<ATTR_VISIBLE>(), row.textShows);
    }
    LoadingAssetsState()->m_bQuiet = true;
    Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsChange, ASSET_UnzipPackage, 5);
    EXPECT_EQ(window.Ctrl("Text").Caption(), "");
    Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsError, "坏了");
    EXPECT_EQ(window.Ctrl("Text").Caption(), "坏了");
}

TEST_F(LoadingWindowsTest, TheLandscapePassesUntilItIsTouched)
{
    manager.ShowState(WND_LoadingAssetsState);
    Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsChange, ASSET_DownloadMain, 37);
    const CtrlRef picture = LoadingAssetsState()->Ctrl("ScrollPicture");
    const auto passes = [&](int steps) {
        const float from = picture.Get<ATTR_OFFSET_X>();
        for (int i = 0; i < steps; ++i) manager.Tick();
        return from - picture.Get<ATTR_OFFSET_X>();
    };
    EXPECT_EQ(passes(10), 20);
    tap(100, 300);
    EXPECT_EQ(passes(100), 0);
    EXPECT_GT(passes(10), 0);
}

TEST_F(LoadingWindowsTest, TheWayIntoASceneNeverGoesBack)
{
    CDataBaseSystem::ReLoadData(TBL_LoadingTips, "INT\tSTRING\nid\ttext\n1\t小心狼\n2\t\n3\t\n", "LoadingTips.txt");
    LoadingState()->m_bCanReturnLogin = true;
    manager.ShowState(WND_LoadingState);
    const CLoadingState& window = *LoadingState();
    EXPECT_TRUE(window.Ctrl("Button_Close").Get<ATTR_VISIBLE>());
    EXPECT_EQ(window.Ctrl("Tips").Caption(), "小心狼"); // the last two are never drawn
    const CtrlRef bar = window.Ctrl("Loading"), marker = window.Ctrl("Picture_LoadingMove");
    const auto at = [&](float percent) {
        Announce(WND_LoadingState, UIEvent::LoadingChange, percent);
        return marker.Get<ATTR_X>() + marker.Get<ATTR_CX>() / 2 - bar.Get<ATTR_X>();
    };
    EXPECT_EQ(at(0), 0);
    EXPECT_EQ(at(50), bar.Get<ATTR_CX>() / 2);
    EXPECT_EQ(at(10), bar.Get<ATTR_CX>() / 2);
    EXPECT_EQ(bar.Get<ATTR_PERCENTAGE>(), 50);

    // The last one was 10, where the server has been asked: after ten seconds the player is, once.
    pass(9.5);
    EXPECT_TRUE(window.m_bCanReturnLogin);
    pass(1);
    EXPECT_FALSE(window.m_bCanReturnLogin);

    at(150);
    EXPECT_EQ(bar.Get<ATTR_PERCENTAGE>(), 100);
    EXPECT_FALSE(marker.Get<ATTR_VISIBLE>());

    manager.HideState(WND_LoadingState);
    Open(WND_LoadingState, true); // at a gate
    pass(4);
    EXPECT_TRUE(IsShowing(WND_LoadingState));
    pass(2);
    EXPECT_FALSE(IsShowing(WND_LoadingState)) << "it didn't open for him";
}

TEST_F(LoadingWindowsTest, OnlyASlowServerIsWaitedFor)
{
    CDataBaseSystem::ReLoadData(TBL_ClientGlobalParam, "INT\tINT\nid\tvalue\n24\t1000\n", "ClientGlobalParam.txt");
    CLoadingNotice& notice = *LodingNoticeState();
    notice.SetIsShowWait(true);
    pass(0.8);
    notice.SetIsShowWait(true); // another request
    pass(0.8);
    EXPECT_FALSE(notice.IsFormShow());
    pass(0.4);
    EXPECT_TRUE(notice.IsFormShow());
    EXPECT_TRUE(notice.Ctrl("Ani_Wait").Get<ATTR_ANI_PLAY>());
    EXPECT_FALSE(notice.Ctrl("StaticText_Content").Get<ATTR_VISIBLE>());
    notice.SetIsShowWait(false);
    EXPECT_FALSE(notice.IsFormShow());

    notice.SetIsShowWait(true);
    manager.HideState(WND_LoadingNotice); // the player has left
    pass(2);
    EXPECT_FALSE(notice.IsFormShow());
}
