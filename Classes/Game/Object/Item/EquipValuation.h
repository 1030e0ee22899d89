// What a piece of equipment is worth: one number, so that pieces can be compared.
#pragma once
#include "Game/Object/Item/Item.h"

// Job 0 counts nothing; with other jobs than 1 to 3, without a template or while the tables load, the score is 0. A
// strength above 0 takes the place of the piece's own.
class CEquipValuation {
public:
    int GetEquipValuation(const ItemRow& item, int job, int strength = 0) const;
    // As if the strength and the lines of another piece had been moved to it.
    int GetEquipValuationAttrMove(const ItemRow& item, const ItemRow& source, int job, int strength = 0) const;
    int GetEquipValuationByTemp(int tid, int job, int circle, int strength,
                                std::span<const ItemLine> previewed = {}) const;
    static float GetAttribEquipValuation(int attribute, int job); // how much one point of it counts
};

CEquipValuation* EquipValuationSystem();

int GetPowerNum(); // the factor of all scores
