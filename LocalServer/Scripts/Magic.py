"""The magic weapon, and the hunt for beads that feed it."""
from dataclasses import astuple, replace

import Forging
from Feature import *
from Bag import opens, uses
from Hero import BAG, Item

GOURD, FAN, LAMP = 1713, 1714, 1715
BEAD, DRUG, CHARM = 1777, 3514, 60000062
PUT_ON = 1
KINDS = BEAD, 1780, 1782, 1784, 1778  # the last one is only for devouring
CALL, ALL = 2, 3  # hunts: a ground is opened for ingots, and one after the other as far as they lead
HIGHEST, CELLS = 5, 28  # hunting ground, and room for beads
SUCCESS, REFUSED = 1, 0

weapon = Item(9000, GOURD, circle=1, level=1, durability=60)
worn = [Item(0, 0) for _ in range(5)]
bag = [Item(9001 + n, (BEAD, 1780, 1782, 1778)[n % 4], circle=n % 4, level=1, durability=20, max_durability=0) for n in range(9)]
open_grounds = []
own(weapon=Item(0, 0), worn=[Item(0, 0) for _ in range(5)], bag=[], open_grounds=[])


def rows(items):
    return [astuple(item) for item in items]


@asked
def HandGetMagicItemData():
    send('HandMagicItemBattle', 100 * weapon.level + 50 * weapon.circle if weapon.id else 0)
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
        if not hero.has_room():
            return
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
    appears()


@entered
def appears():
    """Everybody sees it."""
    hero.change(magic_weapon=table('fabao.txt')[weapon.tid * 100]['number'] if weapon.id else 0)


def put_on(item):
    hero.remove(item)
    wear(replace(item, bound=1))


for tid in GOURD, FAN, LAMP:
    opens[tid] = put_on


def find(id):
    return next(bead for bead in (*bag, *worn) if bead.id == id)


MOST_STARS, MOST_LEVEL, MOST_BEAD_LEVEL = 10, 140, 20
MEAL, COST = 50, 100  # experience, and coins for it


def next_exp():
    return table('magiclevel.txt')[weapon.level + 1]['exp']


def learn(exp):
    """A full bar is a level."""
    weapon.durability += exp
    while weapon.level < MOST_LEVEL and weapon.durability >= next_exp():
        weapon.durability -= next_exp()
        weapon.level += 1


@asked
def HandUpgradeMagicItem(way):
    """Once, or up to the next level."""
    if not weapon.id or weapon.level >= MOST_LEVEL:
        return REFUSED
    meals = 1 if way == 1 else max(1, -(-(next_exp() - weapon.durability) // MEAL))
    if not hero.pay(coins=COST * meals):
        return REFUSED
    learn(MEAL * meals)
    return SUCCESS


@asked
def HandMagicItemBreak():
    """One more star."""
    if not weapon.id or weapon.circle >= MOST_STARS or not hero.pay(coins=1_000):
        return REFUSED
    weapon.circle += 1
    send('HandGetMagicItemData', HandGetMagicItemData())
    return SUCCESS


@asked
def UseMagicWeaponDrug():
    if weapon.id and hero.take(DRUG):
        learn(10 * MEAL)
        send('HandGetMagicItemData', HandGetMagicItemData())


@asked
def HandHunting(level, kind, ingots):
    """A ground that isn't the first is open for one hunt, which opens the next."""
    if kind == CALL:
        if done := hero.pay(ingots=10):
            open_grounds.append(level)
    else:
        done = hunt(level, ingots)
        for _ in range(HIGHEST - 1 if kind == ALL else 0):
            hunt(max(open_grounds, default=1), ingots)
    if done:
        send('HandHuntingResult', open_grounds, SUCCESS, 0)
    return SUCCESS if done else REFUSED


def hunt(level, ingots):
    if level not in (1, *open_grounds) or len(bag) >= CELLS or not hero.pay(**{'ingots' if ingots else 'coins': level if ingots else 100 * level}):
        return False
    hero.last_item += 1
    bag.append(Item(hero.last_item, KINDS[hero.last_item % len(KINDS)], circle=level - 1, level=1, durability=0, max_durability=0))
    open_grounds[:] = {n for n in (*open_grounds, level + 1) if n not in (level, HIGHEST + 1)}
    return True


@asked
def HandDevourMagicBead(way, _, target, beads):
    eaten = [bead for bead in bag if bead.id != target and (bead.id in beads or (way == 2 and not bead.bound))]
    for bead in eaten:
        bag.remove(bead)
    feed(find(target), sum(table('MagicItem.txt')[bead.tid * 100 + bead.circle]['exp'] for bead in eaten))
    return SUCCESS if eaten else REFUSED


def feed(bead, exp):
    """Its experience lies in two halves."""
    exp += bead.max_durability << 16 | bead.durability
    while bead.level < MOST_BEAD_LEVEL:
        most = table('magicbreadexp.txt')[(bead.circle + 1) * 100 + bead.level + 1]['exp']
        if exp < most:
            break
        exp -= most
        bead.level += 1
    bead.durability, bead.max_durability = exp & 0xFFFF, exp >> 16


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


# ---- New weapons: what each is made of, by its number in "fabao.txt".

MAKE, CHANGE = 14, 15  # operations
BOTH = 2  # bound and unbound materials
MADE = {1: (GOURD, {1766: 3, 1767: 2}), 2: (FAN, {1768: 3, 1769: 2}), 3: (LAMP, {1770: 3, 1771: 2})}


def tell_where():
    send('ShowTipMsg', 256, '制作法宝时会用到这种材料')


for _, materials in MADE.values():
    uses |= dict.fromkeys(materials, tell_where)


def price_weapon(pieces, number):
    materials = ((tid, count, Forging.FIRST) for tid, count in MADE[number][1].items())
    send('GetEquipItemConsume', MAKE, Forging.rows(5_000, *materials))


def make_weapon(pieces, number, _, binding):
    tid, materials = MADE[number]
    given = {material: [item for item in hero.bags[BAG] if item.tid == material and binding in (item.bound, BOTH)] for material in materials}
    for material, count in materials.items():
        if sum(item.count for item in given[material]) < count:
            send('GetMaterialsNotice', material)
            return None
    if not hero.pay(coins=5_000):
        return Forging.refuse('金币不够')
    bound = int(any(item.bound for items in given.values() for item in items))
    for material, count in materials.items():
        for item in given[material]:
            taken = min(count, item.count)
            count -= taken
            if taken:
                hero.take_from(item, taken)
    hero.give(tid, circle=1, level=1, durability=0, bound=bound)
    return Forging.DONE


def change_weapon(pieces):
    """The better of both stays."""
    chosen, = pieces
    if not weapon.id:
        return Forging.refuse('请先佩戴法宝')
    weapon.tid, weapon.circle, weapon.level = chosen.tid, max(weapon.circle, chosen.circle), max(weapon.level, chosen.level)
    hero.remove(chosen)
    appears()
    return Forging.DONE


Forging.prices[MAKE], Forging.works[MAKE], Forging.works[CHANGE] = price_weapon, make_weapon, change_weapon


@window
def MagicWeapon():
    """He was reborn, and has what a gourd is made of, some of it bound, and a better fan."""
    Forging.reborn(1)
    if not hero.count(1766):
        hero.give(1766, 5)
        hero.give(1767, 5, bound=1)
        hero.give(FAN, circle=3, level=20, durability=0)
