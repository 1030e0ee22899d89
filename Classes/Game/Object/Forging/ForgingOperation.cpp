#include "ForgingOperation.h"

namespace {

constexpr SMake kMakes[] = {
    {MAKE_Upgrade, FORGING_Upgrade, true},
    {MAKE_Strengthen, FORGING_Strengthen, true},
    {MAKE_Identify, FORGING_Identify, true},
    {MAKE_Circle, FORGING_Circle, false},
    {MAKE_Wings, 5, true},
    {MAKE_SkillBook, 8, true},
    {MAKE_Stone, 9, true},
    {MAKE_FusedStone, 22, true},
    {MAKE_Material, 8, false},
    {MAKE_Bead, 8, true},
    {MAKE_Medal, 8, false},
    {MAKE_MoveFashion, 21, true, 72, 77},
    {MAKE_MoveFootprint, 20, false, 73, 77},
    {MAKE_MoveSpecial, 11, true, 74, 77},
    {MAKE_MoveStrength, 23, false, 76, 78},
    {MAKE_ReplacePhantom, 13, false},
    {MAKE_ReplaceStone, 10, false},
    {MAKE_ClearSpecial, 12, true},
};

struct SIngots {
    int code, choice;
};
constexpr SIngots kIngots[] = {{1, 1},  {2, 1},  {3, 0},  {4, 0},  {5, 1},  {6, 0},  {8, 3},  {9, 1},
                               {11, 0}, {12, 0}, {17, 1}, {18, 1}, {19, 1}, {21, 0}, {22, 1}, {23, 0}};

} // namespace

int IngotChoice(int code)
{
    const auto* found = std::ranges::find(kIngots, code, &SIngots::code);
    return found == std::end(kIngots) ? -1 : found->choice;
}

const SMake& MakeOf(int id)
{
    static constexpr SMake none{};
    const auto* found = std::ranges::find(kMakes, id, &SMake::id);
    return found == std::end(kMakes) ? none : *found;
}
