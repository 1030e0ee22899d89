"""Companions: who fights at his side, what they wear and what they learn."""
from dataclasses import astuple, dataclass, field

import Town
from Feature import *
from GameServer import pack
from Hero import BAG, WORN, Item

RUNS = 1 << 16
RESTING, SUMMONED, ATTACHED = 0, 1, 2
FIGURE = 7000  # and his number; others in the town have theirs
PILL, BOOK, STEP = 832, 833, 50  # what raises and teaches their skills
KINDS = range(1, 16)  # that they can wear


@dataclass
class Companion:
    """In the order of the wire, up to his items."""
    id: int
    state: int
    name: str
    kind: int
    level: int
    circle: int
    sex: int
    job: int
    hp: int = 100
    mp: int = 50
    value: int = 0
    exp: int = 20
    max_exp: int = 100
    more: int = 0
    items: list = field(default_factory=list)
    skills: dict = field(default_factory=dict)

    def tell(self):
        send('SetHeroDetailInfo', self.id, self.level, self.circle, self.hp, self.mp, 300 + 10 * self.level, self.hp, self.mp,
             5, 9, 4, 8, 3, 7, 2, 6, 1, 5, 10, 11, 12, 13, 0, 0, 0, 0, 0, 0)


companions = {one.id: one for one in (
    Companion(1, RESTING, '云儿', 1, 40, 0, 1, 2), Companion(2, RESTING, '石头', 2, 12, 1, 0, 1),
    Companion(3, ATTACHED, '独孤逍遥', 0, 72, 2, 0, 1, 2400, 600, items=[Item(9000 + tid, tid) for tid in WORN[:9]],
              skills={slot: [skill, slot, 0] for slot, skill in enumerate((80, 81, 82, 83, 92), 1)}))}
own(companions=companions)


@entered
def companions_come():
    for one in companions.values():
        if one.state == SUMMONED:
            one.state = RESTING
    HeroList()


@asked
def HeroList():
    send('HeroList', [(*astuple(one)[:14], 0, 0, 0) for one in companions.values()])
    for one in companions.values():
        one.tell()
        send('SendHeroItem', one.id, [astuple(item) for item in one.items])
        send('SendHeroSkill', [(one.id, skill, slot, level, exp, STEP * level, 0) for slot, (skill, level, exp) in one.skills.items()])


@asked
def SetHeroState(id, state):
    one = companions.get(id)
    if not one:
        return  # he has given it up, and hasn't heard that yet
    for other in companions.values():  # one fights, another one may be attached
        if other.state == state != RESTING:
            change(other, RESTING)
    change(one, state)


def change(one, state):
    if one.state == SUMMONED:
        send('ViewRemoveSorvanObj', FIGURE + one.id)
    one.state = state
    send('SetHeroState', one.id, state, 0)
    if state == SUMMONED:
        stands(one)


def stands(one):
    """Beside him."""
    body = table('CreateShowModel.txt')[one.job * 100 + one.sex]['body']
    send('ViewAddSorvanHero', FIGURE + one.id, f'{one.name}\\{hero.name}', pack(hero.y, hero.x + 2), body,
         one.level << 16 | one.sex << 8 | one.job, one.hp, one.mp, 100, 50, 400, 0xffffff, 0, 0, 0, hero.id)


@Town.told.append
def follows(deed, whom):
    for one in companions.values():
        if one.state == SUMMONED and deed == 'went':
            send('ServerMoveTo', FIGURE + one.id, pack(*Town.behind), RUNS, 0)
        elif one.state == SUMMONED and deed in ('came', 'flew'):
            send('ViewRemoveSorvanObj', FIGURE + one.id)
            stands(one)


@asked
def ChangeName(id, name):
    if id in companions:
        companions[id].name = name
        return id, name, FIGURE + id


@asked
def DeleteHero(id):
    if id in companions and hero.has_room(len(companions[id].items)):
        for item in companions.pop(id).items:
            hero.put(item, BAG)
        return id, 1


@asked
def GetHeroCircleMoney(circle):
    return 1000 * circle


@asked
def Circel(id, given_up):
    one = companions.get(id)
    if one and given_up in companions and hero.has_room(len(companions[given_up].items)) and hero.pay(coins=1000 * (one.circle + 1)):
        one.circle, one.level = one.circle + 1, 1
        one.tell()
        send('DeleteHero', *DeleteHero(given_up))


@asked
def HeroTakeOnEquip(id, item):
    thing = hero.find(item)
    if id not in companions or thing not in hero.bags[BAG] or thing.template['kind'] not in KINDS:
        return
    worn = companions[id].items
    hero.bags[BAG].remove(thing)
    for other in [other for other in worn if (other.template['kind'], other.slot) == (thing.template['kind'], thing.slot)]:
        HeroTackOffEquip(id, other.id)
    worn.append(thing)
    return id, [astuple(thing)]


@asked
def HeroTackOffEquip(id, item):
    worn = companions[id].items if id in companions else []
    for thing in [thing for thing in worn if thing.id == item and hero.has_room()]:
        worn.remove(thing)
        hero.put(thing, BAG)
        send('HeroTackOffEquip', id, [astuple(thing)])


def pays(tid, price, ingots):
    """With the thing or, if he wishes, what it costs."""
    return hero.take(tid) or ingots and hero.pay(ingots=price)


@asked
def HeroLearnSkill(id, skill, slot, ingots):
    if not pays(BOOK, 60, ingots):
        return
    companions[id].skills[slot] = [skill, 1, 0]
    return id, skill, slot, 1, 0, STEP


@asked
def HeroAddSkillExp(id, skill, ingots):
    """Each pill is a step; a level takes as many of them as its number."""
    known = next(known for known in companions[id].skills.values() if known[0] == skill)
    if skill * 1000 + known[1] + 1 not in table('skill_level.txt') or not pays(PILL, 15, ingots):
        return
    known[2] += STEP
    if known[2] < STEP * known[1]:
        return id, skill, known[2]
    known[1:] = known[1] + 1, 0
    send('HeroSkillUpLevel', id, skill, known[1], 0, STEP * known[1])


@window
def HeroSkillState():
    hero.give(PILL, 5)
    hero.give(BOOK, 2)


@asked
def HeroSetSkillState(skill, state):
    owner = next(one.id for one in companions.values() if skill in [known for known, *_ in one.skills.values()])
    return owner, skill, state


@asked
def LookOtherHero(player):
    return (SUMMONED, 1, '小蝶', 0, 0, 1, 2, 0, 35, 1, 90, 60, 800, 100, 70, *range(1, 15), 0, 0, 0, 0, 0, 0,
            [(skill, 0, 3) for skill in (84, 85, 86, 92)], [astuple(item) for item in hero.bags[1]])


@asked
def LookRankingsHero(player, companion):
    worn = [astuple(item) for item in hero.bags[1]]
    return player, companion, companion % 3 + 1, 1, 100 - companion, companion % 2, 9_000 - 100 * companion, 0, 0, 0, worn[companion % 4:]
