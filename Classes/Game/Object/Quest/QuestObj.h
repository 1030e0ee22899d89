// The quests of the player.
#pragma once

class CQuestObj {
public:
    static void Release();
};
