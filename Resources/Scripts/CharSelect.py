"""Where characters are chosen and made: a terrace under the moon with a turntable, its lights, and marks for the jobs."""

import re
from itertools import zip_longest
from math import cos, pi, sin

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Draw import EDGE, GOLD, LIT_GOLD, PARCHMENT, SCALE, canvas, disc, paint, save, words
from Painting import FINE, H, W, Painting, drawn, fade, glow, ramp
from Write import ROOT, box, boxes, notices, picture, sheet, table, ui_pictures

ROOM = "ArtRes/UI/role"

# ---- The terrace. Its middle lies behind the turntable on every screen.

X, EYE, BACK = W / 2, 470, 556  # the eye's height, and where the floor begins
night = Painting(7, (0, (12, 16, 40)), (0.3, (34, 44, 88)), (0.5, (88, 92, 142)), (0.64, (168, 146, 168)), (1, (30, 30, 52)))
for _ in range(150):
    x, y, r = night.chance.uniform(0, W), night.chance.uniform(0, 330), night.chance.uniform(0.5, 1.7)
    night.lay((222, 228, 255), drawn(lambda draw: draw.ellipse([v * FINE for v in (x - r, y - r, x + r, y + r)], 200)))
night.lighten((150, 160, 230), glow(X, 262, 620, 520, 0.8))
night.lighten((255, 240, 206), glow(X, 262, 300, 300, 0.9))
night.lay((200, 206, 240), ImageChops.multiply(night.clouds(4, 22, 4).point(lambda v: max(0, min(120, (v - 134) * 2))), fade(0.3, 0.6)))

night.mountains(330, [(120, 330, 90), (300, 210, 70), (470, 120, 80), (1130, 150, 80), (1310, 260, 80), (1480, 360, 110)], 12,
                (92, 98, 146), (78, 84, 132), (0.40, 0.66))
night.mist(0.42, 0.72, 0.5, (176, 172, 214))
night.mountains(300, [(-20, 420, 130), (190, 260, 85), (1400, 250, 85), (1620, 450, 140)], 16, (52, 56, 98), (42, 46, 86), (0.44, 0.70))
night.mist(0.48, 0.74, 0.75, (190, 182, 216))


def on_floor(side, far):
    """A place on the flagstones: side in stones from the middle, far from 0 at the balustrade to 1 below the picture."""
    y = BACK + (H - BACK) * far
    return (X + side * 150 * (y - EYE) / (BACK - EYE) * 0.62) * FINE, y * FINE


def stones(draw):
    for n in range(-14, 15):
        draw.line([on_floor(n, 0), on_floor(n, 1)], 255, 3)
    far = 0.03
    while far < 1:
        draw.line([on_floor(-20, far), on_floor(20, far)], 255, max(2, round(far * 9)))
        far = far * 1.42 + 0.02


def posts():
    return [(X + side * (150 + n * 118), 1) for side in (-1, 1) for n in range(6)]


def balustrade(draw):
    draw.rectangle((0, (BACK - 36) * FINE, W * FINE, (BACK - 28) * FINE), 255)
    draw.rectangle((0, (BACK - 6) * FINE, W * FINE, (BACK + 3) * FINE), 255)
    for x, _ in posts():
        draw.rectangle([v * FINE for v in (x - 8, BACK - 52, x + 8, BACK + 5)], 255)
        draw.ellipse([v * FINE for v in (x - 9, BACK - 68, x + 9, BACK - 50)], 255)
    for n in range(0, W, 20):
        draw.rectangle([v * FINE for v in (n, BACK - 30, n + 6, BACK - 4)], 255)


floor = drawn(lambda draw: draw.rectangle((0, BACK * FINE, W * FINE, H * FINE), 255))
night.lay(ramp((0, (96, 98, 138)), (BACK / H, (120, 118, 156)), (0.8, (70, 68, 104)), (1, (26, 26, 46))), floor)
night.lay((52, 50, 84), ImageChops.multiply(drawn(stones), floor).point(lambda v: v * 2 // 3))
night.lighten((170, 160, 200), ImageChops.multiply(glow(X, BACK + 60, 560, 150, 0.8), floor))
rail = drawn(balustrade)
night.lay(ramp((0, (176, 176, 206)), (0.56, (186, 182, 210)), (0.63, (112, 108, 146)), (1, (90, 88, 120))), rail)
for side in -1, 1:
    for at, size in (268, 15), (504, 17):
        x, y = X + side * at, BACK - 96
        night.lay((58, 34, 40), drawn(lambda draw: draw.rectangle([v * FINE for v in (x - 2, y, x + 2, BACK - 50)], 255)))
        night.lighten((255, 130, 60), glow(x, y, 170, 170, 0.9))
        paper = x - size, y - size * 1.15, x + size, y + size * 1.15
        night.lay((240, 96, 52), drawn(lambda draw: draw.ellipse([v * FINE for v in paper], 255)))
        night.lay((255, 220, 150), glow(x, y, size * 1.5, size * 1.8, 1))
        night.lighten((255, 140, 70), ImageChops.multiply(glow(x, BACK + 40, 170, 60, 0.5), floor))
night.blossoms((-20, 40, 0.4, 16, 400), (W + 20, 90, pi - 0.3, 14, 340))
night.lay((12, 12, 28), ImageChops.invert(glow(X, H * 0.5, 1500, 1050, 1)).point(lambda v: max(0, v - 120)))
(ROOT / ROOM).mkdir(parents=True, exist_ok=True)
night.save("role/terrace")

# ---- The moon is round on every screen, so it is a picture of its own.

moon = Image.new("RGBA", (340, 340), (255, 246, 220, 255))
seas = night.clouds(6, 4, 3).crop((0, 0, 340, 340)).point(lambda v: max(0, min(110, (v - 126) * 6)))
moon.paste((226, 206, 186, 255), (0, 0), seas)
edge = Image.new("L", (1360, 1360))
ImageDraw.Draw(edge).ellipse((8, 8, 1352, 1352), 255)
moon.putalpha(edge.resize(moon.size, Image.Resampling.BOX))
picture(f"{ROOM}/moon@2x.png", moon)

# ---- The turntable, and the light that runs round it.

WIDE, HIGH, RIM, SHADE = 640, 196, 20, 24  # points


def oval(draw, grow, colour, drop=0.0, width=None):
    rx, ry = WIDE / 2 - 6 + grow, (HIGH - RIM) / 2 - 4 + grow * 0.27
    at = [v * SCALE for v in (WIDE / 2 - rx, HIGH / 2 - RIM / 2 - ry + drop, WIDE / 2 + rx, HIGH / 2 - RIM / 2 + ry + drop)]
    draw.ellipse(at, None if width else colour, colour if width else None, round((width or 0) * SCALE))


def turntable():
    image = canvas(WIDE, HIGH + SHADE)
    oval(ImageDraw.Draw(image), 0, (10, 10, 26, 230), RIM + 6)
    image = image.filter(ImageFilter.GaussianBlur(5 * SCALE))
    draw = ImageDraw.Draw(image)
    for n in range(RIM * 2, -1, -1):
        shade = n / (RIM * 2)
        oval(draw, 0, (round(128 - 76 * shade), round(122 - 74 * shade), round(166 - 84 * shade), 255), n / 2)
    for grow, colour in ((0, (226, 194, 130)), (-4, (104, 98, 142)), (-34, (196, 160, 104)), (-37, (126, 120, 164)),
                         (-120, (206, 170, 110)), (-123, (112, 106, 152)), (-190, (216, 184, 124)), (-194, (146, 138, 184))):
        oval(draw, grow, (*colour, 255))
    for n in range(48):  # carved beams between the rings
        a, long = n * pi / 24, n % 6 == 0
        ends = [(WIDE / 2 + (WIDE / 2 - 6 + far) * cos(a), (HIGH - RIM) / 2 + ((HIGH - RIM) / 2 - 4 + far * 0.27) * sin(a))
                for far in ((-37, -120) if long else (-8, -30))]
        draw.line([v * SCALE for end in ends for v in end], (226, 194, 130, 255) if long else (74, 70, 112, 255),
                  round((2 if long else 1.6) * SCALE))
    return image


save(f"{ROOM}/turntable", turntable())

ring = canvas(WIDE, HIGH + SHADE)
for grow, width, light in (-2, 12, 90), (-2, 6, 150), (-2, 2.5, 255), (-122, 10, 60), (-122, 2.5, 200):
    oval(ImageDraw.Draw(layer := Image.new("RGBA", ring.size)), grow, (255, 214, 130, light), width=width)
    ring.alpha_composite(layer.filter(ImageFilter.GaussianBlur(width * SCALE / 4)))
save(f"{ROOM}/glow", ring)

FRAMES = 12  # as long as the light of parameter 84


def beam(time):
    """Light that falls on who is greeted, and goes again."""
    high = sin(pi * time) ** 0.7
    across = Image.new("L", (200, 1))
    for x in range(200):
        across.putpixel((x, 0), round(150 * high * max(0, 1 - abs(x - 100) / (50 + 50 * high)) ** 1.5))
    down = Image.new("L", (1, 320))
    for y in range(320):
        down.putpixel((0, y), round(255 * min(1, y / 150, (320 - y) / 30)))
    light = ImageChops.multiply(across.resize((200, 320)), down.resize((200, 320)))
    image = Image.new("RGBA", light.size, (255, 238, 190))
    image.putalpha(light)
    return image


def sparks(time):
    image = Image.new("RGBA", (400, 520))
    for n in range(26):
        rise = (n * 0.37 + time * 1.2) % 1
        x, y = 200 + (60 + n * 37 % 110) * cos(n * 2.4 + time), 490 - 440 * rise
        size, light = 2 + n % 4, round(255 * sin(pi * rise) * sin(pi * time) ** 0.5)
        layer = Image.new("RGBA", image.size)
        draw = ImageDraw.Draw(layer)
        draw.ellipse((x - 3 * size, y - 3 * size, x + 3 * size, y + 3 * size), (255, 196, 96, light // 5))
        draw.ellipse((x - size, y - size, x + size, y + size), (255, 244, 204, light))
        image.alpha_composite(layer)
    return image.resize((200, 260), Image.Resampling.BOX)


def ripple(time):
    image = Image.new("RGBA", (440, 124))
    grow, light = time ** 0.6, round(230 * (1 - time))
    for width, part in (9, 0.3), (3, 1):
        rx, ry = 60 + 150 * grow, (60 + 150 * grow) * 0.27
        ImageDraw.Draw(image).ellipse((220 - rx, 62 - ry, 220 + rx, 62 + ry), None, (255, 226, 150, round(light * part)), width)
    return image.filter(ImageFilter.GaussianBlur(1))


lights = {"beam": beam, "sparks": sparks, "ripple": ripple}
for name, light in lights.items():
    sheet(f"{ROOM}/{name}", {f"{name}_{n}.png": light((n + 0.5) / FRAMES) for n in range(FRAMES)})
table("UIEffect.txt", "INT STRING STRING INT INT",
      *((5 + n, f"{ROOM}/{name}.plist", name, FRAMES, 150) for n, name in enumerate(lights)),
      names="id sheet frame frames milliseconds")
table("ClientGlobalParam.txt", "INT INT", (84, FRAMES * 150), names="id value")

# ---- A free place: the shadow of somebody who could stand there.


def shadow(name, lit):
    """What he wears in windows, as one dark shape with a golden edge."""
    whole = Image.open(ROOT / f"ArtRes/show/{name}@2x.png").convert("RGBA")
    plist = (ROOT / f"ArtRes/show/{name}@2x.plist").read_text().split(f"{name}@2x_0.png")[1]
    x, y, w, h = (round(2 * float(value)) for value in re.findall(r">([\d.]+)</", plist)[:4])
    body = whole.crop((x, y, x + w, y + h)).getchannel("A").resize((w * 9 // 10, h * 9 // 10)).point(lambda v: 255 * (v > 100))
    cell = Image.new("L", (340, 400))
    cell.paste(body, ((340 - body.width) // 2, 380 - body.height))
    edge = ImageChops.subtract(cell.filter(ImageFilter.MaxFilter(7)), cell).filter(ImageFilter.GaussianBlur(0.8))
    halo = cell.filter(ImageFilter.GaussianBlur(14)).point(lambda v: v // (1 if lit else 2))
    image = Image.new("RGBA", cell.size, (255, 206, 120))
    image.putalpha(halo)
    for colour, mask in (((52, 48, 92, 255) if lit else (28, 26, 56, 255), cell), ((255, 224, 150, 255), edge)):
        layer = Image.new("RGBA", cell.size, colour)
        layer.putalpha(mask.point(lambda v: v * 5 // 6))
        image.alpha_composite(layer)
    plus = ImageDraw.Draw(image)
    plus.ellipse((170 - 38, 236 - 38, 170 + 38, 236 + 38), (124, 40, 30, 255), (255, 224, 150, 255), 5)
    for a, b in (20, 4), (4, 20):
        plus.rectangle((170 - a, 236 - b, 170 + a, 236 + b), (255, 240, 204, 255))
    return image


plaque = Image.new("RGBA", canvas(320, 36).size, (16, 12, 26))  # for his name: it fades to both sides
half = Image.linear_gradient("L").rotate(90).resize((plaque.width // 2, plaque.height)).point(lambda v: min(210, v * 2))
shape = Image.new("L", plaque.size)
shape.paste(half, (0, 0))
shape.paste(half.transpose(Image.Transpose.FLIP_LEFT_RIGHT), (half.width, 0))
plaque.putalpha(shape)
save(f"{ROOM}/plaque", plaque)

pictures = {}
for n, name in enumerate(("hero", "sorceress", "taoist")):
    for lit in (0, 1):
        picture(path := f"{ROOM}/free{n + 1}{'_light' * lit}@2x.png", shadow(name, lit))
        pictures[23021 + 2 * n + lit] = path

# ---- The jobs: a mark for him and for her, and what is said of them.

JOBS = (("战", "战士", ((196, 74, 56, 255), (120, 34, 30, 255)), ("重甲长剑，一步当先。", "挡在同伴身前的人。")),
        ("法", "法师", ((126, 104, 204, 255), (66, 50, 130, 255)), ("水晶为杖，风雷随心。", "远处的敌人，近不了身。")),
        ("道", "道士", ((82, 162, 128, 255), (36, 92, 76, 255)), ("一柄拂尘，清风明月。", "为同伴疗伤，也能御敌。")))
ROSE = (255, 206, 206, 255), (214, 112, 126, 255)

for job, (sign, name, colours, says) in enumerate(JOBS, 1):
    for first, who, rim in (22000, "he", GOLD), (23010, "she", ROSE):
        mark = canvas(56, 56)
        for inset, fill in (0, EDGE), (1.5, rim), (5, EDGE), (6, colours):
            paint(mark, disc(mark, inset), fill)
        words(mark, (28, 28), sign, 30, (LIT_GOLD[0], GOLD[0]), "mm")
        save(f"{ROOM}/{who}{job}", mark)
        pictures[first + job] = f"{ROOM}/{who}{job}@2x.png"
    text = canvas(260, 162)
    words(text, (0, 28), name, 40, LIT_GOLD)
    for n, line in enumerate(says):
        words(text, (0, 98 + 38 * n), line, 23, (PARCHMENT, PARCHMENT))
    save(f"{ROOM}/job{job}", text)
    pictures[24000 + job] = f"{ROOM}/job{job}@2x.png"
ui_pictures(pictures)

# A die for those who let chance choose their name.
for n, pips in enumerate(([(0, 0)], [(-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)]), 1):
    die = canvas(46, 46)
    for inset, fill in (0, EDGE), (1.5, ((255, 250, 236, 255), (214, 200, 176, 255))):
        mask = Image.new("L", die.size)
        ImageDraw.Draw(mask).rounded_rectangle([v * SCALE for v in (inset, inset, 46 - inset, 46 - inset)], 9 * SCALE, 255)
        paint(die, mask, fill)
    r = 6.5 if len(pips) == 1 else 4
    for x, y in pips:
        ImageDraw.Draw(die).ellipse([v * SCALE for v in (23 + x * 11 - r, 23 + y * 11 - r, 23 + x * 11 + r, 23 + y * 11 + r)],
                                    (190, 52, 40, 255) if len(pips) == 1 else (58, 44, 42, 255))
    save(f"{ROOM}/die{n}", die)

# ---- Names, and what is said about them.

SURNAMES = "李 王 张 林 叶 苏 白 云 萧 沈 慕容 上官 龙"  # the last row of the table, by its first letter, isn't read
MEN = "长风 寒山 无忌 青石 子安 一鸣 破军 随云"
WOMEN = "如月 晚晴 小荷 青瓷 若兰 初雪 灵儿 采薇 红袖 听雨"
table("RoleName.txt", "STRING STRING STRING", *zip_longest(*(names.split() for names in (SURNAMES, MEN, WOMEN)), fillvalue="-1"),
      names="surname man woman")
notices({5: "名字太短了，至少两个汉字或四个字母", 165: "这里不能有空格", 166: "名字中不能有反斜杠"})
boxes(box(20013, "请给角色起个名字。", kind=1),
      box(20087, "确定要删除角色%s吗？删除后不能恢复。", "OnDeleteRole"),
      box(20102, "没有收到角色信息，请重新登录。", "OnBackLogin", kind=1))

# ---- What those get who played before the game was open.

STEPS = (20, 3203, 20), (30, 3204, 20), (40, 1101, 5), (50, 360, 10), (60, 3120, 1), (70, 3130, 1)  # a level, an item, how many
for level, *_ in STEPS:
    badge = canvas(120, 48)
    words(badge, (60, 24), f"{level}级", 34, LIT_GOLD, "mm")
    picture(f"ArtRes/UI/closedbetatest/level_{level}.png", badge.resize((240, 96), Image.Resampling.BOX))
table("ClosedBetaTest.txt", "INT INT INT INT", *((n, *step) for n, step in enumerate(STEPS, 1)), names="id level item count")
