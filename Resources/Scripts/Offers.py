"""What offers itself: the packages of newcomers and what they hold, and the books of skills."""

from ItemKit import CONSUMABLE, item, items
from Write import notices, table

EVERYBODY, WARRIOR, MAGE, TAOIST = range(4)
# Item, how many, for which job. What only men or women wear, others don't see.
PACKAGES = {
    3401: (10, [(3203, 20, EVERYBODY), (3204, 20, EVERYBODY), (3020, 1, WARRIOR), (3021, 1, WARRIOR), (3301, 1, MAGE),
                (3304, 1, TAOIST), (1101, 5, EVERYBODY)]),
    3402: (40, [(3011, 1, WARRIOR), (3301, 1, MAGE), (3304, 1, TAOIST), (3070, 1, EVERYBODY), (3060, 1, EVERYBODY),
                (3120, 1, EVERYBODY), (3130, 1, EVERYBODY), (360, 20, EVERYBODY), (702, 10, EVERYBODY)]),
}
table("NoobGift.txt", "INT INT INT", *((n, tid, level) for n, (tid, (level, _)) in enumerate(PACKAGES.items(), 1)),
      names="id item level")
table("ItemStaitcAttrs.txt", "INT INT INT INT FLOAT",
      *((tid * 10000 + n, 0, 0, 0, number) for tid, (_, gifts) in PACKAGES.items()
        for n, number in enumerate((number for gift in gifts for number in gift), 1)))
table("SkillBook.txt", "INT INT INT", (424, 0, 6), (430, 0, 12), (440, 0, 20), names="id c1 skill")
notices({164: "请先选择一件商品"})

items(item(3401, "十级礼包", 102, "升到十级就能打开。", "gift", level=10, tab=CONSUMABLE, usable=1),
      item(3402, "四十级礼包", 102, "升到四十级就能打开。", "gift", level=40, tab=CONSUMABLE, usable=1))
