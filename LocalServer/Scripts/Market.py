"""The market: neighbours sell things, and buy what the hero offers."""
from dataclasses import astuple

from Feature import *
from Hero import BAG, Item

BUYER_COMES = 30  # seconds after he has put something up

MONEY = {1: 'coins', 2: 'bound_ingots', 3: 'ingots'}
DONE, POOR, FULL, GONE, NO_PLACE = 1, 2, 3, 4, 5  # the last are rows of consign_system_notice.txt
PAGE, SEEN = 10, 5
SELLERS = '阿木', '小青', '红石镇的老铁匠'


def offer(id, tid=-1, count=1, kind=3, price=10, slot=0, seller='阿木', item=-1, money=(0, 0), state=0):
    return (id, int(tid < 0), item, count, kind, price, 86400, 0, 0, state, slot, tid, *money, seller)


offers = {id: offer(id, tid, 1 + id % 3, 1 + 2 * (id % 2), 5 * id, seller=SELLERS[id % 3], item=970_000 + id)
          for id, tid in enumerate([3010, 3011, 3020, 3203, 360, 3070, 3204, 3140, 702, 3090, 3130, 3100, 3202], 1)}
offers[20] = offer(20, price=50, money=(1, 100_000))
mine, places = {}, 2
own(mine={}, places=2)
GROUPS = {1: (1, 14), 2: (2, 3, 8, 9, 12), 3: (4, 5, 6, 7, 13, 15), 4: (10, 105, 107), 5: (11, 102, 103, 104)}  # kinds of items


def fits(row, filter):
    if filter == 0 or row[1]:
        return filter in (0, 6)
    return table('ItemTemplate.txt')[row[11]]['kind'] in GROUPS.get(filter, ())


@asked
def Market_Info(way, anchor, filter):
    """Way 0: after the anchor, 1: before it, 2: the first ones, 3: the last ones. Batches end where pages do; of those that
    one reaches from behind, the later half is seen first."""
    ids = [id for id, row in offers.items() if fits(row, filter)]
    last = max(len(ids) - 1, 0) // SEEN * SEEN  # where the last page begins
    if way == 0:
        ids = [id for id in ids if id > anchor]
    elif way == 1:
        ids = [id for id in ids if id < anchor][-PAGE:]
    elif way == 3:
        ids = ids[max(last - SEEN, 0):]
    else:
        send('SysPage', last // SEEN + 1)
    return 1, int(way in (1, 3)), filter, [offers[id] for id in ids[:PAGE]]


@asked
def MarketEquipInfo(id, item):
    if id in offers and not offers[id][1]:
        return id, [astuple(Item(item, offers[id][11], count=offers[id][3]))]


@asked
def BuyConsign(id):
    if id not in offers:
        return GONE
    _, is_money, _, count, kind, price, *_, tid, money, amount, _ = offers[id]
    if not hero.has_room():
        return FULL
    if not hero.pay(**{MONEY[kind]: price}):
        return POOR
    if is_money:
        hero.earn(**{MONEY[money]: amount})
    else:
        hero.give(tid, count)
    del offers[id]
    return DONE


@asked
def MyAllConsign():
    send('SysMyConsign', [*mine.values()])


def sell(slot, **what):
    mine[slot] = offer(100 + slot, slot=slot, seller=hero.name, **what)
    send('SysMyConsign', [mine[slot]])
    later(BUYER_COMES, lambda: sold(slot, mine.get(slot)))


def sold(slot, row):
    """If it is still there, and nobody has taken it yet."""
    if row and row[9] == 0:
        mine[slot] = *row[:9], 1, *row[10:]
        send('SysMyConsign', [mine[slot]])


@asked
def ConsignItem(slot, id, count, kind, price):
    item = hero.find(id)
    if slot in mine or slot >= places:
        return NO_PLACE, id
    if item not in hero.bags[BAG] or not 0 < count <= item.count:
        return GONE, id
    item.count -= count
    if item.count == 0:
        hero.bags[BAG].remove(item)
    sell(slot, tid=item.tid, count=count, kind=kind, price=price, item=id)
    return DONE, id


@asked
def ConsignMoney(slot, kind, price, money, amount):
    if slot in mine or slot >= places:
        return NO_PLACE
    if not hero.pay(**{MONEY[money]: amount}):
        return POOR
    sell(slot, kind=kind, price=price, money=(money, amount))
    return DONE


@asked
def UnderConsign(id):
    slot = id - 100
    if slot not in mine:
        return GONE, slot
    row = mine.pop(slot)
    if row[1]:
        hero.earn(**{MONEY[row[12]]: row[13]})
    else:
        hero.give(row[11], row[3])
    return DONE, slot


@asked
def CollectConsign(id):
    slot = id - 100
    if slot not in mine:
        return GONE, slot
    row = mine.pop(slot)
    hero.earn(**{MONEY[row[4]]: row[5]})
    return DONE, slot


@asked
def ActiveConsignGrid(slot):
    """An open one costs nothing: the client doesn't know of it yet."""
    global places
    if slot <= places:
        return DONE, places
    if not hero.pay(ingots=100):
        return POOR, places
    places = min(places + 1, 5)
    return DONE, places
