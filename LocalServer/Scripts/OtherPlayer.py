"""Another player, whoever is asked for: he wears what the hero wears, and rides."""
from dataclasses import astuple

from Feature import *
from Hero import EQUIPMENT, Item

WEAPON, BEAD = 1713, 1777
looks = {}  # of some, by their names: body and weapon as rows of the tables of figures, with their glow in the upper half


def worn():
    return [astuple(item) for item in hero.bags[EQUIPMENT]]


def details():
    return (2, 1, 62, 1, '青云', 8_800, 420, 0, 0, 0, 0,  # who he is, and his look
            1_200, 1_500, 800, 900,  # life and magic
            20, 60, 90, 150, 15, 40, 30, 55, 25, 60, 30, 12,  # attack, defence, hit and dodge
            3, 0, 0, 0, 0, 0, 0,
            21, 300, 50, 0, 0, 0, .1, .05, .125, .02, .03, .01, 60, 40, 10, 100, 5, 1_250, 7)


@asked
def LookOtherInfo(name):
    return *details(), worn()


@asked
def LookRobotInfo(id):
    return *details(), worn()


@asked
def LookRankingsPlayerInfo(player, name):
    """Each is another one. For some the server needs a second."""
    place = player % 100
    answer = (name, place % 3 + 1, place % 4, 100 - place, place % 2, '青云' if place % 5 else '', 9_000 - 100 * place, 420,
              *looks.get(name, (0, 0)), 0, 0, worn()[place % 3:])
    if place % 3:
        return answer
    later(1, lambda: send('LookRankingsPlayerInfo', *answer))


@asked
def LookRankingsPlayerMagicWeapon(player, name):
    """With fewer beads from place to place."""
    place = player % 100
    return [astuple(Item(9000 + n, tid, circle=(place + n) % 5, level=30 - n))
            for n, tid in enumerate([WEAPON, *[BEAD] * (5 - (place - 1) % 6)])],


@asked
def ViewProfile(player):
    return [(item.id, item.tid, 0, item.count, item.level, 0, *[-1] * 8, 0, item.bound, item.durability, item.max_durability)
            for item in hero.bags[EQUIPMENT]]


def stands(id, name, x, y, level=35, job=1, sex=0, team=0, wings=0, magic_weapon=0):
    """Somebody in the town."""
    person, rank = level << 16 | job << 8 | sex, 2 << 8 | 4  # VIP level and direction
    send('ViewAddSorvanPlayer', id, name, name, y << 16 | x, 400, hero.body, 80, 30, 100, 50, person, 0, 0, wings, magic_weapon, rank, 0, 0,
         0xffffff, 0, id, 0, 0, [])
    send('SetTeamID', id, 0, team)


@window
def OtherTargetState():
    """He stands below the square, where a tap means nobody else."""
    stands(5001, '阿木', 18, 24)
