"""What he has learnt and placed on his wheel, and what helps him for a time."""
from Feature import *

import Town

POTION = 3203
ITEM = 1
EXPERIENCE = 64
LEARNT = [(0, 0, 0, 0, 0, 0, 0)]  # skill, level, …, experience


@entered
def wheel():
    send('Skill_List', LEARNT)
    send('SYS_ShortBox', [(0, ITEM, POTION)])
    send('AddBuff', hero.id, EXPERIENCE, 1, 3600, '双倍经验', 0, 1, 0, 0, 0, 0, 0)


@asked
def Skill_List():
    return LEARNT


@asked
def Skill_Use(caster, skill, target):
    """It cools down, and hurts like a blow."""
    send('Skill_SETCD', hero.id, skill, 0)
    Town.Skill_LostTarget(target)


@asked
def SetPKMode(mode):
    return mode


@asked
def PlayerRemoveBuff(buff):
    send('RemoveBuff', hero.id, buff % 10000, buff // 10000)
