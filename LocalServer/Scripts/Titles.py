"""Titles, VIP, and the peerage."""
import Town
from Feature import *

QUIET = 1
BEGINNER, HUNTER, KNOWN = 1, 2, 3  # rows of titles.txt
SAINT, LEGEND = 2001, 2002  # of supertitles.txt
NEW_TITLE, TOP = 1, 2  # a row of system_notice.txt, and where it stands
BARON = 2
BEST_BY_LEVEL = 1 << 4
worn, owned = BEGINNER, [BEGINNER, KNOWN, SAINT, LEGEND]
vip, peerage, welfare = 3, BARON, True
own(worn=-1, owned=[], vip=0, peerage=0, welfare=False)


@entered
def honours():
    send('LoadPlayerTitle', [worn, *owned])
    send('TopTitles', hero.id, BEST_BY_LEVEL if BEGINNER in owned else 0)
    send('GetJUEWEI_INFO', hero.merit, peerage, 0, 0, 0, 0)
    tell_vip(QUIET)
    if welfare:
        send('VIPWelfare')


def tell_vip(quiet):
    send('SendVipLevel', hero.id, vip, quiet)
    send('VIPLeftTime', 86400 if vip else 0, int(vip > 0))
    rights = {6: (2, 1), 8: (1, 1), 9: (1, 1), 25: (150, 1)} if vip else {}  # more incense, the warehouse, and the sixth page
    send('VIPAwardsInfo', [(n, *rights.get(n, (0, 0))) for n in range(28)])


def rise(level):
    """To this VIP level, if it is a higher one."""
    global vip
    if level > vip:
        vip = level
        tell_vip(0)


@asked
def LoadPlayerTitle(title):
    global worn
    worn = title if title in owned else -1
    return [worn, *owned],


@asked
def VIPWelfare():
    global welfare
    if welfare:
        welfare = False
        hero.earn(bound_ingots=50 * vip)


@asked
def ClearRedName(points):
    """An ingot for each ten."""
    if hero.pay(ingots=-(-hero.pk // 10)):
        hero.change(pk=0)


@Town.told.append
def deed(what, whom):
    if what == 'killed' and HUNTER not in owned:
        owned.append(HUNTER)
        send('AddTitle', 1, HUNTER)
        send('SendTipsWithID', NEW_TITLE, TOP, [(4, 0, hero.name), (4, 0, table('titles.txt')[HUNTER]['name'])])
