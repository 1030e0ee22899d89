// The quests of the player.
#pragma once

class CQuestObj {
public:
    static void Release();
    static int GetHuntedMonster();            // the template that the main quest still wants hunted, or -1
    static const CQuestObj* GetQuest(int id); // null when the player doesn't have it
    static std::string ProcessContentStr(const std::string& text); // with its marks for quests filled in
};
