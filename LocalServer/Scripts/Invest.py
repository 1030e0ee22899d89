"""Investing: each day from then on pays."""
import Dungeons
from Event import THINGS
from Feature import *

PRICES = {1: 999, 2: 1688, 3: 999, 4: 1688}
invested, paid = {}, {}  # by plan: the server's day, and a bit for each step
own(invested={}, paid={})


@entered
def tell_investments():
    for plan in invested:
        send('Invest', plan, invested[plan])
        send('GetInvestAward', plan, paid.get(plan, 0))


@asked
def Invest(plan):
    if plan not in invested and hero.pay(ingots=PRICES[plan]):
        invested[plan] = Dungeons.open_day()
    return plan, invested.get(plan, 0)


@asked
def GetInvestAward(plan, step):
    bits = paid.get(plan, 0)
    if plan in invested and not bits >> step & 1 and step <= Dungeons.open_day() - invested[plan] + 1:
        paid[plan] = bits = bits | 1 << step
        hero.give(THINGS[step % 6])
    return plan, bits
