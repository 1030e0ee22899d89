#include "ExpCard.h"

#include "Engine/Base/Records/Player.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

int GetExpCard(double least)
{
    for (const auto& card : Rows<_DBC_MORE_EXP>())
        if (card.experience >= least) return card.id;
    return 0;
}

int OfferedExpCard()
{
    const auto* vip = GetHero() ? GetVipInfo(GetHero()->GetVipLevel()) : nullptr;
    if (!vip || vip->offersCard <= 0) return 0;
    const double bonus = RoleData<Buffs>().GetMaxExpBuffer();
    const bool needs = bonus <= 0 || (vip->experience - 1 < bonus && bonus < vip->cardExperience - 1);
    return needs ? GetExpCard(vip->cardExperience) : 0;
}
