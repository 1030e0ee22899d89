"""The sample town: its ground, one large picture that is cut into squares, and where one can't walk."""

from math import hypot
from random import Random

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Clay import Clay, mix
from Houses import (blossom, bush, field, gatepost, house, jars, lantern, lotus, pine, reeds, rock, stall, tree, wall,
                    well)
from Write import picture, write

TILE = 36, 24  # points
COLUMNS = ROWS = 64
SIZE = W, H = COLUMNS * TILE[0], ROWS * TILE[1]
EARTH = 190, 154, 108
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
