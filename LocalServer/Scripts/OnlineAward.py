"""Awards for staying online, one after the other."""
from Feature import *

step = 1
own(step=1)


@entered
def first_step():
    send('SetOnLineRewardData', step, 0)


@window
def OnlineAwardState():
    send('OnLineRewards', step)  # its time is up


@asked
def OnLineRewards():
    global step
    award = [*table('OnlineTimeAward.txt')[step].values()]
    for item, count in zip(award[2:8:2], award[3:8:2]):
        if item:
            hero.give(item, count)
    step += 1
    send('NextOnLineIndex', step)
