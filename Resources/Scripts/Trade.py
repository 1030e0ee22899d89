"""Bag, shops and forging: what is refused, and how to come by a material."""

from Write import box, boxes, notices, table

notices({
    25: "加价至少需要100元宝",
    144: "请输入密码",
    145: "密码错误",
    146: "两次输入的密码不一致",
})
boxes(box(20112, "%s", kind=1),
      box(20117, "%s", "OnVIPNotice"),
      box(20038, "交易多少金币？", "OnInputDealCoin", kind=4, input=(10, 1)),
      box(20039, "交易多少元宝？", "OnInputDealGold", kind=4, input=(10, 1)),
      box(20119, "你的转生次数不够。要去找转生使者吗？", "OnMoveToCircle"),
      box(20168, "花%d元宝解除{002%s}的绑定吗？", "OnRemoveBind"))

# Answers of the server to what the player does with his things. A repair is told with 1.
table("item_system_notice.txt", "INT STRING",
      (1, "修理完成"),
      (2, "金币不足"),
      (3, "元宝不足"),
      (4, "背包空间不足"),
      (5, "这件物品不能这样处理"),
      (24, "拆分的数量必须小于现有数量"),
      names="id text")

table("materialsnotice.txt", "INT INT STRING INT STRING INT",
      (360, 0, "红宝石", 0, "{002击败狼}可以得到，{003杂货店}也有出售。", 0),
      (3110, 0, "矿石", 0, "在矿洞中挖掘。", 0),
      names="id good name unread ways fast_finish")
