"""The signs of the windows, one set: little things of clay, 48 points wide, lit as the figures are."""

from PIL import Image, ImageDraw, ImageFont

from Draw import FONT, LACQUER, PARCHMENT
from Shapes import (CREAM, GOLD, JADE, LEATHER, NIGHT, PAPER, RED, ROSE, SIDE, SKY, STEEL, SWORD, WOOD, arc, area, ball, both, box,
                    draw, person, rod, star, turned)
from Write import ROOT, picture


def coin(x, y, r, colour=GOLD):
    return [(colour, [ball(x, y, r)]), ((168, 112, 48), [box(x, y, r * 0.7, r * 0.7)], "flat")]


def note(*lines):
    return (NIGHT, [part for line in lines for part in rod(1.3, *line)], "flat")


# A name and its parts from the back to the front: colour and shapes.
SIGNS = {
    # things of one's own
    "bag": [(LEATHER, rod(2.4, (-7, -9), (-5, -17), (5, -17), (7, -9))),
            (RED, [((11, 15), ((0, -3), (0, 4)))]), (GOLD, rod(2.4, (-10, -6), (10, -6))), (GOLD, [ball(0, 4, 3.6)])],
    "role": person(0, 0, SKY, 1.15),
    "equip": [(STEEL, [both((0, -17), (-15, -12), (-14, 4), (0, 18))]), (RED, [both((0, -10), (-8, -7), (-7, 2), (0, 10))])],
    "skill": [(SKY, [star(4, 20, 7)]), (CREAM, [ball(0, 0, 4)])],
    "hero": [*person(-8, 1, JADE, 0.9), *person(9, 3, RED, 0.9)],
    "ride": [(WOOD, [((8, 7), ((-9, 4), (7, 4))), ((5, 4), ((8, 0), (13, -11))), ((4.6, 3), ((12, -12), (19, -9)))]),
             (WOOD, [*rod(2.8, (-12, 8), (-13, 18)), *rod(2.8, (9, 8), (11, 18))]),
             (NIGHT, [*rod(2.4, (6, -8), (11, -17)), *rod(2.6, (-16, 2), (-20, 11))])],
    "pet": [(ROSE, [ball(0, 6, 10), ball(-13, -3, 4.6), ball(13, -3, 4.6), ball(-5, -11, 4.8), ball(5, -11, 4.8)])],
    "wings": [(PAPER, [both((0, 12), (-4, -10), (-21, -16), (-18, -6), (-20, -3), (-14, 4), (-15, 7), (-7, 10))])],
    "warehouse": [(WOOD, [box(0, 6, 34, 20)]), ((190, 134, 84), [both((0, -14), (-15, -12), (-18, -2))]),
                  (GOLD, [box(0, 0, 8, 9)])],
    "treasure": [(GOLD, [ball(-8, -7, 5), ball(0, -9, 5), ball(8, -7, 5)]), (WOOD, [box(0, 6, 34, 20)]),
                 (GOLD, [box(0, 2, 8, 9)])],
    "potion": [(RED, [ball(0, 6, 12)]), (PAPER, [box(0, -9, 8, 10)]), (WOOD, [box(0, -15, 10, 6)]),
               (CREAM, [ball(-5, 2, 2.4)], "flat")],
    "gem": [(SKY, [both((0, -14), (-11, -14), (-18, -4), (0, 17))]), ((190, 222, 250), [both((0, -10), (-8, -10), (-11, -4))], "flat")],
    "key": [(GOLD, arc(7, 3, 0, 1, -8, -8)), (GOLD, [*rod(3, (-2, -2), (14, 14)), *rod(2.6, (8, 8), (13, 3)),
                                                    *rod(2.6, (13, 13), (17, 9))])],
    "book": [(RED, [box(0, 0, 28, 34)]), (PAPER, [box(2, 0, 21, 28)]), (RED, [box(-2, -1, 24, 32)]), (GOLD, [star(5, 8, 3.6, -1, -1)])],
    # what is worked on
    "forge": [(STEEL, [area((-20, 0), (16, 0), (12, 8), (5, 9), (9, 17), (-11, 17), (-7, 9), (-12, 7))]),
              (WOOD, rod(2.6, (-4, -4), (12, -15))), (STEEL, [((5, 5), ((9, -18), (15, -10)))])],
    "strengthen": [(GOLD, [both((0, -19), (-15, -3), (-7, -3), (-7, 5))]), (RED, [both((0, 4), (-13, 17), (0, 12))])],
    "recycle": [(JADE, [*arc(13, 3.2, 0.02, 0.42), *arc(13, 3.2, 0.52, 0.92)]),
                (JADE, [area((8, 0), (20, 0), (14, -9)), area((-8, 0), (-20, 0), (-14, 9))])],
    "refresh": [(SKY, arc(13, 3.4, 0.08, 0.86)), (SKY, [area((3, -17), (16, -15), (11, -3))])],
    "sort": [(GOLD, [*rod(3, (-15, -12), (15, -12)), *rod(3, (-15, 0), (7, 0)), *rod(3, (-15, 12), (-1, 12))])],
    "split": [(GOLD, [box(-10, 0, 13, 26)]), (GOLD, [box(10, 0, 13, 26)]), (RED, rod(1.6, (0, -18), (0, 18)))],
    "pickaxe": [(WOOD, rod(2.8, (-12, 16), (8, -10))), (STEEL, [((2, 4.4), ((-12, -13), (4, -14))), ((4.4, 2), ((4, -14), (17, 2)))])],
    "bin": [(STEEL, [both((0, -9), (-13, -9), (-10, 18))]), (STEEL, rod(3, (-15, -12), (15, -12))), (STEEL, rod(2, (-4, -16), (4, -16))),
            note(((-5, -3), (-4, 12)), ((5, -3), (4, 12)))],
    # others
    "friends": [*person(8, -2, ROSE, 0.85), *person(-7, 2, SKY)],
    "team": [*person(0, -5, JADE, 0.8), *person(-11, 3, SKY, 0.8), *person(11, 3, RED, 0.8)],
    "guild": [(WOOD, rod(2.4, (-13, -18), (-13, 19))), (RED, [area((-11, -17), (17, -14), (11, -4), (17, 6), (-11, 6))]),
              (GOLD, [star(5, 7, 3, 0, -5)])],
    "enemy": [(RED, [ball(0, 0, 17)]), (NIGHT, [ball(-6, 0, 2.6), ball(6, 0, 2.6)], "flat"),
              note(((-11, -7), (-3, -3)), ((11, -7), (3, -3)), ((-6, 9), (0, 6), (6, 9)))],
    "chat": [(PAPER, [((12, 12), ((-6, -3), (6, -3))), area((-11, 5), (-14, 18), (1, 8))]),
             (NIGHT, [ball(-7, -3, 2.2), ball(0, -3, 2.2), ball(7, -3, 2.2)], "flat")],
    "mail": [(PAPER, [box(0, 0, 38, 26)]), ((226, 206, 166), [area((-19, -13), (19, -13), (0, 4))]), (RED, [ball(0, 3, 4.6)])],
    "voice": [(STEEL, [((7, 7), ((0, -11), (0, -1)))]), (GOLD, arc(12, 2, 0.02, 0.48, 0, -1)), (GOLD, [*rod(2.2, (0, 11), (0, 17)), *rod(2.2, (-7, 18), (7, 18))])],
    "keyboard": [(STEEL, [box(0, 0, 38, 24)]), (NIGHT, [*(box(x, y, 5, 4) for x in (-12, -4, 4, 12) for y in (-6, 0)), box(0, 7, 20, 4)], "flat")],
    "face": [(GOLD, [ball(0, 0, 18)]), (NIGHT, [ball(-6, -4, 2.6), ball(6, -4, 2.6)], "flat"),
             (NIGHT, arc(9, 1.5, 0.06, 0.44, 0, 0), "flat")],
    "horn": [(GOLD, [area((-15, -4), (-2, -6), (13, -17), (13, 15), (-2, 6), (-15, 5))]), (RED, rod(3, (-9, 7), (-6, 17))),
             (GOLD, rod(2.6, (14, -16), (14, 14)))],
    "flower": [(JADE, [*rod(2, (0, 4), (0, 20)), ((1, 3.4), ((1, 19), (10, 14)))]), (ROSE, turned(5, ball(0, -8, 5.6))),
               (GOLD, [ball(0, 0, 4.6)])],
    "heart": [(RED, [ball(-7.5, -6, 8.6), ball(7.5, -6, 8.6), area((-15.4, -2), (15.4, -2), (0, 17))])],
    "packet": [(RED, [box(0, 0, 27, 36)]), ((232, 108, 84), [area((-13.5, -18), (13.5, -18), (0, -3))]), (GOLD, [ball(0, -3, 5.6)])],
    "share": [(JADE, [*rod(2.4, (-10, 0), (10, -11)), *rod(2.4, (-10, 0), (10, 11))]), (JADE, [ball(-11, 0, 6), ball(11, -12, 6), ball(11, 12, 6)])],
    # trade
    "shop": [(PAPER, [box(0, 8, 30, 20)]), (RED, [both((0, -16), (-14, -16), (-20, -2))]), (PAPER, [both((0, -13), (-4, -13), (-5, -3))], "flat"),
             (WOOD, [box(0, 10, 9, 16)])],
    "stall": [(WOOD, [*rod(2, (-14, -8), (-14, 17)), *rod(2, (14, -8), (14, 17))]), (SKY, [both((0, -18), (-19, -6))]), (WOOD, [box(0, 8, 33, 8)]),
              (RED, [ball(-8, 1, 4), ball(0, 1, 4)]), (GOLD, [ball(8, 1, 4)])],
    "trade": [(GOLD, [*rod(3.2, (-15, -7), (6, -7)), area((4, -16), (18, -7), (4, 1))]),
              (JADE, [*rod(3.2, (15, 9), (-6, 9)), area((-4, 1), (-18, 9), (-4, 18))])],
    "auction": [(WOOD, rod(2.8, (-2, 0), (-16, 14))), (WOOD, [((6, 6), ((-5, -9), (8, 4)))]), (GOLD, [box(7, 16, 22, 5)])],
    "money": [*coin(8, 6, 11), *coin(-7, -4, 12)],
    "ingot": [(GOLD, [area((-20, -2), (-11, 5), (11, 5), (20, -2), (14, 14), (-14, 14))]), (GOLD, [((8, 8), ((-3, 0), (3, 0)))])],
    "vip": [(GOLD, [both((0, -13), (-7, -1), (-18, -11), (-14, 12))]), (RED, [ball(0, 5, 4)]), (GOLD, [ball(0, -15, 3), ball(-18, -12, 3), ball(18, -12, 3)])],
    "gift": [(RED, [box(0, 5, 30, 24)]), (GOLD, [box(0, 5, 6, 24)]), (RED, [box(0, -7, 35, 8)]), (GOLD, [*arc(5, 2, 0, 1, -6, -14), *arc(5, 2, 0, 1, 6, -14)])],
    # where to
    "map": [(PAPER, [area((-19, -12), (-7, -16), (-7, 12), (-19, 16))]), ((230, 212, 174), [area((-7, -16), (7, -11), (7, 17), (-7, 12))]),
            (PAPER, [area((7, -11), (19, -15), (19, 13), (7, 17))]), (RED, [ball(5, -1, 4.6), area((1, 1), (9, 1), (5, 9))])],
    "place": [(RED, [ball(0, -6, 12), area((-10.6, 0), (10.6, 0), (0, 19))]), (CREAM, [ball(0, -6, 4.6)])],
    "fly": [(PAPER, [area((-20, 0), (19, -16), (2, 15), (-4, 5))]), ((214, 196, 160), [area((-4, 5), (19, -16), (-5, 16))])],
    "walk": [(LEATHER, [((5, 6), ((-2, -16), (-2, 4))), ((6, 5), ((-2, 10), (11, 12)))]), (GOLD, rod(2, (-8, -14), (4, -14)))],
    "home": [(PAPER, [box(0, 8, 26, 20)]), (RED, [both((0, -17), (-20, 0))]), (WOOD, [box(0, 11, 8, 14)])],
    "tower": [(RED, [both((0, -20), (-9, -10))]), (PAPER, [box(0, -6, 11, 8)]), (RED, [both((0, -6), (-6, -6), (-13, 2))]),
              (PAPER, [box(0, 6, 16, 8)]), (RED, [both((0, 6), (-9, 6), (-18, 15))]), (PAPER, [box(0, 17, 20, 5)])],
    "gate": [(STEEL, [area((-18, 18), (-18, -4), (-10, -16), (10, -16), (18, -4), (18, 18))]), (SKY, [area((-10, 18), (-10, -2), (-5, -9), (5, -9), (10, -2), (10, 18))])],
    # what happens
    "quest": [(PAPER, [box(0, 0, 27, 34)]), (RED, [*rod(3.6, (-15, -17), (15, -17)), *rod(3.6, (-15, 17), (15, 17))]),
              (RED, [*rod(2.6, (0, -9), (0, 2)), ball(0, 9, 2.8)])],
    "daily": [(PAPER, [box(0, 3, 34, 30)]), (RED, [box(0, -10, 34, 9)]), (STEEL, [*rod(2, (-9, -18), (-9, -9)), *rod(2, (9, -18), (9, -9))]),
              (JADE, rod(2.6, (-8, 6), (-2, 12), (9, -1)))],
    "activity": [(RED, [star(8, 20, 13)]), (GOLD, [star(5, 11, 5)])],
    "boss": [((222, 214, 204), [ball(0, -4, 15), box(0, 11, 16, 11)]), (NIGHT, [ball(-6, -3, 4.4), ball(6, -3, 4.4), area((-2, 5), (2, 5), (0, 1))], "flat"),
             note(((-3, 9), (-3, 16)), ((3, 9), (3, 16)))],
    "fight": [*SWORD, *[(c, [(radii, tuple((-x, y) for x, y in points)) for radii, points in shapes]) for c, shapes in SWORD]],
    "shield": [(SKY, [both((0, -19), (-16, -13), (-15, 3), (0, 19))]), (CREAM, rod(2.6, (-7, -1), (-2, 5), (8, -7)))],
    "rank": [(GOLD, [box(0, 4, 12, 28)]), (STEEL, [box(-13, 9, 12, 18)]), ((206, 140, 88), [box(13, 11, 12, 14)]), (RED, [star(5, 6, 2.6, 0, -15)])],
    "achieve": [(SKY, [area((-11, -20), (-2, -20), (3, 0), (-5, 2))]), (RED, [area((11, -20), (2, -20), (-3, 0), (5, 2))]), (GOLD, [ball(0, 7, 12)]),
                (CREAM, [star(5, 7, 3, 0, 7)])],
    "lantern": [(GOLD, [*rod(1.6, (0, -20), (0, -13)), *rod(1.6, (0, 13), (0, 20))]), (RED, [((18, 12), ((0, 0), (0, 1)))]),
                (GOLD, [box(0, -12, 16, 4), box(0, 13, 16, 4)]), (GOLD, [*rod(0.9, (-7, -8), (-7, 9)), *rod(0.9, (7, -8), (7, 9))])],
    "title": [(JADE, [((7, 7), ((-13, 2), (13, 2)))]), (GOLD, [ball(0, 1, 10)]), (CREAM, [star(5, 6, 2.6, 0, 1)])],
    "wheel": [(GOLD, [ball(0, 0, 19)]), (RED, turned(4, area((0, 0), (5.8, -14), (-5.8, -14)))), (CREAM, [ball(0, 0, 4)])],
    "egg": [(GOLD, [((10, 14), ((0, -6), (0, 4)))]), (RED, rod(1.8, (-11, 4), (-5, 0), (0, 5), (6, 0), (11, 4)))],
    "plane": [(GOLD, [both((0, -8), (-21, 2), (-21, 7), (0, 4)), both((0, 11), (-9, 16), (-9, 19), (0, 18))]),
              (RED, [((4.6, 2.6), ((0, -12), (0, 16)))]), (STEEL, rod(1.6, (-8, -18), (8, -18)))],
    "fire": [(RED, [ball(0, 7, 12), area((-11.4, 3), (-6, -8), (-3, -4), (2, -20), (12, 5))]), (GOLD, [ball(0, 10, 6.4), area((-6, 8), (0, -4), (6, 8))])],
    # the device and the window
    "settings": [(STEEL, [*turned(8, (None, ((-3.6, -19), (3.6, -19), (4.6, -10), (-4.6, -10)))), ball(0, 0, 14)]), (NIGHT, [ball(0, 0, 5.6)])],
    "lock": [(STEEL, [*arc(8, 2.8, 0.5, 1, 0, -6), *rod(2.8, (-8, -6), (-8, 2)), *rod(2.8, (8, -6), (8, 2))]), (GOLD, [box(0, 8, 28, 21)]),
             (NIGHT, [ball(0, 6, 3), box(0, 10, 3, 8)], "flat")],
    "unlock": [(STEEL, [*arc(8, 2.8, 0.5, 1, 0, -10), *rod(2.8, (-8, -10), (-8, 2))]), (GOLD, [box(0, 8, 28, 21)]), (NIGHT, [ball(0, 6, 3), box(0, 10, 3, 8)], "flat")],
    "help": [(SKY, [ball(0, 0, 18)]), (CREAM, [*arc(6, 2.2, 0.5, 1.12, 0, -5), *rod(2.2, (4.4, -1), (0, 3), (0, 5)), ball(0, 11, 2.6)])],
    "warning": [(GOLD, [both((0, -19), (-20, 16))]), (NIGHT, [((2.6, 1.8), ((0, -6), (0, 4))), ball(0, 10, 2.4)], "flat")],
    "search": [(STEEL, rod(3.6, (7, 7), (16, 16))), (GOLD, [ball(-3, -3, 14)]), ((196, 226, 244), [ball(-3, -3, 9.4)])],
    "eye": [(CREAM, [((6, 11, ), ((-11, 0), (0, 0))), ((11, 6), ((0, 0), (11, 0)))]), (SKY, [ball(0, 0, 7)]), (NIGHT, [ball(0, 0, 3.4)], "flat")],
    "bell": [(GOLD, [((8, 13), ((0, -7), (0, 3))), box(0, 12, 32, 5)]), (RED, [ball(0, 17, 3.6)]), (GOLD, [ball(0, -17, 2.6)])],
    "clock": [(GOLD, [ball(0, 0, 18)]), (CREAM, [ball(0, 0, 13.6)]), (NIGHT, rod(1.8, (0, -9), (0, 0), (6, 4)), "flat")],
    "auto": [(JADE, arc(15, 2.8, 0.1, 0.9)), (JADE, [area((6, -15), (19, -14), (13, -3))]), *((c, [(radii and tuple(r * 0.62 for r in radii),
             tuple((x * 0.62 - 1, y * 0.62 + 1) for x, y in points)) for radii, points in shapes]) for c, shapes in SWORD)],
    "exit": [(WOOD, [box(-5, 0, 24, 36)]), (NIGHT, [box(-5, 0, 16, 28)], "flat"), (GOLD, [*rod(3, (-2, 0), (11, 0)), area((9, -9), (21, 0), (9, 9))])],
}


for name, parts in SIGNS.items():
    picture(f"ArtRes/UI/sign/{name}@2x.png", draw(parts))

picture("ArtRes/UI/hud/swords@2x.png", draw(SIGNS["fight"], 84)) # of the attack

# All of them by name, for those who write windows.
ACROSS, WIDE, HIGH = 10, 96, 82
page = Image.new("RGB", (ACROSS * WIDE, -(-len(SIGNS) // ACROSS) * HIGH + 8), LACQUER[0][:3])
for n, name in enumerate(sorted(SIGNS)):
    x, y = n % ACROSS * WIDE + WIDE // 2, n // ACROSS * HIGH + 8
    small = draw(SIGNS[name]).resize((SIDE, SIDE), Image.Resampling.BOX)
    page.paste(small, (x - SIDE // 2, y), small)
    ImageDraw.Draw(page).text((x, y + 60), name, PARCHMENT, ImageFont.truetype(FONT, 15), "mm")
page.save(ROOT.parent / "Host/signs.jpg", quality=85)
