// Every way out of the game world and back to the login window.
#pragma once

void OnHeroLoginBack(); // saves, closes all windows, empties what belongs to the game
