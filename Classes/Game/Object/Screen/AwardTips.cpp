#include "AwardTips.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"

void AddTipsMsg(const TipsMsgInfo& tip)
{
    RoleData<AwardTips>().push_back(tip);
    Announce(UIEvent::UpdateSubMenu);
}

void DealetFirstAward()
{
    AwardTips& tips = RoleData<AwardTips>();
    if (tips.empty()) return;
    tips.pop_front();
    Announce(UIEvent::UpdateSubMenu);
}

void TellAwardsChanged() { Announce(UIEvent::UpdateAwardEffect); }
