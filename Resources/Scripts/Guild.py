"""The guild: what its members are told and asked, and what they win in the castle."""

from Draw import GOLD, shown, worn
from ItemKit import MANY, STEEL, ball, equipment, icon, icons, item, items, stroke
from Write import box, boxes, notices, picture, table, ui_pictures

WAR = 50_000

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
      box(20035, "写给行会成员的公告：", "OnSetInNotice", kind=4, input=(200, 0)),
      box(20036, "写给其他玩家的公告：", "OnSetOutNotice", kind=4, input=(200, 0)),
      box(20037, "要查找哪个行会？请输入它的名字。", "OnSearchFactionNotice", kind=4, input=(34, 0)),
      box(20040, "想邀请谁加入行会？请输入他的名字。", "OnAddFactionMember", kind=4, input=(31, 0)),
      box(20091, "花费%d行会资金，提升行会的排名吗？", "OnRaiseGuild", kind=5, price=20_000),
      box(20099, "向{002%s}宣战需要%d行会资金，确定要宣战吗？", "OnSendGuildDeclareWar", price=WAR),
      box(20100, "宣战需要%d行会资金，资金不足。", kind=1, price=WAR),
      box(20101, "确定要解除与{002%s}的联盟吗？", "OnRemoveGuildRelationShip"),
      box(20105, "确定要把首领转让给{002%s}吗？", "OnSetGuildLeader"),
      box(20174, "%s\\n要去看看大家的奖励比例吗？", "OnShowSbkAwardRate"))
table("description.txt", "INT INT STRING",
      (93, 0, "{002攻城奖励}\\n守住城堡之后，奖励按这里的比例分给成员。\\n只有首领可以调整，最多1000。"), names="id c1 text")

# ---- What the castle gives.

TITLE, SWORD, HORSE, CALLS, SIGNS_UP = 501, 573, 736, 316, 317
table("item_special.txt", "INT INT STRING INT", (CALLS, 1, "OnSpecialItemGuildCallCard", 0),
      (SIGNS_UP, 1, "OnSpecialItemGuildAttack", 0), names="id on callback value")
icons({"horseshoe": icon((STEEL, stroke(11, (17, 54), (12, 40), (12, 26), (20, 13), (32, 9), (44, 13), (52, 26), (52, 40), (47, 54))),
                         *((GOLD, ball(x, y, 2.4)) for x, y in ((13, 38), (15, 24), (24, 12), (40, 12), (49, 24), (51, 38))))})
items(item(TITLE, "城主封号", 102, "城堡的主人和他的左右手，全城都认得他们。", "medal"),
      equipment(SWORD, "镇城之剑", 1, "sword_steel", look=1, level=40),
      item(CALLS, "召集令", 102, "使用后，在行会成员里召集同伴。", "scroll:horn", **MANY),
      item(SIGNS_UP, "攻城令", 102, "使用后，为行会报名攻城。", "scroll:guild", **MANY),
      item(HORSE, "踏雪神驹", 102, "只为守城的勇士奔跑。", "horseshoe"))


def winner(name, *parts):
    """In what the castle's holders wear."""
    whole = worn(*map(shown, parts))
    middle = whole.width // 2
    picture(f"ArtRes/UI/guild/{name}@2x.png", whole.crop((middle - 214, 10, middle + 214, 382)))
    return f"ArtRes/UI/guild/{name}@2x.png"


ui_pictures({29000: winner("lord", "wings", "hero", "crown"), 29001: winner("lady", "wings", "lady", "crown")})
