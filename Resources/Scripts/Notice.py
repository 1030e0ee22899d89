"""What waits until the player answers it: its place, its sign, and the question behind it."""

from Write import box, boxes, table

BUTTON, HEAD = 1, 0  # behind the notice button, on the head bar


def notice(type, place, icon, seconds=120, stays=0, joins=0, priority=0, replaces=0):
    return type, place, stays, joins, seconds, priority, replaces, f"ArtRes/UI/sign/{icon}@2x.png"


table("notice.txt", "INT INT INT INT INT INT INT STRING",
      notice(1, BUTTON, "guild", joins=1),
      notice(2, BUTTON, "chat", stays=1),
      notice(3, HEAD, "trade", seconds=60, priority=3),
      notice(4, HEAD, "guild", priority=2),
      notice(6, BUTTON, "friends"),
      notice(7, BUTTON, "mail", stays=1, replaces=1),
      notice(9, BUTTON, "team"),
      notice(14, BUTTON, "fire", stays=1, replaces=1),
      notice(16, HEAD, "home", seconds=30, stays=1, joins=1, priority=1),
      notice(17, BUTTON, "quest", stays=1, joins=1),
      notice(18, BUTTON, "horn"),
      notice(20, BUTTON, "gift", stays=1),
      notice(21, BUTTON, "fly"),
      notice(22, BUTTON, "bag", stays=1, joins=1),
      notice(23, BUTTON, "equip", stays=1, joins=1),
      notice(26, BUTTON, "auction", replaces=1),
      notice(27, BUTTON, "auction", replaces=1),
      notice(28, BUTTON, "rank", replaces=1),
      notice(29, BUTTON, "warning", stays=1),
      names="type place stays joins seconds priority replaces icon")

boxes(box(20019, "{002%s}邀请你加入行会{002%s}，愿意吗？", "OnAgreeInviteGuild"),
      box(20020, "{002%s}想加你为好友，同意吗？", "OnAgreeRelation", "OnRefuseRelation"),
      box(20021, "{002%s}想拜你为师，同意吗？", "OnAgreeRelation", "OnRefuseRelation"),
      box(20022, "{002%s}想收你为徒，同意吗？", "OnAgreeRelation", "OnRefuseRelation"),
      box(20025, "{002%s}邀请你加入队伍，愿意吗？", "OnAgreeInviteJoinTeam", "OnRefuseInviteJoinTeam"),
      box(20026, "{002%s}申请加入你的队伍，同意吗？", "OnAgreeApplyJoinTeam", "OnRefuseApplyJoinTeam"),
      box(20032, "{002%s}想与你交易，同意吗？", "OnAcceptDeal", "OnRefuseDeal"),
      box(20077, "十日奖励可以领取了，现在就领吗？", "OnGetTenDaysAward"),
      box(20078, "%s", kind=1),
      box(20090, "%s", "OnFlyToWC"),
      box(20137, "你的装备快要损坏了，要全部修理吗？", "OnFixEquipNotice", kind=5),
      box(20144, "{002%s}的轮回之门已经打开，要过去吗？", "OnGoToReincarnation"),
      box(20145, "{002%s}开始拍卖，要去看看吗？", "OnAuctionNotice"),
      box(20146, "{002%s}的拍卖已经结束", kind=1),
      box(20147, "你的战力排名下降到了第%d名，要去挑战吗？", "OnCombatPowerDecrease"),
      box(20150, "你有%d封新邮件，要打开邮箱吗？", "OnOpenEMail"),
      box(20151, "你在{002%s}（%d，%d）倒下了，遗失了%s请多加小心。", kind=1))
