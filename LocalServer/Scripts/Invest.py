"""Investing: each day from then on pays."""
import Dungeons
from Feature import *

PRICES = {1: 999, 2: 1688, 3: 999, 4: 1688}
invested, paid = {}, {}  # by plan: the server's day, and a bit for each step
own(invested={}, paid={})


def pays(plan, step):
    rows = table('investaward.txt')
    return [(rows[id]['item'], rows[id]['count']) for id in (plan * 100000 + step * 1000 + n for n in (1, 2)) if id in rows]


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
        for item, count in pays(plan, step):
            hero.give(item, count)
    return plan, bits
