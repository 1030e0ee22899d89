"""The castle: who holds its posts, and its taxes."""
from Feature import *

SET_TAX = 54
LORDS = [(hero.role, hero.name, 0, 0), (5001, '阿木', 0, 0), (5002, '小青', 0, 0), (0, '', 0, 0), (5003, '石头', 0, 0)]
tax = 5


@window
def OverLordState():
    send('SBKTaxing', 12, tax, 10, 3, 800)


@asked
def strSetSbkPostion(order, name, value):
    global tax
    if order == SET_TAX:
        tax = value


@asked
def GetOverLordInfor():
    send('SBKBaseInfo', [(post, name, 3 - post) for post, (_, name, *_) in enumerate(LORDS[:3])])
    return LORDS,


@asked
def CombineFirstSbkData():
    return '白虎堂', ['飞雪阁', '听雨楼']


@asked
def CombineDefendSbkData():
    return '白虎堂', []
