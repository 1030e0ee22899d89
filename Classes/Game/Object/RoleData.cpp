#include "RoleData.h"

namespace {

struct Data {
    std::function<void()> empty;
    bool onlyGrows;
};

std::vector<Data>& Used()
{
    static auto& one = *new std::vector<Data>;
    return one;
}

} // namespace

void OnReleaseRoleData(std::function<void()> empty, bool onlyGrows) { Used().push_back({std::move(empty), onlyGrows}); }

void ReleaseRoleData()
{
    for (size_t i = 0; i < Used().size(); ++i) Used()[i].empty();
}

void ReleaseGrowingData()
{
    for (size_t i = 0; i < Used().size(); ++i)
        if (Used()[i].onlyGrows) Used()[i].empty();
}
