"""The first tower. Each floor is a scene with a wolf; who has passed it may sweep it without fighting."""
import Achieve
import Town
from Feature import *

OPEN, ACT = 1, 3
ENTER, SWEEP, BUY_TIMES, END_SWEEP, FINISH_SWEEP, CHALLENGE = range(1, 7)  # orders in the first tower
STARTED, OVER, TIMES = 2, 3, 4  # news of a sweep
PRIZES = [(0, 3203, 2), (0, 360, 1), (0, 3204, 2), (0, 702, 1), (0, 3202, 3), (0, 1101, 1)]  # kind, item, count
DRAWN = 2
A_RUN = 30  # seconds
FLOORS = {row['scene']: row for row in table('pata.txt').values()}

masters = {1: '阿木', 2: '小青', 3: '东方不二'}
used, most = 1, 5
runs = []  # still to come, of the sweep
sweep = 0, 0, []  # its floor, how many times, and what it has brought
own(used=0, most=5, runs=[], sweep=(0, 0, []))
passed = False  # the floor on which he is
prize = None  # that the wheel behind a dungeon has drawn


@asked
def OpenPataSystem(order, act, value, times):
    global used, most, runs, sweep, passed
    if order == OPEN:
        send('strPataInitData', nMyRank=8, nMyPoint=120, useTimes=used, allTimes=most, arrfbInfo=[*masters.items()],
             arrPataRank=[(place, 5000 + place, name, 500 - 90 * place) for place, name in enumerate(
                 ('东方不二', '白眉老人', '石头', '小青', '阿木'), 1)])
    elif act == ENTER:
        passed = False
        scene = next(scene for scene, row in FLOORS.items() if row['floor'] == value)
        hero.appear(scene, FLOORS[scene]['name'], dungeon=1)
        Town.wolf_comes()
    elif act == SWEEP and 0 < times <= most - used:
        used, runs, sweep = used + times, [*range(times)], (value, times, [])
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


def wheel(dungeon, prizes, drawn):
    global prize
    prize = prizes[drawn - 1]
    send('FuBenPassReward', dungeon, prizes, drawn)


@Town.told.append
def deed(what, whom):
    global passed
    if what == 'killed' and hero.scene in FLOORS and not passed:
        passed = True
        Achieve.finish(FLOORS[hero.scene]['passed'])
        wheel(FLOORS[hero.scene]['floor'], PRIZES, DRAWN)


@window
def PataState():
    OpenPataSystem(OPEN, 0, 0, 0)


def won(n):
    _, item, count = award = PRIZES[n % len(PRIZES)]
    hero.give(item, count)
    return [award]


@entered
def sweeps_on():
    """It waits for him."""
    floor, times, brought = sweep
    if runs:
        send('strPataSetState', nFbID=floor, selectTimes=times, diffSecs=A_RUN * len(runs), arrPassTimes=[*enumerate(brought)])
        later(A_RUN, run, runs)


def run(left):
    """The first one at once, if the sweep still goes on."""
    if left and left is runs:
        sweep[-1].append(won(left.pop()))
        send('strPataOneAward', nIndex=len(left) + 1, arrAwardItem=sweep[-1][-1])
        if left:
            later(A_RUN, run, left)
        else:
            send('strPaTaOptToClient', nCmd=OVER)


@asked
def GetFbPassAward(way, dungeon):
    """Where the wheel stopped: once."""
    global prize
    if not prize:
        return
    (_, item, count), prize = prize, None
    hero.give(item, count)
    send('ShowTipMsg', 256, f"获得{table('ItemTemplate.txt')[item]['name']}×{count}")
