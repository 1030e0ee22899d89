"""The flash sale: its entries, and the token that they ask for."""

from ItemKit import GOLD, INK, MANY, RUBY, SILK, area, ball, hoop, icon, icons, item, items, stroke
from Write import table

icons({"sale_token": icon((GOLD, hoop(32, 9, 7, 3)), (SILK, area((18, 14), (46, 14), (50, 50), (32, 60), (14, 50))),
                          (GOLD, stroke(3, (22, 20), (42, 20), (45, 47), (32, 54), (19, 47), (22, 20))), (RUBY, ball(32, 36, 8)),
                          (INK, stroke(3, (32, 31), (32, 41))))})
items(item(817, "抢购令", 102, "限时抢购时用它换取奖励。", "sale_token", **MANY))
table("item_special.txt", "INT INT STRING INT", (817, 1, "OnSpecialItemLanRen", 0), names="id on callback value")
REWARDS = ("经验", "skill"), ("金币", "money"), ("元宝", "ingot")
table("SecKill.txt", "INT INT INT STRING STRING",
      *((3 * size + n, 0, 0, f"{word}{name}", f"ArtRes/UI/sign/{sign}@2x.png")
        for size, word in enumerate(("小份", "中份", "大份", "豪华", "至尊")) for n, (name, sign) in enumerate(REWARDS, 1)),
      names="id c1 c2 name picture")
