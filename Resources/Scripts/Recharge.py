"""Recharging and VIP: the amounts, what they bring, and heaps of gold."""

from PIL import Image

from Clay import POINT, SCALE, paint
from Draw import EDGE, GOLD as RIM, RED, plate, save, ui_words, words
from Write import box, boxes, notices, picture, table

# ---- Ingots, shaped like little boats.

GOLD, SHINE = (240, 190, 90), (255, 222, 140)


def ingot(image, x, y, size=1.0):
    def at(*points):
        return [(x + a * size, y + b * size) for a, b in points]
    hull = [(-20, -9), (-13, -3), (13, -3), (20, -9), (15, 10), (9, 13), (-9, 13), (-15, 10)]
    paint(image, SHINE, [((9 * size, 9 * size), at((-4, -4), (4, -4)))], 1.2, 0.4, False)
    paint(image, GOLD, [(None, at(*hull))], 1.2, 0.4, False)


def heap(name, width, height, *rows, size=1.0):
    """Rows from the back to the front: how many lie in it, and how high."""
    image = Image.new("RGBA", (width * SCALE, height * SCALE))
    for count, y in rows:
        order = sorted(range(count), key=lambda n: -abs(n - (count - 1) / 2))  # the middle ones in front
        for n in order:
            ingot(image, (n - (count - 1) / 2) * 32 * size, y, size)
    picture(f"ArtRes/UI/recharge/{name}@2x.png", image.resize((width * POINT, height * POINT), Image.Resampling.BOX))


HEAPS = (((1, 20),), ((2, 20),), ((1, 2), (2, 24)), ((2, 2), (3, 24)), ((1, -18), (2, 2), (3, 24)), ((2, -18), (3, 2), (4, 24)),
         ((1, -26), (2, -10), (3, 7), (4, 24)), ((2, -26), (3, -10), (4, 7), (5, 24)))
for n, rows in enumerate(HEAPS, 1):
    heap(f"heap{n}", 140, 96, *rows, size=0.8 if n > 6 else 1)
heap("hoard", 320, 240, (1, -84), (2, -52), (3, -18), (4, 18), (5, 56), (6, 90), size=1.5)

for name, text in ("return", "返"), ("event", "返利"):  # behind the first stands a number
    ribbon = plate(84, 34, (0, EDGE), (1, RIM), (2, RED), notch=5)
    words(ribbon, (7, 17) if name == "return" else (42, 17), text, 20, ((255, 240, 210, 255),) * 2, "lm" if name == "return" else "mm")
    save(f"ArtRes/UI/recharge/{name}", ribbon)
ui_words({6000 + n: str(n) for n in range(10)}, size=44, colours=((255, 238, 190, 255), (232, 184, 104, 255)))

# ---- What can be paid, in yuan: for everybody, and for those who have the game from its publisher's shop.

AMOUNTS = {1: (6, 30, 68, 98, 198, 328, 648, 1998), 2: (6, 30, 98, 198, 328, 648)}
table("InforIngot.txt", "INT INT INT",
      *((shop * 100 + n, shop, yuan) for shop, amounts in AMOUNTS.items() for n, yuan in enumerate(amounts)), names="id shop yuan")

# ---- What the achievements of recharging bring. The fourth level has something for mages alone.

ANYBODY = -1
POTION, SCROLL, RUBY, DEW, PILL, BALM = 3203, 3202, 360, 3204, 702, 991
SWORDS = {1: 3011, 2: 3301, 3: 3304}  # of each job
LEVELS = 135, 136, 137, 138, 139, 140, 141, 142, 143, 144, 145, 146, 245, 264, 265, 266
gifts = []


def gift(achievement, item, count=1, job=ANYBODY, circle=0):
    gifts.append((achievement * 100 + len([row for row in gifts if row[1] == achievement]), achievement, 0, 0, 0, count, item, 0,
                  job, ANYBODY, circle))


for level, achievement in enumerate(LEVELS, 1):
    if level == 4:
        gift(achievement, 3302, job=2)
        continue
    for job, sword in SWORDS.items():
        gift(achievement, sword, job=job, circle=level // 4)
    for item in (POTION, SCROLL, RUBY, DEW, PILL, BALM, 731, 1101)[:level + 1]:
        gift(achievement, item, 5 * level)
for job, sword in SWORDS.items():
    gift(267, sword, job=job)
for item, count in ((POTION, 20), (SCROLL, 10), (RUBY, 5), (DEW, 20), (PILL, 10), (704, 1), (731, 5), (1101, 1), (3130, 1), (3406, 2)):
    gift(267, item, count)
for day, count in (256, 2), (257, 6):
    for item in POTION, RUBY, DEW, PILL, SCROLL, BALM:
        gift(day, item, count)
table("Achievesgift.txt", "INT" + " INT" * 10, *gifts, names="id achievement c2 c3 c4 count item c7 job sex tip")

# ---- What presents for a code hold.

table("awarditem.txt", "INT INT INT INT",
      *((10 * kind + n, kind, item, count) for kind, items in enumerate((((POTION, 10), (SCROLL, 5), (DEW, 10)),
                                                                        ((RUBY, 5), (PILL, 10), (BALM, 2), (731, 3), (1101, 1))), 1)
        for n, (item, count) in enumerate(items)), names="id list item count")

# ---- Red names.

table("ClientGlobalParam.txt", "INT INT", (41, 3), (61, 10), names="id value")
notices({
    82: "请选择充值金额",
    214: "VIP等级不够，还不能洗清红名",
    215: "您没有红名，不需要洗清",
})
boxes(box(20003, "您有%d点红名，洗清需要%d元宝，确定吗？", "OnClear100PointRedName"))
