"""What the player sees while the client loads: mountains in the evening mist, and something to read."""

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Draw import EDGE, GOLD, LIT_GOLD, PARCHMENT, RED, SCALE, canvas, disc, lines, paint, save
from Painting import H, W, Painting, fade
from Write import picture, table

def landscape():
    """The mountains of the login window at dusk. It meets itself: its right edge goes on at the left."""
    painting = Painting(31, (0, (32, 24, 44)), (0.26, (84, 48, 62)), (0.46, (176, 92, 70)), (0.60, (240, 164, 104)),
                        (0.78, (150, 86, 70)), (1, (34, 22, 24)))
    painting.lay((255, 190, 150), ImageChops.multiply(painting.clouds(5, 24, 4).point(lambda v: max(0, min(150, (v - 126) * 3))),
                                                      painting.clouds(3, 6, 2).point(lambda v: max(0, min(255, (v - 120) * 4)))))
    painting.mountains(250, [(150, 230, 95), (430, 150, 80), (700, 250, 90), (980, 130, 85), (1240, 240, 95), (1500, 170, 80)], 10,
                       (150, 92, 82), (134, 80, 78), (0.44, 0.76))
    painting.mist(0.48, 0.80, 0.6, (246, 176, 122))
    painting.mountains(200, [(40, 260, 120), (330, 170, 90), (610, 120, 90), (860, 210, 100), (1130, 140, 90), (1420, 270, 120)], 14,
                       (86, 54, 60), (70, 44, 54), (0.52, 0.84))
    painting.mist(0.58, 0.88, 0.6, (236, 160, 112))
    painting.lay((30, 20, 24), ImageChops.invert(fade(0.72, 1)))
    around = ImageChops.offset(painting.image, W // 2, 0)
    middle = Image.linear_gradient("L").rotate(90).resize((W // 2, H)).point(lambda v: max(0, min(255, (v - 40) * 3)))
    mask = Image.new("L", (W, H))
    mask.paste(middle)
    mask.paste(middle.transpose(Image.Transpose.FLIP_LEFT_RIGHT), (W // 2, 0))
    painting.image = Image.composite(painting.image, around, mask)
    painting.save("skin/landscape", (0, 60, W, 860))


def sun():
    """It stays where it is while the mountains pass by."""
    image = Image.new("RGBA", (440, 440), (255, 206, 142, 0))
    light = Image.new("L", image.size)
    for radius, strength in (210, 20), (150, 38), (104, 64), (62, 240):
        ImageDraw.Draw(light).ellipse((220 - radius, 220 - radius, 220 + radius, 220 + radius), strength)
    image.putalpha(light.filter(ImageFilter.GaussianBlur(1.5)))
    picture("ArtRes/UI/skin/sun@2x.png", image)


landscape()
sun()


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
