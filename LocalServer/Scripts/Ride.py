"""Rides: his own one, which grows, and those that are lent for a time."""
from Feature import *

RIDING = 45  # the attribute
GET_ON = 1
level, exp = 1, 0
lent = {1: 2}  # their states: 1 in use, 2 can be used


@entered
def rides():
    tell()
    send('GetTimeRideList', *GetTimeRideList())


def tell():
    send('PlayerRideInfo', level, 1, 0, 0, exp, 0, 0, 100)


@asked
def RideOnOrOff(way, ride):
    if way == GET_ON:
        send('SetAttribInt', 0, hero.id, RIDING, ride)
    else:
        send('RideOnOrOff', 0, ride)


@asked
def UpdateRidePet(way):
    global level, exp
    exp += 40 * way
    if exp >= 100:
        level, exp = level + 1, exp - 100
        send('UpRideLevelSurprise', 1 if level % 10 == 1 else 2)
    tell()


@asked
def GetTimeRideList():
    return 0, [(ride, state, 2099, 12, 31, 0, 0, 0) for ride, state in lent.items()]


@asked
def TakeOnTimeRide(_, ride):
    lent[ride] = 1
    send('AddOrUpdateRide', 1, ride, 1, 2099, 12, 31, 0, 0, 0)
    return 1, ride


@asked
def RenewTimeRide(_, ride):
    send('AddOrUpdateRide', 1, ride, lent[ride], 2100, 12, 31, 0, 0, 0)
