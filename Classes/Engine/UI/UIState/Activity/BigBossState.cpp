#include "Engine/UI/UIState/Activity/BigBossState.h"

#include "NotYet.h"

bool CBigBossState::CurrentBossNum(int) NOT_YET(CBigBossState::CurrentBossNum)
