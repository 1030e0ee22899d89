// How far the player has climbed the first tower. Its floors lie in the order of their table, six to a chapter.
#pragma once

struct _DBC_PATA;

inline constexpr int kFloorsOfChapter = 6;
bool IsPassed(const _DBC_PATA& floor);
bool MayEnter(const _DBC_PATA& floor);
int OpenChapters(int reached, int floors); // a chapter that is passed opens the next one
