"""Items of every kind that the rules tell apart, their icons, and what equipment gives."""

from PIL import Image, ImageDraw, ImageFilter

from Clay import mix, mould
from Draw import GOLD, SCALE, canvas, save
from Write import picture, sheet, table

SIDE = 64
STEEL = (236, 240, 244, 255), (118, 132, 152, 255)
WOOD = (176, 120, 70, 255), (98, 60, 34, 255)
LEATHER = (150, 92, 56, 255), (80, 46, 30, 255)
CLOTH = (92, 124, 156, 255), (44, 62, 92, 255)
SILK = (214, 96, 88, 255), (130, 40, 48, 255)
JADE = (176, 232, 190, 255), (54, 140, 104, 255)
RUBY = (255, 150, 130, 255), (168, 28, 36, 255)
SAPPHIRE = (160, 206, 255, 255), (38, 84, 170, 255)
PAPER = (246, 232, 198, 255), (206, 176, 124, 255)
INK = (70, 48, 40, 255), (40, 26, 24, 255)
SMOKE = (212, 190, 240, 255), (104, 72, 150, 255)


def area(*points):
    return lambda draw: draw.polygon([(x * SCALE, y * SCALE) for x, y in points], 255)


def stroke(width, *points):
    def draw_it(draw):
        at = [(x * SCALE, y * SCALE) for x, y in points]
        draw.line(at, 255, round(width * SCALE), "curve")
        for x, y in at:
            r = width * SCALE / 2
            draw.ellipse((x - r, y - r, x + r, y + r), 255)
    return draw_it


def ball(x, y, rx, ry=None):
    ry = ry or rx
    return lambda draw: draw.ellipse([v * SCALE for v in (x - rx, y - ry, x + rx, y + ry)], 255)


def hoop(x, y, r, width):
    return lambda draw: draw.ellipse([v * SCALE for v in (x - r, y - r, x + r, y + r)], 0, 255, round(width * SCALE))


def icon(*parts):
    """Parts with their colours, from the back to the front, of the clay that figures and signs are made of."""
    image = canvas(SIDE, SIDE)
    for (light, dark), shape in parts:
        mask = Image.new("L", image.size)
        shape(ImageDraw.Draw(mask))
        around = mask.filter(ImageFilter.GaussianBlur(1.4 * SCALE)).point(lambda v: 255 * (v > 24))
        mould(image, mix(light[:3], dark[:3], 0.3), mask, around, 0.42)
    return image


def both(*points):
    """The same again on the right side."""
    return [*points, *((SIDE - x, y) for x, y in reversed(points))]


def flask(liquid):
    return icon((PAPER, area((26, 8), (38, 8), (38, 26), (26, 26))), (STEEL, ball(32, 40, 18)),
                (liquid, ball(32, 43, 14, 12)), (WOOD, area((25, 5), (39, 5), (37, 13), (27, 13))),
                (PAPER, ball(26, 34, 3, 5)))


def blade(metal, hilt):
    return icon((metal, area((56, 6), (58, 8), (28, 44), (20, 36))), (hilt, stroke(5, (15, 32), (32, 49))),
                (LEATHER, stroke(6, (22, 42), (11, 53))), (GOLD, ball(10, 54, 4.5)))


def book(cover):
    return icon((PAPER, area((14, 14), (52, 10), (54, 52), (16, 56))),
                (cover, area((10, 10), (46, 6), (48, 48), (12, 52))),
                (PAPER, area((20, 14), (30, 13), (31, 38), (21, 39))), (GOLD, stroke(2, (13, 14), (15, 48))))


def robe(cloth):
    return icon((cloth, area(*both((24, 8), (6, 22), (12, 34), (19, 30), (15, 57)))),
                (PAPER, area((26, 8), (38, 8), (32, 24))), (LEATHER, stroke(4, (18, 38), (46, 38))))


def dress(silk):
    return icon((silk, area(*both((25, 8), (8, 24), (14, 34), (22, 28), (10, 57)))),
                (PAPER, area((27, 8), (37, 8), (32, 22))), (GOLD, stroke(3.5, (22, 32), (42, 32))))


ICONS = {
    "sword_wood": blade(WOOD, LEATHER),
    "sword_steel": blade(STEEL, GOLD),
    "robe": robe(CLOTH),
    "dress": dress(SILK),
    "helmet": icon((STEEL, area(*both((32, 8), (18, 14), (11, 28), (11, 50), (22, 54), (22, 36)))),
                   (GOLD, stroke(4, (12, 33), (52, 33))), (SILK, area((29, 3), (35, 3), (37, 18), (27, 18)))),
    "necklace": icon((GOLD, hoop(32, 24, 19, 3.5)), (JADE, ball(32, 48, 9))),
    "medal": icon((SILK, area((20, 5), (44, 5), (37, 30), (27, 30))), (GOLD, ball(32, 42, 16)),
                  (RUBY, ball(32, 42, 9))),
    "bracelet": icon((GOLD, hoop(32, 32, 24, 9)), (JADE, ball(32, 12, 6))),
    "ring": icon((GOLD, hoop(32, 38, 19, 6)), (SAPPHIRE, area((22, 8), (42, 8), (47, 16), (32, 27), (17, 16)))),
    "belt": icon((LEATHER, stroke(13, (7, 26), (20, 36), (44, 36), (57, 26))),
                 (GOLD, area((22, 26), (42, 26), (42, 46), (22, 46))),
                 (LEATHER, area((28, 32), (36, 32), (36, 40), (28, 40)))),
    "boots": icon((LEATHER, area((24, 8), (44, 8), (42, 36), (56, 46), (56, 54), (22, 54))),
                  (GOLD, stroke(4, (24, 15), (43, 15)))),
    "gem_set": icon((GOLD, hoop(32, 32, 25, 5)), (RUBY, ball(32, 32, 16))),
    "ore": icon((STEEL, area((10, 40), (20, 18), (40, 10), (56, 30), (48, 52), (20, 54))),
                (GOLD, area((24, 30), (38, 22), (42, 36), (30, 42)))),
    "cloak": icon((SMOKE, area(*both((26, 8), (14, 18), (8, 56), (22, 51)))), (GOLD, ball(32, 12, 5))),
    "wings": icon((PAPER, area(*both((30, 40), (26, 16), (4, 8), (8, 22), (5, 26), (12, 33), (10, 38), (18, 42),
                                     (18, 48), (28, 50)))),
                  (SAPPHIRE, ball(32, 40, 6, 9))),
    "sword_ghost": blade(SMOKE, JADE),
    "steps": icon((JADE, ball(22, 40, 8, 13)), (JADE, ball(42, 24, 8, 13))),
    "letter": icon((PAPER, area((7, 16), (57, 16), (57, 50), (7, 50))), (PAPER, area((7, 16), (57, 16), (32, 36))),
                   (RUBY, ball(32, 36, 6))),
    "scroll": icon((PAPER, area((14, 12), (50, 12), (50, 52), (14, 52))), (SILK, stroke(7, (11, 12), (53, 12))),
                   (SILK, stroke(7, (11, 52), (53, 52))), (INK, stroke(2, (22, 24), (42, 24))),
                   (INK, stroke(2, (22, 32), (36, 32)))),
    "flask_red": flask(RUBY),
    "flask_blue": flask(SAPPHIRE),
    "soul": icon((SMOKE, area((32, 4), (46, 24), (52, 42), (42, 58), (22, 58), (12, 42), (18, 24))),
                 (PAPER, ball(32, 42, 8, 11))),
    "ruby": icon((RUBY, area((18, 12), (46, 12), (58, 26), (32, 56), (6, 26))),
                 ((PAPER[0], RUBY[0]), area((22, 17), (42, 17), (46, 26), (18, 26)))),
    "silver": icon((STEEL, area((6, 26), (16, 34), (48, 34), (58, 26), (50, 50), (14, 50))),
                   (STEEL, ball(32, 30, 13, 9))),
    "pagoda": icon((JADE, area(*both((14, 56), (18, 42)))), (GOLD, area(*both((10, 44), (24, 32)))),
                   (JADE, area(*both((22, 34), (24, 24)))), (GOLD, area(*both((16, 26), (28, 14)))),
                   (RUBY, ball(32, 9, 5))),
    "bead": icon((SAPPHIRE, ball(32, 32, 22)), (PAPER, ball(25, 23, 5, 4))),
    "book_red": book(SILK),
    "book_blue": book(CLOTH),
    "book_green": book(JADE),
    "pill": icon((GOLD, ball(32, 32, 20)), (PAPER, ball(26, 24, 5, 4))),
    "bag": icon((SILK, area(*both((26, 18), (10, 38), (14, 56)))), (SILK, area(*both((29, 20), (20, 7)))),
                (GOLD, stroke(4, (24, 20), (40, 20)))),
    "robe_mage": robe(SMOKE), "dress_mage": dress(SMOKE), "robe_taoist": robe(PAPER), "dress_taoist": dress(JADE),
    "staff": icon((WOOD, stroke(5, (10, 56), (42, 22))), (GOLD, hoop(46, 18, 11, 4)), (SAPPHIRE, ball(46, 18, 7))),
    "whisk": icon((PAPER, area((36, 14), (52, 10), (58, 26), (44, 58), (38, 40))), (WOOD, stroke(5, (8, 52), (36, 22))),
                  (GOLD, ball(38, 20, 5))),
    "card": icon((GOLD, area((6, 16), (58, 16), (58, 50), (6, 50))),
                 (PAPER, area((12, 22), (52, 22), (52, 44), (12, 44))), (INK, stroke(3, (20, 30), (44, 30))),
                 (INK, stroke(3, (20, 37), (34, 37)))),
    "flask_gold": flask(GOLD),
    "rose": icon((JADE, stroke(4, (32, 30), (30, 58))), (JADE, area((31, 46), (48, 38), (44, 52))),
                 (RUBY, ball(32, 22, 17)), (SILK, ball(27, 19, 8)), (RUBY, ball(33, 20, 5))),
    "balm": icon((SAPPHIRE, area((12, 26), (52, 26), (48, 56), (16, 56))), (PAPER, area((9, 14), (55, 14), (55, 27), (9, 27))),
                 (PAPER, ball(32, 41, 7))),
    "gift": icon((SILK, area((10, 28), (54, 28), (54, 58), (10, 58))), (RUBY, area((6, 20), (58, 20), (58, 31), (6, 31))),
                 (GOLD, area((28, 20), (36, 20), (36, 58), (28, 58))), (GOLD, hoop(23, 13, 8, 4)), (GOLD, hoop(41, 13, 8, 4))),
    "chest": icon((WOOD, area((8, 30), (56, 30), (54, 56), (10, 56))), (WOOD, area((8, 28), (14, 12), (50, 12), (56, 28))),
                  (GOLD, stroke(4, (8, 29), (56, 29))), (GOLD, area((26, 24), (38, 24), (38, 40), (26, 40))),
                  (INK, ball(32, 32, 3))),
    "voucher": icon((RUBY, area((6, 16), (58, 16), (58, 48), (6, 48))), (PAPER, area((10, 20), (42, 20), (42, 44), (10, 44))),
                    (GOLD, ball(26, 32, 8)), (GOLD, stroke(2, (50, 20), (50, 44)))),
}
for name, image in ICONS.items():
    save(f"ArtRes/icon/item/{name}", image)
GROUND = 48  # pixels, on the ground
sheet("ArtRes/icon/item",
      {f"{name}.png": image.resize((GROUND, GROUND), Image.Resampling.BOX) for name, image in ICONS.items()})

PLACE = (80 - SIDE) // 2  # in its cell
numbers = {name: n for n, name in enumerate(ICONS, 1)}
pictures = []
for name, number in numbers.items():
    path = f"ArtRes/icon/item/{name}@2x.png"
    pictures.append([number, path, SIDE, SIDE, PLACE, PLACE, f"{name}.png", 0, 0, 0, 0, path, 0, 0, 0, 0, 0])
table("equip_res.txt", "INT STRING FLOAT FLOAT FLOAT FLOAT STRING INT INT INT INT STRING INT INT INT INT INT", *pictures)

COLUMNS = ("id name kind text look insured icon capacity weight stack c10 price suit job level sex seconds c17 c18 circle "
           "upgrade strong identify c23 gems_active no_warehouse no_trade no_sale no_drop no_split no_quick_sale batch "
           "not_for_heroes lower_suits forge_layout input decompose can_circle tab usable can_circle_too can_strong_too "
           "preview preview_kind")
EQUIPMENT, CONSUMABLE, MATERIAL, OTHER = 1, 2, 3, 4
ANYBODY = 2  # the sex of what both wear
items = []


def item(number, name, kind, text, icon_name, **values):
    row = dict.fromkeys(COLUMNS.split(), 0) | {"weight": 1, "stack": 1, "price": 10, "level": 1, "sex": ANYBODY}
    row |= {"id": number, "name": name, "kind": kind, "text": text, "icon": numbers[icon_name]} | values
    items.append(list(row.values()))


def equipment(number, name, kind, icon_name, **values):
    item(number, name, kind, f"{name}，穿在身上。", icon_name,
         **{"strong": 1, "identify": 1, "can_circle": 1, "insured": 3, "price": 200, "tab": EQUIPMENT, "usable": 1} | values)


equipment(3010, "木剑", 1, "sword_wood", look=1, suit=1)
equipment(3011, "青锋剑", 1, "sword_steel", look=1, level=40, job=1, circle=1, price=5000, suit=2, lower_suits=1)
equipment(3020, "布衣", 2, "robe", look=70, sex=0, suit=1)
equipment(3021, "罗裙", 2, "dress", look=72, sex=1, suit=1)
equipment(3030, "铁盔", 3, "helmet", look=1, suit=1)
equipment(3040, "玉坠", 4, "necklace", suit=1)
equipment(3050, "义士勋章", 5, "medal")
equipment(3060, "金镯", 6, "bracelet", suit=1)
equipment(3070, "蓝玉戒", 7, "ring", suit=1)
equipment(3080, "皮带", 8, "belt", suit=1)
equipment(3090, "皮靴", 9, "boots", suit=1)
equipment(3100, "镶金宝石", 10, "gem_set")
equipment(3110, "矿石", 11, "ore")
equipment(3120, "紫烟披风", 12, "cloak", look=78)
equipment(3130, "白羽", 13, "wings", look=1)
equipment(3140, "幻影剑", 14, "sword_ghost", look=4)
equipment(3150, "青莲足迹", 15, "steps")

# What mages and taoists begin with.
for number, name, kind, icon_name, look, job, sex in (
        (3301, "水晶杖", 1, "staff", 2, 2, ANYBODY), (3302, "紫袍", 2, "robe_mage", 74, 2, 0),
        (3303, "紫罗裙", 2, "dress_mage", 75, 2, 1), (3304, "拂尘", 1, "whisk", 3, 3, ANYBODY),
        (3305, "道袍", 2, "robe_taoist", 76, 3, 0), (3306, "青罗裙", 2, "dress_taoist", 77, 3, 1)):
    equipment(number, name, kind, icon_name, look=look, job=job, sex=sex)

many = {"stack": 99, "tab": CONSUMABLE, "usable": 1}
item(3201, "密信", 101, "村长托你送出的信。", "letter", tab=OTHER, no_sale=1, no_drop=1, no_trade=1)
item(3202, "回城卷", 102, "带你回到村庄。", "scroll", **many)
item(3203, "金创药", 103, "慢慢恢复生命。", "flask_red", **many)
item(3204, "凝神露", 104, "立刻恢复魔法。", "flask_blue", **many)
item(3205, "魂石", 105, "镶入魂石栏，提升攻击。", "soul", tab=OTHER, suit=1)
item(3206, "护体魂石", 105, "镶入魂石栏，提升物理防御。", "bead", tab=OTHER, suit=2)
item(3207, "灵台魂石", 105, "镶入魂石栏，提升魔法防御。", "ruby", tab=OTHER, suit=3)
item(3208, "圆满魂石", 105, "已经圆满，不能再升级。", "gem_set", tab=OTHER, suit=4)
item(360, "红宝石", 107, "可镶嵌在装备上。", "ruby", stack=99, tab=MATERIAL)
item(3214, "碎银", 114, "得到即可卖出。", "silver", stack=99, tab=MATERIAL, price=100)
item(2190, "镇妖塔", 115, "随身法宝。", "pagoda", tab=OTHER, no_sale=1)
item(1777, "灵珠", 116, "嵌入法宝。", "bead", tab=OTHER)
item(1778, "经验珠", 116, "可被其它魔珠吞噬。", "bead", tab=OTHER)
item(424, "战士秘籍", 102, "战士学习技能。", "book_red", job=1, tab=CONSUMABLE, usable=1)
item(430, "法师秘籍", 102, "法师学习技能。", "book_blue", job=2, tab=CONSUMABLE, usable=1)
item(440, "道士秘籍", 102, "道士学习技能。", "book_green", job=3, tab=CONSUMABLE, usable=1)
item(702, "怒气丹", 102, "积满怒气。", "pill", **many)
# What raises skills: of the player one by one, then his ultimate one and that of his rebirths, which each job has; of companions all.
for tid, skill in ((1703, "贯刺"), (1705, "擒拿"), (1706, "裂石"), (1708, "震退"), (1709, "惊雷"), (1710, "空间转移"), (1712, "烈焰阵")):
    item(tid, skill + "心得", 102, "读后提升这个技能。", "scroll", **many)
for job, cover, ultimate, reborn in (1, "book_red", "怒斩", "剑魂"), (2, "book_blue", "怒雷", "法魂"), (3, "book_green", "怒符", "道魂"):
    for level in range(1, 5):
        item(701 + 5 * job + level - 1, f"{ultimate}秘籍·{'一二三四'[level - 1]}", 102, "提升必杀技。", cover, **many | {"job": job})
    for level in range(1, 4):
        item(1742 + 3 * job + level - 1, f"{reborn}真经·{'上中下'[level - 1]}", 102, "转生之后才能读懂。", cover, **many | {"job": job})
item(731, "坐骑丹", 102, "坐骑吃了会长大。", "pill", **many)
item(2331, "飞升丹", 102, "使天马飞得更高。", "bead", **many)
item(830, "英雄经验丹", 102, "使英雄增长经验。", "pill", **many)
item(832, "英雄丹", 102, "提升英雄的技能。", "pill", **many)
item(833, "英雄秘籍", 102, "教会英雄一个技能。", "book_green", **many)
item(11103, "技能石", 102, "升级技能的材料。", "ruby", **many)
item(1101, "锦囊", 102, "打开看看。", "bag", **many)
item(332, "经验葫芦", 102, "装满经验，随时可以取用。", "flask_red", capacity=500000, tab=CONSUMABLE, usable=1)
item(3405, "更名卡", 102, "给自己换一个新名字。", "card", tab=CONSUMABLE, usable=1)
item(3406, "双倍经验卡", 102, "一个时辰内，经验加倍。", "card", **many)
item(391, "超级回城卷", 102, "用尽之前，随时带你回到村庄。", "scroll", capacity=20000, tab=CONSUMABLE, usable=1)
item(704, "夜明珠", 102, "点亮后照你夜行。", "pill", seconds=93600, tab=CONSUMABLE, usable=1)
item(3401, "十级礼包", 102, "升到十级就能打开。", "gift", level=10, tab=CONSUMABLE, usable=1)
item(3402, "四十级礼包", 102, "升到四十级就能打开。", "gift", level=40, tab=CONSUMABLE, usable=1)
item(3403, "代金券", 102, "换一件商城里的宝贝。", "voucher", **many)
item(3404, "百宝匣", 102, "打开后任选一件宝物。", "chest", tab=CONSUMABLE, usable=1)
for tid, name, text, look in (
        (335, "金创药（小）", "恢复一点生命。", "flask_red"), (336, "金创药（中）", "恢复一些生命。", "flask_red"),
        (337, "强效金创药", "恢复许多生命。", "flask_red"), (338, "超级金创药", "恢复大量生命。", "flask_red"),
        (342, "魔法药（小）", "恢复一点魔法。", "flask_blue"), (343, "魔法药（中）", "恢复一些魔法。", "flask_blue"),
        (344, "强效魔法药", "恢复许多魔法。", "flask_blue"), (345, "超级魔法药", "恢复大量魔法。", "flask_blue"),
        (349, "太阳水", "立刻恢复生命和魔法。", "flask_gold"), (350, "强效太阳水", "立刻恢复大量生命和魔法。", "flask_gold"),
        (354, "红玫瑰", "花香使人恢复生命和魔法。", "rose"), (990, "雪霜膏", "清凉的药膏，恢复生命和魔法。", "balm"),
        (991, "强效雪霜膏", "清凉的药膏，恢复大量生命和魔法。", "balm"), (389, "回城卷", "带你回到村庄。", "scroll"),
        (392, "随机传送卷", "带你到附近的任何地方。", "scroll"), (394, "超级随机传送卷", "带你到附近的任何地方，可以多次使用。", "scroll")):
    item(tid, name, 102, text, look, **many)
for tid, name, text, look in ((1953, "疾风符", "飞艇加速。", "scroll"), (1954, "护盾符", "护住飞艇。", "scroll"),
                              (1955, "烟雾弹", "敌人看不见飞艇。", "pill"), (1951, "维修包", "修好飞艇。", "bag"),
                              (1962, "火炮", "飞艇的武器。", "flask_red"), (1963, "连弩", "飞艇的武器，比火炮更快。", "flask_red")):
    item(tid, name, 102, text, look, tab=CONSUMABLE, usable=1)
kinds = {"name": "STRING", "text": "STRING"}
table("ItemTemplate.txt", " ".join(kinds.get(name, "INT") for name in COLUMNS.split()), *items, names=COLUMNS)

# What equipment gives: (attribute, amount) of the plain piece. Each circle and each point of strength adds to it.
PHYSICAL, MOST_PHYSICAL, DEFENCE, MOST_DEFENCE = 9, 11, 21, 23
gives = {
    3010: [(PHYSICAL, 4), (MOST_PHYSICAL, 8)], 3011: [(PHYSICAL, 20), (MOST_PHYSICAL, 36)],
    3020: [(DEFENCE, 2), (MOST_DEFENCE, 5)], 3021: [(DEFENCE, 2), (MOST_DEFENCE, 5)],
}
table("ItemStaitcAttrs.txt", "INT INT INT INT FLOAT",
      *([tid * 10000 + n, 0, 0, *line] for tid, lines in gives.items() for n, line in enumerate(lines, 1)))
table("ItemqualityAttrs.txt", "INT INT INT INT INT INT",
      *([tid * 10000 + circle * 100 + n, 0, 0, 0, attribute, 5 * circle]
        for tid, lines in gives.items() for circle in (1, 2, 3) for n, (attribute, _) in enumerate(lines, 1)))
table("ItemStrongAttr.txt", "INT INT INT INT INT FLOAT",
      *([tid * 100000 + strength * 1000 + attribute, 0, 0, 0, attribute, 2 * strength]
        for tid, lines in gives.items() for strength in range(1, 11) for attribute, _ in lines))
weights = [(job, attribute, weight) for job in range(3) for attribute, weight in
           ((PHYSICAL, 1.5), (MOST_PHYSICAL, 1.5), (DEFENCE, 1.2), (MOST_DEFENCE, 1.2),
            *((other, 1.5) for other in (13, 15, 17, 19)), (25, 1.2), (27, 1.2), (5, 0.2), (29, 2), (31, 2))]
table("power.txt", "INT INT INT FLOAT INT", *([n, *row, 10] for n, row in enumerate(weights, 1)))
