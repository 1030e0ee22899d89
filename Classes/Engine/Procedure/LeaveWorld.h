// Every way out of the game world.
#pragma once

// The player has left by himself: the connection that ends with it is no loss. Until a character is chosen again.
inline bool SYSTEM_STATE_BREAK_FLAG = false;

// Windows close without being asked, and nothing remains of the character. His settings are saved, unless they may
// still be the last one's.
void LeaveWorld(bool save = true);
void OnHeroLoginBack(); // to the login window
