"""What the guild has built, and what that gives: the shop, welfare, the expedition, bosses, buffs."""
from Feature import *
from Guild import pay

levels = [3, 2, 2, 1]  # main hall, shop, treasure box, beast tablet


@asked
def BuyGuildItem(tid, count):
    hero.give(tid, count)


@asked
def GuildBuildLevel():
    return tuple(levels)


@asked
def UpBuild(building):
    if pay(20_000):
        levels[building - 1] += 1
        send('GuildBuildLevel', *levels)
        send('GuildBuildUpLeftTime', 600)


@asked
def GuildBuff(number):
    pay(3_000)


@asked
def ClearBuildCDTime():
    send('GuildBuildUpLeftTime', 0)


welfare = {3010: [1, 2], 3020: [0, 0]}  # templates: opened, how often one may still take it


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


challenged = 0


@asked
def GuildBossData():
    return challenged, 1, 0, 0, 0


@asked
def ChallangeBoss(way, boss, grade):
    global challenged
    challenged += 1
    send('OpenBossResult', boss + grade - 1, int(way == 2))


runs, prize = 5, 0


@asked
def MoonBoxItemData():
    send('MoonBoxLeftTimes', runs, 5)
    return 10, 0


@asked
def MoonBoxExplorerResult():
    global runs, prize
    runs, prize = runs - 1, 3010
    return 0, prize, runs, 0


@asked
def GetMoonBoxAward():
    global prize
    if prize and hero.give(prize):
        prize = 0
    send('ExplorerItemID', prize)
