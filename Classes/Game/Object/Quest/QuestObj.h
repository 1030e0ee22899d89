// The quests of the player.
#pragma once
#include "Game/Object/TileGrid.h"

class CQuestObj {
public:
    struct _Target {
        enum KIND { HuntLevel = 9, Gather = 12 };
        int kind = -1;
        int id = -1; // a template, or the least level of those to hunt
        int scene = -1;
        tagPOINT tile{};
        std::string name;
    };
    int m_nID = -1;
    _Target m_Target;

    static void Release();
    static int GetHuntedMonster();            // the template that the main quest still wants hunted, or -1
    static const CQuestObj* GetQuest(int id); // null when the player doesn't have it
    static std::string ProcessContentStr(const std::string& text);         // with its marks for quests filled in
    static const CQuestObj* GetMainQuest();                                // or null
    static bool IsMainQuestRelateObj(int monster, const std::string& npc); // it waits for one of them

    // The way to a quest's goal, on this map or another. The last one is RoleData<CQuestObj::SWay>().
    struct SWay {
        int scene = 0;
        tagPOINT tile{};
        std::string name; // on whom he acts there; "Any" for whoever is near
        int quest = -1;
    };
    static void Quest_MoveTo(const SWay& way);
};
