"""The magic weapon, and the hunt for beads that feed it."""
from dataclasses import astuple, replace

from Feature import *
from Bag import opens
from Hero import BAG, Item

WEAPON, BEAD, CHARM = 2190, 1777, 60000062
PUT_ON = 1
HIGHEST = 5  # level of the hunt
SUCCESS, REFUSED = 1, 0

weapon = Item(9000, WEAPON, circle=1, level=1)
worn = [Item(0, 0) for _ in range(5)]
bag = [Item(9001 + n, (BEAD, 1780, 1782, 1778)[n % 4], circle=n % 4, level=1, durability=20, max_durability=0) for n in range(9)]
own(weapon=Item(0, 0), worn=[Item(0, 0) for _ in range(5)], bag=[])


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
    elif slot == 0:
        wear(Item(0, 0))
    else:
        bag.append(worn[place])
        worn[place] = Item(0, 0)
    return SUCCESS


def wear(new):
    """The old one goes into his bag."""
    if weapon.id:
        hero.put(replace(weapon), BAG)
    vars(weapon).update(vars(new))


def put_on(item):
    hero.remove(item)
    wear(item)


opens[WEAPON] = put_on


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
    bag.append(Item(hero.last_item, BEAD, circle=level - 1, level=1, durability=0, max_durability=0))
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
