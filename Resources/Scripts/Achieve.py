"""Titles, achievements and VIP: what a player can reach, and what it looks like over his head."""

from Draw import EDGE, LIT_GOLD, RED, letters, plate, save, ui_pictures, ui_words, words, written
from Write import box, boxes, notices, table

notices({
    15: "请先选择一个称号",
    236: "领取战力竞技排行榜第{002%d}名的奖励",
    238: "领取VIP{002%d}的每日福利",
})
boxes(box(20120, "恭喜您成为VIP%d！VIP%d的特权已经开启。", kind=1))

# What the levels ask for, and what they bring; the window "VIPDetail.xml" says it, too. The first row is for who has none.
RECHARGED = 100, 300, 500, 1000, 2000, 3000, 5000, 8000, 10000, 20000, 30000, 50000, 80000, 100000, 150000, 200000
RIGHTS = {1: "随身打开仓库", 2: "随身商店买全部商品", 3: "用元宝洗清红名", 4: "快速出售装备", 5: "背包扩到第六页"}
EXPERIENCE = 0, .05, .1, .15, .2, .25, .3, .4, .5, .6, .7, .8, .9, 1, 1.2, 1.5, 2
table("vip.txt", "INT INT STRING INT FLOAT INT FLOAT",
      *((level + 1, 0, "\\n".join([f"{{002·}} 经验加成{experience:.0%}", f"{{002·}} 每日绑定元宝{50 * level}",
                                  *(f"{{002·}} {right}" for needed, right in RIGHTS.items() if needed <= level)]),
         RECHARGED[level - 1] if level else 0, experience, 1, 2) for level, experience in enumerate(EXPERIENCE)),
      names="id c1 privileges ingots experience offersCard cardExperience")

# ---- Titles. One is a picture.

SHINING = (255, 246, 206, 255), (255, 190, 72, 255)
save("ArtRes/TitlePic/hunter", letters("猎狼人", 24, 32, 22, SHINING))
table("titles.txt", "INT STRING STRING",
      (1, "初出茅庐", "-1"),
      (2, "猎狼人", "hunter@2x"),
      (3, "江湖名侠", "-1"),
      names="id name picture")
table("supertitles.txt", "INT STRING", (2001, "超凡入圣"), (2002, "万人敬仰的开天辟地第一英雄"), names="id name")
RANKING = ("第一战士 第一法师 第一道士 战力无双 等级之巅 富甲天下 英雄之主 神驹之主 法宝之主 魅力之星 行会之首 一城之主 攻城先锋 守城砥柱 "
           "杀敌如麻 屠魔勇士 登塔第一 通天之人 飞行高手 鉴宝大师 锻造大师 宝石大师 羽翼之主 坐骑大师 护镖能手 鲜花使者 慷慨之人 猎狼高手 "
           "名师高徒 江湖豪侠 武林泰斗 天下第一")
ui_words({8000 + bit: name for bit, name in enumerate(RANKING.split())}, size=16, colours=SHINING)
for bit, name in enumerate(RANKING.split()):
    plaque = plate(176, 66, (0, EDGE), (2, LIT_GOLD), (4, EDGE), (5, RED), notch=8)
    words(plaque, (88, 33), name, 26, LIT_GOLD, "mm")
    save(f"ArtRes/TitlePic/rank{bit + 1}", plaque)
table("ranktitle.txt", "INT STRING INT STRING",
      *((bit + 1, f"ArtRes/TitlePic/rank{bit + 1}@2x.png", 0, f"在{{007{name}}}的排行榜上名列第一。\\n每天零点重新评定。")
        for bit, name in enumerate(RANKING.split())), names="id picture c3 source")
table("description.txt", "INT INT STRING", (83, 0, (
    "{013每个排行称号}\\n生命 {002+%f%%}\\n魔法 {002+%f%%}\\n物攻 {002+%d}\\n魔攻 {002+%d}\\n道攻 {002+%d}\\n防御 {002+%d}")),
      names="id c1 text")
table("TopTitle.txt", "INT STRING STRING", *((bit, name, "攻击提高5%") for bit, name in enumerate(RANKING.split())),
      names="id name text")

# ---- Achievements: their pages, and in which other lists they stand.

GROWTH, FIGHTS, FRIENDS, WEALTH, NO_PAGE = 1, 2, 3, 4, 0
DAILY, TARGET = 2, 3
BOUND_INGOTS, TITLE, POINTS = 7, 8, 11
WOLVES, LEVELS, TOWER, FRIENDS_MADE, INGOTS, INGOTS_TODAY = range(1, 7)  # what is counted
written("achieved", "已完成", size=18, colours=SHINING)
SIGNS = "rank fight friends ingot tower boss quest guild gem ride strengthen wings heart flower treasure vip"
ui_pictures({2000 + icon: f"ArtRes/UI/sign/{name}@2x.png" for icon, name in enumerate(SIGNS.split(), 1)})

achievements, conditions, awards = [], [], []


def achievement(id, page, name, text, *gains, icon=1, list=0, count=0, of=None):
    achievements.append((id, 0, text, page, icon, name, 0, list))
    if of:
        conditions.append((id, 0, count, of))
    awards.extend((id, amount, value, kind) for kind, amount, value in gains)


for step, level in enumerate(range(10, 121, 10), 1):  # more than a page shows
    achievement(step, GROWTH, f"{level}级", f"达到{level}级", (POINTS, step, 0), (BOUND_INGOTS, 5 * step, 0), icon=1,
                count=level, of=LEVELS)
for step, (wolves, name, title) in enumerate(((1, "猎狼", 1), (10, "狼群克星", 2), (100, "狼王", 3)), 21):
    achievement(step, FIGHTS, name, f"赶走{wolves}只狼", (POINTS, 10, 0), (TITLE, 1, title), icon=2, list=TARGET,
                count=wolves, of=WOLVES)
achievement(31, FRIENDS, "结识好友", "结识一位好友", (POINTS, 5, 0), icon=3, list=TARGET,
            count=1, of=FRIENDS_MADE)
achievement(32, FRIENDS, "隐姓埋名", "ZERO", icon=3)  # it isn't listed
achievement(41, NO_PAGE, "登塔", "今天登塔一次", (BOUND_INGOTS, 20, 0), list=DAILY, count=1, of=TOWER)
RECHARGES = 135, 136, 137, 138, 139, 140, 141, 142, 143, 144, 145, 146, 245, 264, 265, 266
for id, ingots in zip(RECHARGES, RECHARGED):
    achievement(id, WEALTH, f"充值{ingots}元宝", f"累计充值{ingots}元宝", (BOUND_INGOTS, ingots // 10, 0), icon=4,
                count=ingots, of=INGOTS)
achievement(256, WEALTH, "每日充值", "今天充值一次", (BOUND_INGOTS, 50, 0), icon=4, count=1, of=INGOTS_TODAY)
achievement(257, WEALTH, "每日充值1000元宝", "今天充值1000元宝", (BOUND_INGOTS, 50, 0), icon=4, count=1000, of=INGOTS_TODAY)
achievement(267, WEALTH, "首次充值600元宝", "累计充值600元宝", (BOUND_INGOTS, 100, 0), icon=4, count=600, of=INGOTS)

table("AchieveData.txt", "INT INT STRING INT INT STRING INT INT", *achievements, names="id c1 text page icon name c6 list")
table("AchieveAward.txt", "INT INT INT INT INT", *((n, *award) for n, award in enumerate(awards, 1)),
      names="id achievement count value kind")
table("AchieveCondition.txt", "INT INT INT INT", *conditions, names="id c1 count event")
table("AchieveTitles.txt", "INT STRING INT INT STRING",
      *((id, text, 0, 0, name) for id, name, text in ((1, "猎人", "赶走一只狼"), (2, "狼群克星", "赶走十只狼"), (3, "狼王", "赶走一百只狼"),
                                                      (4, "富豪", "充值一万元宝"), (5, "登塔人", "登上塔顶"), (6, "元老", "开服之初就在这里"))),
      names="id text c2 c3 name")
