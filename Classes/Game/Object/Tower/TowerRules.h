// How far the player has climbed. The floors of the first tower lie in the order of their table, six to a chapter; the
// second one has layers, in sections.
#pragma once

struct CPata2Data;
struct _DBC_PATA;
struct _DBC_PATA2;

inline constexpr int kFloorsOfChapter = 6;
bool IsPassed(const _DBC_PATA& floor);
bool MayEnter(const _DBC_PATA& floor);
int OpenChapters(int reached, int floors); // a chapter that is passed opens the next one

int OpenSections(int passedLayer);
// The highest first, five beyond the next one.
std::vector<const _DBC_PATA2*> ListedLayers(int section, int passedLayer);

// Beside a fight for the next layer.
enum class LAYER_OFFER { None, Refresh, Sweep, StopSweep };
LAYER_OFFER OfferOf(const CPata2Data& tower);
