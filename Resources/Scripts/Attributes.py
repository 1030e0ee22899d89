"""What attributes are called, which of them equipment has, and what items ask of who uses them."""

from Write import table

# Each of these is followed by the same in percent.
PAIRED = {1: "生命恢复", 3: "魔法恢复", 5: "生命上限", 7: "魔法上限", 29: "准确", 31: "敏捷"}
RANGES = {9: "物理攻击", 13: "魔法攻击", 17: "道术攻击", 21: "物理防御", 25: "魔法防御"}
for first, name in RANGES.items():
    PAIRED |= {first: f"最小{name}", first + 2: f"最大{name}"}
NAMES = {number + n: name for number, name in PAIRED.items() for n in (0, 1)} | {
    33: "魔法命中", 34: "魔法闪避", 35: "毒物抗性", 36: "毒物恢复", 45: "骑乘速度", 47: "幸运", 49: "移动速度",
    58: "经验加成", 64: "打怪经验", 69: "金币加成", 80: "吸取生命", 83: "反弹伤害", 84: "格挡几率", 95: "掉宝几率",
    96: "坐骑最小攻击", 97: "坐骑最大攻击", 98: "坐骑最小物理防御", 99: "坐骑最大物理防御",
    100: "坐骑最小魔法防御", 101: "坐骑最大魔法防御", 104: "魂石最小攻击", 105: "魂石最大攻击",
    106: "魂石最小物理防御", 107: "魂石最大物理防御", 108: "魂石最小魔法防御", 109: "魂石最大魔法防御",
    110: "神圣伤害", 119: "暴击几率", 121: "伤害减免", 123: "伤害加深", 143: "致命一击", 150: "采集速度",
    158: "荣誉加成", 289: "挂机经验",
}
ABILITIES = {67: "攻击时可能麻痹对手", 86: "死后可以原地复活"}  # they have no amount
rows = {number: f"{name}：" for number, name in NAMES.items()} | ABILITIES
IN_RANGES = {*range(9, 29), *range(96, 102), *range(104, 110)}  # a piece tells the least and the greatest together
table("buffdes.txt", "INT STRING INT",
      *([number * 100 + place, name, 1] for number, name in rows.items() for place in (0, 10, 11)
        if place > 0 or number not in IN_RANGES),
      names="id name shown")

GIVES = {
    3030: [(21, 1), (23, 3), (5, 30)], 3040: [(13, 2), (15, 6), (58, 0.05)], 3050: [(47, 1), (67, 1)],
    3060: [(25, 1), (27, 2), (29, 2)], 3070: [(17, 2), (19, 6), (83, 250)], 3080: [(5, 40), (6, 0.02)],
    3090: [(49, -20), (31, 2)], 3205: [(104, 6), (105, 10)], 360: [(9, 3), (11, 5)],
}
table("ItemStaitcAttrs.txt", "INT INT INT INT FLOAT",
      *([tid * 10000 + n, 0, 0, *line] for tid, lines in GIVES.items() for n, line in enumerate(lines, 1)))

LEVEL, SEX, JOB, RIDING, POWER = 1, 2, 3, 5, 12
ASKS = {
    3010: [(LEVEL, 1)], 3011: [(LEVEL, 40), (JOB, 1), (POWER, 5000)], 3020: [(LEVEL, 1), (SEX, 0)],
    3021: [(LEVEL, 1), (SEX, 1)], 3130: [(LEVEL, 30), (RIDING, 23)], 3205: [(LEVEL, 20)],
    424: [(LEVEL, 7), (JOB, 1)], 430: [(LEVEL, 7), (JOB, 2)], 440: [(LEVEL, 7), (JOB, 3)],
}
table("ItemConds.txt", "INT INT INT INT INT",
      *([tid * 10000 + n, 0, 0, *line] for tid, lines in ASKS.items() for n, line in enumerate(lines, 1)),
      names="id c1 c2 condition value")
