// The quests of the player: those he has, and those that he may accept.
#pragma once
#include "Game/Object/Map/TileGrid.h"
#include "Game/Object/RoleData.h"

class CQuestObj {
public:
    struct _Target {
        // What is to be done, and what the id is then. Other kinds are the server's.
        enum KIND {
            Hunt,    // a monster
            Collect, // an item
            Meet,
            ReachLevel = 5,
            HuntLevel = 9, // the least level of those to hunt
            DoQuests,      // their type
            Gather = 12,   // a scene
            Forge = 37,    // what is done to the piece
            Tower = 41,    // a floor
            Ride,
        };
        int kind = -1, id = -1;
        int count = 0, needed = 0;
        std::string text; // what is to be done
        int scene = -1;
        tagPOINT tile{};
        std::string name; // whom or what he looks for
    };
    struct _Reward {
        int kind = -1, item = -1, count = -1; // see CObject_Quest::GetAwardInfo
        int listed = 1, shown = 1;            // unless both are set the player isn't told of it
    };
    struct SNpc { // who gives the quest, or takes it back
        int key = -1, scene = -1;
        tagPOINT tile{};
        std::string place, name;
    };
    struct SLink { // to a place, in a text
        std::string scene;
        tagPOINT tile{};
    };
    enum TYPE { Main };

    int m_nID = -1, m_nType = -1;
    std::string m_Name, m_Content;
    _Target m_Target;
    SLink m_Link; // in its content
    std::vector<_Reward> m_Rewards;
    SNpc m_Giver, m_Finisher;
    int m_nFastOver = 0;                               // above 0: whoever pays can finish it at once
    int m_nRate = 0;                                   // above 0: its quality, which multiplies the rewards
    int m_nDoubleIngots = 0, m_nDoubleBoundIngots = 0; // for which they are doubled
    bool m_bFreeFly = false;

    bool CanFinish() const { return m_Target.count >= m_Target.needed; }
    bool CanFinishAtOnce() const { return !CanFinish() && m_nFastOver > 0; }
    bool IsFreeUseFlyTo() const;

    // In the order in which they came.
    struct SLists {
        static constexpr bool kGoesWithLine = true;
        std::list<CQuestObj> held, acceptable;
    };
    static CQuestObj* GetQuest(int id);         // null when the player doesn't have it, here and below
    static CQuestObj* GetQuestByType(int type); // the one with the least id
    static CQuestObj* GetMainQuest() { return GetQuestByType(Main); }
    static CQuestObj* GetCanAcceptQuest(int id);
    static CQuestObj* GetCanAcceptQuestByType(int type); // the first
    static CQuestObj* Find(int id);                      // among both
    static int CanFinishQuestID();                       // the first that he may hand in, or -1
    static void Changed();                               // tells the windows of them

    static int GetHuntedMonster(); // the template that the main quest still wants hunted, or -1
    static bool IsMainQuestRelateObj(int monster, const std::string& npc); // it waits for one of them

    // The marks in texts of quests are for other eyes: without them, but for the names that they hold. A text of
    // nothing else stays.
    static std::string ProcessContentStr(const std::string& text);
    static std::string ProcessContentStr(const std::string& text, SLink& link); // and takes out the link
    static std::vector<std::string> GetNPCDialogueStr(std::string_view text);   // the pieces of what an NPC says

    // The way to a quest's goal, on this map or another. The last one is RoleData<CQuestObj::SWay>().
    struct SWay {
        int scene = 0;
        tagPOINT tile{};
        std::string name; // on whom he acts there; "Any" for whoever is near
        int quest = -1;
        bool mayFly = true; // the notice that he walks offers it
    };
    static void Quest_MoveTo(const SWay& way);
    static void GoOnTo(const SWay& way);                    // in the middle of what he does
    static void Quest_FlyTo(const SWay& way, int kind = 1); // he teleports there, if he may
    SWay NextWay() const;                                   // to what he has to do next for it
    static void OnGoTo(int quest);                          // he walks there
    static void OnFreeFlyTo(int quest);                     // he teleports there
    static bool IsOperationUI(int quest, bool onlyAsk);     // it is done in a window, which opens unless one only asks
};

// The quest that the NPC he talks with offers, or takes back.
struct QuestTarget_Reward {
    CQuestObj quest;
    bool hasRate = false; // its quality can be refreshed
};

struct QuestRate {
    int quest = -1, rate = 0; // the last one that the server has told
};

// What it costs to finish a quest at once.
struct FastOverQuest {
    int ingots = 0;
    int unread1 = 0, unread2 = 0;
    int quest = -1;
};

bool CanUseFlyTo(bool tell); // whether the own player may teleport; if not, he can be told why
