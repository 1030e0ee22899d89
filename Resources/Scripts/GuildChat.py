"""The guild's chat."""

from Write import box, boxes

boxes(box(20033, "写给行会聊天的公告：", "OnFactionNoticeYes", kind=4, input=(100, 0)),
      box(20127, "花费%d金币，向行会成员求救吗？", "OnGuildHelp", price=100))
