"""A trade with a neighbour who always agrees and offers a ring."""
from dataclasses import astuple

import Town
from Feature import *
from Hero import BAG, Item
from OtherPlayer import stands

PARTNER, RING = 5002, Item(990_001, 3070)
PLACE = 28, 16  # where he waits
KINDS = {1: 'coins', 3: 'ingots'}
offered, money = [], {}
under_way = False


@entered
def neighbour():
    if hero.scene == 1:
        stands(PARTNER, '阿木', *PLACE, wings=1, magic_weapon=2)


Town.told.append(lambda deed, whom: neighbour() if deed == 'came' else None)


@asked
def RequestDeal(name):
    global under_way
    under_way = True
    offered.clear()
    money.clear()
    send('StartDeal', hero.id, hero.name, hero.level, PARTNER, name, 35)
    send('TargetAddDealItem', [astuple(RING)])
    send('TargetChgDealCoin', 100, 1)


@asked
def ReplyDeal(inviter, agrees):
    if agrees:
        RequestDeal('阿木')


@asked
def AddDealItem(id):
    item = hero.find(id)
    may = item in hero.bags[BAG] and not item.template['no_trade'] and item not in offered
    if may:
        offered.append(item)
    return int(may), id


@asked
def ChangeDealCoin(amount, kind):
    has = 0 <= amount <= getattr(hero, KINDS[kind])
    if has:
        money[KINDS[kind]] = amount
    return amount, kind, int(has)


@asked
def LockDeal():
    return hero.id, 1, PARTNER, 1


@asked
def CancelDeal():
    global under_way
    under_way = False
    return ()


@asked
def ConfimDeal():
    global under_way
    if under_way and hero.pay(**money):
        under_way = False
        for item in offered:
            if item in hero.bags[BAG]:  # he may have used it meanwhile
                hero.remove(item)
        hero.give(RING.tid)
        hero.earn(coins=100)
    return 0


@window
def BusinessState():
    RequestDeal('阿木')
