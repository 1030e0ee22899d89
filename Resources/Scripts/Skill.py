"""The skills of each job, the round pictures that lie on the wheel, and what one sees of a blow."""

from math import cos, pi, sin

from PIL import Image, ImageFilter

from Draw import DULL_GOLD, POINT, SCALE, canvas, disc, lines, paint, round_plate, save
from ItemKit import CONSUMABLE, MANY, item, items
from Strokes import stroke
from Write import box, boxes, notices, picture, sheet, table, write

STEEL, FLAME, FROST, JADE, DUSK = (((*light, 255), (*deep, 255)) for light, deep in (
    ((122, 132, 148), (58, 64, 80)), ((196, 92, 48), (98, 32, 26)), ((92, 142, 196), (36, 58, 108)),
    ((96, 156, 118), (34, 76, 62)), ((132, 104, 164), (58, 42, 88))))
TARGET, PLACE, HIMSELF = 0, 2, 3  # where they go
PASSIVE = 1

# ---- Sparks fly off whom a skill hits; a ball of light brings it to him.

LIGHTS = {"steel": (255, 246, 214), "flame": (255, 176, 84), "frost": (150, 214, 255), "jade": (160, 244, 190)}
FRAMES = 5
OVER_THEM = 4  # the layer


def glowing(image, colour):
    """In its final size, with a halo."""
    small = image.resize([n * POINT // SCALE for n in image.size], Image.Resampling.BOX)
    halo = Image.new("RGBA", small.size, (*colour, 255))
    halo.putalpha(small.getchannel("A").filter(ImageFilter.GaussianBlur(4 * POINT)))
    return Image.alpha_composite(halo, small)


def sparks(colour, time):
    image = canvas(110, 110)
    near, far = 6 + 26 * time, 20 + 30 * time ** 0.5
    for n in range(9):
        way = 2 * pi * n / 9 + 0.3
        reach = far if n % 2 else far * 0.75
        lines(image, 4.5 * (1 - time) + 0.8, (*colour, round(255 * (1 - time * 0.6))),
              [(55 + near * cos(way), 55 + near * sin(way)), (55 + reach * cos(way), 55 + reach * sin(way))])
    if time < 0.5:
        paint(image, disc(image, 41 + 12 * time), ((255, 255, 255, 255), (*colour, 220)))
    return glowing(image, colour)


def ball(colour, time):
    image = canvas(60, 60)
    paint(image, disc(image, 17 + 2 * sin(2 * pi * time)), ((*colour, 230), (*colour, 255)))
    paint(image, disc(image, 23), ((255, 255, 255, 255),) * 2)
    return glowing(image, colour)


effects = []
for n, (name, colour) in enumerate(LIGHTS.items(), 1):
    for first, what, draw in (100, "sparks", sparks), (200, "ball", ball):
        frame = f"{what}_{name}@2x"
        sheet(f"ArtRes/effect/{frame}", {f"{frame}_{i}.png": draw(colour, i / FRAMES) for i in range(FRAMES)})
        effects.append((first + n, 0, 0, -1, f"ArtRes/effect/{frame}.plist", frame, FRAMES, 70, 50, 25, 0, 0, first + n if draw is sparks else -1, OVER_THEM, 0))
table("Effect.txt", "INT INT INT INT STRING STRING INT INT FLOAT FLOAT FLOAT FLOAT INT INT INT", *effects)
# ---- Rage flies to him from whom he has struck down.

glow = Image.radial_gradient("L").resize((32, 32)).point(lambda v: max(0, 255 - 2 * v))
picture("ArtRes/effect/glow.png", Image.merge("RGBA", (*[Image.new("L", glow.size, 255)] * 3, glow)))
RAGE = {"picture": "glow.png", "count": 60, "seconds": -1, "life": 0.45, "lifeVar": 0.15, "angleVar": 180, "speed": 14, "speedVar": 8, "areaX": 4,
        "areaY": 4, "startSize": 26, "endSize": 4, "startColor": "255,130,60,230", "endColor": "210,24,16,0", "additive": 0}
write("ArtRes/effect/rage.plist", '<?xml version="1.0" encoding="UTF-8"?>\n<plist><dict>\n'
      + "".join(f"<key>{key}</key><string>{value}</string>\n" for key, value in RAGE.items()) + "</dict></plist>\n")
table("Particle.txt", "INT STRING" + " INT" * 5, (1, "ArtRes/effect/rage.plist", *[0] * 5))

table("skillsound.txt", "INT STRING STRING",
      *((n, "Sound", f"{name}.wav") for n, name in enumerate(("arms", "burst", "frost", "spell"), 101)), names="id folder file")
HITS = {id(ground): n for n, ground in enumerate((STEEL, FLAME, FROST, JADE), 101)}
FAR = 5  # tiles: from here on something flies

# number, name, picture, its ground, where it goes, milliseconds to cool down, magic, reach, cell of the wheel; and more
SKILLS = (
    (0, "普攻", "strike", STEEL, TARGET, 800, 0, 1, -1, {}),
    (3, "贯刺", "thrust", STEEL, TARGET, 800, 0, 2, -1, {}),
    (4, "横扫", "sweep", STEEL, TARGET, 800, 0, 1, -1, {}),
    (5, "擒拿", "grasp", DUSK, TARGET, 6000, 0, 3, -1, {}),
    (6, "裂石", "quake", FLAME, TARGET, 5000, 8, 2, 5, {"notice": 1}),
    (7, "火弹", "fireball", FLAME, TARGET, 1200, 4, 7, 1, {"main": 1, "notice": 1}),
    (8, "震退", "push", DUSK, HIMSELF, 8000, 5, 1, 3, {"notice": 1}),
    (9, "惊雷", "thunder", FROST, TARGET, 1200, 6, 7, 2, {"main": 1, "notice": 1}),
    (10, "空间转移", "leap", DUSK, HIMSELF, 10000, 10, 0, -1, {}),
    (12, "烈焰阵", "blaze", FLAME, PLACE, 9000, 12, 7, 3, {"notice": 1}),
    (14, "强身", "arm", JADE, TARGET, 0, 0, 0, -1, {"type": PASSIVE}),
    (20, "灵符", "talisman", JADE, TARGET, 1200, 4, 7, 1, {"main": 1, "notice": 1}),
    (46, "挖矿", "pickaxe", STEEL, TARGET, 500, 0, 1, -1, {}),
    (56, "怒斩", "rage_sword", FLAME, TARGET, 1000, 0, 3, -1, {"rage": 100}),
    (57, "怒雷", "rage_bolt", FROST, TARGET, 1000, 0, 7, -1, {"rage": 100}),
    (58, "怒符", "rage_paper", JADE, TARGET, 1000, 0, 7, -1, {"rage": 100}),
    (159, "剑魂", "soul_sword", STEEL, TARGET, 0, 0, 0, -1, {"type": PASSIVE}),
    (160, "法魂", "soul_orb", FROST, TARGET, 0, 0, 0, -1, {"type": PASSIVE}),
    (161, "道魂", "soul_tao", JADE, TARGET, 0, 0, 0, -1, {"type": PASSIVE}),
    (999, "攻击", "strike", STEEL, TARGET, 800, 0, 1, -1, {}),
    (1000, "召唤英雄", "summon", JADE, HIMSELF, 800, 0, 0, -1, {}),
)
# Companions learn these out of a book that the game store sells.
BOOK = 833, 50011  # and the good
COMPANIONS = [(number, name, sign, ground, TARGET, 5000, 5, 5, -1, {"book": BOOK}) for number, name, sign, ground in (
    (80, "开山斩", "axe", FLAME), (81, "铁壁", "wall", STEEL), (82, "旋风", "whirl", STEEL), (83, "怒吼", "roar", DUSK),
    (84, "火球", "burst", FLAME), (85, "冰箭", "ice", FROST), (86, "雷网", "net", FROST), (87, "法盾", "bubble", DUSK),
    (88, "灵火符", "burning_paper", FLAME), (89, "治愈", "heal", JADE), (90, "毒雾", "poison", JADE), (91, "护身符", "amulet", JADE),
    (92, "疾行", "haste", DUSK), (93, "强体", "life", FLAME), (94, "洞察", "insight", FROST), (137, "合击", "together", DUSK))]

# What a skill does, with its amount at each level. Experience raises it, or an item with its number and 1700.
HURTS = "造成%d%%伤害"
GROWTH = {
    3: ("刺穿面前两格的敌人，" + HURTS, (110, 125, 140)), 4: ("横扫身边的敌人，" + HURTS, (80, 90, 100)),
    5: ("擒住敌人，他%d秒不能动弹", (1, 2, 3)), 6: ("震裂地面，" + HURTS, (130, 150, 170)),
    7: ("掷出火弹，" + HURTS, (110, 125, 140)), 8: ("把身边的敌人震退%d格", (1, 2)), 9: ("召来惊雷，" + HURTS, (130, 150, 170)),
    10: ("瞬间移到%d格之外", (5, 7, 9)), 12: ("点燃一片土地，每秒" + HURTS, (40, 50, 60)), 14: ("生命上限提高%d点", (100,)),
    20: ("掷出灵符，" + HURTS, (110, 125, 140)),
    **dict.fromkeys((56, 57, 58), ("怒气一发，" + HURTS, (300, 350, 400, 450, 500))),
    **dict.fromkeys((159, 160, 161), ("所有攻击提高%d%%，转生之人才能领悟", (5, 8, 12))),
    **{number: (name + "的威力为%d%%", (100, 120, 140)) for number, name, *_ in COMPANIONS},
}
BY_ITEM = 3, 5, 6, 8, 9, 10, 12
REBORN = 159, 160, 161
table("RoleSkill.txt", "INT INT", *((job, skill) for job, skills in (
    (1, (56, 3, 4, 5, 6, 8, 10, 14, 159)), (2, (57, 7, 9, 12, 5, 10, 160)), (3, (58, 20, 5, 10, 161))) for skill in skills),
    names="job skill")


def icon(number, name, ground):
    image = canvas(78, 78)
    image.alpha_composite(round_plate(78, (0, DULL_GOLD), (2, ground)))
    image.alpha_composite(stroke(name, 62), (8 * SCALE, 8 * SCALE))
    save(f"ArtRes/icon/skill/{number}", image)
    return f"ArtRes/icon/skill/{number}@2x.png"


def row(number, name, ground, release, reach, cell, type=0, main=0, notice=0, rage=0, book=(0, 0)):
    """He goes on with what hurts and cools down soon; all else he does once."""
    again = int(release == TARGET and number in (0, 3, 4, 7, 9, 20))
    columns = [0] * 25
    columns[:8] = number, name, 0, type, 0, release, 500, main
    columns[11:13] = book
    columns[13], columns[14], columns[17], columns[23], columns[24] = again, 1 - again, cell, 1, notice
    columns[18] = 25 if again else 100  # percent: the ground trembles
    if release == TARGET and id(ground) in HITS:
        columns[22] = HITS[id(ground)]
        if reach >= FAR:
            columns[20], columns[21] = 3, columns[22] + 100
    return columns


def levels(number, cool_down, magic, reach, rage=0, **_):
    """A bare hand has none."""
    text, amounts = GROWTH.get(number, ("", (0,)))
    for level, amount in enumerate(amounts, 1):
        item = 1700 + number if number in BY_ITEM else 0
        need = 10 * level + (35 if number == 6 else 0)
        yield (number * 1000 + level * (number > 0), 0, 0, 0, 0, text % amount if text else "", 0, 0, cool_down, number, 0,
               50 * level, need, level if number in REBORN else 0, magic * (level + 3) // 4, reach, rage, 0, item, 0)


ALL = SKILLS + tuple(COMPANIONS)
table("skill.txt", "INT STRING" + " INT" * 23,
      *(row(number, name, ground, release, reach, cell, **more)
        for number, name, _, ground, release, _, _, reach, cell, more in ALL))
table("skill_icon.txt", "INT STRING FLOAT FLOAT STRING",
      *((number, plain, 62, 62, plain) for number, _, name, ground, *_ in ALL for plain in [icon(number, name, ground)]))
table("skill_level.txt", "INT" + " INT" * 4 + " STRING" + " INT" * 14,
      *(line for number, _, _, _, _, cool_down, magic, reach, _, more in ALL
        for line in levels(number, cool_down, magic, reach, **more)))

notices({81: "您还没有英雄", 111: "背包里已经没有这件物品", 113: "被动技能不能放到快捷栏", 114: "已恢复普通攻击", 115: "已设为普通攻击",
         116: "护送途中不能使用这个技能", 118: "请先放好选中的物品", 119: "请先放好选中的技能", 120: "这里不能使用必杀技",
         210: "转生之后才能领悟", 253: "自动战斗时不能擒拿"})
boxes(box(20138, "没有技能心得，花费{007%d元宝}提升技能吗？", "OnSkill_Upgrade_By_YB", kind=5))

# ---- What raises skills: of the player one by one, then his ultimate one and that of his rebirths, which each job has.

items(item(424, "战士秘籍", 102, "战士学习技能。", "book_red", job=1, tab=CONSUMABLE, usable=1),
      item(430, "法师秘籍", 102, "法师学习技能。", "book_blue", job=2, tab=CONSUMABLE, usable=1),
      item(440, "道士秘籍", 102, "道士学习技能。", "book_green", job=3, tab=CONSUMABLE, usable=1),
      item(11103, "技能石", 102, "升级技能的材料。", "ruby", **MANY),
      *(item(1700 + number, name + "心得", 102, "读后提升这个技能。", f"scroll:{sign}", **MANY) for number, name, sign, *_ in SKILLS if number in BY_ITEM))
for job, cover, ultimate, reborn in (1, "book_red", "怒斩", "剑魂"), (2, "book_blue", "怒雷", "法魂"), (3, "book_green", "怒符", "道魂"):
    items(*(item(701 + 5 * job + n, f"{ultimate}秘籍·{level}", 102, "提升必杀技。", f"{cover}:{level}", **MANY | {"job": job})
            for n, level in enumerate("一二三四")),
          *(item(1742 + 3 * job + n, f"{reborn}真经·{level}", 102, "转生之后才能读懂。", f"{cover}:{level}", **MANY | {"job": job})
            for n, level in enumerate("上中下")))
