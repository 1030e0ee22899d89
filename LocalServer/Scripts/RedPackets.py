"""Red packets: one is offered, and what the hero gives is taken by his neighbours."""
from Feature import *

# By whom, its number, what he wishes, whether for his guild, ingots, shares.
packets = {
    1: ('阿木', 1, '恭喜发财', 0, 0, 100, 5, 0),
    2: ('东方不败的徒弟', 2, '行会的兄弟们辛苦了，今晚一起去打野狼王！', 0, 1, 8888, 40, 0),
    **{id: ('小青', id, '大家同喜', 0, 0, 20, 2, 0) for id in range(3, 8)},
}
taken = {1: [('小青', 30), ('阿木', 20)], 2: [(f'侠客{n}', 200 + n) for n in range(1, 25)]}


def has_share(id):
    return any(name == hero.name for name, _ in taken.get(id, []))


@entered
def offer():
    if 1 in packets and not has_share(1):
        send('ShowRedPack', '阿木', 1)


@asked
def RedpackList():
    return [*packets.values()],


@asked
def GiveRedpack(scope, ingots, shares):
    if shares < 1 or ingots < shares or not hero.pay(ingots=ingots):
        return 1
    id = max(packets, default=0) + 1
    packets[id] = hero.name, id, '大家同喜', 0, scope, ingots, shares, 0
    taken[id] = [('小青', ingots // shares)]
    return 0


@asked
def RobRedpack(id):
    if id in packets and not has_share(id):
        hero.earn(ingots=10)
        taken.setdefault(id, []).append((hero.name, 10))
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
