"""What passes over the screen by itself: the hero's gains, functions that have just opened, and a poem."""

from math import cos, pi, sin

from PIL import Image, ImageDraw, ImageFilter

from Draw import LIT_GOLD, PARCHMENT, POINT, letters, save, written
from Write import notices, sheet, table

# ---- What he has gained, with the number behind it.

GAINS = {11: "生命上限", 12: "魔法上限", 23: "准确", 24: "敏捷", 31: "幸运", 32: "诅咒", 76: "战斗力"}
for first, name in (13, "物攻"), (15, "魔攻"), (17, "道攻"), (19, "物防"), (21, "魔防"):
    GAINS |= {first: f"最小{name}", first + 1: f"最大{name}"}
SIZE = 20
table("AttribChangePic.txt", "INT STRING INT FLOAT",
      *((n, written(f"gain{n}", text, SIZE), 0, (SIZE + 2) * len(text) + 4) for n, text in GAINS.items()),
      names="id picture unread number_x")

# ---- A function that has just opened: its story, and the spark that flies to its place.

STORIES = "看看自己的本领和装备", "捡到的东西都在这里", "学会新的招式", "受封爵位，名扬四方", "让装备更加锋利", "把材料锻造成装备", \
    "和朋友一起闯荡", "加入行会，与兄弟同进退", "结识天下好友", "完成成就，领取奖励", "看看还有什么事要做", "积累荣誉，换取珍宝", "炼化法宝，如虎添翼"
table("description.txt", "INT INT STRING", *((n, 0, f"{{013{story}}}") for n, story in enumerate(STORIES, 101)),
      names="id c1 text")
save("ArtRes/UI/words/opened", letters(["恭喜开启新功能"], 298, 50, 38, LIT_GOLD))
written("go_on", "继续", 26, LIT_GOLD)
notices({100: "你已经可以加入行会了"})

SIDE, FRAMES, SPARK = 90, 8, 8


def spark(time):
    """A star whose rays turn and breathe."""
    size, middle = SIDE * POINT, SIDE * POINT / 2
    image = Image.new("L", (size, size))
    draw = ImageDraw.Draw(image)
    for ray in range(8):
        angle = pi / 4 * (ray + time)
        length = middle * (0.92 if ray % 2 else 0.6) * (0.85 + 0.15 * sin(2 * pi * time + ray))
        side = [(middle + 5 * POINT * cos(angle + turn), middle + 5 * POINT * sin(angle + turn)) for turn in (-pi / 2, pi / 2)]
        draw.polygon([*side, (middle + length * cos(angle), middle + length * sin(angle))], 210)
    ball = Image.radial_gradient("L").resize((size // 2,) * 2).point(lambda v: max(0, 255 - 2 * v))
    image = image.filter(ImageFilter.GaussianBlur(1.5 * POINT))
    image.paste(255, (size // 4,) * 2, ball)
    light = Image.new("RGBA", image.size, (255, 226, 150, 255))
    light.putalpha(image)
    return light


sheet("ArtRes/UI/hud/spark@2x", {f"spark_{n}.png": spark(n / FRAMES) for n in range(FRAMES)})
table("UIEffect.txt", "INT STRING STRING INT INT", (SPARK, "ArtRes/UI/hud/spark@2x.plist", "spark", FRAMES, 60),
      names="id sheet frame frames milliseconds")

# ---- The poem, in two columns from the right.

for n, character in enumerate("长风破浪直挂云帆", 1):
    save(f"ArtRes/UI/words/poem{n}", letters([character], 90, 90, 72, (PARCHMENT, LIT_GOLD[1])))
