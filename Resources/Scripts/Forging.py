"""Strengthening and forging: the materials, what can become something better, and what is said of it."""

from math import cos, pi, sin

from PIL import Image, ImageDraw

from Draw import DULL_GOLD, LIT_GOLD, POINT, SCALE, breathing, canvas, lines, paint, save, ui_words, written
from ItemKit import (CONSUMABLE, GOLD, INK, JADE, MATERIAL, MOST_PHYSICAL, OTHER, PAPER, PHYSICAL, RUBY, SAPPHIRE, SILK,
                     SMOKE, STEEL, area, ball, both, equipment, gives, icon, icons, item, items, stroke)
from Write import box, boxes, notices, sheet, table, ui_pictures


def charm(colours, *signs):
    return icon((PAPER, area((18, 6), (46, 6), (46, 58), (18, 58))), (colours, stroke(4, (18, 12), (46, 12))), *signs)


icons({
    "anvil_stone": icon((SAPPHIRE, area((20, 10), (44, 10), (56, 32), (40, 56), (20, 54), (8, 30))),
                        (PAPER, area((22, 15), (34, 15), (28, 27), (15, 29)))),
    "charm_shield": charm(JADE, (JADE, area(*both((32, 22), (22, 26), (24, 42), (32, 50))))),
    "charm_eye": charm(RUBY, (RUBY, ball(32, 36, 11, 7)), (INK, ball(32, 36, 4))),
    "washing_sand": icon((JADE, area((10, 50), (32, 16), (54, 50), (44, 57), (20, 57))), (PAPER, ball(26, 42, 3)), (PAPER, ball(36, 36, 3)),
                         (PAPER, ball(40, 48, 3))),
    "charm_lock": charm(GOLD, (GOLD, area((23, 34), (41, 34), (41, 48), (23, 48))), (GOLD, stroke(3, (27, 34), (27, 26), (37, 26), (37, 34)))),
    "feather": icon((PAPER, area((54, 6), (44, 34), (20, 52), (14, 50), (20, 26))), (SAPPHIRE, stroke(3, (50, 12), (8, 58)))),
    "moon_dust": icon((SMOKE, ball(32, 34, 22)), (PAPER, ball(38, 28, 13)), (SMOKE, ball(44, 24, 10))),
    "rise_stone": icon((GOLD, area(*both((32, 6), (12, 30), (22, 30), (22, 56)))), (RUBY, ball(32, 34, 7))),
    "wheel_stone": icon((RUBY, ball(32, 32, 24)), (GOLD, ball(32, 32, 15)), (RUBY, ball(32, 32, 8))),
    "sword_fine": icon((SAPPHIRE, area((56, 6), (58, 8), (28, 44), (20, 36))), (GOLD, stroke(5, (15, 32), (32, 49))),
                       (SILK, stroke(6, (22, 42), (11, 53))), (RUBY, ball(10, 54, 4.5))),
    "strong_card": icon((RUBY, area((6, 14), (58, 14), (58, 52), (6, 52))), (STEEL, area((40, 18), (43, 21), (27, 39), (22, 34))),
                        (GOLD, stroke(4, (19, 31), (30, 42)))),
})

STRENGTHEN, PROTECT, IDENTIFY, WASH, FEATHER, DUST, UPGRADE, FORGE, LOCK = *range(3510, 3518), 279
MATERIALS = (
    (STRENGTHEN, "强化石", "强化装备的材料。", "anvil_stone", 10),
    (PROTECT, "保护符", "有它护着，强化一定成功。", "charm_shield", 60),
    (IDENTIFY, "鉴定符", "找出装备中隐藏的属性。", "charm_eye", 10),
    (WASH, "洗练砂", "洗去装备的鉴定属性，重新鉴定。", "washing_sand", 15),
    (FEATHER, "灵羽", "翅膀和幻武用它提升。", "feather", 12),
    (DUST, "月华粉", "足迹用它提升，五级以上的翅膀也需要它。", "moon_dust", 12),
    (UPGRADE, "进阶石", "把装备升为更好的一件。", "rise_stone", 30),
    (FORGE, "轮回石", "锻造时注入转生之力。", "wheel_stone", 50),
    (LOCK, "锁定符", "洗练时留住一条属性。", "charm_lock", 20),
)
SWORD, FINE_SWORD, STEPS, FINE_STEPS = range(3520, 3524)
CARDS = {1032: 5, 1150: 6, 1151: 7, 1064: 8, 1152: 9, 1031: 10}  # the strength that each gives
KINDS = 1032, 1064, 1031, 1150, 1151, 1152  # in the order of their numbers
items(*(item(tid, name, 102, text, sign, stack=99, tab=MATERIAL) for tid, name, text, sign, _ in MATERIALS),
      equipment(SWORD, "精钢剑", 1, "sword_steel", look=1, level=30, upgrade=1, preview=1, preview_kind=1),
      equipment(FINE_SWORD, "寒铁剑", 1, "sword_fine", look=1, level=35),
      equipment(STEPS, "踏雪足迹(1级)", 15, "steps", upgrade=1, strong=0, preview=80001, preview_kind=6),
      equipment(FINE_STEPS, "踏雪足迹(2级)", 15, "steps", strong=0, preview=80002, preview_kind=6),
      *(item(tid, f"+{level}强化卡", 102, f"把一件装备直接强化到+{level}。", f"strong_card:+{level}", tab=CONSUMABLE, usable=1)
        for tid, level in CARDS.items()))
gives({SWORD: [(PHYSICAL, 12), (MOST_PHYSICAL, 22)], FINE_SWORD: [(PHYSICAL, 16), (MOST_PHYSICAL, 29)]})
table("item_special.txt", "INT INT STRING INT",
      *((tid, 1, "OnSpecialItemStrongCard", kind) for kind, tid in enumerate(KINDS, 1)), names="id on callback value")

# ---- Where materials come from.

INGOT = 3
EXP_CARD, GUILD_TOKEN = 3406, 314
SOLD = {tid: price for tid, *_, price in MATERIALS} | {EXP_CARD: 30}
GOODS = {tid: 50100 + n for n, tid in enumerate(SOLD)}
table("ecshop.txt", "INT" + " INT" * 10, *([GOODS[tid], 0, tid, 0, 0, 0, 0, price * 2, price, INGOT, 1] for tid, price in SOLD.items()),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")
USES = {1: (UPGRADE, STRENGTHEN, DUST), 2: (STRENGTHEN, PROTECT, FEATHER, DUST), 3: (IDENTIFY, WASH, LOCK), 4: (FORGE, STRENGTHEN)}
USES |= {400 + use: sold for use, sold in USES.items()}  # the large window of forging has numbers of its own
USES |= {501: (FEATHER, DUST), **dict.fromkeys((502, 505, 506, 507, 601, 603, 604, 607), (DUST,))}
table("EquipStuff.txt", "INT INT",
      *((use * 100 + n, GOODS[tid]) for use, sold in USES.items() for n, tid in enumerate(sold, 1)), names="id good")
table("materialsnotice.txt", "INT INT STRING INT STRING INT",
      *((tid, GOODS[tid], name, 0, f"{{002击败首领}}和{{002完成每日任务}}可以得到{name}，{{003商城}}也有出售。", 1)
        for tid, name, *_ in MATERIALS),
      (EXP_CARD, GOODS[EXP_CARD], "双倍经验卡", 0, "{002活动}的奖励里常有双倍经验卡，{003商城}也有出售。", 1),
      (GUILD_TOKEN, 50314, "建会令", 0, "有了它才能创建行会，{003商城}里有出售。", 0),
      (315, 0, "行会资金", 0, "成员{002捐献}金币，{002行会任务}也会增加资金。", 0),
      (618, 0, "金币", 0, "{002打怪}、{002完成任务}，或者把不用的东西{002卖给商店}。", 0),
      names="id good name unread ways fast_finish")

# ---- How far it goes.

MOST = 10
table("strongsharp.txt", "INT INT INT INT", *((level, 0, 40 + 20 * level, 30 + 15 * level) for level in range(MOST + 1)),
      names="level unread wings phantom")
FOUND = {5: (20, 200), 9: (1, 12), 11: (2, 20), 21: (1, 8), 23: (2, 14), 29: (1, 10), 31: (1, 10)}
table("MaxSmithAttr.txt", "INT STRING", *((attribute, f"{least}~{most}") for attribute, (least, most) in FOUND.items()),
      names="attribute range")
table("ClientGlobalParam.txt", "INT INT", (19, 7), (20, LOCK), names="id value")  # the fourth line opens; it stays

# ---- What the large window offers: number, name, its rule, and whether it is open.

MAKES = (
    (401, "升级", 6, 1), (402, "强化", 7, 1), (403, "鉴定", 8, 1), (404, "锻造", 9, 1),
    (501, "翅膀", 190, 1), (502, "技能书", 190, 1), (503, "魂石", 191, 1), (504, "融合", 191, 1), (505, "材料", 190, 1), (506, "灵珠", 190, 1),
    (507, "勋章", 190, 1),
    (601, "时装", 72, 1), (602, "足迹", 73, 1), (603, "极品", 74, 1), (604, "强化", 76, 1), (605, "幻武", 192, 1), (606, "魂石", 192, 1),
    (607, "清除", 193, 1),
)
table("EquipForgingTable.txt", "INT STRING INT STRING INT INT",
      *((make, name, make // 100 * 100, written(f"make{make}", name, size=22), rule, is_open) for make, name, rule, is_open in MAKES),
      names="id name tab picture rule open")

LEVEL, KIND = 0, 1
TARGETS = (
    (501, 0, 1, "白羽"), (501, 0, 2, "火羽"), (501, 0, 3, "幽羽"),
    (502, 0, 1, "怒斩秘籍·一"), (502, 0, 2, "怒雷秘籍·一"), (502, 0, 3, "怒符秘籍·一"), (502, 1, 4, "剑魂真经·上"), (502, 1, 5, "法魂真经·上"),
    (503, LEVEL, 2, "二级"), (503, LEVEL, 3, "三级"), (503, KIND, 6, "生命魂石"),
    (504, LEVEL, 1, "一级"), (504, KIND, 8, "融合魂石"),
    (505, 0, 1, "保护符"), (505, 0, 2, "轮回石"), (506, 0, 1, "灵珠"), (507, 0, 1, "义士勋章"),
    (606, 1, 1, "·锐"), (606, 2, 1, "·坚"), (606, 2, 2, "·韧"), (606, 3, 1, "·明"),
)
table("EquipForgingTarget.txt", "INT INT INT INT STRING INT INT", *((n, *target, 0, 1) for n, target in enumerate(TARGETS, 1)),
      names="id make group target name unread open")
STONES = {  # their names, how they begin, kinds, levels
    3541: ("生命魂石·二级", "生命", 6, 2), 3542: ("生命魂石·三级", "生命", 6, 3), 3544: ("融合魂石", "融合", 8, 1),
    3545: ("魂石·锐", "魂石", 1, 3), 3546: ("护体·坚", "护体", 2, 3), 3547: ("护体·韧", "护体", 2, 3), 3548: ("灵台·明", "灵台", 3, 3),
}
table("hunshi.txt", "INT STRING STRING INT INT INT INT",
      *((tid, name, family, kind, 0, 1000, level) for tid, (name, family, kind, level) in STONES.items()),
      names="id name family kind c4 price level")
items(item(3540, "生命魂石·一级", 105, "镶入魂石栏，提升生命。", "soul", tab=OTHER), item(3543, "碎魂", 105, "融合魂石的材料。", "bead", tab=OTHER),
      *(item(tid, name, 105, "镶入魂石栏，提升属性。", "soul", tab=OTHER) for tid, (name, *_) in STONES.items()),
      equipment(3531, "火羽", 13, "wings", look=1, preview=1, preview_kind=4), equipment(3532, "幽羽", 13, "wings", look=1),
      equipment(3533, "青云披风", 12, "cloak", look=78, preview=78, preview_kind=2), equipment(3534, "碧影剑", 14, "sword_ghost", look=4, preview=4, preview_kind=1))

# ---- What goes back: old things of all levels, and one that is good for nothing else.

items(*(equipment(3560 + n, name, kind, f"{icon}:旧", level=level, job=job) for n, (name, kind, icon, level, job) in enumerate((
          ("锈剑", 1, "sword_wood", 46, 1), ("褪色的法袍", 2, "robe_mage", 50, 2), ("旧道袍", 2, "robe_taoist", 55, 3),
          ("裂纹玉坠", 4, "necklace", 62, 0), ("磨损的金镯", 6, "bracelet", 80, 0)))),
      item(3565, "残破的魔器", 113, "没有别的用处，可以回收。", "ore:旧", tab=OTHER, input=1),
      item(3566, "照夜白的缰绳", 102, "看看骑上它的样子。", "bag:ride", tab=OTHER, preview=44, preview_kind=3))

# ---- Footprints in the preview: a lotus opens where a foot was.

for n, colour in enumerate((JADE, SAPPHIRE, RUBY), 1):
    lotus = icon((colour, area(*both((32, 8), (24, 24), (6, 20), (12, 40), (32, 54)))), (PAPER, ball(32, 36, 7)))
    sheet(f"ArtRes/UI/skin/lotus{n}@2x", {f"lotus{n}_{k}.png": breathing(lotus, 48, k / 8) for k in range(8)})
    table("UIEffect.txt", "INT STRING STRING INT INT", (30 + n, f"ArtRes/UI/skin/lotus{n}@2x.plist", f"lotus{n}", 8, 110),
          names="id sheet frame frames milliseconds")

# ---- How success and failure look on the player: sparks fly, or ashes sink.

SIDE, FRAMES = 140, 8


def sparks(time, colours, rises):
    image = canvas(SIDE, SIDE)
    for n in range(12):
        angle, reach = n * pi / 6 + n % 3 * 0.2, (14 + n % 4 * 5) * (0.4 + time)
        x, y = SIDE / 2 + reach * cos(angle), SIDE / 2 + reach * sin(angle) * 0.7 + (-24 if rises else 28) * time
        size = 4.5 * (1 - 0.7 * time)
        fade = tuple((*colour[:3], round(255 * (1 - time) ** 0.5)) for colour in colours)
        mask = Image.new("L", image.size)
        ImageDraw.Draw(mask).ellipse([v * SCALE for v in (x - size, y - size, x + size, y + size)], 255)
        paint(image, mask, fade)
    return image.resize((SIDE * POINT, SIDE * POINT), Image.Resampling.BOX)


for effect, name, colours, rises in (8, "forged", LIT_GOLD, True), (9, "broken", SMOKE, False):
    sheet(f"ArtRes/effect/{name}@2x", {f"{name}@2x_{n}.png": sparks((n + 0.5) / FRAMES, colours, rises) for n in range(FRAMES)})
    table("tousleeffect.txt", "INT INT STRING STRING INT INT INT INT", (effect, 1, "ArtRes/effect", f"{name}@2x", FRAMES, 90, 0, 0))

# ---- What is said.

notices({49: "请先停止一键强化，再关闭窗口", 50: "请先停止一键强化", 51: "这件装备不能再强化了", 92: "商城没有出售这件物品", 83: "请先放入装备", 179: "这种魂石不能置换", 180: "三级以上的魂石才能置换", 181: "没有这么多魂石",
         270: "请输入数量"})
boxes(box(20135, "缺少的材料用元宝补足，立刻完成吗？", "OnEquipOpNotice", kind=5),
      box(20155, "%s", "OnEquipDestroyNotice"))
table("description.txt", "INT INT STRING",
      (6, 0, "{007升级}把装备变成更好的一件，强化等级和鉴定属性都会保留。\\n强化等级不够时，要先强化。"),
      (7, 0, "{007强化}提升装备的基础属性。等级越高，越难成功；使用保护符，一定成功。"),
      (8, 0, "{007鉴定}找出装备中隐藏的属性。\\n全部找到以后可以{007洗练}，换成新的属性；锁定的属性不会改变。"),
      (9, 0, "{007锻造}为装备注入转生之力。\\n需要另一件相同的装备，转生次数不能超过自己。"),
      (14, 0, "{007提升}翅膀要用灵羽。锋芒满了，就升一级。"),
      (17, 0, "不用的装备可以{007回收}，换取经验。\\n等级越高，经验越多。"),
      (38, 0, "{007提升}幻武要用灵羽。锋芒满了，就升一级。"),
      (72, 0, "一件时装的属性转移到另一件。"),
      (73, 0, "高级足迹的本领转移到低级足迹。"),
      (74, 0, "极品属性转移到另一件装备，它必须是四十级以上的。"),
      (76, 0, "强化和鉴定属性转移到另一件装备。"),
      (77, 0, "转移以后，{002%s}会消失。确定要转移吗？"),
      (78, 0, "转移以后，{002%s}的强化和鉴定属性会清空。确定要转移吗？"),
      (190, 0, "选择想要的东西，备齐材料就能合成。"),
      (191, 0, "三颗相同的魂石合为高一级的一颗；不同的可以融合。"),
      (192, 0, "换成另一种，等级不变。"),
      (193, 0, "清除装备的极品属性，以便转移另一个。"),
      (71, 0, "{003%s的规则}"),
      (40, 0, "{007提升}足迹要用月华粉。锋芒满了，就变成下一级的足迹。"),
      names="id c1 text")
for number, name, colour in (27023, "becomes", DULL_GOLD[0]), (27024, "becomes_lit", LIT_GOLD[0]):  # from the piece to what it will be
    arrow = canvas(50, 40)
    lines(arrow, 4, colour, [(6, 20), (42, 20)], [(29, 7), (42, 20), (29, 33)])
    save(f"ArtRes/UI/skin/{name}", arrow)
    ui_pictures({number: f"ArtRes/UI/skin/{name}@2x.png"})
ui_words({27000 + level: f"强化至 +{level}" for level in range(5, MOST + 1)}, colours=LIT_GOLD)
ui_words({27006 + level: f"+{level}" for level in range(5, MOST + 1)}, size=28, colours=LIT_GOLD)
