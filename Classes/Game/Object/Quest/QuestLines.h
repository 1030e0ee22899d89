// What the player reads of his quests, wherever they stand.
#pragma once
#include "Game/Object/Quest/QuestObj.h"

// The one to go on with: of the main story before all others, and one that he has before one that he may accept.
const CQuestObj* GetCurrentQuest();

enum QUEST_TEXT { TEXT_Log, TEXT_Tracker };
std::string GetQuestDescription(const CQuestObj& quest, QUEST_TEXT form); // what is to be done
std::string GetQuestTargetNum(const CQuestObj& quest);                    // how much of it is: "(3/10)"
