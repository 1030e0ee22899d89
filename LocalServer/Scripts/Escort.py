"""Escorts: a beauty who wants to go to the farmer. Another one may come instead, now fairer, now plainer."""
from itertools import cycle

from Feature import *

import GuildEscort
import Town

BELLES = '水琉璃', '清雅妃', '梦瑶姬', '霓裳公主', '金翼艳后'
GOES_ON, DONE, REFUSED = 1, 2, 3
FREE, MOST, PRICE, CARD_PRICE = 5, 3, 20, 30
FARMER = 2
following = cycle((2, 1, 3, 2, 4, 1, 5, 1))
quality, free, done, under_way = 1, FREE, 0, False
own(quality=1, free=FREE, done=0, under_way=False)


def awards():
    return [(2, 0, 900 * quality), (5, 0, 500 * quality)]


def offer():
    send('OpenDartUI', 0, 0, quality, BELLES[quality - 1], free, FREE, MOST, done, awards(), 1, '农夫', 0)


@window
def EscortBelleState():
    offer()


@asked
def FreshAdvDart(_, kind, guild, mode, wanted):
    """The answer takes its time."""
    later(0.7, GuildEscort.refreshed if guild else refreshed, wanted)


def refreshed(wanted):
    global quality, free
    if free:
        free -= 1
    elif not hero.pay(ingots=PRICE):
        return send('FreshDartResult', REFUSED)
    quality = next(following)
    send('FreshDartResult', DONE if quality >= wanted else GOES_ON)
    offer()


@asked
def StartAdvDart(_, kind, guild, card):
    """A card that he hasn't got is paid for."""
    global done, under_way
    if guild:
        GuildEscort.starts()
    elif done < MOST and (not card or hero.pay(ingots=CARD_PRICE)):
        done, under_way = done + 1, True
        goes()


@entered
def goes():
    """Also after a lost line."""
    if under_way:
        _, name, x, y = Town.VILLAGE[FARMER]
        send('DartActiveInfo', 0, BELLES[quality - 1], quality, 1, x, y, name, 600, '护送美女', awards())


def arrives(deed, whom):
    global under_way
    if under_way and (deed, whom) == ('talked', Town.ELDER + FARMER):
        under_way = False
        hero.earn(coins=500 * quality)
        send('DartOver')


Town.told.append(arrives)


@window
def ServerMsgBoxState():
    send('MessageBox', 7, '继续护送吗？', ['继续/GoonApplyDart', '放弃/'], 15, 3, 0, '', 0, 0, 0, 0)
