"""Games of luck: the draw, the hunt, the wheel and the eggs, and the treasure house where their prizes wait."""
import time
from random import choice, randrange

import Achieve
import Town
from Feature import *

PRIZES = [(item, 1 + item % 3) for item in (360, 424, 430, 440, 702, 1101, 3010, 3011, 3020, 3030, 3040, 3060, 3070, 3203)]
PRICE, EGG_PRICE = 200, 50
NO_MONEY = 2
PAGE, COLUMNS = 25, 5
EGG = 1362
SECONDS = 3  # until the prizes are drawn
EGGS, HUNTS, DRAWS = 333, 334, 335  # what is counted for his activity
free_turns, luck = 3, 400
store = [[item, count, 0] for item, count in PRIZES]
finds = [('阿木', 3011, 1), ('小青', 360, 1)]
eggs = [(int(time.time()) - 600, '侠客', '红宝石')]
own(free_turns=3, luck=0, store=[], finds=[], eggs=[])
hero.carries(EGG, count=12)


def won(times, prizes=PRIZES):
    prizes = [choice(prizes) for _ in range(times)]
    store.extend([item, count, 0] for item, count in prizes)
    return prizes


def played(game):
    Achieve.count({game: Achieve.counts.get(game, 0) + 1})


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
    played(DRAWS)
    later(SECONDS, send, 'GetLuckItems', won(times))


@asked
def LuckTableBag(page):
    return page, [tuple(goods) for goods in store[(page - 1) * PAGE:page * PAGE]]


@asked
def GetItemFromLuckBag(page, row, column, count):
    """A count of 0 takes all."""
    place = (page - 1) * PAGE + row * COLUMNS + column
    goods = store[place] if 0 <= place < len(store) else [0, 0, 0]
    count = count or goods[1]
    if 0 < count <= goods[1] and hero.give(goods[0], count):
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
        new = [(hero.name, *prize) for prize in won(times)]
        finds.extend(new)
        luck += 10 * times
        played(HUNTS)
        send('TreasureHuntLog', free_cells(), 0, 0, new)
        return luck, 0


def free_cells():
    return 4 * PAGE - len(store)


@asked
def TreasureHuntLog():
    return free_cells(), 0, 0, finds


@asked
def DigTime():
    return 600_000


@asked
def OpenGoldEgg(count):
    """Who has no eggs left pays."""
    if not hero.take(EGG, count) and not hero.pay(ingots=EGG_PRICE * count):
        return 0
    names = [table('ItemTemplate.txt')[item]['name'] for item, _ in won(count, [(row['item'], 1) for row in table('GoldEgg.txt').values()])]
    new = [(int(time.time()), hero.name, name) for name in names]
    eggs.extend(new)
    played(EGGS)
    for whose in 1, 2:
        send('GetGoldEggLog', whose, new)
    return 1


@asked
def GetGoldEggLog():
    send('GetGoldEggLog', 2, [(int(time.time()) - 900, '阿木', '白羽'), *eggs])
    return 1, eggs


# ---- The wheel, which the fruit seller has beside her stall.

WHEEL = [(360, 3203, 3204, 702, 1101, 3202)[place % 6] for place in range(24)]


@asked
def GetLuckWheelInfo():
    return 0, [(item, 1, 0) for item in WHEEL]


@window
def LuckWheelState():
    send('GetLuckWheelInfo', *GetLuckWheelInfo())


@Town.offers.append
def offer(whom):
    return ['<#B转幸运轮 @luckyWheel>'] if whom == Town.ELDER + 1 else []


def turns(whom):
    LuckWheelState()


Town.answers['luckyWheel'] = turns


@asked
def StartLuckyWheel():
    prize = randrange(len(WHEEL))
    hero.give(WHEEL[prize])
    return 2, prize
