"""What offers itself: the packages of newcomers, and stronger equipment."""
from itertools import count

from Bag import opens
from Feature import *

PACKAGES = [row['item'] for row in table('NoobGift.txt').values()]


def open_package(package):
    """Its numbers are triples: what, how many, for which job."""
    rows, numbers = table('ItemStaitcAttrs.txt'), []
    for n in count(package.tid * 10_000 + 1):
        if n not in rows:
            break
        numbers.append(int(rows[n]['column4']))
    hero.take_from(package)
    for tid, amount, job in zip(*[iter(numbers)] * 3):
        if job in (0, hero.job) and table('ItemTemplate.txt')[tid]['sex'] in (2, hero.sex):
            hero.give(tid, amount)


opens.update(dict.fromkeys(PACKAGES, open_package))


@window
def NoobGiftState():
    """He reaches the level of the second one."""
    for tid in PACKAGES:
        hero.give(tid)
    hero.change(level=hero.level + 1)


@window
def NewItemBox():
    """Things that beat what he wears, a book that he hasn't read, and a potion, which stays silent."""
    for tid in 3020, 3070, 3060, 424, 3203:
        hero.give(tid, **({} if tid in (424, 3203) else {'level': 5}))
