#include "ForgingOperation.h"

namespace {

constexpr SMake kMakes[] = {
    {MAKE_Upgrade, FORGING_Upgrade, true},
    {MAKE_Strengthen, FORGING_Strengthen, true},
    {MAKE_Identify, FORGING_Identify, true},
    {MAKE_Circle, FORGING_Circle, false},
    {MAKE_Wings, FORGING_Wings, true},
    {MAKE_SkillBook, FORGING_Make, true},
    {MAKE_Stone, FORGING_Stone, true},
    {MAKE_FusedStone, FORGING_FusedStone, true},
    {MAKE_Material, FORGING_Make, false},
    {MAKE_Bead, FORGING_Make, true},
    {MAKE_Medal, FORGING_Make, false},
    {MAKE_MoveFashion, FORGING_MoveFashion, true, 72, 77},
    {MAKE_MoveFootprint, FORGING_MoveFootprint, false, 73, 77},
    {MAKE_MoveSpecial, FORGING_MoveSpecial, true, 74, 77},
    {MAKE_MoveStrength, FORGING_MoveStrength, false, 76, 78},
    {MAKE_ReplacePhantom, FORGING_ReplacePhantom, false},
    {MAKE_ReplaceStone, FORGING_ReplaceStone, false},
    {MAKE_ClearSpecial, FORGING_ClearSpecial, true},
};

struct SIngots {
    int code, choice;
};
constexpr SIngots kIngots[] = {{FORGING_Upgrade, 1},
                               {FORGING_Strengthen, 1},
                               {FORGING_Identify, 0},
                               {FORGING_Wash, 0},
                               {FORGING_Wings, 1},
                               {FORGING_Circle, 0},
                               {FORGING_Make, 3},
                               {FORGING_Stone, 1},
                               {FORGING_MoveSpecial, 0},
                               {FORGING_ClearSpecial, 0},
                               {FORGING_StrengthenPhantom, 1},
                               {FORGING_StrengthenWings, 1},
                               {FORGING_UpgradeFootprint, 1},
                               {FORGING_MoveFashion, 0},
                               {FORGING_FusedStone, 1},
                               {FORGING_MoveStrength, 0}};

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
