"""Gifts of events: by lot, after a merger, at festivals, for recharging. Asked with 0 each tells how it stands."""
from Event import SECONDS, THINGS
from Feature import *


LOTS, LOOPS, REBATE, PAID, EACH = 2, 2, 60, 300, 100  # ingots that he has paid today, and for each gift
lots, loops, rebate, merged, came, gifts = LOTS, LOOPS, REBATE, 1, {}, {}
first_taken = 0
own(first_taken=0, lots=LOTS, loops=LOOPS, rebate=REBATE, merged=1, came={}, gifts={})


def give(*things):
    for item, count in things:
        hero.give(item, count)


@asked
def LuckyGift(take):
    global lots
    if take and lots:
        lots -= 1
        give((THINGS[lots], 1))
    return 0, 0, 0, lots, THINGS[:4]


@asked
def CombineGift(take):
    global merged
    if take and merged == 1:
        merged = 2
        give(*[(item, 2) for item in THINGS[:5]])
    return merged, [(0, item, 2, 0, 0, 0) for item in THINGS[:5]]


@asked
def FestivalActiveAwardList():
    return [(page, item, 2, -1, -1, 0, 0) for page in (1, 2) for item in THINGS[:4]],


def day(festival, take=True):
    """Who comes has its award."""
    if take and festival not in came:
        came[festival] = True
        give(*[(item, 2) for item in THINGS[:4]])
    return 1, int(festival in came)


def gift(festival, take=True):
    """Each so many ingots bring one, up to five."""
    if take and gifts.get(festival, 0) < min(PAID // EACH, 5):
        gifts[festival] = gifts.get(festival, 0) + 1
        give(*[(item, 2) for item in THINGS[:4]])
    taken = gifts.get(festival, 0)
    return 1, int(taken >= PAID // EACH), PAID, max(EACH * (taken + 1) - PAID, 0), taken


@asked
def GetSDLoginAward():
    return day('christmas')


@asked
def GetYDLoginAward():
    return day('new year')


@asked
def GetSDRechargeAward():
    return gift('christmas')


@asked
def GetYDRechargeAward():
    return gift('new year')


@entered
def festivals():
    """These are never asked for, only taken."""
    for festival, days, recharges in ('christmas', 'GetSDLoginAward', 'GetSDRechargeAward'), ('new year', 'GetYDLoginAward', 'GetYDRechargeAward'):
        send(days, *day(festival, take=False))
        send(recharges, *gift(festival, take=False))


@asked
def DrawYbRebate(take):
    global rebate
    if take:
        hero.earn(ingots=rebate)
        rebate = 0
    return rebate, 200, 1000, '10月1日至10月7日', [5, 10, 20, 50, 100, 200, 500, 1000]


@asked
def CircleCharge(take):
    global loops
    if take and loops:
        loops -= 1
        give(*[(item, 2) for item in THINGS[:3]])
    return 500, 1300, loops, int(loops > 0)


@asked
def CircleChargeAwardinfo():
    return 3, [(item, 2, 0) for item in THINGS[:3]]


@asked
def CombineFirstRechargeFlag():
    paid = max(hero.recharged - 200, 0)
    return paid, first_taken, 500, int(paid >= 500), SECONDS, 1


@asked
def CombineFirstRechargeAwardList():
    return 4, [(item, 1, 1) for item in THINGS[:4]]


@asked
def CombineFirstRechargeFetchAward():
    global first_taken
    if not first_taken and hero.recharged >= 700:
        first_taken = 1
        give(*[(item, 1) for item in THINGS[:4]])
        send('CombineFirstRechargeFlag', *CombineFirstRechargeFlag())


@asked
def FiveStarAwardList(kind):
    """He has rated the game, or closed the window."""


@window
def EvaluateState():
    send('FiveStarAwardList', [(item, n + 1, 0, 0, 0, 0) for n, item in enumerate(THINGS[:4])])
