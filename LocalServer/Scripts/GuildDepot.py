"""The guild's depot: one member lays something there, another one buys it."""
import time

from Feature import *

COIN, INGOT = 1, 3
FIRST = 900_001
GOODS = ((COIN, 50, '阿木', 3010, 1, 2), (INGOT, 5, '小青', 3510, 12, 0), (COIN, 800, '夜雨江湖十年灯', 3020, 1, 5), (COIN, 120, '石头', 335, 20, 0),
         (INGOT, 30, '大牛', 3404, 1, 0))
depot = {FIRST + n: [0, money, price, name, tid, FIRST + n, count, level, 0] for n, (money, price, name, tid, count, level) in enumerate(GOODS)}


def line(name, deed, tid):
    return f"{name}{deed}{{007{table('ItemTemplate.txt')[tid]['name']}}}"


log = [(1700000000 - 4_000 * n, line(GOODS[n % 5][2], '存入', GOODS[n % 5][3])) for n in range(14)]


def note(deed, tid):
    log.insert(0, (round(time.time()), line(hero.name, deed, tid)))


@asked
def GuildDpotInfo():
    return hero.name, [tuple(row) for row in depot.values()]


@asked
def Item2Depot(money, price, id):
    if item := hero.find(id):
        hero.remove(item)
        depot[id] = [0, money, price, hero.name, item.tid, id, item.count, item.level, item.circle]
        note('存入', item.tid)
        send('GuildDpotInfo', *GuildDpotInfo())


@asked
def DepotItem2Bag(id):
    row = depot.get(id)
    if row and hero.pay(**{'coins' if row[1] == COIN else 'ingots': row[2]}) and hero.give(row[4], row[6]):
        del depot[id]
        note('取出', row[4])
        send('GuildDpotInfo', *GuildDpotInfo())


@asked
def GuildDepotRecord(page, lines):
    return 0, page, max(1, -(-len(log) // lines)), log[(page - 1) * lines:page * lines]


@window
def FactionStoreState():
    send('GuildDpotInfo', *GuildDpotInfo())
