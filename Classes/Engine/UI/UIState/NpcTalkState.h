// The talk with an NPC.
#pragma once
#include "Engine/UI/UIStates.h"

class CNpcTalkState {
public:
    void setTargetID(int npc); // with whom: its client id
    bool getIsGoonApplyDart() const;
    void setIsGoonApplyDart(bool goOn); // the escort is taken on again
};
