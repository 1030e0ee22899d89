"""The wheel of an event."""
from Event import THINGS
from Feature import *

PRIZES = [(n, THINGS[n % 6], 1 + n % 3, 0, 0, 0) for n in range(12)]


@asked
def SendTransferInfo():
    return 1, 0, 20, 5, 3600, PRIZES


@asked
def SendTransferFlashInfo():
    return 20, PRIZES[::-1]


@asked
def SendTransferLottery(draws):
    won = PRIZES[:draws]
    for _, item, count, *_ in won:
        hero.give(item, count)
    return 0, won
