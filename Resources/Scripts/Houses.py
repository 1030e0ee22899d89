"""What stands in a village, of clay: each function adds one thing to a figure."""

from math import cos, pi, sin
from random import Random

from Clay import mix

LEAF, WOOD, STONE, LACQUER = (88, 150, 84), (128, 84, 58), (168, 162, 168), (176, 70, 60)


def tree(hue):
    def draw(clay):
        clay.add((124, 88, 64), (6.5, (0, 0, 2), 4.5, (0, 0, 30)), (4, (-7, -2, 1)), (4, (7, -2, 1)))
        leaves = ((0, 6, 50, 19), (-17, 2, 42, 14), (17, 2, 43, 14), (-9, -4, 58, 14), (10, -3, 60, 13),
                  (0, -7, 44, 15), (0, 0, 70, 11))
        for n, (x, y, z, r) in enumerate(leaves):
            clay.add(mix(mix(LEAF, (126, 168, 78), hue), (190, 214, 118), n * 0.05), (r, (x, y, z)), shade=0.45,
                     near=n * 0.1 + 10, line=1.2)
    return draw


def blossom(clay):
    tree(0)(clay)
    petals = Random(3)
    for _ in range(34):
        angle, far = petals.uniform(0, 2 * pi), petals.uniform(0, 26)
        clay.add(petals.choice([(255, 206, 214), (250, 176, 196), (255, 232, 232)]),
                 (petals.uniform(2, 4), (far * cos(angle), -14, 52 + far * 0.8 * sin(angle))), near=60, line=0.4)


def pine(clay):
    clay.add((112, 80, 62), (5, (0, 0, 2), 4, (0, 0, 22)))
    for n, (r, z) in enumerate(((22, 20), (17, 37), (12, 53))):
        clay.add(mix((62, 118, 92), (110, 160, 110), n / 3), (r * 0.72, (-r * 0.36, -4, z)),
                 (r * 0.72, (r * 0.36, -4, z)),
                 (r * 0.8, (0, -5, z), 2.4, (0, -2, z + r * 1.3)), near=10 + n * 8, shade=0.4, line=1.2)


def rock(clay):
    clay.add((150, 150, 160), (11, (-5, 0, 5)), (8, (8, 0, 3)), (7, (1, 3, 12)), shade=0.5)
    clay.add((132, 170, 104), (4, (-7, -2, 14), 3, (3, 0, 18)), near=8, line=0.5)


def bush(clay):
    for n, (x, z, r) in enumerate(((-10, 7, 9), (10, 7, 9), (0, 10, 11))):
        clay.add(mix(LEAF, (150, 190, 96), 0.1 + n * 0.2), (r, (x, -n, z)), shade=0.45, near=n * 3)


def well(clay):
    for n in range(9):
        clay.add(STONE, (5.6, (13 * cos(n * 2 * pi / 9), 13 * sin(n * 2 * pi / 9), 5)))
    clay.flat((66, 112, 168), [(12 * cos(n * pi / 8), 12 * sin(n * pi / 8), 7) for n in range(16)], near=-6)
    for x in -14, 14:
        clay.add(WOOD, (2, (x, 0, 4), 2, (x, 0, 42)), near=4)
    clay.add(LACQUER, [(-21, -9, 38), (21, -9, 38), (15, 2, 53), (-15, 2, 53)], near=12, shade=0.2)


def front(left, right, low, high, y=-30):
    """An upright board that one sees from the south."""
    return [(left, y, low), (right, y, low), (right, y, high), (left, y, high)]


def house(wide, roof):
    """A front with door, windows and lanterns, under a roof whose corners turn up."""
    w = wide / 2
    ridge, eave, top, trim = w - 16, w + 15, 88, mix(roof, (255, 240, 210), 0.25)

    def draw(clay):
        clay.add(STONE, front(-w - 4, w + 4, 0, 6, -34), near=20)
        clay.add((238, 222, 192), front(-w, w, 5, 46), near=21, shade=0.06)
        clay.add((112, 66, 54), front(-12, 12, 5, 37), near=26, shade=0.1)
        clay.add((214, 168, 92), (0.8, (0, -30, 6), 0.8, (0, -30, 36)), near=28, line=0.4)
        for x in -w, -w / 3, w / 3, w:
            clay.add(WOOD, (2.4, (x, -30, 6), 2.4, (x, -30, 45)), near=28, line=0.7)
        for x in -w * 2 / 3, w * 2 / 3:
            clay.add((250, 216, 140), front(x - 10, x + 10, 20, 36), near=26)
            bars = [((x + k, -30, 21), (x + k, -30, 35)) for k in (-4, 4)] + [((x - 9, -30, 28), (x + 9, -30, 28))]
            clay.add(WOOD, *((0.8, a, 0.8, b) for a, b in bars), near=28, line=0.2)
        clay.add(mix(roof, (40, 30, 60), 0.25),
                 [(-eave - 5, -40, 49), (-eave + 8, -40, 43), (0, -40, 41), (eave - 8, -40, 43), (eave + 5, -40, 49),
                  (ridge, 0, top), (-ridge, 0, top)], near=40, shade=0.12)
        for n in range(-8, 9):
            end = n / 8 * (eave - 1), -39, 43 + 6 * (n / 8) ** 4
            clay.add(roof, (2.3, (n / 8 * ridge, -1, top - 1), 2.7, end), near=44 + n * 0.01, line=0.5, shade=0.5)
        clay.add(trim, (3.6, (-ridge - 5, 0, top + 2), 3.6, (ridge + 5, 0, top + 2)), near=60)
        for side in 1, -1:
            corner = side * (eave - 2), -39, 45
            clay.add(trim, (3.2, (side * ridge, -1, top), 2.8, corner),
                     (2.8, corner, 1.8, (side * (eave + 7), -43, 53)), near=62)
            clay.add((214, 70, 56), (4.6, (side * w * 0.34, -38, 33)), near=64)
            clay.add((240, 186, 82), (1.2, (side * w * 0.34, -38, 26), 1, (side * w * 0.34, -38, 22)), near=64,
                     line=0.4)
    return draw


def wall(clay):
    """A piece of it, one tile wide."""
    for row in range(3):
        for n in range(2):
            x = n * 18 - 13.5 + row % 2 * 9
            clay.add(mix((176, 170, 172), (150, 146, 156), (row * 2 + n) % 3 / 2),
                     front(x - 8.6, x + 8.6, row * 9 + 1, row * 9 + 9, -8),
                     near=row, line=0.9, shade=0.3)
    clay.add((198, 192, 190), [(-18, -9, 28), (18, -9, 28), (18, 9, 30), (-18, 9, 30)], near=8, shade=0.15)


def gatepost(clay):
    clay.add(STONE, (11, (0, -2, 8), 9, (0, -2, 36)), shade=0.4, near=20)
    clay.add(LACQUER, (13, (0, -2, 42), 3, (0, -2, 56)), near=30)
    clay.add((240, 186, 82), (3, (0, -2, 60)), near=31)


def field(clay):
    for y in range(-44, 45, 22):
        clay.add((150, 110, 78), (7, (-66, y, 0), 7, (66, y, 0)), near=-60, shade=0.3, line=0.8)
        for x in range(-60, 61, 20):
            clay.add((116, 176, 96), (4.6, (x, y, 5)), (3.6, (x - 4, y, 5)), (3.6, (x + 4, y, 5)), shade=0.5, line=0.8)


def lantern(clay):
    clay.add(STONE, (6, (0, 0, 3)), (3, (0, 0, 4), 3, (0, 0, 20)))
    clay.add((255, 224, 150), (5.4, (0, 0, 25)), near=3, shade=0.2)
    clay.add((150, 146, 156), [(-10, -4, 30), (10, -4, 30), (5, 2, 37), (-5, 2, 37)], near=6)


def jars(clay):
    for x, y, r in (-9, 0, 8), (8, -3, 7):
        clay.add((168, 96, 66), (r, (x, y, r)), (r * 0.6, (x, y, r * 2)), near=-y)
        clay.add((92, 52, 44), (r * 0.45, (x, y - 1, r * 2.5)), near=4, line=0.5)


def stall(clay):
    """Fruit under a striped awning."""
    clay.add((150, 104, 68), front(-34, 34, 2, 20, -16), near=10, shade=0.1)
    clay.add((190, 140, 92), [(-36, -18, 20), (36, -18, 20), (34, 2, 21), (-34, 2, 21)], near=11, shade=0.1)
    fruit = (226, 86, 66), (250, 176, 70), (140, 186, 90)
    for n in range(14):
        clay.add(fruit[n // 2 % 3], (3.6, (n % 7 * 9.6 - 29, n // 7 * 8 - 14, 24)), near=20 - n // 7, line=0.7)
    for x in -33, 33:
        clay.add(WOOD, (1.8, (x, -16, 2), 1.8, (x, -16, 56)), near=12, line=0.7)
    for n in range(6):
        x = n * 13 - 39
        clay.add(((232, 84, 70), (252, 240, 220))[n % 2],
                 [(x, -26, 50), (x + 13, -26, 50), (x + 12, 4, 64), (x + 1, 4, 64)],
                 (6.5, (x + 6.5, -26, 50)), near=30, line=0.7, shade=0.1)


def lotus(clay):
    petals = Random(5)
    for _ in range(7):
        x, y, r = petals.uniform(-40, 40), petals.uniform(-30, 30), petals.uniform(7, 11)
        leaf = [(x + r * cos(n * pi / 9), y + r * sin(n * pi / 9), 0) for n in range(1, 18)]
        clay.add((92, 160, 104), [*leaf, (x, y, 0)], shade=0.2, line=0.7, near=-50)
        for side in (-1, 0, 1) if petals.random() < 0.5 else ():
            clay.add((250, 168, 190), (2.6, (x + side * 2.6, y, 4), 1, (x + side * 5, y, 8)), line=0.6)


def reeds(clay):
    stems = Random(9)
    for n in range(9):
        x, lean, top = n * 4 - 16, stems.uniform(-5, 5), stems.uniform(20, 36)
        clay.add((108, 158, 84), (1.2, (x, 0, 0), 0.8, (x + lean, 0, top)), line=0.5)
        if n % 3 == 0:
            clay.add(WOOD, (2, (x + lean, 0, top), 2, (x + lean * 1.2, 0, top + 6)), line=0.6, near=2)
