"""The ranking by combat power."""
from Feature import *


@window
def CombatRankState():
    send('GetCombatRanking', 1, 1, [(n, f'侠客{n}', n % 3 + 1, 1000 - n, n) for n in range(1, 101)])
