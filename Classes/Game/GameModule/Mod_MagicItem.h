// Magic weapons and magic beads.
#pragma once

class CMod_MagicItem {};
CMod_MagicItem* ModMagicItem();
