"""What the hero drinks and flees with by himself, as his settings say."""
from Feature import *


supplied = True
own(supplied=False)  # he has to buy them


@entered
def remedies():
    if hero.level == 1 and not hero.count(338):
        hero.give(338, 5)
    for tid in 350, 338, 345, 389:
        if supplied and not hero.count(tid):
            hero.give(tid, 20)
