"""The bag, and what is worn: used, split, sorted, repaired."""
from collections import Counter
from dataclasses import astuple, replace

from Feature import *
from Hero import BAG, EQUIPMENT, PAGE, WAREHOUSE

NO_COINS, NO_INGOTS, FULL = 2, 3, 4  # rows of item_system_notice.txt
HP, MP = ('hp', 'max_hp'), ('mp', 'max_mp')
DRINKS = {**dict.fromkeys((3203, 335, 336, 337, 338), [HP]), **dict.fromkeys((3204, 342, 343, 344, 345), [MP]),
          **dict.fromkeys((349, 350, 354, 990, 991), [HP, MP])}
PURSE = 1101
WORN_TWICE = 6, 7  # bracelets and rings
WEARABLE = 1  # a tab of the bag
CELL = 5  # ingots
uses = {}  # what things do of which other features know: uses[tid] = function; true if one is used up
GIVEN = {5: 'max_hp', 21: 'min_defence', 23: 'max_defence'}


OPEN, SOON = 56, 59  # cells from the beginning, and the seconds until the next one
opens = {}  # what else a thing does when it is used: by its template, a function of the item


def use(item, count):
    if item.tid in uses:
        if not uses[item.tid]():
            return
    elif item.tid in DRINKS:
        hero.change(**{value: getattr(hero, most) for value, most in DRINKS[item.tid]})
    elif item.tid == PURSE:
        hero.earn(coins=100 * count)
    elif item.tid in opens:
        return opens[item.tid](item)
    elif not item.template['usable']:
        return
    hero.take_from(item, count)


@entered
def next_cell():
    """It opens while he is there."""
    later(SOON, open_cell)


def open_cell():
    if hero.cells == OPEN:  # he hasn't bought it
        hero.cells += 1
        send('Active_PackBag', hero.cells, hero.cells)


@window
def BagState():
    """Things of every kind and state, some of them new. The offer of a better one to wear would lie over the bag."""
    for tid, more in ((3011, {'circle': 1, 'level': 8, 'insured': 1}), (3301, {}), (3203, {'bound': 1}),
                      (3021, {'bound': 1}), (3070, {'circle': 2, 'level': 5})):
        hero.give(tid, 7 if tid == 3203 else 1, **more)


@asked
def ObtainBagItems(bag):
    return bag, [astuple(item) for item in hero.bags[bag]]


@asked
def ClassifyItems(bag):
    hero.bags[bag].sort(key=lambda item: (item.template['tab'], item.tid, item.id))
    if bag == WAREHOUSE:
        hero.pages = {item.id: n // PAGE for n, item in enumerate(hero.bags[bag])}
    first = 301 if bag == WAREHOUSE else 1
    return 1, bag, [(item.id, item.tid, n, item.count, item.level, 0) for n, item in enumerate(hero.bags[bag], first)]


@asked
def UseItem(id):
    """Equipment is put on."""
    item = hero.find(id)
    if item and item.template['tab'] == WEARABLE:
        TakeOn_Equip(id)
    elif item:
        use(item, 1)


@asked
def OneKeySell(way, items):
    """Uses many of a stack at once."""
    for id, count in items:
        if item := hero.find(id):
            use(item, min(count, item.count))
    return 1


@asked
def DestroyItems(id):
    if item := hero.find(id):
        hero.remove(item)


@asked
def Split_Item(id, count):
    item = hero.find(id)
    if not item or not hero.has_room():
        return FULL
    hero.last_item += 1
    hero.take_from(item, count)
    hero.put(replace(item, id=hero.last_item, count=count), BAG)
    return 1


@asked
def CombindItem(pairs):
    for second, first in pairs:
        first, second = hero.find(first), hero.find(second)
        if first and second:
            added = min(second.count, first.template['stack'] - first.count)
            hero.take_from(second, added)
            hero.take_from(first, -added)
    return 1


@asked
def Active_PackBag(cells):
    if hero.pay(ingots=CELL * cells):
        hero.cells += cells
    return hero.cells, hero.cells


@asked
def TakeOn_Equip(id):
    item = hero.find(id)
    if not item or item in hero.bags[EQUIPMENT] or item.template['job'] not in (0, hero.job):
        return
    kind = item.template['kind']
    worn = [other for other in hero.bags[EQUIPMENT] if other.template['kind'] == kind]
    strength = strength_of(item)
    if len(worn) > (kind in WORN_TWICE):
        if not hero.has_room():
            return
        strength.subtract(strength_of(worn[0]))
        hero.move(worn.pop(0), BAG)
    item.slot = int(any(other.slot == 0 for other in worn))
    hero.move(item, EQUIPMENT)
    gains(strength)


@asked
def TakeOFF_Equip(id):
    item = hero.find(id)
    if item in hero.bags[EQUIPMENT] and hero.has_room():
        hero.move(item, BAG)
        gains({name: -value for name, value in strength_of(item).items()})


def gains(strength):
    hero.earn(**strength)
    hero.change(hp=min(hero.hp, hero.max_hp))
    hero.dress()


def strength_of(item):
    """What a piece gives to somebody of his job, and its power as its tooltip has it."""
    gives = GIVEN | {5 + 4 * hero.job: 'min_attack', 7 + 4 * hero.job: 'max_attack'}
    rows = [table('ItemStaitcAttrs.txt').get(item.tid * 10_000 + n) for n in (1, 2, 3)]
    given = {row['column3']: row['column4'] for row in rows if row}
    weights = {row['column2']: row['column3'] for row in table('power.txt').values() if row['column1'] == hero.job - 1}
    return Counter({gives[number]: int(value) for number, value in given.items() if number in gives},
                   combat_power=10 * int(sum(value * weights.get(number, 0) for number, value in given.items())))


def repair(items):
    broken = [item for item in items if item and item.durability < item.max_durability]
    if not hero.pay(coins=100 * len(broken)):
        return NO_COINS
    for item in broken:
        item.durability = item.max_durability
        hero.tell(item)
    return 1


@asked
def FixEquip(id):
    return repair([hero.find(id)])


@asked
def FixAllEquip():
    return repair(hero.bags[EQUIPMENT])


@asked
def OneKeyReEquip():
    repair(hero.bags[EQUIPMENT])
