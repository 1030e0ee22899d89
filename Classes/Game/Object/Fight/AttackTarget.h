// Whom the own player turns to at the touch of a button.
#pragma once

int GetAttackTargetID();                    // the nearest one to strike, or -1; who is out to fight prefers players
int NextPlayerTarget(std::vector<int>& by); // the nearest player who hasn't had his turn; then they begin anew
