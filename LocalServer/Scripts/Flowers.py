"""Flowers: a neighbour sends some."""
from Feature import *


@window
def AcceptPresentState():
    send('SendPlayerFlower', 5001, '阿木', 5001, 9, 1, '祝你一路平安。', 0)


@asked
def SendPlayerFlower(giver, to, id, code, message, for_ingots, anonymous):
    return 0, giver, hero.role, code, 1, message, anonymous
