// The whole game, running beside the servers of this machine.
#pragma once
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/ServerList.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Game/Object/Login/LoginData.h"
#include "Host/Window/Window.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Loop.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/LocalServer/UpdateServer.h"
#include "Tests/Support.h"

namespace test {

class GameTest : public testing::Test {
protected:
    using P = CGameProcedure;
    const std::string source = folder() + "source/", client = folder() + "client/";
    std::string resources = SOURCE "Resources/"; // what is installed
    std::unique_ptr<UpdateServer> update;
    std::unique_ptr<GameServer> server;

    void Offer(const std::string& folder, const std::string& name)
    {
        stage::Files::makeFolder(source + folder);
        ASSERT_TRUE(stage::Files::replace(source + folder + name + ".txt", name));
    }
    void Package(const std::string& name) { Offer("chunk_001/" + name + "/Data/", name); } // newer than the installed
    void Serve(const std::string& script = "Login", const std::vector<std::string>& options = {"--quiet"})
    {
        Offer("Data/", "single");
        server = std::make_unique<GameServer>(script, options);
        update = std::make_unique<UpdateServer>(
            source, folder() + "served",
            std::vector<std::string>{"--settings", SOURCE "Resources/config_sorvan.xml",
                                     client + "Resources/config_sorvan.xml", "--game", std::to_string(server->Port())});
    }
    void Start()
    {
        stage::Host::folders(resources, client);
        ASSERT_TRUE(host::Window::open(1280, 720));
        NativeInit(1280, 720);
    }
    ~GameTest() override
    {
        stage::Host::closed();
        while (stage::Host::frame()) {}
    }

    template <class Condition> bool Until(Condition condition)
    {
        return until(condition, [] { stage::Loop::step(0.025); });
    }
    std::string Received() // while the game goes on
    {
        Until([this] { return server->HasReceived(); });
        return server->Received();
    }
    void Frames(int count)
    {
        Until([&] { return count-- <= 0; });
    }
    bool UntilActive(const CGameProcedure* procedure)
    {
        return Until([&] { return P::s_pProcActive == procedure && P::s_pProcPrev == procedure; });
    }
    // The server list is there, and everything that has to be loaded.
    void ReachLogin()
    {
        Start();
        ASSERT_TRUE(Until([] { return P::s_pProcActive == P::s_pProcLogIn && P::IsCanEnterGame(); }));
        std::string list;
        ASSERT_TRUE(AssetsManager::request(CFileInterFace::GetXMLNodeValue("config_sorvan.xml", "ServerURL"), list));
        ASSERT_TRUE(LoadServerList(list, ServerListFrom::Web));
        LoginData::s_LoginIP = "127.0.0.1";
        LoginData::s_LoginPort = server->Port();
        LoginData::s_nLoginServerID = LoginData::s_nCombineServerID = 12;
    }
};

} // namespace test
