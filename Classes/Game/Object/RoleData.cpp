#include "RoleData.h"

namespace {

std::vector<std::function<void()>>& Used()
{
    static auto& one = *new std::vector<std::function<void()>>;
    return one;
}

} // namespace

void OnReleaseRoleData(std::function<void()> empty) { Used().push_back(std::move(empty)); }

void ReleaseRoleData()
{
    for (size_t i = 0; i < Used().size(); ++i) Used()[i]();
}
