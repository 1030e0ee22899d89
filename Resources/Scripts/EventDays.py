"""Events by day: what each day of a new server brings to the best."""

from Draw import ui_words
from ItemKit import equipment, items
from Write import table

LISTED = 7
DAYS = (("冲级之王", "今天等级最高的三人", "rank"), ("坐骑达人", "今天坐骑最好的三人", "ride"), ("战力无双", "今天战力最高的三人", "fight"),
        ("魂石大师", "今天魂石评分最高的三人", "gem"), ("攻沙英雄", "攻下沙城的三人", "guild"), ("富甲一方", "今天消费最多的三人", "ingot"),
        ("七日之星", "七天里最活跃的三人", "activity"))
table("OpenServer.txt", "INT INT INT INT STRING STRING STRING STRING",
      *((day, (3011, 3301, 3304, 360, 702, 3204, 3202)[day - 1], 360, 5 * day, title, text, f"ArtRes/UI/sign/{sign}@2x.png",
         f"{{007{title}}}\\n每天24:00评出{text}，奖励通过邮件发放。") for day, (title, text, sign) in enumerate(DAYS, 1)),
      names="id item prize count title description picture explanation")
items(equipment(575, "锦绣罗裙", 2, "dress_mage", look=72, sex=1))  # on the first day women get it in place of the blade
table("ClientGlobalParam.txt", "INT INT", (6, LISTED), (71, 999), names="id value")

# ---- Days and levels have their names as pictures.

ui_words({50000 + day: f"第{day}天" for day in range(1, 32)}, size=22)
ui_words({51000 + level: f"VIP {level}" for level in range(1, 19)}, size=22)
