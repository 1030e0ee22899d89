"""The titles that a guild gives its members, who holds a post in the castle, and the rules of the wars for it."""

from Draw import LIT_GOLD, ui_words
from Write import box, boxes, notices, table

notices({
    68: "封号不能重复",
    69: "封号保存成功",
    70: "封号保存失败",
    239: "封号不能为空",
})
boxes(box(20156, "确定要任命{002%s}为%s吗？", "OnSetGuildPosition"))

# ---- The rules, and who stands beside them.

ui_words({29004: "攻城规则", 29005: "守城奖励", 29006: "参战行会"}, size=34, colours=LIT_GOLD)
table("description.txt", "INT INT STRING",
      (3, 0, "{002攻城战}\\n每晚八点开战，首领或副首领可以为行会报名。\\n\\n{002胜负}\\n一个时辰之内，最后站在王座旁的行会占领城堡。"
             "守城的行会第二天不用报名。\\n\\n{002官职}\\n首领成为城主，再任命他的四位左右手。他们每天都能领取俸禄。"),
      (4, 0, "{002守城奖励}\\n守住城堡七天，城主得到镇城之剑；守住一个月，再得到踏雪神驹。\\n\\n"
             "其他奖励按首领定下的比例分给每位成员，在行会成员里可以看到。"),
      (60, 0, "{002跨服攻城}\\n每个区服的守城行会都会收到邀请。\\n\\n{002时间}\\n每周六晚八点到九点。\\n\\n"
              "{002荣耀}\\n胜利者的雕像立在每个区服的主城，直到下一次开战。"), names="id c1 text")
SHOW, PART = "ArtRes/show", "INT INT STRING STRING INT INT"
table("showclothes.txt", "INT INT INT STRING STRING INT INT INT INT",
      *((row, 0, 0, SHOW, f"{who}@2x", 4, 150, 0, 0) for row, who in ((32, "hero"), (33, "lady"), (67, "mage"))))
table("weaponshow.txt", "INT INT INT STRING STRING INT INT STRING",
      *((row, 0, 0, SHOW, f"{what}@2x", 4, 150, f"{what}@2x") for row, what in ((33, "phantom"), (35, "sword"))))
table("showactorbody.txt", PART, (6, 0, SHOW, "aura@2x", 8, 120))
table("showhand.txt", PART, (7, 0, SHOW, "gleam@2x", 4, 150))
table("showride.txt", PART, (14, 0, SHOW, "horse_white@2x", 4, 150))
