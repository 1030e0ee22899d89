"""Awards for staying online, one after the other."""
import time

from Feature import *

step, since = 1, time.time()
own(step=1, since=time.time())


def spent():
    return int(time.time() - since)


@entered
def first_step():
    """More than it needs would count as nothing."""
    needed = table('OnlineTimeAward.txt').get(step, {}).get('column1', 0)
    send('SetOnLineRewardData', step, min(spent(), needed))


@window
def OnlineAwardState():
    """Its time is up."""
    global since
    since = time.time() - 86_400
    send('OnLineRewards', step)


@asked
def OnLineRewards():
    """Who asks again after a lost line has none of the next one yet."""
    global step, since
    award = [*table('OnlineTimeAward.txt').get(step, {}).values()]
    if not award or spent() < award[1]:
        return
    for item, count in zip(award[2:8:2], award[3:8:2]):
        if item:
            hero.give(item, count)
    step, since = step + 1, time.time()
    send('NextOnLineIndex', step)
