"""What the hero drinks and flees with by himself, as his settings say."""
from Feature import *


@entered
def remedies():
    for tid in 350, 338, 345, 389:
        if not hero.count(tid):
            hero.give(tid, 20)
