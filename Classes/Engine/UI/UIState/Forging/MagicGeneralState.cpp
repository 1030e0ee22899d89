#include "MagicGeneralState.h"

#include "NotYet.h"

int CMagicGeneralState::GetQuestGoodsUIPos(int) NOT_YET_GIVES(CMagicGeneralState::GetQuestGoodsUIPos, -1)
