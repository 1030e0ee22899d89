// The natives of the Java class Window.
#include "Android/Java.h"
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Wire.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Activity/ActivityBoard.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Notice/ServerQuestion.h"
#include "Host/Window/Controls.h"
#include "Host/Window/Window.h"
#include "Stage/Loop.h"

#define NATIVE(type, method, ...) JAVA_NATIVE(type, Window, method, ##__VA_ARGS__)

namespace Window = host::Window;

// Without one of its own, Java would take the client's for this library's too.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM*, void*) { return JNI_VERSION_1_6; }

NATIVE(jboolean, open, jint w, jint h)
{
    CUIAttribs::s_bTellsUnheard = true;
    return Window::open(w, h);
}
NATIVE(void, poll) { Window::poll(); }
NATIVE(void, swap) { Window::swap(); }
NATIVE(jboolean, save, jstring png) { return Window::save(Java::toText(env, png)); }
NATIVE(void, clipboard, jstring text) { Window::clipboard(Java::toText(env, text)); }
NATIVE(void, keyboard, jboolean open) { Window::calls().keyboard(open, false); }
NATIVE(jstring, font) { return Java::toString(env, Window::calls().font()); }
NATIVE(void, close) { Window::close(); }
NATIVE(jboolean, settled) { return stage::Loop::settled(); }
NATIVE(jlong, now) { return stage::Host::nowMs(); }
NATIVE(void, time, jlong now)
{
    stage::Host::clock(now > 0 ? [now] { return now * 1000; } : std::function<int64_t()>());
}

NATIVE(jboolean, loading)
{
    using P = CGameProcedure;
    if (!CAsyncLoadMgr::GetMe()->IsIdle()) return true;
    const bool expectsServer = Net()->Socket() != -1 && Net()->BytesReceived() == 0;
    if (expectsServer || P::s_pProcActive == P::s_pProcEnter) return true;
    if (P::s_pProcActive == P::s_pProcMain) return UIManager()->IsFormShow(WND_LoadingState);
    if (P::s_pProcActive == P::s_pProcLogIn) return !P::IsCanEnterGame();
    return P::s_pProcActive == P::s_pProcAssets && P::s_pProcAssets->Status() != CGamePro_Assets::None;
}

namespace {

// By its number, or its name with or without "State".
const CWindow* windowOf(const std::string& name)
{
    for (const CWindow& window : AllWindows())
        if (name == std::to_string(window.id) || name == window.name || name + "State" == window.name) return &window;
    return nullptr;
}

// Some need somebody whom they are about: she has spoken to the player when he came.
void open(WND window)
{
    constexpr auto kSomebody = "小青";
    if (window == WND_SingleChatState) return Open(window, kSomebody);
    if (window == WND_OtherPlayerState) ModItem()->Reqeust_LookOtherInfo(kSomebody); // its answer, too
    UIManager()->ShowState(window);
}

} // namespace

NATIVE(jstring, show, jstring name)
{
    const std::string wanted = Java::toText(env, name);
    const CWindow* window = windowOf(wanted);
    if (!window) return Java::toString(env, "there is no window " + wanted);
    FLASH_MSG about; // the server of this machine may have something to say first
    if (Net()->Socket() != -1 && about.SetCMD(CMD_SendStringMsg, "%s%d", std::string(), int(window->id)))
        Net()->SendCmdMsg(&about);
    open(window->id);
    return nullptr;
}

NATIVE(jboolean, shown, jstring name)
{
    const CWindow* window = windowOf(Java::toText(env, name));
    return window && UIManager()->IsFormShow(window->id);
}

NATIVE(jstring, all)
{
    std::string names;
    for (const CWindow& window : AllWindows()) names += std::string(names.empty() ? "" : " ") + window.name;
    return Java::toString(env, names);
}

NATIVE(void, hide)
{
    NGuideMgr()->StopAllNoobGuide(); // questions would wait for the end of a lesson whose window is gone
    if (UIManager()->IsFormShow(WND_MsgBoxState)) UIManager()->GetState(WND_MsgBoxState)->OnClose();
    for (const WND asks : {WND_MsgBoxState, WND_ActiveBeginBoxState}) UIManager()->ReleaseState(asks); // they come back
    RoleData<ActivityBoard>() = {};                                                                    // so would these
    RoleData<ServerQuestion>() = {};
    RoleData<NewItems>() = {};
    std::vector<WND> ground{WND_GroundState, WND_UpNoticeState, WND_SystemMsgState};
    UIManager()->HideAllStateExceptWithParam(ground);
}

NATIVE(void, enter, jint port)
{
    std::vector<WND> none;
    UIManager()->HideAllStateExceptWithParam(none);
    LoginData::s_LoginIP = "127.0.0.1"; // where the way back leads, too
    LoginData::s_LoginPort = port;
    Net()->Connect(LoginData::s_LoginIP, port);
    ModPlayer()->Request_EnterGame(1, 1);
}

NATIVE(jstring, buttons) { return Java::toString(env, Window::buttons()); }
NATIVE(jstring, tabs) { return Java::toString(env, Window::buttons("ArtRes/UI/skin/tab@2x.png")); }
NATIVE(jboolean, chosen, jstring path) { return Window::chosen(Java::toText(env, path)); }

NATIVE(void, bustle, jstring name)
{
    const CWindow* read = windowOf(Java::toText(env, name));
    if (read && read->id != WND_NewItemBox) Close(WND_NewItemBox);
    SendMsgTips(TIP_Rising, "小青给你写了一封信");
    Announce(UIEvent::ChatHeard, "{001【世界】}{003阿木说:有人一起去打狼吗？}");
}

NATIVE(jfloatArray, find, jstring path)
{
    const auto middle = Window::find(Java::toText(env, path));
    const jfloatArray place = middle ? env->NewFloatArray(2) : nullptr;
    if (place) env->SetFloatArrayRegion(place, 0, 2, &middle->x);
    return place;
}
