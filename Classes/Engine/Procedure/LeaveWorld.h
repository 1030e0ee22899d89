// Every way out of the game world.
#pragma once

// The player has left by himself: the connection that ends with it is no loss. Until a character is chosen again.
inline bool SYSTEM_STATE_BREAK_FLAG = false;

// Windows close without being asked, his settings are saved, and nothing remains of the character.
void LeaveWorld();
void OnHeroLoginBack(); // to the login window
