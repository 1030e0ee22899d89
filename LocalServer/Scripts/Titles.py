"""Titles, VIP, and the peerage."""
import Town
from Feature import *

BEGINNER, HUNTER = 1, 2  # rows of titles.txt
NEW_TITLE, TOP = 1, 2  # a row of system_notice.txt, and where it stands
VIP, QUIET = 3, 1
BARON = 2
BEST_BY_LEVEL = 1 << 4
PK_VALUE = 53
HOLDERS = [(7, '侠客', -1, -1), (5001, '阿木', -1, -1), (0, '', -1, -1)]  # nobody sits on the last one
worn, owned = BEGINNER, [BEGINNER]
welfare = True


@entered
def honours():
    send('LoadPlayerTitle', [worn, *owned])
    send('TopTitles', hero.id, BEST_BY_LEVEL)
    send('GetJUEWEI_INFO', hero.merit, BARON, 0, 0, 0, 0)
    send('SendVipLevel', hero.id, VIP, QUIET)
    send('VIPLeftTime', 86400, 1)
    if welfare:
        send('VIPWelfare')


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
        hero.earn(bound_ingots=50 * VIP)


@asked
def ClearRedName(points):
    send('SetAttribInt', 0, hero.id, PK_VALUE, 0)


@asked
def JueweiPosActors():
    return HOLDERS,


@Town.told.append
def deed(what, whom):
    if what == 'killed' and HUNTER not in owned:
        owned.append(HUNTER)
        send('AddTitle', 1, HUNTER)
        send('SendTipsWithID', NEW_TITLE, TOP, [(4, 0, hero.name), (4, 0, table('titles.txt')[HUNTER]['name'])])
