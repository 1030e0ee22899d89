#include "OtherPlayer.h"

#include "Game/Object/World/PlayerOther.h"

int OtherPlayerDetails::GetLook() const
{
    return look > 0 ? look : CObject_PlayerOther::GetActorIDBySexAndJob(sex, job);
}
