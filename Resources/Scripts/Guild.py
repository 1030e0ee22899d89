"""The guild: what its members are told and asked."""

from Write import box, boxes, notices, table

notices({
    4: "请输入名称",
    6: "{002%s}离开了行会",
    7: "只有首领才能这样做",
    63: "护送公主请到村口找行会管事",
    64: "这里不能退出行会",
    65: "首领不能退出行会，请先转让首领",
    66: "行会人数已经到上限了",
    67: "请先选择一位其他成员",
    74: "只有首领和副首领才能这样做",
    221: "{002%s}向我们宣战！",
    222: "我们与{002%s}结为联盟",
    223: "对方拒绝了联盟",
    242: "攻城时间 {002每晚20:00-21:00}",
})

# Answers to what members do.
table("faction_system_notice.txt", "INT STRING",
      (0, "操作失败"),
      (1, "操作成功"),
      (2, "行会资金不足"),
      (3, "你没有这个权限"),
      (4, "封印魔王，获得%d点贡献"),
      names="id text")

boxes(box(20004, "确定要退出行会吗？你的贡献会清零。", "OnQuitFaction"),
      box(20031, "{002%s}召集行会成员，要过去吗？", "OnCallMember", "OnRefuseCall"),
      box(20069, "行会人数可以从%d人增加到%d人，要扩充吗？", "OnExpandGuild", kind=5),
      box(20072, "税额上限%d，税率%d，已收%d，区服人数%d。要把税额定为%d吗？", "RequestSbkTaxing"),
      box(20086, "{002%s}在%s（%d，%d）召集行会成员，要过去吗？", "OnGuildCallPerson"),
      box(20088, "确定要把{002%s}请出行会吗？", "OnKickSomeoneOutTheGuild"),
      box(20097, "{002%s}希望与我们结为联盟，同意吗？", "OnAgreeApplyUnion", "OnRefuseApplyUnion"),
      box(20098, "{002%s}解除了与我们的联盟", kind=1),
      box(20174, "%s", kind=1))
