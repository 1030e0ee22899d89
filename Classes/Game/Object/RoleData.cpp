#include "RoleData.h"

namespace {

struct Data {
    std::function<void()> empty;
    bool goesWithLine;
};

std::vector<Data>& Used()
{
    static auto& one = *new std::vector<Data>;
    return one;
}

} // namespace

void OnReleaseRoleData(std::function<void()> empty, bool goesWithLine)
{
    Used().push_back({std::move(empty), goesWithLine});
}

void ReleaseRoleData()
{
    for (size_t i = 0; i < Used().size(); ++i) Used()[i].empty();
}

void ReleaseLineData()
{
    for (size_t i = 0; i < Used().size(); ++i)
        if (Used()[i].goesWithLine) Used()[i].empty();
}
