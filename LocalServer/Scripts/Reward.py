"""Rewards: for being away, for coming, and by code."""
import time

import Achieve
import Friend
from Feature import *

offline = {'minutes': 300}
PER_MINUTE, BONUS = 2, 50  # percent
PAID = PER_MINUTE * (100 + BONUS) // 100
RATES = {1: (1, 0, 0), 2: (2, 478, 10), 3: (3, 479, 20), 4: (5, 480, 50)}  # how often, its pill, the price of one
hero.carries(480, 3405, count=1)  # and a card for another name
salary = {'due': 500, 'days': 0b10111, 'taken': 0b1}
packages = 0  # a bit for each whose reward he has taken
own(offline={'minutes': 0}, salary={'due': 0, 'days': 0, 'taken': 0}, packages=0)


@entered
def packages_taken():
    """The client itself knows what it has."""
    send('PackageInfo', bytes(64), packages.to_bytes(64, 'little'))


@asked
def PackageGetAwards(package):
    """All that its two windows show; what stands in both comes once."""
    global packages
    if package not in table('packagereward.txt') or packages >> package & 1:
        return
    packages |= 1 << package
    _, *award = table('packagereward.txt')[package].values()
    gifts = {gift['column1']: 1 for gift in table('NewManGift.txt').values()
             if gift['column3'] in (0, hero.job) and gift['column4'] in (2, hero.sex)}
    for item, count in (gifts | dict(zip(award[:8], award[8:]))).items():
        hero.give(item, count)
    packages_taken()


@entered
def away():
    send('GetLogOutExp', PAID, offline['minutes'])


@asked
def GetBaseExp():
    return PER_MINUTE, offline['minutes'], BONUS


@asked
def GetExpResult(choice, buys):
    """More than the plain rate is for whole hours, and takes a pill for each."""
    times, pill, price = RATES[choice]
    hours, left = divmod(offline['minutes'], 60)
    if choice == 1:
        exp, left = PAID * offline['minutes'], 0
    else:
        pills = min(hero.count(pill), hours)
        if buys and not hero.pay(ingots=price * (hours - pills)):
            return 0, PAID, offline['minutes']
        hero.take(pill, pills)
        exp = PAID * 60 * (hours * times if buys else pills * times + hours - pills)
    offline['minutes'] = left
    hero.learn(exp)
    return 1, PAID, left


@asked
def GetUpdateTips():
    return '{002本次更新}\\n村外多了几只狼，铁匠铺重新开张。'


@asked
def GetActivityTips():
    return '{002今日活动}\\n晚上八点，村口集合护送商队。'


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
    if salary['days'].bit_count() < (2, 5, 10, 17, 26)[tier - 1] or salary['taken'] >> tier - 1 & 1:
        return
    salary['taken'] |= 1 << tier - 1
    _, _, *awards = table('Salary.txt')[tier].values()
    for item, count in zip(awards[::2], awards[1::2]):
        if item:
            hero.give(item, count)
    send('SalaryInfo', *SalaryInfo())


@asked
def CheckIns():
    salary['days'] |= 1 << time.localtime().tm_mday - 1
    send('SalaryInfo', *SalaryInfo())
    if SIGNED_IN not in Achieve.finished:
        Achieve.finished.add(SIGNED_IN)
        send('strFinishAchieve', nAchieveId=SIGNED_IN)
        hero.earn(activity=20)


SIGNED_IN = 147  # an achievement of the day
EXPERIENCE, COINS, BOUND_INGOTS = 2, 5, 6  # awards that are no items
TIERS = {1: (20, 8), 2: (40, 22), 3: (70, 23), 4: (100, 24)}  # points, and the bit that says it is taken


@asked
def GetActvityAward(tier):
    points, taken = TIERS[tier]
    if hero.activity < points or hero.hidden >> taken & 1:
        return
    hero.change(hidden=hero.hidden | 1 << taken)
    for award in table('ActvityAward.txt').values():
        if award['tier'] == tier and not award['award']:
            hero.give(award['item'], award['count'])
        elif award['tier'] == tier:
            hero.learn(100) if award['award'] == EXPERIENCE else hero.earn(**{{COINS: 'coins', BOUND_INGOTS: 'bound_ingots'}[award['award']]: 100})


@asked
def ValidateCardFlag():
    return 0b10


codes = set()  # that he has used
own(codes=set())


@asked
def ValidateCode(kind, code):
    if code not in codes:
        codes.add(code)
        hero.give(3204)
    send('ValidateCardFlag', 0b10 | 1 << kind)


@asked
def ChangeRoleName(card, name):
    if name in Friend.people or any(name == known for known, *_ in roles.values()):
        send('SystemMsg', '这个名字已经有人用了。', 0)
    elif item := hero.find(card):
        hero.take_from(item)
        hero.name = name
        return hero.id, name


@asked
def GetNewManWelfare(entry):
    """For newcomers, as long as the offer lasts."""
    return 3600, 1
