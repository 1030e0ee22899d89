// A client that has nothing yet, beside an update server with a few small files.
#pragma once
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Workers.h"
#include "Tests/LocalServer/UpdateServer.h"
#include "Tests/Support.h"

namespace test {

class LoadingTest : public testing::Test, public AssetsManagerDelegateProtocol {
protected:
    const std::string source = test::folder() + "source/", client = test::folder() + "client/";
    const std::string here = client + "chunk_res/"; // what has been fetched
    std::string app = SOURCE "Tests/Load/";         // what is installed

    LoadingTest()
    {
        const auto picture = [](const char* name) {
            return stage::Files::read(SOURCE "Tests/Stage/Pictures/" + std::string(name));
        };
        const stage::Bytes png = picture("colour.png"), jpg = picture("colour.jpg");
        Offer("ArtRes/a.png", png);
        Offer("ArtRes/b.jpg", jpg);
        Offer("ArtRes/b.plist", "<plist><dict/></plist>");
        Offer("Sound/click.wav", "click");
        Offer("map/m01/m01_0000_0000.jpg", jpg);
        Offer("map/m01/m01_0000_0001.jpg", jpg);
        std::mt19937 random(1);
        std::string text(100'000, '\0');
        for (char& c : text) c = char(random());
        Offer("Data/help.txt", text);
        Offer("chunk_001/first/ArtRes/UI/first.png", png);
        Start();
        stage::Workers::g_nHurry = 300;
    }
    ~LoadingTest() override
    {
        CAssetsMgr::Release();
        stage::Workers::g_nHurry = 1;
        CGamePro_Assets::m_ResServerURL.clear();
    }

    static void Put(const std::string& path, const std::string& content)
    {
        stage::Files::makeFolder(path.substr(0, path.rfind('/')));
        ASSERT_TRUE(stage::Files::replace(path, content));
    }
    void Offer(const std::string& name, const std::string& content) { Put(source + name, content); }

    // A picture of the tests, and its sheet with one frame of 8 x 8 there.
    static void PutFigure(const std::string& folder, const std::string& name, const char* pixels, int x, int y)
    {
        std::string frame;
        for (const auto& [key, value] : {std::pair("x", x),
                                         {"y", y},
                                         {"width", 8},
                                         {"height", 8},
                                         {"offsetX", 0},
                                         {"offsetY", 0},
                                         {"originalWidth", 8},
                                         {"originalHeight", 8}})
            frame += "<key>" + std::string(key) + "</key><integer>" + std::to_string(value) + "</integer>";
        Put(folder + name + ".png", stage::Files::read(SOURCE "Tests/Stage/Pictures/" + std::string(pixels)));
        Put(folder + name + ".plist", "<plist><dict><key>frames</key><dict><key>" + name + "</key><dict>" + frame +
                                          "</dict></dict></dict></plist>");
    }

    // As after the end of the process.
    void Start()
    {
        CAssetsMgr::Release();
        told.clear();
        stage::Host::folders(app, client);
        assets = CAssetsMgr::GetMe();
        assets->Init();
        assets->SetChunkResSearchPath();
    }

    void Serve()
    {
        server = std::make_unique<UpdateServer>(source, test::folder() + "served");
        CGamePro_Assets::m_ResServerURL = server->Address() + "/chunk";
    }

    void Frame()
    {
        GetCallBackFunctionMgr()->Tick();
        assets->Tick();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    template <class Condition> bool Until(Condition condition)
    {
        for (int i = 0; i < 10'000 && !condition(); ++i) Frame();
        return condition();
    }

    // The road up to the login window's button.
    void AskServer()
    {
        assets->RequestServerVersion();
        EXPECT_TRUE(Until([this] { return assets->IsCanEnterGame(); }));
    }
    bool Package(const std::string& name = "updatapacket")
    {
        told.clear();
        assets->RequestServerResInfoZIP(CGamePro_Assets::m_ResServerURL + "/" + name + ".zip", here, name, this);
        EXPECT_TRUE(Until([this] { return told.ends_with("success ") || told.ends_with("fail "); }));
        return told.ends_with("success ");
    }

    void onError(ErrorCode code) override { told += "error " + std::to_string(code) + ' '; }
    void onProgress(int percent) override { progress.push_back(percent); }
    void onSuccess() override { told += "success "; }
    void onFail() override { told += "fail "; }

    std::unique_ptr<UpdateServer> server;
    CAssetsMgr* assets = nullptr;
    std::string told;
    std::vector<int> progress;
};

} // namespace test
