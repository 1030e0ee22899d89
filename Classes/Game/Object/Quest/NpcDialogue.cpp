#include "NpcDialogue.h"

#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerNPC.h"

CObject_PlayerNPC* GetTalkNpc()
{
    const CObjectManager* objects = CObjectManager::GetMe();
    return objects ? objects->FindObject<CObject_PlayerNPC>(RoleData<NpcDialogue>().npc) : nullptr;
}

bool NeedsArrow()
{
    constexpr int mostLevel = 5;
    return MySelf().circle <= 0 && MySelf().level <= mostLevel;
}
