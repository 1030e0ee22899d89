"""Friends, enemies, his master and pupils, and whom a newcomer may ask."""
from Feature import *

FRIEND, ENEMY, MASTER, PUPIL, GRADUATE, FIGHT_TEAM, MATE = (1 << n for n in range(7))
WISHES = {1: FRIEND, 4: ENEMY, 5: MASTER, 6: PUPIL}
FRIENDS = '阿木 小青 石头 燕子 大牛 春桃 铁柱 秋月 老六 云儿 东方不二 白眉老人 夜雨江湖十年灯'.split()
people = {}


def know(flags, name, level, mood='', online=1):
    n = len(people)
    people[name] = [flags, 5001 + n, name, 1 + n % 3, level, 0, mood, n % 2, online, 10 * n]


for place, friend in enumerate(FRIENDS):
    know(FRIEND, friend, 20 + place, '江湖路远，有缘再见！' if place % 3 == 0 else '', place % 4 != 3)
know(ENEMY, '黑风', 55)
know(MASTER, '白云道长', 80, '静')
know(PUPIL, '小六子', 12)
know(GRADUATE, '燕小乙', 41, online=0)
know(MATE, '如意', 39, '等你回家')
own(people={name: [0, *more] for name, (_, *more) in people.items()})


@window
def AddFriendState():
    send('AddFriend_NewMan', [('阿木', 1, 0, '35'), ('小青', 2, 1, '12')])


@window
def MsgBoxState():
    send('InviteToMarryScene', 1, '阿木', '小青', 2, 3)


@asked
def RelationList():
    send('UpdataSocial', [tuple(person) for person in people.values() if person[0]])


@asked
def Get_FriendList(kind):
    places = list(table('scene_city.txt'))
    return [(id, name, 1 if online else 8, places[id % len(places)], 0)
            for flags, id, name, *_, online, _ in people.values() if flags & FRIEND]


def become(person, flag):
    """Friends, or more."""
    person[0] |= flag
    flags, id, name, job, level, grade, _, sex, _, intimacy = person
    send('ADD_FRIENDINFO', flags, id, name, level, job, grade, sex, intimacy)


@asked
def AddSocialRelation(ends, wish, id, name):
    if name not in people:
        return send('Add_Friend', 1)
    person = people[name]
    if not ends:
        return become(person, WISHES[wish])
    person[0] &= ~WISHES[wish]
    send('ReplaceFriendInfo', person[0], person[1])


def whoever(id):
    """Is known from now on."""
    name = next((name for name, person in people.items() if person[1] == id), f'路人{id}')
    if name not in people:
        know(0, name, 30)
        people[name][1] = id
    return people[name]


@asked
def AgreeRelation(agreed, wish, id):
    if agreed:
        become(whoever(id), WISHES[wish])


@asked
def RequestMarried(agreed, id):
    if agreed:
        become(whoever(id), MATE)


@asked
def InviteToMarryScene(*place):
    send('SystemMsg', '婚礼还没有开始，请稍候', 0)


@asked
def SetTrackActorInfo(name):
    if name in people:
        return people[name][1], name, 1, '村庄', 24, 18


@asked
def SetMod(mood):
    return mood
