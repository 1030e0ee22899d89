"""The game store's goods, and what the box says in which all shops sell."""

from Draw import canvas, lines, save, ui_words
from Write import box, boxes, notices, table, ui_pictures

COIN, BOUND, INGOT, POINTS = 1, 2, 3, 4

table("ecshop.txt", "INT" + " INT" * 10,
      *([id, 0, item, 0, 0, 0, 0, price * 2, price, money, also_bound] for id, item, price, money, also_bound in (
          (10001, 3203, 5, INGOT, 1),
          (10002, 360, 20, INGOT, 0),
          (10003, 3011, 500, INGOT, 1),
          (10004, 3202, 8, INGOT, 1),
          (10005, 817, 20, INGOT, 0),
          (20001, 3204, 10, BOUND, 0),
          (30001, 335, 500, COIN, 0),
          (40001, 702, 30, POINTS, 0),
          (50009, 830, 10, INGOT, 1),
          (50010, 832, 15, INGOT, 1),
          (50011, 833, 60, INGOT, 1),
          *((50000 + tid, tid, 40, INGOT, 1) for tid in (1703, 1705, 1706, 1708, 1709, 1710, 1712)),  # skills
          *((50000 + tid, tid, 300, INGOT, 1) for tid in (1745, 1748, 1751)),
          (60001, 3130, 800, INGOT, 0),  # what begins with 6 or 8 can't be given to others
      )),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")

# The tabs: one holds more than a page, one four goods, one nothing yet.
TABS = {1: (10001, 10003, 10004, 60001, 10005, 50009, 50010, 50011, 20001, 30001, 40001), 5: (10001, 10004, 20001, 30001),
        6: (10003, 60001, 50011, 50000 + 1745, 50000 + 1748, 50000 + 1751), 7: (), 9: (40001,)}
table("ecshop2.txt", "INT INT", *((good, tab) for tab, goods in TABS.items() for good in goods), names="good tab")
ui_words({26001: "热销", 26002: "常用", 26003: "珍品", 26004: "特惠", 26005: "积分"}, size=24)
gone = canvas(70, 2)  # through the price of before
lines(gone, 2, (178, 158, 128, 255), [(0, 1), (70, 1)])
save("ArtRes/UI/shop/gone", gone)
ui_pictures({26007: "ArtRes/UI/shop/gone@2x.png"})

table("ClientGlobalParam.txt", "INT INT", (42, 10), names="id value")
table("description.txt", "INT INT STRING", (47, 0, "不能叠放的物品，一次最多购买："), names="id c1 text")
notices({
    76: "元宝不足",
    170: "请输入对方的名字",
    171: "不能送给自己",
    172: "这件物品不能送人",
    173: "金币不足",
    174: "背包空间不足",
    175: "绑定元宝不足",
    176: "积分不足",
    259: "功勋不足",
})
boxes(box(20108, "还差%d元宝，现在就去充值吗？", "OnOpenRechargeUI"))
