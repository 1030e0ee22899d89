#include "AwardTips.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"

void AddTipsMsg(const TipsMsgInfo& tip)
{
    RoleData<AwardTips>().push_back(tip);
    if (UIManager()) UIManager()->SetEvent(UIEvent::UpdateSubMenu);
}

void DealetFirstAward()
{
    AwardTips& tips = RoleData<AwardTips>();
    if (tips.empty()) return;
    tips.pop_front();
    if (UIManager()) UIManager()->SetEvent(UIEvent::UpdateSubMenu);
}

void TellAwardsChanged()
{
    if (UIManager()) UIManager()->SetEvent(UIEvent::UpdateAwardEffect);
}
