// The list of servers, from the publisher's text to the page that shows it, beside the parser alone.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/Json.h"
#include "Engine/Base/ServerList.h"
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Login/LoginState.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Loop.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

namespace {

std::string Servers(int count, int areas)
{
    Json::Value list(Json::arrayValue);
    for (int id = 1; id <= count; ++id) {
        Json::Value server;
        for (const char* number : {"autoId", "serverId", "mergeSid"}) server[number] = id;
        server["serverName"] = std::to_string(id) + "区 春风";
        server["status"] = id % 3;
        server["gateIp"] = "127.0.0.1";
        server["gatePort"] = 7000;
        server["recharge"] = 0;
        server["zoneId"] = id % areas + 1;
        server["zoneName"] = "东方";
        list.append(server);
    }
    return list.toStyledString();
}

void ServerPage(benchmark::State& state)
{
    Stage::get().use();
    stage::Host::folders(std::string(SOURCE) + "Resources/", std::string(SOURCE) + "build/bench/servers/");
    static auto& root = *new stage::Ref(stage::Ref<stage::Node>::make());
    CRenderSystem::InitSenceLayer(*root);
    stage::Loop::show(root);
    CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
    CDataBaseSystem::OpenEarly();
    CUITypeDefineMgr::sharedUITypeDefineMgr()->Load();
    CDefCtrlMgr::sharedDefCtrlMgr()->Load();
    CUIObjectManager manager;
    manager.ShowState(WND_LoginState);
    manager.Tick();
    LoginState()->Ctrl("Static_ServerList_BG&Static_FirstServer&Button_ShowServerArea").Control()->Send(UI_CLICK);

    const std::string text = Servers(1000, 50);
    const auto show = [&] {
        LoadServerList(text, ServerListFrom::Web);
        Announce(UIEvent::UpdateServerList);
        manager.Tick();
        stage::Loop::step(0.025); // the rows in view are built as they are drawn
        return 0;
    };
    Beside(state, show, [&] { return ParseJson(text); });
}
BENCHMARK(ServerPage)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
