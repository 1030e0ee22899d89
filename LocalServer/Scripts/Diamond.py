"""Soul stones that are set into what he and his companions wear."""
from dataclasses import astuple

from Feature import *
from Hero import STONES, Item

HIS, HEROES = 0, 1
PLAIN, FULL_GROWN = 3205, 3208
set_in = {HIS: {0: [PLAIN, 3206, FULL_GROWN, 0, 0], 1: [3207, 0, 0, 0, 0]}, HEROES: {0: [3206, 3207, 0, 0, 0]}}
own(set_in={HIS: {}, HEROES: {}})
hero.carries(PLAIN, 3206, 3207, bag=STONES)


def tell(owner, *slots):
    send('UpdateDiamondData', owner, [(slot, *set_in[owner][slot]) for slot in slots])
    power = 80 * sum(stone > 0 for stones in set_in[owner].values() for stone in stones)
    hero.change(**{('stone_power', 'heroes_stone_power')[owner]: power})


@entered
def stones():
    send('SyncDiamonBag', 0, [astuple(item) for item in hero.bags[STONES]])
    for owner, slots in set_in.items():
        tell(owner, *slots)


@asked
def TakeOnDiamond(owner, slot, hole, id, character):
    if stone := hero.find(id):
        set_in[owner].setdefault(slot, [0] * 5)[hole] = stone.tid
        hero.remove(stone)
        tell(owner, slot)


@asked
def TakeOffDiamond(owner, slot, hole):
    hero.last_item += 1
    hero.put(Item(hero.last_item, set_in[owner][slot][hole]), STONES)
    set_in[owner][slot][hole] = 0
    tell(owner, slot)


@asked
def UpgradeDiamond(owner, slot, hole):
    if hero.pay(coins=1_000):
        set_in[owner][slot][hole] = FULL_GROWN
        tell(owner, slot)


@asked
def GetOtherDiamondData(name, owner):
    return owner, [(slot, *stones) for slot, stones in set_in[owner].items()]


@window
def StoneStore():
    """More than are in view, and three that can become a better one."""
    for tid in [3540] * 3 + [3206, 3207] * 9:
        hero.give(tid)
