// The arena of combat power, where players fight without meeting: the server decides, and the client shows it.
#pragma once
#include "ClientNet/Source/JsonRecords.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/RoleData.h"

constexpr BOX kArenaBonus{20061}; // what he is asked before he pays for one; its kind follows
constexpr BOX kArenaRest{20065}, kArenaTimes{20066};

struct CCombatData {
    int rank = 0, wins = 0;
    int timesLeft = 0, mostTimes = 0; // he may challenge today
    Countdown rest;                   // before the next challenge
    bool restsUntold = false;         // how long, for he ranks too low
    bool hasRested = false;           // he has paid for it since his last challenge
    Countdown nextAward;
    std::vector<strCombatAwardInfo> award; // for his rank
    int tier = 0, bonus = 0;               // of his power, as drawn
    Waiting paid;                          // for another one, for more times or the end of his rest
    std::vector<strSendChallageMemInfo> rivals;
    std::vector<strSendCombatAwardInfo> previousRank; // who was first, second, third, and what it brought them
    std::vector<strSendChallageRecord> records;       // his challenges, the newest last

    bool CanChallge() const { return timesLeft > 0 && rest.Left() == 0; }
};

inline std::string ArenaAwardText(int kind, int count, const char* between)
{
    const char* name = kind == AWARD_ExpToo ? "经验" : kind == AWARD_Honour ? "荣誉" : nullptr;
    return name ? name + std::string(between) + std::to_string(count) : "";
}

struct CombatRank {
    int rank = 0;
    std::string name;
    int job = 0, power = 0;
};
struct CombatRanking {
    std::vector<CombatRank> players;
};

// A challenge, blow by blow.
struct CCombatPKResult {
    int outcome = 0; // as the server codes it
    strTeamInfo own, rival;
    std::vector<strAttackArray> blows;
    std::vector<strCombatPKAwardArray> awards;
    std::string notice; // for all, when it has been shown

    bool IsWon() const { return outcome == 0; }
    NOTICE Told() const { return NOTICE(IsWon() ? 47 : 48); }
};
