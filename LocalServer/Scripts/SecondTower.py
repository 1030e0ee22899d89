"""The second tower: the server fights, and the client shows it blow by blow. What he has won once he may sweep."""
from itertools import cycle

from Feature import *

OPEN, REFRESH, SWEEP, STOP, FIGHT = range(1, 6)
PRICE, A_LAYER = 20, 3  # ingots, and seconds in a sweep
PLAYER, BEAST = 0, 1
MAN, SWORD, WOLF, LEADER = 70, 1, 2, 31  # looks
OWN, THEIRS = 11, 20  # numbers of fighters; a place is added to the latter
SPARKS = 101, 102, 103, 104  # effects
FEARED = 3  # so many who wait there are swept away together
CLOSED, TURNED, LOCKED = 0, 1, 2
passed, standing, refreshes, sweeping = 4, 5, 2, False
cards = [[CLOSED, kind, 0, 10 * kind] for kind in range(2, 8)] + [[LOCKED, 8, 0, 5]]
own(passed=0, standing=1, refreshes=2, sweeping=False)


@asked
def strClientRequestPata2Op(order, first, second, sure):
    """Before it costs him something the server asks, and he answers with another request."""
    global standing, refreshes, sweeping
    if order == OPEN:
        base()
    elif order == REFRESH and refreshes and hero.pay(ingots=PRICE):
        refreshes, standing = refreshes - 1, 1
        send('strPata2StandLayer', nStandLayerID=standing, nLeftRefreshTimes=refreshes, nNextRefreshYuanBao=PRICE)
    elif order == SWEEP and not first:
        send('strPata2ClientOpRes', nOpResID=SWEEP)
    elif order == SWEEP and standing <= passed and not sweeping:
        sweeping = True
        sweep()
    elif order == STOP:
        sweeping = False
        base()
    elif order == FIGHT and not sure and standing > 5:
        send('strPata2ClientOpRes', nOpResID=FIGHT, nParam1=standing)
    elif order == FIGHT and not sweeping:
        fight()


@window
def Pata2State():
    base()


def base():
    send('strPata2BaseInfo', nPata2jf=300, nPata2jflevel=2, nPata2PassLayer=passed, nPata2StandLayer=standing,
         nLeftPata2RefreshTimes=refreshes, nNextLeftRefreshTimes=PRICE, nPata2leftimes=3, nPata2maxtimes=5,
         arrayPartner=[(1, 10, 3600, 2), (2, 3, 0, 1)], nIsPractice=int(sweeping))


def sweep():
    """A layer after the other, until he has come to the next one that he must fight for."""
    global standing, sweeping
    if sweeping:
        hero.give(3203, 2)
        standing += 1
        sweeping = standing <= passed
        send('strPata2Prctice', nStandLayer=standing, m_arrDrops=[(0, 3203, 0, 0, 0, 2), (2, 0, 0, 0, 0, 100 * standing)], nIsPractice=int(not sweeping))
        later(A_LAYER, sweep)


@window
def Pata2PKState():
    fight()


def fight():
    """Each of them takes two blows. Who is too weak falls after the first one."""
    global passed, standing
    places = table('deploy.txt')[min(standing, 120)]
    waiting = {THEIRS + place: table('pata2monster.txt')[places[f'place{place}']] for place in range(1, 10) if places[f'place{place}']}
    won = hero.combat_power >= sum(monster['power'] for monster in waiting.values())
    sparks = cycle(SPARKS)
    if won and len(waiting) >= FEARED:
        blows = [(next(iter(waiting)), 0, next(sparks), 0, 0, 1)]
    else:
        blows = [(id, 0, next(sparks), hurt, 100 - hurt, 0) for id in waiting for hurt in ((40, 60) if won else (20,))]
    bites = [(OWN, 0, 101, 10 if won else 120, 0, 0)] * (1 if won else 2)
    if won:
        passed, standing = max(passed, standing), standing + 1
    send('strPata2ChallengeResult', isChallengeWin=int(won), nPassLayer=passed, nStandLayer=standing,
         m_challengeTeam=[(hero.name, OWN, PLAYER, MAN, SWORD, 1, 0, 200, hero.combat_power, blows)],
         m_bechallengeTeam=[(monster['name'], id, BEAST, LEADER if id == min(waiting) else WOLF, 0, 1, 0, 100, monster['power'], bites)
                            for id, monster in waiting.items()],
         m_arrAward=[(0, 3203, 0, 0, 0, 2), (0, 360, 0, 0, 0, 1), (0, 1101, 0, 0, 0, 1), (6, 0, 0, 0, 0, 1)] if won else [])
    if won:
        Pata2AwardState()


@asked
def FastPKOver():
    hero.pay(ingots=5)


@window
def Pata2AwardState():
    send('strPata2AwardInfo', m_arrPata2Award=[tuple(card) for card in cards])


@asked
def strPata2GetAward(kind, card):
    """One of the row, or one for VIPs."""
    hero.earn(coins=100)
    if kind == 1 and cards[card][0] == CLOSED:
        cards[card][0] = TURNED
        Pata2AwardState()


@asked
def CallPartner(partner):
    price = next((row['ingots'] for row in table('PartnerInfo.txt').values() if row['partner'] == partner), 0)
    if price and hero.pay(ingots=price):
        send('ShowTipMsg', 256, '伙伴来到了你的身边')
