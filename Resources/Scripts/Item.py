"""What everybody knows: what is worn, what is drunk, and the sheet of icons. Other things stand in the scripts of their subjects."""

from Draw import GOLD, save
from ItemKit import (ANYBODY, CLOTH, DEFENCE, INK, JADE, LEATHER, MANY, MATERIAL, MOST_DEFENCE, MOST_PHYSICAL, OTHER, PAPER,
                     PHYSICAL, RUBY, SAPPHIRE, SILK, SMOKE, STEEL, WOOD, area, ball, bead, blade, book, both, dress,
                     equipment, flask, gives, hoop, icon, item, items, on_ground, pagoda, robe, stroke)
from Write import sheet, table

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
    "pagoda": pagoda(),
    "bead": bead(SAPPHIRE),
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
sheet("ArtRes/icon/item", {f"{name}.png": on_ground(image) for name, image in ICONS.items()})

items(
    equipment(3010, "木剑", 1, "sword_wood", look=1, suit=1),
    equipment(3011, "青锋剑", 1, "sword_steel", look=1, level=40, job=1, circle=1, price=5000, suit=2, lower_suits=1, preview=1, preview_kind=1),
    equipment(3020, "布衣", 2, "robe", look=70, sex=0, suit=1),
    equipment(3021, "罗裙", 2, "dress", look=72, sex=1, suit=1),
    equipment(3030, "铁盔", 3, "helmet", look=1, suit=1),
    equipment(3040, "玉坠", 4, "necklace", suit=1),
    equipment(3050, "义士勋章", 5, "medal"),
    equipment(3060, "金镯", 6, "bracelet", suit=1),
    equipment(3070, "蓝玉戒", 7, "ring", suit=1),
    equipment(3080, "皮带", 8, "belt", suit=1),
    equipment(3090, "皮靴", 9, "boots", suit=1),
    equipment(3100, "镶金宝石", 10, "gem_set"),
    equipment(3110, "矿石", 11, "ore"),
    equipment(3120, "紫烟披风", 12, "cloak", look=78),
    equipment(3130, "白羽", 13, "wings", look=1, preview=1, preview_kind=4),
    equipment(3140, "幻影剑", 14, "sword_ghost", look=4),
    equipment(3150, "青莲足迹", 15, "steps"),
    # What mages and taoists begin with.
    *(equipment(number, name, kind, icon, look=look, job=job, sex=sex) for number, name, kind, icon, look, job, sex in (
        (3301, "水晶杖", 1, "staff", 2, 2, ANYBODY), (3302, "紫袍", 2, "robe_mage", 74, 2, 0),
        (3303, "紫罗裙", 2, "dress_mage", 75, 2, 1), (3304, "拂尘", 1, "whisk", 3, 3, ANYBODY),
        (3305, "道袍", 2, "robe_taoist", 76, 3, 0), (3306, "青罗裙", 2, "dress_taoist", 77, 3, 1))))
gives({
    3010: [(PHYSICAL, 4), (MOST_PHYSICAL, 8)], 3011: [(PHYSICAL, 20), (MOST_PHYSICAL, 36)],
    **dict.fromkeys((3020, 3021, 3302, 3303, 3305, 3306), [(DEFENCE, 2), (MOST_DEFENCE, 5)]),
    3301: [(13, 4), (15, 8)], 3304: [(17, 4), (19, 8)],
})

items(
    item(3201, "密信", 101, "村长托你送出的信。", "letter", tab=OTHER, no_sale=1, no_drop=1, no_trade=1),
    item(3202, "回城卷", 102, "带你回到村庄。", "scroll:home", **MANY),
    item(3203, "金创药", 103, "慢慢恢复生命。", "flask_red", **MANY),
    item(3204, "凝神露", 104, "立刻恢复魔法。", "flask_blue", **MANY),
    item(360, "红宝石", 107, "可镶嵌在装备上。", "ruby", stack=99, tab=MATERIAL),
    item(3214, "碎银", 114, "得到即可卖出。", "silver", stack=99, tab=MATERIAL, price=100),
    item(702, "怒气丹", 102, "积满怒气。", "pill:fire", **MANY),
    item(1101, "锦囊", 102, "打开看看。", "bag", **MANY),
    *(item(number, name, 102, text, icon, **MANY) for number, name, text, icon in (
        (335, "金创药（小）", "恢复一点生命。", "flask_red:小"), (336, "金创药（中）", "恢复一些生命。", "flask_red:中"),
        (337, "强效金创药", "恢复许多生命。", "flask_red:强"), (338, "超级金创药", "恢复大量生命。", "flask_red:超"),
        (342, "魔法药（小）", "恢复一点魔法。", "flask_blue:小"), (343, "魔法药（中）", "恢复一些魔法。", "flask_blue:中"),
        (344, "强效魔法药", "恢复许多魔法。", "flask_blue:强"), (345, "超级魔法药", "恢复大量魔法。", "flask_blue:超"),
        (349, "太阳水", "立刻恢复生命和魔法。", "flask_gold"), (350, "强效太阳水", "立刻恢复大量生命和魔法。", "flask_gold:强"),
        (354, "红玫瑰", "花香使人恢复生命和魔法。", "rose"), (990, "雪霜膏", "清凉的药膏，恢复生命和魔法。", "balm"),
        (991, "强效雪霜膏", "清凉的药膏，恢复大量生命和魔法。", "balm:强"), (389, "回城卷", "带你回到村庄。", "scroll:home"),
        (392, "随机传送卷", "带你到附近的任何地方。", "scroll:fly"), (394, "超级随机传送卷", "带你到附近的任何地方，可以多次使用。", "scroll:leap"))))

weights = [(job, attribute, weight) for job in range(3) for attribute, weight in
           ((PHYSICAL, 1.5), (MOST_PHYSICAL, 1.5), (DEFENCE, 1.2), (MOST_DEFENCE, 1.2),
            *((other, 1.5) for other in (13, 15, 17, 19)), (25, 1.2), (27, 1.2), (5, 0.2), (29, 2), (31, 2))]
table("power.txt", "INT INT INT FLOAT INT", *([n, *row, 10] for n, row in enumerate(weights, 1)))
