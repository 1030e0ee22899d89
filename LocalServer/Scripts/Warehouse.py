"""The warehouse: four pages, as many open as he has cells for, its money and its lock."""
from dataclasses import astuple

from Feature import *
from Hero import BAG, PAGE, WAREHOUSE, Item

COINS = 1
NO_PASSWORD, OPENED, LOCKED = range(3)
UNLOCK, SET, CHANGE, REMOVE = 1, 3, 4, 5
lock, password = NO_PASSWORD, ''
own(lock=NO_PASSWORD, password='')
for n, tid in enumerate((3011, 3021, 3060, 3120, 3203, 360, 3214, 3070)):
    stack = table('ItemTemplate.txt')[tid]['stack']
    circle = n % 3 if stack == 1 else 0
    hero.bags[WAREHOUSE].append(
        Item(8000 + n, tid, circle=circle, count=min(stack, 20 + n), bound=n % 2, insured=n % 2))
    hero.pages[8000 + n] = n // 6  # two of them lie on the second one


def on(page):
    return [item for item in hero.bags[WAREHOUSE] if hero.pages[item.id] == page]


@asked
def WarehouseGetLockState():
    send('SystemWarehouseMoney', hero.kept['ingots'], hero.kept['coins'])
    return lock


@asked
def WareHouse_PASSWORD(way, first, second):
    global lock, password
    if way == SET and not password:
        lock, password = OPENED, first
    elif password and first == password:
        lock = NO_PASSWORD if way == REMOVE else OPENED
        password = {REMOVE: '', CHANGE: second}.get(way, password)
    return lock


@entered
def is_locked_again():
    global lock
    lock = LOCKED if password else NO_PASSWORD


@asked
def WareHouseGetItems(page):
    opened = lock != LOCKED and page * PAGE < hero.warehouse_cells
    if opened:
        send('WareHouseGetItems', page, [astuple(item) for item in on(page)])
    send('ShowWarehouseResult', int(opened))


@asked
def MOVETO_WAREHOUSE_FROM_BAG(page, id):
    item = hero.find(id)
    if item in hero.bags[BAG] and len(on(page)) < PAGE and page * PAGE < hero.warehouse_cells:
        hero.pages[id] = page
        hero.bags[BAG].remove(item)
        hero.bags[WAREHOUSE].append(item)
        return page, id


@asked
def ItemToBagFromWarehouse(page, id):
    item = hero.find(id)
    if item in hero.bags[WAREHOUSE] and hero.has_room():
        hero.move(item, BAG)


@asked
def Active_WareHouse():
    if hero.warehouse_cells < 4 * PAGE and hero.pay(ingots=50):
        hero.warehouse_cells += PAGE
    return hero.warehouse_cells, hero.warehouse_cells


@asked
def WarehouseMoneyOp(way, money, amount):
    """Way 1 puts in, 2 takes out."""
    kind = 'coins' if money == COINS else 'ingots'
    if way == 1 and hero.pay(**{kind: amount}):
        hero.kept[kind] += amount
    elif way == 2 and hero.kept[kind] >= amount:
        hero.kept[kind] -= amount
        hero.earn(**{kind: amount})
    send('SystemWarehouseMoney', hero.kept['ingots'], hero.kept['coins'])
    return ()
