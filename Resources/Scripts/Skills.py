"""The skills of each job, and the round pictures that lie on the wheel."""

from Draw import DULL_GOLD, SCALE, canvas, round_plate, save, sign_picture
from Write import notices, table

STEEL, FLAME, FROST, JADE, DUSK = (((*light, 255), (*deep, 255)) for light, deep in (
    ((122, 132, 148), (58, 64, 80)), ((196, 92, 48), (98, 32, 26)), ((92, 142, 196), (36, 58, 108)),
    ((96, 156, 118), (34, 76, 62)), ((132, 104, 164), (58, 42, 88))))
TARGET, PLACE, HIMSELF = 0, 2, 3  # where they go
PASSIVE = 1

# number, name, picture, its ground, where it goes, milliseconds to cool down, magic, reach, cell of the wheel; and more
SKILLS = (
    (0, "普攻", "fight", STEEL, TARGET, 800, 0, 1, -1, {}),
    (3, "贯刺", "strengthen", STEEL, TARGET, 800, 0, 2, -1, {}),
    (4, "横扫", "refresh", STEEL, TARGET, 800, 0, 1, -1, {}),
    (5, "擒拿", "lock", DUSK, TARGET, 6000, 0, 3, -1, {}),
    (6, "裂石", "forge", FLAME, TARGET, 5000, 8, 2, 5, {"notice": 1}),
    (7, "火弹", "fire", FLAME, TARGET, 1200, 4, 7, 1, {"main": 1, "notice": 1}),
    (8, "震退", "horn", DUSK, HIMSELF, 8000, 5, 1, 3, {"notice": 1}),
    (9, "惊雷", "activity", FROST, TARGET, 1200, 6, 7, 2, {"main": 1, "notice": 1}),
    (10, "空间转移", "gate", DUSK, HIMSELF, 10000, 10, 0, -1, {}),
    (12, "烈焰阵", "boss", FLAME, PLACE, 9000, 12, 7, 3, {"notice": 1}),
    (14, "强身", "heart", JADE, TARGET, 0, 0, 0, -1, {"type": PASSIVE}),
    (20, "灵符", "packet", JADE, TARGET, 1200, 4, 7, 1, {"main": 1, "notice": 1}),
    (46, "挖矿", "pickaxe", STEEL, TARGET, 500, 0, 1, -1, {}),
    (56, "怒斩", "fire", FLAME, TARGET, 1000, 0, 3, -1, {}),
    (57, "怒雷", "fire", FROST, TARGET, 1000, 0, 7, -1, {}),
    (58, "怒符", "fire", JADE, TARGET, 1000, 0, 7, -1, {}),
    (999, "攻击", "fight", STEEL, TARGET, 800, 0, 1, -1, {}),
    (1000, "召唤伙伴", "friends", JADE, HIMSELF, 800, 0, 0, -1, {}),
)


def icon(number, name, ground):
    image = canvas(78, 78)
    image.alpha_composite(round_plate(78, (0, DULL_GOLD), (2, ground)))
    image.alpha_composite(sign_picture(name, 54), (12 * SCALE, 12 * SCALE))
    save(f"ArtRes/icon/skill/{number}", image)
    return f"ArtRes/icon/skill/{number}@2x.png"


def row(number, name, release, cell, type=0, main=0, notice=0):
    """He goes on with what hurts and cools down soon; all else he does once."""
    again = int(release == TARGET and number in (0, 3, 4, 7, 9, 20))
    columns = [0] * 25
    columns[:8] = number, name, 0, type, 0, release, 500, main
    columns[13], columns[14], columns[17], columns[23], columns[24] = again, 1 - again, cell, 1, notice
    return columns


table("skill.txt", "INT STRING" + " INT" * 23,
      *(row(number, name, release, cell, **more) for number, name, _, _, release, _, _, _, cell, more in SKILLS))
table("skill_icon.txt", "INT STRING FLOAT FLOAT STRING",
      *((number, plain, 78, 78, plain) for number, _, name, ground, *_ in SKILLS for plain in [icon(number, name, ground)]))
# His bare hand has no level.
table("skill_level.txt", "INT" + " INT" * 4 + " STRING" + " INT" * 14,
      *([number * 1000 + (number > 0), 0, 0, 0, 0, "", 0, 0, cool_down, number, 0, 0, 0, 0, magic, reach, 0, 0, 0, 0]
        for number, _, _, _, _, cool_down, magic, reach, *_ in SKILLS))

notices({111: "背包里已经没有这件物品", 113: "被动技能不能放到快捷栏", 114: "已恢复普通攻击", 115: "已设为普通攻击",
         116: "活动中不能使用这个技能", 118: "请先放好选中的物品", 119: "请先放好选中的技能", 120: "这里不能使用必杀技",
         253: "自动战斗时不能擒拿"})
