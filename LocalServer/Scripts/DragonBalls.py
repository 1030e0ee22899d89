"""The dragon balls: three of seven are his."""
from Feature import *


@asked
def GetDargonBallInfo():
    return 1 << 1 | 1 << 2 | 1 << 7


@window
def DargonBallState():
    send('GetDargonBallInfo', GetDargonBallInfo())
