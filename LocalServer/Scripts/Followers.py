"""Who goes with him: a pet, girls and clones; and the job that he may change."""
from dataclasses import astuple, dataclass

from Feature import *

HAS_PET = 1 << 25  # among his states
girls = {80000001: (12, 8, 10, 15), 80000002: (18, 16, 14, 6), 80000003: (7, 9, 13, 20), 80000004: (20, 20, 20, 20)}


@window
def PetState():
    hero.change(states=hero.states | HAS_PET)


@asked
def CallBackPet():
    hero.change(states=hero.states & ~HAS_PET)


@asked
def ChangePetBattleState():
    pass


@asked
def UpdateLevelPet():
    send('ShowTipMsg', 256, '宠物升级了！')


@asked
def SetGirlTID(player):
    return [*girls]


@asked
def SetGirlInfo(girl):
    if girl in girls:  # she may have gone meanwhile
        return 0, girl, *girls[girl]


@asked
def GirlOrder(player, girl, order):
    if order == 3 and girls.pop(girl, None):
        send('SetGirlTID', [*girls])


@dataclass
class Clone:
    """In the order of the wire."""
    id: int
    level: int = 3
    exp: int = 4500
    attack: int = 320
    magic_attack: int = 80
    defence: int = 150
    magic_defence: int = 90
    hp: int = 2400
    mp: int = 600
    cool_down: int = 30
    used_exp: int = 500


clones = {1: Clone(1), 2: Clone(2, 12, 800, 90, 460), 3: Clone(3, 1, 0)}


@entered
def clones_come():
    send('CloneTID', [*clones])


@asked
def SetCloneInfo(player):
    return astuple(clones[1])


@asked
def CloneTID(clone):
    send('SetCloneInfo', *astuple(clones[clone]))
    return [*clones],


@asked
def ClonePractice(player, id):
    clone = clones[id]
    clone.exp += clone.used_exp
    if clone.exp >= clone.level * 2000:
        clone.level, clone.exp = clone.level + 1, 0
    send('SetCloneInfo', *astuple(clone))


@asked
def ChangeJob(job):
    """He is the same in another's clothes, and enters anew."""
    hero.play(hero.role, hero.name, hero.sex, hero.level, job)
    enter()
