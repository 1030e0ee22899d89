"""Rides: the one that grows step by step, and those that are lent for a time."""

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from Draw import SCALE, save
from ItemKit import MANY, item, items
from Write import ROOT, box, boxes, notices, picture, table, write

# ---- One horse in several coats: brown turns to another hue, with more or less colour and light.

SHOW = ROOT / "ArtRes/show"
COATS = {"horse": None, "horse_blue": (150, 0.8, 1.1), "horse_black": (170, 0.35, 0.5), "horse_gold": (28, 1.25, 1.35),
         "horse_white": (150, 0.12, 1.4)}


def coat(horse, hue, colour, light):
    h, s, v = horse.convert("RGB").convert("HSV").split()
    is_red = ImageChops.multiply(h.point(lambda at: 255 * (at < 9 or at > 230)), s.point(lambda at: 255 * (at > 120)))
    is_coat = ImageChops.multiply(ImageChops.invert(is_red), v.point(lambda at: min(255, max(0, at - 70) * 8)))  # no line, no mane
    new = Image.merge("HSV", (h.point(lambda at: hue), s.point(lambda at: min(255, round(at * colour))),
                              v.point(lambda at: min(255, round(at * light))))).convert("RGB")
    painted = Image.composite(new, horse.convert("RGB"), is_coat).convert("RGBA")
    painted.putalpha(horse.getchannel("A"))
    return painted


plain = Image.open(SHOW / "horse@2x.png").convert("RGBA")
HEAD = 0, 0, 216, 216  # of the first frame
for name, how in COATS.items():
    painted = coat(plain, *how) if how else plain
    if how:
        picture(f"ArtRes/show/{name}@2x.png", painted)
        write(f"ArtRes/show/{name}@2x.plist", (SHOW / "horse@2x.plist").read_text().replace("horse@2x", f"{name}@2x"))
    save(f"ArtRes/icon/ride/{name}", painted.crop(HEAD).resize((60 * SCALE,) * 2, Image.Resampling.LANCZOS))

coats = {name: 40 + n for n, name in enumerate(COATS)}
PART = "INT INT STRING STRING INT INT"
table("showride.txt", PART, *((number, 0, "ArtRes/show", f"{name}@2x", 4, 150) for name, number in coats.items()))
table("showrideeffect.txt", PART, (1, 0, "ArtRes/show", "aura@2x", 8, 120))

# ---- Who they are. Each of the eleven steps has one.

STEPS = ("黄骠马", "horse", "温顺的小马，陪你走出村庄。"), ("青骢马", "horse_blue", "踏过青草，不惊露水。"), \
    ("乌骓", "horse_black", "夜色里只听见蹄声。"), ("金鬃", "horse_gold", "迎着朝阳奔跑。"), ("照夜白", "horse_white", "月光下的一道白影。"), \
    ("追风", "horse", "比风先到。"), ("惊帆", "horse_blue", "如帆过江，一去千里。"), ("绝影", "horse_black", "影子也追不上它。"), \
    ("赤金麟", "horse_gold", "鬃毛如火，敌人望而生畏。"), ("玉狮子", "horse_white", "步步生莲，渐欲凌空。"), ("天马", "horse_white", "来自云上的神驹。")
LENT = {21: ("逐日", "horse_gold", 100, (96, 20, 97, 30, 45, 12)), 22: ("踏雪", "horse_white", 200, (5, 300, 45, 15)),
        23: ("玄墨", "horse_black", 300, (98, 25, 99, 40, 31, 5))}


def ride(number, name, look, text, price=0, gives=()):
    return [number, name, coats[look], 1, 0, 0, 0, f"ArtRes/icon/ride/{look}@2x.png", 0, 0, f"\\n{{007{name}}}\\n{text}", 0, 0, 0, 0,
            price, *gives, *[0] * (12 - len(gives))]


table("ride.txt", "INT STRING INT INT INT INT INT STRING INT INT STRING INT INT INT INT INT" + " FLOAT" * 12,
      *(ride(n, *one) for n, one in enumerate(STEPS, 1)),
      ride(14, "踏雪神驹", "horse_white", "只为守城的勇士奔跑。"),
      *(ride(number, name, look, "限时的坐骑。", price, gives) for number, (name, look, price, gives) in LENT.items()),
      names="id name show effect c4 c5 c6 icon c8 c9 text c11 c12 c13 c14 renewal " + " ".join(f"attribute{n} value{n}" for n in range(6)))
table("Ride_Step.txt", "INT INT", *((n, n + 1) for n in range(len(STEPS))), names="step ride")

# What each star gives: attack, defences and life.
GIVES = (96, 2), (97, 3), (98, 1), (99, 2), (100, 1), (101, 2), (5, 12), (29, 0.5)
table("Ride_Step_Info.txt", "INT INT INT INT INT" + " INT FLOAT INT" * 8 + " INT",
      *([step * 1000 + star, 0, 0, 100 + 20 * step, 0,
         *(v for attribute, by in GIVES for v in (attribute, max(1, int(by * (step * 10 + star))), 0)), 30 * (step * 10 + star)]
        for step in range(len(STEPS)) for star in range(11)),
      names="id c1 c2 exp c4 " + " ".join(f"attribute{n} value{n} unread{n}" for n in range(8)) + " power")
table("Ride_Flyattr.txt", "INT INT INT INT FLOAT FLOAT FLOAT FLOAT", (1, 0, 0, 49, 45, 10, 0, 0), (2, 0, 50, 99, 45, 20, 5, 200),
      (3, 0, 100, 100, 45, 30, 5, 500), names="id c1 least most attribute0 value0 attribute1 value1")

# From the ninth step's last star on one flies.
table("ClientGlobalParam.txt", "INT INT", (51, 9), (52, 10), (72, 1), (73, len(STEPS) - 1), names="id value")

items(item(731, "坐骑丹", 102, "坐骑吃了会长大。", "pill:ride", **MANY), item(2331, "飞升丹", 102, "使天马飞得更高。", "bead:wings", **MANY))
notices({207: "这是最后一颗坐骑丹了"})
boxes(box(20067, "重新激活这匹坐骑需要{007%d元宝}，确定吗？", "OnRenewTimePet"),
      box(20165, "一次用完所有的坐骑丹，确定吗？", "OnOneKeyUpRide", kind=5))
table("item_special.txt", "INT INT STRING INT", *((item, 1, "OnSpecialItemRideUpgrade", 0) for item in (731, 2331)),
      names="id on callback value")
table("description.txt", "INT INT STRING",
      (58, 0, "{007提升}每次用一颗坐骑丹，没有时花费铜币。\\n{007一键提升}用完所有的坐骑丹。\\n{007荣誉提升}每次花费20荣誉。\\n五星以上的坐骑会发光。"),
      (59, 0, "{007飞升}每次用一颗飞升丹。\\n飞升值越高，飞得越快。"), names="id c1 text")

star = Image.open(ROOT / "ArtRes/UI/skin/star@2x.png").convert("RGBA")
unlit = star.convert("L").point(lambda v: v // 3 + 30).convert("RGBA")
unlit.putalpha(star.getchannel("A"))
picture("ArtRes/UI/skin/star_unlit@2x.png", unlit)

# ---- Where they stand: a meadow at dusk.

W, H = 430 * 2, 370 * 2
meadow = Image.new("RGB", (1, H))
for y in range(H):
    t = min(1, y / (H * 0.55))
    meadow.putpixel((0, y), tuple(round(a + (b - a) * t) for a, b in zip((30, 38, 58), (128, 96, 84))))
meadow = meadow.resize((W, H))
draw = ImageDraw.Draw(meadow)
for hill, (colour, x, top, wide, high) in enumerate((((70, 66, 74), 0.22, 0.36, 0.9, 0.9), ((62, 62, 66), 0.8, 0.40, 0.8, 0.8),
                                                     ((46, 58, 46), 0.05, 0.48, 1.0, 0.9), ((42, 54, 40), 0.75, 0.52, 1.5, 1.0),
                                                     ((50, 64, 44), 0.4, 0.60, 2.2, 1.4))):
    draw.ellipse([round(v) for v in ((x - wide / 2) * W, top * H, (x + wide / 2) * W, (top + high) * H)], colour)
shade = Image.new("L", (W, H))
ImageDraw.Draw(shade).ellipse((40, round(H * 0.57), 470, round(H * 0.70)), 130)
meadow.paste((24, 32, 26), mask=shade.filter(ImageFilter.GaussianBlur(16)))
meadow = meadow.filter(ImageFilter.GaussianBlur(1.5))
picture("ArtRes/UI/ride/meadow.jpg", meadow.crop((0, 0, 346 * 2, 264 * 2)), quality=88)
picture("ArtRes/UI/ride/wide_meadow.jpg", meadow, quality=88)  # the same, with room to the right and below

frame = Image.open(ROOT / "ArtRes/UI/skin/cell@2x.png").convert("RGBA")
picture("ArtRes/UI/slot/ride@2x.png", frame.resize((74 * 2,) * 2, Image.Resampling.LANCZOS))
