// A layout file of any bytes: it is refused, or all of it can be built.
#include "Engine/UI/UIObject.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"

#include <filesystem>
#include <fstream>

namespace {

std::string folder()
{
    static const std::string made = [] {
        stage::Log::ordinary(false);
        stage::Inside::takeThread();
        std::string name = std::filesystem::temp_directory_path() / "layout-XXXXXX";
        if (!mkdtemp(name.data())) std::abort();
        stage::Host::folders(std::string(SOURCE) + "Resources/", name + "/");
        CUITypeDefineMgr::sharedUITypeDefineMgr()->Load();
        CDefCtrlMgr::sharedDefCtrlMgr()->Load();
        return name + "/";
    }();
    return made;
}

} // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const std::string path = folder() + "Layout.xml";
    std::ofstream(path, std::ios::binary).write(reinterpret_cast<const char*>(data), std::streamsize(size));
    if (const auto def = CCtrlDef::Load(path)) CreateObject(*def, nullptr, nullptr);
    return 0;
}
