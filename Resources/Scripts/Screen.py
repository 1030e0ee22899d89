"""The main screen: what its buttons look like, and which functions they stand for."""

from PIL import Image, ImageDraw, ImageEnhance

from Draw import (BRONZE, DULL_GOLD, EDGE, GLOWING, GOLD, HOLLOW, LIT_GOLD, PARCHMENT, RED, SCALE, canvas, letters, lines,
                  plate, portrait, round_plate, save, sign_picture)
from Write import notices, picture, table, ui_pictures

HUD = "ArtRes/UI/hud"
INK = (12, 8, 7, 150), (12, 8, 7, 190)  # the world shines through

# ---- The wheel, the attack in its middle, and the gauges of a simple screen.

save(f"{HUD}/slot", round_plate(84, (0, INK), (1, DULL_GOLD), (3, EDGE), (4, INK)))
save(f"{HUD}/slot_light", round_plate(84, (0, INK), (1, LIT_GOLD), (4, EDGE), (5, GLOWING)))
for suffix, rim, fill in ("", GOLD, RED), ("_light", LIT_GOLD, GLOWING):
    save(f"{HUD}/attack{suffix}", round_plate(140, (0, INK), (2, rim), (6, EDGE), (8, rim), (9.5, EDGE), (11, fill)))
save(f"{HUD}/rage", round_plate(152, (0, ((255, 190, 90, 255), (240, 80, 40, 255))), (6, ((0, 0, 0, 0),) * 2)))
save(f"{HUD}/cooling", round_plate(78, (0, ((6, 4, 4, 190),) * 2)))
save(f"{HUD}/number", round_plate(26, (0, EDGE), (1, DULL_GOLD), (2, (EDGE[0], EDGE[1]))))
for name, light, deep in ("red", (236, 104, 78), (128, 26, 24)), ("blue", (112, 170, 230), (34, 66, 130)), \
                         ("gold", (250, 214, 130), (180, 92, 34)):
    ball = round_plate(84, (0, ((*light, 255), (*deep, 255))))
    gleam = Image.new("RGBA", ball.size)
    ImageDraw.Draw(gleam).ellipse([v * SCALE for v in (20, 8, 60, 30)], (255, 255, 255, 70))
    ball.alpha_composite(gleam)
    save(f"{HUD}/ball_{name}", ball)
balls = canvas(220, 98)
for side, x, y in (90, 0, 5), (90, 130, 5), (54, 83, 26):
    balls.alpha_composite(round_plate(side, (0, INK), (1, DULL_GOLD), (2.5, EDGE), (3.5, HOLLOW)), (x * SCALE, y * SCALE))
rage = sign_picture("fire", 40)
rage.putalpha(rage.getchannel("A").point(lambda a: a * 3 // 10))
balls.alpha_composite(rage, (90 * SCALE, 32 * SCALE))
save(f"{HUD}/balls", balls)
for name, ends in ("up", (15, 4)), ("down", (4, 15)):
    arrow = canvas(36, 20)
    high, low = ends[1], ends[0]
    for width, colour in (7, EDGE[0]), (4, GOLD[0]):
        lines(arrow, width, colour, [(5, low), (18, high), (31, low)])
    save(f"{HUD}/{name}", arrow)

# ---- Frames of the own player and of his target: a plate with a face at its left end.

def face_ring(side):
    return round_plate(side, (0, EDGE), (1, GOLD), (3.5, EDGE), (4.5, HOLLOW))


save(f"{HUD}/face", face_ring(80))
save(f"{HUD}/face_small", face_ring(70))
save(f"{HUD}/level", round_plate(30, (0, EDGE), (1, GOLD), (2.5, (EDGE[0], (40, 28, 22, 255)))))
save(f"{HUD}/plate", plate(72, 72, (0, INK), (1, ((164, 126, 78, 150), (104, 76, 46, 150))), (2, INK), notch=6))
save(f"{HUD}/plate_light", plate(72, 72, (0, INK), (1, LIT_GOLD), (2.5, ((150, 100, 44, 210), (84, 52, 24, 210))), notch=6))
for suffix, rim, fill in ("", DULL_GOLD, BRONZE), ("_light", LIT_GOLD, GLOWING):
    mode = round_plate(46, (0, EDGE), (1, rim), (2.5, EDGE), (3.5, fill))
    save(f"{HUD}/mode{suffix}", mode)
    mode.alpha_composite(sign_picture("team", 34), (6 * SCALE, 6 * SCALE))
    save(f"{HUD}/team_small{suffix}", mode)
for name, of, size in ("power", "fight", 26), ("walks", "walk", 30), ("usual", "fight", 26):
    small = canvas(size, size)
    small.alpha_composite(sign_picture(of, size))
    save(f"{HUD}/{name}", small)
for name, ends in ("fold", (19, 29)), ("unfold", (29, 19)):
    arrows = canvas(48, 48)
    for shift in -7, 7:
        path = [(ends[0] + shift, 12), (ends[1] + shift, 24), (ends[0] + shift, 36)]
        for width, colour in (8, EDGE[0]), (4.5, GOLD[0]):
            lines(arrows, width, colour, path)
    save(f"{HUD}/{name}", arrows)

# How far the next level is, in ten steps.
save(f"{HUD}/exp", plate(340, 10, (0, INK), (1, DULL_GOLD), (2, (EDGE[0], EDGE[1]))))
marks = canvas(340, 10)
lines(marks, 1, EDGE[0], *([(2 + 33.6 * n, 2), (2 + 33.6 * n, 8)] for n in range(1, 10)))
save(f"{HUD}/exp_marks", marks)

badge = round_plate(28, (0, EDGE), (1.5, LIT_GOLD), (3, ((214, 66, 48, 255), (150, 34, 30, 255))))
save(f"{HUD}/badge", badge)
locked = canvas(76, 76)
locked.alpha_composite(round_plate(62, (0, ((10, 7, 6, 185),) * 2)), (7 * SCALE, 0))
locked.paste((0, 0, 0, 0), (0, 52 * SCALE, 76 * SCALE, 76 * SCALE))  # the name can still be read
small = sign_picture("lock", 24)
locked.alpha_composite(small, (26 * SCALE, 4 * SCALE))
save(f"{HUD}/locked", locked)


# ---- A function: its sign on a round plate, its name over the plate's lower edge.

def function(name, text):
    """Gives the pictures of its button, untouched and touched."""
    for suffix, rim, fill in ("", GOLD, BRONZE), ("_light", LIT_GOLD, GLOWING):
        image = canvas(76, 76)
        image.alpha_composite(round_plate(62, (0, EDGE), (1, rim), (2.5, EDGE), (3.5, fill)), (7 * SCALE, 0))
        image.alpha_composite(sign_picture(name, 46), (15 * SCALE, 7 * SCALE))
        label = letters([text], 76, 26, 20 if len(text) < 4 else 18, (PARCHMENT, PARCHMENT))
        image.alpha_composite(label, (0, 50 * SCALE))
        save(f"{HUD}/{name}{suffix}", image)
    return f"{HUD}/{name}@2x.png", f"{HUD}/{name}_light@2x.png"


def named(file, name, text):
    """The same in a window, where there is less room."""
    for suffix, rim, fill in ("", GOLD, BRONZE), ("_light", LIT_GOLD, GLOWING):
        image = canvas(74, 78)
        image.alpha_composite(round_plate(56, (0, EDGE), (1, rim), (2.5, EDGE), (3.5, fill)), (9 * SCALE, 0))
        image.alpha_composite(sign_picture(name, 42), (16 * SCALE, 6 * SCALE))
        image.alpha_composite(letters([text], 74, 28, 23, (PARCHMENT, PARCHMENT)), (0, 50 * SCALE))
        save(f"ArtRes/UI/skin/named_{file}{suffix}", image)


for file, name, text in (("warehouse", "warehouse", "仓库"), ("shop", "shop", "商店"), ("gems", "gem", "宝石"), ("stall", "stall", "摆摊"),
                         ("repair", "forge", "修理"), ("more", "sort", "更多"), ("sort", "sort", "整理"), ("open", "key", "开格"),
                         ("lock", "lock", "密锁"), ("strengthen", "strengthen", "强化"), ("reborn", "refresh", "转生"),
                         ("details", "search", "详细")):
    named(file, name, text)

LEVEL = 10000
OPEN = LEVEL + 1
functions = [
    # opens at, with how many rebirths
    (50001, "role", "角色", OPEN, 0), (50002, "bag", "背包", OPEN, 0), (50003, "skill", "技能", OPEN, 0),
    (50004, "title", "爵位", OPEN, 0), (50005, "strengthen", "强化", OPEN, 0), (50006, "forge", "锻造", OPEN, 0),
    (50007, "team", "队伍", OPEN, 0), (50008, "guild", "行会", LEVEL + 11, 0), (50009, "friends", "好友", OPEN, 0),
    (50010, "achieve", "成就", OPEN, 0), (50011, "quest", "任务", OPEN, 0), (50012, "shield", "荣誉", LEVEL + 30, 0),
    (50013, "gem", "法宝", LEVEL + 20, 0),
]
table("OpenSystem.txt", "INT STRING INT INT STRING" + " INT" * 9,
      *((id, plain, 76, 76, lit, 0, 0, 0, -1, condition, 1, id - 49900, circle, 1)
        for id, name, text, condition, circle in functions for plain, lit in [function(name, text)]),
      names="id picture width height pressed unread1 unread2 unread3 lastDay condition listed description circle crossServer")
ELSEWHERE = 1, 5, 10, 19  # they have a button of their own, or lie behind another one
table("MainUIButton.txt", "INT STRING INT INT STRING INT INT INT INT",
      *((id, plain, 76, 76, lit, 0, 0, 0, int(id not in ELSEWHERE)) for id, name, text in (
          (1, "recycle", "回收"), (2, "vip", "贵宾"), (3, "daily", "日常"), (4, "activity", "活动"), (5, "book", "助手"),
          (6, "boss", "首领"), (7, "tower", "战神史册"), (8, "fight", "竞技"), (9, "rank", "排行"), (10, "auto", "挂机"),
          (11, "ingot", "首充"), (12, "gate", "合服"), (13, "money", "日充"), (14, "fire", "开服"), (15, "gift", "福利"),
          (16, "flower", "登录"), (17, "clock", "在线"), (18, "packet", "领奖"), (19, "treasure", "下载"),
      ) for plain, lit in [function(name, text)]),
      names="id picture width height pressed unread1 unread2 unread3 listed")
ui_pictures({3001: "ArtRes/tousle/alpha.png", 3002: f"{HUD}/badge@2x.png", 3003: "ArtRes/UI/sign/chat@2x.png"})

for name, text in ("settings", "设置"), ("exit", "退出"), ("shop", "商城"), ("trade", "市场"):
    function(name, text)

# ---- Danger: red that grows towards the edges of the screen.

glow = Image.radial_gradient("L").resize((400, 250)).point([max(0, min(230, (v - 84) * 2)) for v in range(256)])
red = Image.new("RGBA", glow.size, (190, 20, 10, 255))
red.putalpha(glow)
picture(f"{HUD}/danger@2x.png", red)

# ---- Faces of the six kinds of players: job by job, man and woman.

FACES = "hero", "lady", "mage", "sorceress", "taoist", "priestess"
GROUNDS = ((104, 140, 168, 255), (52, 74, 104, 255)), ((190, 128, 140, 255), (112, 62, 84, 255))
for n, figure in enumerate(FACES):
    face = portrait(figure, GROUNDS[n % 2])
    save(f"{HUD}/face_{figure}", face)
    save(f"{HUD}/faint_{figure}", ImageEnhance.Brightness(face).enhance(0.55))
table("playericon.txt", "INT STRING STRING",
      *((n, f"{HUD}/faint_{figure}@2x.png", f"{HUD}/face_{figure}@2x.png") for n, figure in enumerate(FACES, 1)),
      names="id faint picture")
ui_pictures({46000 + job * 100 + sex * 10 + online: f"{HUD}/{look}_{FACES[2 * job - 2 + sex]}@2x.png"
             for job in (1, 2, 3) for sex in (0, 1) for online, look in enumerate(("faint", "face"))})


table("ClientGlobalParam.txt", "INT INT", (87, 30), names="id value")  # up to this level his quest is pointed at
notices({
    199: "正在使用移动网络，请留意流量",
    202: "完成相应的成就后开启",
    235: "{002%s}快要损坏了，请及时修理",
})
