"""The wheel of an event. Each thing comes in its turn, and waits in the treasure house."""
import Luck
from Event import THINGS
from Feature import *

DRAWS, PRICE = 25, 20
PRIZES = [(n, item, 1 + n % 3, 0, 0, 0) for n, item in enumerate((*THINGS, 731, 991, 1101, 3301, 3304, 3130))]
draws, next_prize, order = DRAWS, 0, 1
own(draws=DRAWS, next_prize=0, order=1)


@asked
def SendTransferInfo():
    return 1, 0, PRICE, draws, 3600, PRIZES[::order]


@asked
def SendTransferFlashInfo():
    global order
    order = -order
    return PRICE, PRIZES[::order]


@asked
def SendTransferLottery(count):
    global draws, next_prize
    won = []
    if count <= draws and hero.pay(ingots=PRICE * count):
        won = [PRIZES[(next_prize + n) % 12] for n in range(count)]
        draws, next_prize = draws - count, next_prize + count
    Luck.store.extend([item, number, 0] for _, item, number, *_ in won)
    send('SendTransferLottery', 0, won)
    send('SendTransferInfo', *SendTransferInfo())
