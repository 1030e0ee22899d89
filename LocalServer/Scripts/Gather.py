"""A root beside the way: it takes three seconds to dig out, unless he goes away, and it grows again."""
import Town
from Feature import *

ROOT, MEDICINE = 3101, 3203
digs = 0  # counted, so that one that was broken off gives nothing


@entered
def grow():
    send('GatherMonster', 9, 0, ROOT, '人参', 24, 24, 9, 0, 0, 1, 0, 1, *[0] * 9)


@asked
def StartGather(plant):
    global digs
    digs += 1
    later(3, dug, digs)
    return '采集', 0, 3000


@Town.told.append
def stops(deed, whom):
    global digs
    digs += deed in ('went', 'came')
    if deed == 'came':
        grow()


def dug(dig):
    if dig == digs:
        send('ViewRemoveSorvanObj', ROOT)
        hero.give(MEDICINE)
        later(20, grow)
