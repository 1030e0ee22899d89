"""Incense for the guild, and what one may win with it."""

from ItemKit import equipment, items
from Write import box, boxes, notices, table

notices({72: "今日贡献还不够，再上几炷香吧"})
boxes(box(20070, "花费%d元宝，增加一次上香吗？", "OnAddBurnIncenseTimes", kind=5, price=20))
table("description.txt", "INT INT STRING",
      (16, 0, "{002行会上香}\\n每天为行会上香，你得到经验和贡献，行会得到资金。\\n\\n香越好，所得越多。今日贡献足够以后，可以领取奖励。"),
      names="id c1 text")
items(equipment(1722, "忠义战袍", 12, "robe_taoist", look=76, sex=0), equipment(1723, "忠义罗裙", 12, "dress_taoist", look=76, sex=1))
