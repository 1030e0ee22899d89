// Quests.
#pragma once

class CModQuest {
public:
    int Request_PackageGetAwards(int package);
};
CModQuest* ModQuest();
