"""Companions, rides, magic beads and games of luck: what is said of them, and what their rises look like."""

from ItemKit import MANY, item, items
from Write import box, boxes, notices, table, ui_pictures

table("ClientNotice.txt", "INT STRING",
      (75, "抽奖失败，请稍后再试"),
      (163, "您还没有英雄"),
      (218, "法宝已达到最高等级"),
      (227, "英雄转生成功！"),
      (228, "恭喜您通过了这一关！"),
      (234, "今天已挖矿%d分钟，还可以挖%d分钟"),
      (241, "请先选择服务器，再提取元宝"),
      (254, "英雄正附体在您身上，不能出战"),
      names="id text")
table("MsgBoxInfo.txt", "INT INT INT INT INT STRING STRING STRING INT STRING STRING" + " INT" * 8,
      (20173, 0, 2, 0, 0, "提示", "您充值的元宝已经到了，现在去提取吗？", "NULL", 0, "OnGetIngot", "", 0, 1, 2, 0, 0, 0, 1, 1),
      names="id unread kind inputLimit inputKind title text second milliseconds ok cancel price okPicture cancelPicture "
            "closable ticked once alignH alignV")
table("tousleeffect.txt", "INT INT STRING STRING INT INT INT INT",
      *((effect, 2, "ArtRes/effect", "ring@2x", 4, 120, 0, 0) for effect in (26, 27)))

# ---- A companion is reborn, another one is given up for it.

notices({250: "转生需要放弃另一位英雄"})
boxes(box(20153, "要放弃的英雄转生次数更多，确定要放弃他吗？", "OnHeroCircleNotice", kind=5))

# ---- The page of the own companions. The first three pictures say whether he fights, is attached or rests.

ui_pictures({47001: "ArtRes/UI/sign/fight@2x.png", 47002: "ArtRes/UI/sign/heart@2x.png", 47003: "ArtRes/UI/sign/home@2x.png",
             47004: "ArtRes/UI/slot/companion@2x.png"})
notices({162: "英雄出战时才能使用", 208: "英雄达到70级才能转生"})
boxes(box(20068, "遣散之后，他不会再回来。确定要遣散这位英雄吗？", "OnFreeHero"),
      box(20118, "这里还没有英雄。要去找一位吗？", "OnBuyHero"),
      box(20157, "给英雄取一个新名字：", "OnHeroChangeName", kind=4, input=(7, 0)))

items(item(830, "英雄经验丹", 102, "使英雄增长经验。", "pill:skill", **MANY), item(832, "英雄丹", 102, "提升英雄的技能。", "pill:hero", **MANY),
      item(833, "英雄秘籍", 102, "教会英雄一个技能。", "book_green", **MANY))
