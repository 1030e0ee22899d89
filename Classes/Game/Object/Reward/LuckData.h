// Games of luck: the draw, the treasure hunt, and the treasure house where their prizes wait.
#pragma once
#include "ClientNet/Source/Unheard.h"

// For ingots. The prizes stand in a ring, round which a light runs.
struct PrizeDraw {
    struct Prize {
        int item = 0, count = 0;
    };
    int refreshHour = 0;     // when there will be other prizes
    std::vector<Prize> ring; // as they stand
    int freeTurns = 0;       // that he hasn't asked for yet
    std::vector<Prize> won;  // and not yet told
    std::vector<Prize> told; // the latest last
    int error = 0;           // why a turn brought none
    Waiting asked;           // for a turn that hasn't begun
    bool isDoubtful = false; // whether it has cost him a free one
    int64_t drawsSince = 0;  // the server, in milliseconds; 0: no turn has begun

    bool Pass(int item); // tells it, unless it is the last prize; whether it is
    void TellAll();

private:
    void Tell(std::span<const Prize> prizes);
};

struct TreasureHouse {
    static constexpr int kColumns = 5, kRows = 5; // of a page
    struct Goods {
        int item = -1; // -1: taken out
        int count = -1;
        int bound = 0; // 1: it is
    };
    int page = 1; // 1 to 4
    std::vector<Goods> goods;

    void TakeOut(int row, int column, int count); // both from 0
    int CellsNeeded() const;                      // in the bag, for all of it
};

struct TreasureHunt {
    std::vector<int> prizes;
    int luck = 0;      // told after each hunt, and at no other time
    int freeCells = 0; // of the treasure house
};

struct TreasureFinds {
    static constexpr bool kGoesWithLine = true;
    static constexpr size_t kMostLines = 200;
    struct Find {
        std::string who;
        int item = 0, unread = 0;
    };
    std::deque<Find> all; // everybody's, the latest last
    Waiting asked;        // for them
};
