"""Magic weapons and the beads that they hold."""

from math import pi, sin

from PIL import Image, ImageEnhance

from Draw import PARCHMENT, POINT, SCALE, breathing, canvas, letters, save
from ItemKit import (GOLD, JADE, MATERIAL, OTHER, PAPER, RUBY, SAPPHIRE, SMOKE, WOOD, area, ball, bead, both, icon, icons, item, items,
                     looks, stroke)
from Write import ROOT, box, boxes, notices, sheet, table, ui_pictures


def grows(*attributes):
    """Six factors, for stars or quality and for the level, then what they are for."""
    return [line for attribute in attributes for line in ((0, 0), (0, 200), (0, 800), (0, 1), (0, 50), (0, 950), attribute)]


icons({
    "gourd": icon((SMOKE, ball(32, 44, 17)), (SMOKE, ball(32, 21, 10)), (GOLD, stroke(4, (24, 30), (40, 30))), (WOOD, stroke(4, (32, 11), (38, 4)))),
    "fan": icon((PAPER, area((32, 52), (4, 28), (12, 14), (32, 7), (52, 14), (60, 28))), (JADE, stroke(3, (32, 50), (13, 17))),
                (JADE, stroke(3, (32, 50), (32, 10))), (JADE, stroke(3, (32, 50), (51, 17))), (WOOD, stroke(6, (32, 58), (32, 47)))),
    "star_lamp": icon((GOLD, area(*both((8, 38), (20, 54)))), (GOLD, stroke(5, (20, 59), (44, 59))), (RUBY, area(*both((32, 5), (22, 24), (25, 37)))),
                      (PAPER, ball(32, 29, 4, 6))),
})
WEAPONS = {1713: ("八宝紫金葫芦", "gourd"), 1714: ("潇湘无极扇", "fan"), 1715: ("真武七星灯", "star_lamp")}
BEAD, EXP_BEAD = 1777, 1778
items(*(item(tid, name, 115, "随身法宝。", look, tab=OTHER, usable=1, no_sale=1, preview=tid * 100, preview_kind=5)
        for tid, (name, look) in WEAPONS.items()),
      item(BEAD, "灵珠", 116, "嵌入法宝。", "bead", tab=OTHER), item(EXP_BEAD, "经验珠", 116, "可被其它魔珠吞噬。", "bead:skill", tab=OTHER))
MORE_BEADS = {1780: ("怒涛珠", (11, 30)), 1782: ("磐石珠", (23, 25)), 1784: ("回春珠", (5, 120))}  # and what they give
items(*(item(tid, name, 116, "嵌入法宝。", f"bead:{name[0]}", tab=OTHER) for tid, (name, _) in MORE_BEADS.items()))
table("ClientGlobalParam.txt", "INT INT", (40, EXP_BEAD), names="id value")
lines = {**{tid: grows((9, 30 + 5 * n), (13, 30 + 5 * n), (17, 30 + 5 * n), (21, 15), (25, 15)) for n, tid in enumerate(WEAPONS)}, BEAD: grows((58, 2.5)),
         **{tid: grows(attribute) for tid, (_, attribute) in MORE_BEADS.items()}}
table("ItemStaitcAttrs.txt", "INT INT INT INT FLOAT",
      *([tid * 10000 + n, 0, 0, *line] for tid, rows in lines.items() for n, line in enumerate(rows, 1)))
table("magiclevel.txt", "INT INT", *((level, 100 * level) for level in range(1, 141)), names="level exp")
table("magicbreadexp.txt", "INT INT INT INT",
      *((quality * 100 + level, 0, 0, 50 * quality * level) for quality in range(1, 6) for level in range(1, 21)),
      names="id c1 c2 exp")
QUALITIES = ("000", "普通"), ("002", "优秀"), ("003", "精良"), ("006", "史诗"), ("014", "传说")
table("Item_bead.txt", "INT STRING STRING", *((n, *quality) for n, quality in enumerate(QUALITIES)),
      names="quality colour description")
COLOURS = PAPER, JADE, SAPPHIRE, SMOKE, RUBY  # of these qualities
LOOKS = 17770
icons({f"bead{quality}": bead(colour) for quality, colour in enumerate(COLOURS)})
looks({LOOKS + quality: f"bead{quality}" for quality in range(len(COLOURS))})
table("MagicItem.txt", "INT STRING STRING INT INT INT INT",
      *((tid * 100 + quality, name, text, quality + 1, LOOKS + quality, quality, (500 if tid == EXP_BEAD else 50) * (quality + 1)) for quality in range(5)
        for tid, name, text in ((BEAD, "灵珠", "嵌入法宝。"), (EXP_BEAD, "经验珠", "可被其它魔珠吞噬。"),
                                *((tid, name, "嵌入法宝。") for tid, (name, _) in MORE_BEADS.items()))),
      names="id name text effect icon quality exp")
TEXTS = {44: "{013法宝属性：}\\n   {007物理攻击：+%d}\\n   {007魔法攻击：+%d}\\n   {007道术攻击：+%d}\\n"
             "   {007物理防御：+%d}\\n   {007魔法防御：+%d}\\n|5,\\n"}
table("description.txt", "INT INT STRING", *((n, 0, text) for n, text in TEXTS.items()), names="id c1 text")

# ---- They move: the weapon, whatever its stars, and a bead in the colour of its quality.

FRAMES, STARS = 8, 10


def moves(name, image, side):
    sheet(f"ArtRes/show/{name}@2x", {f"{name}@2x_{n}.png": breathing(image, side, n / FRAMES) for n in range(FRAMES)})
    return 0, "ArtRes/show", f"{name}@2x", FRAMES, 130


PART = "INT INT STRING STRING INT INT"
table("fabao.txt", PART + " INT",
      *((tid * 100 + stars, *seen, number) for number, (tid, (_, look)) in enumerate(WEAPONS.items(), 1)
        for seen in [moves(look, Image.open(ROOT / f"ArtRes/icon/item/{look}@2x.png").convert("RGBA"), 150)] for stars in range(STARS + 1)),
      names="id c1 folder sheet frames time number")
# ---- Out in the world the weapon floats round him.

ABOVE, SMALL = 6, 30  # in a picture on whose middle he stands; it drifts by itself


def floats(name, number):
    image, cells = Image.open(ROOT / f"ArtRes/icon/item/{name}@2x.png").convert("RGBA"), {}
    small = f"small_{name}@2x"  # frames are known by their names alone: the windows' large ones have another
    for n in range(FRAMES):
        whole = Image.new("RGBA", (140 * POINT, 190 * POINT))
        bob = 4 * sin(2 * pi * n / FRAMES)
        whole.alpha_composite(breathing(image, SMALL, n / FRAMES), ((140 - SMALL) // 2 * POINT, round((ABOVE + bob) * POINT)))
        cells[f"{small}_{n}.png"] = whole
    sheet(f"ArtRes/Player/{small}", cells)
    return number, "ArtRes/Player", small, FRAMES, 130, 1


table("fabaoshow.txt", "INT STRING STRING INT INT FLOAT", *(floats(look, number) for number, (_, look) in enumerate(WEAPONS.values(), 1)),
      names="id folder sheet frames time scale")

table("magiceffect.txt", PART,
      *((quality, *moves(f"bead{quality}", bead(colour), 60)) for quality, colour in enumerate(COLOURS, 1)),
      names="id c1 folder sheet frames time")

# ---- The hunting grounds, closed and open.

for level, colour in enumerate(COLOURS, 1):
    ground = canvas(90, 74)
    ground.alpha_composite(bead(colour).resize((34 * SCALE,) * 2), (28 * SCALE, 9 * SCALE))
    ground.alpha_composite(letters([f"{'一二三四五'[level - 1]}级"], 90, 26, 20, (PARCHMENT, PARCHMENT)), (0, 37 * SCALE))
    for number, image in (32100, ImageEnhance.Brightness(ImageEnhance.Color(ground).enhance(0)).enhance(0.85)), (32200, ground):
        save(f"ArtRes/UI/words/{number + level}", image)
        ui_pictures({number + level: f"ArtRes/UI/words/{number + level}@2x.png"})

# ---- What is said, and how the weapon's skills grow.

table("ItemqualityAttrs.txt", "INT INT INT INT INT INT",
      *((tid * 10000 + 100 + n, 0, 0, 0, *line) for tid in WEAPONS for n, line in enumerate(((0, 10), (0, 0), (0, 1000), (5, 40), (58, 50000)), 1)))
notices({85: "四级猎场已经开启，不用再召唤", 86: "法宝上已经嵌满了魔珠", 87: "这颗魔珠已经满级", 88: "请先选择要吞噬的魔珠", 89: "请先选择要升级的魔珠",
         91: "这里没有魔珠", 251: "请先佩戴法宝"})
boxes(box(20163, "确定要删除{002%s}吗？", "OnDeleteBead", kind=5))
table("magicdes.txt", "INT STRING", (1, "{007猎珠}：一级猎场随时开启，好运会打开更高的猎场。"), (2, "{007镶嵌}：法宝上可以嵌入五颗魔珠。"),
      (3, "{007吞噬}：魔珠吞噬其它魔珠会升级，最高二十级。"), (4, "{007经验珠}：不能镶嵌，吞噬它得到的经验最多。"), names="id text")
table("description.txt", "INT INT STRING", (56, 0, "每次培养花费一百金币，一键培养直接升一级。"), names="id c1 text")
table("ClientGlobalParam.txt", "INT INT", (45, 3514), names="id value")

# ---- What new weapons are made of.

MATERIALS = {1766: ("紫金砂", "ore:紫"), 1767: ("百年葫芦藤", "ore:藤"), 1768: ("湘妃竹", "ore:竹"), 1769: ("天蚕丝", "ore:丝"),
             1770: ("玄铁灯芯", "ore:芯"), 1771: ("北斗星砂", "ore:星")}
PRICE, INGOT, USE = 15, 3, 900
GOODS = {tid: 50120 + n for n, tid in enumerate(MATERIALS)}
items(*(item(tid, name, 102, "制作法宝的材料。", look, stack=99, tab=MATERIAL, usable=1) for tid, (name, look) in MATERIALS.items()))
table("item_special.txt", "INT INT STRING INT", *((tid, 1, "OnSpecialItemComposeEquip", 0) for tid in MATERIALS), names="id on callback value")
table("ecshop.txt", "INT" + " INT" * 10, *((good, 0, tid, 0, 0, 0, 0, PRICE * 2, PRICE, INGOT, 1) for tid, good in GOODS.items()),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")
table("EquipStuff.txt", "INT INT", *((USE + n, good) for n, good in enumerate(GOODS.values(), 1)), names="id good")
table("materialsnotice.txt", "INT INT STRING INT STRING INT",
      *((tid, GOODS[tid], name, 0, f"{{002击败首领}}可以得到{name}，{{003商城}}也有出售。", 0) for tid, (name, _) in MATERIALS.items()),
      names="id good name unread ways fast_finish")
notices({90: "请先放入要更换的法宝", 269: "至少要使用一种材料"})
boxes(box(20167, "使用绑定的材料，做出的法宝也会绑定，确定要使用吗？", "OnUseBindMaterial", kind=5))
table("description.txt", "INT INT STRING", (29, 0, "点击魔珠，可以镶嵌、升级或删除。"), (30, 0, "选择法宝，备齐材料就能制作。"),
      (31, 0, "放入背包里的法宝，它会代替佩戴的那件，保留较高的星数。"), names="id c1 text")
