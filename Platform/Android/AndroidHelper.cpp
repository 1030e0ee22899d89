#include "AndroidHelper.h"

#include "Android/Java.h"
#include "Stage/Log.h"

namespace {

constexpr size_t kLongestText = 1023, kLongestVersion = 127;

// A host says "nothing" with a text that is too long, too.
std::string Limited(std::optional<std::string> text, const std::string& usual, size_t longest)
{
    if (!text) return usual;
    return text->size() > longest ? "" : *text;
}

} // namespace

using namespace Java;

int CAndroidHelper::getCpuNum() { return ContextUtil::getNumCores().value_or(CPlatformHelper::getCpuNum()); }
int64_t CAndroidHelper::getMensFree() { return ContextUtil::getMemsFree().value_or(CPlatformHelper::getMensFree()); }
int CAndroidHelper::phoneNetType() { return ContextUtil::phoneNetType().value_or(CPlatformHelper::phoneNetType()); }

std::string CAndroidHelper::getAndroidPhoneInfo()
{
    return Limited(ContextUtil::getAndroidPhoneInfo(), CPlatformHelper::getAndroidPhoneInfo(), kLongestText);
}

std::string CAndroidHelper::getPhoneModle()
{
    return Limited(ContextUtil::phoneModel(), CPlatformHelper::getPhoneModle(), kLongestText);
}

std::string CAndroidHelper::startRecording()
{
    return Limited(ContextUtil::startRecording(), CPlatformHelper::startRecording(), kLongestText);
}

std::string CAndroidHelper::getSPID()
{
    return Limited(ContextUtil::getSPID(), CPlatformHelper::getSPID(), kLongestVersion);
}

std::string CAndroidHelper::GetVersion()
{
    return Limited(ContextUtil::GetVersion(), CPlatformHelper::GetVersion(), kLongestVersion);
}

std::string CAndroidHelper::GetLibVersion()
{
    return Limited(ContextUtil::GetLibVersion(), CPlatformHelper::GetLibVersion(), kLongestVersion);
}

void CAndroidHelper::copyStr2Clipboard(const std::string& text)
{
    if (!text.empty()) ContextUtil::copyStr2Clipboard(text);
}

void CAndroidHelper::stopRecording() { ContextUtil::stopRecording(); }

void CAndroidHelper::shareToQQ(const std::string& a, const std::string& b, const std::string& c, const std::string& d)
{
    QrtnSorvan::shareToQQ(a, b, c, d);
}

void CAndroidHelper::keepPassword(const std::string& password) { ContextUtil::keepPassword(password); }
std::string CAndroidHelper::keptPassword() { return ContextUtil::keptPassword().value_or(""); }

void CAndroidHelper::call(const std::string& name)
{
    stage::Log::line("----call jni %s----no param-- the plat = %d", name.c_str(), getPlatform());
    CPlatformHelper::call(name);
}

void CAndroidHelper::call(const std::string& name, const StringMap& values)
{
    stage::Log::line("----call jni %s------", name.c_str());
    if (name == "pay" || name == "role_entergame") QrtnInterfaces::call(name, values);
}
