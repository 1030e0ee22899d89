"""The aeroplane game: how often he may play it, and who flies best."""
from Feature import *

OTHERS = [('东方不二', 1_900_000), ('阿木', 640_000), ('小青', 300_000)]
times, beans, best = 3, 5, 420_000


@entered
def double_score():
    send('StartAirPlaneFlag', 1)


@asked
def SendAirCurTimes():
    return times


@asked
def StartPlayAir(item):
    global times
    if times <= 0:
        return 0, item
    times -= 1
    return 1, item


@asked
def SetAirPlane(score, large, middle, small):
    """He has landed."""
    global beans, best
    beans, best = beans + large, max(best, score)
    flyers = sorted([*OTHERS, (hero.name, best)], key=lambda flyer: -flyer[1])
    return score, best, 0, beans, [(str(place), str(points), name) for place, (name, points) in enumerate(flyers, 1)]


@asked
def GetAirPlaneBean():
    """A present for five of them."""
    global beans
    if beans >= 5 and hero.give(3204):
        beans -= 5
    return beans


@asked
def FinishAirPlane(award):
    global times
    if times <= 0:
        return 0
    times -= 1
    hero.earn(exp=10 * (award + 1))
    return 1
