"""Incense that members burn for the guild."""
from Feature import *
from Guild import contribute

EXP, CONTRIBUTION, GUILD_MONEY = 2, 3, 27
COSTS, GIVES = (100, 300, 900), (5, 15, 50)  # coins, and what he contributes
NEEDS, ADDS = 100, 20  # today; ingots for another time
offered, awarded = 0, False
own(offered=0, awarded=False)


@asked
def GuildSXData():
    return offered, NEEDS, [(grade, 0, cost, EXP, 100 * given, CONTRIBUTION, given, GUILD_MONEY, 10 * given)
                            for grade, (cost, given) in enumerate(zip(COSTS, GIVES), 1)]


@asked
def SXOpt(grade):
    global offered
    if hero.pay(coins=COSTS[grade - 1]):
        offered += 1
        given = GIVES[grade - 1]
        contribute(given)
        hero.learn(100 * given)
        send('SXTimes', offered)
    else:
        send('DealMoneyEnough', 1)


@asked
def SXAddTimes():
    global offered
    if hero.pay(ingots=ADDS):
        offered = max(0, offered - 1)
    send('SXTimes', offered)


@asked
def GuGongClose():
    global awarded
    if not awarded:
        awarded = True
        hero.earn(coins=1_000)
