"""Achievements: how far he is, and what it brings."""
import struct

import Town
from Feature import *

WOLVES, LEVELS = 1, 2  # what is counted
BOUND_INGOTS, TITLE, POINTS = 7, 8, 11  # kinds of awards
finished, taken = {1, 2, 3, 4, 31, 135, 256}, {1, 2}
counts = {WOLVES: 0}
titles, worn = 0, -1
own(finished=set(), taken=set(), counts={WOLVES: 0}, titles=0, worn=-1)


@entered
def achievements():
    send('AchieveData', *AchieveData())
    send('Titles', *Titles())


@asked
def AchieveData():
    bits = sum(1 << 2 * id for id in finished) | sum(2 << 2 * id for id in taken)
    return bits.to_bytes(256, 'little'), b''.join(struct.pack('<hxxi', event, count) for event, count in {**counts, LEVELS: hero.level}.items())


@asked
def AchieveAwards(id):
    global titles
    if id not in finished or id in taken:
        return id, 0
    taken.add(id)
    for award in table('AchieveAward.txt').values():
        if award['achievement'] == id and award['kind'] == BOUND_INGOTS:
            hero.earn(bound_ingots=award['count'])
        elif award['achievement'] == id and award['kind'] == POINTS:
            hero.earn(achieve_points=award['count'])
        elif award['achievement'] == id and award['kind'] == TITLE:
            titles |= 1 << award['value']
            send('Titles', *Titles())
    return id, 1


@asked
def Titles():
    return titles.to_bytes(32, 'little'), worn


@asked
def SetTitle(title):
    global worn
    worn = title


@Town.told.append
def deed(what, whom):
    if what != 'killed':
        return
    counts[WOLVES] += 1
    send('AchieveData', *AchieveData())
    for id, condition in table('AchieveCondition.txt').items():
        if condition['event'] == WOLVES and condition['count'] == counts[WOLVES]:
            finished.add(id)
            send('strFinishAchieve', nAchieveId=id)
