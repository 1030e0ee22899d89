"""The system's mail: a word of welcome, and one with things in it."""
import time
from dataclasses import astuple

from Feature import *
from Hero import Item

READ, TAKEN = 1, 2
TAKE, DELETE = 2, 3
DAY = 86400
now = int(time.time())
mails = {
    1: ('欢迎', now - 3 * DAY, '村长', '欢迎来到{002村庄}！', 0, READ, 0, [], []),
    2: ('丰收节', now - DAY, '客服', '节日快乐，请收下礼物。', 1, 0, now + 7 * DAY, [(0, 3203, 5)], [Item(980_001, 3070)]),
}


@entered
def mailbox():
    for more, (id, (*mail, things)) in enumerate(mails.items()):
        send('SendEmailMsg', more, [(id, *mail, [astuple(thing) for thing in things])])


@asked
def UpdataEmailOpFlag(operation, ids):
    for id in ids:
        if operation == DELETE:
            mails.pop(id, None)
        elif id in mails:
            *mail, state, kept, awards, things = mails[id]
            if operation == TAKE and not state & TAKEN:
                for _, tid, count in awards:
                    hero.give(tid, count)
                for thing in things:
                    hero.give(thing.tid)
            mails[id] = *mail, state | operation, kept, awards, things
    return operation, 0, ids


@window
def EMailState():
    send('UpdataEmailOpFlag', 4, 1, [])
