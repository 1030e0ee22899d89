/*
 * Joins the game to its host through two tables of functions, one for results by code and one for
 * parameters by command name. Any thread may queue a result with callback; TickProCallBackInfo
 * takes them out in order and runs the functions on its own thread. The helper is made once by the
 * registered factory, so a factory has to be registered before sharedHelper is first called.
 */
#include "PlatformHelper.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/Procedure/PlatformCallBack.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Files.h"
#include "Stage/Loop.h"

namespace {

constexpr int kError = 0, kLastKnownError = 6;

struct Error {
    int id = 0, value = 0;
} lastError;

// Expects a single pair of id and value: {"3": "42"} becomes id 3 and value 42. Other sizes, and
// ids outside 0 to 6, leave the earlier error standing.
void RecordError(StringMap& values)
{
    if (values.size() != 1) return;
    const auto& [id, value] = *values.begin();
    if (ToInt(id) >= 0 && ToInt(id) <= kLastKnownError) lastError = {ToInt(id), ToInt(value)};
}

void ShowStage(ASSET_TYPE kind) { Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsChange, kind); }

// Null before any constructor runs, so a factory may register itself from a static object in
// another source.
CPlatformHelperFactory* registered = nullptr;

} // namespace

CPlatformHelper::CPlatformHelper() { m_results[kError] = RecordError; }

CPlatformHelper* CPlatformHelper::sharedHelper()
{
    // Made once even if several threads come together. The two register functions get the helper
    // as an argument and must not call sharedHelper, which is still being initialised here.
    static CPlatformHelper* helper = [] {
        CPlatformHelper* made = CPlatformHelperFactory::sharedHelperFactory().getHelper();
        registerPlatformCallBack(*made);
        registerPlatformParamFunc(*made);
        return made;
    }();
    return helper;
}

void CPlatformHelper::MemoryWaring() { SpriteBatchProcess()->SetMemoryWarning(true); }

void CPlatformHelper::PlatFromInit()
{
    const std::string records = stage::Files::writable() + "MyRecording/",
                      chunk = stage::Files::writable() + "chunk_001/";
    CFileInterFace::CreateFileDir(records);
    stage::Files::searchLast(records);
    CFileInterFace::CreateFileDir(chunk);
    stage::Files::searchFirst(chunk);
}

// Before the assets procedure exists the answer is "1".
std::string CPlatformHelper::GetServerIndex()
{
    return CGameProcedure::s_pProcAssets ? tostring(LoginData::s_nLoginServerID) : "1";
}

void CPlatformHelper::InitSDK() { ShowStage(ASSET_SdkBegins); }
void CPlatformHelper::InitSDKSucceed() { ShowStage(ASSET_SdkReady); }

std::string CPlatformHelper::GetVersion() { return Config("version"); }
std::string CPlatformHelper::GetLibVersion() { return Config("libversion"); }

void CPlatformHelper::call(const std::string& name)
{
    // Where there is no host all goes well at once: the codes of the results, see PlatformCallBack.cpp.
    static const std::map<std::string, int> answers = {{"pt", 1}, {"login", 2}, {"checkupdate", 11}};
    // Queued and not run directly, so the caller has finished before its result arrives, as with a
    // real host.
    if (const auto answer = answers.find(name); answer != answers.end()) callback(answer->second, {});
    if (name == "exit") stage::Loop::quit();
}

void CPlatformHelper::registerParamFunc(const std::string& name, ParamFunction function)
{
    // Empty functions are not stored, so getParam can call what it finds without a check.
    if (function) m_params[name] = std::move(function);
}

bool CPlatformHelper::getParam(const std::string& name, StringMap& values)
{
    const auto found = m_params.find(name);
    // A command nobody has registered for succeeds, with its values unchanged.
    return found == m_params.end() || found->second(values);
}

void CPlatformHelper::callback(int code, const StringMap& values)
{
    std::lock_guard guard(m_lock);
    m_queue.push_back({code, values});
}

void CPlatformHelper::regisiter(int code, ResultFunction function)
{
    // The lock guards the queue alone, so functions are to be registered on the thread that
    // delivers results.
    if (function) m_results[code] = std::move(function);
}

std::optional<PlatformResult> CPlatformHelper::GetHeadCallBackInfo()
{
    // Released before the result's function runs, which may therefore call callback itself.
    std::lock_guard guard(m_lock);
    if (m_queue.empty()) return std::nullopt;
    PlatformResult first = std::move(m_queue.front());
    m_queue.pop_front();
    return first;
}

void CPlatformHelper::TickProCallBackInfo()
{
    // What those functions queue is delivered in this same loop. A result whose code has no
    // function is dropped.
    while (auto result = GetHeadCallBackInfo())
        if (const auto found = m_results.find(result->code); found != m_results.end()) found->second(result->values);
}

int CPlatformHelper::getLastErrorID() { return lastError.id; }
void CPlatformHelper::resetLastError() { lastError = {}; }

std::string CPlatformHelper::getLastErrorDesc()
{
    // Id 0 means no error. The numbers below follow each other directly: id 3 and value 42 read as
    // 342.
    if (lastError.id < 1) return "";
    return "{007错误" + tostring(lastError.id) + tostring(lastError.value) + "……}";
}

void CPlatformHelperFactory::registerFactory(CPlatformHelperFactory& factory)
{
    if (!registered) registered = &factory;
}

// Lets another factory register, but a helper that is already made stays in use.
void CPlatformHelperFactory::clearFactory() { registered = nullptr; }

CPlatformHelperFactory& CPlatformHelperFactory::sharedHelperFactory()
{
    static auto& usual = *new CPlatformHelperFactory;
    return registered ? *registered : usual;
}
