"""Gifts of events: by lot, after a merger, at festivals, for recharging. Asked with 0 each tells how it stands."""
from Event import SECONDS, THINGS
from Feature import *


@asked
def LuckyGift(take):
    return 0, 0, 0, (1 if take else 2), THINGS[:4]


@asked
def CombineGift(take):
    return (2 if take else 1), [(0, item, 2, 0, 0, 0) for item in THINGS[:5]]


@asked
def FestivalActiveAwardList():
    return [(page, item, 2, -1, -1, 0, 0) for page in (1, 2) for item in THINGS[:4]],


@asked
def GetYDLoginAward():
    return 1, 1


@asked
def GetSDLoginAward():
    return 1, 1


@asked
def GetYDRechargeAward():
    return 1, 0, 300, 200, 1


@asked
def GetSDRechargeAward():
    return 1, 0, 300, 200, 1


@asked
def DrawYbRebate(take):
    return (0 if take else 60), 200, 1000, '10月1日至10月7日', [5, 10, 20, 50, 100, 200, 500, 1000]


@asked
def CircleCharge(take):
    return 500, 1300, 1 if take else 2, 1


@asked
def CircleChargeAwardinfo():
    return 3, [(item, 2, 0) for item in THINGS[:3]]


@asked
def CombineFirstRechargeFlag():
    return 300, 0, 500, 0, SECONDS, 1


@asked
def CombineFirstRechargeAwardList():
    return 4, [(item, 1, 1) for item in THINGS[:4]]


@asked
def CombineFirstRechargeFetchAward():
    return ()


@asked
def FiveStarAwardList(kind):
    """He has rated the game, or closed the window."""


@window
def EvaluateState():
    send('FiveStarAwardList', [(item, n + 1, 0, 0, 0, 0) for n, item in enumerate(THINGS[:4])])
