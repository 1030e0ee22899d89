"""Shops: of the town, for ingots, for those of rank. Things cost what their template says."""
from dataclasses import astuple

import Town
from Feature import *
from Bag import opens
from Hero import BAG

MONEY = {1: 'coins', 2: 'bound_ingots', 3: 'ingots', 4: 'points', 7: 'merit'}
REFUSED = {'coins': 2, 'bound_ingots': 3, 'ingots': 3, 'points': 5, 'merit': 5}  # rows of item_system_notice.txt
FULL, NOT_THIS = 4, 5
BOUND, INGOT = 2, 3
BROADCASTS = 1 << 6  # of what he shows
sold = {}
SOLD = 3214
GOODS = {'药品': [335, 336, 337, 338, 342, 343, 344, 345, 349], '装备': [3010, 3011, 3020, 3070], '杂货': [360]}
FRESH = 20  # ingots for other goods
MYSTIC = [(360, 3, 5, 8), (3204, 1, 40, 60), (3011, 3, 300, 500), (702, 2, 30, 30)]
taken = {702}  # of these each can be bought once
own(taken={702}, sold={})


def buy(tid, count, money, price):
    """1, or the number of the refusal."""
    kind = MONEY.get(money)
    if not kind or count < 1 or tid not in table('ItemTemplate.txt'):
        return NOT_THIS
    if not hero.has_room():
        return FULL
    if not hero.pay(**{kind: price * count}):
        return REFUSED[kind]
    hero.give(tid, count)
    return 1


@Town.offers.append
def offer(whom):
    if whom == Town.ELDER:
        yield '<#B药铺 @shop>'


@entered
def can_be_bought_back():
    if sold:
        send('Item_AddSellBackItem', [astuple(item) for item in sold.values()])


def shop(whom):
    send('ShowNPCStoreInfo', [(name, ','.join(map(str, goods))) for name, goods in GOODS.items()])


Town.answers['shop'] = shop


@window
def NPCShopState():
    """He has sold something there, if his bag had room for it."""
    hero.give(SOLD, 3)
    for item in [item for item in hero.bags[BAG] if item.tid == SOLD][:1]:
        PlayerSellNPCItem(item.id)
    shop(Town.ELDER)


@asked
def PlayerBuyNPCItem(item, count):
    """Shops take ten times what they pay."""
    row = table('ItemTemplate.txt').get(item)
    if row and buy(item, count, 1, row['price'] * 10) != 1:
        send('ShowTipMsg', 256, '金币不足，或者背包已满。')


@asked
def PlayerSellNPCItem(id):
    item = hero.find(id)
    if item not in hero.bags[BAG] or item.template['no_sale']:
        return NOT_THIS, id
    sold[id] = item
    hero.bags[BAG].remove(item)
    hero.earn(coins=item.template['price'] * item.count)
    send('PlayerSellNPCItem', 1, id)
    send('Item_AddSellBackItem', [astuple(item)])


@asked
def BuyBackItem(id):
    item = sold.get(id)
    if item and hero.has_room() and hero.pay(coins=item.template['price'] * item.count):
        send('Item_RemoveSellBackItem', id)
        hero.put(sold.pop(id), BAG)


@asked
def BuyGameStoreItem(good, count, money):
    row = table('ecshop.txt').get(good)
    money = money or row and row['money']  # 0: whatever it costs
    if not row or money != row['money'] and not (row['takes_bound'] and {money, row['money']} <= {BOUND, INGOT}):
        return NOT_THIS
    return buy(row['item'], count, money, row['price'])


@asked
def GiveGameStoreItem(name, good, count):
    if row := table('ecshop.txt').get(good):
        hero.pay(ingots=row['price'] * count)


@asked
def IsBroadCast():
    """Whether all hear what he buys there."""
    hero.change(hidden=hero.hidden ^ BROADCASTS)


@window
def ECShopBox():
    """He has clicked on a thing that he lacks."""
    send('OpenUI', 51, '3203', 0)


@asked
def CombineMysticItem():
    return 3600, FRESH, [(*good, int(good[0] in taken)) for good in MYSTIC]


@asked
def BuyMysticItem(item):
    for good, money, price, _ in MYSTIC:
        if good == item and good not in taken and buy(good, 1, money, price) == 1:
            taken.add(good)
    send('CombineMysticItem', *CombineMysticItem())


@asked
def FreshMysticItem():
    if hero.pay(ingots=FRESH):
        MYSTIC.append(MYSTIC.pop(0))
        taken.clear()
    send('CombineMysticItem', *CombineMysticItem())


def use_voucher(item):
    send('UseVoucherItem', item.id, hero.count(item.tid), [10001, 10002, 10003, 10004, 20001, 40001, 60001])


VOUCHER = 3403
opens[VOUCHER] = use_voucher


@window
def Coupons():
    """He has used a voucher."""
    hero.give(VOUCHER, 2)
    for item in [item for item in hero.bags[BAG] if item.tid == VOUCHER][:1]:
        use_voucher(item)


@asked
def BuyItemByVoucher(voucher, good):
    voucher, row = hero.find(voucher), table('ecshop.txt').get(good)
    if not voucher or not row or not (hero.has_room() or voucher.count == 1):
        return 0
    hero.take_from(voucher)
    hero.give(row['item'])
    return 1
