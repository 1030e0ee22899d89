// The treasure house.
#pragma once

class CModTreasure {};
CModTreasure* ModTreasure();
