"""Events that name the best. The guilds' wars stand in Castle.py."""
from Event import RANKING
from Feature import *


@asked
def GetCombineDaysAwardName():
    return [(ordeal, ['阿木', '小青', '侠客']) for ordeal in (2, 3, 4)],


@asked
def AppstoreGetChrageRanking():
    return [name for _, name, _ in RANKING],
