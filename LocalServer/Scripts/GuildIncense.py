"""Incense that members burn for the guild."""
from Feature import *

offered = 0


@asked
def GuildSXData():
    return offered, 100, [(1, 0, 100, 2, 500, 3, 5, 27, 50), (2, 0, 300, 2, 1500, 3, 15, 27, 150), (3, 0, 900, 2, 5000, 3, 50, 27, 500)]


@asked
def SXOpt(grade):
    global offered
    if hero.pay(coins=(100, 300, 900)[grade - 1]):
        offered += 1
        send('SXTimes', offered)
    else:
        send('DealMoneyEnough', 1)


@asked
def SXAddTimes():
    global offered
    offered = max(0, offered - 1)
    send('SXTimes', offered)


@asked
def GuGongClose():
    hero.earn(coins=1_000)
