"""A stay in the game: the days on which he came, his sheet, and a word for who is about to leave."""
import time

import EventDays
from Feature import *

DAY = 86400
born, came = int(time.time()) - 3 * DAY, 0b1011
taken = 0b0001
own(born=int(time.time()), came=0b1, taken=0)  # who was just made


@asked
def LoginAwardsData():
    return born, came, taken


@asked
def GetLoginAwards(day):
    global taken
    bit = 1 << (day - 1)
    if day < 1 or not came & bit or taken & bit:
        return 0, day
    taken |= bit
    EventDays.give_login(day)
    send('LoginAwardsData', born, came, taken)
    return 1, day


@asked
def Role_Attrib():
    return (hero.hp, hero.max_hp, hero.mp, hero.max_mp, 12, 9, 7, 10, 3, 30, 18, 5, 9, hero.exp, hero.max_exp) + (0,) * 6


@asked
def ExitPrompt():
    return '村长说：早点回来，狼还在村外。'
