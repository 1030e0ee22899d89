"""A princess who travels for the guild: members bring her to the farmer. The elder knows who waits."""
import time
from itertools import cycle

import Guild
import Town
from Feature import *

PRINCESSES = '圣尊公主', '御国公主', '尊皇公主', '护国公主', '梦蕾公主'
GOES_ON, DONE, REFUSED = 1, 2, 3
ELDER, FARMER = 0, 2
MOST_REFRESHES, MOST, PRICE = 5, 2, 20
following = cycle((2, 3, 1, 4, 2, 5))
rank, refreshes, done, under_way = 1, 0, 0, False
own(rank=1, refreshes=0, done=0, under_way=False)


def awards():
    double = 1 + (time.localtime().tm_hour >= 22)
    return [(2, 0, 1_200 * rank * double), (5, 0, 800 * rank * double)]


def offer():
    send('DartAdvUIInfo', 1, 0, 1, PRINCESSES[rank - 1], refreshes, MOST_REFRESHES, MOST, done, awards(), 1, '农夫', 0, 0, 0)


def refreshed(wanted):
    global rank, refreshes
    if refreshes < MOST_REFRESHES:
        refreshes += 1
    elif not hero.pay(ingots=PRICE):
        return send('DartAdvResult', REFUSED)
    rank = next(following)
    send('DartAdvResult', DONE if rank >= wanted else GOES_ON)
    offer()


def starts():
    global done, under_way
    if done < MOST:
        done, under_way = done + 1, True
        _, name, x, y = Town.VILLAGE[FARMER]
        send('DartAdvBaseInfo', 1, x, y, PRINCESSES[rank - 1], 600, '护送公主', name)
        send('DartAdvLeftTimeAndAward', 600, awards())


def arrives(deed, whom):
    """Whoever has left the guild meanwhile gets nothing."""
    global under_way
    under_way = under_way and bool(Guild.own_guild)
    if under_way and (deed, whom) == ('talked', Town.ELDER + FARMER):
        under_way = False
        hero.earn(coins=800 * rank)
        Guild.contribute(10 * rank)
        send('DartOver')


Town.told.append(arrives)
Town.offers.append(lambda whom: ['<#B护送公主 @princess>'] if whom == Town.ELDER + ELDER and Guild.own_guild else [])
Town.answers['princess'] = lambda whom: offer()


@window
def FactionEscortBelleState():
    offer()
