"""What he has learnt and placed on his wheel, his rage, and what helps him for a time."""
from functools import partial

from Feature import *

import Bag
import Town

POTION = 3203
ITEM, SKILL = 1, 2
EXPERIENCE = 64
ULTIMATE = 56, 57, 58
RAGE, MOST_RAGE = 84, 100
REBORN_FROM = 40  # a level

knows = {1: [3, 4, 5, 8, 10, 14, 56], 2: [5, 7, 10, 12, 57], 3: [5, 10, 20, 58]}  # by job
levels = {3: 2, 8: 2, 56: 1}  # others begin with 1
experience = {4: 30}
wheel = {0: (ITEM, POTION), 1: (SKILL, 3), 2: (SKILL, 4), 3: (SKILL, 8), 4: (SKILL, 10), 6: (SKILL, 5)}
rage = 0
own(knows=knows, levels={}, experience={}, wheel=wheel, rage=0)


@entered
def skills():
    if not hero.count(POTION):
        hero.give(POTION, 5)
    send('Skill_List', Skill_List())
    others = [(SKILL, skill) for skill in knows[hero.job] if skill not in ULTIMATE and (SKILL, skill) not in wheel.values()]
    for cell in [cell for cell, (kind, what) in wheel.items() if kind == SKILL and what not in knows[hero.job]]:
        del wheel[cell]  # of another job
        wheel.update({cell: others.pop(0)} if others else {})
    send('SYS_ShortBox', [(cell, *what) for cell, what in wheel.items()])
    get_angry(0)
    send('AddBuff', hero.id, EXPERIENCE, 1, 3600, '双倍经验', 0, 1, 0, 0, 0, 0, 0)


@asked
def Skill_List():
    return [(0, 0, 0, 0, 0, 0, 0), *((skill, levels.get(skill, 1), 0, 0, experience.get(skill, 0), 0, 0) for skill in (*knows[hero.job], 999, 1000))]


@asked
def Skill_Learn(skill):
    if skill not in knows[hero.job]:
        knows[hero.job].append(skill)
    send('Skill_Upgrade', skill, 1)


def rise(skill):
    """Whether there is a next level."""
    level = levels.get(skill, 1) + 1
    if skill not in knows[hero.job] or skill * 1000 + level not in table('skill_level.txt'):
        return False
    levels[skill] = level
    send('Skill_Upgrade', skill, level)
    return True


@asked
def Skill_Upgrade_By_YB(skill):
    if hero.pay(ingots=40):
        rise(skill)


def read(skill, level):
    """A book is for one level; the first one of rebirths teaches."""
    if skill not in knows[hero.job]:
        Skill_Learn(skill)
        return True
    return levels.get(skill, 1) == level and rise(skill)


for skill in 3, 5, 6, 8, 9, 10, 12:
    Bag.uses[1700 + skill] = partial(rise, skill)
for job in 1, 2, 3:
    for n in range(4):
        Bag.uses[701 + 5 * job + n] = partial(read, 55 + job, n + 1)
    for n in range(3):
        Bag.uses[1742 + 3 * job + n] = partial(read, 158 + job, n)


def reborn(whom):
    """What comes with it: skills of its own, and equipment that asks for it."""
    if hero.level < REBORN_FROM:
        return f'${REBORN_FROM}级以后再来找我。\\<#BL离开 @bye>'
    hero.change(circle=hero.circle + 1)


Town.answers['reborn'] = reborn
Town.offers.append(lambda whom: ['<#B转生 @reborn>'] if Town.people[whom][1] == '转生使者' else [])


@window
def SkillState():
    """He can raise the one with an item, his ultimate one with a book, and learn that of his rebirths."""
    hero.change(circle=1)
    for tid in 1703, 706, 1745:
        hero.give(tid)


@window
def SkillNoticeState():
    Skill_Learn(6)


@asked
def SetShortBox(cell, kind, id):
    wheel[cell] = kind, id


@asked
def Skill_Use(caster, skill, target):
    """It cools down, and hurts like a blow."""
    send('Skill_SETCD', hero.id, skill, 0)
    if skill in ULTIMATE:
        get_angry(-MOST_RAGE)
    Town.Skill_LostTarget(target)


def get_angry(by):
    global rage
    rage = max(0, min(rage + by, MOST_RAGE))
    send('UpdatePlayerData', 0, hero.id, [(RAGE, MOST_RAGE << 16 | rage)], [], [])


def take_pill():
    get_angry(MOST_RAGE)
    return True


Bag.uses |= dict.fromkeys((702, 703, 704), take_pill)


@Town.told.append
def grows_angry(deed, whom):
    if deed == 'killed':
        send('AddAngerEffect', whom, hero.id)
        get_angry(50)


@asked
def SetPKMode(mode):
    return mode


@asked
def PlayerRemoveBuff(buff):
    send('RemoveBuff', hero.id, buff % 10000, buff // 10000)


@window
def BuffState():
    send('AddBuff', hero.id, 153, 1, 60, '回春', 0, 900, 0, 0, 5, 2, 0)
    send('AddBuff', hero.id, 14, 3, 1800, '狼牙之力', 0, 20, 0, 0, 0, 0, 3)
