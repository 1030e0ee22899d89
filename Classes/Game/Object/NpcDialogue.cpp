#include "NpcDialogue.h"

#include "Game/Object/MySelf.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerNPC.h"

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
