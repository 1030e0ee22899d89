"""The maps: who stands where in each scene, and what the map windows are drawn with."""

from math import pi, sin
from random import Random

from PIL import Image, ImageDraw, ImageFilter

from Draw import EDGE, LIT_GOLD, POINT, SCALE, canvas, disc, paint, plate, save
from Write import ROOT, notices, picture, sheet, table, ui_pictures

FOLDER = "ArtRes/UI/map"

# ---- Signs on a map.


def dot(side, *layers):
    image = canvas(side, side)
    for inset, colours in layers:
        paint(image, disc(image, inset), colours)
    return image


for name, light, deep in (("npc", (190, 236, 140), (92, 152, 60)), ("gate", (160, 208, 250), (62, 112, 182))):
    save(f"{FOLDER}/{name}", dot(16, (0, EDGE), (1.5, ((*light, 255), (*deep, 255)))))
FRAMES, SIDE = 10, 48  # a ring that grows round the player
frames = {}
for n in range(FRAMES):
    part = n / FRAMES
    image = canvas(SIDE, SIDE)
    inset = 15 - 14 * part
    ring = Image.new("RGBA", image.size)
    paint(ring, disc(ring, inset), ((*LIT_GOLD[0][:3], round(230 * (1 - part))),) * 2)
    paint(ring, disc(ring, inset + 2.5), ((*LIT_GOLD[0][:3], round(70 * (1 - part))),) * 2)
    image.alpha_composite(ring)
    image.alpha_composite(dot(20, (0, EDGE), (1.5, LIT_GOLD), (4, ((236, 92, 66, 255), (168, 40, 32, 255)))),
                          (14 * SCALE, 14 * SCALE))
    frames[f"here_{n}.png"] = image.resize((SIDE * POINT,) * 2, Image.Resampling.BOX)
sheet(f"{FOLDER}/here@2x", frames)
table("UIEffect.txt", "INT STRING STRING INT INT", (45, f"{FOLDER}/here@2x.plist", "here", FRAMES, 90),
      names="id sheet frame frames milliseconds")
boss = Image.open(ROOT / "ArtRes/UI/sign/boss@2x.png")
picture(f"{FOLDER}/boss@2x.png", boss.resize((64, 64), Image.Resampling.LANCZOS))
chosen = plate(88, 74, (0, LIT_GOLD), (2.5, ((0, 0, 0, 0),) * 2), notch=7, margin=(3, 9))
save(f"{FOLDER}/kind", chosen)

# ---- How fast the network answers: waves of a Wi-Fi, bars of a mobile one.

COLOURS = {1: (150, 220, 110), 2: (246, 206, 96), 3: (240, 110, 84)}
for level, colour in COLOURS.items():
    full = 4 - level
    for kind, first in ("wifi", 12000), ("mobile", 13000):
        image = canvas(40, 32)
        draw = ImageDraw.Draw(image)
        for n in range(3):
            ink = (*colour, 255) if n < full else (120, 110, 100, 170)
            for grow, paint_with in (1.2, (*EDGE[0][:3], 255)), (0, ink):
                if kind == "mobile":
                    box = 6 + n * 10 - grow, 20 - n * 7 - grow, 13 + n * 10 + grow, 28 + grow
                    draw.rectangle([v * SCALE for v in box], paint_with)
                else:
                    r = 4 + n * 8 + grow
                    box = 20 - r, 27 - r, 20 + r, 27 + r
                    draw.arc([v * SCALE for v in box], 225, 315, paint_with, round((4.5 + 2 * grow) * SCALE))
        save(f"{FOLDER}/{kind}_{level}", image)
        ui_pictures({first + level: f"{FOLDER}/{kind}_{level}@2x.png"})

# ---- The world: old paper with mountains, woods and a river; its places lie on a way.

W, H = 920, 458
PLACES = [(40, 40), (210, 90), (380, 30), (560, 80), (740, 40), (770, 170), (600, 200), (410, 150), (230, 200), (50, 180),
          (90, 320), (280, 340), (470, 300), (690, 330)]  # as the layout has them
dice = Random(7)
world = Image.new("RGB", (W, H), (214, 190, 146))
grain = Image.effect_noise((W, H), 40).filter(ImageFilter.GaussianBlur(2))
world = Image.composite(Image.new("RGB", (W, H), (226, 204, 162)), world, grain)
stains = Image.effect_noise((W // 24, H // 24), 120).resize((W, H), Image.Resampling.BICUBIC)
world = Image.composite(Image.new("RGB", (W, H), (196, 168, 122)), world, stains.point(lambda v: max(0, v - 130)))
draw = ImageDraw.Draw(world, "RGBA")
INK = 96, 66, 42
river = [(x, 268 + 26 * sin(x / 90) - x * 0.05) for x in range(-10, W + 20, 10)]
draw.line(river, (*INK, 120), 19, "curve")
draw.line(river, (142, 172, 176), 15, "curve")


def free(x, y, room=0):
    return (all(not (px - 24 - room < x < px + 164 + room and py - 16 < H - y < py + 90) for px, py in PLACES)
            and min(abs(y - ry) for rx, ry in river if abs(rx - x) < 12) > 30)


things = []
for _ in range(900):
    x, y = dice.uniform(12, W - 12), dice.uniform(40, H - 8)
    if free(x, y, 6) and all(abs(x - u) > 20 or abs(y - v) > 12 for u, v, _ in things):
        things.append((x, y, "mountain" if sin(x / 130 + 1) + sin(y / 70) > 0.35 else "tree"))
for x, y, kind in sorted(things, key=lambda thing: thing[1]):
    if kind == "mountain":
        w, h = dice.uniform(16, 26), dice.uniform(22, 36)
        draw.polygon([(x - w, y), (x, y - h), (x + w, y)], (188, 158, 112))
        draw.polygon([(x, y - h), (x + w, y), (x + w * 0.1, y)], (150, 118, 80))
        draw.line([(x - w, y), (x, y - h), (x + w, y)], INK, 2, "curve")
    else:
        draw.line([(x, y), (x, y - 6)], INK, 2)
        draw.ellipse((x - 7, y - 20, x + 7, y - 4), (138, 150, 92), INK)
for (ax, ay), (bx, by) in zip(PLACES, PLACES[1:]):
    for n in range(1, 16):
        part = n / 16
        x, y = ax + 70 + (bx - ax) * part, H - (ay + 37 + (by - ay) * part) + 8 * sin(part * pi)
        draw.ellipse((x - 2.5, y - 2.5, x + 2.5, y + 2.5), (150, 52, 36))
picture(f"{FOLDER}/world.jpg", world, quality=88)

# ---- Who is where. The digits behind the first one: quests, trade, storehouse, events, gates.

TOWN, WOOD, DESERT, CAVE, SNOW = 1, 2, 8, 10, 21


def scene(id, name, look):
    warns = int(look == "desert")  # who enters is told that others may attack him
    return id, name, look, f"ArtRes/MiniMap/{look}.jpg", 0, 0, 0, 64, 64, 2304, 1536, *[0] * 12, 1, 0, warns


table("scene_city.txt", "INT STRING STRING STRING" + " INT" * 22,
      scene(WOOD, "青木林", "wood"), scene(DESERT, "黄沙镇", "desert"), scene(121, "龙城", "wood"), scene(CAVE, "石窟", "cave"),
      scene(SNOW, "雪原", "snow"), scene(23, "冰宫", "snow"), scene(4, "矿洞", "cave"), scene(30, "古道", "desert"),
      scene(17, "月牙湖", "wood"), scene(187, "仙岛", "wood"), scene(14, "落日谷", "desert"), scene(28, "幽谷", "cave"),
      scene(202, "天山", "snow"), scene(36, "桃花坡", "wood"), scene(206, "魔王谷", "cave"))
ASKED_FOR = {"杂货商": 10000020, "转生使者": 10000083, "佣兵头领": 10000108}  # a question leads to each
names = "id name npc kinds unread1 unread2 x y"
table("mapNPC.txt", "INT STRING" + " INT" * 6,
      (1000, "村长", 10000001, 110010, 0, 0, 24, 18), (1001, "果娘", 10000004, 101000, 0, 0, 17, 18),
      (1002, "农夫", 10000005, 110000, 0, 0, 11, 32),
      *((WOOD * 1000 + n, name, ASKED_FOR.get(name, 0), kinds, 0, 0, x, y) for n, (name, kinds, x, y) in enumerate((
          ("佣兵头领", 110000, 8, 50), ("药师", 101000, 20, 44), ("青木林守林人", 110010, 32, 30), ("库房", 100100, 40, 46),
          ("杂货商", 101000, 47, 20), ("船夫", 100001, 58, 12), ("转生使者", 100010, 33, 22), ("樵夫", 110000, 27, 56)))),
      names=names)
SOUTH, WEST, EAST = (19, 60), (2, 32), (61, 36)  # gates
GATES = ((TOWN, WOOD, "往青木林", SOUTH), (WOOD, TOWN, "往村庄", WEST), (WOOD, DESERT, "往黄沙镇", EAST), (DESERT, WOOD, "往青木林", WEST),
         (DESERT, SNOW, "往雪原", EAST), (SNOW, DESERT, "往黄沙镇", WEST), (SNOW, CAVE, "往石窟", EAST), (CAVE, SNOW, "往雪原", WEST))
table("mapTelePort.txt", "INT STRING INT INT",
      *((here * 1000 + (place == EAST), name, *place) for here, _, name, place in GATES), names="id name x y")
for city in TOWN, WOOD, DESERT, CAVE, SNOW:
    beside = [there for here, there, *_ in GATES if here == city]
    table("crossmapwalk.txt", "INT" + " INT" * 13, [city, *beside, *[0] * (13 - len(beside))])
table("mapMonster.txt", "INT INT STRING" + " INT" * 5, (2000, 1, "灰狼", 0, 12, 30, 1, 1), (2001, 1, "头狼", 0, 22, 18, 2, 1),
      (2002, 1, "狼王", 0, 50, 40, 3, 1), (2003, 1, "青木妖", 0, 36, 10, 4, 1))
table("mapFont.txt", "INT INT STRING INT INT", (2000, 0, f"{FOLDER}/boss@2x.png", 50, 40), names="id unread picture x y")
table("area.txt", "INT STRING INT", (1, "村庄", 1), (2, "村口", 0), (3, "摆摊区域", 1), names="id name safe")
notices({121: "摆摊时不能自动战斗", 204: "您在新手保护之中，可以安心战斗", 205: "这里可以随意攻击，请小心"})
