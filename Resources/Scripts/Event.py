"""The server's events: a tab for each in their hub, and those whose steps bring awards."""

from Draw import written
from Write import box, boxes, notices, table

ACTIVITIES, NEW_SERVER, DAY_GIFTS, MERGED = range(1, 5)
EVENTS = (  # number, tab, group, panel, names of its functions; what its opener is told, what says whether it is shown
    (1001, "每日大奖", NEW_SERVER, "Activites", "Activites"), (1002, "贵宾福利", ACTIVITIES, "InforAward", "InforAward", 0, "OnOpenServerIsShowInforAward"),
    (1003, "登录奖励", ACTIVITIES, "LoginAward", "LoginAward"), (1004, "投资返利", ACTIVITIES, "Invenst", "Invenst", 0, "OnOpenServerIsShowInvenst"),
    (1005, "每日充值", ACTIVITIES, "DayRecharge", "DayRecharge"), (1006, "消费有礼", ACTIVITIES, "Cost", "Cost"),
    (1007, "提取有礼", ACTIVITIES, "Extraction", "Extraction"), (1008, "累计提取", ACTIVITIES, "TotalDay", "TotalDay"),
    (1009, "坐骑进阶", ACTIVITIES, "RideUp", "RideUp"), (1010, "兑换有礼", ACTIVITIES, "SelectItem", "SelectItem"),
    (1011, "寻宝有礼", ACTIVITIES, "TreasureHunt", "TreasureHunt"), (1012, "等级竞赛", NEW_SERVER, "Competitive", "CompetitiveLevel", 1),
    (1013, "坐骑竞赛", NEW_SERVER, "Competitive", "CompetitiveRide", 2), (1014, "充值达人", ACTIVITIES, "RechargeExpert", "RechargeExpert"),
    (1015, "消费达人", ACTIVITIES, "RechargeExpert", "CostExpert"), (1016, "英雄竞赛", NEW_SERVER, "Competitive", "", 3),
    (1017, "魂石竞赛", NEW_SERVER, "Competitive", "CompetitiveStone", 4), (1018, "幸运礼包", DAY_GIFTS, "LuckGift", "LuckGift"),
    (1019, "幸运转盘", DAY_GIFTS, "LuckWheel", "LuckWheel"), (1020, "限时折扣", DAY_GIFTS, "Discount", "Discount"),
    (1021, "圣诞福利", DAY_GIFTS, "ChristmasWelfare", "ChristmasWelfare"), (1022, "圣诞礼包", DAY_GIFTS, "ChristmasGift", "ChristmasGift"),
    (1023, "元旦福利", DAY_GIFTS, "NewYearWelfare", "NewYearWelfare"), (1024, "元旦礼包", DAY_GIFTS, "NewYearGift", "NewYearGift"),
    (1025, "提取返利", ACTIVITIES, "DayReturn", "DayReturn"), (1026, "充值排行", ACTIVITIES, "RechargeReturn", "RechargeReturn"),
    (1027, "循环充值", ACTIVITIES, "LoopRecharge", "LoopRecharge"), (1028, "每日福利", DAY_GIFTS, "EachWelfare", "EachWelfare"),
    (1029, "合服福利", MERGED, "MergeWelfare", "MergeWelfare"), (1030, "神秘商店", MERGED, "MysteryShop", "MysteryShop"),
    (1031, "充值比拼", MERGED, "RechargeOrdeal", "RechargeOrdeal"), (1032, "等级比拼", MERGED, "LevelOrdeal", "LevelOrdeal"),
    (1033, "战力比拼", MERGED, "PowerOrdeal", "PowerOrdeal"), (1034, "合服攻沙", MERGED, "BattleField", "BattleField"),
    (1035, "合服守沙", MERGED, "HomeGuard", "HomeGuard"))


def event(id, tab, group, panel, name, value=0, shows="NULL"):
    opens = "Competitive" if panel == "Competitive" else name
    return (id, 0, f"Static_{panel}", f"OnOpenServer{opens}", value, f"OnOpenServerIs{name}" if name else "NULL", shows, group,
            written(f"event{id}", tab, 22), int(group == ACTIVITIES))


table("MoreActive.txt", "INT INT STRING STRING INT STRING STRING INT STRING INT", *(event(*row) for row in EVENTS),
      names="id c1 panel opens value waits shows group picture tells_rule")
table("description.txt", "INT INT STRING", (43, 0, "您已经寻宝{002%d}次"), (69, 0, "您已充值{002%d}元宝，"), (79, 0, "您已消费{002%d}元宝，"),
      (85, 0, "目前排在第{002%d}名"), (86, 0, "还没有上榜"), names="id c1 text")
table("ClientGlobalParam.txt", "INT INT", (17, 3), names="id value")  # awards that an expert's step shows by themselves
table("competitiveshow.txt", "INT STRING", *((kind, f"{{007{name}}}\\n先到先得，名额有限；领奖后名额立即减少。") for kind, name in enumerate(("等级竞赛", "坐骑竞赛", "英雄竞赛", "魂石竞赛"), 1)),
      names="kind text")
notices({99: "背包已满，请先整理背包"})
boxes(box(20111, "%s", kind=1))
