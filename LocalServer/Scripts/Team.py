"""His team: whoever is asked joins, and he joins whoever asks him."""
from Feature import *
from OtherPlayer import stands

TEAM = 1
members = {}  # the others
captain = 0  # 0: the hero himself
joined = True
crowded = False  # until he looks around
own(members={}, captain=0, joined=False)


def member(id, name, hp=150, job=2, sex=1):
    members[id] = 0, id, name, 35, job, hp, 40, 200, 50, 0, 0, 0, 0, sex, 0
    return members[id]


member(5002, '小青')
member(5001, '阿木', 200, 1, 0)


def tell():
    send('AddTeamMember', 0, [*members.values()], captain or hero.role, 0, TEAM, 0, 0)


def begin(leader, *others):
    """A new one."""
    global captain, joined
    captain, joined = leader, True
    members.clear()
    for id, name in others:
        member(id, name)
    tell()


def comes(id, name):
    if joined:
        send('AddMember', [member(id, name)])
    else:
        begin(0, (id, name))


@entered
def team():
    if joined:
        tell()


@window
def PlayerTeam():
    global crowded
    crowded = True
    crowd()


@entered
def crowd():
    """Seven are near, two of them in a team of their own."""
    if not crowded:
        return
    for n, name in enumerate('石头 燕子 大牛 春桃 铁柱 秋月 东方不二'.split()):
        stands(5200 + n, name, 12 + 2 * n, 22 + n % 2, 20 + 7 * n, 1 + n % 3, n % 2, 2 if n in (1, 2) else 0)


@asked
def InviteJoinTeam(name):
    if all(name != known for _, _, known, *_ in members.values()):
        comes(max([5100, *members]) + 1, name)


@asked
def ApplyJoinTeam(name):
    if not joined:
        begin(5101, (5101, name))


@asked
def ResponseInviteJoinTeam(name, answer):
    if answer and not joined:
        begin(5101, (5101, name))


@asked
def AnswerJoinTeam(id, answer):
    if answer and id not in members:
        comes(id, f'路人{id}')


@asked
def KickMember(id):
    if members.pop(id, None):
        return id


@asked
def SetCaption(id):
    global captain
    if id in members:
        captain = id
        return id


@asked
def LeaveTeam():
    global joined
    joined = False
    members.clear()
    send('DeleteMember', hero.role)


@asked
def DestoryTeam():
    LeaveTeam()
