"""Red packets: one is offered, and what the hero gives is taken by his neighbours."""
from Feature import *

packets = {1: ('阿木', 1, '恭喜发财', 0, 0, 100, 5, 0)}
taken = {1: [('小青', 30), ('阿木', 20)]}


@entered
def offer():
    send('ShowRedPack', '阿木', 1)


@asked
def RedpackList():
    return [*packets.values()],


@asked
def GiveRedpack(scope, ingots, shares):
    if shares < 1 or not hero.pay(ingots=ingots):
        return 1
    id = max(packets, default=0) + 1
    packets[id] = hero.name, id, '大家同喜', 0, scope, ingots, shares, 0
    taken[id] = [('小青', ingots // shares)]
    return 0


@asked
def RobRedpack(id):
    if id in packets:
        hero.earn(ingots=10)
        taken[id].append((hero.name, 10))
        send('AddRedPacketRecorder', hero.name, 10, id)
        send('RedPacketTimeOut', id)


@asked
def RedpackDetail(id):
    return taken.get(id, []), id


@asked
def DeleteRedpack(ids):
    for id in ids:
        packets.pop(id, None)
    return 0
