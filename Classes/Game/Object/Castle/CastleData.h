// The castle that guilds fight for.
#pragma once

struct CastleLord {
    int role = 0;
    std::string name;
    int unread1 = 0, unread2 = 0;
};
struct CastleData {
    std::string siege;                // today's, as a coloured text
    std::vector<std::string> holders; // of its posts; the first is its lord
    std::string guild;                // that holds it
    std::string defender;             // the same beside the awards, where it may stay empty
    std::array<std::string, 2> packets;
    std::vector<int> awards;       // how many each holder has
    std::vector<CastleLord> lords; // the same holders, to look at
    // Since servers were merged: the guilds of the first war, and of those who defend
    std::vector<std::string> firstWar, defence;
};
