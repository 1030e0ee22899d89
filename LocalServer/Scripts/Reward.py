"""Rewards: for being away, for coming, for worship, in eggs and by code."""
import time

from Feature import *

offline = {'minutes': 300}
PER_MINUTE = 20
salary = {'due': 500, 'days': 0b10111, 'taken': 0b1}
eggs = [(int(time.time()) - 600, '侠客', '红宝石')]


packages = 0  # a bit for each whose reward he has taken
own(packages=0)


@entered
def packages_taken():
    """The client itself knows what it has."""
    send('PackageInfo', bytes(64), packages.to_bytes(64, 'little'))


@asked
def PackageGetAwards(package):
    global packages
    if package not in table('packagereward.txt') or packages >> package & 1:
        return
    packages |= 1 << package
    _, *award = table('packagereward.txt')[package].values()
    for item, count in zip(award[:8], award[8:]):
        hero.give(item, count)
    packages_taken()


@entered
def away():
    send('GetLogOutExp', PER_MINUTE, offline['minutes'])


@asked
def GetBaseExp():
    return PER_MINUTE, offline['minutes'], 50


@asked
def GetExpResult(choice, value):
    minutes = offline['minutes']
    offline['minutes'] = minutes % 60
    hero.change(exp=hero.exp + PER_MINUTE * (minutes - minutes % 60))
    return 1, PER_MINUTE, offline['minutes']


@asked
def GetWorldCultureInfo():
    return 42, 2026, 10, 1


@asked
def GetUpdateTips():
    return '{002本次更新}　　村外多了几只狼，铁匠铺重新开张。'


@asked
def GetActivityTips():
    return '{002今日活动}　　晚上八点，村口集合护送商队。'


@asked
def ShowPostType():
    return 2


@asked
def NetCheck(value):
    return value


@asked
def SalaryInfo():
    return 1, 1500, 800, salary['due'], salary['days'], salary['days'].bit_count(), salary['taken'], 80, 20, 500, 60


@asked
def GetSalary():
    hero.earn(bound_ingots=salary['due'])
    salary['due'] = 0
    send('SalaryInfo', *SalaryInfo())


@asked
def GetSignItems(tier):
    salary['taken'] |= 1 << tier - 1
    hero.give(3203, tier)
    send('SalaryInfo', *SalaryInfo())


@asked
def CheckIns():
    salary['days'] |= 1 << time.localtime().tm_mday - 1
    send('SalaryInfo', *SalaryInfo())


@asked
def ValidateCardFlag():
    return 0b10


@asked
def ValidateCode(kind, code):
    hero.give(3204)
    send('ValidateCardFlag', 0b10 | 1 << kind)


@asked
def ChangeRoleName(card, name):
    if item := hero.find(card):
        hero.take_from(item)
        hero.name = name
        return hero.id, name


@asked
def GetNewManWelfare(entry):
    """For newcomers, as long as the offer lasts."""
    return 3600, 1


@asked
def OpenGoldEgg(count):
    eggs.append((int(time.time()), hero.name, '金创药'))
    hero.give(3203, count)
    return 1


@asked
def GetGoldEggLog():
    send('GetGoldEggLog', 2, [(eggs[0][0], '阿木', '白羽'), *eggs])
    return 1, eggs


@window
def WorshipState():
    send('MoBaiUIInfo', 3, 20, 5, 1, 3, 3, 3, 74094, 2, 0, 1, 0, 3203)


@asked
def MoBaiRefreshResult(mode, rate):
    send('MoBaiUIInfo', 3, 20, 5, 1, 3, 3, 3, 74094, rate, 0, 0, 0, 0)
    return mode, rate, 0


@asked
def MoBaiOrBiShi(kind):
    send('ReFreshMoBaiCount', 4)


@asked
def AddMoBaiTimes():
    send('AddMoBaiCountResult', 21, 4, 4)


@asked
def GetLuckWheelInfo():
    return 0, [((360, 3203, 3204, 702)[place % 4], 1, 0) for place in range(24)]


@asked
def StartLuckyWheel():
    hero.give(3204)
    return 2, 6
