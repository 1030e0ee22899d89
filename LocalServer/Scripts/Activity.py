"""Activities: the day on which wolves are chased, once, if he promises it to the farmer, who is best in it, and what the village is
told."""
import Town
from Feature import *

FARMER = Town.ELDER + 2
SECONDS = 1800
WOLVES = 3
KING = 3  # the wolves' own one
CHEER = 26  # an effect
BEST = [(name, 120 - 10 * n) for n, name in enumerate('阿木 小青 石头 燕子 大牛 春桃 铁柱 秋月 老六 云儿 东方不二 白眉老人'.split())]
CONTESTS = [(187, '仙岛'), (36, '桃花坡'), (206, '魔王谷')]  # of kills, points and damage
killed, promised = WOLVES, False  # none is sought
begun = 0  # what was announced already
own(killed=WOLVES, promised=False, begun=0)


def progress():
    """The last one is 1 when all is done."""
    return [10 * killed, int(killed >= WOLVES)]


@Town.offers.append
def offer(whom):
    return ['<#B参加赶狼节 @wolves>'] if whom == FARMER and not promised else []


def day(whom):
    global killed, promised
    killed, promised = 0, True
    goes_on()


@entered
def goes_on():
    """Also for who comes back meanwhile."""
    if killed < WOLVES:
        send('strEnterActivityScene', szName='赶狼节', nTime=SECONDS, szFbProgressTitles=['得分', '村口平安'],
             szFbProgressList=progress(), szFbProgressTips=f'把{WOLVES}只狼赶出村口。')


Town.answers['wolves'] = day


@Town.told.append
def deed(what, whom):
    global killed
    if what != 'killed' or killed >= WOLVES:
        return
    killed += 1
    send('strChangeActivityProgress', szFbProgressList=progress())
    if killed < WOLVES:
        send('strMonsterNearSay', nPID=Town.ELDER, szContent='又赶走了一只！')
        send('ChangeActivityNotify', f'还有{WOLVES - killed}只狼。')
    else:
        send('strPlayScrSceneEffect', nEffectID=CHEER, nSec=3)
        send('strCloseActivityWind')


@Town.told.append
def begins(what, whom):
    """Beaten wolves call for others. A newcomer talks to the elder first."""
    global begun
    if what == 'killed' and hero.level > 1 and begun < len(BEGINNINGS):
        begun += 1
        ActiveBeginBoxState()


@asked
def KillEnemyRanking():
    return 13, killed, BEST


@asked
def GetBossDanageRanking():
    return 2, 115, BEST[:3]


@asked
def SendWuyiPointRank(value):
    return 15, 10 * killed, 1, BEST


@window
def ActivityBoradState():
    send('strCountDown', nTime=60)


BEGINNINGS = [lambda: send('ActiveTispBox', '村口打狼', 0, 1, 0, 0), lambda: send('GetBossInfo', 1, [(KING, '', 3, '', 0, 0, '', '', 3, 40, 100)])]


@window
def ActiveBeginBoxState():
    """An activity, then a boss."""
    BEGINNINGS.append(BEGINNINGS.pop(0))
    BEGINNINGS[-1]()


@window
def SystemNoticeState():
    send('SendMsgToMove', '村庄', 30, 20, '', '村口来了一群狼，快去帮忙！')
    send('AuctionTips', 1, 3011)
    send('AuctionTips', 2, 3011)
    send('CombatPowerDecrease', 50)


@window
def MiniMapState():
    send('strAreaConfig', szName='村口')


@window
def TinyRankingState():
    """It belongs to other scenes: each time to the next one."""
    CONTESTS.append(CONTESTS.pop(0))
    hero.appear(*CONTESTS[-1])
