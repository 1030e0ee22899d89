"""Flowers that players give each other: what they cost, what is written to them, and two bouquets."""

from math import cos, pi, sin

from PIL import Image

from Clay import POINT, SCALE, paint
from Write import notices, picture, table

notices({217: "鲜花已经送出"})

WORDS = ("愿你每一天都像花儿一样灿烂。", "江湖路远，有你同行真好。", "送你一束花，祝你逢凶化吉。", "谢谢你一直陪在我身边。",
         "愿你笑口常开，好运常来。")
table("present.txt", "INT STRING", *enumerate(WORDS), names="id text")  # from 0 on
RED, BLUE = 1, 2
table("PresentPrice.txt", "INT INT INT INT",
      *((n, kind, count, price * count) for n, (kind, price, count) in
        enumerate(((kind, price, count) for kind, price in ((RED, 2), (BLUE, 5)) for count in (1, 9, 99, 999)), 1)),
      names="id kind count ingots")

# ---- A bouquet in paper, with a ribbon.

WIDE, HIGH = 160, 190
JADE, PAPER, SHADED, RIBBON = (104, 170, 110), (248, 236, 208), (226, 206, 166), (214, 78, 62)
PLACES = (-30, -40, 0.9), (30, -40, 0.9), (0, -56, 1), (-16, -18, 1), (17, -18, 1)


def bloom(x, y, size, colours):
    """Petals lie over each other, lighter towards the middle."""
    outer, inner, heart = colours
    for colour, count, out, radius, turn in (outer, 6, 13, 9.5, 0), (inner, 5, 7, 7.5, 0.5), (heart, 3, 3, 4.5, 0.2):
        for k in range(count):
            way = 2 * pi * (k + turn) / count
            yield colour, [((radius * size,), ((x + out * size * cos(way), y + out * size * sin(way)),))]


def bouquet(*colours):
    image = Image.new("RGBA", (WIDE * SCALE, HIGH * SCALE))
    leaves = [leaf for x, y in ((-56, -38), (56, -38), (-42, -66), (42, -66), (0, -84))
              for leaf in (((2, 9), ((0, 0), (0.8 * x, 0.8 * y))), ((9, 1), ((0.8 * x, 0.8 * y), (1.15 * x, 1.08 * y))))]
    parts = [(JADE, leaves), (SHADED, [(None, ((-52, -26), (52, -26), (12, 66), (-12, 66)))])]
    for place in PLACES:
        parts += bloom(*place, colours)
    parts += [(PAPER, [(None, ((-56, -22), (0, 12), (14, 74), (-14, 74)))]), (PAPER, [(None, ((56, -22), (0, 12), (-14, 74), (14, 74)))]),
              (RIBBON, [(None, ((-27, 38), (27, 38), (24, 48), (-24, 48)))]),
              (RIBBON, [(None, ((0, 43), (-24, 30), (-24, 56))), (None, ((0, 43), (24, 30), (24, 56)))]),
              (RIBBON, [((6,), ((0, 43),))])]
    for colour, shapes in parts:
        paint(image, colour, shapes, 1.2, 0.4, False)
    return image.resize((WIDE * POINT, HIGH * POINT), Image.Resampling.BOX)


picture("ArtRes/UI/flower/red@2x.png", bouquet((196, 44, 56), (222, 70, 78), (244, 122, 122)))
picture("ArtRes/UI/flower/blue@2x.png", bouquet((58, 92, 190), (88, 132, 222), (150, 188, 248)))
