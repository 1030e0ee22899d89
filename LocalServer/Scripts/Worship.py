"""The best player of all has a statue beside the elder. Who worships him, or scorns him, learns from it."""
import Town
from Feature import *

RATES = [1, 2, 3, 5, 10]
PRICE, EXP = 3, 60
POTION = 3203
times, most, for_sale, rate = 3, 20, 5, 2
own(times=0, most=20, for_sale=5, rate=1)


@window
def WorshipState():
    send('MoBaiUIInfo', times, most, for_sale, min(times, 5), 5, PRICE, PRICE, EXP, rate, 0, 1, 0, POTION)


@Town.offers.append
def offer(whom):
    return ['<#B膜拜英雄 @worship>'] if whom == Town.ELDER else []


def worships(whom):
    WorshipState()


Town.answers['worship'] = worships


@asked
def MoBaiRefreshResult(mode, wanted):
    """Each time a little more; in mode 2 he goes on until he has what he wants."""
    global rate
    if rate == RATES[-1] or not hero.pay(ingots=PRICE):
        return mode, wanted, 0
    rate = RATES[RATES.index(rate) + 1]
    WorshipState()
    return mode, wanted, int(mode == 2 and rate < wanted)


@asked
def MoBaiOrBiShi(kind):
    global times, rate
    if times < most:
        times += 1
        hero.learn(EXP * rate)
        rate = 1
        send('ReFreshMoBaiCount', times)


@asked
def AddMoBaiTimes():
    global most, for_sale
    if for_sale and hero.pay(ingots=PRICE):
        most, for_sale = most + 1, for_sale - 1
        send('AddMoBaiCountResult', most, for_sale, PRICE)
