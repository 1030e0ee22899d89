// Quests. Response_… asks the server, too, as Request_… does.
#pragma once
#include "Game/Object/Quest/QuestObj.h"

// To finish a quest at once: what it costs, and with how much of its reward.
enum FASTOVER { FASTOVER_Ask = -1, FASTOVER_Once = 1, FASTOVER_Twice = 2 };

class CModQuest {
public:
    // ModQuest.cpp
    int Request_GetCanAcceptQuestInfo(int quest); // unless its text is known
    int Response_CompleteQuest(int quest, int reward);
    int Response_GiveUpQuest(int quest);
    int Response_CanRevQuest();
    int RequestFastOverQuest(int quest, FASTOVER award);
    int Request_QuestFastFly(const CQuestObj::SWay& way, int kind); // -1: he may not
    int Request_PackageGetAwards(int package);
    int Request_RefreshQuestRate(int quest, int rate);
    int Request_RefreshQuestRateByType(int quest, int type, int rate);
    int Request_GetQuestRate(int quest);
    int Request_RefreshQuestResult(const std::string& answer);
    int Request_AddSpecialQuestTarget(int a, int b, int c, int d);
    int Request_SpecialQuest(int quest);
    int QuestCustomRequire(int a, int b);

    // ModQuestEscort.cpp
    int Request_FreshAdvDart(bool guild, int mode, int quality); // mode 2: until it is of that quality
    int Request_StartAdvDart(bool guild, int card = 0);          // an item that doubles what it brings
};
CModQuest* ModQuest();
