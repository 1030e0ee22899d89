"""The arena of combat power. The server fights, and the client shows it blow by blow."""
import time

from Feature import *

EXPERIENCE, HONOUR = 20, 21  # what is won
WON, LOST = 0, 1
MOST, REST = 5, 600
MAN, WOMAN, SWORD = 70, 72, 1  # looks
MONEY = {1: {'coins': 10_000}, 2: {'bound_ingots': 20}, 3: {'ingots': 50}}  # for another bonus
RIVALS = ((5001, '阿木', 30, 0, MAN), (5002, '小青', 38, 1, WOMAN), (5003, '石头', 55, 0, MAN), (5004, '东方不二', 80, 0, MAN))

rank, wins, left, ready = 12, 3, MOST, 0
records = []
award_waits = True  # yesterday's
own(award_waits=False)


@entered
def award():
    if award_waits:
        send('ShowAwardBotton', rank)


@asked
def ChallageMemInfoList():
    tell()
    send('SendActiveSendRankAward', 3600, [(EXPERIENCE, 500), (HONOUR, 20)])
    send('GetRankingInfoAndAward', [(1, '东方不二'), (2, '白眉老人'), (3, '石头')],
         [(place, kind, 300 // place) for place in (1, 2, 3) for kind in (EXPERIENCE, HONOUR)])
    return [(id, max(rank - n, 1), level, name, 1, sex, look, SWORD) for n, (id, name, level, sex, look) in enumerate(RIVALS, 1)],


def tell():
    send('SendCombatBaseInfo', rank, wins, left, MOST, max(ready - int(time.time()), 0), 0, 0, 0, 0)


@asked
def CombatPKStartAndResult(id):
    """The higher level wins. Who wins takes a better place, who loses rests."""
    global rank, wins, left, ready
    rival = next((rival for rival in RIVALS if rival[0] == id), None)
    if not rival or left <= 0:
        return None
    if ready > time.time():
        return send('SystemMsg', f'先歇一歇，{int(ready - time.time()) // 60 + 1}分钟后再来挑战', 0)
    _, name, level, sex, look = rival
    won = hero.level >= level
    left -= 1
    if won:
        rank, wins = max(rank - 1, 1), wins + 1
        hero.earn(honour=20, exp=100)
    else:
        ready = int(time.time()) + REST
    records.append((int(won), int(time.time()), id, rank, name, 0, 0, 0))
    tell()
    strong, weak = (0, 1) if won else (1, 0)  # 0: the hero strikes
    blows = [(side, 0, 101, damage, int(side == strong and n == 3)) for n in range(4) for side, damage in ((strong, 50), (weak, 20))]
    return (WON if won else LOST, [(MAN, SWORD, 200, 1, hero.sex, hero.name), (look, SWORD, 200, 1, sex, name)], blows[:-1],
            [(EXPERIENCE, 100), (HONOUR, 20)] if won else [], f'{{002{hero.name}}}战胜了{{002{name}}}' if won else '')


@asked
def SendAddChallageTimes():
    global left
    if hero.pay(ingots=10):
        left = min(left + 1, MOST)
    return left


@asked
def OnClearCD():
    global ready
    if hero.pay(ingots=10):
        ready = 0
        return ()


@asked
def SendRefreshCombatPower(kind):
    if hero.pay(**MONEY[kind]):
        return 0, 2 * kind, 100 * kind


@asked
def MyCombatAward():
    global award_waits
    if award_waits:
        award_waits = False
        hero.earn(honour=20)


@asked
def ChallageRecord():
    return records,


@asked
def GetCombatRanking(first, last):
    return 1, 1, [(n, f'侠客{n}', n % 3 + 1, 1000 - n, n) for n in range(first, last + 1)]


@window
def StrengthAthleticsState():
    send('ChallageMemInfoList', *ChallageMemInfoList())


@window
def CombatRecordState():
    records[:] = [(1, 0, 5001, 11, '阿木', 0, 0, 0), (0, 0, 5004, 11, '东方不二', 0, 0, 0)]
    send('ChallageRecord', *ChallageRecord())


@window
def CombatPKState():
    if fight := CombatPKStartAndResult(5001):
        send('CombatPKStartAndResult', *fight)


@window
def CombatRankState():
    send('GetCombatRanking', *GetCombatRanking(1, 100))
