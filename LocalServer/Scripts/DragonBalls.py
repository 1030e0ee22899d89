"""The dragon balls: three of seven are his."""
import Town
from Feature import *


@asked
def GetDargonBallInfo():
    return 1 << 1 | 1 << 2 | 1 << 7


@window
def DargonBallState():
    send('GetDargonBallInfo', GetDargonBallInfo())


Town.offers.append(lambda whom: ['<#B寻找龙珠 @dragonBalls>'] if whom == Town.ELDER + 1 else [])
Town.answers['dragonBalls'] = lambda whom: DargonBallState()
