"""Both towers. Each floor can be climbed, or swept without the hero."""
from Feature import *

OPEN, ACT = 1, 3
ENTER, SWEEP, BUY_TIMES, END_SWEEP, FINISH_SWEEP, CHALLENGE = range(1, 7)  # orders in the first tower
STARTED, OVER, TIMES = 2, 3, 4  # news of a sweep
PRIZES = [(0, 3203, 2), (0, 360, 1), (0, 3204, 2), (0, 702, 1), (0, 3202, 3), (0, 1101, 1)]  # kind, item, count
DRAWN = 2
A_RUN = 30  # seconds

masters = {1: '阿木', 2: '小青', 3: '东方不二'}
used, most = 1, 5
runs = []  # still to come, of the sweep


@asked
def OpenPataSystem(order, act, value, times):
    global used, most, runs
    if order == OPEN:
        send('strPataInitData', nMyRank=8, nMyPoint=120, useTimes=used, allTimes=most, arrfbInfo=[*masters.items()],
             arrPataRank=[(place, 5000 + place, name, 500 - 90 * place) for place, name in enumerate(
                 ('东方不二', '白眉老人', '石头', '小青', '阿木'), 1)])
    elif act == ENTER:
        send('FuBenPassReward', value, PRIZES, DRAWN)  # there is no other way than to pass it
    elif act == SWEEP and 0 < times <= most - used:
        used, runs = used + times, [*range(times)]
        send('strPaTaOptToClient', nCmd=TIMES, nParam1=used, nParam2=most)
        send('strPaTaOptToClient', nCmd=STARTED, nParam1=A_RUN * times)
        run(runs)
    elif act == BUY_TIMES and hero.pay(ingots=10 * value):
        most += value
        send('strPaTaOptToClient', nCmd=TIMES, nParam1=used, nParam2=most)
    elif act == END_SWEEP:
        runs.clear()
        send('strPaTaOptToClient', nCmd=OVER)
    elif act == FINISH_SWEEP and runs and hero.pay(ingots=5 * len(runs)):
        send('strSendImmediatelyAward', nTimes=len(runs), arrPassFbAwardItem=[(n, won(n)) for n in runs])
        runs.clear()
    elif act == CHALLENGE:
        masters[value] = hero.name
        OpenPataSystem(OPEN, 0, 0, 0)


@window
def PataState():
    OpenPataSystem(OPEN, 0, 0, 0)


def won(n):
    _, item, count = award = PRIZES[n % len(PRIZES)]
    hero.give(item, count)
    return [award]


def run(left):
    """The first one at once, if the sweep still goes on."""
    if left:
        send('strPataOneAward', nIndex=len(left), arrAwardItem=won(left.pop()))
        if left:
            later(A_RUN, run, left)
        else:
            send('strPaTaOptToClient', nCmd=OVER)


@asked
def GetFbPassAward(way, dungeon):
    """Where the wheel stopped."""
    _, item, count = PRIZES[DRAWN - 1]
    hero.give(item, count)


# ---- The second tower.

REFRESH, SWEEP_FLOORS, STOP, FIGHT = 2, 3, 4, 5
PLAYER, BEAST = 0, 1
WOLF_LOOK, MAN = 2, 70
passed, standing, refreshes, sweeping = 4, 5, 2, 0


@asked
def strClientRequestPata2Op(order, first, second, sure):
    """Before it costs him something the server asks, and he answers with another request."""
    global standing, refreshes, sweeping
    if order == OPEN:
        return base()
    if order == REFRESH and refreshes and (standing == 1 or hero.pay(ingots=20)):
        refreshes, standing = refreshes - 1, 1
        send('strPata2StandLayer', nStandLayerID=standing, nLeftRefreshTimes=refreshes, nNextRefreshYuanBao=20)
    elif order == SWEEP_FLOORS and not first:
        send('strPata2ClientOpRes', nOpResID=SWEEP_FLOORS)
    elif order == SWEEP_FLOORS and standing <= passed:
        sweeping, standing = 1, standing + 1
        send('strPata2Prctice', nStandLayer=standing, m_arrDrops=[(0, 3203, 0, 0, 0, 2)], nIsPractice=int(standing > passed))
    elif order == STOP:
        sweeping = 0
        base()
    elif order == FIGHT and not sure and standing > 5:
        send('strPata2ClientOpRes', nOpResID=FIGHT, nParam1=standing)
    elif order == FIGHT:
        fight()


def base():
    send('strPata2BaseInfo', nPata2jf=300, nPata2jflevel=2, nPata2PassLayer=passed, nPata2StandLayer=standing,
         nLeftPata2RefreshTimes=refreshes, nNextLeftRefreshTimes=20, nPata2leftimes=3, nPata2maxtimes=5,
         arrayPartner=[(1, 10, 3600, 2), (2, 3, 0, 1)], nIsPractice=sweeping)


def fight():
    """He wins, and may turn a card."""
    global passed, standing
    passed, standing = standing, min(standing + 1, 120)
    own, wolf = 1, 2
    blows, bites = [(wolf, 0, 26, 50, left, 0) for left in (50, 0)], [(own, 0, 26, 10, 190, 0)]
    send('strPata2ChallengeResult', isChallengeWin=1, nPassLayer=passed, nStandLayer=standing,
         m_challengeTeam=[(hero.name, own, PLAYER, MAN, 1, 1, 0, 200, hero.combat_power, blows)],
         m_bechallengeTeam=[('狼', wolf, BEAST, WOLF_LOOK, 0, 1, 0, 100, 300, bites)],
         m_arrAward=[(0, 3203, 0, 0, 0, 2), (6, 0, 0, 0, 0, 1)])
    send('strPata2AwardInfo', m_arrPata2Award=[(0, kind, 0, 10 * kind) for kind in range(2, 9)])


@asked
def FastPKOver():
    hero.pay(ingots=5)


@asked
def strPata2GetAward(kind, card):
    hero.earn(coins=100)
