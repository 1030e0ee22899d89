"""Stalls: how one looks in the world, and what is said about them."""

from Clay import Clay
from Write import box, boxes, notices, sheet, table

LOOK = 20
WOOD, TOP, POST = (150, 104, 68), (190, 140, 92), (118, 80, 56)
SKY, CREAM = (84, 146, 196), (252, 240, 220)
GOODS = (226, 86, 66), (250, 176, 70), (140, 186, 90), (150, 108, 168)


def stall():
    """Jars and boxes under a striped awning."""
    clay = Clay(100, 100, 4, axes=((1, 0, 0), (0, 1, 0), (0, 0, 1)), rise=-34)
    clay.add(WOOD, [(-26, -10, 2), (26, -10, 2), (26, -10, 18), (-26, -10, 18)], near=10, shade=0.1)
    clay.add(TOP, [(-28, -12, 18), (28, -12, 18), (26, 4, 19), (-26, 4, 19)], near=11, shade=0.1)
    for n in range(8):
        clay.add(GOODS[n % 4], (3.4, (n % 4 * 12 - 18, n // 4 * 7 - 9, 22)), near=20 - n // 4, line=0.7)
    for x in -25, 25:
        clay.add(POST, (1.6, (x, -10, 2), 1.6, (x, -10, 44)), near=12, line=0.7)
    for n in range(5):
        x = n * 12 - 30
        clay.add((SKY, CREAM)[n % 2], [(x, -18, 40), (x + 12, -18, 40), (x + 11, 4, 52), (x + 1, 4, 52)],
                 (6, (x + 6, -18, 40)), near=30, line=0.7, shade=0.1)
    return clay.picture()


sheet("ArtRes/NPC/stall@2x", {"stall@2x_idle_up_0.png": stall()})
table("npcactor.txt", "INT INT INT STRING INT" + " STRING INT INT" * 5 + " FLOAT INT",
      [LOOK, LOOK, -1, "ArtRes/NPC", 0, *["stall@2x", 1, 1000] * 5, 1.0, 3])
table("npc_template.txt", "INT INT INT STRING" + " INT" * 6, (10000000 + LOOK, LOOK, 0, "", LOOK, 0, 0, 70, 0, 1))

notices({
    54: "请输入价格",
    55: "价格必须大于零",
    57: "收摊以后才能添加物品",
    58: "摊位最多摆放二十件物品",
    128: "已经是第一页",
    129: "已经是最后一页",
    130: "收摊以后才能取下物品",
    131: "请先放上要出售的物品",
    132: "现在不能收摊",
    133: "摆摊失败，请稍后再试",
    138: "摊位上的物品没有改变",
})
boxes(box(20149, "以%d金币的价格出售，确定吗？", "OnStallByCoin", kind=5),
      box(20158, "写一句广告，大家都会看到：", "OnSendStallAdvert", kind=4, input=(60, 0)),
      box(20159, "给摊主留言：", "OnSendStallLeaveMsg", kind=4, input=(60, 0)),
      box(20160, "花%d%s购买{002%s}吗？（数量：%d）", "OnStallBuy"),
      box(20161, "集市里才能摆摊，现在就过去吗？", "OnMoveToStallPlace"))
