"""Friends, the team and the chat: what is said and asked."""

from Write import box, boxes, notices, table

notices({
    2: "录音太短或太长，没有发送",
    3: "这段语音已经听不到了",
    8: "只有队长才能这样做",
    9: "{002%s}成为新队长",
    10: "{002%s}被请出了队伍",
    11: "{002%s}加入了队伍",
    12: "{002%s}离开了队伍",
    78: "只有VIP才能打听别人的下落",
    79: "已复制到剪贴板",
    106: "你还没有队伍",
    183: "请先选择一位玩家",
    224: "{002%s}下线了",
    225: "{002%s}上线了",
    226: "护送对象没能刷新",
})

# Answers to a wish about friends, enemies and strangers.
table("friend_system_notice.txt", "INT STRING",
      (0, "添加成功"),
      (1, "找不到这位玩家"),
      (2, "对方已经在名单中"),
      (3, "名单已满"),
      (4, "不能添加自己"),
      (5, "对方拒绝了你的请求"),
      (6, "删除成功"),
      names="id text")

boxes(box(20002, "想加谁为好友？请输入他的名字。", "OnAddFriend", kind=4, input=(31, 0)),
      box(20024, "想打听谁的下落？请输入他的名字。", "OnAlterTrackPlayerInfo", kind=4, input=(31, 0)),
      box(20034, "今天的心情如何？", "OnSetMoodYes", kind=4, input=(30, 0)),
      box(20095, "支付%d金币，将{002%s}逐出师门吗？", "OnExpelOrBetray", price=1000),
      box(20096, "确定要离开师门吗？", "OnExpelOrBetray"),
      box(20103, "支付%d金币，打听他的下落吗？", "OnFriendTrackPlayer", price=500),
      box(20027, "确定要离开队伍吗？", "OnExitYes"),
      box(20028, "确定要解散队伍吗？", "OnDismissYes"),
      box(20089, "确定要和{002%s}解除好友关系吗？", "OnDelSomeoneInMyFriend"),
      box(20029, "{002%s}向你求婚，你愿意吗？", "OnAgreeMarried", "OnRefuseMarried"),
      box(20030, "{002%s}与{002%s}喜结良缘，邀请你参加婚礼。现在就去吗？", "OnAgreeInviteTo"),
      box(20041, "师父{002%s}正在召唤你。", kind=1))

table("mood.txt", "INT STRING", *enumerate(("江湖路远，后会有期。", "今天也要好好练功！", "风和日丽，宜钓鱼。", "有酒有剑，便是江湖。"), 1),
      names="id text")
table("description.txt", "INT INT STRING",
      (0, 0, "{002师徒}\\n跟随一位师父，可以更快地成长；有了本领，也可以收徒。\\n点击其他玩家，选择“拜师”或“收徒”。"),
      (1, 0, "{002战队}\\n一起参加跨服比赛的战友会出现在这里。"),
      (2, 0, "{002伴侣}\\n与心上人成亲之后，可以在这里找到他。"),
      names="id c1 text")
