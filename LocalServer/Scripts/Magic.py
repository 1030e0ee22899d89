"""The magic weapon, and the hunt for beads that feed it."""
from dataclasses import astuple

from Feature import *
from Hero import Item

WEAPON, BEAD, CHARM = 2190, 1777, 60000062
PUT_ON = 1
HIGHEST = 5  # level of the hunt
SUCCESS, REFUSED = 1, 0

weapon = Item(9000, WEAPON, circle=1, level=1)
worn = [Item(0, 0) for _ in range(5)]
bag = [Item(9001 + n, BEAD, circle=1 + n % 4, level=1) for n in range(6)]


def rows(items):
    return [astuple(item) for item in items]


@asked
def HandGetMagicItemData():
    return rows([weapon, *worn])


@asked
def HandGetMagicBagData():
    return rows(bag)


@asked
def HandTakeOnMagicItem(way, id, slot):
    place = slot - 1
    if way == PUT_ON:
        bead = find(id)
        bag.remove(bead)
        worn[place] = bead
    else:
        bag.append(worn[place])
        worn[place] = Item(0, 0)
    return SUCCESS


def find(id):
    return next(bead for bead in bag if bead.id == id)


@asked
def HandUpgradeMagicItem(way):
    if not hero.pay(coins=100 * way):
        return REFUSED
    weapon.level += way
    send('HandMagicItemBattle', 100 * weapon.level)
    return SUCCESS


@asked
def HandHunting(level, kind, ingots):
    if not hero.pay(coins=100 * level) or len(bag) >= 28:
        return REFUSED
    hero.last_item += 1
    bag.append(Item(hero.last_item, BEAD, circle=level, level=1))
    send('HandHuntingResult', [level % HIGHEST + 1], SUCCESS, 0)
    return SUCCESS


@asked
def HandDevourMagicBead(way, _, target, beads):
    eaten = [bead for bead in bag if bead.id != target and (bead.id in beads or (way == 2 and not bead.bound))]
    for bead in eaten:
        bag.remove(bead)
    for bead in [*bag, *worn]:
        if bead.id == target:
            bead.level += len(eaten)
    return SUCCESS if eaten else REFUSED


@asked
def HandLockMagicBead(id):
    find(id).bound ^= 1
    return SUCCESS


@asked
def HandDeletMagicBead(id):
    bag.remove(find(id))
    return SUCCESS


@window
def AcupointState():
    hero.give(CHARM, 3)
