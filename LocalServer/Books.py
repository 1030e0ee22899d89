"""The hero's books: what he has, and behind each request in the log what it has cost him or brought him."""
import asyncio
from collections import Counter

MONEY = 'coins', 'bound_ingots', 'ingots', 'points', 'merit'
BAGS = 0, 1, 9  # what he carries and wears, and his soul stones
whose, last = None, {}  # as they were booked
paid = {}  # when he paid the last time, by request


def balance(hero):
    """One line, which a client could write, too: his money, then the things in each bag by their ids."""
    bags = (sorted((item.id, item.count) for item in hero.bags[bag]) for bag in BAGS)
    return ' '.join(str(getattr(hero, kind)) for kind in MONEY) + ''.join(' |' + ''.join(f' {thing}' for thing in bag) for bag in bags)


def book(hero, request=''):
    """What the request has changed or, without one, what has changed by itself since the last one."""
    global whose, last
    now = Counter({kind: getattr(hero, kind) for kind in MONEY})
    for bag in hero.bags.values():
        for item in bag:
            now[item.tid] += item.count
    changes = {what: change for what in now | last if (change := now[what] - last.get(what, 0))}
    is_his, whose, last = whose == hero.role, hero.role, now
    if not changes or not is_his:
        return
    blindly = ''
    if request and min(changes.values()) < 0:
        if hero._connection.said < paid.get(request, 0):
            blindly = ', asked for before he knew that he had paid already'
        paid[request] = asyncio.get_running_loop().time()
    hero._connection.note(f'= {request or "by itself"}: ' + ', '.join(f'{what} {change:+}' for what, change in changes.items()) + blindly)
