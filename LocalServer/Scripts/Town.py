"""Who is in the town: the elder and his neighbours, their hens, and a wolf."""
from Feature import *
from Hero import ENTRY

ELDER, WOLF, GATE = 2001, 3001, 4201
PORTAL = 3  # a row of npcactor.txt
LAIR, SIZE = (26, 23), 64
LEARNT = 50  # by each wolf
BUTTERFLY = 8
VILLAGE = (  # look in npcactor.txt, name, place
    (1, '村长', 24, 18), (4, '果娘', 17, 18), (5, '农夫', 11, 32),
    (6, '', 29, 24), (7, '', 34, 16), (6, '', 13, 24), (7, '', 10, 26), (6, '', 21, 31),
    (8, '', 17, 27), (8, '', 33, 26), (8, '', 22, 11), (8, '', 16, 10))
away = 10  # seconds until the next wolf
wolf_hp = 0
area, behind = '村庄', ENTRY  # where he is, and the tile that he has just left
bite, fiercer = 5, 15  # each wolf bites so much harder than the one before, until one is too strong
called = set()  # monsters that a game master has called; one blow ends each
told = []  # functions that hear what he has done, and to whom
people = {}  # who is there: by id, his look and name
marks = {}  # over their heads


@entered
def village():
    """Elsewhere those stand whom the client's map names."""
    others = [(4 + n % 2, row['name'], row['x'], row['y']) for n, row in enumerate(table('mapNPC.txt').values())
              if row['id'] // 1000 == hero.scene]
    first, all_of_them = (ELDER, VILLAGE) if hero.scene == 1 else (ELDER + 100, others)
    people.clear()
    for id, (look, name, x, y) in enumerate(all_of_them, first):
        people[id] = look, name
        send('ViewAddSorvanNPC', 0, id, name, name, x, y, 10000000 + look, 0, 0, marks.get(id, 0))
    for id, (_, name, x, y) in enumerate(gates(hero.scene), GATE):
        send('ViewAddSorvanTelePort', id, PORTAL, x, y, name)
    send('TelePort', [(there, *place) for there, _, *place in gates(hero.scene)])
    wolf_comes()


def gates(scene):
    """The scene to which each leads, its name and its place."""
    scenes = {row['column1']: id for id, row in table('scene_city.txt').items()}
    return [(scenes[gate['name'][1:]], gate['name'], gate['x'], gate['y'])
            for gate in table('mapTelePort.txt').values() if gate['id'] // 1000 == scene]


def goes_through(there):
    """He comes out a few steps before the gate that leads back."""
    x, y = next(place for back, _, *place in gates(there) if back == hero.scene)
    travels(there, x + 3 * (x < 5) - 3 * (x > 58), y - 3 * (y > 58))


def travels(scene, x, y):
    """He is there at once."""
    place = (x, y) if 0 < x < SIZE and 0 < y < SIZE else ENTRY
    there = table('scene_city.txt').get(scene)
    if there and scene != hero.scene:
        hero.appear(scene, there['column1'], place)
        village()
        tell('came', hero.id)
    else:
        hero.put_at(*place)
        send('Teleport_Move', hero.id, hero.x, hero.y, 0)
        tell('flew', hero.id)


def wolf_comes():
    global wolf_hp
    wolf_hp = 60
    send('ViewAddSorvanMonster', 0, WOLF, '狼', '狼', *LAIR, 1, 4, 3, 60, 0, 60, 0, 800, 0, 0, 0, 0xff0000, 0, 0, 0, -1, -1)


@asked
def ServerMoveTo(x, y):
    """He goes on from here in another direction."""
    goes(x, y)


def goes(x, y):
    """Straight on. So the tile behind him is free."""
    global behind
    if not hero.knows_where():
        return
    if (x, y) != (hero.x, hero.y):
        behind = x + (hero.x > x) - (hero.x < x), y + (hero.y > y) - (hero.y < y)
    hero.x, hero.y = x, y
    tell('went', hero.id)
    for there, _, *gate in gates(hero.scene):
        if gate == [x, y]:
            return goes_through(there)


@asked
def StopMove(x, y):
    """Round the fruit stall others may open theirs."""
    global area
    goes(x, y)
    now = '摆摊区域' if max(abs(x - 16), abs(y - 19)) < 4 else '村庄'
    if now != area:
        area = now
        send('strAreaConfig', szName=area)


@asked
def Start_Practice():
    """Who has had nothing to do for a minute sits down."""
    return hero.id


@asked
def NpcTalk(kind, whom, answer):
    """An answer brings the next page, or closes the talk. An NPC who has gone says nothing."""
    if whom in people:
        word, *values = answer.split(',')
        return answers[word](whom, *map(int, values)) if word in answers else None


def greets(whom):
    """With what other features offer there."""
    tell('talked', whom)
    says = {1: '小心狼！', 4: '刚摘的果子，又甜又脆！', 5: '今年的菜长得真好。', BUTTERFLY: '蝴蝶飞走了。'}
    options = ''.join(option for offer in offers for option in offer(whom))
    text = says.get(people[whom][0], '咯咯咯！') if hero.scene == 1 else '少侠远道而来，有什么事吗？'
    return f'${text}\\{options}<#BL离开 @bye>'


answers = {'main': greets}  # by its first word: a function of the NPC and the numbers behind it, which gives his next page
offers = []  # functions of the NPC that give options: ['<#B药铺 @shop>']


@asked
def Skill_LostTarget(whom):
    """A blow with the bare hand; without a target it hits who stands before him. The wolf bites back."""
    global wolf_hp, bite
    if not hero.knows_where():
        return  # he has struck elsewhere
    if whom in (0, hero.id) and max(abs(hero.x - LAIR[0]), abs(hero.y - LAIR[1])) < 3:
        whom = WOLF
    if whom in called:
        called.remove(whom)
        hit(hero.id, whom, 60, 0)
        send('ViewRemoveSorvanObj', whom)
    if whom != WOLF or wolf_hp <= 0:
        return
    wolf_hp -= 20
    hit(hero.id, WOLF, 20, wolf_hp)
    if wolf_hp > 0:
        send('Skill_Action', WOLF, hero.id, 0, 0)
        hero.hp = max(hero.hp - bite, 0)
        hit(WOLF, hero.id, bite, hero.hp)
        if hero.hp == 0:
            bite = 5
            tell('bitten to death', WOLF)
    else:
        send('ViewRemoveSorvanObj', WOLF)
        bite += fiercer
        hero.hp = hero.max_hp
        send('SetAttribInt', 0, hero.id, 7, hero.hp)
        hero.learn(LEARNT)
        tell('killed', WOLF)
        later(away, wolf_comes)


def tell(deed, whom):
    for hears in told:
        hears(deed, whom)


def hit(who, whom, damage, left):
    send('Skill_Damage', 0, who, whom, -damage, 0)
    send('SetAttribInt', 0, whom, 7, left)
