// The own player, as far as the rooms below ask for him.
#pragma once

int HeroRoleID(); // 0: he isn't in the game yet
