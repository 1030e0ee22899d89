// The talk with an NPC.
#pragma once

class CNpcTalkState {
public:
    void setIsGoonApplyDart(bool goOn); // the escort is taken on again
};
CNpcTalkState* NpcTalkState();
