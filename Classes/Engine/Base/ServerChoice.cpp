#include "ServerChoice.h"

#include "Engine/Base/Records/Server.h"

namespace {

template <class Keeps> Servers Collect(Keeps keeps)
{
    Servers servers;
    for (const _DBC_SERVER& server : Rows<_DBC_SERVER>())
        if (keeps(server)) servers.push_back(&server);
    return servers;
}

} // namespace

Servers SortArea()
{
    std::set<int> seen;
    Servers areas = Collect([&](const _DBC_SERVER& server) { return seen.insert(server.areaId).second; });
    std::ranges::sort(areas, std::greater(), [](const _DBC_SERVER* server) { return int(server->areaId); });
    return areas;
}

Servers SortServer(int area)
{
    Servers servers = Collect([&](const _DBC_SERVER& server) { return server.areaId == area; });
    std::ranges::sort(servers, std::greater(), [](const _DBC_SERVER* server) { return int(server->id); });
    return servers;
}

const _DBC_SERVER* GetMaxServer()
{
    const Servers all = Collect([](const _DBC_SERVER&) { return true; });
    const auto latest = std::ranges::max_element(all, {}, [](const _DBC_SERVER* server) { return int(server->id); });
    return latest == all.end() ? nullptr : *latest;
}

const _DBC_SERVER* GetRecommended(int area)
{
    const Servers servers = Collect([&](const _DBC_SERVER& server) { return server.areaId == area; });
    return servers.empty() ? nullptr : servers.back();
}
