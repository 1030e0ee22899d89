// Quests.
#pragma once

class CModQuest {
public:
    // ModQuest.cpp
    int Request_PackageGetAwards(int package);

    // ModQuestEscort.cpp
};
CModQuest* ModQuest();
