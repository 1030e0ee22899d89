"""What stands in texts by number: notices, questions, colours, pictures and animations."""

from Write import table

table("ClientNotice.txt", "INT STRING",
      (22, "已向{002%s}发出好友请求"),
      (23, "已向所有人发出好友请求"),
      (80, "背包空间不足，请先整理背包"),
      (107, "数额过大"),
      (108, "元宝须为500的整数倍"),
      (147, "{002%s}"),  # an area is entered
      (192, "连接服务器失败，请稍后再试"),
      (237, "手机内存不足，部分图片暂时无法显示"),
      (260, "跨服期间不能使用此功能"),
      names="id text")

# id, unread, kind, limit and kind of the input, title, text, second text, milliseconds, what OK and Cancel call, price
table("MsgBoxInfo.txt", "INT INT INT INT INT STRING STRING STRING INT STRING STRING INT",
      (20005, 0, 1, 0, 0, "提示", "确定要丢弃%s吗？", "NULL", 0, "OnDropItem", "NULL", 0),
      (20006, 0, 1, 0, 0, "提示", "确定要取消这个状态吗？", "NULL", 0, "NULL", "NULL", 0),
      (20046, 0, 1, 0, 0, "提示", "存储空间不足，请清理后再试", "NULL", 0, "NULL", "NULL", 0),
      (20074, 0, 1, 0, 0, "提示", "确定要退出游戏吗？", "NULL", 0, "NULL", "NULL", 0),
      (20172, 0, 1, 0, 0, "提示", "发现新版本，是否更新？", "NULL", 0, "NULL", "NULL", 0))

# All of them can be read on dark lacquer. Several numbers may stand for nearly the same colour, never for the same.
COLOURS = {
    0: "f4ead6",  # plain
    1: "f0765a",  # system, warnings
    2: "9ed070",  # good things; quality 1
    3: "86bcec",  # talk; quality 2
    4: "f6dc82",
    5: "a8a096",  # not yet there
    6: "cf96ee",  # quality 3
    7: "f8c46c",  # notices; quality 4
    8: "92dce0",  # names of players
    9: "f0a878",
    11: "b8e08a",
    12: "7cd0f4",  # special attributes
    13: "f6d076",  # headings
    14: "f4a04e",  # the world
    15: "7ee0b0",  # the own people
    18: "f09ac0",  # gems, skills
    19: "c8d47e",  # the neighbourhood
    20: "f06450",  # not enough
    21: "f4886c",  # monsters
    23: "9c948a",
    38: "bcb09c",
    41: "ece0c6",
    255: "fefefe",
    999: "f0e4cc",  # what has no colour of its own
}
table("fontcolor.txt", "INT INT INT INT", *((id, *bytes.fromhex(colour)) for id, colour in COLOURS.items()),
      names="id red green blue")

table("settextpic.txt", "INT STRING",
      (1, "ArtRes/UI/skin/coin@2x.png"),
      (5, "ArtRes/UI/skin/rule@2x.png"),  # between the parts of a tooltip
      names="id picture")
table("UIEffect.txt", "INT STRING STRING INT INT",
      (1, "ArtRes/UI/skin/glint@2x.plist", "glint", 8, 90),
      names="id sheet frame frames milliseconds")
