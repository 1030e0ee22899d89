// What the Java tests ask of the client.
#include "Android/Java.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/UserCenter.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Node.h"

namespace {

constexpr int kFirstCode = 1000, kThreads = 8;

struct {
    std::mutex lock;
    std::string lines;
} heard;

int delivered = 0;

// Each thread's results are numbered from 0.
void Expect(int thread, StringMap& values)
{
    static int next[kThreads] = {};
    if (values["text"] == "战士😀" && values["n"] == std::to_string(next[thread]++)) ++delivered;
}

} // namespace

// This library is loaded before the client, to hear its first lines.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM*, void*)
{
    stage::Log::watch([](bool, std::string_view line) {
        std::lock_guard guard(heard.lock);
        heard.lines.append(line).append("\n");
    });
    return JNI_VERSION_1_6;
}

JAVA_NATIVE(jstring, Checks, log)
{
    std::lock_guard guard(heard.lock);
    return Java::toString(env, heard.lines);
}

JAVA_NATIVE(jstring, Checks, answers)
{
    CPlatformHelper& helper = *CPlatformHelper::sharedHelper();
    helper.shareToQQ("a", "b", "c", "d");
    helper.keepPassword("战士😀");
    return Java::toString(env, std::to_string(helper.getCpuNum()) + "|" + helper.getPhoneModle() + "|" +
                                   helper.keptPassword());
}

JAVA_NATIVE(void, Checks, listen)
{
    for (int thread = 0; thread < kThreads; ++thread)
        CPlatformHelper::sharedHelper()->regisiter(kFirstCode + thread,
                                                   [thread](StringMap& values) { Expect(thread, values); });
}

JAVA_NATIVE(jint, Checks, delivered) { return delivered; }

JAVA_NATIVE(void, Checks, pay) { CPlatformHelper::sharedHelper()->call("pay", {{"money", "6"}}); }
JAVA_NATIVE(jstring, Checks, record) { return Java::toString(env, CPlatformHelper::sharedHelper()->startRecording()); }

JAVA_NATIVE(jstring, Checks, pages)
{
    CFileInterFace::SetXMLNodeValue("config_sorvan.xml", "RECHARGE_URL", "https://else/where"); // as a download could
    RXUserCenter& pages = *RXUserCenter::GetMe();
    std::string seen;
    const auto look = [&](bool) { seen += stage::Loop::root()->visible() ? "game " : "page "; };
    look(pages.showUserCenter()); // too early
    look(pages.init());
    look(pages.init());
    look(pages.openRecharge(3, 30));
    pages.closeUserCenter();
    look(true);
    return Java::toString(env, seen);
}
