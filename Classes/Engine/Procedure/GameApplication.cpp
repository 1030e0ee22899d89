#include "GameApplication.h"

#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Audio.h"
#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Screen.h"

#include <clocale>

namespace {

constexpr double kInterval = 0.025, kBackgroundInterval = 1.0 / 3;

// Lives as long as the game is on stage, and drives it.
class BootLayer : public stage::Node {
public:
    BootLayer()
    {
        const std::string resources = stage::Files::writable() + "Resources/";
        stage::Files::searchFirst(resources);
        stage::Files::makeFolder(resources);
        CGameProcedure::InitStaticMemeber();
        stage::Log::line("CGameProcedure::InitStaticMemeber( ) success!");
        m_update = everyFrame([first = true](float) mutable {
            if (first) stage::Log::line("MainLoop!");
            CGameProcedure::MainLoop();
            if (std::exchange(first, false)) stage::Log::line("MainLoop!!");
        });
        stage::Log::line("the main loop is scheduled");
    }

    void left() override
    {
        AllMgr()->ReleaseObjMgr();
        CGameProcedure::ReleaseStaticMember();
    }

private:
    stage::Slot m_update;
};

class GameApplication : public stage::Application {
public:
    bool launched() override
    {
        stage::Loop::interval(kInterval);
        CGameProcedure::EnterBackGround(false);
        const auto scene = stage::Ref<stage::Node>::make();
        scene->attach(stage::Ref<BootLayer>::make());
        CRenderSystem::InitSenceLayer(*scene);
        stage::Loop::show(scene);
        return true;
    }

    void toBackground() override
    {
        stage::Loop::interval(kBackgroundInterval);
        CGameProcedure::EnterBackGround(true);
        SaveUserDefualtInfo(); // the phone may end it there
        CAssetsMgr::GetMe()->Save(CAssetsMgr::GetChuckResPath());
        stage::Audio::away(true);
    }

    void toForeground() override
    {
        CGameProcedure::EnterBackGround(false);
        stage::Loop::interval(kInterval);
        stage::Audio::away(false);
    }

    // Phones say so each time he leaves, too. Where that counted, new pictures would be refused when he is back.
    void lowMemory() override
    {
        if (!CGameProcedure::IsBackGround()) CPlatformHelper::sharedHelper()->MemoryWaring();
    }
};

} // namespace

void NativeInit(int width, int height)
{
    stage::Log::line("InitCrashReport");
    stage::Screen::surface(width, height);
    static bool begun = false;
    if (!stage::Screen::ready() || std::exchange(begun, true)) return;
    std::setlocale(LC_NUMERIC, "C"); // the host's language would change how numbers are read
    stage::Log::line("set view w:%d, h:%d", width, height);
    // The phone may still be upright, but the game lies.
    stage::Screen::design(stage::Screen::designFor(std::max(width, height), std::min(width, height)));
    static auto& application = *new GameApplication;
    stage::Loop::start(application);
}
