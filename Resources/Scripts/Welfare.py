"""What the player gets for coming, for being active, and for having been away."""

from Draw import LIT_GOLD, written
from ItemKit import CONSUMABLE, MANY, item, items
from Write import box, boxes, notices, table

POTION, SCROLL, DEW, RUBY, PILL, BALM = 3203, 3202, 3204, 360, 702, 991
SWORDS = {1: 3011, 2: 3301, 3: 3304}  # of each job
EXPERIENCE, COINS, BOUND_INGOTS = 2, 5, 6  # awards that are no items
ANYBODY = -1

written("ready", "可领取", size=20, colours=LIT_GOLD)
written("missed", "已错过", size=20)
written("tomorrow", "明天可领", size=18)

# ---- Experience for his absence. A pill multiplies that of an hour.

PILLS = {478: ("2倍累积经验丹", "二", 10), 479: ("3倍累积经验丹", "三", 20), 480: ("5倍累积经验丹", "五", 50)}
items(*(item(id, name, 102, "领取累积经验时，让一个小时的经验翻倍。", f"pill:{mark}", **MANY) for id, (name, mark, _) in PILLS.items()))
table("item_special.txt", "INT INT STRING INT", *((id, 1, "OnSpecialItemJingYanDan", 0) for id in PILLS), names="id on callback value")
table("ClientGlobalParam.txt", "INT INT", (5, 20), *((62 + n, price) for n, (_, _, price) in enumerate(PILLS.values())), names="id value")
notices({
    98: "达到%d级才能领取累积经验",
    261: "累积不足一小时，不能多倍找回",
})
boxes(box(20162, "还缺少{007%d}个经验丹，现在可领取{007%d}经验。\\n花费{007%d}元宝补足，可领取{007%d}经验。", "OnFindOfflineExp", kind=9, second="用元宝补足"))

# ---- Activity: what one can do for it, and what its points bring.

DAILY, WOLVES, TOWER = 2, 1, 3  # a kind of achievement, and what is counted
HUNT, SIGNED_IN = 331, 147
TOWER_WINDOW, ARENA, EGGS = 130, 88, 192
TO_DO = (  # achievement, name, count, NPC, window
    (SIGNED_IN, "每日签到", 1, "-", 0),
    (HUNT, "打狼", 5, "村长", 0),
    (41, "登塔", 0, "-", TOWER_WINDOW),
    (332, "战力竞技", 3, "-", ARENA),
    (333, "砸金蛋", 1, "-", EGGS),
    (334, "寻宝", 1, "-", 203),
    (335, "幸运抽奖", 1, "-", 169),
    (336, "财神棋盘", 1, "-", 178),
    (337, "世界杯竞猜", 1, "-", 146),
    (338, "看望果娘", 1, "果娘", 0),
)
ALWAYS = ((74, "分身修炼"), (50, "渡劫"), (16, "探望侍女"), (42, "转换职业"), (230, "收集头像"), (57, "佩戴称号"), (231, "排行称号"),
          (167, "炼狱翻牌"), (191, "分享游戏"))  # window, name: no other way leads there, and nothing is counted
table("Daytarge.txt", "INT INT INT INT INT INT STRING INT INT INT STRING INT INT",
      *((n, achievement, 0, 0, 0, 0, name, 0, 1, 0, npc, 0, window) for n, (achievement, name, _, npc, window) in enumerate(TO_DO, 1)),
      *((n, 0, 0, 0, 0, 0, name, 0, 1, 0, "-", 0, window) for n, (window, name) in enumerate(ALWAYS, 50)),
      (99, 339, 0, 0, 0, 0, "还没有开放", 0, 0, 0, "-", 0, 0),
      names="id achievement c2 c3 c4 c5 name c7 listed c9 npc c11 window")
own = [row for row in TO_DO if row[0] != 41]
table("AchieveData.txt", "INT INT STRING INT INT STRING INT INT", *((id, 0, "ZERO", 0, 1, name, 0, DAILY) for id, name, *_ in own),
      names="id c1 text page icon name c6 list")
table("AchieveCondition.txt", "INT INT INT INT", *((id, 0, count, WOLVES if id == HUNT else id) for id, _, count, *_ in own),
      names="id c1 count event")
table("ActvityAward.txt", "INT INT INT INT INT",
      *((10 * tier + n, tier, *award) for tier, awards in enumerate((
          ((EXPERIENCE, 0, 0), (0, POTION, 5)),
          ((COINS, 0, 0), (0, SCROLL, 3), (0, DEW, 5)),
          ((0, RUBY, 1), (0, PILL, 3), (0, POTION, 20)),
          ((BOUND_INGOTS, 0, 0), (0, RUBY, 3), (0, BALM, 1), (0, 480, 1))), 1) for n, award in enumerate(awards)),
      names="id tier award item count")

# ---- Days on which he came. The second and the seventh have something to look at.

days = []


def day_gives(day, item, count=1, sex=ANYBODY, job=0, kind=0):
    days.append((100 * day + len([row for row in days if row[1] == day]), day, item, count, sex, job, kind, 0))


for day in range(1, 11):
    if day == 2:
        for job, sword in SWORDS.items():
            day_gives(day, sword, job=job, kind=1)
    if day == 7:
        day_gives(day, 3130, kind=4)
    for item_ in (POTION, SCROLL, DEW, RUBY, PILL, BALM)[:2 + day % 5]:
        day_gives(day, item_, 1 if item_ == BALM else day)
day_gives(3, 3021, sex=1)
day_gives(3, 3020, sex=0)
table("LoginAward.txt", "INT INT INT INT INT INT INT INT", *days, names="id day item count sex job kind model")

# ---- Wages, and awards for signing in often.

table("Salary.txt", "INT INT" + 16 * " INT",
      *((tier, 0, *[cell for item_ in (POTION, SCROLL, DEW, RUBY, PILL, BALM, 731, 1101)[:3 + tier] for cell in (item_, 1 if item_ == BALM else 2 * tier)],
         *[0] * (2 * (5 - tier))) for tier in range(1, 6)),
      names="id c1 " + " ".join(f"item{n} count{n}" for n in range(1, 9)))
table("description.txt", "INT INT STRING",
      (89, 0, "在线时间越长，俸禄越多。每周一结算，上周的俸禄请在本周内领取。"),
      (90, 0, "{002新服俸禄}　每小时十元宝。"),
      (91, 0, "{002进阶俸禄}　每小时八元宝。"),
      (92, 0, "{002常规俸禄}　每小时六元宝。"), names="id c1 text")

# ---- Gift bags for recharging.

BAGS = 487, 488, 489, 490, 491, 492, 493, 494, 495, 496, 721, 722, 1620, 2190, 2191, 2192
items(*(item(id, f"VIP{level}礼包", 102, "充值达到这一级时送给您的礼包。", f"gift:{level}", tab=CONSUMABLE) for level, id in enumerate(BAGS, 1)))
