// When a lesson is due, and what it leaves alone.
#pragma once
#include "Engine/UI/UIStates.h"

struct _DBC_NOOBGUIDESYS;

bool CheckGuideCondition(const _DBC_NOOBGUIDESYS& lesson);     // all of its conditions hold
bool IsMeetTheCondition(std::string_view condition);           // "HasQuest:12"
std::vector<WND> AnalyseExceptState(std::string_view windows); // "10,84,", or "NULL"
