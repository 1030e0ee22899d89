"""Honour is earned in fights. It pays for a bonus and opens levels."""
import time

import Town
from Feature import *

HOUR = 3600
until = 0  # the bonus lasts
own(until=0)


@entered
def bonus():
    if until > time.time():
        send('LeftTime', int(until - time.time()))


@asked
def OpenHumor():
    global until
    level = table('HonourConfig.txt').get(hero.honour_level)
    if level and hero.pay(honour=level['cost']):
        until = time.time() + HOUR
        send('LeftTime', HOUR)


@asked
def UpGrandHumor():
    level = table('HonourConfig.txt').get(hero.honour_level + 1)
    if level and hero.honour >= level['honour'] and hero.level >= level['level']:
        hero.change(honour_level=hero.honour_level + 1)


Town.told.append(lambda deed, whom: hero.earn(honour=20) if deed == 'killed' else None)
