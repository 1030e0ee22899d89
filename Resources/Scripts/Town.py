"""The sample town: its square, its houses and its lake."""

from PIL import Image, ImageDraw, ImageFilter

from Clay import mix
from Houses import blossom, field, gatepost, jars, lantern, lotus, pine, reeds, stall, tree, wall, well
from Land import SIZE, Land, blot, dice, grass, rim, sprinkle, tread, union, water
from Write import picture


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


def landscape():
    """The ground, and where water and ways are."""
    ground = grass()
    lake = blot((150, 1780, 1060, 1900, 1010), (120, 1700, 1130, 1960, 1120), (70, 2010, 960), wild=26, soft=12)
    ways = blot((30, 760, 470, 760, 700, 742, 960, 800, 1190, 740, 1330, 700, SIZE[1]), (26, 300, 560, 520, 520, 760, 470),
                (28, 760, 470, 1010, 500, 1250, 470, 1500, 520, 1760, 440, SIZE[0], 420), (26, 760, 470, 640, 330, 560, 300),
                (22, 1500, 520, 1600, 700, 1640, 860), (90, 1120, 480, 1150, 480), (60, 1440, 500), (80, 740, 1120),
                wild=14, soft=6)
    plaza = blot((96, 730, 450, 850, 450), (70, 700, 420, 880, 420), wild=6, soft=4)
    tread(ground, ways)
    ground.paste((120, 104, 84), (0, 0), rim(plaza, 4).point(lambda v: v // 2))
    flagstones(ground, plaza)
    shore = rim(lake, 16)
    water(ground, lake, shore)
    sprinkle(ground, union(ways, plaza, lake, shore), 9000)
    return ground, lake, union(ways, plaza)


class Town(Land):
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


town = Town(*landscape(), [tree(0), tree(0.5), tree(1), tree(0.2), pine, pine, blossom])
town.build()
town.forest((1330, 250, 5), (1750, 640, 7), (2030, 560, 5), (470, 1010, 7), (260, 1210, 6), (1060, 960, 8), (1220, 1290, 7),
            (1500, 1330, 5), (1000, 800, 2))
town.save("town", 1)
picture("ArtRes/MiniMap/mapneicun.jpg", town.ground.crop((1200, 610, 1456, 866)).filter(ImageFilter.GaussianBlur(6)),
        quality=60)
