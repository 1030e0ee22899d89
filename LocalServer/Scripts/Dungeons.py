"""Dungeons and bosses, and the time by which they open."""
import time
from datetime import date

import Tower
import Town
from Feature import *

OPENED = date.today().toordinal() - 11  # this server, twelve days ago
GONE, KILLED, COMES, THERE = range(4)
BOSSES = (3, THERE), (2, KILLED)  # their templates, and how they are
LAIR, ICE_CAVE = 2, 23  # scenes
HELD = {LAIR: '狼窝'} | {row['dungeon']: row['name'] for row in table('GuajiFuben.txt').values()}  # by a wolf each
awaited = False  # the awards of the one in which he is
offers = False  # and he has to choose them
entered_today = 0
own(awaited=False, offers=False, entered_today=0)
ahead = 0  # seconds by which a game master has changed the time


def open_day():
    return date.fromtimestamp(time.time() + ahead).toordinal() - OPENED + 1


@asked
def SysServerTime():
    now = time.localtime(time.time() + ahead)
    return now.tm_year, now.tm_mon, (now.tm_wday + 1) % 7, now.tm_mday, now.tm_hour, now.tm_min, now.tm_sec, open_day(), 0


@asked
def GetWorldCultureInfo():
    opened = date.fromordinal(OPENED)
    return 42, opened.year, opened.month, opened.day


@asked
def GetBossInfo():
    return 0, [(boss, '', state, '', 0, 0, '白眉老人', '', 3, 40, 100) for boss, state in BOSSES]


@asked
def GetFubenTimes():
    return 0, [(LAIR, entered_today, 3), (ICE_CAVE, 0, 1)]


@Town.offers.append
def offer(whom):
    """The farmer knows where the wolves live."""
    if whom == Town.ELDER + 2:
        yield f'<#B狼窝({entered_today}/3) @readyEnterFB,{LAIR}>'


def enters(whom, scene):
    global entered_today
    if entered_today >= 3:
        return '$嘘，它们都睡着了！\\<#BL离开 @bye>'
    entered_today += 1
    EnterGuaJiFuBen(LAIR)


Town.answers['readyEnterFB'] = enters


@window
def FuBenAwardState():
    """He may take them twice, for some ingots."""
    global offers
    offers = True
    send('GetFunbenCompletedAwards', 0, [(0, 3203, 2, 0, 0, 0), (0, 3011, 1, 1, 3, 1)], [(15, 0, 20)])


@asked
def GetFunbenCompletedAwards(times):
    global offers
    if offers and (times == 1 or hero.pay(ingots=20)):
        offers = False
        hero.give(3203, 2 * times)
        return 1, [], []


@window
def CoronaState():
    """Eight prizes, of which the third is drawn."""
    Tower.wheel(LAIR, [(0, tid, 1 + (n + 1) % 3) for n, tid in enumerate((335, 342, 360, 3510, 3512, 731, 3205, 3514))], 3)


@asked
def FastFinishActive(activity, times, name):
    if hero.pay(ingots=10 * activity * times):
        return 1


@asked
def EnterGuaJiFuBen(dungeon):
    global awaited
    awaited = True
    hero.appear(dungeon, HELD[dungeon], dungeon=1)
    Town.wolf_comes()


@Town.told.append
def deed(what, whom):
    global awaited
    if what == 'killed' and awaited and hero.scene in HELD:
        awaited = False
        FuBenAwardState()


@asked
def ExitFuBen():
    Town.travels(1, *Town.ENTRY)
