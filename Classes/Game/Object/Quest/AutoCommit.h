// Whether a finished main quest leads the player to whom he hands it in: as he has set it, for all his characters,
// until the game ends.
#pragma once

inline bool g_bAutoCommitQuest = true;
inline bool IsAutoCommitQuest() { return g_bAutoCommitQuest; }
inline void SetAutoCommitQuest(bool on) { g_bAutoCommitQuest = on; }
