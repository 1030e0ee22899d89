"""His team: whoever is asked joins."""
from Feature import *
from OtherPlayer import stands

TEAM = 1
members = {}
joined = True
own(members={}, joined=False)


def member(id, name, hp=150, job=2, sex=1):
    members[id] = 0, id, name, 35, job, hp, 40, 200, 50, 0, 0, 0, 0, sex, 0
    return members[id]


@entered
def team():
    if not joined:
        return
    member(5002, '小青')
    send('AddTeamMember', 0, [*members.values()], hero.role, 0, TEAM, 0, 0)
    send('AddMember', [member(5001, '阿木', 200, 1, 0)])


@window
def PlayerTeam():
    """Seven are near, two of them in a team of their own."""
    for n, name in enumerate('石头 燕子 大牛 春桃 铁柱 秋月 东方不二'.split()):
        stands(5200 + n, name, 12 + 2 * n, 22 + n % 2, 20 + 7 * n, 1 + n % 3, n % 2, 2 if n in (1, 2) else 0)


@asked
def InviteJoinTeam(name):
    send('AddMember', [member(5100 + len(members), name)])


@asked
def KickMember(id):
    return id


@asked
def SetCaption(id):
    return id


@asked
def LeaveTeam():
    send('DeleteMember', hero.role)


@asked
def DestoryTeam():
    send('DeleteMember', hero.role)
