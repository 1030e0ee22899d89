"""The arena of combat power: its rules, and what is asked before he pays for something."""

from Write import box, boxes, notices, table

TIERS = "出击", "止杀", "威风", "锋芒", "神武", "天军"
table("description.txt", "INT INT STRING",
      *((n, 0, "") for n in (5, 10, 11, 12, 13)), (18, 0, "{005每晚九点按名次发放奖励}"),  # the nineteenth line
      (49, 0, "{002战力竞技}\\n挑战名次更高的玩家，胜利以后取代他的名次。\\n名次越高，每天的奖励越多。"),
      *((49 + tier, 0, f"{{002{name}}}\\n战力提高{5 * tier}%，直到下一次鼓舞。") for tier, name in enumerate(TIERS, 1)), names="id c1 text")
notices({47: "挑战成功，名次上升了", 48: "挑战失败，再接再厉"})
boxes(box(20071, "%s\\n现在就领吗？", "OnProOffLine"),
      box(20062, "花费%d金币鼓舞一次吗？", "OnRefreshJingJi", kind=5, price=10000),
      box(20063, "花费%d绑定元宝鼓舞一次吗？", "OnRefreshJingJi", kind=5, price=20),
      box(20064, "花费%d元宝鼓舞一次吗？", "OnRefreshJingJi", kind=5, price=50),
      box(20065, "花费%d元宝，马上可以再挑战吗？", "OnClearCD", kind=5, price=10),
      box(20066, "花费%d元宝增加一次挑战次数吗？", "OnAddChallageTimes", kind=5, price=10))
