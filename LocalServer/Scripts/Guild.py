"""The hero's guild: he leads one, until he hands it over or leaves. And the others, with which it fights or holds together.

What belongs to it stands in files of its own: import Guild, and Guild.own_guild is his, or false; Guild.pay(5_000) takes its
money, Guild.spend(20) his contribution.
"""
import time
from dataclasses import dataclass, field

from Feature import *

MEMBER, HALL_MASTER, VICE_LEADER, LEADER = range(4)
POST, ONLINE, NAME, TITLE, TODAY, TOTAL, RATE = 4, 5, 7, 10, 11, 12, 13  # in a member's row
NO_TITLE = 8
ALLY, ENEMY, NEUTRAL = 1, 2, 3
HOUR = 3_600
WAR_COSTS, LARGER, LARGER_COSTS = 50_000, 10, 10_000
HOME = 3
GUILDS = {HOME: '青云会', 10: '白虎堂', 11: '飞雪阁', 12: '听雨楼', 13: '长风镖局', 14: '百草谷', 15: '铁剑门', 16: '逍遥派',
          17: '江湖夜雨十年灯行会'}
FOUNDED = 30  # the number of his own one


@dataclass
class Own:
    id: int
    name: str
    money: int = 180_000
    most: int = 50
    notices: dict = field(default_factory=lambda: {1: '每晚八点一起打狼', 2: '欢迎加入', 3: '请友善交流'})
    members: dict = field(default_factory=dict)
    relations: dict = field(default_factory=dict)
    wars: dict = field(default_factory=dict)  # until when
    welfare: int = 1  # 1: he can still take it today

    def __bool__(self):
        return self.id > 0

    @property
    def leader(self):
        return next((row[NAME] for row in self.members.values() if row[POST] == LEADER), '')

    def add(self, id, name, post=MEMBER, online=1, job=1, sex=0, title=NO_TITLE, level=35):
        self.members[id] = [id, sex, level, job, post, online, 0, name, 0, 40 * level, title, 20, 300, 10, '刚刚' if online else '3天前']


def people(guild):
    """Who was there before him."""
    names = '小青 大牛 阿木 石头 燕子 春桃 铁柱 秋月 老六 云儿 夜雨江湖十年灯'.split()
    for n, name in enumerate(names):
        guild.add(5001 + n, name, (VICE_LEADER, HALL_MASTER)[n] if n < 2 else MEMBER, n % 3 != 2, 1 + n % 3, n % 2,
                  (2, 3, 3, 4, NO_TITLE)[n % 5], 30 + n)
    return guild


own_guild = people(Own(HOME, GUILDS[HOME], relations={10: ALLY, 11: ENEMY}, wars={11: time.time() + HOUR}))
own(own_guild=Own(0, ''))


def member(id):
    """His row. On a slow line one hears of those who have left meanwhile, or of the hero himself: it is nobody's."""
    return own_guild.members.get(id) or [0] * 14


def me():
    return member(hero.role)


def info():
    guild = own_guild
    send('GetGuildInfo', 1, me()[POST], 0, guild.name, guild.leader, '', guild.notices[1], guild.notices[2], 0, guild.most,
         len(guild.members), guild.money, '', 0, 500, 0, 0, 0, guild.notices[3], me()[TODAY], guild.welfare)


def join(id, name, leads=False):
    """He belongs to it from now on."""
    global own_guild
    own_guild = Own(id, name)
    if not leads:
        people(own_guild).add(5100 + id, '会长' + name[0], LEADER, title=1)
    home()


def pay(money):
    """Out of the guild's own money."""
    if own_guild.money < money:
        return send('DealMoneyEnough', 27)
    own_guild.money -= money
    send('SetGuildCoin', own_guild.money)
    return True


def contribute(amount):
    me()[TODAY] += amount
    me()[TOTAL] += amount
    tell_contribution()


def spend(amount):
    """Whether he has contributed so much."""
    enough = me()[TOTAL] >= amount
    if enough:
        me()[TOTAL] -= amount
        tell_contribution()
    return enough


def tell_contribution():
    send('TodayGX', me()[TODAY])
    send('GuildTotalGX', me()[TOTAL])


@entered
def home():
    if not own_guild:
        return send('NoGuild')
    if hero.role not in own_guild.members:
        leads = not own_guild.leader
        own_guild.add(hero.role, hero.name, LEADER if leads else MEMBER, job=hero.job, sex=hero.sex, title=1 if leads else NO_TITLE,
                      level=hero.level)
    hero.guild = own_guild.id, own_guild.name
    send('JoinGuildResult', 1, own_guild.id)
    info()


@asked
def GetGuildInfo():
    info() if own_guild else send('NoGuild')


@asked
def GetMemberList():
    return [tuple(row) for row in own_guild.members.values()] if own_guild else [],


@asked
def LeaveGuild():
    global own_guild
    own_guild = Own(0, '')
    hero.guild = 0, ''
    send('AddOrLeaveGuild', 2, hero.role, hero.name, 0, 0, 0, 0)


@asked
def SetGuildMemo(kind, text):
    own_guild.notices[kind] = text


@asked
def RemoveMember(id):
    if id in own_guild.members:
        send('AddOrLeaveGuild', 2, id, own_guild.members.pop(id)[NAME], 0, 0, 0, 0)


@asked
def LeaderChange(id):
    if id in own_guild.members:
        me()[POST], me()[TITLE] = MEMBER, NO_TITLE
        member(id)[POST], member(id)[TITLE] = LEADER, 1
        return id


@asked
def ChangeGuildPos(id, post):
    member(id)[POST] = post
    return id, post


@asked
def CallMember(name):
    """He is on his way."""


@asked
def InviteActor(id, name):
    """Who is invited comes after a while."""
    later(2, lambda: own_guild and own_guild.add(6000 + len(own_guild.members), name))


@asked
def SetSbkRewardRate(id, rate):
    member(id)[RATE] = rate
    return id, rate


# ---- The others

def relation(id):
    return own_guild.relations.get(id, 0) if own_guild else 0


def facts(id):
    """A guild as lists have it; his own one is among them."""
    mine = own_guild if own_guild and own_guild.id == id else None
    war = int(own_guild.wars.get(id, 0) - time.time()) if own_guild else 0
    name = mine.name if mine else GUILDS[id]
    count, most = (len(mine.members), mine.most) if mine else (12, 50)
    return id, list(known()).index(id) + 1, count, most, relation(id), int(war > 0), max(war, 0), name, mine.leader if mine else '会长' + name[0]


def known():
    return {own_guild.id: own_guild.name} | GUILDS if own_guild else GUILDS


@asked
def AllGuildInfo(page, lines, wanted):
    rows = [('以武会友，广交天下豪杰', *facts(id), 3) for id in known() if wanted in (0, relation(id) or NEUTRAL)]
    return page, max(1, -(-len(rows) // lines)), rows[(page - 1) * lines:page * lines]


@asked
def FindGuild(name):
    return next((facts(id) for id, other in known().items() if name in other), (-1, 0, 0, 0, 0, 0, 0, '', ''))


@asked
def GuildUnion(id):
    """They agree."""
    own_guild.relations[id] = ALLY
    send('GuildAgreeRelationship', GUILDS[id], 1)


@asked
def GuildAgreeRelationship(id, answer, kind):
    if answer:
        own_guild.relations[id] = ALLY
    return GUILDS[id], answer


@asked
def GuildDeclareWar(id):
    if pay(WAR_COSTS):
        own_guild.relations[id], own_guild.wars[id] = ENEMY, time.time() + HOUR
        return GUILDS[id]


@asked
def GuildRemoveRelationship(id):
    own_guild.relations.pop(id, None)
    return GUILDS[id]


@asked
def UpRank():
    """It is the first already."""


@asked
def EventRecord(page):
    return page, 3, 0, [(1700000000 - 3600 * page, '阿木加入行会'), (1690000000, '小青捐献了500金币')]


# ---- Money

@asked
def GetGuildCoin():
    return own_guild.money if own_guild else 0


@asked
def TodayGX():
    return me()[TODAY] if own_guild else 0


@asked
def GuildTotalGX():
    return me()[TOTAL] if own_guild else 0


@asked
def GetGuildZJ():
    if own_guild.welfare:
        own_guild.welfare = 0
        hero.earn(coins=500)


@asked
def SubmitGuildCoin(money, amount):
    if hero.pay(coins=amount):
        own_guild.money += amount
        send('SetGuildCoin', own_guild.money)
        contribute(amount // 100)
    else:
        send('DealMoneyEnough', 1)


@asked
def Upgrade(step):
    """First he is asked whether he wants to."""
    if step == 1:
        send('UpdateGuildInfo', own_guild.most, own_guild.most + LARGER)
    elif pay(LARGER_COSTS):
        own_guild.most += LARGER
        send('UpgradeOver', own_guild.most)
