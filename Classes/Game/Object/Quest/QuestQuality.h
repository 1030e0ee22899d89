// Some quests have a quality: a rate by which their experience, money and honour are multiplied. The player may pay for
// a better one before he accepts.
#pragma once
#include "Game/Object/Quest/QuestObj.h"

std::string GetStrDesc(int rate); // what a quest with this rate is called
int GetRate(int quality);         // of the rows 0 to 3 of the table
int RateOf(const CQuestObj& quest);
bool IsScaled(const CQuestObj::_Reward& reward);

// What an offered quest brings at the rate 1; -1: nothing of that kind.
struct ScaledAward {
    int experience = -1, money = -1, honour = -1;
    bool ofGuild = false; // who gets the latter two
};
ScaledAward GetScaledAward(const CQuestObj& quest);
