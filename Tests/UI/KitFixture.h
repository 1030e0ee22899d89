// The windows of the game in their real layouts, with the game server of this machine.
#pragma once
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Notice/AlertState.h"
#include "Game/Object/RoleData.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/UI/WindowFixture.h"

namespace test {

class KitTest : public WindowTest {
protected:
    KitTest()
    {
        surface(1000, 600);
        CDataBaseSystem::OpenEarly();
        CDataBaseSystem::OpenAllDataSync();
        CDataBaseSystem::LoadDataAnsync(nullptr);
        StartModules();
        Net()->Begin();
        awaitTables();
    }
    ~KitTest() override
    {
        Net()->End();
        BaseModuleMgr()->ClearFlashMsg();
        ReleaseRoleData();
    }

    static void awaitTables() // no time passes meanwhile, or each run would begin at another one
    {
        while (!CDataBaseSystem::IsAllLoadOver()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            GetCallBackFunctionMgr()->Tick();
        }
    }
    // What the server does when it is asked, as cases of Python's match; and what it sends at once.
    void serve(const std::string& cases, const std::string& first = "pass")
    {
        server =
            std::make_unique<GameServer>("from GameServer import *\nclass Script(Player):\n    def connected(self):\n"
                                         "        " +
                                             first + "\n    def answer(self, *request):\n        match request:\n" +
                                             "            case 0, *_: pass\n            " + cases + "\n",
                                         kPaced);
        Net()->Connect("127.0.0.1", server->Port());
    }
    std::string asked() // the next request but for checks of the line
    {
        std::string request = server->Received();
        while (request.starts_with("14400")) request = server->Received();
        return request;
    }
    std::string asked(std::string_view command) // the next one of this command
    {
        std::string request = asked();
        while (!request.empty() && !request.starts_with(command)) request = asked();
        return request;
    }
    template <class... V> void reply(CMD command, const V&... values) // and the main loop tells of it
    {
        Reply(command, values...);
        Announce(UIEvent::Reply, int(command));
    }

    void pass(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.05) {
            CGameProcedure::MainLoop();
            manager.Tick();
            step(0.05);
        }
    }
    template <class Happened> bool comes(Happened happened)
    {
        return until(happened, [&] {
            if (server) server->CatchUp();
            pass(0.05);
        });
    }
    void settle() { pass(0.5); } // windows have arrived

    void reopen(WND id) // its layout is built anew
    {
        manager.HideState(id);
        pass(2);
        manager.removeAllHideStateEx();
        EXPECT_FALSE(manager.IsExistForm(id));
        Open(id);
        settle();
    }

    CUIState& window(WND id) { return *manager.GetState(id); }
    std::string notice() // that floats now; then it goes
    {
        pass(0.1);
        std::string text;
        for (int n = 1; n <= 3; ++n)
            if (const CtrlRef line = AlertState()->Ctrl(Numbered{"TXT_Contxt_"}[n]); line.Get<ATTR_VISIBLE>())
                text += TextIn(*line.Control());
        if (!text.empty()) pass(5);
        return text;
    }
    void press(const CtrlRef& ctrl, const std::function<void()>& meanwhile = [] {}) // its middle
    {
        CUIObject* control = ctrl.Control();
        ASSERT_TRUE(control);
        const Vec middle = control->toDesign({control->size().w / 2, control->size().h / 2});
        touch(Touch::Down, middle.x, middle.y);
        step();
        meanwhile();
        touch(Touch::Up, middle.x, middle.y);
        step();
        pass(0.05);
    }

    const std::vector<std::string> kPaced{"--quiet", "--paced"}; // the server lives by the test's clock
    std::unique_ptr<GameServer> server;
};

} // namespace test
