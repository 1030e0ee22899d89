"""The system's mail: words alone, things of every kind, a long letter, and one that has been read."""
import time
from dataclasses import astuple

from Feature import *
from Hero import Item

READ, TAKEN = 1, 2
TAKE, DELETE = 2, 3
EXPERIENCE, COINS = 2, 5
DAY = 86400
now = int(time.time())
LONG = ''.join(f'\\n\\n{{002第{n}天}}\\n出了村庄往东走，过桥便是野狼林。林中猎物虽多，天黑前务必回来。' for n in range(1, 8))
# Title, when it was sent, by whom, text, whether things came along, state, kept until, these things.
mails = {
    1: ('欢迎', now - 9 * DAY, '村长', '欢迎来到{002村庄}！', 0, READ, 0, [], []),
    2: ('猎人的来信', now - 3 * DAY, '猎人', '年轻人，听我一句话：' + LONG, 0, 0, 0, [], []),
    3: ('比武大会的奖品', now - 2 * DAY, '客服', '恭喜你在比武大会上名列前茅，奖品请查收。', 1, 0, now + 5 * DAY,
        [(0, 360, 20), (0, 3203, 1), (EXPERIENCE, 0, 5000), (COINS, 0, 800)],
        [Item(980_002, 3011, level=7), Item(980_003, 3020), Item(980_004, 3070)]),
    4: ('丰收节', now - DAY, '客服', '节日快乐，请收下礼物。', 1, 0, now + 7 * DAY, [(0, 3203, 5)], [Item(980_001, 3070)]),
}
own(mails=mails)


def unread():
    return sum(state == 0 for *_, state, _, _, _ in mails.values())


@entered
def mailbox():
    for more, (id, (*mail, things)) in enumerate(mails.items()):
        send('SendEmailMsg', more, [(id, *mail, [astuple(thing) for thing in things])])
    if unread():
        later(2, EMailState)


@asked
def UpdataEmailOpFlag(operation, ids):
    for id in ids:
        if operation == DELETE:
            mails.pop(id, None)
        elif id in mails:
            *mail, state, kept, awards, things = mails[id]
            if operation == TAKE and not state & TAKEN:
                for award, tid, count in awards:
                    if award == 0:
                        hero.give(tid, count)
                    elif award == EXPERIENCE:
                        hero.learn(count)
                    elif award == COINS:
                        hero.earn(coins=count)
                for thing in things:
                    hero.give(thing.tid)
            mails[id] = *mail, state | operation, kept, awards, things
    return operation, 0, ids


@window
def EMailState():
    """News of letters."""
    send('UpdataEmailOpFlag', 4, unread(), [])
