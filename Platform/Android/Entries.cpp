// What Java calls: the natives of its classes Game and QrtnInterfaces.
#include "Android/AndroidHelper.h"
#include "Android/Java.h"
#include "Engine/Procedure/GameApplication.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"

#ifdef __ANDROID__
#include <android/asset_manager_jni.h>
#endif

namespace {

namespace Host = stage::Host;

struct JavaHostCalls : stage::HostCalls {
    void keyboard(bool open, bool secret) override { Java::HostCalls::keyboard(open, secret); }
    void alert(const std::string& title, const std::string& text) override
    {
        if (!Java::HostCalls::alert(title, text)) stage::HostCalls::alert(title, text);
    }
    void finish() override { Java::HostCalls::finish(); }
    float dpi() override { return Java::HostCalls::dpi().value_or(0); }
    std::string font() override { return Java::HostCalls::font().value_or(""); }
};

bool started = false;

} // namespace

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*)
{
    if (!Java::find(vm)) return JNI_ERR;
    CPlatformHelperFactory::registerFactory(*new CAndroidHelperFactory);
    CPlatformHelper::sharedHelper(); // results may come from now on
    return JNI_VERSION_1_4;
}

JAVA_NATIVE(void, QrtnInterfaces, callJni, jint code, jobject map)
{
    stage::Log::line("--jni  callback----event code %d--", int(code));
    CPlatformHelper::sharedHelper()->callback(code, Java::jmap2cmap(env, map));
}

#ifdef __ANDROID__
JAVA_NATIVE(void, Game, assets, jobject manager)
{
    if (!manager) return;
    // The first one stays: what a new activity brings reads the same files, and workers may be at it.
    static AAssetManager* const reader = AAssetManager_fromJava(env, env->NewGlobalRef(manager));
    stage::Files::package(reader);
}
#endif

JAVA_NATIVE(void, Game, folders, jstring installed, jstring writable)
{
    Host::folders(Java::toText(env, installed), Java::toText(env, writable));
}

JAVA_NATIVE(void, Game, start, jint width, jint height)
{
    if (stage::Files::begin("config_sorvan.xml", 1).empty())
        stage::Log::error("nothing is installed: Game.assets and Game.folders come before Game.start");
    started = true;
    static auto& calls = *new JavaHostCalls;
    Host::use(calls);
    NativeInit(width, height);
}

JAVA_NATIVE(jboolean, Game, frame)
{
    if (!started) stage::Log::error("Game.frame comes before Game.start");
    return Host::frame();
}

JAVA_NATIVE(void, Game, touch, jint phase, jint id, jfloat x, jfloat y)
{
    if (phase >= stage::Touch::Down && phase <= stage::Touch::Cancel) Host::touch(stage::Touch::Phase(phase), id, x, y);
}

JAVA_NATIVE(void, Game, key, jint which) { Host::key(which == 0 ? stage::Key::Back : stage::Key::Menu); }
JAVA_NATIVE(void, Game, typed, jstring text) { Host::typed(Java::toText(env, text)); }
JAVA_NATIVE(void, Game, erased) { Host::erased(); }

JAVA_NATIVE(void, Game, keyboard, jint phase, jfloat height)
{
    const auto last = int(stage::KeyboardPhase::Hidden);
    if (phase >= 0 && phase <= last) Host::keyboard(stage::KeyboardPhase(phase), height);
}

JAVA_NATIVE(void, Game, background) { Host::background(); }
JAVA_NATIVE(void, Game, foreground) { Host::foreground(); }
JAVA_NATIVE(void, Game, surfaceGone) { Host::surfaceGone(); }
JAVA_NATIVE(void, Game, lowMemory) { Host::lowMemory(); }
JAVA_NATIVE(void, Game, closed) { Host::closed(); }
