#include "Game/Object/Friend/FriendSystem.h"

CFriendSystem* GetFriendSystem()
{
    static auto& friends = *new CFriendSystem;
    return &friends;
}

void CFriendSystem::Release() { *this = {}; }

void CFriendSystem::AddRelation(const FriendRelation& player)
{
    for (int relation = 0; relation < RELATION_Count; ++relation) {
        auto& list = m_Relations[relation];
        const auto known = std::ranges::find(list, player.id, &FriendRelation::id);
        if (known != list.end())
            *known = player;
        else if (player.Is(RELATION(relation)))
            list.push_back(player);
    }
}

void CFriendSystem::ReplaceInfo(int id, int flags)
{
    for (int relation = 0; relation < RELATION_Count; ++relation)
        std::erase_if(m_Relations[relation], [&](FriendRelation& player) {
            if (player.id != id) return false;
            const bool was = player.Is(RELATION(relation));
            player.flags = std::max(flags, 0);
            return !was || !player.Is(RELATION(relation));
        });
}

void CFriendSystem::Rename(const std::string& from, const std::string& to)
{
    for (auto& list : m_Relations)
        for (FriendRelation& player : list)
            if (player.name == from) player.name = to;
}

const FriendRelation* CFriendSystem::GetRelation(int id, RELATION relation) const
{
    const auto& list = m_Relations[relation];
    const auto found = std::ranges::find(list, id, &FriendRelation::id);
    return found == list.end() ? nullptr : &*found;
}

const FriendRelation* CFriendSystem::GetRelation(const std::string& name, RELATION relation) const
{
    const auto& list = m_Relations[relation];
    const auto found = std::ranges::find(list, name, &FriendRelation::name);
    return found == list.end() ? nullptr : &*found;
}

std::string CFriendSystem::GetMood(int id) const
{
    for (int relation = 0; relation < RELATION_Count; ++relation)
        if (const FriendRelation* player = GetRelation(id, RELATION(relation))) return player->mood;
    return "";
}
