"""Soul stones: their kinds and levels, and what they give to a piece that holds them."""

from PIL import Image

from ItemKit import OTHER, item, items
from Write import box, boxes, notices, picture, table

table("hunshi.txt", "INT STRING STRING INT INT INT INT", (3206, "护体魂石", "护体", 2, 0, 1000, 3), (3207, "灵台魂石", "灵台", 3, 0, 1000, 3),
      (3208, "圆满魂石", "圆满", 4, 0, 5000, 10),
      (3540, "生命魂石·一级", "生命", 6, 0, 1000, 1), names="id name family kind c4 price level")
GIVES = {3206: [(106, 5), (107, 9)], 3207: [(108, 4), (109, 8)], 3208: [(104, 12), (105, 20), (5, 150)]}
table("ItemStaitcAttrs.txt", "INT INT INT INT FLOAT",
      *([tid * 10000 + n, 0, 0, *line] for tid, lines in GIVES.items() for n, line in enumerate(lines, 1)))
notices({209: "摆摊时不能镶嵌魂石", 213: "只能对其他玩家这样做"})

picture("ArtRes/UI/skin/ground@2x.png", Image.new("RGBA", (8, 8), (20, 14, 11, 255)))  # of a list that lies over others

items(item(3205, "魂石", 105, "镶入魂石栏，提升攻击。", "soul", tab=OTHER, suit=1),
      item(3206, "护体魂石", 105, "镶入魂石栏，提升物理防御。", "bead:shield", tab=OTHER, suit=2),
      item(3207, "灵台魂石", 105, "镶入魂石栏，提升魔法防御。", "ruby:life", tab=OTHER, suit=3),
      item(3208, "圆满魂石", 105, "已经圆满，不能再升级。", "gem_set", tab=OTHER, suit=4))

STORE, INGOT = 2, 3
table("ecshop.txt", "INT" + " INT" * 10,
      *((50200 + n, STORE, tid, 0, 0, 0, 0, price * 2, price, INGOT, 1)
        for n, (tid, price) in enumerate(((3540, 20), (3205, 30), (3206, 30), (3207, 30)), 1)),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")
boxes(box(20171, "三颗同样的魂石合为一颗{002%s}，确定吗？", "OnStoneCompose"))
