"""Escorts: five beauties, what they ask for, and what is told about it."""

from Draw import dyed, shown, ui_words, upper, worn
from Write import box, boxes, notices, picture, table

NAMES = "水琉璃", "清雅妃", "梦瑶姬", "霓裳公主", "金翼艳后"  # each is fairer than the last
ui_words({28001 + n: name for n, name in enumerate(NAMES)})
notices({52: "已经是最美的一位了", 53: "正在换人，请稍候"})
boxes(box(20140, "使用一张{002%s}，护送的经验会更多。要使用吗？", "OnUseExpCardStartEscortBelle", "OnStartEscortBelle", kind=5))
table("ClientGlobalParam.txt", "INT INT", (38, 10000001), names="id value")  # who gives them: the elder
table("expense.txt", "INT STRING", (2, "免费次数用完后，每次刷新需要{00220}元宝"), names="id text")
table("description.txt", "INT INT STRING",
      (15, 0, "{002护送美女}\\n把她平安送到目的地，就能得到经验和金钱。她越美，酬谢越多。\\n不满意可以刷新，换一位同行。"
              "路上不能骑马，也不能传送；被打败了，她仍会等你回来。"), names="id c1 text")

BLUE, GOLDEN = (96, 150, 232), (240, 176, 60)
belles = (shown("priestess"), dyed(shown("lady"), BLUE), shown("sorceress"), worn(shown("lady"), shown("crown")),
          worn(shown("wings"), dyed(shown("lady"), GOLDEN), shown("crown")))
for n, belle in enumerate(belles, 1):
    picture(f"ArtRes/UI/escort/belle{n}@2x.png", upper(belle))
