// What runs for a while beside all else: an activity of the scene, or an escort. The one that began last is told.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestObj.h"

struct LimitedActivity {
    std::string name, text; // marked up
    Countdown left;
    CQuestObj::SWay way; // of an escort, to whom he brings her

    bool Runs() const { return left.Left() > 0; }
    bool IsEscort() const { return Runs() && !way.name.empty(); }
};
