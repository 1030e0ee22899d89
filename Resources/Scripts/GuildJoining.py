"""Joining a guild, and founding one."""

from Draw import GOLD
from ItemKit import INK, JADE, MANY, area, ball, icon, icons, item, items, stroke
from Write import notices, table

notices({
    60: "申请已经送出，请等待会长同意",
    62: "你的等级还不能创建行会",
    182: "申请太快了，请稍等片刻",
    219: "行会创建失败",
    220: "行会创建成功！",
})

FOUNDING = 314
icons({"token": icon((JADE, area((18, 8), (46, 8), (52, 16), (52, 50), (46, 58), (18, 58), (12, 50), (12, 16))),
                     (GOLD, ball(32, 14, 3)), (INK, stroke(3, (24, 26), (40, 26))), (INK, stroke(3, (32, 22), (32, 48))),
                     (INK, stroke(3, (22, 38), (42, 38))))})
items(item(FOUNDING, "建会令", 102, "创建行会时需要它。", "token", **MANY))
table("ecshop.txt", "INT" + " INT" * 10, (50314, 0, FOUNDING, 0, 0, 0, 0, 400, 200, 3, 1),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")
table("item_special.txt", "INT INT STRING INT", (FOUNDING, 1, "OnSpecialItemGuildCreate", 0), names="id on callback value")
