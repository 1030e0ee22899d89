"""The castles: which guilds fight for them, who holds their posts, the taxes of the own one, and the way to that of all servers."""
import Guild
from Feature import *

SIGN_UP, SET_POST, SET_TAX = 47, 52, 54
HOLDER = Guild.GUILDS[Guild.HOME]
LORDS = [(hero.role, hero.name, 0, 0), (5001, '阿木', 0, 0), (5002, '小青', 0, 0), (0, '', 0, 0), (5003, '石头', 0, 0)]
tax = 5
attackers = ['飞雪阁', '听雨楼']
paid = False  # today's welfare


@entered
def lord():
    """Whoever leads the guild that holds the castle."""
    if Guild.own_guild and Guild.own_guild.name == HOLDER and Guild.me()[Guild.POST] == Guild.LEADER:
        LORDS[0] = hero.role, hero.name, 0, 0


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
        send('ShowTipMsg', 256, '报名成功，今晚八点一起攻城！')
    elif order == SIGN_UP:
        send('ShowTipMsg', 256, '你的行会已经在攻城名单上了。')


@asked
def strGetSbkWeal():
    global paid
    if paid:
        return send('ShowTipMsg', 256, '今天的俸禄已经领过了。')
    paid = True
    hero.earn(coins=2_000)
    send('ShowTipMsg', 256, '领到了今天的俸禄：2000金币。')


@asked
def GetSbkRewardInfo():
    return '3', '5'


@window
def FactionRuleState():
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


# ---- That of all servers. It lies on this one, too.

away = False
WINNERS = [(hero.role, hero.name, 67, 35, 6, 7), (5001, '阿木', 74, 2, 5, 3), (0, '', 0, 0, 0, 0), (5003, '石头', 70, 1, 0, 0)]


@asked
def ClientGetCrossServerWinerInfor():
    return '白虎堂', WINNERS


@asked
def ClientGetCrossServerFactionName():
    return '{005参战行会}\\n{002青云阁的白虎堂}\\n{002听涛岛的飞雪阁}\\n{002落霞谷的听雨楼}'


@asked
def ClientGetSetPositionResult(post, name):
    WINNERS[post - 1:post] = [(5000 + post, name, 78, 1, 0, 0)]
    return 1


@asked
def ClientAskCrossServer():
    """He logs in anew, there and on the way back."""
    global away
    away = not away
    send('EnterCrossServer', '127.0.0.1', hero.port, 'key', 1, hero.role, 0, 0, 0)


@asked
def ClientAskReturn():
    ClientAskCrossServer()


@asked
def CrossServerLogin():
    """The key was right."""


@entered
def arrives():
    send('SendIsCrossServer', int(away))


@window
def InterServiceState():
    hero.change(hidden=hero.hidden | 1 << 25)  # he may appoint others
