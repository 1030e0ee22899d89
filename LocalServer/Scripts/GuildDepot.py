"""The guild's depot: one member lays something there, another one buys it."""
from Feature import *

COIN = 1
depot = {900_001: [0, COIN, 50, '阿木', 3010, 900_001, 1, 2, 0]}
log = [(1700000000, '阿木存入木剑')]


@asked
def GuildDpotInfo():
    return hero.name, [tuple(row) for row in depot.values()]


@asked
def Item2Depot(money, price, id):
    if item := hero.find(id):
        hero.remove(item)
        depot[id] = [0, money, price, hero.name, item.tid, id, item.count, item.level, item.circle]
        log.insert(0, (1700000000, f'{hero.name}存入一件物品'))
        send('GuildDpotInfo', *GuildDpotInfo())


@asked
def DepotItem2Bag(id):
    row = depot.get(id)
    if row and hero.pay(**{'coins' if row[1] == COIN else 'ingots': row[2]}) and hero.give(row[4], row[6]):
        del depot[id]
        send('GuildDpotInfo', *GuildDpotInfo())


@asked
def GuildDepotRecord(page, lines):
    return 0, page, max(1, -(-len(log) // lines)), log[(page - 1) * lines:page * lines]
