"""The rankings: where each stands and what its columns are; what places in an activity bring."""

from Draw import ui_words
from Write import table

CHARACTER, RIDE, MAGIC_WEAPON, NOTHING = 1, 2, 3, 0
POWER, LEVELS, RIDES, WEALTH, COMPANIONS, PARTNERS, MAGIC = range(1000, 8000, 1000)  # tabs
LISTS = {  # tab, panel, place in the tab, name, the columns behind the name
    1: (POWER, CHARACTER, 1, "战士", "等级 战力 称号"), 2: (POWER, CHARACTER, 2, "法师", "等级 战力 称号"),
    3: (POWER, CHARACTER, 3, "道士", "等级 战力 称号"), 24: (POWER, CHARACTER, 4, "全部", "等级 战力 职业"),
    4: (LEVELS, CHARACTER, 1, "等级", "职业 等级 经验"), 5: (LEVELS, CHARACTER, 2, "杀敌", "职业 等级 杀敌"),
    6: (LEVELS, CHARACTER, 3, "魅力", "职业 等级 魅力"), 7: (LEVELS, CHARACTER, 4, "成就", "职业 等级 点数"),
    11: (RIDES, RIDE, 1, "坐骑", "坐骑 等级 战力"), 9: (RIDES, NOTHING, 2, "骑术", "等级 职业 里程"),
    10: (RIDES, NOTHING, 3, "速度", "等级 职业 速度"),
    8: (WEALTH, CHARACTER, 1, "金币", "职业 等级 金币"), 21: (WEALTH, CHARACTER, 2, "元宝", "等级 职业 元宝"),
    22: (WEALTH, CHARACTER, 3, "鲜花", "等级 职业 鲜花"), 23: (WEALTH, CHARACTER, 4, "慷慨", "等级 职业 红包"),
    12: (COMPANIONS, CHARACTER, 1, "等级", "等级 职业 经验"), 13: (COMPANIONS, CHARACTER, 2, "攻击", "等级 职业 攻击"),
    14: (COMPANIONS, CHARACTER, 3, "防御", "等级 职业 防御"), 15: (COMPANIONS, CHARACTER, 4, "生命", "等级 职业 生命"),
    16: (PARTNERS, CHARACTER, 1, "战士", "转生 等级 战力"), 17: (PARTNERS, CHARACTER, 2, "法师", "转生 等级 战力"),
    18: (PARTNERS, CHARACTER, 3, "道士", "转生 等级 战力"), 20: (PARTNERS, CHARACTER, 4, "技能", "转生 等级 技能"),
    19: (MAGIC, MAGIC_WEAPON, 1, "法宝", "法宝 星级 战力"),
}
table("RankingsMenu.txt", "INT INT INT INT INT STRING STRING STRING STRING",
      *((id, tab, panel, place, 0, "名字", *columns.split()) for id, (tab, panel, place, _, columns) in LISTS.items()),
      names="id tab panel list c5 first second third fourth")
ui_words({33100 + id: name for id, (_, _, _, name, _) in LISTS.items()}, size=22)

CHEST, CARD, RUBY, POTION = 3404, 3403, 360, 3203
table("TinyRankingAward.txt", "INT INT",
      *((activity * 100 + step, item) for activity in range(1, 6)
        for step, item in enumerate((CHEST, CARD, RUBY, 391, POTION, 3204), 1)), names="id item")
table("description.txt", "INT INT STRING",
      (45, 0, "物理攻击 {002+%d}\\n魔法攻击 {002+%d}\\n道术攻击 {002+%d}"), (46, 0, "物理防御 {002+%d}\\n魔法防御 {002+%d}"), names="id c1 text")
