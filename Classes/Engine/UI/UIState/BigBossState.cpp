#include "Engine/UI/UIState/BigBossState.h"

#include "NotYet.h"

bool CBigBossState::CurrentBossNum(int) NOT_YET(CBigBossState::CurrentBossNum)
