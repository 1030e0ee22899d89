"""Games of luck: what can be won, the golden egg, and what is needed to play."""

from math import cos, pi, sin

from PIL import Image, ImageDraw, ImageFilter

from Clay import POINT, SCALE, paint
from ItemKit import GOLD, MANY, RUBY, area, icon, icons, item, items, stroke
from Write import box, boxes, notices, picture, sheet, table

# ---- The egg, and how it breaks.

WIDTH, HEIGHT, FRAMES, BREAKS = 160, 200, 10, 51
SHELL, BAND, LIGHT = (240, 190, 90), (176, 52, 40), (255, 238, 180)


def outline(size=1.0, first=0.0, last=2 * pi, steps=48):
    """Narrower at the top."""
    turns = [first + (last - first) * n / steps for n in range(steps + 1)]
    return [(size * 62 * cos(t) * (1 + 0.16 * sin(t)), size * 80 * sin(t)) for t in turns]


egg = Image.new("RGBA", (WIDTH * SCALE, HEIGHT * SCALE))
paint(egg, SHELL, [(None, outline())], 2, 0.4, False)
band = outline(0.97, -0.12, 0.3, 8) + outline(0.97, pi - 0.3, pi + 0.12, 8)
paint(egg, BAND, [(None, band)], 0, 0, True)
for x in range(-42, 43, 21):
    paint(egg, SHELL, [(None, [(x, -2), (x + 7, 7), (x, 16), (x - 7, 7)])], 0, 0, True)
whole = egg.resize((WIDTH * POINT, HEIGHT * POINT), Image.Resampling.BOX)
picture("ArtRes/UI/luck/egg@2x.png", whole)
picture("ArtRes/UI/luck/egg_small@2x.png", whole.crop((0, 40, 320, 360)).resize((76, 76), Image.Resampling.LANCZOS))

CRACKS = [[(0, -64), (-14, -44), (2, -26), (-12, -6), (6, 14), (-6, 36), (8, 58)], [(2, -26), (24, -18), (34, 4), (50, 10)],
          [(-12, -6), (-32, 4), (-38, 24), (-54, 28)], [(6, 14), (24, 30), (22, 50)]]


def breaking(time):
    """It cracks, then light comes out of it."""
    image = Image.new("RGBA", (WIDTH * POINT, HEIGHT * POINT), (*LIGHT, 0))
    middle = image.width / 2, image.height / 2
    shown = min(time * 2, 1)
    lines = Image.new("L", image.size)
    for crack in CRACKS:
        points = [(middle[0] + x * POINT, middle[1] + y * POINT) for x, y in crack[:max(2, round(len(crack) * shown))]]
        ImageDraw.Draw(lines).line(points, 255, 3 * POINT, "curve")
    flash = Image.new("L", image.size)
    if time > 0.4:
        strength = sin(pi * (time - 0.4) / 0.6)
        draw = ImageDraw.Draw(flash)
        for ray in range(16):
            angle, length = 2 * pi * ray / 16, (96 if ray % 2 else 66) * POINT * strength
            side = [(middle[0] + 12 * POINT * cos(angle + turn), middle[1] + 12 * POINT * sin(angle + turn)) for turn in (-pi / 2, pi / 2)]
            draw.polygon([*side, (middle[0] + length * cos(angle), middle[1] + length * sin(angle))], round(230 * strength))
        flash = flash.filter(ImageFilter.GaussianBlur(2 * POINT))
    fades = 1 - max(time - 0.7, 0) / 0.3
    image.putalpha(Image.composite(Image.new("L", image.size, 255), flash, lines).point(lambda v: round(v * fades)))
    return image


sheet("ArtRes/UI/luck/breaks@2x", {f"breaks_{n}.png": breaking((n + 1) / FRAMES) for n in range(FRAMES)})
table("UIEffect.txt", "INT STRING STRING INT INT", (BREAKS, "ArtRes/UI/luck/breaks@2x.plist", "breaks", FRAMES, 70),
      names="id sheet frame frames milliseconds")

# ---- Eggs in the bag, and gifts for who is lucky.

EGG = 1362
icons({"egg": icon((GOLD, area(*((32 + x * 0.34, 32 + y * 0.34) for x, y in outline()))), (RUBY, stroke(5, (13, 35), (51, 35))))})
items(item(EGG, "金蛋", 102, "砸开看看里面有什么。", "egg", **MANY),
      *(item(number, f"{name}幸运礼包", 102, "幸运值越高，礼包越好。", f"gift:{mark}", **MANY)
        for number, name, mark in ((645, "初级", "初"), (646, "中级", "中"), (647, "高级", "高"), (648, "特级", "特"), (650, "至尊", "尊"))))
table("item_special.txt", "INT INT STRING INT", (EGG, 1, "OnSpecialItemGolEgg", 0), names="id on callback value")
IN_EGGS = (3203, 3204, 3202, 360, 702, 1101, 335, 336, 342, 343, 337, 338, 3214, 704, 731, 3406, 3510, 3512, 650, 3130, 3011, 3406)
table("GoldEgg.txt", "INT INT INT", *((n, tid, int(n > 18)) for n, tid in enumerate(IN_EGGS, 1)), names="id item shines")

boxes(box(20076, "还差%d元宝，现在就去充值吗？", "OnOpenRechargeUI"),
      box(20080, "花费{002%d元宝}抽奖%d次，确定吗？", "OnGoLuckWheel", kind=5, price=200))
notices({77: "正在抽奖，请稍候"})
