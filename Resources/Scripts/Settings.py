"""The player's settings: what heroes drink and flee with, and the skills that each job uses by itself."""

from Draw import DULL_GOLD, PARCHMENT, SCALE, canvas, round_plate, save, sign_picture, words
from Write import box, boxes, notices, table, ui_pictures

SCROLLS = (389, "回城卷"), (392, "随机传送卷"), (391, "超级回城卷"), (394, "超级随机传送卷")
WATERS = (349, "太阳水"), (350, "强效太阳水")
BALMS = *WATERS, (354, "红玫瑰"), (990, "雪霜膏"), (991, "强效雪霜膏")
WOUNDS = (338, "超级金创药"), (337, "强效金创药"), (336, "金创药（中）"), (335, "金创药（小）")
MAGIC = (345, "超级魔法药"), (344, "强效魔法药"), (343, "魔法药（中）"), (342, "魔法药（小）")
# The lists of the ten rules: the hero's own six and those of his companions.
lists = SCROLLS, SCROLLS, WATERS, WOUNDS[:1], WATERS, MAGIC[:1], BALMS, WOUNDS, BALMS, MAGIC
table("SystemSetItem.txt", "INT STRING INT",
      *((rule * 100 + place, name, item) for rule, choices in enumerate(lists, 1)
        for place, (item, name) in enumerate(choices, 1)), names="id name item")

notices({211: "前面没有别的物品了", 212: "后面没有别的物品了"})
boxes(box(20154, "所有设置都会恢复默认，确定吗？", "OnRemoveSystemNotice", kind=5))

# Words of switches whose meaning is the job's; they stand beside the tick.
for number, text in {37001: "自动烈火", 37002: "自动剑魂", 37003: "自动护盾", 37004: "自动魔盾", 37005: "自动震退",
                     37006: "自动召唤", 37007: "自动隐身", 37008: "自动防御"}.items():
    image = canvas(250, 74)
    words(image, (66, 37), text, 22, (PARCHMENT, PARCHMENT))
    save(f"ArtRes/UI/settings/{number}", image)
    ui_pictures({number: f"ArtRes/UI/settings/{number}@2x.png"})

STEEL, FLAME, FROST, JADE = (((*light, 255), (*deep, 255)) for light, deep in (
    ((122, 132, 148), (58, 64, 80)), ((196, 92, 48), (98, 32, 26)), ((92, 142, 196), (36, 58, 108)),
    ((96, 156, 118), (34, 76, 62))))
for number, (sign, ground) in enumerate((("fight", STEEL), ("refresh", STEEL), ("fire", FLAME), ("activity", FROST),
                                         ("boss", FLAME), ("wheel", FROST), ("potion", JADE), ("packet", JADE)), 38001):
    image = canvas(55, 55)
    image.alpha_composite(round_plate(55, (0, DULL_GOLD), (2, ground)))
    image.alpha_composite(sign_picture(sign, 37), (9 * SCALE, 9 * SCALE))
    save(f"ArtRes/UI/settings/{number}", image)
    ui_pictures({number: f"ArtRes/UI/settings/{number}@2x.png"})
