"""The wheel of events: what it says."""

from Write import notices, table

table("description.txt", "INT INT STRING", (33, 0, "下次抽奖：{002%d}元宝"), (34, 0, "每次抽奖：{002%d}元宝"), (35, 0, "还可以抽{002%d}次"),
      (42, 0, "{002%s}后更换奖品"), names="id c1 text")
notices({249: "恭喜您抽中了{002%s}"})
