"""Rides: his own one, which grows, and those that are lent for a time."""
from Feature import *
from Hero import RIDES

GET_ON = 1
FOR_HONOUR, FOR_GOLD, AT_ONCE = 1, 2, 3  # ways to raise it
FOOD, FOOD_IN_FLIGHT = 731, 2331
WINGED, GROWN = 100, 110  # levels
ACTIVE, READY = 1, 2
level, exp, flight = 24, 60, 40
lent = {21: (ACTIVE, 9999), 22: (READY, 2026), 23: (0, 2026)}  # their states, and until when
own(level=1, exp=0, flight=0, lent=dict(lent))
hero.carries(FOOD, FOOD_IN_FLIGHT, count=12)


def needed():
    return table('Ride_Step_Info.txt')[(level - 1) // 10 * 1000 + (level - 1) % 10 + 1]['exp']


@entered
def rides():
    tell()
    send('GetTimeRideList', *GetTimeRideList())


def tell():
    send('PlayerRideInfo', level, (level - 1) // 10 + 1, 0, 0, exp, 30 * level, flight, 100)


@asked
def RideOnOrOff(way, ride):
    if way == GET_ON:
        hero.change(states=hero.states | RIDES, ride=ride)
    else:
        hero.change(states=hero.states & ~RIDES, ride=0)
        send('RideOnOrOff', 0, ride)


def feed(count):
    """Each piece is worth as much as what it costs without one."""
    global level, exp, flight
    if level == WINGED and flight < 100:
        flight = min(100, flight + 5 * count)
        return tell()
    exp += 40 * count
    while level < GROWN and exp >= needed():
        exp -= needed()
        level += 1
        send('UpRideLevelSurprise', 1 if level % 10 == 1 else 2)
    tell()


@asked
def UpdateRidePet(way):
    food = FOOD_IN_FLIGHT if level == WINGED else FOOD
    count = hero.count(food) if way == AT_ONCE else 1
    if hero.pay(honour=20) if way == FOR_HONOUR else hero.take(food, count) or hero.pay(coins=1_000):
        feed(count)


@asked
def GetTimeRideList():
    return 0, [(ride, state, year, 12, 31, 9, 5, 0) for ride, (state, year) in lent.items()]


@asked
def TakeOnTimeRide(_, ride):
    return int(lent[ride][0] == ACTIVE), ride


@asked
def RenewTimeRide(_, ride):
    if hero.pay(ingots=table('ride.txt')[ride]['renewal']):
        lent[ride] = ACTIVE, 2030
        send('AddOrUpdateRide', 1, ride, ACTIVE, 2030, 12, 31, 9, 5, 0)
