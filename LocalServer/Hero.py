"""The hero whom all features share: his money, his bag, what he wears, his attributes. Each change is told to the client."""
import asyncio
from dataclasses import astuple, dataclass

from GameServer import Player
from Tables import table

BAG, EQUIPMENT, WAREHOUSE, STONES = 0, 1, 2, 9
PAGE = 25  # cells of the warehouse
WEAPON, CLOTHES, FASHION, PHANTOM, SOUL_STONE = 1, 2, 12, 14, 105  # kinds of items
HIDES = {FASHION: 1 << 7, PHANTOM: 1 << 18}  # bits of 'hidden'

# What the client knows by number, with what he begins with. Money is among it.
ATTRIBUTES = {
    'level': (6, 40), 'hp': (7, 200), 'mp': (8, 50), 'max_hp': (11, 200), 'max_mp': (12, 50),
    'coins': (58, 500_000), 'bound_ingots': (59, 2_000), 'ingots': (60, 10_000), 'points': (90, 300), 'merit': (117, 300),
    'achieve_points': (70, 3), 'honour_level': (78, 4), 'activity': (74, 25), 'days': (85, 12), 'combat_power': (76, 1_000), 'honour': (77, 100), 'circle': (82, 0),
    'body': (3, 70), 'weapon': (44, 0),  # what one sees of him
    'magic_weapon': (115, 0),  # floats beside him
    'states': (9, 0), 'ride': (45, 0),  # bits, and what he sits on
    'pk': (53, 0),
    'recharged': (75, 500),  # ingots that were paid for, all in all
    'hidden': (64, sum(HIDES.values())),  # bits
    'stone_power': (112, 0), 'heroes_stone_power': (113, 0),
    'min_attack': (13, 24), 'max_attack': (14, 52), 'min_defence': (19, 12), 'max_defence': (20, 28),
}
# What he has from the beginning, five of what can be stacked. What a feature needs, its own script lays there.
CARRIES = (332, 360, 391, 424, 430, 440, 702, 704, 1101, 1777, 1778, 1713, 3011, 3021, 3201, 3202, 3203, 3204, 3205, 3214,
           *range(3301, 3307), 3403, 3404)
WORN = 3010, 3020, *range(3030, 3151, 10)  # one of each kind
AMOUNTS = ('hp', 'mp', 'max_hp', 'max_mp', 'coins', 'bound_ingots', 'ingots', 'points', 'merit', 'achieve_points', 'combat_power', 'honour',
           'recharged', 'stone_power', 'heroes_stone_power', 'min_attack', 'max_attack', 'min_defence', 'max_defence', 'exp', 'max_exp')
WIDE = {'exp': (51, 250), 'max_exp': (68, 1_100)}
ENTRY = 20, 20  # nothing stands there in any scene
RIDES, HAS_STALL = 1 << 2, 1 << 4  # among his states
# Who was just made has no more than this, and what his job wears.
BARE = {'made': True, 'level': 1, 'exp': 0, 'max_exp': 125, 'coins': 1_000, 'bound_ingots': 200, 'ingots': 300, 'points': 0, 'merit': 0,
        'recharged': 0, 'activity': 0, 'days': 1, 'combat_power': 290, 'honour': 0, 'honour_level': 0, 'achieve_points': 0, 'min_attack': 4, 'max_attack': 8, 'min_defence': 2, 'max_defence': 5,
        'bags': {BAG: [], EQUIPMENT: [], WAREHOUSE: [], STONES: []}, 'pages': {}, 'kept': {'coins': 0, 'ingots': 0}}


@dataclass
class Item:
    """In the order of the wire."""
    id: int
    tid: int
    circle: int = 0
    level: int = 0
    durability: int = 100
    max_durability: int = 100
    count: int = 1
    value7: int = 0
    slot: int = 0
    bound: int = 0
    line1: int = 0
    line2: int = 0
    line3: int = 0
    luck: int = 0
    special: int = 0
    insured: int = 0
    expiry: int = 0
    sharpness: int = 0
    line4: int = 0

    @property
    def template(self):
        return table('ItemTemplate.txt')[self.tid]


def new(tid):
    return Item(5000 + tid, tid, count=min(5, table('ItemTemplate.txt')[tid]['stack']))


class Hero(Player):
    def __init__(self):
        self.id, self.role, self.name, self.job, self.sex = 1001, 7, '侠客', 1, 0
        self.scene, self.x, self.y = 1, *ENTRY
        self.placed = 0  # there, by somebody else: when
        self.town = 1, '村庄'  # where he comes back
        self.cells, self.warehouse_cells = 56, 50
        self.lessons = 0  # that he has had: a bit each
        self.identified = 0  # lines of equipment
        self.made = False  # by the player, or he was there already
        for name, (_, value) in (ATTRIBUTES | WIDE).items():
            setattr(self, name, value)
        self.bags = {BAG: [new(tid) for tid in CARRIES], EQUIPMENT: [new(tid) for tid in WORN], WAREHOUSE: [], STONES: []}
        self.pages = {}  # of the things in the warehouse, by their ids
        self.kept = {'coins': 0, 'ingots': 0}  # there
        self.last_item = 1_000_000
        self._connection = None

    def play(self, role, name, sex, level, job):
        """As one of the account's characters, in what his job wears."""
        self.role, self.name, self.sex, self.level, self.job = role, name, sex, level, job
        wears = table('CreateShowModel.txt')[job * 100 + sex]
        worn = self.bags[EQUIPMENT]
        for kind, look in (WEAPON, wears['weapon']), (CLOTHES, wears['body']):
            worn[:] = [item for item in worn if item.template['kind'] != kind]
            for tid in [tid for tid, item in table('ItemTemplate.txt').items()
                        if (item['kind'], item['look'], item['level']) == (kind, look, 1)][-1:]:
                self.last_item += 1
                worn.append(Item(self.last_item, tid))

    def carries(self, *tids, count=1, bag=BAG):
        """From the beginning, for a feature that needs it: hero.carries(731, 2331, count=12)"""
        self.bags[bag] += [Item(5000 + 10_000 * bag + tid, tid, count=count) for tid in tids]

    def looks(self):
        """Fashion and phantom weapon lie over the plain ones, unless he hides them."""
        worn = [item.template for item in self.bags[EQUIPMENT]]
        worn = {item['kind']: item['look'] for item in worn if not self.hidden & HIDES.get(item['kind'], 0)}
        return {'body': worn.get(FASHION) or worn.get(CLOTHES) or 70 + 2 * self.sex, 'weapon': worn.get(PHANTOM) or worn.get(WEAPON, 0)}

    def dress(self):
        """He wears or hides something else now."""
        if changed := {name: look for name, look in self.looks().items() if look != getattr(self, name)}:
            self.change(**changed)

    def change(self, **values):
        """hero.change(level=41, hp=200)"""
        vars(self).update(values)
        jobs = 2 * (self.job - 1)  # each has an attack of its own
        told = [[(numbers[name][0] + jobs * name.endswith('_attack'), value) for name, value in values.items() if name in numbers]
                for numbers in (ATTRIBUTES, WIDE)]
        if sum(map(len, told)) != len(values):
            raise KeyError(f'{[*values]}: there are {[*ATTRIBUTES, *WIDE]}')
        self.send('UpdatePlayerData', 0, self.id, told[0], [], told[1])

    def earn(self, **money):
        """hero.earn(coins=500)"""
        self.change(**{name: getattr(self, name) + amount for name, amount in money.items()})

    def learn(self, exp):
        """A full bar is a level."""
        self.change(exp=self.exp + exp)
        level, most, left = self.level, self.max_exp, self.exp
        while left >= most:
            left, level, most = left - most, level + 1, most + 25
        if rises := level - self.level:
            hp = self.max_hp + 20 * rises
            self.change(level=level, exp=left, max_exp=most, max_hp=hp, hp=hp, combat_power=self.combat_power + 50 * rises,
                        min_attack=self.min_attack + rises, max_attack=self.max_attack + 2 * rises)

    def pay(self, **money):
        """Whether he can: if not hero.pay(ingots=5, coins=100): …"""
        enough = all(getattr(self, name) >= amount for name, amount in money.items())
        if enough:
            self.earn(**{name: -amount for name, amount in money.items()})
        return enough

    def count(self, tid):
        return sum(item.count for item in self.bags[BAG] if item.tid == tid)

    def has_room(self, things=1):
        return len(self.bags[BAG]) + things <= self.cells

    def find(self, id):
        """An item, wherever it is, or None."""
        return next((item for bag in self.bags.values() for item in bag if item.id == id), None)

    def give(self, tid, count=1, **more):
        """Into his bag, as far as there is room: hero.give(3010, circle=2). Whether all of it was taken."""
        template = table('ItemTemplate.txt')[tid]
        most = template['stack']
        if template['kind'] == SOUL_STONE:  # they have a bag of their own
            for _ in range(count):
                self.last_item += 1
                self.put(Item(self.last_item, tid, **more), STONES)
            return True
        for item in self.bags[BAG]:
            if item.tid == tid and not item.bound and item.count < most and count and not more:
                added = min(count, most - item.count)
                item.count += added
                count -= added
                self.tell(item)
        while count and self.has_room():
            self.last_item += 1
            self.put(Item(self.last_item, tid, count=min(count, most), **more), BAG)
            count -= min(count, most)
        return not count

    def take(self, tid, count=1):
        """Out of his bag, if he has so many. Whether he had."""
        if self.count(tid) < count:
            return False
        for item in [item for item in self.bags[BAG] if item.tid == tid]:
            if count:
                taken = min(count, item.count)
                count -= taken
                self.take_from(item, taken)
        return True

    def take_from(self, item, count=1):
        """This very item, or a part of its stack."""
        item.count -= count
        if item.count > 0:
            self.tell(item)
        else:
            self.remove(item)

    def tell(self, item):
        """Something about it has changed."""
        self.send('SysItemAttrib', [astuple(item)])

    def move(self, item, bag):
        """From where it is: hero.move(hero.find(id), EQUIPMENT)"""
        old = self.bag_of(item)
        self.bags[old].remove(item)
        self.put(item, bag)  # it is there before it leaves the other one
        self.send('DestroyItems', old, item.id)

    def put(self, item, bag):
        self.bags[bag].append(item)
        self.send('AddItem', bag, [astuple(item)])

    def remove(self, item):
        kind = self.bag_of(item)
        self.bags[kind].remove(item)
        self.send('DestroyItems', kind, item.id)

    def bag_of(self, item):
        return next(kind for kind, bag in self.bags.items() if item in bag)

    def enter(self):
        """All that the client has to know of him, and the town."""
        if self.long:
            vars(self).update(dict.fromkeys(AMOUNTS, 1_999_999_999))
        vars(self).update(self.looks(), ride=0, guild=(0, ''), states=self.states & HAS_STALL)
        self.send('strGetPlayerInfo', nHandle=self.id, szName=self.name, nLevel=self.level, nNonBindCoin=self.coins, sceneID=self.town[0],
                  nHp=self.hp, nMaxHp=self.max_hp, nMp=self.mp, nMaxMp=self.max_mp, nSex=self.sex, nVocation=self.job,
                  nBagActNum=self.cells, nWareHouseActNum=self.warehouse_cells, nCircle=self.circle, nIngot=self.ingots,
                  nBindIngot=self.bound_ingots, nStatue=self.states)
        attack = ('Phy', 'Magic', 'Doxi')[self.job - 1] + 'Attack'
        self.send('strGetPlayerDetallInfo', nHandle=self.id, lExp=self.exp, lMaxExp=self.max_exp, nOnlineTime=3541, nStorePoint=self.points,
                  nActvity=self.activity, nCheckins=self.days, nCombatPower=self.combat_power, nHonour=self.honour, nHonourLevel=self.honour_level,
                  nAchievePoint=self.achieve_points, nSocialMask=self.hidden, nIdentifyTimes=self.identified,
                  nWareCoin=self.kept['coins'], nWareGold=self.kept['ingots'],
                  **{f'nMin{attack}': self.min_attack, f'nMax{attack}': self.max_attack}, nMinPhyDefense=self.min_defence,
                  nMaxPhyDefense=self.max_defence, nMinMagicDefense=8, nMaxMagicDefense=21, nHitValue=17, nDoValue=12, nLuck=2,
                  fMagicHitRate=.05, fMagicDogeRate=.1, fToxicDogeRate=.025, fHpRenew=.03, fMpRenew=.02, fToxicRenew=.01,
                  nMagicPower=160)
        for kind in BAG, EQUIPMENT:
            self.send('ObtainBagItems', kind, [astuple(item) for item in self.bags[kind]])
        self.send('NewManFlag', 0, self.lessons)  # or one that begins there would forget the others
        self.appear(*self.town)

    def put_at(self, x, y):
        self.x, self.y, self.placed = x, y, asyncio.get_running_loop().time()

    def knows_where(self):
        """Steps that he took before he was put here may arrive later."""
        return self._connection.said >= self.placed

    def appear(self, scene, name, place=None, dungeon=0):
        """In a scene. Those that the client doesn't know look like the village."""
        if place or scene != self.scene:
            self.put_at(*(place or ENTRY))
        self.scene = scene
        if not dungeon:
            self.town = scene, name
        look = table('scene_city.txt').get(scene, {'column2': 'town'})['column2']
        self.send('ActorEnterTown', self.id, dungeon, self.role, self.job, self.name, look, name, 400, self.x, self.y, self.body,
                  self.weapon, 0, 0, self.hp, self.max_hp, self.mp, self.max_mp, 64, 64, scene, self.sex, 0, 0, *self.guild)
