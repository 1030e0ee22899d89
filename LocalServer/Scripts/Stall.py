"""Stalls: the own one, what was sold there, what people say; and those of others round the fruit stall."""
from dataclasses import astuple

import Town
from Feature import *
from Hero import BAG, HAS_STALL, Item

NEIGHBOUR = 4001
KINDS = {1: 'coins', 3: 'ingots'}
LOOK = 10000020  # a row of npc_template.txt
BUYER, COMES_AFTER = '阿木', 20  # seconds
SELLERS = (  # name, stall, place
    ('阿木', '阿木的杂货铺', 15, 21), ('小青', '药材便宜卖', 13, 20), ('红石镇的老铁匠', '祖传手艺，童叟无欺，先到先得', 11, 21),
    ('果娘的妹妹', '鲜果', 10, 23), ('铁牛', '神兵利器', 16, 26), ('云游道人', '丹药', 14, 24), ('白发婆婆', '旧衣服', 12, 25))
GOODS = ((360, 5, 1, 300), (3011, 1, 3, 40), (3203, 9, 1, 120), (3070, 1, 1, 999_999), (3204, 3, 3, 2), (3130, 1, 3, 800))
stalls = {NEIGHBOUR + n: {id: (Item(id, tid, count=count), money, price) for id, (tid, count, money, price)
                          in enumerate(GOODS[:n % len(GOODS) + 1], 990_100 + 10 * n)} for n in range(len(SELLERS))}
name, mine = '', {}  # of the own stall, and its goods: money and price by the item's id
own(name='', mine={})


@entered
def others():
    for id, (seller, title, x, y) in zip(stalls, SELLERS) if hero.scene == 1 else ():
        send('ViewAddSorvanStall', id, 0, x, y, LOOK, seller, title)


Town.told.append(lambda deed, whom: others() if deed == 'came' else None)


@window
def StallJournal():
    send('GetStallBuyLog', '木剑已售出', 1, 500)
    send('LeaveMsg', '阿木', '太贵了！')


@asked
def IsSuccesStall(title, offers):
    global name, mine
    if not offers or hero.states & HAS_STALL or any(hero.find(id) not in hero.bags[BAG] for id, _, _ in offers):
        return 1
    name, mine = title, {id: (money, price) for id, money, price in offers}
    hero.change(states=hero.states | HAS_STALL)
    later(COMES_AFTER, buys)
    return 0


def buys():
    """Somebody takes the first thing, and says what he thinks of it."""
    for id, (money, price) in [*mine.items()][:1]:
        item = hero.find(id)
        del mine[id]
        if item not in hero.bags[BAG]:
            return
        hero.remove(item)
        hero.earn(**{KINDS[money]: price})
        send('ShowStallState', hero.id, 1, id)
        send('GetStallBuyLog', f"{BUYER}买走了{item.template['name']}", money, price)
        send('LeaveMsg', BUYER, '东西不错！')


@asked
def ShutDownStall():
    mine.clear()
    hero.change(states=hero.states & ~HAS_STALL)
    return 0


@asked
def StallOpt(way, id, money, price):
    return 0


@asked
def GetStallView(owner):
    if owner == hero.id:
        return owner, name, [([astuple(item)], *offer) for id, offer in mine.items() if (item := hero.find(id))], 1
    if owner in stalls:
        return owner, SELLERS[owner - NEIGHBOUR][1], [([astuple(item)], *offer) for item, *offer in stalls[owner].values()], 0


@asked
def BuyStallItem(id, owner, money, price):
    """For the price that he was asked, or not at all."""
    item, *offer = stalls.get(owner, {}).get(id, (None,))
    if offer != [money, price]:
        send('ShowTipMsg', 256, '这件物品已经卖出，或者换了价格。')
    elif not hero.has_room() or not hero.pay(**{KINDS[money]: price}):
        send('ShowTipMsg', 256, '钱不够，或者背包已满。')
    else:
        del stalls[owner][id]
        hero.give(item.tid, item.count)
        send('ShowStallState', owner, 1, id)


@asked
def LeaveMsg(owner, text):
    """It stands in the other one's journal."""


@window
def StallState():
    send('GetStallView', *GetStallView(NEIGHBOUR + 5))
