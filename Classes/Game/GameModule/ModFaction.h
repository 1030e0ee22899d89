// Guilds and the castle they fight for.
#pragma once

class CModFaction {
public:
    // ModFaction.cpp
    int Request_EventRecord(int page, int lines);

    // ModFactionBoss.cpp

    // ModFactionBuild.cpp

    // ModFactionCastle.cpp

    // ModFactionDepot.cpp

    // ModFactionEscort.cpp

    // ModFactionExpedition.cpp

    // ModFactionIncense.cpp

    // ModFactionList.cpp

    // ModFactionMoney.cpp

    // ModFactionOld.cpp

    // ModFactionTalk.cpp

    // ModFactionUnion.cpp

    // ModFactionWelfare.cpp
};
CModFaction* ModFaction();
