"""The guild: the hero leads one. Who leaves it sees the list of all guilds, and may found another."""
from Feature import *

MEMBER, LEADER = 0, 3
COIN, INGOT = 1, 3
guild = {'name': '青云会', 'money': 80_000, 'notices': {1: '每晚八点一起打狼', 2: '欢迎加入', 3: '请友善交流'}}
levels = [3, 2, 2, 1]  # main hall, shop, treasure box, beast tablet
titles = ['掌门人', '副掌门', '冲锋营', '前军营', '中坚营', '后勤营', '援护营']
members = {}
applicants = {5201: '小红', 5202: '大牛'}
others = [('白虎堂', 1), ('飞雪阁', 2), ('听雨楼', 0), ('长风镖局', 0), ('百草谷', 0), ('铁剑门', 0), ('逍遥派', 0)]
offered = 0


def member(id, name, post=MEMBER, online=1, job=1, title=8):
    members[id] = [id, 1, 35, job, post, online, 0, name, 0, 1200, title, 20, 300, 10, '刚刚' if online else '3天前']


def info():
    send('GetGuildInfo', 1, members[hero.role][4], 0, guild['name'], hero.name, '', guild['notices'][1], guild['notices'][2], 0,
         50, len(members), guild['money'], '', 0, 500, 0, 0, 0, guild['notices'][3], 30, 1)


def pay(money):
    """Out of the guild's own money."""
    if guild['money'] < money:
        return send('DealMoneyEnough', 27)
    guild['money'] -= money
    send('SetGuildCoin', guild['money'])
    return True


in_guild = True
own(in_guild=False, members={})


@entered
def home():
    if not in_guild:
        return send('NoGuild')
    if hero.role not in members:
        members.clear()  # they were another character's
        member(5001, '阿木', online=0)
        member(5002, '小青', 2, job=2, title=2)
        member(hero.role, hero.name, LEADER, title=1)
    send('JoinGuildResult', 1, 3)
    info()


@asked
def GetGuildInfo():
    if hero.role in members:
        info()


@asked
def GetMemberList():
    return [tuple(row) for row in members.values()],


@asked
def CreateGuild(name):
    global in_guild
    in_guild = True
    guild['name'] = name
    members.clear()
    member(hero.role, hero.name, LEADER, title=1)
    send('CreateGuildResult', 1, 4)
    info()


@asked
def LeaveGuild():
    global in_guild
    in_guild = False
    members.clear()
    send('NoGuild')


@asked
def SetGuildMemo(kind, text):
    guild['notices'][kind] = text
    info()


@asked
def RemoveMember(id):
    send('AddOrLeaveGuild', 2, id, members.pop(id)[7], 0, 0, 0, 0)


@asked
def ChangeGuildPos(id, post):
    members[id][4] = post
    send('GetMemberList', *GetMemberList())


@asked
def ApplyMsg_List():
    return [(id, id, 1, 30, 0, 1, name, 1) for id, name in applicants.items()],


@asked
def JoinGuildResult(handle, accepted, id):
    name = applicants.pop(id, None)
    if accepted and name:
        member(id, name)


@asked
def AllGuildInfo(page, lines, relation):
    rows = [('以武会友', 10 + n, n + 1, 12, 50, kin, kin == 2, 3600, name, '会长' + name[0], 3)
            for n, (name, kin) in enumerate(others) if relation in (0, kin) or relation == 3 and not kin]
    return page, max(1, -(-len(rows) // lines)), rows[(page - 1) * lines:page * lines]


@asked
def FindGuild(name):
    for n, (found, kin) in enumerate(others):
        if name in found:
            return 10 + n, n + 1, 12, 50, kin, kin == 2, 3600, found, '会长' + found[0]


@asked
def ApplyJoin(id):
    send('JoinGuildResult', 1, id)


@asked
def GuildTitleList():
    return tuple(titles)


@asked
def GuildEditTitle(rows):
    titles[:] = rows[0]
    return 1


@asked
def GuildSetMemberTitle(id, title):
    members[id][10] = title
    return id, title


@asked
def GuildChat(text):
    return hero.name, text


@asked
def GuildHelp():
    return hero.name, 1, hero.x, hero.y


@asked
def GuildDialogVoiceChat(text, clip):
    return hero.name, clip


@asked
def GuildUnion(id):
    send('GuildAgreeRelationship', others[id - 10][0], 1)


@asked
def GuildDeclareWar(id):
    return others[id - 10][0]


@asked
def GuildRemoveRelationship(id):
    return others[id - 10][0]


@asked
def EventRecord(page):
    return page, 3, 0, [(1700000000 - 3600 * page, '阿木加入行会'), (1690000000, '小青捐献了500金币')]


# ---- Money

@asked
def GetGuildCoin():
    return guild['money']


@asked
def TodayGX():
    return 30


@asked
def GuildTotalGX():
    return 450


@asked
def GetGuildZJ():
    hero.earn(coins=500)


@asked
def SubmitGuildCoin(money, amount):
    if hero.pay(coins=amount):
        guild['money'] += amount
        send('SetGuildCoin', guild['money'])
    else:
        send('DealMoneyEnough', 1)


@asked
def BuyGuildItem(tid, count):
    hero.give(tid, count)


@asked
def Upgrade(kind):
    if pay(10_000):
        send('UpgradeOver', 60)


# ---- Buildings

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


@asked
def GuildSXData():
    return offered, 100, [(1, 0, 100, 2, 500, 3, 5, 27, 50), (2, 0, 300, 2, 1500, 3, 15, 27, 150), (3, 0, 900, 2, 5000, 3, 50, 27, 500)]


@asked
def SXOpt(grade):
    global offered
    if hero.pay(coins=(100, 300, 900)[grade - 1]):
        offered += 1
        send('SXTimes', offered)
    else:
        send('DealMoneyEnough', 1)


@asked
def SXAddTimes():
    global offered
    offered = max(0, offered - 1)
    send('SXTimes', offered)


@asked
def GuGongClose():
    hero.earn(coins=1_000)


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


# ---- The depot

depot = {900_001: [0, COIN, 50, '阿木', 3010, 900_001, 1, 2, 0]}
log = [(1700000000, '阿木存入木剑')]


@asked
def GuildDpotInfo():
    return hero.name, [tuple(row) for row in depot.values()]


@asked
def Item2Depot(money, price, id):
    if item := hero.find(id):
        hero.remove(item)
        depot[id] = [0, money, price, hero.name, item.tid, id, item.count, item.level, item.circle]
        log.insert(0, (1700000000, f'{hero.name}存入一件物品'))
        send('GuildDpotInfo', *GuildDpotInfo())


@asked
def DepotItem2Bag(id):
    row = depot.get(id)
    if row and hero.pay(**{'coins' if row[1] == COIN else 'ingots': row[2]}) and hero.give(row[4], row[6]):
        del depot[id]
        send('GuildDpotInfo', *GuildDpotInfo())


@asked
def GuildDepotRecord(page, lines):
    return 0, page, max(1, -(-len(log) // lines)), log[(page - 1) * lines:page * lines]


# ---- The castle

@asked
def strRequestSBKInfo():
    today = 0, 0, '白虎堂', ['飞雪阁', '听雨楼']
    send('strResponseSBKInfo', todayAndtomorrowGuildArray=[today, (1, 0, '', [])])
    send('strSBKBaseInfo', BaseItemArray=[(1, hero.name, 1), (2, '阿木', 1), (3, '小青', 1)], szSbkGuild=guild['name'])
    send('strSbkDefendInfo', nType=1, nGuildId=3, szGuildName=guild['name'])


@asked
def GetSbkRewardInfo():
    return '3', '5'


@asked
def SetSbkRewardRate(id, rate):
    members[id][13] = rate
    return id, rate
