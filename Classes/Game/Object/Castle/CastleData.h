// The castle that guilds fight for.
#pragma once
#include "Game/Object/Role/Seats.h"

// Whose posts Open(WND_FactionMemberListState, castle, post) gives.
enum CASTLE : int { CASTLE_OwnServer = 1, CASTLE_AllServers };
// What Open(WND_FactionRuleState, about) tells: of the own server's castle first, then of that of all servers.
enum CASTLE_WAR : int { WAR_Rules = 1, WAR_Awards, WAR_AllServers, WAR_JoinedGuilds };

using CastleSeats = Seats<5>; // its lord's is the first one
struct CastleData {
    std::string siege;                // today's, as a coloured text
    std::vector<std::string> holders; // of its posts; the first is its lord
    std::string guild;                // that holds it
    std::string defender;             // the same beside the awards, where it may stay empty
    std::array<std::string, 2> packets;
    std::vector<int> awards; // how many each holder has
    // Since servers were merged: the guilds of the first war, and of those who defend
    std::vector<std::string> firstWar, defence;
};
