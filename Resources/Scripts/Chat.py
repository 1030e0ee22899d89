"""The chat: its faces, the channels' names, and what it refuses."""

from math import pi, sin

from PIL import Image

from Clay import POINT, SCALE, paint
from Draw import ui_words
from Write import notices, picture, sheet, table

notices({
    1: "太快了，请稍等片刻",
    167: "你还没有加入行会",
    168: "请先点击一位玩家的名字，选择私聊对象",
    169: "40级以后才能使用语音",
    263: "世界频道每%d秒才能发言一次",
    264: "地图频道每%d秒才能发言一次",
})
table("ClientGlobalParam.txt", "INT INT", (21, 2), (67, 10), (68, 5), names="id value")  # seconds between two lines

# ---- The channel that he speaks on: 1000 and its number.

ui_words({1000: "私聊", 1003: "行会", 1004: "队伍", 1006: "地图", 1010: "世界"})

# ---- Faces, 34 points wide. Each has two moments; eyes, brows and mouth are what changes.

SIDE = 34
SKIN, RED, NIGHT, WHITE = (252, 208, 92), (224, 82, 70), (74, 48, 40), (255, 252, 244)
BLUE, ROSE, GREEN = (112, 180, 236), (248, 130, 120), (150, 196, 92)


def dots(y, r=2.1, apart=5.6):
    return [((r,), ((-apart, y),)), ((r,), ((apart, y),))]


def line(*points, r=1.2):
    return [((r, r), (a, b)) for a, b in zip(points, points[1:])]


def bow(x, y, wide, high, r=1.2):
    """An arc: high above 0 hangs down, as a smile does."""
    return line(*((x + wide * (k / 4 - 1), y + high * (1 - (k / 4 - 1) ** 2)) for k in range(9)), r=r)


def smile(y=4, wide=6.5, high=4.5):
    return NIGHT, bow(0, y, wide, high)


def laugh(high=8):
    return NIGHT, [(None, ((-7, 2), (7, 2), (4.5, 2 + high * 0.8), (0, 2 + high), (-4.5, 2 + high * 0.8)))]


def closed(y=-3):
    return NIGHT, [*bow(-5.6, y, 3, -2.6), *bow(5.6, y, 3, -2.6)]


EYES = NIGHT, dots(-3)
TEAR = BLUE, [((1.2, 2.6), ((-7, 0), (-7.4, 5)))]
BLUSH = ROSE, dots(3, 2.6, 9.5)
FACES = {
    "smile": ([EYES, smile()], [closed(), smile()]),
    "laugh": ([closed(), laugh()], [closed(-4), laugh(10)]),
    "wink": ([EYES, smile()], [(NIGHT, [((2.1,), ((-5.6, -3),)), *line((3, -3), (8.4, -3))]), smile()]),
    "shy": ([closed(), BLUSH, smile(5, 3, 2)], [(NIGHT, dots(-2)), BLUSH, smile(5, 3, 2)]),
    "love": ([(RED, dots(-3, 3.4)), smile()], [(RED, dots(-3, 4.4)), smile()]),
    "cool": ([(NIGHT, [(None, ((-12, -6), (12, -6), (9, 0), (2, 0), (0, -3), (-2, 0), (-9, 0)))]), smile()],
             [(NIGHT, [(None, ((-12, -7), (12, -5), (9, 1), (2, 0), (0, -3), (-2, -1), (-9, -1)))]), smile(5)]),
    "tongue": ([EYES, smile(2), (RED, [((3, 3), ((2, 6), (2, 8)))])], [closed(), smile(2), (RED, [((3, 3), ((2, 6), (2, 10)))])]),
    "sad": ([EYES, smile(9, 5, -3.6)], [(NIGHT, dots(-2)), smile(10, 5, -3.6)]),
    "cry": ([closed(-2), smile(10, 5, -4), TEAR], [closed(-2), smile(10, 5, -4), TEAR, (BLUE, [((1.2, 2.6), ((7, 2), (7.4, 8)))])]),
    "angry": ([(NIGHT, [*dots(-1), *line((-9, -7), (-3, -4)), *line((9, -7), (3, -4))]), smile(8, 5, -3)],
              [(NIGHT, [*dots(0), *line((-9, -6), (-3, -2.6)), *line((9, -6), (3, -2.6))]), smile(8, 6, -3)]),
    "shock": ([(NIGHT, dots(-4)), (NIGHT, [((3, 3), ((0, 6), (0, 7)))])], [(NIGHT, dots(-5, 2.6)), (NIGHT, [((4, 4), ((0, 6), (0, 8)))])]),
    "sweat": ([EYES, (NIGHT, line((-5, 7), (5, 7))), (BLUE, [((1, 2.6), ((10, -10), (10, -6)))])],
              [EYES, (NIGHT, line((-5, 7), (5, 7))), (BLUE, [((1, 2.6), ((10, -7), (10, -2)))])]),
    "sleep": ([(NIGHT, [*line((-8.4, -2), (-3, -2)), *line((3, -2), (8.4, -2))]), (NIGHT, [((1.8,), ((0, 6),))])],
              [(NIGHT, [*line((-8.4, -2), (-3, -2)), *line((3, -2), (8.4, -2))]), (NIGHT, [((3.2,), ((0, 6),))])]),
    "kiss": ([EYES, (RED, [((2,), ((0, 5),)), ((2,), ((0, 8),))])], [closed(), (RED, [((2.8,), ((0, 5),)), ((2.8,), ((0, 9),))])]),
    "sick": ([(NIGHT, [*line((-8, -5), (-4, -2), (-8, 1)), *line((8, -5), (4, -2), (8, 1))]), (GREEN, bow(0, 7, 6, 2, 1.8))],
             [(NIGHT, [*line((-8, -4), (-4, -2), (-8, 0)), *line((8, -4), (4, -2), (8, 0))]), (GREEN, bow(0, 8, 6, -2, 1.8))]),
    "proud": ([(NIGHT, [*line((-8.4, -4), (-3, -2.6)), *line((8.4, -4), (3, -2.6))]), smile(4, 5, 3)],
              [(NIGHT, [*line((-8.4, -5), (-3, -3)), *line((8.4, -5), (3, -3))]), smile(3, 6, 4)]),
    "think": ([(NIGHT, dots(-5)), (NIGHT, line((-4, 6), (4, 5)))], [(NIGHT, [((2.1,), ((-3.6, -5),)), ((2.1,), ((7.6, -5),))]), (NIGHT, line((-4, 5), (4, 6)))]),
    "greedy": ([(WHITE, dots(-3, 4.4)), (GREEN, dots(-3, 2.4)), laugh(6)], [(WHITE, dots(-3, 4.4)), (GREEN, dots(-3, 3.4)), laugh(9)]),
}


def face(parts):
    image = Image.new("RGBA", (SIDE * SCALE,) * 2)
    paint(image, SKIN, [((14.5,), ((0, 0),))], 1.3, 0.4, False)
    for colour, shapes in parts:
        paint(image, colour, shapes, 0, 0, True)
    return image.resize((SIDE * POINT,) * 2, Image.Resampling.BOX)


FIRST = 100
for n, (name, moments) in enumerate(FACES.items()):
    sheet(f"ArtRes/UI/face/{name}@2x", {f"{name}_{at}.png": face(parts) for at, parts in enumerate(moments)})
    table("UIEffect.txt", "INT STRING STRING INT INT", (FIRST + n, f"ArtRes/UI/face/{name}@2x.plist", name, 2, 420),
          names="id sheet frame frames milliseconds")
    table("Expression.txt", "INT STRING STRING", (n + 1, FIRST + n, f"&{FIRST + n},"), names="id animation code")

# ---- Clips: what is tapped in a line, and what moves while one sounds.


def sound(time=None):
    """Five bars; they dance when there is a time."""
    image = Image.new("RGBA", (54 * SCALE, 26 * SCALE))
    for n in range(5):
        high = (3, 7, 10, 6, 3)[n] if time is None else 3 + 7 * abs(sin(pi * (time + n * 0.23)))
        paint(image, (150, 226, 190), [((2.6, 2.6), ((-16 + 8 * n, -high + 2), (-16 + 8 * n, high - 2)))], 1.2, 0.3, False)
    return image.resize((54 * POINT, 26 * POINT), Image.Resampling.BOX)


picture("ArtRes/UI/face/clip@2x.png", sound())
table("settextpic.txt", "INT STRING", (11, "ArtRes/UI/face/clip@2x.png"), names="id picture")
SOUND, FRAMES = 99, 8
sheet("ArtRes/UI/face/sound@2x", {f"sound_{n}.png": sound(n / FRAMES) for n in range(FRAMES)})
table("UIEffect.txt", "INT STRING STRING INT INT", (SOUND, "ArtRes/UI/face/sound@2x.plist", "sound", FRAMES, 90),
      names="id sheet frame frames milliseconds")
