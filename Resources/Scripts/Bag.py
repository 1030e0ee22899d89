"""The bag: how many cells a page has, when they open and what is used up many at once."""

from Write import box, boxes, notices, table

PAGE, PRICE, OPEN, AT_ONCE = 28, 5, 56, 100
table("ClientGlobalParam.txt", "INT INT", (2, PAGE), (3, PRICE), (4, OPEN), (43, AT_ONCE), (85, 30), names="id value")

HOUR = 3600
# The last page is only for sale.
table("TimeOpenBagGrid.txt", "INT INT", *((n, n * HOUR) for n in range(1, 6 * PAGE - OPEN + 1)), names="id seconds")
table("batchuse.txt", "INT INT INT INT",
      *((n, tid, 0, one_key) for n, (tid, one_key) in enumerate(((3203, 0), (3204, 0), (1101, 1), (702, 0)), 1)),
      names="id item unread one_key")

notices({
    43: "批量使用还没有结束",
    148: "摆摊时不能整理背包",
    149: "背包只剩两个空格了",
    159: "等级不足，还不能摆摊",
})
boxes(box(20007, "花{007%d元宝}立刻打开{007%d个}格子吗？\\n自动打开还需%s", "OnActive_BagGird"))
