"""People who want something of the hero while he is busy, and news that wait for him."""
from Feature import *


@window
def SystemNoticeState():
    send('InviteJoinTeam', '阿木')
    send('Apply_AddRelation', 1, 78, '果娘', 0, 0, 0, 0)
    send('CombatPowerDecrease', 12)


@window
def HeadNoticeState():
    send('RequestDeal', 77, '阿木')
    send('RequestDeal', 78, '果娘')


@window
def MainSystemNoticeState():
    SystemNoticeState()
    HeadNoticeState()
