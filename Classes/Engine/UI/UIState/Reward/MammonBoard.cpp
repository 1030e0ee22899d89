#include "MammonBoard.h"

#include "Engine/Base/Records/Luck.h"

int GetIndexByRowCol(int row, int column)
{
    const bool isThere = row >= 0 && row < kMammonRows && column >= 0 && column < kMammonColumns;
    return isThere ? row * kMammonColumns + column + 1 : -1;
}

// Steps beside the board don't count.
MammonWay CreatePath(int way)
{
    constexpr size_t most = 45;
    MammonWay steps;
    if (way < 1 || way > 3) return steps;
    for (const auto& line : Rows<_DBC_MAMMON_PATH>()) {
        const auto& step = line.ways[way - 1];
        if (step.row < 0 || steps.size() == most) break;
        const int cell = GetIndexByRowCol(step.row, step.column);
        if (cell > 0) steps.push_back({cell, step.event < 0 ? 1 : int(step.event)});
    }
    return steps;
}

int GetModelDir(const MammonWay& way, int step)
{
    enum { Up = 0, Right = 2, Down = 4, Left = 6 };
    if (step < 0 || step + 1 >= int(way.size())) return -1;
    const int here = way[size_t(step)].cell - 1, next = way[size_t(step) + 1].cell - 1;
    if (here == next) return -1;
    if (here / kMammonColumns == next / kMammonColumns) return next > here ? Right : Left;
    return next > here ? Down : Up;
}

std::vector<ModelPath> GetMovePath(const MammonWay& way, int step, int moves)
{
    std::vector<ModelPath> path;
    for (int n = step; n < step + moves; ++n) {
        const int direction = GetModelDir(way, n);
        if (path.empty() || path.back().direction != direction) path.push_back({0, direction});
        ++path.back().count;
    }
    return path;
}

void CMammonDice::Roll()
{
    constexpr int slowest = 400;
    m_Phase = Runs;
    m_Point.Start(m_Point.cell, slowest);
}

void CMammonDice::Step(int64_t now)
{
    constexpr int faster = -50, fastest = 50, slower = 10, slow = 300, target = 5;
    if (m_Phase == Rests || !m_Point.Step(now, m_Phase == Runs ? faster : slower)) return;
    if (m_Phase == Runs && m_Point.wait <= fastest)
        m_Phase = Slows;
    else if (m_Phase == Slows && m_Point.wait > slow && m_Point.cell == target)
        m_Phase = Rests;
}
