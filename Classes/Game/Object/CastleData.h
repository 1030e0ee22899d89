// The castle that guilds fight for.
#pragma once

struct CastleData {
    std::string siege;                // today's, as a coloured text
    std::vector<std::string> holders; // of its posts; the first is its lord
    std::string guild;                // that holds it
    std::string defender;             // the same beside the awards, where it may stay empty
    std::array<std::string, 2> packets;
};
