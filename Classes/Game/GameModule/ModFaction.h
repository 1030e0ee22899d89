// Guilds and the castle they fight for.
#pragma once

class CModFaction {
public:
    int Request_EventRecord(int page, int lines);
};
CModFaction* ModFaction();
