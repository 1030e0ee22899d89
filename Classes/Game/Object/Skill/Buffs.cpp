#include "Buffs.h"

#include "Stage/Log.h"

void Buffs::RemoveBuff(int type, int level)
{
    const size_t removed = std::erase_if(*this, [=](const auto& entry) {
        return entry.second.type == type && (level == kAllLevels || entry.second.level == level);
    });
    if (removed == 0 && level != kAllLevels)
        stage::Log::line("ErrorLog:Not find the buffid = %lld ",
                         (long long)CBuffInfo{.type = type, .level = level}.ID());
}

const CBuffInfo* Buffs::GetBuffByType(int type) const
{
    const auto found = std::ranges::find_if(*this, [type](const auto& entry) { return entry.second.type == type; });
    return found == end() ? nullptr : &found->second;
}

double Buffs::GetMaxExpBuffer() const
{
    constexpr int experience = 64;
    double most = 0;
    for (const auto& [id, buff] : *this)
        if (buff.type == experience) most = std::max(most, buff.amount);
    return most;
}
