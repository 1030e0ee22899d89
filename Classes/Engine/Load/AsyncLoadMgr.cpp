#include "Engine/Load/AsyncLoadMgr.h"

LOAD_QUEUE QueueOf(std::string_view path)
{
    const auto has = [path](std::string_view part) { return path.find(part) != path.npos; };
    if (has("ArtRes/UI/") || has("ArtRes/uibulk/")) return LOAD_QUEUE::UI;
    return has("map/") && !has("ArtRes/") ? LOAD_QUEUE::Map : LOAD_QUEUE::Model;
}
