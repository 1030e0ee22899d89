// Both windows that offer all resources, with the servers of this machine.
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/UI/UIState/Loading/NewManWelfareState.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/LocalServer/UpdateServer.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class PackageAwardTest : public KitTest {
protected:
    ~PackageAwardTest() override
    {
        CAssetsMgr::Release();
        stage::Workers::g_nHurry = 1;
    }

    void Offer(int files)
    {
        Files::makeFolder(source + "Sound");
        for (int i = 0; i < files; ++i) Files::replace(source + "Sound/" + std::to_string(i) + ".wav", "new");
        Files::makeFolder(source + "map/m01");
        Files::replace(source + "map/m01/m01_0000_0000.jpg", Files::read(SOURCE "Tests/Stage/Pictures/colour.jpg"));
        updates = std::make_unique<UpdateServer>(source, folder() + "served");
        CGamePro_Assets::m_ResServerURL = updates->Address() + "/chunk";
        CAssetsMgr::GetMe()->Init();
        CAssetsMgr::GetMe()->RequestServerVersion();
        EXPECT_TRUE(arrives([] { return CAssetsMgr::GetMe()->IsCanEnterGame(); }));
    }
    template <class Happened> bool arrives(Happened happened)
    {
        return comes([&] {
            CAssetsMgr::GetMe()->Tick();
            return happened();
        });
    }
    CtrlRef in(WND id, const char* name)
    {
        return id == WND_NewManWelfareState ? window(id).Ctrl(name) : window(id).Ctrl("Pic_Bg2", name);
    }

    const std::string source = folder() + "source/";
    std::unique_ptr<UpdateServer> updates;
    CObject_PlayerMySelf hero;
};

} // namespace

TEST_F(PackageAwardTest, FromTheOfferToTheReward)
{
    constexpr WND windows[] = {WND_DownloadResourceAwardState, WND_NewManWelfareState};
    serve("case 789, 1: self.send(106, b'\\2' + bytes(63), b'\\2' + bytes(63))");
    Offer(12); // that take a few seconds, for what he is told meanwhile
    for (const WND id : windows) Open(id);
    settle();
    for (const WND id : windows) {
        EXPECT_TRUE(in(id, "Button_Download").Get<ATTR_VISIBLE>());
        EXPECT_FALSE(in(id, "Button_GetAward").Get<ATTR_VISIBLE>());
    }
    EXPECT_EQ(in(WND_NewManWelfareState, "Button_Item_1").Get<ATTR_PARAM_INT64>(), 3010);
    EXPECT_EQ(in(WND_DownloadResourceAwardState, "Button_Award7").Get<ATTR_PARAM_INT64>(), 702);

    reply(CMD_PackageInfo, Blob(std::string(64, '\0')),
          Blob(std::string(64, '\0'))); // after a lost line, as at each entry
    settle();
    EXPECT_TRUE(manager.IsFormShow(WND_NewManWelfareState));
    press(in(WND_NewManWelfareState, "Button_Download"));
    settle();
    press(MsgBoxState()->Ctrl("Button_Enter"));
    std::set<std::string> told;
    const CAssetsMgr& assets = *CAssetsMgr::GetMe();
    EXPECT_TRUE(arrives([&] {
        if (in(windows[0], "Pic_Loding").Get<ATTR_VISIBLE>())
            told.insert(in(windows[0], "Pic_Loding")["Static_ExpNum"].Caption());
        return assets.m_nDownLoadTotal > 0 && !assets.IsDownLoading();
    }));
    EXPECT_FALSE(told.empty());
    reopen(windows[0]);
    for (const WND id : windows) {
        EXPECT_FALSE(in(id, "Button_Download").Get<ATTR_VISIBLE>());
        EXPECT_TRUE(in(id, "Button_GetAward").Get<ATTR_VISIBLE>());
    }

    press(in(windows[0], "Button_GetAward"));
    EXPECT_EQ(asked(), "789, 1");
    EXPECT_TRUE(comes([&] { return !manager.IsFormShow(WND_NewManWelfareState); }));
    EXPECT_FALSE(CNewManWelfareState::IsShowNewManDownLoad());
    EXPECT_FALSE(in(windows[0], "Button_GetAward").Get<ATTR_VISIBLE>());
}

TEST_F(PackageAwardTest, WhatIsMissingAtTheEndIsOfferedAgain)
{
    Offer(3);
    expectLog("the code = 404");
    updates->Put("/chunk/Sound/1.wav", "status=404");
    stage::Workers::g_nHurry = 1000;
    Open(WND_NewManWelfareState);
    settle();
    CAssetsMgr::GetMe()->DownLoadAllRes();
    EXPECT_TRUE(arrives([&] { return !CAssetsMgr::GetMe()->IsDownLoading(); }));
    EXPECT_TRUE(comes([&] { return in(WND_NewManWelfareState, "Button_Download").Get<ATTR_VISIBLE>(); }));
    EXPECT_FALSE(in(WND_NewManWelfareState, "Button_GetAward").Get<ATTR_VISIBLE>());

    expectLog("No space left on device");
    updates->Put("/chunk/Sound/1.wav");
    const auto isTold = [&] {
        const CtrlRef line = window(WND_UpNoticeState).Ctrl("TXT_Contxt_1");
        return line.Get<ATTR_VISIBLE>() && TextIn(*line.Control()).starts_with("存储空间不足");
    };
    leaveRoom(0);
    for (int time = 0; time < 2; ++time) { // each time he asks for them
        CAssetsMgr::GetMe()->DownLoadAllRes();
        EXPECT_TRUE(arrives(isTold));
        EXPECT_TRUE(arrives([&] { return !isTold() && !CAssetsMgr::GetMe()->IsDownLoading(); }));
    }
}
