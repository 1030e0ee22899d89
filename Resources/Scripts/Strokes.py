"""The signs of the skills: strokes and elements, each of a shape of its own, so that one knows them by the thumb."""

from math import cos, pi, sin

from Draw import SCALE
from PIL import Image
from Shapes import (CREAM, GOLD, JADE, LEATHER, NIGHT, RED, SKY, STEEL, SWORD, VIOLET, WOOD, arc, area, ball, both, box,
                    draw, person, rod, star)

SKIN, EMBER, YELLOW, ICE, EARTH = (250, 216, 184), (246, 128, 50), (255, 214, 92), (178, 226, 255), (196, 158, 116)
WHITE = (255, 255, 255)


def moved(parts, x=0, y=0, size=1.0, turn=0.0):
    """The same elsewhere, smaller, and turned clockwise."""
    c, s = cos(turn * 2 * pi), sin(turn * 2 * pi)
    return [(colour, [(radii and tuple(r * size for r in radii),
                       tuple((x + size * (c * u - s * v), y + size * (s * u + c * v)) for u, v in points))
                      for radii, points in shapes], *flat) for colour, shapes, *flat in parts]


def flame(x=0, y=0, size=1.0):
    return moved([(RED, [ball(0, 7, 12), area((-11.4, 3), (-6, -8), (-3, -4), (2, -20), (12, 5))]),
                  (YELLOW, [ball(0, 10, 6.4), area((-6, 8), (0, -4), (6, 8))])], x, y, size)


def bolt(x=0, y=0, size=1.0, colour=YELLOW):
    return moved([(colour, [area((3, -21), (-12, 3), (-2, 3), (-6, 21), (13, -5), (3, -5), (9, -21))])], x, y, size)


def paper(x=0, y=0, size=1.0, turn=0.04):
    """A strip with what a Taoist has written on it."""
    return moved([(YELLOW, [box(0, 0, 18, 36)]),
                  (RED, [*rod(1.5, (-5, -12), (5, -12)), *rod(1.5, (0, -12), (0, 12)), *rod(1.5, (-5, -4), (5, -4)),
                         *rod(1.5, (0, 3), (-5, 10)), *rod(1.5, (0, 3), (5, 10))], "flat")], x, y, size, turn)


def slash(r=17, first=0.55, last=1.02, colour=CREAM):
    """A sickle of light behind a blade."""
    way = [2 * pi * (first + (last - first) * n / 12) for n in range(13)]
    return [(colour, [area(*((r * cos(w), r * sin(w)) for w in way),
                           *((r * 0.8 * cos(w) + 2, r * 0.62 * sin(w) + 4) for w in reversed(way)))])]


def waves(*radii, colour=CREAM):
    return [(colour, [part for r in radii for side in (0.5, 1) for part in arc(r, 2.2, side - 0.13, side + 0.13)])]


UPRIGHT = moved(SWORD, 0, 1, 1.05, -0.125)
ARM = [(SKIN, [((7, 6), ((-16, 12), (4, 12))), ((6, 5), ((6, 11), (8, -6))), ball(-5, 5, 7.4), ball(6, -10, 7)])]

STROKES = {
    # one's own
    "strike": SWORD + moved([(c, [(radii, tuple((-x, y) for x, y in points)) for radii, points in shapes]) for c, shapes in SWORD]),
    "thrust": [(CREAM, [*rod(1.6, (-20, -4), (-8, -16)), *rod(1.6, (4, 20), (16, 8))]), (WOOD, rod(2.6, (-19, 19), (8, -8))),
               (STEEL, [area((21, -21), (13, 0), (8, -3), (3, -8), (0, -13))]), (RED, [ball(4, -4, 4)])],
    "sweep": [*slash(20), *moved(SWORD, 1, 3, 0.85, 0.12)],
    "grasp": [(SKIN, [*((r, ((x, 2), (u, v))) for r, x, u, v in (((4, 3.4), -9, -14, -10), ((4, 3.4), -3, -5, -16), ((4, 3.4), 4, 5, -16),
                                                                ((4, 3.4), 10, 14, -9))), ((5, 3.6), ((9, 10), (19, 3))), ball(0, 8, 12)])],
    "quake": [(EARTH, [area((-3, -14), (-17, -8), (-20, 8), (-8, 17), (-4, 6), (-8, 0))]),
              (EARTH, [area((4, -16), (17, -9), (20, 8), (5, 18), (6, 5), (1, -2))]), (YELLOW, rod(1.8, (1, -20), (-3, -4), (1, 4), (-3, 19)))],
    "fireball": [(RED, [((11, 3), ((6, 6), (-18, -14))), ((9, 2), ((8, 3), (-6, -20))), ((9, 2), ((3, 8), (-21, -2)))]),
                 (YELLOW, [ball(7, 7, 9.4)]), (WHITE, [ball(8, 8, 4.6)], "flat")],
    "push": [*waves(12, 19), (YELLOW, [star(8, 9, 5)])],
    "thunder": [(CREAM, [ball(-9, -9, 7), ball(0, -13, 8), ball(10, -9, 7), box(0, -7, 20, 8)]), *bolt(0, 6, 0.72)],
    "leap": [(VIOLET, [part for n in range(3) for part in arc(19 - 5 * n, 2.6, n / 3, n / 3 + 0.62)]), (WHITE, [ball(0, 0, 4)])],
    "blaze": [(EMBER, [part for part in arc(19, 2, 0.02, 0.48, 0, -1)]), *flame(-12, 2, 0.62), *flame(12, 2, 0.62), *flame(0, -1, 0.9)],
    "arm": ARM,
    "talisman": paper(),
    "pickaxe": [(WOOD, rod(2.8, (-12, 16), (8, -10))), (STEEL, [((2, 4.4), ((-12, -13), (4, -14))), ((4.4, 2), ((4, -14), (17, 2)))])],
    "rage_sword": [*flame(0, 1, 1.12), *moved(SWORD, 0, 3, 0.9)],
    "rage_bolt": [*flame(0, 1, 1.12), *bolt(0, 4, 0.72, ICE)],
    "rage_paper": [*flame(0, 1, 1.12), *paper(0, 5, 0.66)],
    "soul_sword": [(YELLOW, arc(18, 2, 0, 1)), *UPRIGHT],
    "soul_orb": [(YELLOW, arc(18, 2, 0, 1)), (SKY, [ball(0, 0, 12)]), (WHITE, [star(4, 10, 3)], "flat")],
    "soul_tao": [(CREAM, [ball(0, 0, 18)]), (NIGHT, [area(*((17 * sin(pi * n / 12), -17 * cos(pi * n / 12)) for n in range(13))),
                                                     ball(0, 8.5, 8.5)], "flat"),
                 (CREAM, [ball(0, -8.5, 8.5), ball(0, 8.5, 2.6)], "flat"), (NIGHT, [ball(0, -8.5, 2.6)], "flat")],
    "summon": [(YELLOW, [star(8, 21, 15)]), *person(0, 3, JADE, 0.95)],
    # of companions
    "axe": [(WOOD, rod(2.6, (-12, 19), (6, -14))), (STEEL, [area((0, -19), (19, -14), (18, 6), (4, -2))])],
    "wall": [(EARTH, [box(x, y, 11, 8) for x, y in ((-12, -9), (0, -9), (12, -9), (-6, 0), (6, 0), (-12, 9), (0, 9), (12, 9))])],
    "whirl": [(CREAM, [part for r, y in ((18, -15), (14, -7), (10, 1), (6.4, 9), (3, 16)) for part in rod(3, (-r, y - 1), (r, y + 1))])],
    "roar": [(EMBER, [star(12, 21, 16)]), (YELLOW, [ball(0, 0, 13)]), (NIGHT, [ball(-5, -5, 2.2), ball(5, -5, 2.2), ((6, 6), ((0, 5), (0, 6)))], "flat"),
             (CREAM, [area((-5, 0), (-1, 0), (-3, 5)), area((5, 0), (1, 0), (3, 5))], "flat")],
    "burst": [(RED, [star(9, 21, 13)]), (YELLOW, [star(9, 14, 9)]), (WHITE, [ball(0, 0, 5)], "flat")],
    "ice": [(ICE, [area((20, -20), (12, 4), (-4, -12)), *rod(2.6, (-17, 17), (6, -6))]), (ICE, [*rod(2, (-17, 17), (-19, 8)), *rod(2, (-17, 17), (-8, 19))])],
    "net": [(ICE, [*(part for n in (-11, 0, 11) for part in (*rod(1.5, (n, -18), (n, 18)), *rod(1.5, (-18, n), (18, n))))]), *bolt(0, 0, 0.8)],
    "bubble": [(VIOLET, [ball(0, 0, 19)]), ((206, 180, 240), [ball(0, 0, 14)], "flat"), *moved(person(0, 3, SKY), 0, 0, 0.8)],
    "burning_paper": [*paper(-3, 2, 0.95), *flame(8, 9, 0.62)],
    "heal": [(JADE, [both((-5, -18), (-5, -5), (-18, -5), (-18, 5), (-5, 5), (-5, 18))]), (WHITE, [both((-2, -12), (-2, -2), (-12, -2), (-12, 2), (-2, 2), (-2, 12))], "flat")],
    "poison": [((150, 200, 96), [ball(-9, 4, 9), ball(0, -3, 11), ball(10, 4, 8.6), ball(0, 9, 8)]), (NIGHT, [ball(-4, -3, 3), ball(5, -3, 3), *rod(1.6, (-5, 6), (6, 6))], "flat")],
    "amulet": [(RED, [*rod(1.8, (0, -20), (0, -10)), *rod(1.8, (-3, 10), (-4, 20)), *rod(1.8, (3, 10), (4, 20))]), (JADE, arc(8, 4.4, 0, 1))],
    "haste": [(CREAM, [*rod(1.8, (-21, -8), (-9, -8)), *rod(1.8, (-21, 2), (-12, 2)), *rod(1.8, (-19, 12), (-10, 12))]),
              (LEATHER, [((5, 6), ((2, -15), (2, 4))), ((6, 5), ((2, 10), (14, 12)))]), (GOLD, rod(2, (-4, -13), (8, -13)))],
    "life": [(RED, [ball(-7.5, -6, 8.6), ball(7.5, -6, 8.6), area((-15.4, -2), (15.4, -2), (0, 17))]), (CREAM, [ball(-8, -8, 2.6)], "flat")],
    "insight": [(YELLOW, [*(p for n in range(7) for p in rod(1.8, *((r * cos(pi + n * pi / 6), 4 + r * sin(pi + n * pi / 6)) for r in (16, 21))))]),
                (CREAM, [area((-18, 4), (-8, -6), (8, -6), (18, 4), (8, 13), (-8, 13))]), (VIOLET, [ball(0, 4, 7)]), (NIGHT, [ball(0, 4, 3.4)], "flat")],
    "together": [(YELLOW, [star(8, 12, 6, 0, -9)]), *moved(SWORD, -8, 5, 0.8, -0.17), *moved(SWORD, 8, 5, 0.8, -0.08)],
}


def stroke(name, size):
    """In the scale in which pictures are drawn."""
    return draw(STROKES[name]).resize((round(size * SCALE),) * 2, Image.Resampling.LANCZOS)
