"""The aeroplane game: kites over the mountains, what is shot at them, and what falls out of them."""

from math import cos, pi, sin
from random import Random

from PIL import Image, ImageFilter

from Clay import POINT, SCALE, mix, paint
from Draw import EDGE, LIT_GOLD, letters, save
from ItemKit import LEATHER, OTHER, icon, icons, item, items
from ItemKit import PAPER as CARD, RUBY, area as patch
from Shapes import CREAM, GOLD, JADE, NIGHT, PAPER, RED, SKY, VIOLET, WOOD, area, ball, box, rod, star
from Write import notices, picture, sheet, table, ui_pictures

FOLDER = "ArtRes/UI/airplane"
FLAME, DARK_RED, SKIN = (255, 150, 60), (150, 44, 40), (250, 216, 184)


def drawn(w, h, *parts):
    """Colours and shapes from the back to the front, about the middle."""
    image = Image.new("RGBA", (w * SCALE, h * SCALE))
    for colour, shapes, *flat in parts:
        paint(image, colour, shapes, 0 if flat else 1.3, 0.4, bool(flat))
    return image.resize((w * POINT, h * POINT), Image.Resampling.BOX)


def eye(x, y, r=3.4):
    return (CREAM, [ball(x, y, r)], "flat"), (NIGHT, [ball(x + r * 0.35, y, r * 0.55)], "flat")


# ---- He flies to the left, on folded paper.
own = drawn(
    110, 70,
    (RED, rod(2.4, (30, 14), (38, 20), (44, 15), (51, 20), end=1.4)),
    ((214, 196, 160), [area((-54, 4), (46, -30), (30, 4))]),
    ((88, 126, 178), [((8, 10), ((4, -6), (5, 4)))]), (SKIN, [ball(2, -17, 9)]),
    (NIGHT, [((4, 5.4), ((8, -22), (3, -25))), ball(9, -17, 4), ball(6, -31, 3.4)]),
    (RED, rod(2, (-6, -21), (10, -21))), (NIGHT, [ball(-3, -16, 1.3), ball(-7, -16, 1.2)], "flat"),
    (RED, rod(2.4, (9, -8), (18, -12), (25, -8), (32, -12), end=1.4)),
    (PAPER, [area((-54, 4), (50, 2), (26, 31))]), ((226, 206, 166), [area((-54, 4), (50, 2), (10, 12))]),
    (RED, [ball(22, 17, 5)], "flat"))

# ---- They fly to the right: a swallow, a bat, and a dragon boat under its balloon.
swallow = drawn(
    84, 56,
    (NIGHT, [area((-40, -10), (-12, -4), (-12, 6)), area((-40, 12), (-12, -2), (-12, 8))]),
    ((70, 116, 150), [((11, 9), ((-10, 2), (14, 0))), ball(20, -2, 10)]), (CREAM, [((5, 6), ((-6, 8), (12, 6)))], "flat"),
    (GOLD, [area((28, -6), (41, 0), (28, 4))]), *eye(23, -5),
    ((48, 84, 118), [area((12, -2), (-16, -26), (-26, -22), (-10, 6))]), (RED, [ball(-8, -9, 3)], "flat"))
bat = drawn(
    120, 84,
    ((120, 78, 168), [area((-6, 2), (-18, -38), (-34, -34), (-40, -20), (-56, -16), (-48, 0), (-56, 12), (-22, 14))]),
    (VIOLET, [((15, 19), ((-4, 4), (14, 2)))]), (VIOLET, [area((12, -12), (14, -34), (26, -15)), area((24, -14), (36, -30), (34, -8))]),
    (CREAM, [((8, 10), ((0, 13), (12, 12)))], "flat"), *eye(28, -3, 5), (CREAM, [area((24, 9), (28, 17), (30, 8)), area((31, 8), (34, 14), (35, 6))]),
    ((150, 104, 200), [area((8, 2), (-2, -34), (-20, -30), (-24, -12), (-38, -4), (-28, 6), (-34, 22), (-6, 14))]),
    (GOLD, [star(5, 7, 3, -10, -6)], "flat"))
dragon = drawn(
    172, 130,
    (DARK_RED, rod(1.2, (-44, -20), (-40, 26))), (DARK_RED, rod(1.2, (44, -20), (32, 26))), (DARK_RED, rod(1.2, (0, -10), (-2, 26))),
    (RED, [((30, 30), ((-30, -30), (30, -30)))]), (GOLD, [((5, 5), ((-50, -18), (50, -18)))]),
    (GOLD, [ball(0, -32, 15)], "flat"), (DARK_RED, [star(4, 12, 5, 0, -32)], "flat"), (GOLD, [box(0, -2, 40, 6)]),
    (JADE, [area((-56, 20), (-76, 4), (-66, 30), (-44, 40))]),
    (WOOD, [area((-56, 24), (44, 24), (30, 52), (-40, 52))]), (GOLD, rod(3, (-56, 26), (44, 26))),
    *[(DARK_RED, [ball(x, 39, 5)]) for x in (-30, -10, 10)],
    (JADE, [((9, 12), ((38, 34), (52, 14))), ((12, 8), ((54, 10), (72, 16)))]), (GOLD, [area((48, 2), (36, -10), (54, -2)), area((56, 0), (50, -14), (64, 0))]),
    *eye(60, 8, 4.4), (RED, [((3, 2), ((66, 24), (80, 27)))]), (CREAM, [area((70, 20), (73, 26), (76, 20))]))

# ---- His shots grow with what he picks up.
dart = drawn(44, 14, (GOLD, [area((-20, 0), (-4, -5), (-4, 5))]), (RED, [((2.4, 1.4), ((-4, 0), (18, 0)))]))
darts = drawn(48, 26, *[part for y in (-7, 7) for part in ((GOLD, [area((-22, y), (-4, y - 5), (-4, y + 5))]),
                                                          (SKY, [((2.6, 1.4), ((-4, y), (20, y)))]))])
rocket = drawn(58, 30, (FLAME, [((9, 2), ((8, 0), (26, 0)))]), ((255, 232, 150), [((5, 1), ((6, 0), (18, 0)))], "flat"),
               (RED, [((8, 8), ((-12, 0), (6, 0)))]), (GOLD, [area((-28, 0), (-14, -9), (-14, 9))]))
phoenix = drawn(74, 44, (FLAME, [((4, 1), ((10, -4), (34, -15))), ((5, 1), ((10, 0), (35, 0))), ((4, 1), ((10, 4), (34, 15)))]),
                (RED, [area((6, -2), (18, -20), (-10, -8)), area((6, 2), (18, 20), (-10, 8))]), (GOLD, [((9, 6), ((-14, 0), (8, 0)))]),
                (FLAME, [area((-35, 1), (-20, -6), (-20, 5))]), (NIGHT, [ball(-17, -3, 1.8)], "flat"))


# ---- What falls out hangs from a little umbrella.
def falling(*thing):
    return drawn(64, 76, (CREAM, rod(0.9, (-22, -14), (0, 6), (22, -14))),
                 (JADE, [area(*((27 * cos(pi * n / 12), -12 - 22 * sin(pi * n / 12)) for n in range(13)))]),
                 (CREAM, [area((-9, -12), (9, -12), (0, -34))], "flat"), *thing)


def bomb(x, y, r):
    return ((WOOD, rod(r * 0.13, (x + r * 0.6, y - r * 0.8), (x + r, y - r * 1.2))), (NIGHT, [ball(x, y, r)]), (RED, [box(x, y, r * 1.7, r * 0.4)], "flat"),
            (GOLD, [star(7, r * 0.42, r * 0.2, x + r * 1.05, y - r * 1.25)]))


arrows = falling((RED, [box(0, 20, 30, 28)]), (GOLD, [area((0, 8), (-10, 20), (10, 20)), area((0, 18), (-10, 30), (10, 30))]))
bombs = falling(*bomb(0, 21, 14))

PICTURES = {"dart": 9010, "arrows": 9011, "bombs": 9012, "swallow": 9014, "bat": 9015, "dragon": 9016, "own": 9017,
            "darts": 9018, "rocket": 9019, "phoenix": 9020}
for name, image in (("dart", dart), ("arrows", arrows), ("bombs", bombs), ("swallow", swallow), ("bat", bat),
                    ("dragon", dragon), ("own", own), ("darts", darts), ("rocket", rocket), ("phoenix", phoenix)):
    picture(f"{FOLDER}/{name}@2x.png", image)
ui_pictures({number: f"{FOLDER}/{name}@2x.png" for name, number in PICTURES.items()})
picture(f"{FOLDER}/bomb@2x.png", drawn(64, 64, *bomb(-3, 5, 17)))
picture(f"{FOLDER}/pause@2x.png", drawn(48, 48, (GOLD, [box(-8, 0, 10, 30)]), (GOLD, [box(8, 0, 10, 30)])))

for digit in range(10):
    save(f"{FOLDER}/{digit}", letters([str(digit)], 24, 32, 30, LIT_GOLD[:2], EDGE, 1.6))
ui_pictures({9000 + digit: f"{FOLDER}/{digit}@2x.png" for digit in range(10)})


# ---- Clouds of the evening.
def cloud(w, h, seed):
    chance = Random(seed)
    puffs = [ball((n / 8 - 0.5) * w * 0.74, h * (0.22 - 0.3 * sin(pi * n / 8) * chance.uniform(0.5, 1)), h * (0.14 + 0.2 * sin(pi * n / 8)))
             for n in range(9)]
    whole = drawn(w, h, ((250, 214, 186, 200), [*puffs, ((h * 0.13,) * 2, ((-w * 0.38, h * 0.3), (w * 0.38, h * 0.3)))], "flat"))
    shade = Image.linear_gradient("L").resize(whole.size)
    dark = Image.new("RGBA", whole.size, (196, 128, 120, 200))
    dark.putalpha(whole.getchannel("A"))
    return Image.composite(dark, whole, shade).filter(ImageFilter.GaussianBlur(1.6))


picture(f"{FOLDER}/cloud@2x.png", cloud(240, 90, 3))


# ---- They burst into paper and smoke.
FRAMES = 9


def burst(side, seed, *colours):
    chance = Random(seed)
    scraps = [(chance.uniform(0, 2 * pi), chance.uniform(0.5, 1), chance.uniform(0, pi), chance.choice(colours)) for _ in range(22)]
    puffs = [(2 * pi * n / 9 + chance.uniform(-0.3, 0.3), chance.uniform(0.6, 1)) for n in range(9)]
    for n in range(FRAMES):
        t = (n + 0.6) / FRAMES
        out, fades, parts = 1 - (1 - t) ** 2.2, round(255 * min(1, (1 - t) * 1.9)), []
        smoke = [ball(cos(way) * far * out * side * 0.27, sin(way) * far * out * side * 0.27, side * (0.15 - 0.1 * t) * far) for way, far in puffs]
        parts.append(((*mix((255, 226, 170), (214, 176, 170), t), fades), [ball(0, 0, side * 0.2 * (1 - t)), *smoke]))
        if t < 0.55:
            parts.append(((255, 206, 90), [star(9, side * (0.2 + 0.3 * t), side * 0.12)], "flat"))
            parts.append((CREAM, [star(9, side * (0.13 + 0.16 * t), side * 0.09)], "flat"))
        for way, far, turn, colour in scraps:
            x, y = cos(way) * far * out * side * 0.46, sin(way) * far * out * side * 0.46 + t * t * side * 0.06
            a, b, size = turn + 5 * t, turn + 5 * t + pi / 2, side * 0.035
            parts.append(((*colour, fades), [area(*((x + size * (u * cos(a) + v * 0.6 * cos(b)), y + size * (u * sin(a) + v * 0.6 * sin(b)))
                                                   for u, v in ((-1, -1), (1, -1), (1, 1), (-1, 1))))], "flat"))
        yield drawn(side, side, *parts)


for kind, (side, *colours) in enumerate(((110, (70, 116, 150), RED, PAPER), (160, VIOLET, GOLD, PAPER), (250, RED, GOLD, JADE)), 1):
    name = f"airburst{kind}@2x"
    sheet(f"ArtRes/effect/{name}", {f"{name}_{n}.png": frame for n, frame in enumerate(burst(side, kind, *colours))})
    table("tousleeffect.txt", "INT INT STRING STRING INT INT INT INT", (60000 + kind, 1, "ArtRes/effect", name, FRAMES, 55, 0, 0))


# ---- What it costs and brings, and what is said.
TICKET = 2146
icons({"plane_ticket": icon((CARD, patch((6, 18), (58, 18), (58, 46), (6, 46))), (RUBY, patch((6, 18), (16, 18), (16, 46), (6, 46))),
                            (LEATHER, patch((22, 32), (52, 22), (42, 42), (36, 36))))})
items(item(TICKET, "飞行券", 102, "有了它才能驾着纸鸢起飞。", "plane_ticket", stack=999, tab=OTHER))
table("ecshop.txt", "INT" + " INT" * 10, (50049, 0, TICKET, 0, 0, 0, 0, 40, 20, 3, 0),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")
table("ClientGlobalParam.txt", "INT INT", (74, 20), names="id value")  # a ticket's price
table("AirPlaneAward.txt", "INT INT INT", *((n, 0, factor) for n, factor in enumerate((2, 3, 5, 8), 1)), names="id c1 factor")
notices({24: "这里不是安全区，飞行的时候当心被人偷袭"})
