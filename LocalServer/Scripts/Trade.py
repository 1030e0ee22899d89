"""A trade with a neighbour who always agrees and offers a ring, and an auction."""
from dataclasses import astuple

from Feature import *
from Hero import BAG, Item

PARTNER, RING = 77, Item(990_001, 3070)
KINDS = {1: 'coins', 3: 'ingots'}
offered, money = [], {}
price, bidder = 1_000, '阿木'


@asked
def RequestDeal(name):
    offered.clear()
    money.clear()
    send('StartDeal', hero.id, hero.name, hero.level, PARTNER, name, 35)
    send('TargetAddDealItem', [astuple(RING)])
    send('TargetChgDealCoin', 100, 1)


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
    """The window asks for it whenever it closes."""


@asked
def ConfimDeal():
    if hero.pay(**money):
        for item in offered:
            hero.remove(item)
        hero.give(RING.tid)
        hero.earn(coins=100)
    return 0


@asked
def SendNewAuctionData():
    send('SendAuctionItemData', 3011, 1, 0, 0, 0, 1800)
    return 1, bidder, price


@asked
def JoinAuction(more):
    global price, bidder
    if more > 0 and hero.ingots >= price + more:
        price, bidder = price + more, hero.name
        send('SendNewAuctionData', 1, bidder, price)


@asked
def GetDynamicStoreData():
    return 50_000, [(1, 20, 0), (2, 5, 0), (3, 1, 0)]


@window
def BusinessState():
    RequestDeal('阿木')
