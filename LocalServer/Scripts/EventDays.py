"""Events by day or level: what each day of a new server, each login and each VIP level brings."""
import Invest
from Event import THINGS
from Feature import *


def given(count):
    """Awards for days or levels, the first of which shines."""
    return count, [(day, THINGS[(day + n) % 6], day, -1, -1, 0, int(n == 0)) for day in range(1, count + 1) for n in range(2)]


def give_login(day):
    for award in table('LoginAward.txt').values():
        if award['day'] == day and award['job'] in (0, hero.job) and award['sex'] in (-1, hero.sex):
            hero.give(award['item'], award['count'])


@asked
def LoginAwardList():
    awards = table('LoginAward.txt').values()
    return max(award['day'] for award in awards), [tuple(award[name] for name in ('day', 'item', 'count', 'job', 'sex')) + (0, int(award['kind'] > 0))
                                                   for award in awards]


@asked
def InvestAwardList():
    """Of the first plan."""
    return 15, [(step, item, count, -1, -1, 0, 0) for step in range(1, 16) for item, count in Invest.pays(1, step)]


@asked
def VIPAwardList():
    """What the achievements of recharging give."""
    levels = [*range(135, 147), 245, 264, 265, 266]
    return len(levels), [(levels.index(gift['achievement']) + 1, gift['item'], gift['count'], gift['job'], gift['sex'], gift['tip'], 0)
                         for gift in table('Achievesgift.txt').values() if gift['achievement'] in levels]


@asked
def GetTenDaysAwardName():
    return [(day, [('阿木', 1), ('小青', 2), ('侠客', 3)]) for day in range(1, 8)],
