"""The warehouse: money lies there, too."""
from Feature import *

COINS = 1
kept = {'coins': 0, 'ingots': 0}


@asked
def WarehouseMoneyOp(way, money, amount):
    """Way 1 puts in, 2 takes out."""
    kind = 'coins' if money == COINS else 'ingots'
    if way == 1 and hero.pay(**{kind: amount}):
        kept[kind] += amount
    elif way == 2 and kept[kind] >= amount:
        kept[kind] -= amount
        hero.earn(**{kind: amount})
    return ()
