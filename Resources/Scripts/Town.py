"""The sample town: its ground, one large picture that is cut into squares, and where one can't walk."""

from math import cos, hypot, pi, sin
from random import Random

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Clay import Clay, mix
from Write import picture, write

TILE = 36, 24  # points
COLUMNS = ROWS = 64
SIZE = W, H = COLUMNS * TILE[0], ROWS * TILE[1]
EARTH, LEAF, WOOD, STONE, LACQUER = (190, 154, 108), (88, 150, 84), (128, 84, 58), (168, 162, 168), (176, 70, 60)
dice = Random(7)


# ---- The ground

def noise(soft):
    """Grey clouds, with hills as wide as soft."""
    small = max(1, round(soft / 4))
    w, h = W // small + 2, H // small + 2
    rough = Image.frombytes("L", (w, h), dice.randbytes(w * h)).filter(ImageFilter.GaussianBlur(soft / small / 2))
    low, high = rough.getextrema()
    even = rough.point(lambda v: (v - low) * 255 // max(1, high - low))
    return even.resize((w * small, h * small), Image.Resampling.BICUBIC).crop((0, 0, W, H))


def ramp(grey, dark, light):
    return Image.merge("RGB",
                       [grey.point([round(a + (b - a) * v / 255) for v in range(256)]) for a, b in zip(dark, light)])


def sharp(mask, middle, width):
    return mask.point([max(0, min(255, round((v - middle) * 255 / width + 128))) for v in range(256)])


def blot(*paths, wild=10, soft=5):
    """A mask of ways (radius, x, y, x, y, ...) whose edges wander."""
    mask = Image.new("L", SIZE)
    draw = ImageDraw.Draw(mask)
    for radius, *numbers in paths:
        corners = list(zip(numbers[::2], numbers[1::2]))
        for (x, y), (u, v) in zip(corners, corners[1:] or corners):
            steps = max(1, int(hypot(u - x, v - y) / 10))
            for n in range(steps + 1):
                r = radius + dice.uniform(-wild, wild) / 2
                a = x + (u - x) * n / steps + dice.uniform(-wild, wild) / 2
                b = y + (v - y) * n / steps + dice.uniform(-wild, wild) / 3
                draw.ellipse((a - r, b - r * 0.7, a + r, b + r * 0.7), 255)
    return sharp(mask.filter(ImageFilter.GaussianBlur(soft * 1.6)), 128, 26)


def rim(mask, wide):
    """A band outside of a shape."""
    return ImageChops.subtract(sharp(mask.filter(ImageFilter.GaussianBlur(wide)), 40, 60), mask)


def union(*masks):
    whole = masks[0]
    for mask in masks[1:]:
        whole = ImageChops.lighter(whole, mask)
    return whole


def grass():
    ground = ramp(noise(260), (112, 158, 82), (150, 186, 98))
    ground = Image.blend(ground, ramp(noise(46), (104, 150, 78), (162, 196, 108)), 0.42)
    return Image.blend(ground, ramp(noise(7), (96, 140, 74), (170, 202, 116)), 0.16)


def flagstones(ground, mask):
    stones = Image.new("RGB", SIZE, (142, 126, 112))
    draw = ImageDraw.Draw(stones)
    left, top, right, bottom = mask.getbbox()
    for y in range(top, bottom, 17):
        x = left - dice.randrange(20)
        while x < right:
            wide, shade = dice.randrange(22, 36), mix((196, 182, 160), (176, 164, 150), dice.random())
            draw.rounded_rectangle((x + 1, y + 1, x + wide - 1, y + 15), 4, mix(shade, (90, 76, 90), 0.25))
            draw.rounded_rectangle((x + 1, y + 1, x + wide - 2, y + 13), 4, shade)
            x += wide
    ground.paste(stones, (0, 0), mask)


def sprinkle(ground, bare, count):
    """Blades of grass, flowers and pebbles."""
    draw = ImageDraw.Draw(ground)
    for _ in range(count):
        x, y, kind = dice.randrange(6, W - 6), dice.randrange(8, H - 4), dice.random()
        if bare.getpixel((x, y)):
            continue
        if kind < 0.86:
            shade = dice.choice([(88, 134, 70), (96, 146, 76), (172, 206, 118)])
            for lean in -2, 0, 2:
                draw.line((x + lean, y, x + lean * 1.8, y - dice.randrange(4, 8)), shade)
        elif kind < 0.97:
            colour = dice.choice([(255, 244, 214), (250, 206, 92), (236, 138, 148), (190, 170, 240)])
            for _ in range(dice.randrange(2, 5)):
                u, v = x + dice.randrange(-9, 9), y + dice.randrange(-6, 6)
                draw.line((u, v, u, v + 4), (88, 134, 70))
                draw.ellipse((u - 2, v - 2, u + 2, v + 1), colour)
        else:
            draw.ellipse((x - 4, y - 2, x + 4, y + 3), (120, 122, 126))
            draw.ellipse((x - 3, y - 3, x + 3, y + 1), (172, 172, 172))


def water(ground, lake, shore):
    ground.paste(ramp(noise(20), (214, 194, 142), (234, 216, 166)), (0, 0), shore)
    ground.paste(ramp(noise(70), (62, 132, 176), (86, 160, 196)), (0, 0), lake)
    deep = sharp(lake.filter(ImageFilter.GaussianBlur(9)), 190, 50)
    ground.paste((154, 212, 220), (0, 0), ImageChops.subtract(lake, deep).point(lambda v: v * 3 // 4))
    draw = ImageDraw.Draw(ground)
    for _ in range(420):
        x, y = dice.randrange(W), dice.randrange(H)
        if deep.getpixel((x, y)):
            draw.arc((x - 9, y - 3, x + 9, y + 3), 200, 340, (176, 222, 232))


def landscape():
    """The ground, and where water and ways are."""
    ground = grass()
    lake = blot((150, 1780, 1060, 1900, 1010), (120, 1700, 1130, 1960, 1120), (70, 2010, 960), wild=26, soft=12)
    ways = blot((30, 760, 470, 760, 700, 742, 960, 800, 1190, 740, 1330, 700, H), (26, 300, 560, 520, 520, 760, 470),
                (28, 760, 470, 1010, 500, 1250, 470, 1500, 520, 1760, 440, W, 420), (26, 760, 470, 640, 330, 560, 300),
                (22, 1500, 520, 1600, 700, 1640, 860), (90, 1120, 480, 1150, 480), (60, 1440, 500), (80, 740, 1120),
                wild=14, soft=6)
    plaza = blot((96, 730, 450, 850, 450), (70, 700, 420, 880, 420), wild=6, soft=4)
    ground.paste((122, 128, 72), (0, 0), rim(ways, 5).point(lambda v: v // 2))
    soil = Image.blend(ramp(noise(60), EARTH, (216, 184, 134)), ramp(noise(6), (170, 134, 94), (230, 200, 150)), 0.3)
    ground.paste(soil, (0, 0), ways)
    ground.paste((120, 104, 84), (0, 0), rim(plaza, 4).point(lambda v: v // 2))
    flagstones(ground, plaza)
    shore = rim(lake, 16)
    water(ground, lake, shore)
    sprinkle(ground, union(ways, plaza, lake, shore), 9000)
    return ground, lake, union(ways, plaza)


# ---- What stands on it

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


# ---- Where it stands. All places are points from the top left; a thing's place is the middle of its foot.

class Town:
    def __init__(self):
        self.ground, self.lake, self.ways = landscape()
        self.things, self.blocked, self.hidden = [], [], []

    def stand(self, x, y, draw, size=(130, 250), shadow=(26, 11), zoom=1.35, foot=(30, 18), hides=None):
        """Foot: what it takes of the ground. Hides: what lies behind it, above that."""
        self.things.append((y, x, draw, size, shadow, zoom))
        if foot:
            left, top = x - foot[0] / 2, y - foot[1] * 0.6
            self.blocked.append((left, top, left + foot[0], top + foot[1]))
            if hides:
                self.hidden.append((x - hides[0] / 2, top - hides[1], x + hides[0] / 2, top))

    def home(self, x, y, wide, roof):
        zoom = 1.75
        self.stand(x, y, house(wide, roof), (420, 480), (wide * 1.06, 46), zoom, (wide * zoom + 8, 88),
                   (wide * zoom + 40, 72))

    def plant(self, x, y):
        self.stand(x, y, dice.choice([tree(0), tree(0.5), tree(1), tree(0.2), pine, pine, blossom]), hides=(52, 60))

    def free(self, x, y, wide):
        if any(left - wide < x < right + wide and top - 20 < y < bottom + 70
               for left, top, right, bottom in self.blocked):
            return False
        return not any(mask.crop((x - wide, y - 26, x + wide, y + 18)).getbbox() for mask in (self.lake, self.ways))

    def build(self):
        self.home(430, 372, 150, (92, 118, 150))
        self.home(1040, 330, 130, (178, 88, 72))
        self.home(236, 545, 96, (110, 140, 112))
        self.stand(738, 254, well, (120, 190), (26, 12), 1.4, (36, 24), (44, 50))
        self.stand(610, 372, stall, (170, 180), (44, 16), 1.25, (88, 26), (80, 44))
        self.stand(330, 790, field, (260, 260), (0, 0), 1.2, None)
        for x, y in (626, 560), (950, 560), (660, 800), (840, 800), (1330, 560), (1560, 430):
            self.stand(x, y, lantern, (60, 130), (13, 6), 1.2, (20, 14))
        for x, y in (560, 418), (892, 372), (1190, 372), (332, 592):
            self.stand(x, y, jars, (80, 110), (20, 8), 1.1)
        for x, y in (1850, 1060), (1730, 1130), (1980, 1010):
            self.stand(x, y, lotus, (150, 130), (0, 0), 1.1, None)
        for x, y in (1610, 1010), (2080, 1060), (1660, 1200), (1900, 905):
            self.stand(x, y, reeds, (150, 130), (0, 0), 1.1, None)
        self.fortify(28, (5, 19), (23, 36))

    def fortify(self, row, *stretches):
        for first, last in stretches:
            for column in range(first, last):
                self.stand(column * 36 + 18, row * 24 + 36, wall, (80, 140), (0, 0), 1, None)
            self.blocked.append((first * 36, row * 24, last * 36, row * 24 + 48))
        for x in stretches[0][0] * 36 + 4, stretches[1][1] * 36 - 4:
            self.stand(x, row * 24 + 38, gatepost, (90, 220), (18, 8), 0.95, None)
        for x in stretches[0][1] * 36 - 7, stretches[1][0] * 36 + 7:
            self.stand(x, row * 24 + 38, gatepost, (90, 220), (18, 8), 1.25, None)

    def forest(self):
        """All round the town, and in groves."""
        for row in range(2):
            rims = [(x, y + row * side * 48) for x in range(0, W, 52) for y, side in ((74, 1), (H - 14, -1))]
            rims += [(x + row * side * 60, y) for y in range(0, H, 52) for x, side in ((30, 1), (W - 30, -1))]
            for x, y in rims:
                x, y = round(x + dice.uniform(-16, 16) + row * 24), round(y + dice.uniform(-12, 12))
                if 0 < x < W and 60 < y < H and self.free(x, y, 30):
                    self.plant(x, y)
        for x, y, count in ((1330, 250, 5), (1750, 640, 7), (2030, 560, 5), (470, 1010, 7), (260, 1210, 6),
                            (1060, 960, 8),
                            (1220, 1290, 7), (1500, 1330, 5), (1000, 800, 2)):
            for _ in range(count):
                u, v = round(x + dice.gauss(0, 80)), round(y + dice.gauss(0, 52))
                if 60 < u < W - 60 and 90 < v < H - 20 and self.free(u, v, 44):
                    self.plant(u, v)
        for _ in range(70):
            x, y = dice.randrange(60, W - 60), dice.randrange(90, H - 20)
            if self.free(x, y, 26):
                self.stand(x, y, dice.choice([bush, bush, rock]), (90, 120), (20, 8), 1.15)

    def paint(self):
        """The nearer ones last."""
        for y, x, draw, size, shadow, zoom in sorted(self.things, key=lambda thing: thing[0]):
            w, h = (round(side * 2.8) for side in shadow)
            if w:
                dark = Image.new("L", (w, h))
                ImageDraw.Draw(dark).ellipse((w * 0.14, h * 0.14, w * 0.86, h * 0.86), 105)
                self.ground.paste((44, 62, 66), (round(x - w * 0.44), round(y - h / 2)),
                                  dark.filter(ImageFilter.GaussianBlur(3)))
            clay = Clay(*size, 0, zoom=zoom)
            draw(clay)
            shown = clay.picture().resize(size, Image.Resampling.BOX)
            self.ground.paste(shown, (round(x - size[0] / 2), round(y - size[1] / 2)), shown)

    def tiles(self, boxes):
        """Those of which a box covers the most, and always the one in its middle."""
        found = set()
        for left, top, right, bottom in boxes:
            found.add((int((left + right) / 2 // 36), int((top + bottom) / 2 // 24)))
            found |= {(x, y) for x in range(round(left / 36), round(right / 36))
                      for y in range(round(top / 24), round(bottom / 24))}
        return found

    def describe(self):
        water = self.lake.resize((COLUMNS, ROWS), Image.Resampling.BOX)
        blocked = self.tiles(self.blocked) | {(x, y) for x in range(COLUMNS) for y in range(ROWS)
                                              if water.getpixel((x, y)) > 100}
        groups = ""
        for name, tiles in ("Block", blocked), ("Covering", self.tiles(self.hidden) - blocked):
            groups += f'<objectgroup name="{name}">\n'
            for y in range(ROWS):
                x = 0
                while x < COLUMNS:
                    wide = 0
                    while x + wide < COLUMNS and (x + wide, y) in tiles:
                        wide += 1
                    if wide:
                        groups += f'<object x="{x * 36}" y="{y * 24}" width="{wide * 36}" height="24"/>\n'
                    x += wide + 1
            groups += "</objectgroup>\n"
        write("map/wwm/town.tmx", f"<map>\n{groups}</map>\n")
        write("map/scene/1_town.tmx", "<map><scene/></map>\n")


def cut(folder, whole, side, **how):
    for row in range(-(-whole.height // side)):
        for column in range(-(-whole.width // side)):
            piece = whole.crop((column * side, row * side, (column + 1) * side, (row + 1) * side))
            picture(f"{folder}/town/town_{row:04}_{column:04}.jpg", piece, **how)


town = Town()
town.build()
town.forest()
town.paint()
town.describe()
cut("map", town.ground, 256, quality=88)
cut("fuzzy_map", town.ground.resize((W // 8, H // 8), Image.Resampling.BOX).resize(SIZE, Image.Resampling.BICUBIC),
    1024, quality=50)
picture("ArtRes/MiniMap/town.jpg", town.ground.resize((W // 3, H // 3), Image.Resampling.LANCZOS), quality=88)
picture("ArtRes/MiniMap/mapneicun.jpg", town.ground.crop((1200, 610, 1456, 866)).filter(ImageFilter.GaussianBlur(6)),
        quality=60)
