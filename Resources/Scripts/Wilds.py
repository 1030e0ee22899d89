"""What lies round the village: woods, a desert, snow and caves. Their paths are the same, what grows beside them isn't."""

from PIL import Image

from Houses import bush, jars, lantern, pine, reeds, rock, tree
from Land import SIZE, Land, blot, dice, grass, rim, sprinkle, tread, union, water

W, H = SIZE
GREEN = 42, 118  # hues of what grows, out of 256


def landscape(blades):
    """The paths lead by those who live there, and from one gate to the other."""
    ground = Image.blend(grass(), Image.new("RGB", SIZE, (72, 122, 74)), 0.38)
    lake = blot((90, 1930, 190, 2010, 170), (26, 1900, 230, 1780, 330, 1640, 330, 1520, 240, 1500, 120, 1560, 0), wild=16, soft=8)
    paths = blot((24, 0, 780, 250, 770, 450, 720, 600, 600, 740, 490, 980, 500, 1200, 545, 1460, 540, 1710, 490, 1900, 420, 2100, 300),
                 (20, 740, 490, 700, 760, 738, 1068, 860, 1240, 990, 1356), (18, 738, 1068, 520, 1180, 306, 1212),
                 (22, 1200, 545, 1190, 740, 1450, 880, 1818, 972, 2060, 900, W, 876), (18, 1450, 880, 1458, 1116),
                 (16, 980, 500, 1120, 360, 1314, 252), (70, 740, 490, 950, 540), (66, 1818, 972), (50, 1314, 252),
                 (44, 1458, 1116), (44, 990, 1356), (40, 306, 1212), (40, 2100, 300), wild=14, soft=6)
    tread(ground, paths)
    shore = rim(lake, 12)
    water(ground, lake, shore)
    sprinkle(ground, union(paths, lake, shore), blades)
    return ground, lake, paths


def grown(hue, colour, light):
    """Gives what is green another hue, and as much colour and light."""
    def change(picture):
        hues, colours, lights = picture.convert("HSV").split()
        green = hues.point(lambda v: 255 * (GREEN[0] < v < GREEN[1]))
        other = Image.merge("HSV", (hues.point(lambda v: hue), colours.point(lambda v: min(255, round(v * colour))),
                                    lights.point(lambda v: min(255, round(v * light))))).convert("RGB")
        return Image.composite(other, picture, green)
    return change


def dark(picture):
    return Image.blend(picture, Image.new("RGB", SIZE, (44, 36, 74)), 0.35)


def wild(name, scene, plants, change=None, blades=1500):
    land = Land(*landscape(blades), plants)
    if name != "cave":
        land.home(1330, 690, 96, (104, 112, 92))
        land.stand(1440, 720, jars, (80, 110), (20, 8), 1.1)
    for x, y in (640, 540), (1262, 590), (1090, 600):
        land.stand(x, y, lantern, (60, 130), (13, 6), 1.2, (20, 14))
    for x, y in (1840, 250), (2070, 230), (1590, 372), (1450, 190):
        land.stand(x, y, reeds, (150, 130), (0, 0), 1.1, None)
    land.forest(*((dice.randrange(80, W - 80), dice.randrange(100, H - 40), 6) for _ in range(110)))
    land.save(name, scene, change)


wild("wood", 2, [tree(0), tree(0.1), tree(0.2), pine, pine, pine], blades=11000)
wild("desert", 8, [rock, rock, rock, bush, tree(1)], grown(29, 0.85, 1.3))
wild("snow", 21, [pine, pine, pine, pine, rock], grown(150, 0.16, 1.55))
wild("cave", 10, [rock], lambda picture: dark(grown(170, 0.35, 0.75)(picture)))
