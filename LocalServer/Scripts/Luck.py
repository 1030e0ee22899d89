"""The luck wheel, the treasure hunt, and the treasure house where their prizes wait."""
from random import choice

from Feature import *

PRIZES = [(item, 1 + item % 3) for item in (360, 424, 430, 440, 702, 1101, 3010, 3011, 3020, 3030, 3040, 3060, 3070, 3203)]
PRICE = 200
NO_MONEY = 2
PAGE, COLUMNS = 25, 5
free_turns, luck = 3, 400
store = [[item, count, 0] for item, count in PRIZES]
finds = [('阿木', 3011, 1), ('小青', 360, 1)]


def won(times):
    prizes = [choice(PRIZES) for _ in range(times)]
    store.extend([item, count, 0] for item, count in prizes)
    return prizes


@asked
def LuckTurnTableData():
    return 12, PRIZES, free_turns


@asked
def GetLuckItems(times):
    global free_turns
    paid = max(times - free_turns, 0)
    if not hero.pay(ingots=PRICE * paid):
        return send('LuckWheelResultException', NO_MONEY)
    free_turns = max(free_turns - times, 0)
    send('CanDoLuck', free_turns)
    return won(times)


@asked
def LuckTableBag(page):
    return page, [tuple(goods) for goods in store[(page - 1) * PAGE:page * PAGE]]


@asked
def GetItemFromLuckBag(page, row, column, count):
    """A count of 0 takes all."""
    goods = store[(page - 1) * PAGE + row * COLUMNS + column]
    count = count or goods[1]
    if hero.give(goods[0], count):
        goods[1] -= count
        return page, row, column, count


@asked
def ArrangeLuckTable():
    store[:] = sorted(goods for goods in store if goods[1] > 0)
    send('LuckTableBag', *LuckTableBag(1))


@asked
def TreasureHuntItemData():
    return [item for item, _ in PRIZES]


@asked
def TreasureHuntLuckValue(times):
    global luck
    if hero.pay(ingots=PRICE * times):
        finds[:] = [(hero.name, *prize) for prize in won(times)]
        luck += 10 * times
        send('TreasureHuntLog', *TreasureHuntLog())
        return luck, 0


@asked
def TreasureHuntLog():
    return 4 * PAGE - len(store), 0, 0, finds


@asked
def DigTime():
    return 600_000
