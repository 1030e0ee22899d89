"""The castle: which guilds fight for it, who holds its posts, and its taxes."""
import Guild
from Feature import *

SIGN_UP, SET_POST, SET_TAX = 47, 52, 54
HOLDER = Guild.GUILDS[Guild.HOME]
LORDS = [(hero.role, hero.name, 0, 0), (5001, '阿木', 0, 0), (5002, '小青', 0, 0), (0, '', 0, 0), (5003, '石头', 0, 0)]
tax = 5
attackers = ['飞雪阁', '听雨楼']
paid = False  # today's welfare


def tell_posts():
    send('strSBKBaseInfo', BaseItemArray=[(post, name, 1) for post, (_, name, *_) in enumerate(LORDS, 1)], szSbkGuild=HOLDER)


@asked
def strRequestSBKInfo():
    today = 0, 0, HOLDER, attackers
    send('strResponseSBKInfo', todayAndtomorrowGuildArray=[today, (1, 0, '', [])])
    tell_posts()
    send('strSbkDefendInfo', nType=1, nGuildId=Guild.HOME, szGuildName=HOLDER)


@asked
def strSignUpGuildWar(order):
    name = Guild.own_guild.name
    if order == SIGN_UP and name not in (HOLDER, *attackers):
        attackers.append(name)


@asked
def strGetSbkWeal():
    global paid
    if not paid:
        paid = True
        hero.earn(coins=2_000)


@asked
def GetSbkRewardInfo():
    return '3', '5'


@window
def OverLordState():
    send('SBKTaxing', 12, tax, 10, 3, 800)


@asked
def strSetSbkPostion(order, name, value):
    global tax
    if order == SET_TAX:
        tax = value
    elif order == SET_POST and 2 <= value <= len(LORDS):
        id = next((id for id, row in Guild.own_guild.members.items() if row[Guild.NAME] == name), 0)
        LORDS[value - 1] = id, name, 0, 0
        tell_posts()


@asked
def GetOverLordInfor():
    send('SBKBaseInfo', [(post, name, 3 - post) for post, (_, name, *_) in enumerate(LORDS[:3])])
    return LORDS,


@asked
def CombineFirstSbkData():
    return '白虎堂', ['飞雪阁', '听雨楼']


@asked
def CombineDefendSbkData():
    return '白虎堂', []
