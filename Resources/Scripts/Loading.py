"""What the player sees while the client loads: mountains in the evening mist, and something to read."""

from math import sin, tau
from random import Random

from PIL import Image, ImageChops, ImageDraw

from Draw import EDGE, GOLD, LIT_GOLD, PARCHMENT, RED, SCALE, canvas, disc, lines, paint, save
from Write import picture, table

WIDTH, HEIGHT, FINE = 1600, 800, 2  # the landscape meets itself: its right edge goes on at the left


def ridge(x, waves):
    """How high a chain of mountains is: waves of whole numbers meet at the edges."""
    return sum(size * sin(tau * (count * x / WIDTH + start)) for count, size, start in waves)


def fade(size, top, bottom):
    above, below = (Image.new("RGB", size, colour) for colour in (top, bottom))
    return Image.composite(below, above, Image.linear_gradient("L").resize(size))


def landscape():
    image = fade((WIDTH * FINE, HEIGHT * FINE), (38, 18, 17), (196, 104, 62))
    sun = Image.new("L", image.size)
    for radius, light in (210, 16), (150, 30), (104, 52), (58, 235):
        ImageDraw.Draw(sun).ellipse([v * FINE for v in (1130 - radius, 300 - radius, 1130 + radius, 300 + radius)], light)
    image.paste((255, 206, 142), mask=sun)
    chains = (
        (430, (132, 66, 46), (176, 96, 62), ((2, 46, 0.1), (5, 26, 0.3), (11, 12, 0.7), (23, 5, 0.2))),
        (505, (92, 44, 35), (148, 78, 54), ((3, 52, 0.6), (7, 24, 0.1), (13, 11, 0.5), (31, 4, 0.9))),
        (590, (58, 29, 25), (112, 58, 44), ((2, 44, 0.8), (5, 30, 0.5), (17, 9, 0.3), (37, 4, 0.1))),
        (690, (27, 16, 15), (44, 25, 21), ((3, 34, 0.2), (8, 16, 0.9), (19, 7, 0.6), (43, 3, 0.4))),
    )
    for height, dark, misty, waves in chains:
        tops = [height - ridge(x, waves) for x in range(WIDTH + 1)]
        mask = Image.new("L", image.size)
        outline = [(x * FINE, top * FINE) for x, top in enumerate(tops)]
        ImageDraw.Draw(mask).polygon([*outline, (WIDTH * FINE, HEIGHT * FINE), (0, HEIGHT * FINE)], 255)
        chain = Image.new("RGB", image.size, misty)
        chain.paste(fade((image.width, 240 * FINE), dark, misty), (0, int(min(tops)) * FINE))
        image.paste(chain, mask=mask)
        if height == 590:
            pagoda(image, 360, tops[360] + 6, dark)
    birds = ImageDraw.Draw(image)
    for x, y, wing in (980, 205, 15), (1022, 188, 12), (1050, 214, 11), (1085, 182, 9):
        for side in -1, 1:
            birds.line([v * FINE for v in (x, y, x + side * wing * 0.5, y - wing * 0.42, x + side * wing, y - wing * 0.1)],
                       (58, 26, 22), 2 * FINE, "curve")
    image = image.resize((WIDTH, HEIGHT), Image.Resampling.BOX)
    grain = Image.frombytes("L", image.size, Random(1).randbytes(WIDTH * HEIGHT)).point(lambda v: v // 42)
    return ImageChops.add(image, Image.merge("RGB", (grain,) * 3), 1, -3)  # or soft light shows its steps


def pagoda(image, x, foot, colour):
    draw = ImageDraw.Draw(image)

    def shape(*points):
        draw.polygon([((x + px) * FINE, (foot - py) * FINE) for px, py in points], colour)

    for floor in range(5):
        half, y = 25 - floor * 3.6, floor * 23
        shape((-half * 0.62, y), (half * 0.62, y), (half * 0.62, y + 15), (-half * 0.62, y + 15))
        shape((-half - 5, y + 17), (-half, y + 13), (half, y + 13), (half + 5, y + 17), (half * 0.5, y + 23),
              (-half * 0.5, y + 23))
    shape((-3, 114), (3, 114), (0, 146))


picture("ArtRes/UI/skin/landscape.jpg", landscape(), quality=88)


def marker():
    """It rides at the head of the bar."""
    image = canvas(40, 40)
    for inset, colours in (2, EDGE), (3, LIT_GOLD), (6, EDGE), (7, RED):
        paint(image, disc(image, inset), colours)
    lines(image, 2.5, PARCHMENT, [(16, 13), (24, 20), (16, 27)])
    save("ArtRes/UI/skin/marker", image)


def glider():
    """A plane of folded paper; its shadow flies below it."""
    wing, fold, keel = [(4, 34), (70, 6), (26, 44)], [(26, 44), (70, 6), (44, 56)], [(26, 44), (30, 62), (36, 50)]
    for name, colours in ("airplane", (PARCHMENT, GOLD[0], GOLD[1])), ("airplane_shadow", ((10, 5, 4, 110),) * 3):
        image = canvas(74, 74)
        for path, colour in zip((keel, wing, fold), reversed(colours)):
            ImageDraw.Draw(image).polygon([(x * SCALE, y * SCALE) for x, y in path], colour)
        save(f"ArtRes/UI/skin/{name}", image)


marker()
glider()

TIPS = (
    "包裹满了？点击整理，同类物品会自动叠放",
    "夜里村外的狼更凶，结伴同行更安全",
    "点击地图上的名字，可以自动走到那里",
    "装备强化之前，先看看需要的材料",
    "药品放进快捷栏，危急时更顺手",
    "加入行会，每天都能领取行会福利",
    "迷路了？打开小地图看看自己的位置",
    "把好友加为师徒，两人都有奖励",
    "山高路远，欢迎回来",  # the last two are never drawn
    "春风又绿江南岸",
)
table("LoadingTips.txt", "INT STRING", *enumerate(TIPS, 1), names="id text")
