// What the player reads of his quests, wherever they stand.
#pragma once
#include "Game/Object/Quest/QuestObj.h"

// The one to go on with: of the main story before all others, and one that he has before one that he may accept.
const CQuestObj* GetCurrentQuest();

// As the tracker lists them: the main story first, what is done before what isn't; of most types only one that he may
// accept.
std::vector<const CQuestObj*> GetTrackedQuests();

std::string GetQuestTypeName(int type);
enum QUEST_TEXT { TEXT_Log, TEXT_Tracker };
std::string GetQuestDescription(const CQuestObj& quest, QUEST_TEXT form); // what is to be done
std::string GetQuestTargetNum(const CQuestObj& quest);                    // how much of it is: "(3/10)"
std::string GetQuestDetailDesc(const CQuestObj& quest);                   // both; of one that is done, to whom he goes
std::string GetQuestObjective(const CQuestObj& quest);                    // the same at length, for the log
std::string ShowCanAcceptQuestTarget(const CQuestObj& quest);             // what will be to be done
std::string GetQuestTargetDesc(const CQuestObj& offered);                 // the same, as an NPC tells it
