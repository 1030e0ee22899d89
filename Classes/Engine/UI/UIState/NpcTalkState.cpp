#include "Engine/UI/UIState/NpcTalkState.h"

#include "NotYet.h"

void CNpcTalkState::setIsGoonApplyDart(bool) NOT_YET(CNpcTalkState::setIsGoonApplyDart)
bool CNpcTalkState::getIsGoonApplyDart() const NOT_YET(CNpcTalkState::getIsGoonApplyDart)
void CNpcTalkState::setTargetID(int) NOT_YET(CNpcTalkState::setTargetID)
