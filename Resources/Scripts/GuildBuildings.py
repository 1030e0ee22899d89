"""What the guild builds: its grounds, what each building asks for, and what it gives."""

from math import cos, pi, sin
from random import Random

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Clay import POINT, Clay, mix
from Draw import written
from Houses import LACQUER, STONE, bush, house, jars, lantern, pine, rock, tree
from Write import ROOT, box, boxes, notices, picture, table, write

FOLDER = "ArtRes/UI/guild"
notices({
    59: "神兽碑的等级还不够",
    71: "今天的探宝次数已经用完了",
    73: "你的贡献不够",
})
boxes(box(20104, "%s？", "OnRaiseGuildBuilding", kind=5),
      box(20061, "只有VIP才能增加挑战次数。", kind=1),
      *(box(20054 + n, f"花费%d行会资金，开启{name}光环吗？", "OnOpenAureole", kind=5, price=3_000)
        for n, name in enumerate(("猛攻", "坚守", "长生", "悟道", "迅捷", "聚宝"), 1)),
      *(box(20122 + n, "花费%d行会资金，为所有成员开启这项福利吗？", "OnOpenFactionWelfare", price=5_000) for n in range(1, 5)))
table("Tooltip.txt", "INT STRING STRING STRING",
      *((id, "2", written(f"tip{id}", text, size=22), text)
        for id, text in {1010: "挑战", 1011: "进入", 1013: "福利", 1014: "探宝"}.items()), names="id look picture label")

# ---- The buildings. What the next step asks for grows with each.

HIGHEST = 20
table("GuildBuidingDesc.txt", "INT STRING",
      (1, "行会大厅"), (2, "行会商店"), (3, "藏宝阁"), (4, "神兽碑"),
      (11, "行会的中心，首领在这里为大家开启福利。\\n"), (21, "其他建筑都不能高过它。\\n"),
      (12, "用贡献换取物品。\\n"), (22, "等级越高，物品越好。\\n"),
      (13, "用贡献探宝，十件宝物等你来拿。\\n"), (23, "等级越高，每天的次数越多。\\n"),
      (14, "召来神兽，独自或者与行会一起挑战。\\n"), (24, "每升一级，多一星神兽。\\n"), names="id text")


def step(level, kind):
    """What raises a building further."""
    last = level == HIGHEST
    return 0, 10 + kind, 20 + kind, 0 if kind == 1 or last else level + 1, 0 if last else 8_000 * (level + 1), 0 if last else 60 * (level + 1)


table("GuildBuiding.txt", "INT" + " INT" * 24,
      *((level, *(value for kind in range(1, 5) for value in step(level, kind))) for level in range(HIGHEST + 1)),
      names="level " + " ".join(f"{name}{kind}" for kind in range(1, 5) for name in ("c", "about", "next", "hall", "cost", "seconds")))

# ---- The shop, expeditions and beasts.

GOODS = ((335, 5, 1), (342, 5, 1), (391, 10, 1), (731, 60, 1), (2331, 120, 4), (3404, 200, 6), (3510, 30, 1), (3511, 40, 2), (3512, 40, 2),
         (3514, 80, 3))
table("FactionShop.txt", "INT" + " INT" * 6, *((tid, 0, price, 0, level, 0, 0) for tid, price, level in GOODS),
      names="item c1 price c3 level c5 c6")
TREASURES = ((335, "金创药", "335,336,337"), (342, "魔法药", "342,343,344"), (360, "红宝石", "360"), (3510, "强化石", "3510"),
             (3512, "鉴定符", "3511,3512,3513"), (731, "坐骑丹", "731,2331"), (3205, "魂石", "3205,3206,3207"), (3514, "灵羽", "3514,3515"),
             (1778, "经验珠", "1777,1778"), (3404, "百宝匣", "3403,3404"))
table("moonitem.txt", "INT INT STRING STRING",
      *((n, tid, f"有机会得到{{007{name}}}", tids) for n, (tid, name, tids) in enumerate(TREASURES)), names="id item tip items")

WOLF, FIRE_WOLF = 3, 31
table("FactionBossInfo.txt", "INT" + " INT" * 11,
      *((n, 0, 0, 0, 0, 0, (WOLF, FIRE_WOLF)[n // 10], 0, 5 + 5 * (n % 10), 20 + 2 * n, 800 + 600 * n, 1_000 + 500 * n) for n in range(20)),
      names="id c1 c2 c3 c4 c5 monster c7 contribution level power money")
EXP, CONTRIBUTION, GUILD_MONEY, COINS = 2, 3, 27, 5
table("FactionBossAward.txt", "INT" + " INT" * 6,
      *((100 * n + k, n, *award, 0, 0) for n in range(20) for k, award in enumerate(
          [(0, EXP, 500 * (n + 1)), (0, CONTRIBUTION, 10 + n), (0, GUILD_MONEY, 100 * (n + 1)), (3510, 0, 1 + n // 4), (3512, 0, 1)][:3 + n % 3])),
      names="id boss item kind amount c5 c6")


def recoloured(name, by, hue):
    """A beast of another colour."""
    sheet = Image.open(ROOT / f"ArtRes/Monster/{name}@2x.png").convert("RGBA")
    grey = sheet.convert("L")
    colours = Image.merge("RGB", [grey.point([round(min(255, v * share)) for v in range(256)]) for share in hue])
    colours.putalpha(sheet.getchannel("A"))
    picture(f"ArtRes/Monster/{by}@2x.png", colours)
    write(f"ArtRes/Monster/{by}@2x.plist", (ROOT / f"ArtRes/Monster/{name}@2x.plist").read_text().replace(f"{name}@2x_", f"{by}@2x_"))


recoloured("wolf", "fire_wolf", (1.9, 0.85, 0.45))
table("npcactor.txt", "INT INT INT STRING INT" + " STRING INT INT" * 5 + " FLOAT INT",
      [FIRE_WOLF, FIRE_WOLF, -1, "ArtRes/Monster", -1, *["fire_wolf@2x", 4, 150], *["fire_wolf@2x", 6, 90], *["fire_wolf@2x", 4, 100] * 2,
       *["fire_wolf@2x", 1, 100], 1.0, 3])
table("MonsterTemplate.txt", "INT INT INT STRING" + " INT" * 21, [FIRE_WOLF, FIRE_WOLF, 0, "赤焰狼王", 2, 0, 0, 40, 0, 600] + [0] * 11 + [30, 0, 8000, 0])


def face(name):
    """The head, out of its first picture."""
    plist = (ROOT / f"ArtRes/Monster/{name}@2x.plist").read_text().split("idle_right_down_0.png")[1]
    x, y, w, h = (round(2 * float(part.split("<")[0])) for part in plist.replace("<real>", "<integer>").split("<integer>")[1:5])
    beast = Image.open(ROOT / f"ArtRes/Monster/{name}@2x.png").convert("RGBA").crop((x, y, x + w, y + h))
    side = max(beast.size)
    whole = Image.new("RGBA", (side, side))
    whole.paste(beast, ((side - w) // 2, (side - h) // 2))
    picture(f"{FOLDER}/{name}@2x.png", whole.resize((176, 176), Image.Resampling.LANCZOS))
    return f"{FOLDER}/{name}@2x.png"


table("BossIcon.txt", "INT STRING", (784, face("wolf")), (807, face("fire_wolf")), names="id picture")

# ---- The grounds, and what stands on them.


def tablet(clay):
    """A stone with a golden claw on it."""
    clay.add(mix(STONE, (90, 86, 110), 0.3), [(-26, -12, 0), (26, -12, 0), (22, 6, 9), (-22, 6, 9)], shade=0.3)
    clay.add(STONE, [(-17, -4, 6), (17, -4, 6), (17, -4, 58), (9, -4, 68), (-9, -4, 68), (-17, -4, 58)], near=10, shade=0.2)
    for x in -7, 0, 7:
        clay.add((240, 186, 82), (2.4, (x * 1.1, -6, 50 - abs(x) * 0.5), 1, (x * 0.6 + 1, -6, 22)), near=20, line=0.5)


def altar(clay):
    """A cauldron on three legs, and what shines over it."""
    for x, y in (-13, -6), (13, -6), (0, 8):
        clay.add((150, 106, 58), (3.4, (x, y, 2), 4, (x * 0.8, y, 18)), near=-y)
    clay.add((196, 146, 74), (18, (0, 0, 24)), near=10, shade=0.4)
    clay.add((238, 186, 82), (3, (-19, -4, 36), 3, (19, -4, 36)), near=20)
    for n in range(7):
        angle = n * 2 * pi / 7
        clay.flat((255, 226, 140, 210), (2.2, (14 * cos(angle), -4, 56 + 10 * sin(angle))), near=30)
    clay.flat((255, 246, 210, 235), (6, (0, -4, 56)), near=31)


def stands(name, wide, high, draw, zoom):
    """On the lower edge of its picture."""
    clay = Clay(700, 700, 0, zoom=zoom)
    draw(clay)
    image = clay.picture()
    image = image.crop(image.getbbox())
    share = min(1, wide * POINT / image.width, high * POINT / image.height)
    image = image.resize((round(image.width * share), round(image.height * share)), Image.Resampling.LANCZOS)
    whole = Image.new("RGBA", (wide * POINT, high * POINT))
    whole.paste(image, ((whole.width - image.width) // 2, whole.height - image.height))
    picture(f"{FOLDER}/{name}@2x.png", whole)


stands("hall", 300, 220, house(150, LACQUER), 2)
stands("shop", 240, 180, house(96, (92, 118, 150)), 2)
stands("treasury", 240, 180, house(100, (214, 158, 70)), 2)
stands("tablet", 110, 130, tablet, 1.8)
stands("altar", 110, 130, altar, 1.9)

W, H = 1240, 480
dice = Random(11)


def clouds(soft):
    small = Image.frombytes("L", (W // soft + 3, H // soft + 3), dice.randbytes((W // soft + 3) * (H // soft + 3)))
    return small.resize((W + 3 * soft, H + 3 * soft), Image.Resampling.BICUBIC).crop((soft, soft, W + soft, H + soft))


ground = Image.new("RGB", (W, H), (128, 172, 92))
for soft, colour in (160, (104, 150, 78)), (40, (150, 190, 104)), (5, (100, 144, 76)):
    ground.paste(colour, (0, 0), clouds(soft).point(lambda v: v // 3))
ways = Image.new("L", (W, H))
draw = ImageDraw.Draw(ways)
for way in ((740, 260, 740, 480), (425, 390, 1060, 390), (425, 350, 425, 390), (1060, 350, 1060, 390)):
    draw.line(way, 255, 56)
draw.ellipse((520, 268, 960, 450), 255)
ways = ways.filter(ImageFilter.GaussianBlur(10)).point(lambda v: max(0, min(255, (v - 100) * 6)))
stones = Image.new("RGB", (W, H), (150, 134, 116))
draw = ImageDraw.Draw(stones)
for y in range(0, H, 17):
    x = -dice.randrange(20)
    while x < W:
        wide = dice.randrange(24, 38)
        draw.rounded_rectangle((x + 1, y + 1, x + wide - 2, y + 14), 4, mix((200, 186, 164), (180, 168, 152), dice.random()))
        x += wide
ground.paste((92, 116, 70), (0, 0), ImageChops.subtract(ways.filter(ImageFilter.MaxFilter(9)), ways).point(lambda v: v // 2))
ground.paste(stones, (0, 0), ways)


def plant(x, y, thing, zoom=1.3):
    shade = Image.new("L", (110, 46))
    ImageDraw.Draw(shade).ellipse((16, 8, 94, 38), 100)
    ground.paste((44, 62, 66), (x - 52, y - 24), shade.filter(ImageFilter.GaussianBlur(4)))
    clay = Clay(160, 260, 0, zoom=zoom)
    thing(clay)
    shown = clay.picture().resize((160, 260), Image.Resampling.LANCZOS)
    ground.paste(shown, (x - 80, y - 130), shown)


trees = [(x + dice.randrange(-18, 18), 50 + dice.randrange(-20, 26), dice.choice((tree(0), tree(0.6), pine, pine)))
         for x in range(20, W, 62) if not 540 < x < 940]
trees += [(x, y, thing) for x, y, thing in ((60, 200, tree(0.4)), (150, 260, pine), (230, 190, tree(1)), (70, 340, pine), (190, 390, tree(0.2)),
                                           (290, 300, rock), (110, 440, bush), (260, 456, rock), (1200, 230, pine), (1206, 340, tree(0.5)))]
trees += [(590, 268, lantern), (890, 268, lantern), (936, 330, jars)]
for x, y, thing in sorted(trees, key=lambda one: one[1]):
    plant(x, y, thing)
picture(f"{FOLDER}/grounds.jpg", ground, quality=90)
