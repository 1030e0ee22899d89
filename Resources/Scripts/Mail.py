"""Mail, the market and presents: what is said."""

from Draw import DULL_GOLD, EDGE, GOLD, LIT_GOLD, SCALE, plate, save, sign_picture
from Write import notices, table, ui_pictures

notices({
    257: "你有新的邮件",
    258: "你有{002%d}封新邮件",
})

# Why an offer of the market failed.
table("consign_system_notice.txt", "INT STRING",
      (0, "寄售失败"),
      (2, "金钱不足"),
      (3, "背包已满"),
      (4, "这件商品已经不在了"),
      (5, "没有空的寄售位"),
      (15, "请输入正确的数量和价格"),
      names="id text")

# ---- A mail in the mailbox: not read yet, read, and on show.

for name, rim, fill, ink in (("unread", GOLD, ((92, 64, 44, 255), (58, 39, 28, 255)), 255),
                             ("read", DULL_GOLD, ((44, 31, 25, 255), (33, 23, 19, 255)), 90),
                             ("shown", LIT_GOLD, ((118, 78, 36, 255), (72, 45, 23, 255)), 255)):
    face = plate(324, 94, (0, EDGE), (1, rim), (2.5, fill), notch=5)
    letter = sign_picture("mail", 52)
    letter.putalpha(letter.getchannel("A").point(lambda alpha: alpha * ink // 255))
    face.alpha_composite(letter, (10 * SCALE, 21 * SCALE))
    save(f"ArtRes/UI/mail/{name}", face)
ui_pictures({70000: "ArtRes/UI/mail/unread@2x.png", 70001: "ArtRes/UI/mail/read@2x.png"})
