"""What the sample world consists of: who is there, how they look, effects, and what hangs over heads."""

from math import cos, pi, sin

from PIL import Image, ImageDraw, ImageFilter

from Clay import Clay
from Draw import DULL_GOLD, EDGE, GOLD, LIT_GOLD, POINT, SCALE, atlas, canvas, disc, letters, lines, paint, plate, save
from Write import sheet, table, ui_pictures

# ---- Who there is

table("npc_template.txt", "INT INT INT STRING" + " INT" * 6, *((10000000 + actor, actor, 0, name, actor, 0, 0, 70, 0, 1) for actor, name in
        ((1, "村长"), (4, "果娘"), (5, "农夫"), (6, ""), (7, ""), (8, ""))))
KNOCKED_BACK, LIES = 30, 8000  # percent, and milliseconds
table("MonsterTemplate.txt", "INT INT INT STRING" + " INT" * 21,
      *([id, 2, 0, name, 2, 0, 0, level, 0, 60, *[0] * 11, KNOCKED_BACK, 0, LIES, 0] for id, name, level in
        ((1, "狼", 3), (2, "头狼", 8), (3, "狼王", 15))))
table("mapMonster.txt", "INT INT STRING" + " INT" * 5,
      (1000, 1, "狼", 0, 25, 24, 1, 1))
table("camera_shake.txt", "INT INT INT FLOAT FLOAT FLOAT", (1, 0, 0, 14, 5, 0.16), (2, 0, 1, 14, 5, 0.16),
      names="id off axis frequency amplitude duration")
table("shacheng_role.txt", "INT" + " INT" * 5)
table("ClientGlobalParam.txt", "INT INT", (24, 800), (25, 50), (26, 8), (27, 50), (28, 8), (30, 3), (34, 50), (35, 10), (36, 20),
      (37, 20), (44, 300), (49, 300), (59, 2), (65, 10),
      names="id value")

# ---- How they look. An action: sheet, frames, milliseconds.

ACTION = " STRING INT INT"
PLAYER, SHOW = "ArtRes/Player", "ArtRes/show"


def moves(name):
    """Idle, run, attack, magic, dead, be attacked and walk, as all that the hero wears has them."""
    times = (4, 150), (6, 80), (4, 90), (4, 90), (1, 100), (2, 80), (6, 100)
    return [value for time in times for value in (f"{name}@2x", *time)]


MAN, RIDING_MAN, WOMAN, RIDING_WOMAN = 70, 71, 72, 73
CLOTHES = {MAN: "hero", WOMAN: "lady", 74: "mage", 75: "sorceress", 76: "taoist", 77: "priestess", 78: "cloaked"}
BY_JOB = (1, (MAN, WOMAN)), (2, (74, 75)), (3, (76, 77))  # what he and she wear
HELD = {1: "sword", 2: "staff", 3: "whisk", 4: "phantom"}  # the first ones by job, too
table("actor.txt", "INT INT INT INT INT STRING" + ACTION * 7,
      *([number, 0, number, -1, 0, PLAYER, *moves(rides)[:12], *moves(walks)[12:]] for number, rides, walks in
        (*((number, name, name) for number, name in CLOTHES.items()), (RIDING_MAN, "rider", "hero"),
         (RIDING_WOMAN, "rider_lady", "lady"))))
table("DefaultModel.txt", "INT INT INT INT",
      *((sex + job * 1000, 0, 0, clothes[sex]) for job, clothes in ((0, (MAN, WOMAN)), *BY_JOB) for sex in (0, 1)),
      folder="Config")
table("weaponactor.txt", "INT INT INT INT STRING" + ACTION * 14,
      *([number, number, -1, 0, PLAYER, *moves(name) * 2] for number, name in HELD.items()))
table("swing.txt", "INT INT INT STRING" + ACTION * 7, [1, 1, -1, PLAYER, *moves("wings")])
horse = moves("horse")
table("ridepetactor.txt", "INT INT INT INT STRING" + ACTION * 4,
      *([ride, 1, -1, 1, PLAYER, *horse[:6], *horse[:3] * 2] for ride in (*range(1, 12), *range(21, 24))))
table("rideactor.txt", "INT INT INT INT", (1, RIDING_MAN, RIDING_WOMAN, 0))

NPC = "INT INT INT STRING INT" + ACTION * 5 + " FLOAT INT"
table("npcactor.txt", NPC, [1, 1, -1, "ArtRes/NPC", 4, *["elder@2x", 4, 200] * 4, "elder@2x", 1, 100, 1.0, 3],
      [2, 2, -1, "ArtRes/Monster", -1, *["wolf@2x", 4, 150, "wolf@2x", 6, 90], *["wolf@2x", 4, 100] * 2, "wolf@2x", 1,
       100, 1.0, 3],
      [3, 3, -1, "ArtRes/Monster", 0, *["portal@2x", 4, 120] * 4, "portal@2x", 1, 100, 1.0, 3],
      [4, 4, -1, "ArtRes/NPC", 4, *["seller@2x", 4, 200] * 5, 1.0, 3],
      [5, 5, -1, "ArtRes/NPC", 4, *["farmer@2x", 4, 320] * 5, 1.0, 3],
      [6, 6, -1, "ArtRes/NPC", 2, *["hen@2x", 6, 260] * 5, 1.0, 3],  # to the right
      [7, 7, -1, "ArtRes/NPC", 6, *["hen@2x", 6, 310] * 5, 1.0, 3],
      [8, 8, -1, "ArtRes/NPC", 4, *["butterfly@2x", 8, 130] * 5, 1.0, 3])

# In windows
PART = "INT INT STRING STRING INT INT"
table("showclothes.txt", "INT INT INT STRING STRING INT INT INT INT",
      *((number, 0, 0, SHOW, f"{name}@2x", 4, 150, 0, 0) for number, name in
        (CLOTHES | {RIDING_MAN: "hero", RIDING_WOMAN: "lady"}).items()))
table("weaponshow.txt", "INT INT INT STRING STRING INT INT STRING",
      *((number, 0, 0, SHOW, f"{name}@2x", 4, 150, f"{name}@2x") for number, name in HELD.items()))
table("swingshow.txt", PART, (1, 0, SHOW, "wings@2x", 4, 150))
table("CreateShowModel.txt", "INT" + " INT" * 6,
      *((job * 100 + sex, 0, clothes[sex], job, 1, 0, int(job == 1)) for job, clothes in BY_JOB for sex in (0, 1)),
      names="id unread body weapon aura wings gleam")
table("headshow.txt", PART, *((number, 0, SHOW, "crown@2x", 4, 150) for number in (1, 2)))  # a man's, a woman's
table("showactorbody.txt", PART, (1, 0, SHOW, "aura@2x", 8, 120))
table("showhand.txt", PART, (1, 0, SHOW, "gleam@2x", 4, 150))

# ---- Effects

table("Effect.txt", "INT INT INT INT STRING STRING INT INT FLOAT FLOAT FLOAT FLOAT INT INT INT")
table("tousleeffect.txt", "INT INT STRING STRING INT INT INT INT",
      (3, -1, "ArtRes/effect", "ring@2x", 4, 120, 0, 0), (70001, 1, "ArtRes/effect", "tap@2x", 4, 80, 0, 0),
      (30005, -1, "ArtRes/effect", "shadow@2x", 1, 1000, 0, 0), (60000, -1, "ArtRes/effect", "glitter@2x", 12, 90, 0, 0))


def circle(radius, first=0.0, last=1.0):
    """A part of a circle on the ground, as the corners of a line."""
    count = round(32 * (last - first))
    angles = [(first + n * (last - first) / count) * 2 * pi for n in range(count + 1)]
    return [(radius * cos(angle), radius * sin(angle), 0) for angle in angles]


def band(radius, wide, *stretch):
    return [*circle(radius + wide / 2, *stretch), *reversed(circle(radius - wide / 2, *stretch))]


def ring(turned):
    """Four arcs that go round who is chosen."""
    clay = Clay(80, 60, 0)
    clay.flat((255, 214, 110, 60), circle(25), near=-9)
    for arc in range(4):
        first = (arc + turned) / 4
        clay.add((255, 206, 92), band(26, 4, first, first + 0.17), line=0.7, shade=0.1)
        x, y, _ = circle(33, first + 0.085, first + 0.2)[0]
        clay.add((255, 244, 200), (1.8, (x, y, 0)), line=0.6)
    return clay.picture()


def tap(time):
    """A ripple where the finger was."""
    clay = Clay(80, 60, 0)
    clay.flat((255, 250, 220, round(230 * (1 - time))), band(8 + time * 22, 4.5 - time * 3))
    if time < 0.6:
        clay.flat((255, 226, 140, round(240 * (1 - time))), band(4 + time * 12, 3))
    return clay.picture()


def shadow():
    dark = Image.new("L", (128, 72))
    ImageDraw.Draw(dark).ellipse((22, 14, 106, 58), 110)
    whole = Image.new("RGBA", dark.size, (26, 34, 46))
    whole.putalpha(dark.filter(ImageFilter.GaussianBlur(5)))
    return whole


def glitter(frame):
    """Here and there on what lies on the ground, then not at all for a while."""
    image = canvas(42, 42)
    draw = ImageDraw.Draw(image)
    for first, x, y in (0, 29, 12), (3, 12, 26):
        size = 9 * sin(pi * max(0, min(1, (frame - first + 1) / 6)))
        corners = [(x + reach * sin(n * pi / 4), y - reach * cos(n * pi / 4)) for n in range(8) for reach in (size / (1 + 3 * (n % 2)),)]
        draw.polygon([v * SCALE for corner in corners for v in corner], (255, 252, 226, 240))
    return image.resize((42 * POINT, 42 * POINT), Image.Resampling.BOX)


sheet("ArtRes/effect/glitter@2x", {f"glitter@2x_{i}.png": glitter(i) for i in range(12)})
sheet("ArtRes/effect/ring@2x", {f"ring@2x_{i}.png": ring(i / 4) for i in range(4)})
sheet("ArtRes/effect/tap@2x", {f"tap@2x_{i}.png": tap(i / 4) for i in range(4)})
sheet("ArtRes/effect/shadow@2x", {"shadow@2x_0.png": shadow()})

# ---- Over their heads

SHARE = "ArtRes/UI/share"
BAR, HANGS = 46, 32  # two side by side don't touch; it hangs that much below its place, nearer to whom it belongs
for name, bar in (("hp_back", plate(BAR, 8, (0, EDGE), (1, ((70, 24, 26, 255), (46, 16, 20, 255))))),
                  ("hp_fill", plate(BAR, 8, (0, ((246, 122, 92, 255), (204, 46, 40, 255))), margin=(1, 1)))):
    hanging = canvas(BAR, 8 + HANGS)
    hanging.paste(bar, (0, HANGS * SCALE))
    save(f"{SHARE}/{name}", hanging)
save(f"{SHARE}/dodge", letters(["闪", "避"], 26, 32, 24, ((214, 240, 255, 255), (104, 168, 226, 255))))
save(f"{SHARE}/critical", letters(["暴", "击"], 30, 36, 28, ((255, 236, 150, 255), (238, 92, 40, 255))))


AMBER, SILVER = (LIT_GOLD[0], (246, 170, 50, 255)), ((236, 236, 240, 255), (150, 150, 166, 255))


def tip(colours, asks=False):
    """A mark of someone who has something to say, or waits for an answer."""
    bow = [(14 + 6.5 * cos(n / 20), 12.5 + 6.5 * sin(n / 20)) for n in range(-63, 32)]  # ends below its middle
    stroke = [*(bow if asks else ()), *((14, y / 2) for y in range(38 if asks else 16, 45))]
    image = canvas(28, 40)
    for grow, fill in (3, EDGE), (0, colours):
        mask = Image.new("L", image.size)
        for (x, y), r in *((at, 3 if asks else 4) for at in stroke), ((14, 33), 4):
            ImageDraw.Draw(mask).ellipse([v * SCALE for v in (x - r - grow, y - r - grow, x + r + grow, y + r + grow)], 255)
        paint(image, mask, fill)
    return image


def coin(colours):
    image = canvas(24, 24)
    for inset, fill in (0, EDGE), (1.5, colours), (4, colours[::-1]), (5.5, colours):
        paint(image, disc(image, inset), fill)
    lines(image, 2, EDGE[0], [(9.5, 9.5), (14.5, 9.5), (14.5, 14.5), (9.5, 14.5), (9.5, 9.5)])
    return image


for name, mark in ("tip", tip(AMBER)), ("done", tip(AMBER, asks=True)), ("waits", tip(SILVER, asks=True)):
    save(f"{SHARE}/{name}", mark)
save(f"{SHARE}/coin", coin(SILVER))
save(f"{SHARE}/gold", coin((LIT_GOLD[0], GOLD[1])))
save(f"{SHARE}/bound_gold", coin(((255, 214, 160, 255), (190, 96, 60, 255))))
names = {7001: "hp_back", 7002: "hp_fill", 7003: "dodge", 7004: "critical", 7005: "coin", 7006: "gold",
         7007: "bound_gold", 10001: "tip", 10002: "done", 10003: "waits"}
ui_pictures({number: f"{SHARE}/{name}@2x.png" for number, name in names.items()})

# What he is: colour over his head, mark behind his name in the chat, name.
RANKS = (("骑士", (150, 220, 160)), ("男爵", (130, 200, 255)), ("子爵", (190, 160, 255)), ("伯爵", (255, 170, 90)),
         ("侯爵", (255, 120, 110)))
table("showcolor.txt", "INT INT INT INT STRING STRING",
      *((level, 255, 214, 100, f"{{002VIP{level}}}", f"VIP{level} ") for level in range(1, 17)),
      *((101 + n, *colour, f"{{002{name}}}", f"{name} ") for n, (name, colour) in enumerate(RANKS)))

SIGNS = "".join(map(chr, range(ord("*"), ord("Z") + 1)))
atlas("gainnum", 22, 40, 34, ((226, 255, 180, 255), (96, 206, 70, 255)), SIGNS, thick=3)
atlas("dropnum", 22, 40, 34, ((255, 236, 160, 255), (244, 70, 36, 255)), SIGNS, thick=3)
atlas("moneynum", 14, 22, 19, ((255, 246, 200, 255), (236, 176, 60, 255)), "0123456789")

# ---- The shop's icons come with the start of the world.

box = plate(64, 64, (0, EDGE), (1, DULL_GOLD), (3, ((150, 58, 44, 255), (92, 30, 26, 255))), notch=6)
lines(box, 5, GOLD[0], [(32, 4), (32, 60)], [(4, 24), (60, 24)])
box = box.resize((64, 64), Image.Resampling.BOX)
for name in "shangcheng", "shangcheng2":
    sheet(f"ArtRes/uibulk/icon/{name}", {f"{name}_0.png": box})
