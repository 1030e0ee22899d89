"""Recharging: ingots that were paid for wait until he draws them. What he has drawn brings his VIP level and achievements."""
import time

import Achieve
import Titles
from Feature import *

PAID = 600  # for each order: the publisher of this machine doesn't say how much it was
INGOTS_TODAY = 6  # a kind of achievements
waiting, today, asked_at = 0, 0, 0
own(waiting=0, today=0)


@entered
def recharged():
    hero.change(recharged=hero.recharged)
    if waiting:
        send('CanDrawYBCount', waiting)


@asked
def GetDrawYB():
    """He has paid. Who asks again within ten seconds means the same order."""
    global waiting, asked_at
    before, asked_at = asked_at, time.monotonic()
    if asked_at - before > 10:
        waiting += PAID
    send('CanDrawYBCount', waiting)


@asked
def DrawYB():
    global waiting, today
    drawn, waiting = waiting, 0
    send('CanDrawYBCount', 0)
    if not drawn:
        return send('ShowTipMsg', 256, '没有可以提取的元宝')
    today += drawn
    hero.earn(ingots=drawn, recharged=drawn)
    needs = [row['ingots'] for row in table('vip.txt').values()][1:]
    Titles.rise(sum(hero.recharged >= need for need in needs))
    Achieve.count({Achieve.INGOTS: hero.recharged, INGOTS_TODAY: today})


@window
def VIPState():
    """He has killed somebody."""
    hero.change(pk=45)
