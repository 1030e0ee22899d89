"""The shop of an event, with its own goods and prices. The mystery shop stands in Shop.py."""
from Event import SECONDS, THINGS
from Feature import *


@asked
def DiscountItem(fresh):
    return SECONDS, 3600, [(1 + n % 3, item, n - 1, 100, 60, 6) for n, item in enumerate(reversed(THINGS) if fresh else THINGS)]


@asked
def BuyDiscountItem(money, item, count):
    if hero.pay(**{{1: 'coins', 2: 'bound_ingots'}.get(money, 'ingots'): 60 * count}):
        hero.give(item, count)
