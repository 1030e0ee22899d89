"""What the guild has built, and what that gives: the shop, welfare, expeditions, beasts, lights."""
import time
from itertools import cycle

import Guild
from Feature import *
from Guild import pay, spend

HALL, SHOP, TREASURY, TABLET = range(4)
levels = [3, 2, 2, 11]
raised = 0  # until then nothing else can be
own(levels=[3, 2, 2, 11], raised=0)


def pause():
    send('GuildBuildUpLeftTime', max(0, round(raised - time.time())))


@asked
def GuildBuildLevel():
    pause()
    return tuple(levels)


@asked
def UpBuild(building):
    global raised
    row, place = table('GuildBuiding.txt')[levels[building - 1]], building - 1
    if time.time() >= raised and levels[HALL] >= row[f'hall{building}'] and pay(row[f'cost{building}']):
        levels[place] += 1
        raised = time.time() + row[f'seconds{building}']
        send('GuildBuildLevel', *levels)
    pause()


@asked
def ClearBuildCDTime():
    global raised
    raised = 0
    pause()


@asked
def GuildBuff(number):
    pay(3_000)


# ---- The shop and welfare

@asked
def BuyGuildItem(tid, count):
    good = table('FactionShop.txt')[tid]
    if count > 0 and levels[SHOP] >= good['level'] and spend(count * good['price']):
        hero.give(tid, count)


welfare = {3510: [1, 2], 335: [1, 0], 1778: [0, 0], 3404: [0, 0]}  # templates: opened, how often one may still take it


@asked
def WelfaleInfo():
    return [(tid, *state) for tid, state in welfare.items()],


@asked
def OpenWelfale(tid):
    if pay(5_000):
        welfare[tid] = [1, 3]


@asked
def GetWelfale(tid):
    if welfare[tid][1] and hero.give(tid):
        welfare[tid][1] -= 1
    send('WelfaleInfo', *WelfaleInfo())


# ---- Beasts

challenged, guild_challenged, calls = 0, 1, 0
ALONE, FOR_ALL = 1, 2


@asked
def GuildBossData():
    return challenged, guild_challenged, 0, 0, calls


@asked
def ChallangeBoss(way, beast, grade):
    global challenged, guild_challenged, calls
    boss = table('FactionBossInfo.txt')[beast + grade - 1]
    if not spend(boss['contribution']) or not hero.pay(coins=boss['money']):
        return
    challenged += 1
    if way == FOR_ALL:
        guild_challenged, calls = guild_challenged + 1, 1
        send('OpenBossResult', boss['id'], 1)
    send('GuildBossData', *GuildBossData())


@asked
def AddBossTimes():
    global challenged
    if hero.pay(ingots=20):
        challenged = max(0, challenged - 1)
    send('GuildBossData', *GuildBossData())


# ---- Expeditions

COST, MOST = 20, 10
runs, prize = MOST, 0
following = cycle((3510, 336, 3205, 3404, 344))


@asked
def MoonBoxItemData():
    send('MoonBoxLeftTimes', runs, MOST)
    send('ExplorerItemID', prize)
    return COST, 0


@asked
def MoonBoxExplorerResult():
    global runs, prize
    if runs and not prize and spend(COST):
        runs, prize = runs - 1, next(following)
    return 0, prize, runs, 0


@asked
def GetMoonBoxAward():
    global prize
    if prize and hero.give(prize):
        prize = 0
    send('ExplorerItemID', prize)


@window
def FactionBuildState():
    send('GuildBuildLevel', *levels)


@window
def FactionBeastTabletState():
    send('GuildBuildLevel', *levels)


@window
def FactionShopState():
    send('GuildBuildLevel', *levels)


@window
def FactionShopBuyState():
    Guild.tell_contribution()
