// Another player's line, as the chat window lays it out, with a tap on everything in it.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

#include <filesystem>

static void Begin()
{
    stage::Log::ordinary(false);
    stage::Inside::takeThread();
    stage::Host::folders(std::string(SOURCE) + "Resources/", std::filesystem::temp_directory_path() / "chatline/");
    stage::Screen::design({960, 600});
    CDataBaseSystem::OpenEarly();
    CDataBaseSystem::OpenAllDataSync();
    CUITypeDefineMgr::sharedUITypeDefineMgr()->Load();
    CDefCtrlMgr::sharedDefCtrlMgr()->Load();
    new tTimeSystem;
    static auto& root = *new stage::Ref<stage::Node>(stage::Ref<stage::Node>::make());
    CRenderSystem::InitSenceLayer(*root);
    new CUIObjectManager;
    (new CWorldManager)->SetMap("town", 64, 64);
    (new CObjectManager)->NewPlayerMySelf(1001)->SetCharName("侠客");
    Open(WND_ChatState);
}

static void Tap(CUIObject& control)
{
    const auto parts = control.Children();
    if (!control.Name().empty()) control.Send(UI_CLICK, {0, stage::Touch::Up, {100, 100}});
    for (CUIObject* part : parts) Tap(*part);
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    static const bool begun = (Begin(), true);
    if (size == 0) return 0; // nothing said
    const std::string text(reinterpret_cast<const char*>(data), size), said = SaidText(text);
    if (SaidText(said) != said) std::abort(); // what is left out has joined what stood round it
    GetChatSystem()->HearLine({.channel = CHANNEL_World, .speaker = text.substr(0, 9), .text = text});
    const CtrlRef lines = UIManager()->GetState(WND_ChatState)->Ctrl("World_Bar", "TXT_Message");
    if (!begun || !lines || lines.Control()->Children().empty()) std::abort();
    Tap(*lines.Control()->Children().back());
    lines.Text("");
    return 0;
}
