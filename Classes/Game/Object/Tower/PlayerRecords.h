// What the own player has done in towers, each as RoleData<CPataData>().
#pragma once
#include "ClientNet/Source/JsonRecords.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

// The first tower.
struct CPataData {
    int rank = 0, points = 0;
    int usedTimes = 0, allTimes = 0;    // today
    std::map<int, std::string> masters; // by floor
    std::array<strPataRankItem, 5> ranking;
    Waiting buys; // more times
};

// The second one.
struct CPata2Data {
    static constexpr int kLayers = 120;
    int points = 0, pointsLevel = 0;
    int leftTimes = 0, mostTimes = 0;
    int leftRefreshes = 0, nextRefresh = 0;
    int nextLayer = 0;   // he stands there; behind the last one when he has won it
    int passedLayer = 0; // the highest
    bool sweeping = false;
    std::string sweepLog;      // as rich text, until he begins anew from below
    bool callsUnasked = false; // partners, for ingots: the player doesn't want to be asked again
    std::vector<strPata2Partner> partners;
    std::vector<strPata2AwardItem> cards;

    int Layer() const { return std::clamp(nextLayer, 0, kLayers); }
};

// What he is told of a fight there.
inline NOTICE Told(const strPata2ChallengeResult& fight) { return NOTICE(fight.isChallengeWin != 0 ? 103 : 104); }

using CPassFbAward = std::vector<strPataFbAwardItem>;

// The first tower, cleared again and again without the player.
struct CSaoDangData {
    enum STATE { Never, Sweeping, Finished };
    STATE state = Never;
    int floor = 0, times = 0;
    Countdown left;                     // while it runs
    std::vector<CPassFbAward> awards;   // of each time; they stay until the next one begins
    int shownAwards = 0;                // the window shows those behind, which were bought at once
    int nextFloor = 0, nextTimes = 0;   // that he is choosing
    int askedFloor = 0, askedTimes = 0; // that the server may begin any moment; 0: none

    void Init(int floorID, const CPataData& tower); // he may choose another one
    int NextSeconds() const { return nextTimes * 300; }
    void Ask();
    void Begin(int seconds);          // the server has said so
    void End(const CPataData& tower); // the same floor can be swept again
    // As rich texts, with a last entry for what is still going on.
    std::string getOneLogInfo(int index, bool sweeping) const;
    std::string getLogInfo(bool sweeping) const;
    std::string getAllAward() const; // summed up
};

// The stages of a dungeon.
struct strCopyInfo {
    int stage = 0;
    int open = 0; // not 0: he may enter
    int value = 0, value1 = 0, value2 = 0;
};
struct CopyList {
    std::vector<strCopyInfo> stages;
};

// What a passed dungeon gives: one of them, which the server has drawn already.
struct PassAward {
    int dungeon = 0;
    int drawn = 0; // from 1
    CPassFbAward items;
    bool waits = false; // to be claimed
};
void ReceivePassAward(PassAward award); // a wheel shows it
void ClaimPassAward();                  // once

// Questions that the player does not want to be asked again. Nobody reads them here: IsNoShowAgain in UITexts.h knows
// it of each question.
enum REMEMBER_SELECT : int {
    REMEMBER_Pata2Practice = 11,
    REMEMBER_Pata2Challenge = 12,
};
class CRememberSelect {
public:
    void Remember(REMEMBER_SELECT choice, bool on)
    {
        if (size_t(choice) < m_Choices.size()) m_Choices[choice] = on;
    }
    bool IsRemember(REMEMBER_SELECT choice) const { return size_t(choice) < m_Choices.size() && m_Choices[choice]; }
    void Release() { m_Choices = {}; }

private:
    std::array<bool, 256> m_Choices{};
};
