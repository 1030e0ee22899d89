"""Forging: a ruby and some coins for each operation, which strengthens the piece."""
from Feature import *

RUBY, COINS = 360, 200
GEMS = 9, 22  # are put together


@asked
def GetEquipItemConsume(items, operation):
    return operation, [(1, RUBY, 1, 0, COINS)]


@asked
def OperateEquip(items, operation):
    for _, id in items[:1]:
        item = hero.find(id)
        done = item and hero.count(RUBY) > 0 and hero.pay(coins=COINS) and hero.take(RUBY)
        if done and operation not in GEMS:
            item.level += 1
            hero.tell(item)
        send('EquipOptypeResult', id, operation, int(bool(done)))


@asked
def HighStrong(equipment, card):
    item, card = hero.find(equipment), hero.find(card)
    if item and card:
        hero.take_from(card)
        item.level = max(item.level, 5)
        hero.tell(item)


@asked
def Equip_Insure(id, times):
    if (item := hero.find(id)) and hero.pay(ingots=item.template['insured'] * times):
        item.insured += times
        hero.tell(item)


@asked
def RemoveBindMoney(id):
    return id, 50


@asked
def RemoveBind(id):
    if (item := hero.find(id)) and hero.pay(ingots=50):
        item.bound = 0
        hero.tell(item)
    return id, 0


@asked
def GetWishItemData(box):
    return 0, [(n, tid, count, 0, 0, 0) for n, (tid, count) in enumerate(((3011, 1), (360, 20), (3204, 99), (3130, 1)))]


@window
def TreasureBoxState():
    send('GetWishItemData', *GetWishItemData(0))


@asked
def GetChooseWishItem(box, item):
    if box := hero.find(box):
        hero.take_from(box)
        hero.give(item)


@window
def MSGEquipShowState():
    send('NowEquipHight', 9_000, 3011)


@window
def MaterialsNotice():
    send('GetMaterialsNotice', RUBY)
