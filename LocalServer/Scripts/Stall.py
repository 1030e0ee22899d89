"""Stalls: the own one, what was sold there, what people say; and those of others."""
from dataclasses import astuple

from Feature import *
from Hero import Item

NEIGHBOUR = 77
KINDS = {1: 'coins', 3: 'ingots'}
goods = {990_101: (Item(990_101, 360, count=5), 1, 300), 990_102: (Item(990_102, 3011), 3, 40)}
own = []


@entered
def journal():
    send('GetStallBuyLog', '木剑已售出', 1, 500)
    send('LeaveMsg', '阿木', '太贵了！')


@asked
def IsSuccesStall(name, offers):
    own[:] = [(hero.find(id), money, price) for id, money, price in offers if hero.find(id)]
    return 0


@asked
def ShutDownStall():
    own.clear()
    return 0


@asked
def StallOpt(way, id, money, price):
    return 0


@asked
def GetStallView(owner):
    offers = own if owner == hero.id else goods.values()
    return (owner, hero.name if owner == hero.id else '阿木',
            [([astuple(item)], money, price) for item, money, price in offers], int(owner == hero.id))


@asked
def BuyStallItem(id, owner):
    item, money, price = goods.get(id, (None, 1, 0))
    if item and hero.pay(**{KINDS[money]: price}):
        del goods[id]
        hero.give(item.tid, item.count)
        send('ShowStallState', owner, 1, id)


@asked
def LeaveMsg(owner, text):
    return hero.name, text


@window
def StallState():
    send('GetStallView', *GetStallView(NEIGHBOUR))
