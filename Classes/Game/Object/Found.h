// Gives the handlers of modules the object that a message speaks of. Without it they aren't called.
#pragma once
#include "ClientNet/Source/CommandTable.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

template <std::derived_from<CObject> T> struct Found<T> {
    static T* Get(int64_t id)
    {
        const CObjectManager* objects = CObjectManager::GetMe();
        return objects ? objects->FindServerObject<T>(id) : nullptr;
    }
};
template <> struct Found<CObjectManager> { // for what makes objects
    static CObjectManager* Get() { return CObjectManager::GetMe(); }
};
template <> struct Found<CObject_PlayerMySelf> {
    static CObject_PlayerMySelf* Get() { return GetHero(); }
};
