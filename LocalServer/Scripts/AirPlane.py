"""The aeroplane game: how often he may play it, and who flies best."""
from Feature import *

OTHERS = [('东方不二', 1_900_000), ('阿木', 640_000), ('小青', 300_000)]
TICKET = 2146
PRICES = 10, 20, 35, 55, 98  # of landing without having flown
times, beans, best, taken, flies = 3, 5, 420_000, 0, False
own(times=3, beans=5, best=420_000, taken=0, flies=False)
hero.carries(TICKET, count=5)


def factor(option):
    row = table('AirPlaneAward.txt').get(option)
    return row['factor'] if row else 1


def ranking():
    flyers = sorted([*OTHERS, (hero.name, best)], key=lambda flyer: -flyer[1])
    return [(str(place), str(points), name) for place, (name, points) in enumerate(flyers, 1)]


def may_play():
    """Each play takes a ticket."""
    global times
    if times <= 0:
        send('ShowTipMsg', 256, '今天的次数已经用完了。')
    elif hero.take(TICKET):
        times -= 1
        return True
    return False


@entered
def today():
    """What he shoots down counts twice."""
    send('StartAirPlaneFlag', 1)
    send('SetAirPlane', 0, best, 0, beans, ranking())


@asked
def SendAirCurTimes():
    return times


@asked
def StartPlayAir(option):
    global taken, flies
    taken, flies = option, may_play()
    return int(flies), option


@asked
def SetAirPlane(score, large, middle, small):
    """He has landed. Who asks for the ranking alone has flown nowhere."""
    global beans, best, flies
    if score and flies:
        flies = False
        beans, best = beans + score // 100_000, max(best, score)
        hero.earn(coins=score * factor(taken))
    return score, best, 0, beans, ranking()


@asked
def GetAirPlaneBean():
    """A present for five of them."""
    global beans
    if beans >= 5 and hero.give(3204):
        beans -= 5
    return beans


@asked
def FinishAirPlane(option):
    if hero.ingots < PRICES[option]:
        send('ShowTipMsg', 256, '元宝不足。')
        return 0
    if not may_play():
        return 0
    hero.pay(ingots=PRICES[option])
    gain = max(best * 4 // 5, 500_000) * factor(option)
    hero.earn(coins=gain)
    hero.learn(int(hero.max_exp * 0.05 * gain / 10_000_000))
    return 1
