"""What the ranks of the peerage give, who sits on a seat that is free, and the tabs of the shop for peers."""

from Draw import written
from Write import table

RANKS = (("生命+100", "1000金币"), ("生命+200，攻击+10", "2000金币"), ("生命+400，攻击+20", "5000金币"),
         ("生命+800，攻击+40，防御+20", "10000金币"), ("生命+1500，攻击+80，防御+40", "20000金币"))
table("JueWeiDes.txt", "INT STRING STRING", *((n, *texts) for n, texts in enumerate(RANKS, 1)), names="id bonus salary")
table("peerageshop.txt", "INT INT STRING INT INT",
      *((n, 0, written(f"peerage{n}", text), money, 1) for n, (text, money) in
        enumerate((("功勋", 7), ("元宝", 3), ("绑定元宝", 2), ("金币", 1)), 1)),
      names="id c1 title money shown")
table("description.txt", "INT INT STRING", (48, 0, "功勋越高，爵位越高。爵位最高的三位玩家坐上宝座，受众人瞻仰。"), names="id c1 text")

SHOW, PART = "ArtRes/show", "INT INT STRING STRING INT INT"
table("weaponshow.txt", "INT INT INT STRING STRING INT INT STRING", (32, 0, 0, SHOW, "phantom@2x", 4, 150, "phantom@2x"))
table("showactorbody.txt", PART, (5, 0, SHOW, "aura@2x", 8, 120))
table("showhand.txt", PART, (3, 0, SHOW, "gleam@2x", 4, 150))
