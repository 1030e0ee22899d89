// The rules of the board game: where its ways lead, and how its dice rolls.
#pragma once
#include "Engine/UI/RunningLight.h"

constexpr int kMammonRows = 12, kMammonColumns = 11; // rows count downwards
int GetIndexByRowCol(int row, int column);           // of a cell, from 1; -1: there is none

struct MammonStep {
    int cell = 0, event = 0;
};
using MammonWay = std::vector<MammonStep>;
MammonWay CreatePath(int way); // 1 to 3

int GetModelDir(const MammonWay& way, int step); // to the next one, as characters look; -1: there is none

// So many steps the same way.
struct ModelPath {
    int count = 0, direction = 0;
    bool operator==(const ModelPath&) const = default;
};
std::vector<ModelPath> GetMovePath(const MammonWay& way, int step, int moves);

// It rolls fast, then slower and slower, until it shows a five.
class CMammonDice {
public:
    void Roll();
    void Step(int64_t now);
    bool Rolls() const { return m_Phase != Rests; }
    int Point() const { return m_Point.cell; }

private:
    enum PHASE { Rests, Runs, Slows } m_Phase = Rests;
    RunningLight m_Point{.cells = 6};
};
