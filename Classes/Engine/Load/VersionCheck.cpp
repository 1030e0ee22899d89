#include "VersionCheck.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Json.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Stage/Log.h"

namespace {

std::string TextOf(const Json::Value& object, const char* member)
{
    const Json::Value value = object[member];
    return value.isString() ? value.asString() : "";
}

} // namespace

bool checkVersionString(std::string_view local, std::string_view remote)
{
    while (!local.empty() && !remote.empty()) {
        const int own = ToInt(local), other = ToInt(remote);
        if (own != other) return own < other;
        local.remove_prefix(std::min(local.find('.'), local.size() - 1) + 1);
        remote.remove_prefix(std::min(remote.find('.'), remote.size() - 1) + 1);
    }
    return !remote.empty();
}

static bool IsUpdateVersion(const std::string& body)
{
    stage::Log::line("%s", body.c_str());
    const auto wanted = ParseJson(body);
    if (!wanted || !wanted->isObject()) return false;
    if (checkVersionString(CGamePro_Assets::m_ClientVersion, TextOf(*wanted, "clientVersion"))) return true;
    const std::string library = TextOf(*wanted, "libVersion");
    return ToInt(library) > 0 && checkVersionString(CGamePro_Assets::m_IgnoreVersion, library);
}

void AskForNewVersion(std::function<void(bool wanted)> then)
{
    AssetsManager::requestThreadCallBack(
        Config("PTURL"), [=](bool arrived, const std::string& body) { then(arrived && IsUpdateVersion(body)); });
}
