"""What is done with things one by one: used, put on, split, dropped; sold, stored and traded out of the small bag."""

from ItemKit import CONSUMABLE, MANY, item, items
from Write import box, boxes, notices, table

notices({
    56: "这件物品已经放入交易",
    122: "物品正在摊位上出售",
    123: "绑定的物品不能存入行会仓库",
    124: "一次最多交易九件物品",
    125: "这件物品不能交易",
    126: "这件物品不能出售",
    127: "这件物品不能存入仓库",
    150: "正在批量使用物品，请稍候",
    151: "需要%d级才能使用",
    152: "这件物品不能直接使用",
    153: "加入行会后才能使用",
    154: "你已经有行会了",
    155: "等级不够，还不能砸金蛋",
    156: "背包空格不够",
    157: "摆摊时不能拆分物品",
    262: "没有合适的物品",
})
boxes(box(20010, "确定要卖掉%s吗？", "OnSellItem"),
      box(20011, "%s可以卖{007%d金币}，确定要卖掉吗？", "OnSellItem"),
      box(20014, "要拆分出多少个？", "OnSplitItem", kind=4, input=(3, 1)),
      box(20169, "佩戴后法宝就会绑定，确定要佩戴吗？", "OnUseMagicWeapon", kind=5))

# How the picker tells of a piece.
table("description.txt", "INT INT STRING",
      (63, 0, "%s\\n{020战力 +%d}"),
      (64, 0, "%s\\n{001战力 %d}"),
      (65, 0, "%s\\n{007战力 %d}"),
      (66, 0, "%s\\n{007%d转　战力 %d}"),
      (67, 0, "%s\\n{007强化 +%d　战力 %d}"),
      (68, 0, "%s\\n{007%d转%d级　战力 %d}"),
      (70, 0, "%s\\n{007%d级}"),
      (75, 0, "%s\\n{007%d级魂石}"),
      names="id c1 text")

table("ClientGlobalParam.txt", "INT INT", (29, 10), (31, 3), (50, 40),
      names="id value")  # the most strength, and circles; what asks for this level is valuable

# Template, whether it counts, the callback with its first value.
table("item_special.txt", "INT INT STRING INT",
      (332, 1, "OnSpecialItemNeedInGot", 5),
      (3405, 1, "OnSpecialItemChangeName", 0),
      (3110, 1, "OnSpecialItemStrongMaterial", 0),
      (3404, 1, "OnSpecialItemTreasureBox", 0),
      names="id on callback value")
table("hunshi.txt", "INT STRING STRING INT INT INT INT", (3205, "魂石", "魂石", 1, 0, 1000, 3),
      names="id name family kind c4 price level")
table("bagshop.txt", "INT INT", *enumerate((3203, 3204, 3202, 350, 702, 1101, 3010, 3030, 3090), 1), names="id item")

items(item(332, "经验葫芦", 102, "装满经验，随时可以取用。", "flask_red:skill", capacity=500000, tab=CONSUMABLE, usable=1),
      item(391, "超级回城卷", 102, "用尽之前，随时带你回到村庄。", "scroll:gate", capacity=20000, tab=CONSUMABLE, usable=1),
      item(704, "九转怒气丹", 102, "积满怒气，要趁新鲜。", "pill:activity", seconds=93600, tab=CONSUMABLE, usable=1),
      item(3403, "代金券", 102, "换一件商城里的宝贝。", "voucher", **MANY),
      item(3404, "百宝匣", 102, "打开后任选一件宝物。", "chest", tab=CONSUMABLE, usable=1),
      item(3405, "更名卡", 102, "给自己换一个新名字。", "card", tab=CONSUMABLE, usable=1),
      item(3406, "双倍经验卡", 102, "一个时辰内，经验加倍。", "card:双", **MANY))
