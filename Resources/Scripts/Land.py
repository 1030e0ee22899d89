"""A piece of country: its ground, one large picture that is cut into squares, and where one can't walk."""

from math import hypot
from random import Random

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Clay import Clay
from Houses import bush, house, rock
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


def tread(ground, ways):
    """Bare earth where people walk."""
    ground.paste((122, 128, 72), (0, 0), rim(ways, 5).point(lambda v: v // 2))
    soil = Image.blend(ramp(noise(60), EARTH, (216, 184, 134)), ramp(noise(6), (170, 134, 94), (230, 200, 150)), 0.3)
    ground.paste(soil, (0, 0), ways)


# ---- What stands on it. All places are points from the top left; a thing's place is the middle of its foot.

class Land:
    def __init__(self, ground, lake, ways, plants):
        """A picture, masks of its water and its ways, and what grows there."""
        self.ground, self.lake, self.ways, self.plants = ground, lake, ways, plants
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
        self.stand(x, y, dice.choice(self.plants), hides=(52, 60))

    def free(self, x, y, wide):
        if any(left - wide < x < right + wide and top - 20 < y < bottom + 70
               for left, top, right, bottom in self.blocked):
            return False
        return not any(mask.crop((x - wide, y - 26, x + wide, y + 18)).getbbox() for mask in (self.lake, self.ways))

    def forest(self, *groves):
        """All round the land, and in groves: place and count."""
        for row in range(2):
            rims = [(x, y + row * side * 48) for x in range(0, W, 52) for y, side in ((74, 1), (H - 14, -1))]
            rims += [(x + row * side * 60, y) for y in range(0, H, 52) for x, side in ((30, 1), (W - 30, -1))]
            for x, y in rims:
                x, y = round(x + dice.uniform(-16, 16) + row * 24), round(y + dice.uniform(-12, 12))
                if 0 < x < W and 60 < y < H and self.free(x, y, 30):
                    self.plant(x, y)
        for x, y, count in groves:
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

    def describe(self, name, scene):
        water = self.lake.resize((COLUMNS, ROWS), Image.Resampling.BOX)
        blocked = self.tiles(self.blocked) | {(x, y) for x in range(COLUMNS) for y in range(ROWS)
                                              if water.getpixel((x, y)) > 100}
        groups = ""
        for group, tiles in ("Block", blocked), ("Covering", self.tiles(self.hidden) - blocked):
            groups += f'<objectgroup name="{group}">\n'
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
        write(f"map/wwm/{name}.tmx", f"<map>\n{groups}</map>\n")
        write(f"map/scene/{scene}_{name}.tmx", "<map><scene/></map>\n")

    def save(self, name, scene, change=None):
        """Change: how its colours differ."""
        self.paint()
        if change:
            self.ground = change(self.ground)
        self.describe(name, scene)
        far = self.ground.resize((W // 8, H // 8), Image.Resampling.BOX).resize(SIZE, Image.Resampling.BICUBIC)
        cut(f"map/{name}/{name}", self.ground, 256, quality=88)
        cut(f"fuzzy_map/{name}/{name}", far, 1024, quality=50)
        picture(f"ArtRes/MiniMap/{name}.jpg", self.ground.resize((W // 3, H // 3), Image.Resampling.LANCZOS), quality=88)


def cut(name, whole, side, **how):
    for row in range(-(-whole.height // side)):
        for column in range(-(-whole.width // side)):
            piece = whole.crop((column * side, row * side, (column + 1) * side, (row + 1) * side))
            picture(f"{name}_{row:04}_{column:04}.jpg", piece, **how)
