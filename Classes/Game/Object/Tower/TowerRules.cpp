#include "TowerRules.h"

#include "Engine/Base/Records/Tower.h"
#include "Game/Object/Achieve/AchieveSystem.h"

bool IsPassed(const _DBC_PATA& floor) { return GetAchieveSystem()->IsAchieveFinished(floor.passed); }

bool MayEnter(const _DBC_PATA& floor)
{
    return floor.open == floor.passed || GetAchieveSystem()->IsAchieveFinished(floor.open);
}

int OpenChapters(int reached, int floors)
{
    const int chapters = (floors + kFloorsOfChapter - 1) / kFloorsOfChapter;
    return std::clamp(reached / kFloorsOfChapter + 1, 1, std::max(chapters, 1));
}
