"""The shop of an event, with its own goods and prices. The mystery shop stands in Shop.py."""
from Event import SECONDS, THINGS
from Feature import *


FRESH, PRICE, MONEY = 20, 60, {1: 'coins', 2: 'bound_ingots', 3: 'ingots'}
bought, turns = {}, 0  # goods by their places, and how often there were others
own(bought={}, turns=0)


def goods():
    """Some can be bought as often as he likes, others a few times."""
    shift = turns % len(THINGS)
    return [(1 + n % 3, item, -1 if n % 4 == 0 else max(n - bought.get(item, 0), 0), 100, PRICE, 6)
            for n, item in enumerate(THINGS[shift:] + THINGS[:shift])]


@asked
def DiscountItem(fresh):
    global turns
    if fresh and hero.pay(ingots=FRESH):
        turns += 1
        bought.clear()
    return SECONDS, 3600, goods()


@asked
def BuyDiscountItem(money, item, count):
    for kind, id, left, _, price, _ in goods():
        if (kind, id) == (money, item) and (left < 0 or count <= left) and hero.pay(**{MONEY[kind]: price * count}):
            bought[id] = bought.get(id, 0) + count
            hero.give(id, count)
    send('DiscountItem', *DiscountItem(0))
