"""What the secretary recommends: entries for each level, where they lead, and what the targets bring."""

from Draw import LIT_GOLD, ui_words
from Write import notices, table, ui_pictures

ui_words({49001: "小秘书", 49002: "新手目标"}, size=28, colours=LIT_GOLD)
HEADS = "现在就做", "更多收获", "定时活动", "全天活动", "挑战自己", "四处走走", "装备", "伙伴", "结交朋友", "拜访"
ui_words({49003 + n: text for n, text in enumerate(HEADS)}, size=22, colours=LIT_GOLD)
ui_words({49020 + stars: "★" * stars for stars in range(1, 6)}, size=16, colours=LIT_GOLD)
ui_pictures({49013: "ArtRes/UI/sign/walk@2x.png", 49014: "ArtRes/UI/sign/search@2x.png"})
notices({109: "奖励已经领取过了", 110: "目标还没有完成", 196: "这里不能进入"})

DAILY, ACTIVITIES, HUB, RECHARGE, ONLINE, BOSSES, ROLE, FORGING, FRIENDS, TRACKER = 208, 126, 143, 170, 139, 141, 6, 22, 34, 173
HONOUR, MAGIC = 158, 157
GOES = 0  # there is a place for it
ENTRIES = (  # page, list, bands, name, what it brings, stars, window
    (1, 1, range(1, 6), "主线任务", "经验、装备", 5, TRACKER), (1, 1, range(1, 6), "我要首冲", "绝世好礼", 5, RECHARGE),
    (1, 1, range(1, 6), "第二天登录", "登录奖励", 4, HUB), (1, 1, range(1, 6), "村口的狼", "经验", 3, GOES),
    (1, 1, range(2, 6), "日常活动", "经验、金币", 4, ACTIVITIES),
    (1, 2, range(1, 6), "累积经验", "离线经验", 4, ONLINE), (1, 2, range(1, 6), "元宝来源", "元宝", 5, DAILY),
    (1, 2, range(1, 6), "材料来源", "锻造材料", 3, DAILY),
    (2, 1, range(1, 4), "世界boss(定时开放)", "极品装备", 5, BOSSES), (2, 1, range(2, 4), "BOSS大乱斗", "装备、金币", 4, DAILY),
    (2, 1, range(2, 4), "沙场守卫军", "荣誉", 4, DAILY),
    (2, 2, range(1, 4), "全天活动", "经验", 3, ACTIVITIES), (2, 2, range(1, 4), "每日金币(30级开放)", "金币", 4, ACTIVITIES),
    (2, 2, range(2, 4), "挖矿活动(40级开放)", "矿石", 3, DAILY), (2, 2, range(2, 4), "挂机秘境", "经验", 4, DAILY),
    (3, 1, range(1, 4), "战神史册", "通关奖励", 5, GOES), (3, 1, range(1, 4), "打飞机", "积分", 3, GOES),
    (3, 1, range(2, 4), "地图boss", "装备", 4, BOSSES),
    (3, 2, range(1, 4), "菜地", "帮农夫的忙", 2, GOES),
    (4, 1, range(1, 3), "装备强化", "攻击、防御", 5, FORGING), (4, 1, range(2, 3), "魂石镶嵌", "更多属性", 4, ROLE),
    (4, 1, range(2, 3), "法宝系统", "法宝之力", 4, MAGIC), (4, 1, range(2, 3), "开启荣誉", "爵位", 4, HONOUR),
    (4, 2, range(1, 3), "坐骑系统", "日行千里", 4, ROLE), (4, 2, range(1, 3), "英雄系统", "并肩作战", 5, ROLE),
    (5, 1, [0], "拜师收徒", "师徒奖励", 4, FRIENDS), (5, 1, [0], "桃园结义", "结义称号", 4, FRIENDS),
    (5, 1, [0], "非诚勿扰", "良缘", 3, FRIENDS), (5, 2, [0], "村长", "听他讲故事", 2, GOES), (5, 2, [0], "果娘", "新鲜果子", 3, GOES),
)
PLACES = {"村口的狼": (30, 20, "狼"), "菜地": (12, 33, "农夫"), "村长": (25, 20, "村长"), "果娘": (18, 19, "果娘")}
infos, places = [], []
for page, kind, bands, name, brings, stars, window in ENTRIES:
    for band in bands:
        id = len(infos) + 1
        infos.append((id, page, band, 0, name, brings, "详情" if window else "前往", 0, 0, kind, stars, 0, 0, name, 1, window))
        if name in PLACES:
            x, y, whom = PLACES[name]
            places.append((id, 0, 0, 0, 0, 1, x, y, whom))
table("SecretaryInfor.txt", "INT INT INT INT STRING STRING STRING INT INT INT INT INT INT STRING INT INT", *infos,
      names="id category band c3 filter award button c7 c8 list stars c11 c12 name shown window")
table("SecretaryPos.txt", "INT INT INT INT INT INT INT INT STRING", *places, names="id c1 c2 c3 c4 scene x y name")

# Systems that have no button of their own: nobody is told when they open.
table("OpenSystem.txt", "INT STRING INT INT STRING" + " INT" * 9,
      *((id, "", 0, 0, "", 0, 0, 0, -1, 10000 + level, -1, 0, 0, 1)
        for id, level in ((30001, 15), (30002, 10), (30005, 20), (60007, 30), (60008, 40), (60009, 30))),
      names="id picture width height pressed unread1 unread2 unread3 lastDay condition listed description circle crossServer")

WOLF, WOLVES, LAIR, FRIEND = 21, 22, 23, 31  # achievements
POTION, RUBY = 3203, 360
table("targetAward.txt", "INT INT INT INT", (1, WOLF, 1, POTION), (2, WOLVES, 5, POTION), (3, WOLVES, 1, RUBY),
      (4, LAIR, 10, RUBY), (5, FRIEND, 2, POTION), names="id achievement count item")
