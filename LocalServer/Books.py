"""The hero's books: what he has, and behind each request in the log what it has cost him or brought him."""
import asyncio
from collections import Counter

MONEY = 'coins', 'bound_ingots', 'ingots', 'points', 'merit'
BAGS = 0, 1, 2, 9  # what he carries and wears, what lies in the warehouse, and his soul stones
whose, last = None, {}  # as they were booked
paid = {}  # when he paid the last time, by request


def balance(hero):
    """One line, which a client could write, too: all that is his, by its number, wherever it lies."""
    import Companion, Followers, Guild, Mail, Market, Stall
    guild, companions = Guild.own_guild, Companion.companions.values()
    books = {
        'money': dict(enumerate([getattr(hero, kind) for kind in MONEY] + [*hero.kept.values()])),
        **{f'bag {bag}': {item.id: item.count for item in hero.bags[bag]} for bag in BAGS},
        'companions': {one.id: one.level for one in companions},
        'wear': {item.id: one.id for one in companions for item in one.items},
        'girls': dict.fromkeys(Followers.girls, 1),
        'clones': dict.fromkeys(Followers.clones, 1),
        'guild': {0: guild.money, 1: Guild.me()[Guild.TODAY], 2: Guild.me()[Guild.TOTAL]} if guild else {},
        'mail': {id: len(awards) + len(things) for id, (*_, state, _, awards, things) in Mail.mails.items() if not state & Mail.TAKEN},
        'stall': {id: price for id, (_, price) in Stall.mine.items()},
        'market': {slot: row[5] for slot, row in Market.mine.items()},
    }
    return ' | '.join(name + ''.join(f' {id}:{what}' for id, what in sorted(page.items())) for name, page in sorted(books.items()))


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
