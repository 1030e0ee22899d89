"""Achievements: how far he is, and what it brings."""
import struct

import Town
from Feature import *
from Hero import BAG

WOLVES, LEVELS, INGOTS = 1, 2, 5  # what is counted
BOUND_INGOTS, TITLE, POINTS = 7, 8, 11  # kinds of awards
ANYBODY = -1
finished, taken = {1, 2, 3, 4, 31, 135, 136, 137, *range(301, 309)}, {1, 2}
counts = {WOLVES: 0, INGOTS: hero.recharged}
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
    gifts = {gift['item']: gift['count'] for gift in table('Achievesgift.txt').values() if gift['achievement'] == id
             and gift['job'] in (ANYBODY, hero.job) and gift['sex'] in (ANYBODY, hero.sex)}
    cells = sum(not hero.count(tid) or table('ItemTemplate.txt')[tid]['stack'] == 1 for tid in gifts)
    if not hero.has_room(cells):
        send('ShowTipMsg', 256, '背包空间不足')
        return id, 0
    taken.add(id)
    for tid, count in gifts.items():
        hero.give(tid, count)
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


def count(now):
    """So often has he done things: count({WOLVES: 3}). What he reaches with that is finished."""
    counts.update(now)
    send('AchieveData', *AchieveData())
    for id, condition in table('AchieveCondition.txt').items():
        if id not in finished and condition['event'] in now and now[condition['event']] >= condition['count']:
            finish(id)


def finish(id):
    finished.add(id)
    send('strFinishAchieve', nAchieveId=id)


@Town.told.append
def deed(what, whom):
    if what == 'killed':
        count({WOLVES: counts[WOLVES] + 1})
