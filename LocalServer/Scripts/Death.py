"""Who falls comes back: in town for nothing, where he fell for ingots."""
from Feature import *
from Hero import RIDES

import Town

HERE, PRICE = 4, 10


def falls(by, seconds=30):
    hero.change(hp=0, states=hero.states & ~RIDES, ride=0)
    send('DieMsg', 0, by, 0, 0, seconds, 0, PRICE)


Town.told.append(lambda deed, whom: falls('狼') if deed == 'bitten to death' else None)


@entered
def is_still_dead():
    if hero.hp <= 0:
        falls('狼')


@asked
def FuHuo(how):
    if how == HERE and not hero.pay(ingots=PRICE):
        return
    hero.change(hp=hero.max_hp)
    if how != HERE:
        Town.travels(1, *Town.ENTRY)
        send('ShowTipMsg', 256, '你在村口醒来。')


@window
def FuHuoState():
    falls('狼')


@window
def ChangeHPState():
    hero.change(hp=hero.max_hp // 7)
