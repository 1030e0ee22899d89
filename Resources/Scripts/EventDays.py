"""Events by day: what each day of a new server brings to the best."""

from Write import table

LISTED = 7
DAYS = (("冲级之王", "今天等级最高的三位玩家"), ("坐骑达人", "今天坐骑最好的三位玩家"), ("战力无双", "今天战力最高的三位玩家"),
        ("魂石大师", "今天魂石评分最高的三位玩家"), ("攻沙英雄", "攻下沙城的行会的三位首领"), ("富甲一方", "今天消费最多的三位玩家"),
        ("七日之星", "七天里最活跃的三位玩家"))
table("OpenServer.txt", "INT INT INT INT STRING STRING STRING STRING",
      *((day, (3011, 3502, 3501, 360, 3304, 704, 3130)[day - 1], 360, 5 * day, title, text, "ArtRes/UI/sign/title@2x.png",
         f"{{007{title}}}\\n每天24:00评出{text}，奖励通过邮件发放。") for day, (title, text) in enumerate(DAYS, 1)),
      names="id item prize count title description picture explanation")
table("ClientGlobalParam.txt", "INT INT", (6, LISTED), (71, 999), names="id value")
