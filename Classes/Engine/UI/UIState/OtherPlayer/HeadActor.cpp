#include "HeadActor.h"

#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

static const CObject_PlayerNPC* FindOther(int id)
{
    constexpr NOTICE notWithHim{213};
    const auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
    if (who && GetHero() && who->GetServerID() != GetHero()->GetServerID()) return who;
    Notice(notWithHim);
    return nullptr;
}

void HeadActor::AddFriend(int id)
{
    if (const auto* who = FindOther(id)) ModFriend()->Request_Add_Friend(int(who->GetServerID()), who->GetCharName());
}

void HeadActor::ViewProfile(int id)
{
    if (const auto* who = FindOther(id)) ModItem()->Request_ViewProfile(int(who->GetServerID()));
}
