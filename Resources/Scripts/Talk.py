"""Talks with NPCs: their answers, and the qualities of quests."""

from Draw import canvas, disc, letters, paint, round_plate, save, ui_words
from Write import box, boxes, notices, table, ui_pictures

ui_words({5001: "接受任务", 5002: "完成任务", 5003: "继续", 5004: "双倍领取"})
ui_pictures({number: "ArtRes/UI/skin/rule@2x.png" for number in (5005, 5006)})  # without answers, and with
notices({97: "还没有完成，再找他谈谈吧", 240: "{007%s}\\n%d元宝"})
boxes(box(20139, "副本里经验丰厚，要先用一张{002%s}吗？", "OnUseExpCardNPCTalk", "OnNPCTalk", kind=5),
      box(20141, "马上完成前，要先用一张{002%s}吗？", "OnUseExpCardNPCTalk", "OnNPCTalk", kind=5))
table("FuBenClient.txt", "INT STRING INT INT STRING INT STRING INT INT INT INT INT INT INT INT INT",
      (1, "狼群的老窝", 0, 2, "狼窝", 0, "经验", 1, 0, 0, -1, 1, 0, 0, 0, 0),
      names="id description unread1 scene name unread2 award level unread3 unread4 flashSale listed unread5 unread6 unread7 circle")
table("MoreExp.txt", "INT INT FLOAT", (3406, 0, 2), names="id unread experience")

# ---- Qualities: what they multiply by and cost, and a seal on a glow of its colour.

QUALITIES = (1, 0, "普通", (176, 168, 150)), (2, 5, "精良", (112, 190, 110)), (3, 10, "卓越", (96, 156, 232)), (5, 20, "完美", (232, 150, 60))
SIDE = 160
rows = []
for n, (rate, price, name, colour) in enumerate(QUALITIES):
    dark, file = tuple(c // 3 for c in colour), f"ArtRes/UI/quest/quality{n}"
    glow = canvas(SIDE, SIDE)
    for ring in range(SIDE // 2):
        paint(glow, disc(glow, ring), ((*colour, ring * 2),) * 2)
    save(file + "_glow", glow)
    seal = round_plate(100, (0, ((9, 6, 5, 235),) * 2), (2, ((*colour, 255), (*dark, 255))), (6, ((*dark, 255), (20, 14, 12, 255))))
    seal.alpha_composite(letters([name[0]], 100, 100, 48, ((255, 246, 220, 255), (*colour, 255))))
    save(file, seal)
    rows.append((n, rate, price, name, file + "@2x.png", file + "_glow@2x.png"))
table("QuestQuality.txt", "INT INT INT STRING STRING STRING", *rows, names="id rate price name icon ground")
