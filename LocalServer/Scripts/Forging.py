"""What can be made of equipment: it is upgraded, strengthened, identified, washed, and reborn."""
from random import Random

from Bag import TakeOn_Equip
from Feature import *
from Hero import BAG, EQUIPMENT, STONES, Item

# By operation, and other files add theirs: prices[5] = function(pieces, *choices) tells the price,
# works[5] = function(pieces, *choices) does it, and gives the result for EquipOptypeResult, or None if nothing came of it.
prices, works = {}, {}
DONE, MORE, REFUSED = 0, 1, 2  # results. Of what grows by sharpness MORE is more of it, of all else it has failed.
ITEM, COIN = 0, 6  # kinds of a price's rows
FIRST, PROTECTION, SECOND, COINS = range(4)  # places

RUBY = 360
STRENGTHENING, PROTECTING, IDENTIFYING, WASHING, FEATHER, DUST, UPGRADING, REBIRTH, LOCK = *range(3510, 3518), 279
SWORD, STEPS, BEST_SWORD = 3520, 3522, 3011
RELICS = range(3560, 3566)  # what one hands in
BECOMES = {SWORD: (SWORD + 1, 4), STEPS: (STEPS + 1, 0)}  # and the strength that it asks for
WINGS, PHANTOM, FOOTPRINT = 13, 14, 15  # kinds
MOST, FOURTH_LINE = 10, 7  # strengths
CARDS = {1032: 5, 1150: 6, 1151: 7, 1064: 8, 1152: 9, 1031: 10}
luck = Random(7)
hero.carries(STRENGTHENING, IDENTIFYING, WASHING, FEATHER, DUST, count=20)  # he may buy the others
hero.carries(SWORD, 1064, 3566)


def ingots_for(tid):
    return next((good['price'] for good in table('ecshop.txt').values() if good['item'] == tid), 0)


def rows(coins, *materials):
    """Of materials with their places: rows(200, (RUBY, 1, FIRST))"""
    return [(ITEM, tid, count, place, ingots_for(tid)) for tid, count, place in materials] + [(COIN, 0, coins, COINS, 0)]


def spend(coins, materials, ingots=False):
    """Whether he had all of it. What is missing is told, or paid for."""
    missing = {tid: count - hero.count(tid) for tid, count in materials if hero.count(tid) < count}
    if missing and not ingots:
        send('GetMaterialsNotice', next(iter(missing)))
        return False
    if not hero.pay(coins=coins, ingots=sum(count * ingots_for(tid) for tid, count in missing.items())):
        send('GetMaterialsNotice', 618)
        return False
    for tid, count in materials:
        hero.take(tid, count - missing.get(tid, 0))
    return True


def pieces_of(items):
    """None if he hasn't all of them."""
    pieces = [hero.find(id) for _, id in items]
    return None if None in pieces else pieces


@asked
def GetEquipItemConsume(items, operation, choices):
    pieces = pieces_of(items)
    if pieces is None:
        return
    if operation not in prices:
        return operation, rows(200, (RUBY, 1, FIRST))
    prices[operation](pieces, *choices)


@asked
def OperateEquip(items, operation, choices):
    pieces = pieces_of(items)
    if pieces is None:
        return
    result = works[operation](pieces, *choices) if operation in works else DONE if spend(200, [(RUBY, 1)]) else None
    if result is not None:
        send('EquipOptypeResult', items[0][1] if items else 0, operation, result)


def refuse(text):
    send('ShowTipMsg', 256, text)
    return REFUSED


def sharpen(piece, most):
    """Whether it was the last bit."""
    piece.sharpness += 10
    if piece.sharpness < most:
        return False
    piece.sharpness = 0
    return True


# ---- Strengthening

def for_strength(piece):
    kind, level = piece.template['kind'], piece.level
    if kind == WINGS:
        return [(FEATHER, 1, FIRST)] + [(DUST, 1, FIRST)] * (level > 4)
    if kind == PHANTOM:
        return [(FEATHER, 1, FIRST)]
    return [(STRENGTHENING, 1 + level // 3, FIRST)]


def chance_of(piece):
    return min(10_000, 13_750 - 1_250 * piece.level)


def price_strength(pieces):
    piece, = pieces
    protection = [(PROTECTING, 1, PROTECTION)] * (piece.template['kind'] < WINGS)
    send('GetEquipStrongInfo', chance_of(piece), rows(200 + 100 * piece.level, *for_strength(piece), *protection))


def strengthen(pieces, protected=0, ingots=0, *_):
    piece, = pieces
    kind = piece.template['kind']
    if piece.level >= MOST:
        return refuse('这件装备不能再强化了')
    if not spend(200 + 100 * piece.level, [(tid, count) for tid, count, _ in for_strength(piece)] + [(PROTECTING, 1)] * protected, ingots):
        return None
    if kind in (WINGS, PHANTOM):
        rises = sharpen(piece, table('strongsharp.txt')[piece.level]['wings' if kind == WINGS else 'phantom'])
    else:
        rises = protected or luck.randrange(10_000) < chance_of(piece)
    piece.level += bool(rises)
    hero.tell(piece)
    if kind not in (WINGS, PHANTOM):
        send('ShowTipMsg', 256, f'强化成功，+{piece.level}' if rises else '没有成功')
    return DONE if rises else MORE


# ---- It becomes a better piece

def price_upgrade(pieces):
    piece, = pieces
    better, strength = BECOMES.get(piece.tid, (0, 0))
    if piece.template['kind'] == FOOTPRINT:
        send('GetItemOperComsume', 0, rows(300, (DUST, 1, FIRST)), [0, better, 40])
    else:
        send('GetEquipUpdateInfo', better, strength, rows(1_000, (UPGRADING, 2, FIRST), (STRENGTHENING, 1, SECOND)) if better else [])


def upgrade(pieces, _=0, ingots=0, *__):
    piece, = pieces
    better, strength = BECOMES.get(piece.tid, (0, 0))
    if not better:
        return refuse('这件装备不能再升级了')
    if piece.level < strength:
        return refuse(f'强化到+{strength}才能升级')
    walks = piece.template['kind'] == FOOTPRINT
    if not spend(300 if walks else 1_000, [(DUST, 1)] if walks else [(UPGRADING, 2), (STRENGTHENING, 1)], ingots):
        return None
    rises = not walks or sharpen(piece, 40)
    if rises:
        piece.tid = better
    hero.tell(piece)
    return DONE if rises else MORE


# ---- What is hidden in it

def lines_of(piece):
    return ['line1', 'line2', 'line3'] + ['line4'] * (piece.level >= FOURTH_LINE and not piece.bound)


def find_line():
    attribute, row = luck.choice([*table('MaxSmithAttr.txt').items()])
    least, most = map(int, row['range'].split('~'))
    return attribute | luck.randint(least, most) << 16


def price_identify(pieces):
    send('SendEquipAuthenticateConsumeMsg', 0, rows(100, (IDENTIFYING, 1, FIRST), (WASHING, 1, SECOND)))


def identify(pieces, ingots=0, *_):
    piece, = pieces
    hidden = [line for line in lines_of(piece) if not getattr(piece, line)]
    if not hidden:
        return refuse('没有可以鉴定的属性了')
    if not spend(100, [(IDENTIFYING, 1)], ingots):
        return None
    setattr(piece, hidden[0], find_line())
    hero.tell(piece)
    hero.identified += 1
    send('SysEquipAuthenticate', hero.identified)
    return DONE


def wash(pieces, ingots=0, *locks):
    piece, = pieces
    if not spend(100, [(WASHING, 1), (LOCK, sum(locks[:4]))], ingots):
        return None
    for line, locked in zip(lines_of(piece), locks):
        if not locked:
            setattr(piece, line, find_line())
    hero.tell(piece)
    return DONE


# ---- It is reborn

def price_rebirth(pieces):
    send('GetEquipItemConsume', 6, rows(1_000, (REBIRTH, 1, FIRST)))


def forge(pieces, ingots=0, *_):
    piece, = pieces
    equal = [other for other in hero.bags[BAG] if other is not piece and (other.tid, other.circle) == (piece.tid, piece.circle)]
    if not equal and not piece.template['forge_layout']:
        return refuse('还需要一件相同的装备')
    if not spend(1_000, [(REBIRTH, 1)], ingots):
        return None
    for other in equal[:1]:
        hero.remove(other)
    piece.circle += 1
    hero.tell(piece)
    return DONE


# ---- New things

BOOKS, MEDAL, MATERIAL, BEAD = (1, 2), 3, 4, 0  # kinds
MADE = {  # of what, by what is chosen
    **{('wings', target): (tid, materials) for target, tid, materials in (
        (1, 3130, [(FEATHER, 5), (DUST, 1)]), (2, 3531, [(FEATHER, 3)]), (3, 3532, [(FEATHER, 4)]))},
    **{(kind, target): (tid, [(RUBY, 2), (DUST, 1)]) for kind, target, tid in (
        (1, 1, 706), (1, 2, 711), (1, 3, 716), (2, 4, 1745), (2, 5, 1748), (MATERIAL, 1, PROTECTING), (MATERIAL, 2, REBIRTH),
        (BEAD, 1, 1777), (MEDAL, 1, 3050))},
}


def tell_price(code, chance, kind, made):
    tid, materials = MADE.get(made, (0, []))
    send('GetItemCompositeComsume', code, chance, kind, [(ITEM, tid, 1)],
         [(ITEM, material, count, ingots_for(material), FIRST) for material, count in materials] + [(COIN, 0, 500, 0, COINS)])


def make(made, count, ingots):
    tid, materials = MADE.get(made, (0, []))
    if not tid or not spend(500 * count, [(material, each * count) for material, each in materials], ingots):
        return None
    hero.give(tid, count)
    return DONE


prices[5] = lambda pieces, target: tell_price(5, 0, 0, ('wings', target))
works[5] = lambda pieces, target, ingots, *_: make(('wings', target), 1, ingots)
prices[8] = lambda pieces, kind, target: tell_price(8, 8_000, kind, (kind, target))
works[8] = lambda pieces, kind, target, count, ingots, *_: make((kind, target), count, ingots)


def stones_for(stone):
    return [(stone - 1, 3)]


def price_stone(code, stone):
    send('GetEquipItemConsume', code, rows(500, *((tid, count, FIRST) for tid, count in stones_for(stone))))


def make_stone(stone, *_):
    """Out of their own bag."""
    for tid, count in stones_for(stone):
        owned = [item for item in hero.bags[STONES] if item.tid == tid]
        if sum(item.count for item in owned) < count or not hero.pay(coins=500):
            return refuse('魂石不够')
        while count:
            taken = min(count, owned[0].count)
            count -= taken
            hero.take_from(owned.pop(0), taken)
    hero.last_item += 1
    hero.put(Item(hero.last_item, stone), STONES)
    return DONE


for code in 9, 22:
    prices[code] = lambda pieces, stone, code=code: price_stone(code, stone)
    works[code] = lambda pieces, stone, *choices: make_stone(stone, *choices)


# ---- From one piece to another

def price_move(code):
    return lambda pieces: send('GetEquipItemConsume', code, rows(2_000, (DUST, 2, FIRST)))


def move(change, stays=False):
    """The piece that gives goes, or loses what it had."""
    def work(pieces, ingots=0, *_):
        to, giver = pieces
        if not spend(2_000, [(DUST, 2)], ingots):
            return None
        change(to, giver)
        hero.tell(to)
        hero.tell(giver) if stays else hero.remove(giver)
        return DONE
    return work


def move_strength(to, giver):
    for name in 'level', 'line1', 'line2', 'line3', 'line4':
        setattr(to, name, getattr(giver, name))
        setattr(giver, name, 0)


def change_looks(to, giver):
    to.tid, giver.tid = giver.tid, to.tid


def clear(pieces, ingots=0, *_):
    piece, = pieces
    if not spend(2_000, [(DUST, 2)], ingots):
        return None
    piece.special = 0
    hero.tell(piece)
    return DONE


def exchange(pieces, stone, count):
    given, = pieces
    if given.count < count or not hero.pay(coins=1_000):
        return refuse('魂石或者金币不够')
    hero.take_from(given, count)
    hero.last_item += 1
    hero.put(Item(hero.last_item, stone, count=count), STONES)
    return DONE


prices |= {code: price_move(code) for code in (11, 12, 23)}
prices[21] = lambda pieces: send('GetFathionDressConsume', 0, pieces[1].tid, rows(2_000, (DUST, 2, FIRST)))
works |= {10: exchange, 11: move(lambda to, giver: setattr(to, 'special', giver.special)), 12: clear, 13: move(change_looks, stays=True),
          20: move(lambda to, giver: setattr(to, 'tid', giver.tid)), 21: move(lambda to, giver: setattr(to, 'tid', giver.tid)),
          23: move(move_strength, stays=True)}

for price, work, numbers in ((price_upgrade, upgrade, (1, 19)), (price_strength, strengthen, (2, 17, 18)), (price_identify, identify, [3]),
                             (price_identify, wash, [4]), (price_rebirth, forge, [6])):
    for number in numbers:
        prices[number], works[number] = price, work


def reborn(times):
    """With his best sword in his hand, or he is asked about it before he sees anything else."""
    for sword in [item for item in hero.bags[BAG] if item.tid == BEST_SWORD]:
        TakeOn_Equip(sword.id)
    hero.change(circle=times)


@window
def EquipStrong():
    """Pieces of all states. He has been reborn, and wears his best sword and footprints that can become better."""
    if any(item.tid == STEPS for item in hero.bags[EQUIPMENT]):
        return  # he has it all already
    for tid in PROTECTING, UPGRADING, REBIRTH, LOCK:
        hero.give(tid, 20)
    hero.give(STEPS)
    for steps in [item for item in hero.bags[BAG] if item.tid == STEPS]:
        TakeOn_Equip(steps.id)
    reborn(2)
    for n, piece in enumerate(hero.bags[EQUIPMENT]):
        piece.level = (3, 9, 7, 0)[n % 4]
        for line in lines_of(piece)[:n]:
            setattr(piece, line, find_line())
        hero.tell(piece)
    hero.give(SWORD, level=4, bound=1)


@window
def EquipForgingExState():
    """Also with two of what moves."""
    EquipStrong()
    for tid in 3533, 3534, STEPS + 1:
        hero.give(tid)
    hero.give(SWORD, special=5 | 20 << 16)
    for tid in 3540, 3540, 3540, 3543, 3543:
        hero.last_item += 1
        hero.put(Item(hero.last_item, tid), STONES)


@asked
def ZhuMoJieZhen(award, _, ids):
    """What nobody needs becomes experience."""
    given = [item for item in map(hero.find, ids) if item]
    for item in given:
        hero.remove(item)
    hero.learn(award * sum(5 * item.template['level'] for item in given))
    send('EquipOptypeResult', 0, 0, int(bool(given)))
    return int(bool(given))


@window
def MagicGeneralState():
    for tid in RELICS:
        hero.give(tid)


@asked
def HighStrong(equipment, card):
    item, card = hero.find(equipment), hero.find(card)
    if item and card and item.level < CARDS.get(card.tid, 0):
        hero.take_from(card)
        item.level = CARDS[card.tid]
        hero.tell(item)


@asked
def Equip_Insure(id, times):
    if (item := hero.find(id)) and hero.pay(ingots=item.template['insured'] * times):
        item.insured += times
        hero.tell(item)


@asked
def RemoveBindMoney(id):
    return id, 50


@asked
def RemoveBind(id):
    if (item := hero.find(id)) and hero.pay(ingots=50):
        item.bound = 0
        hero.tell(item)
    return id, 0


@asked
def GetWishItemData(box):
    return 0, [(n, tid, count, 0, 0, 0) for n, (tid, count) in enumerate(((3011, 1), (360, 20), (3204, 99), (3130, 1)))]


@window
def TreasureBoxState():
    send('GetWishItemData', *GetWishItemData(0))


@asked
def GetChooseWishItem(box, item):
    if box := hero.find(box):
        hero.take_from(box)
        hero.give(item)


@window
def MSGEquipShowState():
    send('NowEquipHight', 9_000, 3011)


@window
def MaterialsNotice():
    send('GetMaterialsNotice', STRENGTHENING)
