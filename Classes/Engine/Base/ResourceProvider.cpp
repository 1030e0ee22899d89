#include "ResourceProvider.h"

#include "Stage/Files.h"
#include "Stage/Log.h"

KERNEL_RECORD(CResourceProvider, tNode)

std::string CResourceProvider::loadResource(const std::string& name, const std::string& directory)
{
    if (name.empty()) return "";
    const std::string path = stage::Files::full(directory + "/" + name);
    stage::Log::line("********%s**************", path.c_str());
    return stage::Files::read(path);
}
