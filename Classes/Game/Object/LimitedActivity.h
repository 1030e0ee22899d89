// What runs for a while beside all else: an activity of the scene, or an escort.
#pragma once
#include "Game/Object/Quest/QuestObj.h"

struct LimitedActivity {
    std::string name, text; // marked up
    int64_t left = 0;       // seconds; 0: none runs
    CQuestObj::SWay way;    // of an escort, to whom he brings her
};
LimitedActivity CurrentActivity();
std::string EscortAwardText(int kind, int amount); // empty for what isn't told
void EndActivity();                                // it is no longer told; an escort goes on
