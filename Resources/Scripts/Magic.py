"""Magic weapons and the beads that they hold."""

from Draw import breathing
from ItemKit import JADE, OTHER, PAPER, RUBY, SAPPHIRE, SMOKE, bead, item, items, pagoda
from Write import box, boxes, notices, sheet, table


def grows(*attributes):
    """Six factors, for stars or quality and for the level, then what they are for."""
    return [line for attribute in attributes for line in ((0, 0), (0, 200), (0, 800), (0, 1), (0, 50), (0, 950), attribute)]


WEAPON, BEAD, EXP_BEAD = 2190, 1777, 1778
items(item(WEAPON, "镇妖塔", 115, "随身法宝。", "pagoda", tab=OTHER, no_sale=1, preview=WEAPON * 100, preview_kind=5), item(BEAD, "灵珠", 116, "嵌入法宝。", "bead", tab=OTHER),
      item(EXP_BEAD, "经验珠", 116, "可被其它魔珠吞噬。", "bead:skill", tab=OTHER))
MORE_BEADS = {1780: ("怒涛珠", (11, 30)), 1782: ("磐石珠", (23, 25)), 1784: ("回春珠", (5, 120))}  # and what they give
items(*(item(tid, name, 116, "嵌入法宝。", f"bead:{name[0]}", tab=OTHER) for tid, (name, _) in MORE_BEADS.items()))
table("ClientGlobalParam.txt", "INT INT", (40, EXP_BEAD), names="id value")
lines = {WEAPON: grows((9, 30), (13, 30), (17, 30), (21, 15), (25, 15)), BEAD: grows((58, 2.5)),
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
table("MagicItem.txt", "INT STRING STRING INT INT INT INT",
      *((tid * 100 + quality, name, text, quality + 1, tid, quality, (500 if tid == EXP_BEAD else 50) * (quality + 1)) for quality in range(5)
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
tower = moves("pagoda", pagoda(), 150)
table("fabao.txt", PART, *((WEAPON * 100 + stars, *tower) for stars in range(STARS + 1)), names="id c1 folder sheet frames time")
table("magiceffect.txt", PART,
      *((quality, *moves(f"bead{quality}", bead(colour), 60)) for quality, colour in enumerate((PAPER, JADE, SAPPHIRE, SMOKE, RUBY), 1)),
      names="id c1 folder sheet frames time")

# ---- What is said, and how the weapon's skills grow.

table("ItemqualityAttrs.txt", "INT INT INT INT INT INT",
      *((WEAPON * 10000 + 100 + n, 0, 0, 0, *line) for n, line in enumerate(((0, 10), (0, 0), (0, 1000), (5, 40), (58, 50000)), 1)))
notices({85: "四级猎场已经开启，不用再召唤", 86: "法宝上已经嵌满了魔珠", 87: "这颗魔珠已经满级", 88: "请先选择要吞噬的魔珠", 89: "请先选择要升级的魔珠",
         91: "这里没有魔珠", 251: "请先佩戴法宝"})
boxes(box(20163, "确定要删除{002%s}吗？", "OnDeleteBead", kind=5, second="不再提示"))
table("magicdes.txt", "INT STRING", (1, "{007猎珠}：一级猎场随时开启，好运会打开更高的猎场。"), (2, "{007镶嵌}：法宝上可以嵌入五颗魔珠。"),
      (3, "{007吞噬}：魔珠吞噬其它魔珠会升级，最高二十级。"), (4, "{007经验珠}：不能镶嵌，吞噬它得到的经验最多。"), names="id text")
table("description.txt", "INT INT STRING", (56, 0, "每次培养花费一百金币，一键培养直接升一级。"), names="id c1 text")
table("ClientGlobalParam.txt", "INT INT", (45, 3514), names="id value")
