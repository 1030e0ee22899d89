#include "RechargeFirstState.h"

#include "NotYet.h"

void CRechargeFirstState::PlayAniHand(bool) NOT_YET(CRechargeFirstState::PlayAniHand)
