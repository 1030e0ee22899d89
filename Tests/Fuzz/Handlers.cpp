// Any values in any reply, to an own player in an empty world: two bytes pick the reply, each of the others a value.
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Workers.h"
#include "Tests/ClientNet/AnyMessage.h"

#include <filesystem>

static void Begin()
{
    std::atexit(stage::Workers::End); // what one still holds at the end counts as a leak
    const std::string folder = std::filesystem::temp_directory_path() / "handlers/"; // for the settings he saves
    stage::Files::makeFolder(folder);
    stage::Host::folders("", folder);
    StartModules();
    new tTimeSystem;
    new CEventSystem;
    CGameProcedure::s_pProcLogIn = new CGamePro_Login;
    CGameProcedure::s_pProcCharSel = new CGamePro_CharSel;
    CGameProcedure::s_pProcEnter = new CGamePro_Enter;
    static auto& root = *new stage::Ref<stage::Node>(stage::Ref<stage::Node>::make());
    CRenderSystem::InitSenceLayer(*root);
    new CUIObjectManager;
    (new CWorldManager)->SetMap("town", 64, 64);
    (new CObjectManager)->NewPlayerMySelf(1001);
}

extern "C" int LLVMFuzzerTestOneInput(const unsigned char* data, size_t size)
{
    static const bool begun = (Begin(), true);
    if (size < 2 || !begun) return 0;
    const auto& all = AnySources();
    size_t at = 2;
    const auto choose = [&](size_t below) { return at < size ? data[at++] % below : 0; };
    const AnySource& what = all[(data[0] * 256 + data[1]) % all.size()];
    if (!ReplyAnything(what, choose)) std::abort();
    return 0;
}
