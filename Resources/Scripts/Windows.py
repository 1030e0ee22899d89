"""What single windows show: small marks, the state of an award."""

from PIL import Image, ImageDraw

from Draw import DULL_GOLD, EDGE, GOLD, LIT_GOLD, SCALE, canvas, disc, lines, paint, plate, save, words
from Write import sheet, table, ui_pictures

PARCHMENT = (240, 228, 204, 255), (226, 210, 180, 255)
FADED = (178, 158, 128, 255), (150, 130, 104, 255)
SILVER = (236, 240, 244, 255), (118, 132, 152, 255)
JADE = (176, 232, 190, 255), (54, 140, 104, 255)
BLUE = (160, 206, 255, 255), (38, 84, 170, 255)
ROSE = (255, 176, 150, 255), (180, 56, 44, 255)

pictures = {}


def show(number, name, image):
    """A row of the table of pictures."""
    save(f"ArtRes/UI/skin/{name}", image)
    pictures[number] = f"ArtRes/UI/skin/{name}@2x.png"


# ---- Marks in the corners of an item's cell, and kinds of money.

def shield(colours):
    image = canvas(20, 22)
    for inset, fill in (0, EDGE), (1.5, colours):
        mask = Image.new("L", image.size)
        i, right = 1 + inset, 19 - inset
        outline = (i, i + 1), (10, i - 1), (right, i + 1), (right - 2, 14), (10, 21 - inset), (i + 2, 14)
        ImageDraw.Draw(mask).polygon([(x * SCALE, y * SCALE) for x, y in outline], 255)
        paint(image, mask, fill)
    return image


def coin(colours, sign):
    image = canvas(26, 26)
    for inset, fill in (0, EDGE), (1, colours), (3.5, EDGE), (4.5, colours):
        paint(image, disc(image, inset), fill)
    words(image, (13, 13), sign, 14, EDGE, "mm")
    return image


lock = canvas(18, 20)
lines(lock, 3, DULL_GOLD[0], [(5, 10), (5, 5), (8, 2.5), (10, 2.5), (13, 5), (13, 10)])
lock.alpha_composite(plate(18, 12, (0, EDGE), (1.5, GOLD)), (0, 8 * SCALE))

show(11001, "insured", shield(JADE))
show(11002, "not_insured", shield(FADED))
show(11013, "bound", lock)

# ---- Over an item that he can't use, or that is offered on his stall; whether it beats what he wears.

def veil(colour):
    return plate(68, 68, (0, (colour,) * 2), notch=3)


def arrow(colours, up):
    image = canvas(22, 22)
    for inset, fill in (0, EDGE), (1.6, colours):
        mask = Image.new("L", image.size)
        points = [(11, inset * 1.3), (21 - inset, 11), (15.5 - inset, 11), (15.5 - inset, 21 - inset), (6.5 + inset, 21 - inset),
                  (6.5 + inset, 11), (1 + inset, 11)]
        ImageDraw.Draw(mask).polygon([(x * SCALE, (y if up else 22 - y) * SCALE) for x, y in points], 255)
        paint(image, mask, fill)
    return image


others, stall = veil((14, 10, 9, 90)), veil((14, 10, 9, 150))
forbidden = canvas(22, 22)
for inset, fill in (0, EDGE), (1.5, ROSE), (4.5, ((36, 18, 14, 255),) * 2):
    paint(forbidden, disc(forbidden, inset), fill)
lines(forbidden, 3, ROSE[0], [(6.5, 6.5), (15.5, 15.5)])
others.alpha_composite(forbidden, (45 * SCALE, 45 * SCALE))
words(stall, (34, 34), "摊", 34, GOLD, "mm")
show(11003, "for_others", others)
show(11004, "not_yet", veil((168, 30, 20, 105)))
show(11005, "on_stall", stall)
show(11006, "better", arrow(JADE, True))
show(11007, "worse", arrow(ROSE, False))
for number, name, colours, sign in ((11008, "ingot", LIT_GOLD, "元"), (11009, "copper", GOLD, "金"),
                                    (11010, "bound_ingot", ROSE, "绑"), (11011, "point", BLUE, "积"),
                                    (11012, "merit", SILVER, "功")):
    show(number, name, coin(colours, sign))
pictures[11014] = pictures[11012]  # beside what one gets for it

# How often one must have been reborn for an item: its badge, and the colour of its name.
badges = []
for circle in 1, 2, 3:
    badge = canvas(24, 24)
    for inset, fill in (0, EDGE), (1, GOLD), (2.5, ROSE):
        paint(badge, disc(badge, inset), fill)
    words(badge, (12, 12), str(circle), 16, PARCHMENT, "mm")
    save(f"ArtRes/UI/skin/circle{circle}", badge)
    badges.append((circle, f"ArtRes/UI/skin/circle{circle}@2x.png", "006"))
table("Item_circle.txt", "INT STRING STRING", *badges, names="id picture colour")

# ---- How far an award is.

for number, name, text, colours in (90001, "taken", "已领取", JADE), (90002, "ahead", "未达成", FADED):
    stamp = canvas(96, 40)
    words(stamp, (48, 20), text, 22, colours, "mm")
    show(number, name, stamp)

ui_pictures(pictures)

# ---- What comes with a download of all resources, and what newcomers get.

cells = {}
for n, high in enumerate((0, 3, 6, 3)):  # an arrow that points at what is to be pressed
    arrow = canvas(48, 48)
    for width, colour in (13, EDGE[0]), (9, LIT_GOLD[0]):
        lines(arrow, width, colour, [(24, 8 + high), (24, 30 + high)], [(13, 22 + high), (24, 33 + high), (35, 22 + high)])
    arrow = arrow.resize((96, 96), Image.Resampling.BOX)
    cells |= {f"arrow_{n}.png": arrow, f"arrow_up_{n}.png": arrow.transpose(Image.Transpose.FLIP_TOP_BOTTOM)}
sheet("ArtRes/UI/skin/arrow@2x", cells)

items = 360, 1101, 3203, 3204, 3202, 3205, 3510, 702
table("packagereward.txt", " ".join(["INT"] * 17), (1, *items, 5, 2, 20, 20, 5, 1, 10, 1))
table("showride.txt", "INT INT STRING STRING INT INT", (5, 0, "ArtRes/show", "horse_white@2x", 4, 150))
table("NewManGift.txt", "INT INT INT INT INT INT",
      *((n, item, 0, 0, sex, shines) for n, (item, sex, shines) in enumerate(
          ((3010, 2, 1), (3020, 0, 1), (3021, 1, 1), (3030, 2, 0), (3040, 2, 0), (3060, 2, 0), (3080, 2, 0), (3090, 2, 0),
           (3203, 2, 0), (3204, 2, 0), (3202, 2, 0), (3205, 2, 0), (1101, 2, 0), (360, 2, 1)), 1)))

table("OnlineTimeAward.txt", " ".join(["INT"] * 10), *((step, 60, 360, 5, 1101, 1, 0, 0, 0, 0) for step in range(1, 9)))
